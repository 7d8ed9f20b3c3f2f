/*
 * Brings people into quest battles and lets derived tests steer what happens there. ArriveAsync
 * makes a player join, lists the client and connects it; BeginAsync then has a battle created and
 * entered, while GatherAsync prepares a party room instead and ComeBackAsync returns to a battle
 * that is still running. Meddle and Fell change the running field from inside, through its Do. The
 * shared list of clients feeds IsAnswering, by which the inherited UntilAsync keeps the clock
 * still while an answer is due, so a client has to come through ArriveAsync to be waited for.
 */
using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Service.Api;
using Solvane.Share.Enums;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Server.Tests.Battles;

/// <summary>Quest battles of people who join them through the real hub.</summary>
public abstract class BattleTest : FieldTest
{
    private protected static readonly QuestKey Plain = new(10101, QuestDifficulty.None);
    private protected static readonly QuestKey Open = new(10201, QuestDifficulty.None);
    private protected static readonly QuestKey Chase = new(10301, QuestDifficulty.None);

    private readonly List<BattleClient> clients = [];

    private protected override bool IsAnswering => clients.Exists(IsClientAnswering);

    private protected static QuestBattleJoinRequest Request(BattleClient client, QuestStartType startType, RoleType role = RoleType.Fighter, bool isAuto = true) =>
        new() { Uid = client.Game.Uid, RoleType = role, DeckId = 1, IsAuto = isAuto, QuestStartType = startType };

    private protected async Task<BattleClient> ArriveAsync(PreparedPlayer kind = PreparedPlayer.PastTutorial)
    {
        var client = new BattleClient(await JoinAsync(kind));
        clients.Add(client);
        await client.ConnectAsync();
        return client;
    }

    /// <summary>As the party screen asks for it.</summary>
    private protected async Task<QuestBattleFieldCreateResponse> CreateAsync(
        BattleClient host, QuestKey quest, bool isAuto = true, bool isAlone = false, Action<QuestBattleCreateRequest>? change = null)
    {
        // The server proposes the companions and the place it leaves for the player. Both go back
        // in the request, so that the places fit together. With isAlone the companions are
        // dropped, but the player's place stays as proposed.
        var party = await host.Game.Service<IQuest>().GetQuestCpuPlayersAsync(quest.Id, quest.Difficulty, RoleType.Fighter).Reply;
        var own = Request(host, QuestStartType.New, isAuto: isAuto);
        own.RequestPosition = party.PlayerPosition;
        var request = new QuestBattleCreateRequest
        {
            QuestId = quest.Id,
            Difficulty = quest.Difficulty,
            HostUid = own.Uid,
            JoinRequests = [own],
            CpuPlayers =
            [
                .. party.CpuPlayerPositions.Where(_ => !isAlone)
                    .Select(static cpu => new QuestBattleCpuPlayerRequest { CpuPlayerId = cpu.CpuPlayer.CpuPlayerId, Level = cpu.CpuPlayer.Level, RequestPosition = cpu.Position }),
            ],
        };
        // Runs last, so a test's change has the final word over the values filled in above.
        change?.Invoke(request);
        return await host.Hub.CreateBattleFieldAsync(request).Reply;
    }

    private protected async Task BeginAsync(
        BattleClient host, QuestKey quest, bool isAuto = true, bool isAlone = false, Action<QuestBattleCreateRequest>? change = null)
    {
        var created = await CreateAsync(host, quest, isAuto, isAlone, change);
        Assert.True(created.IsSuccess, created.ErrorMessage?.Message);
        await host.EnterAsync(created.JoinResponse);
    }

    /// <summary>Opens a room in which the others are ready, and gives its id.</summary>
    private protected Task<string> GatherAsync(BattleClient host, QuestKey quest, params uint[] guests) => TurnOf(host.Game, player =>
    {
        var (rooms, found) = (Get<PartyRooms>(), Get<QuestBook>().FindBattle(quest)!);
        var room = rooms.Open(player, player.DeckOf(player.Role), found, "夜巡", "");
        foreach (var guest in guests.Select(Get<Players>().Get))
        {
            // Takes the last of the places open to the guest's role. With no such place the index
            // fails, so the quest must have room for the guests.
            rooms.Seat(room, guest, guest.DeckOf(guest.Role), room.PlacesFor(found, guest.Role)[^1]);
        }

        room.Seats.ForEach(static seat => seat.State = LobbyPlayerStatus.Ready);
        return room.RoomId;
    });

    /// <summary>Reaches into a running battle, to bring about what a fight would only by chance.</summary>
    private protected T Meddle<T>(BattleClient client, Func<QuestField, T> work)
    {
        // The field must still be found under the client's FieldId, which means after joining and
        // before the battle is gone.
        var field = Get<BattleFields>().Find<QuestField>(client.FieldId)!;
        return field.Do(() => work(field));
    }

    private protected void Fell(BattleClient client) =>
        Meddle(client, field => field.SeatOf(client.Game.Uid)!.Player.Hurt(int.MaxValue, null, HpParameterChangeReason.InstantDeath));

    /// <summary>As a client does that starts while its battle runs.</summary>
    private protected static async Task<QuestBattleJoinResultResponse> ComeBackAsync(BattleClient client)
    {
        // A freshly started client knows no field id, so it asks the service first and rejoins
        // with what it is told.
        var running = (await client.Game.Service<IBattle>().GetExecutingBattleAsync().Reply).ExecutingQuest;
        await client.ConnectAsync();
        var back = await client.Hub.ReJoinAsync(running.BattleFieldId).Reply;
        Assert.True(back.IsJoinSuccess, back.ErrorMessage?.Message);
        await client.EnterAsync(back.JoinResponse);
        return back;
    }

    private protected Task<int> StaminaOfAsync(BattleClient client) => TurnOf(client.Game, player => Get<Ranks>().StaminaOf(player).Points);

    /// <summary>
    /// An answer counts as due if the client has joined, its seat is present and briefed, and it
    /// would confirm the question. The question must also stem from the field's present moment: one
    /// asked at 4000 holds the clock while Now is 4000, but not once Now has moved on.
    /// </summary>
    private bool IsClientAnswering(BattleClient client) =>
        client.Joined is not null && Get<BattleFields>().Find<QuestField>(client.FieldId) is { } field && field.Do(() =>
            field.SeatOf(client.Game.Uid) is { Presence: Presence.Present, NeedsBriefing: false, Question: { } question } seat
            && seat.AskedAt == field.Now
            && client.Confirms(new() { SyncType = (QuestBattleSyncType)question.Type, SyncId = question.Id }));
}
