/*
 * Builds skill timelines by hand and plays them on the client's field, so that a skill can be seen
 * without anybody using it in the fight. HoldBattle starts a quest, suspends it and begins to
 * count the requested numbers; it has to run before Play, which creates the skill with its results
 * and returns how many numbers to expect. The journeys compare that with the shared counter and
 * check that effects, camera and pause menu come back. The last journey needs no battle and opens
 * a scene of its own.
 */
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Data.Skill;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Config;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.EnemyPlayer;
using Solvane.Quorin.Features.UI;
using Solvane.Server.Battles;
using Solvane.Share.HubResponses.Battle;
using Talmet.Quorin.Components.UI;

namespace Walkthrough;

/// <summary>The timelines of all skills on a real field, whose server stands still meanwhile.</summary>
internal sealed class BattleEffectJourneys : Journeys
{
    private const int Quest = 101010102;
    /// <summary>
    /// Stands in as the source character for skills that no character in the master data owns.
    /// </summary>
    private const int SummonedCharacter = 1020;

    /// <summary>
    /// Grows with each number requested after HoldBattle and is not set back between skills, so
    /// PlayGreat adds to its current value.
    /// </summary>
    private int numbers;

    private static BattleMember Hero => Battle.AllMembers().First(static member => member.IsFriendlyMember);

    /// <summary>
    /// Looked up anew at each use: once a companion has left, the next use finds another. A journey
    /// that sends two away needs at least two.
    /// </summary>
    private static BattleMember Companion => Battle.Players.Members.First(static player => !player.IsCurrentPlayer);

    private static BattleMember Foe => Battle.AllMembers().First(static member => !member.IsFriendlyMember);

    [Journey]
    public void Every_plain_skill_shows_its_numbers_and_gives_its_effects_back()
    {
        HoldBattle();
        // The field may have effects of its own running, so the end is measured against this count
        // and not against zero.
        var shown = Playing();
        var expected = 0;
        foreach (var skill in CommandSkillMasterCache.ByCommandSkillId.Values.Where(static skill => !IsGreat(skill) && skill.CommandSkillType != CommandSkillType.ForceAction))
        {
            // Saved power costs a skill its trimmings, never its numbers.
            SystemSettings.IsPowerSaving = skill.CommandSkillId % 20 == 0;
            // The next skill starts after 0.3 seconds, while this one may still be playing. The
            // numbers can't be told apart by skill, so only the sums are compared, once the last
            // timeline is over.
            expected += Play(skill.CommandSkillId);
            Wait(0.3f);
        }

        Until(static () => !Battle.Visual.HasPlayingTimeline.Value);
        Assert.Equal(expected, numbers);
        Until(() => Playing() <= shown, 10);
    }

    [Journey]
    public void Elements_look_different()
    {
        HoldBattle();
        // The second value is the wait between the start and the first picture, so that the four
        // pictures fall around the hit: skill 1020 is filmed from 0.6 seconds on, skill 1050 from
        // 0.15.
        foreach (var (skill, impact) in new[] { (1010, 0.2f), (1030, 0.2f), (2022, 0.55f), (1020, 0.6f), (1060, 0.5f), (1050, 0.15f), (1040, 0.5f), (3010, 0.15f), (3060, 0.55f) })
        {
            Play(skill);
            Wait(impact);
            Film($"skill{skill}", 4, 0.13f);
            Wait(1.5f);
        }
    }

    [Journey]
    public void Summons_and_the_specials_of_bosses_leave_the_field_as_it_was() => PlayGreat(1090, 1100, 1120, 3040, 3150);

    [Journey]
    public void Ultimates_leave_the_field_as_it_was() => PlayGreat(2019, 2029, 2039, 2049);

    [Journey]
    public void A_summon_that_is_broken_off_gives_the_picture_back()
    {
        HoldBattle();
        Play(1100);
        // The summon is broken off at two different moments: first when it has taken the picture
        // from the field camera, then while the screen is faded out. The second must not leave the
        // fade behind.
        Until(static () => !Battle.Visual.IsFieldCameraActive.Value);
        Battle.Visual.ResetPlayingTimeline();
        AssertPictureIsBack();

        Play(1100);
        Until(IsFaded);
        Battle.Visual.ResetPlayingTimeline();
        Until(static () => !IsFaded());

        static bool IsFaded() => All<FadeOutEffect>().Any(static fade => fade.IsShown);
    }

