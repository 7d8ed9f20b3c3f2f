/*
 * Fights the quests in simulation, over many seeds, and holds the outcomes against the ranges that
 * the balance is meant to keep. StarterAsync supplies a new player's loadout, Advised scales it to
 * a quest's recommended power, and Prepare adds the mercenaries and builds the battle. The private
 * Fight repeats that for consecutive seeds and condenses each battle into a Run, whose averages
 * and counts the tests check. As the seeds are fixed, a change of tables or rules moves the
 * results, not chance.
 */
using Solvane.Rpc;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Share.Enums;
using Solvane.Share.Logics;

namespace Server.Tests.Battles;

/// <summary>Every quest of the tables, fought beside its mercenaries: on auto, and by a player who has learned the lessons.</summary>
public class BalanceTests : ServerTest
{
    private const int Runs = 30;

    /// <summary>What the last battle of the first chapter advises.</summary>
    private const int LastBossPower = 2300;

    private IEnumerable<BattleQuest> Quests => Get<QuestBook>().Battles;

    [Fact]
    public async Task A_thousand_battles_end_and_no_frame_says_anything_impossible()
    {
        var own = await StarterAsync();
        var quests = Quests.ToArray();
        for (var seed = 0; seed < 1000; seed++)
        {
            // The remainders mix the conditions: every third seed fights with the unscaled
            // starting party, every fifth at double speed, and the quests take turns.
            var quest = quests[seed % quests.Length];
            var battle = Prepare(quest, seed % 3 == 0 ? own : Advised(own, quest), seed);
            battle.Simulation.Speed = seed % 5 == 0 ? BattleSpeedType.x2 : BattleSpeedType.x1;
            battle.Fight(report => CheckFrame(battle.Simulation, report));
            // Losing is fine here. Time left at the end means that one side has really beaten the
            // other.
            Assert.True(battle.Simulation.TimeLeft > 0, $"{quest.Key} with the seed {seed} has come to a standstill.");
        }
    }

    [Fact]
    public async Task The_same_seed_gives_the_same_battle()
    {
        var own = await StarterAsync();
        var trial = Get<QuestBook>().FindBattle(new(10401, QuestDifficulty.None))!;

        Assert.Equal(FramesOf(7), FramesOf(7));
        // Guards the comparison above, which two empty or seed-blind recordings would pass as
        // well.
        Assert.NotEqual(FramesOf(7), FramesOf(8));

        List<byte> FramesOf(int seed)
        {
            List<byte> frames = [];
            Prepare(trial, own, seed).Fight(report => frames.AddRange(report.Frame is { } frame ? Payload.Serialize(frame) : []));
            return frames;
        }
    }

    [Fact]
    public async Task At_the_advised_power_a_quest_is_won_within_three_minutes()
    {
        var own = await StarterAsync();
        Assert.All(Quests, quest =>
        {
            var runs = Fight(quest, Advised(own, quest), isAttentive: true);
            // With 30 runs that is 21 victories or more.
            Assert.InRange(runs.Count(static run => run.IsWon), Runs * 7 / 10, Runs);
            Assert.InRange(runs.Average(static run => run.Seconds), 20, 180);
        });
    }

    [Theory]
    [InlineData(RoleType.Fighter)]
    [InlineData(RoleType.Sorcerer)]
    [InlineData(RoleType.Hunter)]
    [InlineData(RoleType.Healer)]
    public async Task From_the_first_chapter_s_last_boss_on_what_the_lessons_teach_makes_the_difference(RoleType role)
    {
        var own = await StarterAsync(role);
        // A quest without a recommended power drops out here, since a comparison with null is
        // false; Advised couldn't scale for it.
        var quests = Quests.Where(static quest => quest.Terms.RecommendedPower >= LastBossPower).ToArray();

        var (auto, attentive) = (Rate(false), Rate(true));

        Assert.InRange(auto.Wins, 0.6, 0.9);
        Assert.InRange(auto.Crowns, 0, 0.3);
        Assert.InRange(attentive.Wins, 0.9, 1);
        Assert.InRange(attentive.Crowns, 0.7, 1);

        (double Wins, double Crowns) Rate(bool isAttentive)
        {
            // Ten battles per quest, pooled over all quests, so a single quest may lie outside the
            // range as long as the whole doesn't. Their order doesn't matter for an average.
            var runs = quests.AsParallel().SelectMany(quest => Fight(quest, Advised(own, quest), isAttentive, Runs / 3)).ToArray();
            return (runs.Average(static run => run.IsWon ? 1.0 : 0), runs.Average(static run => run.HasAllCrowns ? 1.0 : 0));
        }
    }

