/*
 * Checks the battle rules on small fights between figures with round values and no will of their
 * own. A test places figures with Duel or Figure, gives orders with Order or strikes at once with
 * Use, and lets time run with Pass, which steps the shared Fight and keeps each report. Results
 * are read from the figures themselves or, through Executions, from the kept reports. xUnit
 * creates a new instance for each case, so no fight or report carries over from one to another.
 */
using Solvane.Server.Battles;
using Solvane.Share.Enums;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Responses.User;

namespace Server.Tests.Battles;

/// <summary>The rules, between figures that do only what they are told.</summary>
public class SimulationTests : ServerTest
{
    /// <summary>
    /// Keys into the battle book: the skills go into a figure's slots, Grit and Poison to
    /// Effects.Attach, Lion and Thief to BattleEnemy. The bare numbers in the tests are used in the
    /// same ways.
    /// </summary>
    private const int FireSlash = 1010;
    private const int TwoArrows = 1030;
    private const int StunningDrum = 1050;
    private const int Ultimate = 2019;
    private const int Needle = 2038;
    private const int LimitedRaise = 2048;
    private const int Meal = 1220;
    private const int Grit = 3003010;
    private const int Poison = 4007010;
    private const int Lion = 3001;
    private const int Thief = 3002;
    /// <summary>
    /// Far more than a usual blow of about 2300 takes, so figures outlive several skills unless a
    /// test lowers their Hp or hurts them for all of it.
    /// </summary>
    private const int FullHp = 100_000;

    /// <summary>
    /// Filled by Pass alone. What Use causes stays in Fight.Report until the next Pass takes it.
    /// </summary>
    private readonly List<Report> reports = [];

    /// <summary>
    /// Created on first use and then kept, so all figures of a test meet in the same fight. The
    /// fixed seed makes its chances repeatable.
    /// </summary>
    private Simulation Fight => field ??= new(Get<BattleBook>(), seed: 1) { TimeLeft = 600_000 };

    /// <summary>
    /// Evaluated anew at each use, so it also covers what later calls of Pass have added.
    /// </summary>
    private IEnumerable<CommandSkillExecutionResponse> Executions => reports.SelectMany(static report => report.Skills);

    [Fact]
    public void A_skill_waits_then_costs_and_strikes_and_comes_again_after_its_recast()
    {
        var (ann, bob) = Duel(FireSlash);
        var skill = ann.Skills[0];
        Order(ann, 1);

        // The wait alone changes nothing: Mp is paid and the blow lands on the step after it.
        Pass(skill.WaitTime);
        Assert.Equal((FullHp, ann.Status.MaxMp), (bob.Hp, ann.Mp));
        Pass(0.1);
        Assert.InRange(FullHp - bob.Hp, 2300 * 0.85, 2300 * 1.3);
        Assert.Equal((ann.Status.MaxMp - skill.Cost, skill.Cost / 2), (Executions.Single().AfterMp, ann.Tp));

        // Ordered again right after the first strike. The second comes exactly one recast time
        // later, so the new wait runs within the recast and isn't added to it.
        Order(ann, 1);
        Pass(skill.RecastTime - 0.1);
        Assert.Single(Executions);
        Pass(0.1);
        Assert.Equal(2, Executions.Count());
    }

    [Fact]
    public void Double_speed_halves_waits_and_the_time_limit_runs_with_them()
    {
        var (ann, _) = Duel(FireSlash);
        Fight.Speed = BattleSpeedType.x2;
        Order(ann, 1);

        // These are 16 steps. Each takes 200 ms of the fight instead of 100, so 3200 ms are gone
        // from the time limit.
        Pass(1.6);

        Assert.Single(Executions);
        Assert.Equal(600_000 - 3200, Fight.TimeLeft);
    }

