/*
 * Lets eve send requests that a regular client wouldn't, or far too many of them, and checks that
 * the other players neither pay for it nor get stuck. The tests seat players in a room with
 * GatherAsync, start a quest with CreateAsync or BeginAsync, whose change callback rewrites the
 * request, and then judge by the reply, by what ann's client has heard or by the server's own
 * state.
 */
using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Share.Enums;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Server.Tests.Battles;

/// <summary>What somebody with a client of their own making can do to those who fight beside or against them.</summary>
public sealed class BattleStrangerTests : BattleTest
{
    /// <summary>Can be won three times a day.</summary>
    private static readonly QuestKey Limited = new(10901, QuestDifficulty.None);

    /// <summary>What has to be won before that, the last of them twice.</summary>
    private static readonly QuestKey[] keys = [new(10301, QuestDifficulty.None), new(10801, QuestDifficulty.None), new(10801, QuestDifficulty.None)];

    [Fact]
    public async Task Nobody_is_taken_along_who_sits_in_no_room_with_the_host()
    {
        var (eve, ann, bob) = (await ArriveAsync(), await ArriveAsync(), await ArriveAsync());
        var (ofAnn, ofBob) = (await GatherAsync(ann, Open), await GatherAsync(bob, Open, eve.Game.Uid));
        var stamina = await StaminaOfAsync(ann);
        // Ann even has a fare registered that names eve, and still must not be taken along without
        // sharing a room with her.
        await TurnOf(ann.Game, player => Get<QuestFares>().Register(player, new(Open, eve.Game.Uid, QuestStartType.FromAutoJoining)));
        (string? Room, uint[] Companions)[] wishes = [(null, [.. Get<Residents>().Uids.Take(3)]), (null, [ann.Game.Uid]), (ofAnn, [ann.Game.Uid]), (ofAnn, []), (ofBob, [bob.Game.Uid])];
        // The wishes are: residents and then ann without any room, ann's room without eve in it,
        // once naming ann and once nobody, and finally bob's room, where eve does sit but isn't
        // the one who gathered it.
        foreach (var (room, companions) in wishes)
        {
            var reply = await CreateAsync(eve, Open, isAlone: true, change: request =>
            {
                request.LobbyRoomId = room!;
                // The first join request, eve's own, stays as it was built; the companions are
                // added behind it.
                request.JoinRequests = [request.JoinRequests[0], .. companions.Select(static uid => new QuestBattleJoinRequest { Uid = uid, RoleType = RoleType.Fighter, DeckId = 1 })];
            });
            Assert.False(reply.IsSuccess);
        }

        Assert.Equal(stamina, await StaminaOfAsync(ann));
    }

    /// <summary>The game's own clients don't depart then, either.</summary>
    [Theory]
    [InlineData(LobbyPlayerStatus.Ready, true, true)]
    [InlineData(LobbyPlayerStatus.Preparing, true, false)]
    [InlineData(LobbyPlayerStatus.SettingBoost, false, false)]
    [InlineData(LobbyPlayerStatus.Entering, false, false)]
    [InlineData(LobbyPlayerStatus.InBattle, false, false)]
    public async Task A_guest_is_only_taken_along_as_they_are(LobbyPlayerStatus state, bool isTaken, bool isTakenWhereTriesAreFew)
    {
        // A guest who is still preparing is the case that tells the two quests apart: taken along
        // to the open one, but not where tries are limited.
        foreach (var (quest, isWilling) in new[] { (Open, isTaken), (Limited, isTakenWhereTriesAreFew) })
        {
            var (eve, ann) = (await ArriveAsync(PreparedPlayer.Veteran), await ArriveAsync(PreparedPlayer.Veteran));
            var room = await GatherAsync(eve, quest, ann.Game.Uid);
            await TurnOf(ann.Game, player =>
            {
                // Both players need the earlier victories, or the limited quest would be refused
                // for that reason and not for the guest's state. That makes six clears, three for
                // each.
                foreach (var (person, key) in new[] { player, Get<Players>().Get(eve.Game.Uid) }.SelectMany(static person => keys.Select(key => (person, key))))
                {
                    Get<QuestClears>().Clear(person, key);
                }

                // Set directly on the seat and after gathering, so it is the state that
                // CreateAsync finds.
                Get<PartyRooms>().Find(room)!.SeatOf(player.Uid)!.State = state;
            });
            var reply = await CreateAsync(eve, quest, change: request => request.LobbyRoomId = room);
            Assert.True(reply.IsSuccess == isWilling, $"{quest}: {reply.ErrorMessage?.Message}");
        }
    }

