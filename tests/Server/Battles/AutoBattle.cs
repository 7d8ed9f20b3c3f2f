/*
 * Builds a simulation from a party and a quest, then steps it wave by wave until the last wave is
 * won, the time is up or the party is down.
 */
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Share.Enums;

namespace Server.Tests.Battles;

/// <summary>A quest fought on auto by the simulation alone.</summary>
internal sealed class AutoBattle
{
    private readonly QuestStage stage;

    public AutoBattle(BattleBook book, BattleTables tables, BattleQuest quest, IEnumerable<Loadout> party, int seed)
    {
        // The time limit is turned from seconds into milliseconds. The stage gets the same seed,
        // so one number determines the battle.
        Simulation = new(book, seed) { TimeLeft = quest.Terms.TimeLimit * 1000 };
        foreach (var (place, loadout) in party.Index())
        {
            Simulation.Add(new BattlePlayer(Simulation, loadout, BattleFieldSide.A, place));
        }

        stage = new(Simulation, quest, tables, seed);
    }

    public Simulation Simulation { get; }

    /// <summary>Tells whether it was won.</summary>
    public bool Fight(Action<Report>? watch = null)
    {
        for (var wave = 0; ; wave++)
        {
            stage.Enter(wave);
            Simulation.BeginWave();
            while (!stage.IsWaveWon)
            {
                // Asked only while the wave isn't won, so a step that wins it counts as a victory
                // even if it also used up the time.
                if (Simulation.TimeLeft == 0 || Simulation.IsDown(BattleFieldSide.A))
                {
                    return false;
                }

                Simulation.Step();
                var report = Simulation.TakeReport();
                watch?.Invoke(report);
            }

            if (stage.IsLastWave)
            {
                return true;
            }
        }
    }
}