    /// <summary>
    /// Resistance counts in ten-thousandths: 5000 halves the blow and 10,000 stops it. Weakness is
    /// steeper, as -3000 gives 1.5 and not 1.3. A season's bonus of 1000 gives 1.1. A zero for an
    /// effect means that none is attached.
    /// </summary>
    [Theory]
    [InlineData(-3000, 0, 0, 1.5)]
    [InlineData(5000, 0, 0, 0.5)]
    [InlineData(10_000, 0, 0, 0)]
    [InlineData(0, 1001010, 0, 1.25)]
    [InlineData(0, 2001010, 0, 0.75)]
    [InlineData(0, 4005010, 0, 0.8)]
    [InlineData(0, 0, 3011010, 0.7)]
    [InlineData(0, 0, 3012010, 1.2)]
    [InlineData(0, 0, 0, 1.1, 1000)]
    public void Resistance_status_effects_and_a_season_scale_a_blow(int fireResistance, int onAttacker, int onTarget, double factor, int fireBonus = 0)
    {
        // Each blow is struck in a new simulation with the same seed, and dividing by the plain
        // blow leaves only the factor under test.
        Assert.InRange(Blow(fireResistance, onAttacker, onTarget, fireBonus) / Blow(0, 0, 0, 0), factor - 0.01, factor + 0.01);

        double Blow(int resistance, int own, int other, int bonus)
        {
            var simulation = new Simulation(Get<BattleBook>(), seed: 1) { ElementBonuses = { [Elements.Fire] = bonus } };
            var (ann, bob) = (Figure(simulation, BattleFieldSide.A, [FireSlash]), Figure(simulation, BattleFieldSide.B, []));
            bob.Status.ElementResist.Fire = resistance;
            // A refused effect would leave the blow unscaled, so attaching it must succeed before
            // the strike counts.
            Assert.True((own == 0 || ann.Effects.Attach(own, ann)) && (other == 0 || bob.Effects.Attach(other, ann)));
            new Execution(ann, ann.Skills[0]).Run();
            return FullHp - bob.Hp;
        }
    }

    [Fact]
    public void A_stun_cancels_the_waiting_skill_and_can_t_be_repeated_before_the_victim_has_acted()
    {
        var (ann, bob) = Duel(StunningDrum, FireSlash);
        Order(ann, 1);
        Order(bob, 2);

        Pass(2.2);
        Assert.Equal((bob.Id, SkillStatus.Cancel), Executions.Single().SkillStatusChanges.Select(static status => (status.BattleMemberId, status.Status)).Single());
        // Long enough for the slash to land if the stun had only delayed it. Ann's full Hp shows
        // that the order is gone.
        Pass(4);
        Assert.Equal(FullHp, ann.Hp);
        Assert.False(bob.Effects.Attach(5001010, ann));

        // Once bob has used a skill of his own, the same stun takes hold again.
        Order(bob, 1);
        Pass(2.2);
        Assert.True(bob.Effects.Attach(5001010, ann));
    }

    [Fact]
    public void A_barrier_stops_stuns_until_enough_hits_have_broken_it()
    {
        var (ann, bob) = Duel(TwoArrows);
        bob.Effects.Attach(5002010, bob);

        // The barrier still holds after two uses. The third breaks it, and the feat is credited to
        // the one who struck.
        Use(ann, 1, times: 2);
        Assert.False(bob.Effects.Attach(5001010, ann));
        Use(ann, 1);
        Assert.True(bob.Effects.Attach(5001010, ann));
        Assert.Equal(GoisuId.NiceBarrierBreak, ann.Tally.Goisu.Single().Id);
    }

    [Fact]
    public void Poison_ticks_flashes_and_ends_and_a_weaker_one_doesn_t_replace_it()
    {
        var (ann, bob) = Duel();
        // The second poison is stronger and takes the place of the first. Trying the weaker one
        // again is then refused.
        Assert.True(bob.Effects.Attach(Poison, ann) && bob.Effects.Attach(4007020, ann));
        Assert.False(bob.Effects.Attach(Poison, ann));

        Pass(20);

        // Only the stronger poison has counted: five ticks of 400 leave 98,000 of 100,000.
        Assert.Equal(FullHp - (5 * 400), bob.Hp);
        Assert.Single(reports.SelectMany(static report => report.Flashes));
        Assert.Empty(bob.Effects);
    }

