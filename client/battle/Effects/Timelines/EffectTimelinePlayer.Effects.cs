/*
 * Turns each item of the timeline into the effects that show it. CreateEffects chooses by the
 * item's type and leaves the kinds that need a command skill to CreateSkillEffects. Find and
 * ExecutorOf give an empty result instead of null, so a member they do not find simply drops out
 * of the SelectMany chains. Many of the sequences are lazy; the constructor reads them once into
 * its array, and that is when lookups, log entries and the subscription for an enemy's special
 * skill happen.
 */
using System.Globalization;
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Data.Effect;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics;
using MotionType = Solvane.Quorin.Areas.Battle.Components.DamageMotionEffect.MotionType;
using ShakeType = Solvane.Quorin.Areas.Battle.Components.ShakeMotionEffect.ShakeType;

namespace Solvane.Quorin.Areas.Battle.Components.EffectTimelinePlayer;

/// <content>The effects of each kind of item. What concerns somebody who has left the field is left out.</content>
public sealed partial class EffectTimelinePlayer
{
    /// <summary>
    /// The rate for a single hit when the item gives none of its own in Value1; the next constant
    /// does the same for the start of a continuous one.
    /// </summary>
    private const int HeavyHitRate = 4000;
    private const int HeavyLongHitRate = 3000;

    /// <summary>
    /// Misses are left out here, so that hit effects, hit sounds, shaking and damage motions
    /// concern only those who were struck.
    /// </summary>
    private static IEnumerable<MemberActivityResponse> Hits(TimelineItem item) => item.MemberActivities.Where(static result => result.IsHit);

    /// <summary>
    /// The order of the arms matters at the end: a StatusEffectExecution that lacks one of its two
    /// ids fails its condition, falls to the last arm and yields nothing. A hit sound without any
    /// hit becomes an EmptyEffect. Kinds that need a skill yield nothing on the timeline of a
    /// system command.
    /// </summary>
    private IEnumerable<IPresentationEffect> CreateEffects(TimelineItem item) => item.TimelineType switch
    {
        TimelineType.SourceEffect => ExecutorOf(item).SelectMany(member => CreateMemberVisualEffect(item, member)),
        TimelineType.TargetEffect => Find(item.MemberActivities).SelectMany(member => CreateMemberVisualEffect(item, member)),
        TimelineType.HitEffect => Find(Hits(item)).SelectMany(member => CreateMemberVisualEffect(item, member)),
        TimelineType.ScreenCenterEffect => [CreateFieldVisualEffect(item)],
        TimelineType.NumberDisplay => item.MemberActivities.SelectMany(result => CreateShowNumberEffects(item.StartTime, result)),
        TimelineType.SingleDamageMotionStart => CreateDamageMotionEffects(item, MotionType.Damage, HeavyHitRate),
        TimelineType.ContinuousDamageMotionStart => CreateDamageMotionEffects(item, MotionType.LongDamageStart, HeavyLongHitRate),
        TimelineType.ContinuousDamageMotionEnd => CreateDamageMotionEffects(item, MotionType.LongDamageEnd, 0),
        TimelineType.StagingSoundPlay => [new SoundEffect(item.StartTime, item.EffectId)],
        TimelineType.HitSoundPlay => [Hits(item).Any() ? new SoundEffect(item.StartTime, item.EffectId) : new EmptyEffect()],
        TimelineType.CameraStaging => [new CameraEffect(item.StartTime, item.EffectId, view)],
        TimelineType.TargetToSourceEffect => CreateInterMemberVisualEffects(item, isReverse: false),
        TimelineType.SourceToTargetEffect => CreateInterMemberVisualEffects(item, isReverse: true),
        TimelineType.ShakeMotionStart => Find(Hits(item)).Select(member => new ShakeMotionEffect(item.StartTime, member, ShakeType.HorizontalShakeStart)),
        TimelineType.ShakeMotionEnd => Find(Hits(item)).Select(member => new ShakeMotionEffect(item.StartTime, member, ShakeType.ShakeEnd)),
        TimelineType.ForegroundBackgroundFadeIn or TimelineType.BackgroundFadeIn =>
            [new PanelFadeInEffect(item.StartTime, view, item.TimelineType == TimelineType.BackgroundFadeIn, item.Value1)],
        TimelineType.ForegroundBackgroundFadeOut or TimelineType.BackgroundFadeOut =>
            [new PanelFadeOutEffect(item.StartTime, view, item.TimelineType == TimelineType.BackgroundFadeOut, item.Value1, item.Value2, item.Value3)],
        TimelineType.SelfDestructPrep => [new BombPrepareEffect(item.StartTime)],
        TimelineType.StatusEffectExecution when item is { ExecutorId: { } id, ExecutionSkillId: { } statusEffectId } =>
            [new StatusEffectOnExecuteEffect(item.StartTime, view.Find(id), statusEffectId)],
        TimelineType.AllStagingEnd => [new TerminateEffect(item.StartTime)],
        _ => Timeline.CommandSkill is { } skill ? CreateSkillEffects(item, skill) : [],
    };

