/*
 * Fights a whole quest step by step, with no clock to wait for. The constructor builds the
 * simulation, the battle record and the party from the same loadouts and seed. Fight then leads
 * the stage through its waves, lets the hand act before each step and copies defeats, boss skills
 * and time into the record. HasAllCrowns judges that record, so Fight must have been won first.
 */
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Share.Enums;

namespace Server.Tests.Battles;

/// <summary>A quest fought by the simulation alone: on auto, or with the first of the party in a player's hand.</summary>
internal sealed class SimulatedBattle
{
    private readonly QuestStage stage;
    private readonly QuestBattle battle;
    private readonly BattlePlayer[] party;
    private readonly AttentiveHand? hand;

    public SimulatedBattle(BattleBook book, BattleTables tables, BattleQuest quest, IEnumerable<Loadout> party, int seed, bool isAttentive = false)
    {
        // The quest states its limit in seconds, while the simulation counts down milliseconds.
        Simulation = new(book, seed) { TimeLeft = quest.Terms.TimeLimit * 1000 };
        battle = new()
        {
            Id = "",
            Quest = quest.Key,
            Seed = seed,
            HostUid = 0,
            Party = [.. party.Select(static (loadout, place) => new Entrant { Loadout = loadout, Position = place, HasTalked = true, HasStamped = true })],
        };
        // Each figure takes over the tally of its entrant, because HasAllCrowns hands the entrant,
        // not the figure, to the missions.
        this.party = [.. battle.Party.Select(entrant => Simulation.Add(new BattlePlayer(Simulation, entrant.Loadout, BattleFieldSide.A, entrant.Position) { Tally = entrant.Tally }))];
        stage = new(Simulation, quest, tables, seed);
        (this.party[0].IsOperated, this.party[0].IsManuallyAuto) = (isAttentive, !isAttentive);
        hand = isAttentive ? new(this.party[0]) : null;
    }

    public Simulation Simulation { get; }

    /// <summary>The damage of the others together, as a multiple of the first one's.</summary>
    public double HelpersShare => party[1..].Sum(static helper => (double)helper.Tally.Damage) / party[0].Tally.Damage;

    /// <summary>Tells whether it was won.</summary>
    public bool Fight(Action<Report>? watch = null)
    {
        var limit = Simulation.TimeLeft;
        for (var wave = 0; ; wave++)
        {
            stage.Enter(wave);
            Simulation.BeginWave();
            while (!stage.IsWaveWon)
            {
                // Checked only while the wave isn't won, so a last enemy who falls on the very
                // step that uses up the time still gives a victory.
                if (Simulation.TimeLeft == 0 || Simulation.IsDown(BattleFieldSide.A))
                {
                    return false;
                }

                hand?.Act();
                Simulation.Step();
                var report = Simulation.TakeReport();
                watch?.Invoke(report);
                battle.Defeats.AddRange(
                    report.Deaths.Select(static death => death.Victim).OfType<BattleEnemy>().Select(static enemy => new Defeat(enemy.Spawn.EnemyId, enemy.Spawn.Level, enemy.IsBoss, [])));
            }

            // Reached only after a won wave: a defeat leaves the record without the lost wave's
            // boss skills and time.
            battle.BossSpecials += Simulation.Enemies.Sum(static enemy => enemy.Tally.SpecialSkills);
            battle.TimeUsed = limit - Simulation.TimeLeft;
            if (stage.IsLastWave)
            {
                return true;
            }
        }
    }

    /// <summary>After a victory.</summary>
    public bool HasAllCrowns(QuestMissions missions, QuestBook book) =>
        missions.AchievedBy(battle.Party[0], new(battle, [], null, stage.Boss?.Chain ?? 0)).Length == book.MissionsOf(battle.Quest).Count();
}