    [Fact]
    public async Task The_starting_party_stands_through_the_first_chapter_and_falls_in_the_others()
    {
        var own = await StarterAsync();
        // A group id is split by 100: 1010203 would belong to the key 10102 and be number 3 in it.
        // Only the numbers up to 6 count.
        var road = Quests.Where(static quest => quest.Key.Difficulty == QuestDifficulty.Normal && quest.Entry.GroupId % 100 <= 6).ToLookup(static quest => quest.Entry.GroupId / 100);

        Assert.All(road[10101], quest =>
        {
            var runs = Fight(quest, own, isAttentive: true);
            // At least 24 of 30 have to be won, and on average the mercenaries may deal no more
            // than half of the player's damage.
            Assert.InRange(runs.Count(static run => run.IsWon), Runs * 8 / 10, Runs);
            Assert.InRange(runs.Average(static run => run.HelpersShare), 0, 0.5);
        });
        // These are fought on auto, and at most 15 of 30 may be won.
        Assert.All([.. road[10102].TakeLast(2), .. road[10103]], (BattleQuest quest) => Assert.InRange(Fight(quest, own).Count(static run => run.IsWon), 0, Runs / 2));
    }

    [Theory]
    [InlineData(RoleType.Fighter)]
    [InlineData(RoleType.Healer)]
    public async Task The_partners_of_the_first_chapter_don_t_win_for_a_player_who_watches(RoleType role)
    {
        const int Patience = 150;
        var own = await StarterAsync(role);
        Assert.All(Quests.Where(static quest => quest.Entry.GroupId / 100 == 10101 && quest.Key.Difficulty == QuestDifficulty.Normal && quest.Entry.GroupId % 100 <= 6), quest =>
        {
            for (var seed = 0; seed < Runs; seed++)
            {
                var battle = Prepare(quest, own, seed);
                // Prepare puts the player's own loadout ahead of the hired ones, so the first is
                // the player. Operated and not on auto, it gets no orders from anybody in this
                // test.
                var watcher = battle.Simulation.Players.First();
                (watcher.IsOperated, watcher.IsManuallyAuto) = (true, false);
                // Fight has to run before the clock is read. A defeat passes, and so does a
                // victory that took 150 seconds or longer.
                Assert.False(battle.Fight() && battle.Simulation.Now < Patience * 1000, $"{quest.Key} with the seed {seed} needs nobody.");
            }
        });
    }

    /// <summary>
    /// The product comes before the integer division: 2300 * 6 / 10 is 1380, whereas 6 / 10 alone
    /// would be 0.
    /// </summary>
    [Fact]
    public void Whoever_has_less_than_three_fifths_of_the_advised_power_is_warned() =>
        Assert.All(Quests, static quest => Assert.Equal(quest.Terms.RecommendedPower * 6 / 10, quest.Terms.WarningPower));

    [Fact]
    public async Task Every_status_effect_occurs_in_some_battle_or_belongs_to_a_player_s_skill()
    {
        var own = await StarterAsync();
        var book = Get<BattleBook>();
        // Effects of skills with an id below 3000 count as seen from the start; all others have to
        // turn up on a member in one of the battles.
        var seen = book.Skills.Keys.Where(static id => id < 3000).SelectMany(book.FeaturesOf).Select(static feature => feature.StatusEffectId).ToHashSet();
        foreach (var (seed, quest) in Quests.Index())
        {
            var battle = Prepare(quest, Advised(own, quest), seed);
            // Collected after every step, because an effect may be gone again by the end of the
            // battle.
            battle.Fight(_ => seen.UnionWith(battle.Simulation.Members.SelectMany(static member => member.Effects, static (_, effect) => (int?)effect.Master.StatusEffectId)));
        }

        Assert.Empty(book.StatusEffects.Keys.Where(id => !seen.Contains(id)).ToArray());
    }