    /// <summary>The kinds that only a command skill has.</summary>
    private IEnumerable<IPresentationEffect> CreateSkillEffects(TimelineItem item, CommandSkill skill) => item.TimelineType switch
    {
        TimelineType.SkillMotion => ExecutorOf(item).SelectMany(member => CreateSkillMotionEffect(item, skill, member)),
        TimelineType.SummonSkillStaging => Find(skill.BattleMember.Id).SelectMany(member => CreateSpectacleEffect(item, skill, member)),
        TimelineType.DeathStaging => Find(skill.BattleMember.Id).Select(member => new DeadSystemEffect(Timeline, item.StartTime, member)),
        TimelineType.RoleUltimateFadeOut or TimelineType.RoleUltimateFadeIn or TimelineType.RoleUltimateAction => Find(skill.BattleMember.Id)
            .Select(member => new WithoutPlayerFieldFadeEffect(item.StartTime, member, view, item.TimelineType, item.Value1, skill.Category, skill.Name)),
        _ => [],
    };

    /// <summary>
    /// Gives one member or none, never null. The member must have a presenter and also an actor
    /// that is still alive, since the effects play on the actor.
    /// </summary>
    private IBattleMemberPresenter[] Find(int memberId)
    {
        if (view.Find(memberId) is { } member && member.Actor.Alive() is not null)
        {
            return [member];
        }

        logger.Warning($"target not found : {memberId}");
        return [];
    }

    /// <summary>
    /// Keeps the order of the results and does not remove duplicates: a member listed twice is
    /// returned twice and gets two effects.
    /// </summary>
    private IEnumerable<IBattleMemberPresenter> Find(IEnumerable<MemberActivityResponse> results) => results.SelectMany(result => Find(result.MemberId));

    /// <summary>
    /// A missing executor id is logged as an error, while an executor who is no longer on the field
    /// gets only the warning from Find.
    /// </summary>
    private IBattleMemberPresenter[] ExecutorOf(TimelineItem item)
    {
        if (item.ExecutorId is { } id)
        {
            return Find(id);
        }

        logger.Error("ExecutorId is null");
        return [];
    }

    private IPresentationEffect[] CreateMemberVisualEffect(TimelineItem item, IBattleMemberPresenter target)
    {
        // An effect id that is not in the master table costs only this one effect; the rest of the
        // timeline is still built.
        if (!VisualEffectAssetMasterCache.ByEffectId.ContainsKey(item.EffectId))
        {
            logger.ErrorFormat("VisualEffectAssetMasterにありません。effectId:{0}", item.EffectId);
            return [];
        }

        // The effect needs a source as well as a target. When the timeline names no executor, the
        // target stands in as its own source.
        return [new MemberVisualEffect(item.StartTime, Timeline.ExecutorId is { } id ? view.Find(id) : target, target, BattleEffectAssets.ById(item.EffectId))];
    }

    private FieldVisualEffect CreateFieldVisualEffect(TimelineItem item)
    {
        // A system command has no skill, so the first member of the battle is taken instead; with
        // no members at all the executor is null.
        var executor = Timeline.CommandSkill?.BattleMember ?? view.Model.AllMembers().FirstOrDefault();
        return new(item.StartTime, view, executor is null ? null : view.Find(executor.Id), item.EffectId);
    }