    [Fact]
    public async Task Whoever_taps_without_pause_cuts_nobody_off()
    {
        var (ann, eve) = (await ArriveAsync(), await ArriveAsync());
        var room = await GatherAsync(ann, Open, eve.Game.Uid);
        await BeginAsync(ann, Open, change: request => request.LobbyRoomId = room);
        await ComeBackAsync(eve);
        await UntilAsync(() => ann.IsFighting && eve.IsFighting);
        // Eve has to own the emotion, so that her emotes are real ones and reach the limit on
        // their number.
        await GiveAsync(eve.Game, new Reward(ObjectCategory.Emotion, 11, 1));

        // Three calls per round make six times the outbox's capacity. The target alternates
        // between ann and eve, so that each call asks for a change.
        var calls = Enumerable.Range(0, 2 * Outbox.Capacity).SelectMany(IEnumerable<IObservable<object>> (count) =>
        [
            eve.Hub.SetTargetAsync(SkillTargetSideType.Friends, count % 2 == 0 ? ann.Self.Id : eve.Self.Id).Reply.Select(static _ => (object)0),
            eve.Hub.EmoteAsync(11).Reply.Select(static _ => (object)0),
            eve.Hub.SwitchBattleSpeedAsync().Reply.Select(static _ => (object)0),
        ]).ToArray();
        // A refused call is expected here and is swallowed, otherwise the first one would fail the
        // test.
        await Task.WhenAll(calls.Select(static async call => await call.Catch(Observable.Return<object>(0))));
        await WatchAsync(1);

        // The lower bound matters as well: eve is slowed down, not silenced, and ann still hears
        // some of it.
        Assert.InRange(ann.Heard<TargetChangedResponse>().Length, 1, 20);
        Assert.InRange(ann.Heard<EmoteResponse>().Length + ann.Heard<BattleSpeedType>().Length, 1, 20);
        Assert.Empty(ann.Heard<Exception>());
    }

    [Fact]
    public async Task Whoever_comes_again_and_again_and_is_never_ready_holds_up_the_others_only_for_a_while()
    {
        var (ann, eve) = (await ArriveAsync(), await ArriveAsync());
        var room = await GatherAsync(ann, Open, eve.Game.Uid);
        await BeginAsync(ann, Open, change: request => request.LobbyRoomId = room);
        // Two visits of 25 and a third of 5 add up to 55 without eve ever being ready. Ann fights
        // by then, so coming back doesn't grant the full waiting time anew.
        for (var visit = 0; visit < 2; visit++)
        {
            Assert.True((await eve.Hub.ReJoinAsync(ann.FieldId).Reply).IsJoinSuccess);
            await WatchAsync(25);
        }

        await eve.Hub.ReJoinAsync(ann.FieldId).Reply;
        await WatchAsync(5);
        Assert.True(ann.IsFighting);

        await eve.Hub.ReJoinAsync(ann.FieldId).Reply;
        await eve.Hub.PreparedForGameStartAsync().Reply;
        // Coming again after having reported ready takes that readiness back: the seat counts as
        // away until the next report.
        await eve.Hub.ReJoinAsync(ann.FieldId).Reply;
        await WatchAsync(0.1);
        Assert.Equal(Presence.Away, Meddle(ann, field => field.SeatOf(eve.Game.Uid)!.Presence));
    }
}
