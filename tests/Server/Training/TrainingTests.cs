using System.Reactive.Linq;
using Server.Tests.Battles;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.ServiceDefinitions.Api;
using Solvane.ServiceDefinitions.Hubs.Battle.Training;
using Solvane.Share.Enums;
using Solvane.Share.Responses.TrainingBattle;

namespace Server.Tests;

public sealed class TrainingTests : ServerTest
{
    private const int Runs = 30;

    [Fact]
    public async Task An_attentive_pupil_mostly_passes_each_lesson_within_two_minutes()
    {
        var ann = await JoinAsync();
        var (battles, book) = (Get<TrainingBattles>(), Get<BattleBook>());
        var parties = await TurnOf(ann, player => Array.ConvertAll(Get<TrainingTables>().TrainingLesson, lesson => (SetUp: battles.SetUp(lesson), Party: battles.PartyOf(player, lesson))));

        Assert.All(parties, lesson =>
        {
            var runs = Enumerable.Range(0, Runs).Select(seed => Fight(TrainingField.CreateSimulation(lesson.SetUp, lesson.Party, book, seed))).ToArray();
            Assert.InRange(runs.Count(static run => run.IsWon), Runs * 2 / 3, Runs);
            Assert.InRange(runs.Average(static run => run.Seconds), 20, 120);
        });
    }

    [Fact]
    public async Task Each_lesson_and_each_group_pays_for_the_first_win_only()
    {
        var ann = await JoinAsync();
        var (hall, jewels) = (Get<TrainingHall>(), await CountAsync(ann, ObjectCategory.Jewel));

        var lost = await TurnOf(ann, player => hall.Settle(player, 101, isWon: false));
        var wins = await TurnOf(ann, player => Array.ConvertAll([101, 101, 102, 103, 104, 104], id => hall.Settle(player, id, isWon: true)));

        Assert.Equal((false, false), (lost.IsClear, lost.IsFirstClear));
        Assert.Equal([true, false, true, true, true, false], wins.Select(static win => win.IsFirstClear));
        Assert.Equal([false, false, false, false, true, false], wins.Select(static win => win.IsFirstComplete));
        Assert.Equal(jewels + 50, await CountAsync(ann, ObjectCategory.Jewel));
        Assert.Equal([true, false], (await ann.Service<ITrainingBattle>().GetTrainingBattleGroupListAsync().Reply).Select(static group => group.IsComplete));
    }

    [Fact]
    public async Task What_is_no_lesson_is_refused_with_a_message()
    {
        var ann = await JoinAsync();
        await ann.ConnectAsync();

        var refused = await ann.Hub<ITrainingBattleFieldHub>().CreateBattleFieldAsync(new() { TrainingBattleId = 999, Uid = ann.Uid }).Reply;

        Assert.False(refused.IsSuccess);
        Assert.NotEmpty(refused.ErrorMessage.Message);
        Assert.Null(await ann.Service<ITrainingBattle>().GetTrainingBattleGroupAsync(999).Reply);
    }

    private static (bool IsWon, int Seconds) Fight(Simulation simulation)
    {
        var pupil = simulation.Players.Last();
        pupil.IsOperated = true;
        var hand = new AttentiveHand(pupil);
        simulation.BeginWave();
        while (simulation.TimeLeft > 0 && !simulation.IsDown(BattleFieldSide.A) && !simulation.IsDown(BattleFieldSide.B))
        {
            hand.Act();
            simulation.Step();
            simulation.TakeReport();
        }

        return (simulation.IsDown(BattleFieldSide.B), simulation.Now / 1000);
    }
}
