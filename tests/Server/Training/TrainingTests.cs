using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Share.Enums;

namespace Server.Tests;

public sealed class TrainingTests : ServerTest
{
    private const int Runs = 30;

    [Fact]
    public async Task Every_lesson_can_be_won_and_none_by_waiting()
    {
        var ann = await JoinAsync();
        var (battles, book) = (Get<TrainingBattles>(), Get<BattleBook>());
        var figures = await TurnOf(ann, player => Array.ConvertAll(Get<TrainingTables>().TrainingLesson, lesson =>
        {
            var runs = Enumerable.Range(0, Runs).Select(seed => Fight(TrainingField.CreateSimulation(battles.SetUp(lesson), battles.PartyOf(player, lesson), book, seed))).ToArray();
            return (Id: lesson.TrainingBattleId, Wins: runs.Count(static run => run.IsWon), Seconds: runs.Average(static run => run.Seconds));
        }));
        Assert.Fail(string.Join("\n", figures));
    }

    private static (bool IsWon, int Seconds) Fight(Simulation simulation)
    {
        simulation.BeginWave();
        while (simulation.TimeLeft > 0 && !simulation.IsDown(BattleFieldSide.A) && !simulation.IsDown(BattleFieldSide.B))
        {
            simulation.Step();
            simulation.TakeReport();
        }

        return (simulation.IsDown(BattleFieldSide.B), simulation.Now / 1000);
    }
}
