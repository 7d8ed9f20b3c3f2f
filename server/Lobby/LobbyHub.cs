/*
 * Answers what a player asks of a party room: creating, joining, leaving, changing seat, deck,
 * quest or host, and inviting. Calls start from the session's player, and Seated or Hosted settles
 * whether that player may act on the room. Expected obstacles come back as result codes, while
 * requests that break a rule are stopped through Refusal. PartyRooms holds the shared state:
 * methods change a room or seat first and then publish it, so that listeners get the finished
 * state.
 */
using Solvane.ServiceDefinitions.Hubs.Lobby.Quest;
using Solvane.Share.HubRequests.Lobby;
using Solvane.Share.HubResponses.Lobby;
using Solvane.Share.Logics;

namespace Solvane.Server;

/// <summary>What the members of a room do. Decks, powers and ranks are read from the players, whatever a request says of them.</summary>
internal sealed class LobbyHub(
    Session session, PartyRooms rooms, PartyRoomRecords records, PartyDepartures departures, PartyResidents residents, PartyAbsences absences,
    QuestBook quests, QuestFares fares, Passwords passwords, TalkRooms chats, Players players, Outbox outbox) : IAnswers<ILobbyHub>
{
    /// <summary>
    /// No password at all is valid and means an open room; otherwise it must have the exact length
    /// and consist of digits.
    /// </summary>
    public static bool IsPassword(string? password) => string.IsNullOrEmpty(password) || (password.Length == TextLimits.RoomPassword && password.All(char.IsDigit));

    /// <summary>Only a member is shown the room. Of one that isn't there nothing will ever be told, whatever its name.</summary>
    public IAsyncEnumerable<LobbyRoomNotification> GetRoomAsObservable(string roomId, CancellationToken end) => outbox
        .Listen<LobbyRoomNotification>(session.Uid, end, rooms.Find(roomId)?.RoomId ?? "")
        .Prepend(new() { RoomId = roomId, Operation = RoomOperation.Read, Room = Seated(roomId) is var (room, _) ? records.Of(room) : null! });

    public LobbyRoomCreateResponse CreateRoomAsync(CreateRoomRequest request)
    {
        var host = session.Player;
        var deck = host.GetDeck(request.Role, request.DeckId);
        // The pattern both tests the result and keeps it as fault for the answer.
        if (CheckName(request.RoomName) is not LobbyNameCheckResult.Ok and var fault)
        {
            return new() { ResultCode = LobbyCreateResult.InvalidRoomName, NameCheckResult = fault };
        }

        // A quest that can't be found and one the host may not open in a lobby get the same
        // answer.
        if (quests.FindBattle(new(request.QuestId, request.Difficulty)) is not { } quest || !Admits(quest, host))
        {
            return new() { ResultCode = LobbyCreateResult.QuestLocked };
        }

        // The quest must accept the deck's role at the place meant for it, and the chat room must
        // be hidden with the host as its one member. That keeps a player from tying the room to
        // somebody else's chat.
        if (!IsPassword(request.Password) || !quest.Allows(QuestParties.PlaceOf(quest, deck.Role), deck.Role)
            || chats.Peek(request.ChatRoomId) is not { IsHidden: true, Members: [var only] } || only.Uid != host.Uid)
        {
            return new() { ResultCode = LobbyCreateResult.UnknownError };
        }

        var room = rooms.Open(host, deck, quest, PlayerText.Cut(request.RoomName, TextLimits.RoomName), request.Password ?? "", request.CreateForTutorial);
        room.ChatRoomId = request.ChatRoomId;
        // Made from within a chat, the room is announced there without a notification, for any
        // position, and residents are invited as well.
        if (request.CreateByChatRoom)
        {
            rooms.Call(room, host, new(request.LobbyCreatedChatRoomId, host.Uid, PlayerPosition.Any, "", Notifies: false));
            residents.Invite(room, request.LobbyCreatedChatRoomId, PlayerPosition.Any);
        }

        // Comes after the chat room is set and the call is made, so the published room is
        // complete.
        rooms.Publish(room);
        return new() { Room = records.Of(room) };
    }

    public LobbyRoomJoinResponse JoinRoomAsync(JoinRoomRequest request)
    {
        var player = session.Player;
        var deck = player.GetDeck(request.Role, request.DeckId);
        // Runs before the room is looked up and its places are counted, so a seat given up here is
        // no longer in the way.
        absences.GiveUpLostSeat(player.Uid);
        if (rooms.Find(request.RoomId) is not { } room)
        {
            return new() { ResultCode = LobbyJoinResult.RoomFetchFailed };
        }

        var quest = records.QuestOf(room);
        // Places count from 0 and positions from 1, so position 1 is place 0. For Any, wanted is
        // not used.
        var (free, wanted) = (room.PlacesForPeople(quest), (int)request.PlayerPosition - 1);
        var suitable = Array.FindAll(free, place => quest.Allows(place, deck.Role));
        var isAnywhere = request.PlayerPosition == PlayerPosition.Any;
        // The first obstacle that applies wins. A password is tried only after membership, kicks
        // and estrangement are ruled out, and only if the room has one. Say places 1 and 2 are
        // free and the quest allows the role just at 2: asking for place 0 gives SlotTaken, for 1
        // RoleMismatch, for 2 neither. MemberInBattle comes last, so a repeated request with
        // IsForceJoining gets past it.
        var result = room.SeatOf(player.Uid) is not null ? LobbyJoinResult.AlreadyInThisRoom
            : room.Kicked.Contains(player.Uid) ? LobbyJoinResult.AlreadyKicked
            : room.IsForTutorial || Friends.AreEstranged(player, players.Peek(room.HostUid)!) ? LobbyJoinResult.JoinFailed
            : room.Password.Length > 0 && !passwords.Try(player, request.Password, request.Password == room.Password) ? LobbyJoinResult.PasswordRequired
            : !Admits(quest, player) ? LobbyJoinResult.QuestProgressShort
            : free.Length == 0 ? LobbyJoinResult.RoomFull
            : !isAnywhere && !free.Contains(wanted) ? LobbyJoinResult.SlotTaken
            : suitable.Length == 0 || (!isAnywhere && !suitable.Contains(wanted)) ? LobbyJoinResult.RoleMismatch
            : room.IsFighting && !request.IsForceJoining ? LobbyJoinResult.MemberInBattle
            : LobbyJoinResult.Success;
        if (result != LobbyJoinResult.Success)
        {
            // To whoever has won it often enough today, the quest isn't locked.
            Refusal.Unless(
                result != LobbyJoinResult.QuestProgressShort || fares.Check(player, new(quest.Key, room.HostUid, QuestStartType.FromLobby)).Status != QuestApStatus.ReachingCountLimitation,
                "今天的挑戰次數已用完。");
            return new() { ResultCode = result };
        }

        // Success means that suitable is not empty and contains wanted, unless Any was asked, so
        // the index is valid.
        var taken = isAnywhere ? suitable[0] : wanted;
        // A place open to people can still be occupied by a resident, who has to go before the
        // player sits down there.
        if (room.Seats.Find(seat => seat.Place == taken) is { } resident)
        {
            rooms.Leave(room, resident.Uid);
        }

        rooms.Seat(room, player, deck, taken);
        rooms.Publish(room);
        return new() { Room = records.Of(room) };
    }

    /// <summary>
    /// Whoever isn't seated learns whether the room is gone or just not theirs.
    /// </summary>
    public LobbyLeaveResult LeaveRoomAsync(string roomId)
    {
        if (Seated(roomId) is not var (room, seat))
        {
            return rooms.Find(roomId) is null ? LobbyLeaveResult.RoomFetchFailed : LobbyLeaveResult.NotInThisRoom;
        }

        rooms.Leave(room, seat.Uid);
        // Read after Leave, so the answer for a host relies on Leave keeping HostUid. The host's
        // departure ends the room.
        return seat.Uid == room.HostUid ? LobbyLeaveResult.Dissolved : LobbyLeaveResult.Left;
    }

    /// <summary>Is published even when nothing changes: clients work out from the update whether they may depart.</summary>
    public LobbyChangeMemberStateResult ChangeStateAsync(string roomId, LobbyPlayerStatus state)
    {
        // None and InBattle can't be claimed by a client, nor can undefined values.
        Refusal.Unless(Enum.IsDefined(state) && state is not (LobbyPlayerStatus.None or LobbyPlayerStatus.InBattle));

        // A guest comes back from a battle by entering. Anything else was on its way when the party departed.
        return state != LobbyPlayerStatus.Entering && Seated(roomId) is ({ } room, { State: LobbyPlayerStatus.InBattle } guest) && guest.Uid != room.HostUid
            ? LobbyChangeMemberStateResult.Success
            : ChangeSeat(roomId, (_, seat) => seat.State = state);
    }

    public LobbyChangeMemberStateResult ChangeBoostStatusAsync(string roomId, int? apBoostEffectValue, int? boostItemId) => ChangeSeat(roomId, (room, seat) =>
    {
        (seat.ApBoost, seat.BoostItemId) = (apBoostEffectValue, boostItemId);
        // WishOf takes the seat, so the new boost has to be on it before Check can judge the cost.
        Refusal.Unless(fares.Check(session.Player, departures.WishOf(room, seat)).Status != QuestApStatus.ChangingRequiredCost, "這次無法使用所選的加成。");
    });

    public LobbyChangeDeckResult ChangeDeckAsync(string roomId, RoleType roleType, int deckId)
    {
        var deck = session.Player.GetDeck(roleType, deckId);
        if (Seated(roomId) is not var (room, seat))
        {
            return LobbyChangeDeckResult.MemberNotFound;
        }

        // The new role is judged at the place the player already holds; changing decks doesn't
        // move anyone.
        if (!records.QuestOf(room).Allows(seat.Place, deck.Role))
        {
            return LobbyChangeDeckResult.RoleLimitationViolation;
        }

        (seat.Role, seat.DeckId) = (deck.Role, deck.Id);
        rooms.Publish(room);
        return LobbyChangeDeckResult.Success;
    }

    public LobbyRoomModifyingResponse ModifyRoomInfoAsync(ModifyRoomRequest request)
    {
        if (Hosted(request.RoomId) is not { } room)
        {
            return new() { ResultCode = LobbyModifyingResult.NotHost };
        }

        if (CheckName(request.NewRoomName) is not LobbyNameCheckResult.Ok and var fault)
        {
            return new() { ResultCode = LobbyModifyingResult.InvalidRoomName, NameCheckResult = fault };
        }

        // The name is checked first and answered with a code, while a malformed password is
        // refused outright. A null password becomes an empty one, which opens the room.
        Refusal.Unless(IsPassword(request.NewRoomPassword));
        (room.Name, room.Password) = (PlayerText.Cut(request.NewRoomName, TextLimits.RoomName), request.NewRoomPassword ?? "");
        rooms.Publish(room);
        return new();
    }

    public LobbyRoomChangeQuestResponse ChangeQuestAsync(string roomId, int questId, QuestDifficulty difficulty)
    {
        // An unknown quest is refused before the room is even looked at.
        var quest = quests.FindBattle(new(questId, difficulty)) ?? throw Refusal.Invalid();
        if (Hosted(roomId) is not { } room)
        {
            return new() { ResultCode = LobbyChangeQuestResult.NotHost, InvalidRoleLimitationUids = [], QuestLockedMemberUids = [] };
        }

        // Residents are exempt, as quest progress is asked of people alone.
        var locked = Uids(seat => !seat.IsResident && !Admits(quest, players.Get(seat.Uid)));
        // A seat is misplaced if its role isn't allowed there or if the new quest fills the place
        // with a fixed member.
        var misplaced = Uids(seat => !quest.Allows(seat.Place, seat.Role) || QuestParties.FixedAt(quest, seat.Place) is not null);
        // Locked members decide the code, but both lists are returned, so the host sees all that
        // stands in the way.
        var result = locked.Length > 0 ? LobbyChangeQuestResult.MemberQuestLocked
            : misplaced.Length > 0 ? LobbyChangeQuestResult.MemberRoleMismatch
            : LobbyChangeQuestResult.Success;
        if (result == LobbyChangeQuestResult.Success)
        {
            // Collected before the boosts are cleared below, because Publish needs the members who
            // lose one.
            var boosted = Uids(static seat => (seat.ApBoost ?? seat.BoostItemId) is not null);
            // Takes the room off the list while it still carries the old quest.
            rooms.Delist(room);
            room.Quest = quest.Key;
            // Consent given for the old quest no longer counts, so seats go back to Preparing.
            // Those in battle keep their state.
            room.Seats.ForEach(static seat => (seat.State, seat.ApBoost, seat.BoostItemId) = (seat.State == LobbyPlayerStatus.InBattle ? seat.State : LobbyPlayerStatus.Preparing, null, null));
            rooms.Publish(room, boosted);
        }

        return new() { ResultCode = result, InvalidRoleLimitationUids = misplaced, QuestLockedMemberUids = locked };

        // Returns an array, not a lazy query, so later changes to the seats don't alter the
        // result.
        uint[] Uids(Func<PartySeat, bool> isMeant) => [.. room.Seats.Where(isMeant).Select(static seat => seat.Uid)];
    }

    public LobbyKickResult KickMemberAsync(string roomId, uint targetUid)
    {
        if (Hosted(roomId) is not { } room)
        {
            return LobbyKickResult.NotHost;
        }

        // Hosts can't kick themselves; for that there is leaving.
        if (targetUid == room.HostUid || room.SeatOf(targetUid) is null)
        {
            return LobbyKickResult.MemberFetchFailed;
        }

        rooms.Kick(room, targetUid);
        return LobbyKickResult.Success;
    }

    public ChangeHostMemberResult ChangeHostMemberAsync(string roomId, uint newHostUid)
    {
        // A quest that forbids changing hosts gives NotHost too, even to the host.
        if (Hosted(roomId) is not { } room || records.QuestOf(room).Has(BattleQuestFlags.NotAllowHostChangingOnLobby))
        {
            return ChangeHostMemberResult.NotHost;
        }

        if (room.SeatOf(newHostUid) is null)
        {
            return ChangeHostMemberResult.TargetNotInRoom;
        }

        // Must come before HostUid changes, or the new host's seat would be reset instead. It
        // relies on the host having a seat.
        room.SeatOf(room.HostUid)!.State = LobbyPlayerStatus.Preparing;
        room.HostUid = newHostUid;
        rooms.Publish(room);
        return ChangeHostMemberResult.Success;
    }

    /// <summary>Comes from a game that is in the room's battle and will return to the room, also if it was started anew meanwhile.</summary>
    public void RegusterConnectAsync(string roomId)
    {
        // Clears the marks of absence. Without a seat in this room nothing happens.
        if (Seated(roomId)?.Seat is { } seat)
        {
            (seat.MissedSince, seat.IsForgotten) = (null, false);
        }
    }

    public void SetInvitationAsync(string lobbyRoomId, ChatRoomId chatRoomId, PlayerPosition position, string message, bool isRequiredNorification)
    {
        var (room, seat) = Seated(lobbyRoomId) ?? throw Refusal.Because("房間已經解散。");
        // An invitation must name one of the four places; Any is refused.
        Refusal.Unless(position is >= PlayerPosition.One and <= PlayerPosition.Four);
        rooms.Call(room, session.Player, new(chatRoomId, seat.Uid, position, PlayerText.Cut(message, TextLimits.RoomInvitation), isRequiredNorification));
        // A kicked player is forgiven only if the invitation goes into the chat between that
        // player and the host. Invitations by guests lift no kick.
        if (seat.Uid == room.HostUid)
        {
            // Whom the host has sent away, the host can ask back.
            room.Kicked.RemoveAll(uid => chatRoomId == ChatRoomId.Peer(seat.Uid, uid));
        }

        residents.Invite(room, chatRoomId, position);
    }

    /// <summary>
    /// A null name counts as Blank, and one exactly as long as the limit is Ok.
    /// </summary>
    private static LobbyNameCheckResult CheckName(string? name) =>
        string.IsNullOrWhiteSpace(name) ? LobbyNameCheckResult.Blank : name.Length > TextLimits.RoomName ? LobbyNameCheckResult.TooLong : LobbyNameCheckResult.Ok;

    /// <summary>
    /// Asks two things: that the quest may be played from a lobby and that it is open to this
    /// player.
    /// </summary>
    private bool Admits(BattleQuest quest, Player player) => quest.Has(BattleQuestFlags.CanCreatableLobby) && fares.IsOpen(player, quest);

    /// <summary>
    /// Null both when the room doesn't exist and when the caller has no seat in it; callers that
    /// must tell these apart ask Find again.
    /// </summary>
    private (PartyRoom Room, PartySeat Seat)? Seated(string? roomId) => rooms.Find(roomId) is { } room && room.SeatOf(session.Uid) is { } seat ? (room, seat) : null;

    private PartyRoom? Hosted(string? roomId) => rooms.Find(roomId) is { } room && room.HostUid == session.Uid ? room : null;

    /// <summary>
    /// If change throws, as a refused boost does, Publish is not reached.
    /// </summary>
    private LobbyChangeMemberStateResult ChangeSeat(string roomId, Action<PartyRoom, PartySeat> change)
    {
        if (Seated(roomId) is not var (room, seat))
        {
            return rooms.Find(roomId) is null ? LobbyChangeMemberStateResult.RoomNotFound : LobbyChangeMemberStateResult.MemberNotFound;
        }

        change(room, seat);
        rooms.Publish(room);
        return LobbyChangeMemberStateResult.Success;
    }
}