    [Fact]
    public void A_sleeper_does_nothing_until_a_blow_wakes_them()
    {
        var (ann, bob) = Duel(FireSlash);
        bob.Effects.Attach(4003010, ann);
        Order(bob, 1);

        Pass(2);
        // The order isn't lost in sleep. It stays queued, and bob begins to wait for his skill on
        // the first step after the blow.
        Assert.Null(bob.Waiting);
        Use(ann, 1);
        Pass(0.1);
        Assert.NotNull(bob.Waiting);
    }

    [Fact]
    public void A_taunt_overrules_the_chosen_target_while_the_taunter_stands()
    {
        var (ann, bob) = Duel(FireSlash);
        var cat = Figure(Fight, BattleFieldSide.B, []);
        ann.Effects.Attach(3010010, bob);
        ann.SetTarget(SkillTargetSideType.Enemies, cat.Id);

        // Five strikes go past the chosen cat, because the effect on ann came from bob.
        Use(ann, 1, times: 5);
        Assert.Equal(FullHp, cat.Hp);
        // With the taunter dead, the next frame has to tell ann's client that her target is free
        // again.
        bob.Hurt(FullHp, ann, HpParameterChangeReason.Attack);
        Pass(0.1);
        Assert.True(reports[^1].Frame!.Players.Single(player => player.BattleMemberParameterResponse.MemberId == ann.Id).IsDetachEnemyFixTargetInBattleFrame);
    }

    [Fact]
    public void Stone_buttons_are_skipped_until_they_are_tapped_free()
    {
        var (ann, bob) = Duel(FireSlash);
        ann.Effects.Attach(4010010, bob);
        Order(ann, 1);
        Pass(1);
        // The order for a stone button is dropped, not kept until the button is free.
        Assert.True(ann is { Waiting: null, Queue: [] });

        // The sequence is lazy, so tapping ends at the first null and after ten taps at the
        // latest. The last level before that has to be the release.
        var taps = Enumerable.Range(0, 10).Select(_ => ann.BreakStone(1)).TakeWhile(static level => level is not null).ToArray();

        Assert.Equal(StoneLockReleaseLevelType.Release, taps[^1]);
        Assert.Empty(ann.Effects);
    }