    /// <summary>
    /// Makes one effect for each activity, all at the same start time: a hit with three activities
    /// shows three numbers. The activities of a miss become ActivityEffects, and a result without
    /// activities gives nothing.
    /// </summary>
    private IEnumerable<IPresentationEffect> CreateShowNumberEffects(TimeSpan startTime, MemberActivityResponse result) =>
        from member in Find(result.MemberId)
        from activity in result.Activities ?? []
        select result.IsHit ? new ShowNumberEffect(Timeline.Tick, startTime, member, activity) : (IPresentationEffect)new ActivityEffect(startTime, member, activity);

    private IEnumerable<IPresentationEffect> CreateDamageMotionEffects(TimelineItem item, MotionType type, int usualRate)
    {
        // Value1 overrides the usual rate only if it is a whole number: "2500" gives 2500, while
        // null, an empty text or "2.5" gives usualRate.
        var rate = new Rate(int.TryParse(item.Value1, CultureInfo.InvariantCulture, out var given) ? given : usualRate);
        // Each effect is made for one struck member but receives the activities of all members of
        // the item, misses included.
        return Find(Hits(item)).Select(member => new DamageMotionEffect(item.StartTime, member, type, item.MemberActivities, rate));
    }

    /// <summary>
    /// The target is handed over before the executor. TargetToSourceEffect comes with isReverse
    /// false and SourceToTargetEffect with true, so the two must be changed together.
    /// </summary>
    private IEnumerable<IPresentationEffect> CreateInterMemberVisualEffects(TimelineItem item, bool isReverse) =>
        from executor in ExecutorOf(item)
        from target in Find(item.MemberActivities)
        select new InterMemberVisualEffect(item.StartTime, view, target, executor, item.EffectId, item.Value1, item.Value2, isReverse);

    /// <summary>
    /// An iterator with a side effect: reading it a second time would subscribe to the field camera
    /// again. The constructor reads it just once.
    /// </summary>
    private IEnumerable<IPresentationEffect> CreateSkillMotionEffect(TimelineItem item, CommandSkill skill, IBattleMemberPresenter executor)
    {
        // Only a special skill whose executor is not a player gets the name banner and the hidden
        // screen UI.
        var isEnemySpecial = skill.IsSpecialEffect && executor.Member is not Player;
        yield return new SkillMotionEffect(Timeline, item.StartTime, executor, item.MotionStateName!, skill.VoiceId, isEnemySpecial);
        if (isEnemySpecial)
        {
            var isFieldCameraActive = view.Model.Visual.IsFieldCameraActive;
            // From here on the screen UI is shown while the field camera is active and hidden
            // while it is not. This begins with the player's construction, before loading, and
            // lasts until OnEndTimeline clears the holder.
            pauseButtonHider.Disposable = isFieldCameraActive.Subscribe(view.ShowScreenUI);
            // The name is due when the field camera gives way, not at a fixed time.
            yield return new TextEffect(skill.Name, view, isFieldCameraActive.Where(static isActive => !isActive).ToUnit());
        }
    }

    private IPresentationEffect[] CreateSpectacleEffect(TimelineItem item, CommandSkill skill, IBattleMemberPresenter executor)
    {
        // The summon is staged around its source character, so without one neither the effect nor
        // the banner is made, and the log tells which skill it was.
        if (skill.SourceCharacterId is not { } characterId)
        {
            logger.WarningFormat(
                "SpectacleSkill does not have source character. Member={0}(ID:{1}), CommandSkillId={2}, Position={3}",
                executor.Member.Name, executor.Id, skill.CommandSkillId, skill.Position);
            return [];
        }

        var summon = new SpectacleSkillEffect(item.StartTime, view, executor, item.EffectId, characterId);
        // The banner waits for a trigger of this very summon effect, so the two have to be created
        // and returned together.
        return [summon, new TextEffect(skill.Name, view, summon.TextEffectTrigger)];
    }
}
