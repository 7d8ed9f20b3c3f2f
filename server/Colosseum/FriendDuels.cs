/*
 * Lets a player open a room, post its code in chats and fight whoever brings that code. Create,
 * Invite and Join are the usual path, and every end of a room goes through Close, which also marks
 * its invitations as closed. Residents take part on the same path by errands: a human host's
 * invitation schedules AcceptDuel, and a challenge written to a resident schedules OfferDuel. The
 * duel itself is opened by Duels.
 */
using Solvane.Server.Battles;
using Solvane.Share.HubResponses.Colosseum;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Colosseum.Lobby;
using Solvane.Shared.Enums;

namespace Solvane.Server;

internal sealed record AcceptDuel(uint Resident, string Code) : IErrand;

internal sealed record OfferDuel(uint Resident, ChatRoomId Room) : IErrand;

/// <summary>The rooms in which players wait for a friend to come with their code. It is used within turns.</summary>
internal sealed class FriendDuels(Store store, Players players, Residents residents, Duels duels, Lazy<Talk> talk, TalkRooms talkRooms, Agenda agenda, Outbox outbox, Random random)
    : IRuns<AcceptDuel>, IRuns<OfferDuel>, IHears<MessagePosted>
{
    /// <summary>
    /// A text that contains this word makes a resident offer a duel.
    /// </summary>
    private const string Challenge = "對戰";
    private const int LowestCode = 100_000;

    /// <summary>Earlier invitations aren't closed with the room.</summary>
    private const int MostInvitations = 20;

    /// <summary>A room that the host had before is closed.</summary>
    public ColosseumBattleLobbyRoomResponse Create(uint host, ColosseumPowerLimit limit)
    {
        Refusal.Unless(Enum.IsDefined(limit));
        Close(RoomOf(host));
        int code;
        do
        {
            // The upper bound is excluded, so codes run from 100000 to 999999 and always have six
            // digits. The loop draws again while a room has the code.
            code = random.Next(LowestCode, LowestCode * 10);
        }
        while (store.Peek<DuelRoom>(code) is not null);

        return store.Add(new DuelRoom { Id = code, Host = host, Limit = limit }).ToRecord(guest: null);
    }

    public ColosseumLobbyJoinResponse Join(Player guest, string? code)
    {
        if (Find(code) is not { } room)
        {
            return new() { ResultCode = LobbyJoinResult.RoomFetchFailed };
        }

        // Join finds out here that a host is gone; the guest gets the same answer as for a wrong
        // code.
        if (!IsAttended(room))
        {
            Close(room);
            return new() { ResultCode = LobbyJoinResult.RoomFetchFailed };
        }

        if (room.Host == guest.Uid)
        {
            return new() { ResultCode = LobbyJoinResult.AlreadyInThisRoom };
        }

        // The duel is opened before the rooms are closed, so if Open throws, the room is still
        // there. The guest's own room goes too, or a third player could still enter it. The host
        // learns of the match by the notification, the guest by the return value.
        duels.Open(ColosseumPlayerBattleFieldType.FriendBattle, players.Get(room.Host), guest, room.Limit.ToPower());
        Close(room);
        Close(RoomOf(guest.Uid));
        outbox.Post(room.Host, new ColosseumLobbyRoomNotification { Type = ColosseumLobbyRoomNotification.NotificationType.Matched, Room = room.ToRecord(guest.Uid) });
        return new() { Room = room.ToRecord(guest.Uid) };
    }

    public LobbyDeleteResult Remove(uint uid, string? code)
    {
        if (Find(code) is not { } room)
        {
            // Join has removed the room if a friend came first, so a missing room is told apart by
            // the running duel.
            return duels.ExecutingOf(uid) is { BattleFieldType: ColosseumPlayerBattleFieldType.FriendBattle } ? LobbyDeleteResult.AlreadyMatched : LobbyDeleteResult.Success;
        }

        if (room.Host != uid)
        {
            return LobbyDeleteResult.NotHost;
        }

        Close(room);
        return LobbyDeleteResult.Success;
    }

    /// <summary>Posts the host's code. A resident who reads it comes, but not before the people who could.</summary>
    public void Invite(Player host, ChatRoomId chat)
    {
        var room = RoomOf(host.Uid) ?? throw Refusal.Because("這場對戰已經取消了。");
        // Makes space for the one added next: with 20 kept, one is removed and 20 remain; with 19
        // or fewer, none is.
        room.Invitations.RemoveRange(0, Math.Max(0, room.Invitations.Count - MostInvitations + 1));
        room.Invitations.Add(new(chat, talk.Value.Post(chat, host, room.ToInvitation(isClosed: false)).Id));
        if (!host.IsResident && ResidentIn(chat) is { } resident)
        {
            // The resident waits a minute if somebody else in the chat is playing, otherwise five
            // seconds. Peek can't give null here, since ResidentIn has just found a resident in
            // that chat.
            var isForOthers = talkRooms.Peek(chat)!.Uids.Any(uid => uid != host.Uid && outbox.IsPlaying(uid));
            agenda.In(isForOthers ? 1.Minutes() : 5.Seconds(), new AcceptDuel(resident, room.Code));
        }
    }

    public void Hear(MessagePosted happening)
    {
        // Lines by residents are passed over, so that they don't answer each other or themselves,
        // and only a chat between two peers counts.
        if (happening.Line is { Type: ChatMessageType.Text } line && line.Body.Contains(Challenge, StringComparison.Ordinal)
            && !residents.Uids.Contains(line.Uid) && talkRooms.Peek(happening.Room)?.Type == ChatRoomType.Peer && ResidentIn(happening.Room) is { } resident)
        {
            agenda.NoLaterThan(5.Seconds(), new OfferDuel(resident, happening.Room));
        }
    }

    /// <summary>
    /// If the room has been closed by then, Join finds nothing and the errand ends without effect.
    /// </summary>
    public void Run(AcceptDuel errand) => Join(players.Get(errand.Resident), errand.Code);

    /// <summary>Whoever was offered a duel before can still come.</summary>
    public void Run(OfferDuel errand)
    {
        // An open room is used again, because Create would close it and end the codes given out
        // earlier.
        if (RoomOf(errand.Resident) is null)
        {
            Create(errand.Resident, ColosseumPowerLimit.None);
        }

        Invite(players.Get(errand.Resident), errand.Room);
    }

    /// <summary>
    /// Null or anything but a number finds no room, just like an unknown code.
    /// </summary>
    private DuelRoom? Find(string? code) => int.TryParse(code, out var id) ? store.Find<DuelRoom>(id) : null;

    /// <summary>
    /// Create closes a host's former room before it adds one, so the first match is enough.
    /// </summary>
    private DuelRoom? RoomOf(uint host) => store.All<DuelRoom>().FirstOrDefault(room => room.Host == host) is { } room ? store.Take(room) : null;

    /// <summary>
    /// The cast makes a chat without residents give null; without it FirstOrDefault would return 0,
    /// which looks like a uid.
    /// </summary>
    private uint? ResidentIn(ChatRoomId chat) => talkRooms.Peek(chat)?.Uids.Intersect(residents.Uids).Cast<uint?>().FirstOrDefault();

    /// <summary>A host who has gone away leaves the room behind, until somebody finds it empty.</summary>
    private bool IsAttended(DuelRoom room) => residents.Uids.Contains(room.Host) || outbox.IsHeardBy<ColosseumLobbyRoomNotification>(room.Host);

    /// <summary>
    /// Accepts null so that callers can pass what RoomOf returns without a check.
    /// </summary>
    private void Close(DuelRoom? room)
    {
        if (room is not null)
        {
            room.Invitations.ForEach(sent => talk.Value.Amend(sent.Chat, sent.MessageId, room.ToInvitation(isClosed: true)));
            store.Remove(room);
        }
    }
}