    [Fact]
    public void Grit_survives_one_blow_a_charm_raises_once_and_a_sentence_knows_neither()
    {
        var (ann, bob) = Duel();
        bob.Effects.Attach(Grit, bob);
        bob.Effects.Attach(9001010, bob);

        bob.Hurt(FullHp, ann, HpParameterChangeReason.Attack);
        Assert.Equal(1, bob.Hp);
        bob.Hurt(FullHp, ann, HpParameterChangeReason.Attack);
        // Dead isn't down: while the charm has yet to raise bob, his side hasn't lost. Three
        // seconds later he stands again with half his Hp.
        Assert.True(bob.IsDead && !Fight.IsDown(BattleFieldSide.B));
        Pass(3);
        Assert.Equal(FullHp / 2, bob.Hp);

        // Grit is renewed, but the charm has already done its work. The side falls all the same,
        // so Grit doesn't hold against this effect.
        bob.Effects.Attach(Grit, bob);
        bob.Effects.Attach(4011010, ann);
        Pass(30);
        Assert.True(Fight.IsDown(BattleFieldSide.B));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_survives_one_hit_survives_the_whole_skill_and_not_the_next_one(bool hasCharm)
    {
        var (ann, _) = Duel(TwoArrows);
        // The bob of the duel is left aside. This one survives either by a support skill or by
        // Grit, and both must keep the same rule.
        var bob = hasCharm ? Figure(Fight, BattleFieldSide.B, [], new() { SupportSkillTypeId = 104, Rate = 10_000 }) : Figure(Fight, BattleFieldSide.B, []);
        Assert.True(hasCharm || bob.Effects.Attach(Grit, bob));
        ann.SetTarget(SkillTargetSideType.Enemies, bob.Id);
        bob.Hp = 10;

        // With 10 Hp, the first hit would already kill. The later hits of the same use must leave
        // him at 1 too, and only a new use may finish him.
        Use(ann, 1);
        Assert.Equal(1, bob.Hp);
        Use(ann, 1);
        Assert.True(bob.IsDead);
    }

    [Fact]
    public void A_blow_is_countered_and_passed_on_to_who_is_linked()
    {
        var (ann, bob) = Duel(FireSlash);
        bob.Effects.Attach(4012010, bob);
        ann.Effects.Attach(4013010, bob);
        bob.Effects.Attach(7001010, bob);

        Use(ann, 1);
        var shared = FullHp - ann.Hp;
        // Ann loses a quarter of what bob lost, give or take one for rounding: a blow of 2300
        // costs her 575.
        Assert.InRange(shared, ((FullHp - bob.Hp) / 4) - 1, ((FullHp - bob.Hp) / 4) + 1);
        // The share is taken with the blow itself, but the counter is a command of its own and
        // needs steps to run. The share is subtracted so that only the counter's damage is
        // measured.
        Pass(5);
        Assert.Equal(bob.Id, reports.SelectMany(static report => report.SystemCommands).Single().ExecutorId);
        Assert.InRange(FullHp - ann.Hp - shared, 600 * 0.85, 600);
    }

    [Fact]
    public void An_ultimate_needs_tp_and_stops_the_battle()
    {
        var (ann, _) = Duel(Ultimate);
        Order(ann, 1);
        // The order waits for Tp instead of being dropped, so filling them is enough to set it
        // off.
        Pass(25);
        Assert.Empty(Executions);

        ann.Tp = ann.Status.MaxTp;
        Pass(6);

        var paused = reports.Single(static report => report.PausingExecutionId is not null);
        // The report that pauses the battle names the very execution it stops for, and its frame
        // halts the timer.
        Assert.Equal((paused.Skills.Single().ExecutionId, false), (paused.PausingExecutionId, paused.Frame!.Field.IsInteractiveTimerRunning));
    }

    [Fact]
    public void The_mode_costs_tp_and_shortens_waits_and_recasts_while_it_lasts()
    {
        var (ann, _) = Duel(FireSlash);
        var (skill, usual) = (ann.Skills[0], (ann.Skills[0].WaitTime, ann.Skills[0].RecastTime));
        Pass(30);
        // Exactly the price, so that Tp of 0 afterwards proves that all of it was paid.
        ann.Tp = ann.Mode.ToRecord().ModeSkillCost;
        Order(ann, ann.Mode.Id);

        Pass(1);
        Assert.True(ann is { IsInMode: true, Tp: 0 } && skill.WaitTime < usual.WaitTime && skill.RecastTime == usual.RecastTime - 10);
        Pass(60);
        // Both times must return to their old values once the mode is over.
        Assert.Equal(usual, (skill.WaitTime, skill.RecastTime));
    }

    [Fact]
    public void One_who_waits_for_tp_gathers_them()
    {
        var (ann, bob) = Duel(FireSlash);
        Order(ann, ann.Mode.Id);

        Pass(30);

        // Neither side strikes, so ann's Tp come from waiting for the mode alone. Bob waits for
        // nothing and gets none.
        Assert.True(ann is { IsInMode: true, Queue: [] } && bob is { IsInMode: false, Tp: 0 });
    }

    [Fact]
    public void Auto_goes_on_while_a_reserved_skill_recharges()
    {
        var (ann, _) = Duel(FireSlash);
        // Full Tp, so that it is the mode's recharge and not its price that holds up the
        // reservation.
        ann.Tp = ann.Status.MaxTp;
        ann.Mode.Begin();
        ann.SetAutoAndQueue(isAuto: true, [ann.Mode.Id]);

        Pass(50);
        // The first mode has ended and the second still stands in the queue, yet auto has gone on
        // using the slash meanwhile.
        Assert.True(ann is { IsInMode: false, Queue: [_] } && Executions.Count() > 2);
        Pass(15);
        Assert.True(ann is { IsInMode: true, Queue: [] });
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_a_player_who_switches_auto_on_has_used_it(bool isCutOff)
    {
        var (ann, _) = Duel(FireSlash);
        (ann.IsOperated, ann.IsManuallyAuto) = (!isCutOff, !isCutOff);

        Pass(20);

        // A figure without a player also fights on auto. Only the tally tells the two cases apart.
        Assert.NotEmpty(Executions);
        Assert.Equal(!isCutOff, ann.Tally.HasUsedAuto);
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(11, true)]
    public void Auto_that_is_still_on_from_the_battle_before_can_be_switched_off_in_time(int seconds, bool hasUsedAuto)
    {
        var (ann, _) = Duel(FireSlash);
        (ann.IsOperated, ann.IsManuallyAuto) = (true, true);
        Pass(seconds);
        Assert.True(ann.Tally.HasUsedAuto);

        // Switching off after 2 seconds takes the mark back, after 11 it stays. Before that, the
        // mark is set in both cases.
        ann.SetAutoAndQueue(isAuto: false, []);

        Assert.Equal(hasUsedAuto, ann.Tally.HasUsedAuto);
    }

    [Fact]
    public void On_auto_a_fallen_friend_is_raised_until_the_limited_skill_is_used_up()
    {
        var (ann, bob) = Duel(LimitedRaise);
        var cat = Figure(Fight, BattleFieldSide.A, []);
        ann.IsManuallyAuto = true;

        // One fall more than the skill has uses: with 3 uses there are 4 falls, and the check at
        // the start of each round proves the raise of the round before.
        for (var fall = 0; fall <= Fight.Book.Rules.LimitedSkillUses; fall++)
        {
            Assert.False(cat.IsDead);
            cat.Hurt(FullHp, bob, HpParameterChangeReason.Attack);
            Pass(120);
        }

        Assert.True(cat.IsDown);
    }

    [Fact]
    public void On_auto_the_fallen_come_first_then_whoever_is_worst_off_though_a_friend_who_is_well_was_chosen()
    {
        var (ann, bob) = Duel(LimitedRaise, Meal);
        var (cat, dan) = (Figure(Fight, BattleFieldSide.A, []), Figure(Fight, BattleFieldSide.A, []));
        // Ann chooses herself, who is unhurt. Auto has to pass over that choice for both skills.
        ann.SetTarget(SkillTargetSideType.Friends, ann.Id);
        ann.IsManuallyAuto = true;
        cat.Hurt(FullHp, bob, HpParameterChangeReason.Attack);
        dan.Hp = FullHp / 10;

        Pass(12);

        Assert.Equal([(LimitedRaise, cat.Id), (Meal, dan.Id)], Executions.Take(2).Select(static skill => (skill.CommandSkillId, skill.Features[0].MemberActivities.Single().MemberId)));
    }

    [Fact]
    public void On_auto_whoever_is_worst_off_is_healed_while_the_chosen_friend_lies_there()
    {
        var (ann, bob) = Duel(Meal);
        var (cat, dan) = (Figure(Fight, BattleFieldSide.A, []), Figure(Fight, BattleFieldSide.A, []));
        ann.SetTarget(SkillTargetSideType.Friends, cat.Id);
        ann.IsManuallyAuto = true;
        cat.Hurt(FullHp, bob, HpParameterChangeReason.Attack);
        dan.Hp = 1;

        Pass(60);

        // This would also hold for an empty list, so the count after it is needed to prove that
        // dan was healed at all.
        Assert.All(Executions, skill => Assert.Equal(dan.Id, skill.Features[0].MemberActivities.Single().MemberId));
        Assert.True(Executions.Count() > 1);
    }

    [Fact]
    public void On_auto_too_a_skill_that_the_player_reserves_goes_to_the_friend_whom_they_chose()
    {
        var (ann, _) = Duel(Meal);
        Figure(Fight, BattleFieldSide.A, []).Hp = FullHp / 10;
        ann.SetTarget(SkillTargetSideType.Friends, ann.Id);
        // Reserved and on auto at once: the order in the queue keeps the player's target, though
        // the other friend has only a tenth of their Hp.
        ann.SetAutoAndQueue(isAuto: true, [1]);

        Pass(5);

        Assert.Equal(ann.Id, Executions.First().Features[0].MemberActivities.Single().MemberId);
    }

    [Fact]
    public void On_auto_stuns_are_kept_for_a_boss_s_great_skill_whomever_a_friend_aims_at()
    {
        var ann = Figure(Fight, BattleFieldSide.A, [StunningDrum]);
        var bob = Figure(Fight, BattleFieldSide.A, []);
        // The huge HpRate keeps both enemies alive for the two minutes, and clearing the lion's
        // resistances lets every stun take hold that comes in time.
        var lion = Fight.Add(new BattleEnemy(Fight, new(Lion, 1, 0) { Type = EnemyType.Boss, HpRate = 1_000_000 }));
        lion.Status.StatusEffectResist.Resists.Clear();
        bob.SetTarget(SkillTargetSideType.Enemies, Fight.Add(new BattleEnemy(Fight, new(Thief, 1, 1) { HpRate = 1_000_000 })).Id);
        ann.IsManuallyAuto = true;

        Pass(120);

        var stuns = Executions.Count(static skill => skill.CommandSkillId == StunningDrum);
        Assert.True(stuns > 1);
        // As many executions changed a skill's status as there were stuns, so none was wasted, and
        // the lion never got its great skill off.
        Assert.Equal((stuns, 0), (Executions.Count(static skill => skill.SkillStatusChanges.Length > 0), lion.Tally.SpecialSkills));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(10_000, false)]
    public void On_auto_a_great_skill_is_slept_through_unless_its_owner_never_sleeps(int resistance, bool sleeps)
    {
        var (ann, bob) = (Figure(Fight, BattleFieldSide.A, [FireSlash, TwoArrows, Needle]), Figure(Fight, BattleFieldSide.B, [Ultimate]));
        bob.Status.StatusEffectResist.Resists[40030] = resistance;
        Pass(25);
        bob.Tp = bob.Status.MaxTp;
        // Bob's skill must already be waiting when ann goes on auto, so that she has something to
        // answer with the needle.
        Order(bob, 1);
        Pass(0.1);

        (ann.IsManuallyAuto, ann.Strategy) = (true, AutoOperationStrategyType.ColosseumOffensive);
        Pass(2);

        Assert.Equal(sleeps, Executions.Any(static skill => skill.CommandSkillId == Needle));
    }

    [Fact]
    public void Support_skills_fire_at_their_moments()
    {
        var ann = Figure(Fight, BattleFieldSide.A, [FireSlash], new() { SupportSkillTypeId = 107, Rate = 10_000 });
        var bob = Figure(Fight, BattleFieldSide.B, [], new() { SupportSkillTypeId = 104, Rate = 10_000 });
        Fight.BeginWave();
        // The first support skill acts when the wave begins, before any step is taken.
        Assert.Equal(15, ann.Tp);

        bob.Hp = 10;
        Use(ann, 1);

        Assert.Equal(1, bob.Hp);
        // Use runs outside Pass, so the execution is still in the fight's current report and not
        // yet in Executions.
        Assert.Single(Fight.Report.Skills.Single().SupportSkills);
    }

    [Fact]
    public void An_enemy_s_part_counts_down_to_its_skill()
    {
        // A target without skills, so the executions are the enemy's alone.
        Figure(Fight, BattleFieldSide.A, []);
        Fight.Add(new BattleEnemy(Fight, new(Thief, 1, 0)));

        Pass(80);

        Assert.Equal([3010, 3020, 3010, 3010, 3020], Executions.Select(static skill => skill.CommandSkillId).Take(5));
    }

    [Fact]
    public void Helpers_come_while_there_is_room_and_doubles_go_with_their_original()
    {
        var ann = Figure(Fight, BattleFieldSide.A, []);
        var boss = Fight.Add(new BattleEnemy(Fight, new(Thief, 1, 0)));
        Fight.EnemyPlaces = 3;
        // Evaluated from left to right: the boss, its double and one helper fill the three places,
        // and the second helper is refused.
        Assert.Equal((true, true, false), (boss.Double(2000), boss.Summon(Thief), boss.Summon(Thief)));

        boss.Hurt(boss.Hp, ann, HpParameterChangeReason.Attack);
        Pass(0.1);

        // The double is the only one listed as having left. The summoned helper fights on without
        // the boss.
        Assert.Equal(EnemyLeavePattern.Double, reports[^1].Left.Single().EnemyLeavePattern);
        Assert.Equal(EnemyCreateType.Summon, Fight.Enemies.Single(static enemy => !enemy.IsDead).Spawn.CreateType);
    }

    /// <summary>
    /// Skills are numbered from 1 in the order given, and the place is the count of those already
    /// on that side, so figures must be added one after another.
    /// </summary>
    private static BattlePlayer Figure(Simulation simulation, BattleFieldSide side, int[] skills, SupportSkillResponse? support = null)
    {
        var loadout = new Loadout
        {
            Name = "",
            Role = RoleType.Fighter,
            JobId = 1,
            Avatar = new(),
            Status = Statuses.ToRecord(new StatusResponse { Attack = 1000, Dexterity = 1000, Recovery = 1000, MaxHp = FullHp, MaxMp = 100, MaxTp = 100 }),
            Skills = [.. skills.Select(static (skill, index) => new SkillSlot(skill, index + 1))],
            Supports = support is null ? [] : [support],
        };
        return simulation.Add(new BattlePlayer(simulation, loadout, side, simulation.On(side).Count()) { IsOperated = true });
    }

    /// <summary>
    /// Replaces the whole queue and switches auto off. The number is a slot counted from 1 or the
    /// id of the mode, and nothing happens before the next Pass.
    /// </summary>
    private static void Order(BattlePlayer player, int skill) => player.SetAutoAndQueue(isAuto: false, [skill]);

    /// <summary>At once, whatever it costs.</summary>
    private static void Use(BattlePlayer player, int skill, int times = 1)
    {
        for (var i = 0; i < times; i++)
        {
            // Run directly, the skill skips the queue and its wait. Slots count from 1, the array
            // from 0.
            new Execution(player, player.Skills[skill - 1]).Run();
        }
    }

    /// <summary>
    /// Both get the same skills, but neither acts until a test orders it or turns auto on.
    /// </summary>
    private (BattlePlayer, BattlePlayer) Duel(params int[] skills) => (Figure(Fight, BattleFieldSide.A, skills), Figure(Fight, BattleFieldSide.B, skills));

    private void Pass(double seconds)
    {
        // A step is a tenth of a second. Without rounding, a product such as 22.0000001 would run
        // 23 steps and upset the tests that hang on a single one.
        for (var step = 0; step < Math.Round(seconds * 10); step++)
        {
            Fight.Step();
            reports.Add(Fight.TakeReport());
        }
    }
}
