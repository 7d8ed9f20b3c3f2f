/*
 * Creates, joins and restores quest battles. Launch finds the room, lets Muster fill the party,
 * opens the field and charges the people in it; Create then connects the host. Join adds one
 * person to a running field, and Rejoin reconnects somebody who has a seat. The thread between
 * them is Player.Battles.Running, the checkpoint that Charge saves: when the field is gone, TakeUp
 * builds a new one from it. Refusals must come before Charge, because nothing here undoes a fare
 * after a later refusal.
 */
using Solvane.Share.HubRequests.Battle.Common;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.HubResponses.LoadBalancer;
using Solvane.Share.Logics;

namespace Solvane.Server.Battles;

/// <summary>The ways into a quest battle. Each checks everything, then takes the fare, then gives the seat.</summary>
internal sealed class QuestBattles(
    GameTables game,
    BattleTables tables,
    BattleBook book,
    QuestBook quests,
    QuestFares fares,
    QuestClears clears,
    QuestParties parties,
    Entrants entrants,
    PartyRooms rooms,
    PartyDepartures departures,
    BattleFields fields,
    QuestLedger ledger,
    BattleTalk talk,
    Players players,
    Possessions possessions,
    Calendar calendar,
    Hooks hooks,
    Outbox outbox,
    Deeds deeds,
    Random random)
{
    /// <summary>
    /// TipFor subtracts these from the quests cleared and stops at 0: up to 3 victories give the
    /// tip at index 0, 5 give index 2, and an index past the end gives none.
    /// </summary>
    private const int LessonBattles = 3;
    private const string Over = "這場戰鬥已經結束了。";
    private const string Invalid = Refusal.InvalidText;

    /// <summary>
    /// The order of the item table decides which kind TakePotion uses up first.
    /// </summary>
    private IEnumerable<int> PotionIds => game.Master.ItemMasterResponses.Where(static item => item.EffectType == ItemEffectType.BattleContinue).Select(static item => item.ItemId);

    /// <summary>
    /// A null field comes with a refusal and a field without one. The host has a seat because the
    /// party is made from a room in which they sit.
    /// </summary>
    public QuestBattleFieldCreateResponse Create(Player host, BattleConnection connection, QuestBattleCreateRequest request) => Launch(host, request, out var refusal) is { } field
        ? new() { IsSuccess = true, BattleFieldId = field.Id, JoinResponse = Connect(host, connection, field, field.SeatOf(host.Uid)!) }
        : new() { ErrorMessage = Message("無法出發", refusal!) };

    /// <summary>Makes the field and takes the fares, or tells why not. Nobody is connected to it yet.</summary>
    public QuestField? Launch(Player host, QuestBattleCreateRequest request, out string? refusal)
    {
        // Muster fills this list even when it refuses in the end, so it may be used only after the
        // refusal has been ruled out.
        List<Entrant> party = [];
        var quest = quests.FindBattle(new(request.QuestId, request.Difficulty));
        var room = quest is null ? null : RoomOf(host, quest, request);
        // An unknown quest leaves the room null as well, so Muster is reached only with both
        // present.
        refusal = room is null || !talk.IsIn(request.ChatRoomId, host.Uid) ? Invalid : Muster(quest!, room, request, party);
        if (refusal is not null)
        {
            return null;
        }

        // Waiting needs the client's wish, an open door for others and a quest that permits late
        // joining. Without all three no resident is lined up as a guest either.
        var waits = request is { RequireWaitingForStart: true, AllowBreakIn: true } && quest!.Has(BattleQuestFlags.CanDelayedJoin);
        // The seed lies between 0 and 1,073,741,822. The guest can't be one of the party or
        // estranged from the host, and any speed but x2 becomes x1.
        var battle = new QuestBattle
        {
            Id = BattleFields.NewId(),
            Quest = quest!.Key,
            Seed = random.Next(int.MaxValue / 2),
            HostUid = host.Uid,
            ChatRoomId = request.ChatRoomId,
            AllowsBreakIn = request.AllowBreakIn,
            WaitsForStart = waits,
            LobbyRoomId = request.LobbyRoomId,
            LobbyName = room!.Name,
            Password = room.Password,
            KickedUids = [.. room.Kicked],
            Party = party,
            Guest = waits ? entrants.AnyResident(quest, resident => party.TrueForAll(other => other.Uid != resident.Uid) && !Friends.AreEstranged(host, resident)) : null,
            Speed = request.BattleSpeedType == BattleSpeedType.x2 ? BattleSpeedType.x2 : BattleSpeedType.x1,
        };
        // The field has to exist before the charging, since each person's saved record comes from
        // its checkpoint.
        var field = Open(battle);
        foreach (var seat in field.Seats.Where(seat => !outbox.IsPlaying(seat.Uid)))
        {
            // Nobody waits for a guest who has just closed their game.
            seat.Presence = Presence.Away;
        }

        // A fare marks a person; residents and mercenaries pay nothing. Checkpoint is called for
        // each one anew, because the record also lists the potions that its owner alone has spent.
        foreach (var person in party.Where(static entrant => entrant.Fare is not null))
        {
            Charge(players.Get(person.Uid), person.Fare!, field.Checkpoint());
        }

        // Told last, when the field is open and everybody has paid, so that whoever is called to
        // it finds it ready.
        hooks.Tell(new QuestBattleCreated(battle, fields.EndPoint));
        return field;
    }

    /// <summary>
    /// The whole private Join runs inside Do, from the first check to the seat.
    /// </summary>
    public QuestBattleJoinResultResponse Join(Player player, BattleConnection connection, string fieldId, QuestBattleJoinRequest request) =>
        fields.Find<QuestField>(fieldId) is { } field ? field.Do(() => Join(player, connection, field, request)) : Refuse(Over);

    /// <summary>Also the way in for the guests of a lobby room, whom their host has taken along.</summary>
    public QuestBattleJoinResultResponse Rejoin(Player player, BattleConnection connection, string fieldId)
    {
        // A field that is missing or closed is made anew from the caller's saved battle, if that
        // has the same id.
        var field = fields.Find<QuestField>(fieldId) is { IsClosed: false } running ? running : TakeUp(player, fieldId);
        return field is null ? Refuse(Over) : field.Do(() =>
        {
            // Somebody who is leaving counts as gone, unless a question to them is still open.
            if (field.SeatOf(player.Uid) is not { } seat || seat is { IsLeaving: true, Question: null })
            {
                return Refuse(Over);
            }

            // Read before Connect gets the seat further down, so the answer tells of the time
            // before this connection.
            var hasMissed = seat.HasMissedSomething;
            return new QuestBattleJoinResultResponse
            {
                IsJoinSuccess = true,
                ChatRoomId = field.Battle.ChatRoomId,
                RequireJoinSync = field.IsArriving(seat),
                ThroughImportantSync = hasMissed,

                // One who has broken in never sat there.
                JoindLobbyRoomId = field.EntrantOf(seat)?.Fare?.StartType is null or QuestStartType.New or QuestStartType.FromLobby ? field.Battle.LobbyRoomId! : null!,
                JoinResponse = Connect(player, connection, field, seat),
            };
        });
    }

    /// <summary>Makes the field, which runs when the turn is saved.</summary>
    public QuestField Open(QuestBattle battle)
    {
        // A battle among residents alone closes no rooms. Join calls them away later, when the
        // first person comes in.
        if (battle.HasPeople)
        {
            CallAway(battle);
        }

        var field = new QuestField(battle, quests.FindBattle(battle.Quest)!, book, tables, ledger);
        fields.Open(field);
        return field;
    }

    /// <summary>
    /// Adds up all the kinds of item that let a player continue.
    /// </summary>
    public int PotionsOf(Player player) => (int)PotionIds.Sum(id => possessions.Count(player, ObjectCategory.ConsumableItem, id));

    /// <summary>
    /// The caller must know that PotionsOf is above 0, because First throws when no kind is left.
    /// The potion is also noted in the saved battle, from which TakeUp gives it back if the wave
    /// starts over.
    /// </summary>
    public void TakePotion(Player player)
    {
        var potion = PotionIds.Select(static id => Reward.Item(id)).First(potion => possessions.Has(player, potion));
        possessions.Take(player, potion);
        player.Battles.Running?.Potions.Add(potion);
    }

    private static ErrorMessageHubResponse Message(string title, string message) => new() { Title = title, Message = message };

    /// <summary>
    /// Roles are given only when places are free but none takes the role asked for.
    /// </summary>
    private static QuestBattleJoinResultResponse Refuse(string message, CharacterRoleTypes? roles = null) =>
        new() { ErrorMessage = Message("無法加入", message), AvailableRoleTypes = roles };

    /// <summary>
    /// Null means that the fare can be paid. A status not named here asks the player to confirm
    /// again.
    /// </summary>
    private static string? RefusalFor(QuestApStatus status) => status switch
    {
        QuestApStatus.Enough => null,
        QuestApStatus.NotEnougthAp or QuestApStatus.IrrecoverableAndNotEnougthAp => "體力不足。",
        QuestApStatus.NotEnougthTickets => "票券不足。",
        QuestApStatus.ClosedEventQuest => "這個任務現在沒有開放。",
        QuestApStatus.ReachingCountLimitation => "挑戰次數已經用完了。",
        _ => "任務的消耗已變更，請重新確認。",
    };

    /// <summary>The room in which the host really sits, if the request names one. Whoever names none goes alone, and is all by themselves in theirs.</summary>
    private PartyRoom? RoomOf(Player host, BattleQuest quest, QuestBattleCreateRequest request)
    {
        // The id from the client must match the room in which the host sits, and that room must
        // have them as host and be for this quest. Otherwise there is no room, and Launch refuses.
        if (request.LobbyRoomId is { } id)
        {
            return rooms.Of(host.Uid) is { } room && (room.RoomId, room.HostUid, room.Quest) == (id, host.Uid, quest.Key) ? room : null;
        }

        // Without a room there must be exactly one join request, and it must be the host's own.
        return request.JoinRequests is not [{ } join] || join.Uid != host.Uid ? null : new()
        {
            Quest = quest.Key,
            HostUid = host.Uid,
            Seats =
            [
                new()
                {
                    // Positions from the client count from 1 and places from 0, so position 2
                    // becomes place 1. Any leaves the choice to the role.
                    Uid = host.Uid,
                    Place = join.RequestPosition == PlayerPosition.Any ? QuestParties.PlaceOf(quest, join.RoleType) : (int)join.RequestPosition - 1,
                    Role = join.RoleType,
                    DeckId = join.DeckId,
                    ApBoost = fares.RegisteredBy(host, quest.Key)?.ApBoost,
                    BoostItemId = join.BoostItemId,
                },
            ],
        };
    }

    /// <summary>Fills the party with those who sit in the room, or tells why it can't go.</summary>
    private string? Muster(BattleQuest quest, PartyRoom room, QuestBattleCreateRequest request, List<Entrant> party)
    {
        if (departures.ObstacleTo(room) is { } obstacle)
        {
            return obstacle;
        }

        foreach (var seat in room.Seats)
        {
            var player = players.Get(seat.Uid);
            // Role and id must both match, so a deck id can't be used under another role.
            var deck = player.Decks.Find(deck => (deck.Role, deck.Id) == (seat.Role, seat.DeckId));
            // A place that the quest keeps for a fixed mercenary can't be a player's.
            if (deck is null || QuestParties.FixedAt(quest, seat.Place) is not null)
            {
                return Invalid;
            }

            if (!quest.Allows(seat.Place, deck.Role))
            {
                return "這個職責不能站在那個位置。";
            }

            // A resident is quoted too, but neither the status nor the fare counts for them. Their
            // null fare is what marks them as played by the computer.
            var (status, fare) = fares.Quote(player, departures.WishOf(room, seat));
            if (!player.IsResident && RefusalFor(status) is { } refusal)
            {
                return refusal;
            }

            // The first join request decides on auto for all people in the room, not only for its
            // sender.
            party.Add(entrants.Of(player, deck, quest, seat.Place, player.IsResident ? null : fare, isAuto: request.JoinRequests is [{ IsAuto: true }, ..]));
        }

        // Somebody alone names their own mercenaries, with positions from 1, or none at all. For a
        // room the places left over are filled by role. Both lists pass the same checks in Hire.
        var hired = request.LobbyRoomId is null
            ? (request.CpuPlayers ?? []).Select(static wanted => ((int)wanted.RequestPosition - 1, wanted.CpuPlayerId))
            : parties.Fill(quest, room.Seats.ToDictionary(static seat => seat.Place, static seat => seat.Role));
        return Hire(quest, hired, party) ? null : Invalid;
    }

    /// <summary>Residents who fight beside somebody wait for nobody else.</summary>
    private void CallAway(QuestBattle battle)
    {
        foreach (var uid in battle.Uids)
        {
            // A room with a person in it stays open, even when one of these fighters sits there.
            if (rooms.Of(uid) is { HasPeople: false } room)
            {
                rooms.Close(room);
            }
        }
    }

    /// <summary>
    /// False at the first one that doesn't fit, with the earlier ones already added, so the caller
    /// has to give up the party.
    /// </summary>
    private bool Hire(BattleQuest quest, IEnumerable<(int Place, int Id)> wanted, List<Entrant> party)
    {
        foreach (var (place, id) in wanted)
        {
            // The party grows during the loop, so this also catches a place or a mercenary named
            // twice in one request.
            if (place is < 0 or >= BattleQuest.Places || party.Exists(other => other.Position == place || other.MercenaryId == id)
                || !Array.Exists(quest.Mercenaries, row => row.CpuPlayerId == id))
            {
                return false;
            }

            // The first entrant, who came from the first seat of the room, is the measure for
            // those hired. The party must therefore hold somebody already.
            party.Add(parties.Hire(quest, place, id, party[0].Loadout));
        }

        return true;
    }

    /// <summary>
    /// Runs within the field's Do. Up to the call of Admit it changes nothing, so each refusal
    /// before that leaves battle and player as they were.
    /// </summary>
    private QuestBattleJoinResultResponse Join(Player player, BattleConnection connection, QuestField field, QuestBattleJoinRequest request)
    {
        var (battle, quest) = (field.Battle, field.Quest);
        var deck = player.Decks.Find(deck => (deck.Role, deck.Id) == (request.RoleType, request.DeckId));
        // Only the three ways into somebody else's battle count here. New and FromLobby are for
        // those who were there at the start.
        if (deck is null || request.QuestStartType is not (QuestStartType.FromAutoJoining or QuestStartType.FromFriendJoining or QuestStartType.FromRandomMatching))
        {
            return Refuse(Invalid);
        }

        if (!field.IsJoinable)
        {
            return Refuse(field.IsOver ? Over : "現在還不能加入這場戰鬥，請過幾秒再試。");
        }

        // A battle among residents can't be joined while its host sits or fights with people
        // elsewhere.
        if (!talk.Welcomes(field, player, request.QuestStartType) || (!battle.HasPeople && entrants.Engaged.Contains(battle.HostUid)))
        {
            return Refuse("現在無法加入這場戰鬥。");
        }

        // The free places' roles are joined into one set of flags. An empty set means a full
        // party; otherwise the client learns which roles would still fit.
        if (field.PlaceFor(deck.Role) is not { } place)
        {
            var roles = field.JoinableRoles.Aggregate(CharacterRoleTypes.None, static (all, role) => all | role);
            return roles == CharacterRoleTypes.None ? Refuse("隊伍已經滿了。") : Refuse("剩下的位置不收這個職責。", roles);
        }

        // Only auto joining uses the boost that the player has registered; the other ways carry
        // none.
        var boost = request.QuestStartType == QuestStartType.FromAutoJoining ? fares.RegisteredBy(player, quest.Key)?.ApBoost : null;
        var (status, fare) = fares.Quote(player, new(quest.Key, battle.HostUid, request.QuestStartType, boost, request.BoostItemId));
        if (RefusalFor(status) is { } refusal)
        {
            return Refuse(refusal);
        }

        // The room is settled before the checkpoints below are taken, so that the saved battle
        // names the one the player was let into.
        battle.ChatRoomId = talk.Admit(battle, player.Uid);
        // The place was found in this same Do, so a seat is taken for granted.
        var seat = field.Admit(entrants.Of(player, deck, quest, place, fare, request.IsAuto))!;
        Charge(player, fare, field.Checkpoint());
        // The party is noted once the newcomer sits in it and has paid.
        ledger.NoteParty(field.Checkpoint());
        CallAway(battle);
        return new() { IsJoinSuccess = true, ChatRoomId = battle.ChatRoomId, RequireJoinSync = true, JoinResponse = Connect(player, connection, field, seat) };
    }

    /// <summary>A person is in one battle at a time: the new one ends an earlier one.</summary>
    private void Charge(Player player, QuestFare fare, QuestBattle checkpoint)
    {
        // Kept before Running is overwritten, because it is needed once more at the end.
        var earlier = player.Battles.Running;
        // The field of the new battle is left alone, or a player would abandon the seat they have
        // just taken.
        if (fields.Find<QuestField>(earlier?.Id) is { } field && field.Id != checkpoint.Id)
        {
            field.Do(() => field.Abandon(player.Uid));
        }

        fares.Pay(player, fare);
        clears.Begin(player, checkpoint.Quest);
        player.Battles.Running = checkpoint;
        if (earlier is not null)
        {
            // Comes after Running has moved on, the same order as in TakeUp, so the player no
            // longer holds the battle that is left behind.
            ledger.LeaveBehind(earlier);
        }
    }

    /// <summary>Makes a field anew from the start of its last wave, with those who haven't left it since.</summary>
    private QuestField? TakeUp(Player player, string fieldId)
    {
        // Only the caller's own saved battle can be taken up, whatever id the client sends.
        if (player.Battles.Running is not { } saved || saved.Id != fieldId)
        {
            return null;
        }

        // The wave begins anew, so all who still belong to this battle get back what they spent in
        // it. Clearing the list keeps a second restart from paying twice, and the copy below
        // starts without potions.
        foreach (var person in saved.Party.Where(static entrant => entrant.Fare is not null).Select(entrant => players.Get(entrant.Uid)).Where(person => person.Battles.Running?.Id == fieldId))
        {
            var spent = person.Battles.Running!.Potions;
            possessions.Give(person, spent);
            spent.Clear();
        }

        // The tables may have changed since it was saved.
        if (quests.FindBattle(saved.Quest) is null || !saved.Party.TrueForAll(entrant => book.Knows(entrant.Loadout)))
        {
            // Only the caller is refunded here. The others keep their saved battle and come
            // through this branch on their own call.
            fares.Refund(player, saved.Party.Find(entrant => entrant.Uid == player.Uid)!.Fare!);
            player.Battles.Running = null;
            ledger.LeaveBehind(saved);
            return null;
        }

        // The field gets a copy, so what happens in it doesn't alter the saved checkpoint.
        var battle = StateJson.Copy(saved);
        // People whose saved battle is now another one, or none, are taken out; those without a
        // fare stay. If the host is among the missing, the caller becomes host.
        battle.Party.RemoveAll(entrant => entrant.Fare is not null && players.Peek(entrant.Uid)?.Battles.Running?.Id != fieldId);
        battle.HostUid = battle.Party.Exists(entrant => entrant.Uid == battle.HostUid) ? battle.HostUid : player.Uid;
        var field = Open(battle);
        // Nobody is connected yet. Each seat counts as having missed something, which Rejoin
        // passes on when its owner returns.
        foreach (var seat in field.Seats)
        {
            (seat.Presence, seat.HasMissedSomething) = (Presence.Away, true);
        }

        return field;
    }

    /// <summary>Each victory brings the next, until all have been read. Those in the tutorial's battles, which teach by themselves, don't count.</summary>
    private TipsResponse? TipFor(Player player) => tables.BattleTip.ElementAtOrDefault(Math.Max(0, (int)deeds.Count(player, Deed.ClearQuest) - LessonBattles));

    private QuestJoinResponse Connect(Player player, BattleConnection connection, QuestField field, Seat seat)
    {
        // Connected first, so that the snapshot shows the seat with its new connection.
        field.Connect(seat, connection);
        return field.Snapshot(seat, PotionsOf(player), TipFor(player), calendar.Now);
    }
}

/// <summary>A host has made a field. The guests of a lobby room follow by rejoining it.</summary>
internal sealed record QuestBattleCreated(QuestBattle Battle, PhotonEndPointInfo EndPoint);
