using Solvane.Share.Logics;
using Solvane.Share.Responses.User;

namespace Solvane.Server.Battles;

/// <summary>The company of a quest battle: who is welcome in it, and its chat room.</summary>
internal sealed class BattleTalk(PlayerRecords records)
{
    public bool IsIn(ChatRoomId room, uint uid) => true;

    /// <summary>Friends or guild mates.</summary>
    public bool AreClose(Player player, uint other) => false;

    /// <summary>Whether a player may come into a battle by a way.</summary>
    public bool Welcomes(QuestField field, Player player, QuestStartType way)
    {
        var battle = field.Battle;
        return field.Quest.IsListed(way)
            && field.SeatOf(player.Uid) is null
            && !battle.KickedUids.Contains(player.Uid)
            && (battle.ListedAs != QuestStartType.None ? battle.ListedAs == way : way != QuestStartType.FromFriendJoining || AreClose(player, battle.HostUid));
    }

    /// <summary>Lets a player into the battle's room, and tells which that is.</summary>
    public ChatRoomId Admit(QuestBattle battle, uint uid) => battle.ChatRoomId;

    public UserInfoListItemResponse CardOf(Player viewer, Player other) => new() { User = records.User(other), GuildName = "" };

    public void Greet(ChatRoomId room, uint resident)
    {
    }

    public void Cheer(ChatRoomId room, uint resident)
    {
    }
}
