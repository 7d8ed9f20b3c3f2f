using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Solvane.Server;

internal sealed class GroupAnswers(
    Session session, TalkGroups groups, TalkRooms rooms, Talk talk, TalkRecords records, UserCards cards, ChatTables tables, StampPalette stamps, Players players, PartyRooms lobbies, Random random)
    : IAnswers<IChat>
{
    /// <summary>More than a player can type: clients name groups after their members.</summary>
    private const int LongestName = 20;

    /// <summary>
    /// Friends and mates are in a group at once, and strangers are asked. Who has blocked the player stays out of it, but not out of the
    /// room of a battle. That is for those who sit in a lobby with the player.
    /// </summary>
    public ChatRoomUpdateResponse CreateGroupRoomAsync(string name, int icon, ChatRoomFlags flags, uint[] uids)
    {
        Refusal.Unless(uids.Length < TalkGroups.MostMembers, TalkGroups.FullText);
        Refusal.Unless(icon == 0 || stamps.Owns(session.Player, icon));
        var isHidden = flags.HasFlag(ChatRoomFlags.HiddenInLists);
        groups.MakeRoom(session.Player, isHidden);
        return Changed(isHidden ? OpenForBattle(uids) : Open(PlayerText.Cut(name, LongestName), icon, uids));
    }

    public ChatRoomUpdateResponse UpdateRoomStatusAsync(long chatRoomIdX, long chatRoomIdY, ChatRoomIdType roomIdType, string name, int icon, ChatRoomFlags flags)
    {
        var (room, title) = (rooms.PeekAs(session.Uid, new(chatRoomIdX, chatRoomIdY, roomIdType)), PlayerText.Cut(name, LongestName));
        Refusal.Unless(title.Length > 0 && (icon == room.Icon || stamps.Owns(session.Player, icon)));
        groups.Describe(session.Player, room.RoomId, title, icon);
        return Changed(room.RoomId);
    }

    public ChatRoomUpdateResponse SendGroupInviteAsync(ChatRoomId roomId, uint[] uids)
    {
        groups.Invite(session.Player, roomId, uids);
        return Changed(roomId);
    }

    public ChatRoomStatusResponse ApproveGroupInviteAsync(ChatRoomId roomId)
    {
        groups.Accept(roomId, session.Player);
        return records.Status(rooms.PeekAs(session.Uid, roomId), session.Uid);
    }

    public ChatRoomUpdateResponse DeleteGroupInviteAsync(ChatRoomId roomId)
    {
        groups.Decline(session.Player, roomId);
        return Changed(roomId);
    }

    /// <summary>A room of two is only put away, until one of them writes again.</summary>
    public ChatRoomUpdateResponse LeaveRoomAsync(long chatRoomIdX, long chatRoomIdY, ChatRoomIdType roomIdType)
    {
        var id = new ChatRoomId(chatRoomIdX, chatRoomIdY, roomIdType);
        if (TalkRooms.IsPeer(id))
        {
            rooms.Release(id, session.Uid);
        }
        else
        {
            groups.Leave(session.Player, id);
        }

        return Changed(id);
    }

    private ChatRoomId OpenForBattle(uint[] uids)
    {
        var party = lobbies.Of(session.Uid);
        return rooms.OpenGroup("", 0, isHidden: true, [session.Uid, .. uids.Where(uid => party?.SeatOf(uid) is not null)]);
    }

    private ChatRoomId Open(string name, int icon, uint[] uids)
    {
        var relations = cards.RelationsOf(session.Player);
        var known = uids.Where(uid => relations(uid) != PlayerRelationshipFlags.None && !Friends.AreEstranged(session.Player, players.Peek(uid)!)).ToArray();
        var room = rooms.OpenGroup(name, icon, isHidden: false, [session.Uid, .. known]);
        talk.PostAsBot(room, random.Pick(Array.FindAll(tables.ResidentLine, static line => line.Occasion == LineOccasion.NewGroup)).Text);
        groups.Invite(session.Player, room, uids);
        return room;
    }

    private static ChatRoomUpdateResponse Changed(ChatRoomId id) => new() { ChatRoomIdX = id.X, ChatRoomIdY = id.Y };
}
