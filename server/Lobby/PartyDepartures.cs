using Solvane.Server.Battles;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Lobby;
using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>The way of a room into its battle and back.</summary>
internal sealed class PartyDepartures(PartyRooms rooms, PartyRoomRecords records, QuestFares fares, Lazy<QuestBattles> battles, Players players, UserCards cards, TalkRooms chats)
    : IHears<QuestBattleCreated>, IHears<QuestBattleOver>, IFills<ExecutingBattleResponse>
{
    /// <summary>A guest's first run is free, and so is a second one of a host with guests. Those close to the host need no ticket.</summary>
    public QuestFare WishOf(PartyRoom room, PartySeat seat) => seat.Uid == room.HostUid
        ? new(room.Quest, room.HostUid, QuestStartType.New, seat.ApBoost, seat.BoostItemId) { SparedRuns = room.Seats.Count > 1 && seat.ApBoost > 1 ? 1 : 0 }
        : new(room.Quest, room.HostUid, QuestStartType.FromLobby, seat.ApBoost, seat.BoostItemId)
        {
            SparedRuns = 1,
            SparesTickets = cards.RelationOf(players.Peek(seat.Uid)!, room.HostUid) != PlayerRelationshipFlags.None,
        };

    /// <summary>A seat is its player's consent to be taken along. A host can't buy stamina for a guest.</summary>
    public QuestApStatusResponse[] Register(PartyRoom room) => [.. room.Seats.Select(seat =>
    {
        var status = seat.IsResident ? new() { Uid = seat.Uid } : fares.Register(players.Get(seat.Uid), WishOf(room, seat));
        status.Status = status.Status == QuestApStatus.NotEnougthAp && seat.Uid != room.HostUid ? QuestApStatus.IrrecoverableAndNotEnougthAp : status.Status;
        return status;
    })];

    /// <summary>Does for a resident host what a client does for a person. If somebody can't pay, nobody is ready any longer.</summary>
    public void Lead(PartyRoom room)
    {
        if (Array.TrueForAll(Register(room), static member => member.Status == QuestApStatus.Enough) && battles.Value.Launch(players.Get(room.HostUid), RequestOf(room), out _) is not null)
        {
            return;
        }

        room.Seats.ForEach(static seat => seat.State = LobbyPlayerStatus.Preparing);
        rooms.Publish(room);
    }

    public void Hear(QuestBattleCreated happening)
    {
        var battle = happening.Battle;
        if (rooms.Find(battle.LobbyRoomId) is not { } room || room.HostUid != battle.HostUid)
        {
            return;
        }

        var party = room.Seats.FindAll(seat => battle.Party.Exists(entrant => entrant.Uid == seat.Uid));
        party.ForEach(static seat => (seat.State, seat.ApBoost, seat.BoostItemId) = (LobbyPlayerStatus.InBattle, null, null));
        rooms.Tell(
            room,
            party.Select(static seat => seat.Uid),
            new() { RoomId = room.RoomId, Operation = RoomOperation.GoToBattle, OperatorUid = room.HostUid, BattleFieldId = battle.Id, EndPoint = happening.EndPoint });
        rooms.Publish(room);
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

    /// <summary>After a battle its room waits for everybody, also for those whose game was started anew meanwhile.</summary>
    public void Fill(Player player, ExecutingBattleResponse record)
    {
        if (record.ExecutingQuest is null && rooms.Peek(player.Uid) is { } room && room.SeatOf(player.Uid)!.State == LobbyPlayerStatus.InBattle)
        {
            record.ExecutingQuest = new() { Uid = player.Uid, QuestId = room.Quest.Id, Difficulty = room.Quest.Difficulty, LobbyRoomid = room.RoomId };
        }
    }

    private QuestBattleCreateRequest RequestOf(PartyRoom room) => new()
    {
        QuestId = room.Quest.Id,
        Difficulty = room.Quest.Difficulty,
        HostUid = room.HostUid,
        ChatRoomId = chats.OpenGroup("", 0, isHidden: true, [.. room.Uids]),
        JoinRequests = [.. room.Seats.Select(static seat => new QuestBattleJoinRequest { Uid = seat.Uid, RoleType = seat.Role, DeckId = seat.DeckId, RequestPosition = seat.Position })],
        CpuPlayers = Array.ConvertAll(records.MercenariesOf(room), static hired => new QuestBattleCpuPlayerRequest { CpuPlayerId = hired.CpuPlayerId, RequestPosition = hired.Position }),
        LobbyRoomId = room.RoomId,
        LobbyName = room.Name,
        Password = room.Password,
        KickedUser = [.. room.Kicked],
        BattleSpeedType = BattleSpeedType.x2,
    };
}