    [Journey]
    public void Who_leaves_in_the_middle_of_a_great_skill_gives_the_picture_back()
    {
        HoldBattle();
        Leave(2019, Companion, static member => Battle.Players.RemoveMemberAsync(member.Id).Subscribe());
        Leave(1100, Companion, static member => Battle.Players.RemoveMemberAsync(member.Id).Subscribe());
        Leave(3040, Foe, static member => Battle.CurrentWave.Value.OnLeftEnemy(member.Id));

        void Leave(int skill, BattleMember user, Action<BattleMember> leave)
        {
            Play(skill, user);
            // The hidden pause menu shows that the skill has taken over. Without this wait the
            // user could be gone before there is anything to give back.
            Until(static () => !Battle.Visual.ShowPauseMenuInSpectacle.Value);
            Wait(0.5f);
            leave(user);
            Until(static () => !Battle.Visual.HasPlayingTimeline.Value);
            AssertPictureIsBack();
        }
    }

    /// <summary>No skill of the game brings these fates to a player.</summary>
    [Journey]
    public void A_dying_player_acts_from_the_grave_and_one_may_come_back_without_a_show()
    {
        HoldBattle();
        // With the reserved action the dead player keeps the aura; the plain Dead that follows
        // must take it away.
        Suffer(DeadType.Dead | DeadType.ReserveDyingAction);
        Until(static () => All<EffectController>().Any(static effect => effect.SceneObject.Name.StartsWith("VfxDeathAura", StringComparison.Ordinal)));
        Film("grave", 4, 0.5f);
        Suffer(DeadType.Dead);
        Until(static () => !All<EffectController>().Any(static effect => effect.SceneObject.Name.StartsWith("VfxDeathAura", StringComparison.Ordinal)));
        Companion.ExecuteActivity(new BattleActivityResponse { Type = BattleActivityType.PoisonDeath, Param = "毒發倒下" });
        Read("毒發倒下");
        Suffer(DeadType.None);
        Companion.ExecuteActivity(new BattleActivityResponse { Type = BattleActivityType.ResurrectionIgnoreEffect, Param = "站起來了" });
        Read("站起來了");
        Look("back");

        // Hands the client a member update as if it had come from the server. Hp is 0 for every
        // fate but None, which restores it to MaxHp, and the status effects are emptied.
        static void Suffer(DeadType fate) =>
            Companion.Update(new() { MemberId = Companion.Id, Dead = fate, Hp = fate == DeadType.None ? Companion.MaxHp.Value : 0, MaxHp = Companion.MaxHp.Value, StatusEffects = [] }, isFirstUpdate: false);
    }

    [Journey]
    public void An_enemy_shows_its_moves_without_a_battle()
    {
        Open(new EffectPerformanceCheckArgs());
        See("EffectPerformanceCheck");
        Tap("magic_s");
        // The move shows four numbers at the same time, and none may be left after the film and
        // two more seconds.
        Until(static () => All<ImageNumber>().Length == 4);
        Film("magic", 3);
        Wait(2);
        Assert.Empty(All<ImageNumber>());
    }

    /// <summary>
    /// Decides which skills the plain journey leaves out, and is also passed on as IsSpecialEffect
    /// when Play creates the skill.
    /// </summary>
    private static bool IsGreat(CommandSkillMaster skill) =>
        skill.CommandSkillType is CommandSkillType.Spectacle or CommandSkillType.JobOugi || skill.EnemyActionState == EnemyActionState.AttackSpecial;

    private static int Playing() => All<EffectController>().Count(static effect => effect.State.Value == EffectState.Play);

    private static void AssertPictureIsBack() =>
        Assert.True(Battle.Visual.IsFieldCameraActive.Value && Battle.Visual.ShowPauseMenuInSpectacle.Value && !Battle.IsCameraMoving);

