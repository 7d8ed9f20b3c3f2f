using Solvane.Share.Logics;
using Solvane.Share.Responses.User;

namespace Solvane.Server.Battles;

/// <summary>The company of a quest battle: who is welcome in it, and its chat room.</summary>
internal sealed class BattleTalk(TalkRooms rooms, ResidentTalk residents, Friends friends, UserCards cards, Players players) : IHears<QuestBattleEnded>
{
    /// <summary>A battle has a hidden room of its own, or none: those who break in become members.</summary>
    public bool IsIn(ChatRoomId room, uint uid) => room == default || (rooms.Peek(room) is { IsHidden: true } own && own.Has(uid));

    /// <summary>Friends or guild mates.</summary>
    public bool AreClose(Player player, uint other) => friends.AreClose(player, other);

    /// <summary>Whether a player may come into a battle by a way.</summary>
    public bool Welcomes(QuestField field, Player player, QuestStartType way)
    {
        var battle = field.Battle;
        return field.Quest.IsListed(way)
            && field.SeatOf(player.Uid) is null
            && !battle.KickedUids.Contains(player.Uid)
            && !Friends.AreEstranged(player, players.Peek(battle.HostUid)!)
            && (battle.ListedAs != QuestStartType.None ? battle.ListedAs == way : way != QuestStartType.FromFriendJoining || AreClose(player, battle.HostUid));
    }

    /// <summary>Lets a player into the battle's room, and tells which that is. A resident's battle has none before somebody comes.</summary>
    public ChatRoomId Admit(QuestBattle battle, uint uid) =>
        rooms.AddMembers(battle.ChatRoomId, uid) ? battle.ChatRoomId : rooms.OpenGroup("", 0, isHidden: true, [battle.HostUid, uid]);

    public UserInfoListItemResponse CardOf(Player viewer, Player other) => cards.Of(viewer, other);

    public void Greet(ChatRoomId room, uint resident)
    {
        rooms.AddMembers(room, resident);
        residents.Say(room, resident, LineOccasion.BattleGreeting);
    }

    public void Cheer(ChatRoomId room, uint resident) => residents.Say(room, resident, LineOccasion.BattleCheer);

    public void Hear(QuestBattleEnded happening) => rooms.Release(happening.Outcome.Battle.ChatRoomId, happening.Player.Uid);
}