    [Fact]
    public void Every_skill_does_something_that_the_simulation_knows()
    {
        var book = Get<BattleBook>();
        Assert.All(book.Skills.Keys, id =>
        {
            Assert.Contains(book.FeaturesOf(id), static feature => feature.MajorFeature);
            Assert.All(book.FeaturesOf(id), static feature => Assert.True(Execution.Knows(feature.FeatureType)));
        });
    }

    /// <summary>
    /// The scale is in ten-thousandths: an own power of 1150 and an advised one of 2300 give 20000,
    /// twice the strength. The long factor keeps the product from overflowing for large powers, and
    /// the quest must have a recommended power.
    /// </summary>
    private static Loadout Advised(Loadout own, BattleQuest quest) => own.Scaled((int)(quest.Terms.RecommendedPower!.Value * 10_000L / own.Status.TotalPower()));

    /// <summary>
    /// Checks what one report tells a client. No HP and being dead must go together, the dead carry
    /// no status effects, and no two enemies may stand in the same position. A step without a frame
    /// has nothing to check.
    /// </summary>
    private static void CheckFrame(Simulation simulation, Report report)
    {
        if (report.Frame is not { } frame)
        {
            return;
        }

        var members = frame.Players.Select(static player => player.BattleMemberParameterResponse)
            .Concat(report.Enemies.Select(static enemy => enemy.BattleMemberParameterResponse))
            .ToArray();
        foreach (var member in members)
        {
            Assert.Equal(member.Hp == 0, member.Dead.IsDead());
            Assert.True(member.Hp > 0 || member.StatusEffects.Length == 0);
        }

        // A client learns HP only from parameters, so whoever is hurt or healed must have some in the frame, unless it leaves the field in it.
        var gone = (frame.Skills ?? []).SelectMany(static skill => skill.LeaveEnemies).Concat(report.Left).Select(static enemy => enemy.Id).ToArray();
        foreach (var target in (frame.Skills ?? []).SelectMany(static skill => skill.Features).SelectMany(static feature => feature.MemberActivities))
        {
            Assert.All(target.Activities, static activity => Assert.True(activity.Value1 >= 0));
            // Three ways to pass: nothing but zeros happened to the target, it leaves the field,
            // or its parameters are in the frame.
            Assert.True(target.Activities.All(static activity => activity.Value1 == 0) || gone.Contains(target.MemberId)
                || Array.Exists(members, member => member.MemberId == target.MemberId));
        }

        Assert.Distinct(simulation.Enemies.Select(static enemy => enemy.Position));
    }

    private async Task<Loadout> StarterAsync(RoleType role = RoleType.Fighter) => await TurnOf(await JoinAsync(), player => Get<Loadouts>().Of(player, player.DeckOf(role)));

    private SimulatedBattle Prepare(BattleQuest quest, Loadout own, int seed, bool isAttentive = false)
    {
        var parties = Get<QuestParties>();
        // The player's place is marked as taken by its role, so that only the other places are
        // filled with mercenaries.
        var hired = parties.Fill(quest, new Dictionary<int, RoleType> { [QuestParties.PlaceOf(quest, own.Role)] = own.Role });
        return new(Get<BattleBook>(), Get<BattleTables>(), quest, [own, .. hired.Select(one => parties.Hire(quest, one.Place, one.Id, own).Loadout)], seed, isAttentive);
    }

    /// <summary>
    /// The seeds run from 0 to runs - 1, so two calls for the same quest and loadout see the same
    /// battles. The missions are only looked at after a victory, and the time is cut to whole
    /// seconds.
    /// </summary>
    private Run[] Fight(BattleQuest quest, Loadout own, bool isAttentive = false, int runs = Runs) => [.. Enumerable.Range(0, runs).Select(seed =>
    {
        var battle = Prepare(quest, own, seed, isAttentive);
        var isWon = battle.Fight();
        return new Run(isWon, isWon && battle.HasAllCrowns(Get<QuestMissions>(), Get<QuestBook>()), battle.Simulation.Now / 1000, battle.HelpersShare);
    })];

    /// <param name="IsWon">The rest means something for a victory only.</param>
    /// <param name="HasAllCrowns">Whether it has achieved all of the quest's missions.</param>
    /// <param name="Seconds">How long it took.</param>
    /// <param name="HelpersShare">The damage of all mercenaries, as a multiple of the player's.</param>
    private sealed record Run(bool IsWon, bool HasAllCrowns, int Seconds, double HelpersShare);
}