    /// <summary>
    /// The order matters: the battle can be suspended once the wave has begun, and the count starts
    /// last, so that numbers from the fight before the halt are left out.
    /// </summary>
    private void HoldBattle()
    {
        StartQuest(Quest);
        ReachWave(1);
        Await(Battle.SwitchIsReserveSuspendTimer());
        Until(static () => Battle.SuspendTimerStatus.Value == BattleSuspendTimerStatus.On);
        Wait(2);
        // The panel would lie over all the pictures.
        All<UIElement>().First(static panel => panel.SceneObject.Name == "halted").Hide();
        Battle.Visual.OnImageNumberRequestedAsObservable.Subscribe(_ => numbers++);
    }

    private void PlayGreat(params int[] skills)
    {
        HoldBattle();
        foreach (var skill in skills)
        {
            // The counter is read before Play runs, as operands are evaluated from left to right,
            // so numbers requested during the call still count as new.
            var expected = numbers + Play(skill);
            Wait(0.2f);
            Film($"skill{skill}", 10, skill < 2000 ? 0.42f : 0.25f);
            Until(static () => !Battle.Visual.HasPlayingTimeline.Value);
            Assert.Equal(expected, numbers);
            AssertPictureIsBack();
        }
    }

    /// <param name="skillId">The skill.</param>
    /// <param name="by">The first who could have it, if that doesn't matter.</param>
    /// <returns>How many numbers it should show: one for each feature.</returns>
    private int Play(int skillId, BattleMember? by = null)
    {
        var master = CommandSkillMasterCache.ByCommandSkillId[skillId];
        var isFoes = master.EnemyActionState != EnemyActionState.None;
        var helps = master.CommandSkillCategory is CommandSkillCategory.Heal or CommandSkillCategory.Support;
        // The target is a foe when a foe helps or a hero harms, and the hero in the other two
        // cases. A given user replaces only the one who acts: a companion's attack still goes to
        // the foe.
        var (user, target) = (by ?? (isFoes ? Foe : Hero), isFoes == helps ? Foe : Hero);
        // All features share this one activity. The skill's id serves as its value.
        var number = new BattleActivityResponse
        {
            Type = helps ? BattleActivityType.HealHp : BattleActivityType.DamageHp,
            NumberPresentationType = helps ? NumberPresentationType.Heal : NumberPresentationType.DamageNormal,
            NumberAssetId = helps ? 9 : isFoes ? 6 : 7,
            Value1 = skillId,
        };
        // Several effect rows can belong to one feature, hence Distinct: rows with the sequences
        // 1, 1 and 2 make two features. Each has one target and one activity, which is why the
        // length of this array is the count of numbers to expect.
        FeatureExecutionResponse[] features =
        [
            .. from sequence in CommandSkillfeatureEffectMasterCache.GetByCommandSkillIdAndEffectType(skillId, default).Select(static row => row.CommandSkillFeatureSeq).Distinct()
               select new FeatureExecutionResponse { FeatureSequense = sequence, ActionCount = 1, MemberActivities = [new() { MemberId = target.Id, IsHit = true, Activities = [number] }] },
        ];
        // The duration comes from the server's own book, so the timeline is as long as in a real
        // fight. The motion is taken from the enemy's or the avatar's action state, depending on
        // whose skill it is.
        var skill = new CommandSkill(user, new()
        {
            CommandSkillId = skillId,
            CommandSkillType = master.CommandSkillType,
            CommandSkillCategory = master.CommandSkillCategory,
            Name = master.Name,
            Duration = Server.Get<BattleBook>().DurationOf(skillId),
            IsSpecialEffect = IsGreat(master),
            SourceCharacterId = CharacterMasterCache.ByCharacterId.Values.FirstOrDefault(character => character.CommandSkillId == skillId)?.CharacterId ?? SummonedCharacter,
            MotionResponse = new() { MotionStateName = isFoes ? master.EnemyActionState.StateName() : master.AvatarActionState.StateName() },
        });
        Battle.Visual.ExecuteTimeline(EffectTimeline.Create(0, skill, new() { ExecutorId = user.Id, CommandSkillId = skillId, Features = features }));
        return features.Length;
    }
}
