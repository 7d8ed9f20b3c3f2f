using Solvane.Server.Battles;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Lobby;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>The way of a room into its battle and back.</summary>
internal sealed class PartyDepartures(PartyRooms rooms, QuestFares fares, Lazy<QuestBattles> battles, Players players, UserCards cards, TalkRooms chats)
    : IHears<QuestBattleCreated>, IHears<QuestBattleOver>
{
    /// <summary>A guest's first run is free, and so is a second one of a host with guests. Those close to the host need no ticket.</summary>
    public QuestFare WishOf(PartyRoom room, PartySeat seat) => seat.Uid == room.HostUid
        ? new(room.Quest, room.HostUid, QuestStartType.New, seat.ApBoost, seat.BoostItemId) { SparedRuns = room.Seats.Count > 1 && seat.ApBoost > 1 ? 1 : 0 }
        : new(room.Quest, room.HostUid, QuestStartType.FromLobby, seat.ApBoost, seat.BoostItemId)
        {
            SparedRuns = 1,
            SparesTickets = cards.RelationOf(players.Peek(seat.Uid)!, room.HostUid) != PlayerRelationshipFlags.None,
        };

    /// <summary>A seat is its player's consent to be taken along, unless they are elsewhere, or would pay unasked with what is scarce.</summary>
    public string? ObstacleTo(PartyRoom room) => room.Seats.Find(seat => seat.State switch
    {
        LobbyPlayerStatus.Entering or LobbyPlayerStatus.InBattle => true,
        LobbyPlayerStatus.Ready => false,
        _ when seat.IsResident || seat.Uid == room.HostUid => false,
        LobbyPlayerStatus.Preparing or LobbyPlayerStatus.EditingParty => fares.Quote(players.Get(seat.Uid), WishOf(room, seat)).Fare.IsScarce,
        _ => true,
    }) is { } seat ? $"{players.Peek(seat.Uid)!.Name}還沒準備好。" : null;

    /// <summary>Whether each member can pay. A host can't buy stamina for a guest.</summary>
    public QuestApStatusResponse[] Check(PartyRoom room) => [.. room.Seats.Select(seat =>
    {
        var status = seat.IsResident ? new() { Uid = seat.Uid } : fares.Check(players.Get(seat.Uid), WishOf(room, seat));
        status.Status = status.Status == QuestApStatus.NotEnougthAp && seat.Uid != room.HostUid ? QuestApStatus.IrrecoverableAndNotEnougthAp : status.Status;
        return status;
    })];

    /// <summary>Does for a resident host what a client does for a person. If somebody can't pay, nobody is ready any longer.</summary>
    public void Lead(PartyRoom room)
    {
        if (Array.TrueForAll(Check(room), static member => member.Status == QuestApStatus.Enough) && battles.Value.Launch(players.Get(room.HostUid), RequestOf(room), out _) is not null)
        {
            return;
        }

        room.Seats.ForEach(static seat => seat.State = LobbyPlayerStatus.Preparing);
        rooms.Publish(room);
    }

    public void Hear(QuestBattleCreated happening)
    {
        if (rooms.Find(happening.Battle.LobbyRoomId) is { } room)
        {
            room.Seats.ForEach(static seat => (seat.State, seat.ApBoost, seat.BoostItemId) = (LobbyPlayerStatus.InBattle, null, null));
            rooms.Tell(
                room,
                room.Uids,
                new() { RoomId = room.RoomId, Operation = RoomOperation.GoToBattle, OperatorUid = room.HostUid, BattleFieldId = happening.Battle.Id, EndPoint = happening.EndPoint });
            rooms.Publish(room);
        }
    }

    /// <summary>Residents are back at once; people when they have read their results.</summary>
    public void Hear(QuestBattleOver happening)
    {
        if (rooms.Find(happening.Battle.LobbyRoomId) is { } room)
        {
            room.Seats.FindAll(static seat => seat is { IsResident: true, State: LobbyPlayerStatus.InBattle }).ForEach(static seat => seat.State = LobbyPlayerStatus.Preparing);
            rooms.Publish(room);
        }
    }

    private QuestBattleCreateRequest RequestOf(PartyRoom room) => new()
    {
        QuestId = room.Quest.Id,
        Difficulty = room.Quest.Difficulty,
        HostUid = room.HostUid,
        ChatRoomId = chats.OpenGroup("", 0, isHidden: true, [.. room.Uids]),
        LobbyRoomId = room.RoomId,
        BattleSpeedType = BattleSpeedType.x2,
    };
}
