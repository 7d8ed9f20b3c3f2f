/*
 * Tracks how long one attached effect lasts and applies it to damage. Count and time limits are
 * set up from the master on creation, and IsEnable turns false as soon as either runs out. The
 * damage methods ask the master for the new damage and the uses spent, and Use books those uses.
 */
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics.Battle;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

/// <summary>An effect on a member, for a time, for some uses, or both.</summary>
public sealed class TutorialStatusEffect
{
    public TutorialStatusEffect(int statusEffectId, TutorialBattleMember executer, int additionalCount, TutorialQuestBattleFieldMainLoop mainLoop)
    {
        (HistoryId, Master, Executer) = (mainLoop.GenerateHistoryId(), mainLoop.StatusEffectMasters[statusEffectId], executer);
        // Null means uses aren't counted. An EffectCount of 3 with 1 additional gives 4.
        RemainCount = Master.LifetimeType.HasFlag(StatusEffectLifetimeType.Count) ? Master.EffectCount + additionalCount : null;
        // A time effect without a minimum duration gets null too, and so never times out.
        EffectDuration = Master.LifetimeType.HasFlag(StatusEffectLifetimeType.Time) && Master.EffectDurationMin is { } duration
            ? mainLoop.InteractiveTimeCounter.Milliseconds(duration)
            : null;
    }

    public int HistoryId { get; }

    public StatusEffectMasterParameterResponse Master { get; }

    public TutorialBattleMember Executer { get; }

    public int? RemainCount { get; private set; }

    public Timeout? EffectDuration { get; }

    /// <summary>
    /// A null on either side passes, so an effect with neither limit stays enabled.
    /// </summary>
    public bool IsEnable => RemainCount is not < 1 && EffectDuration is not { IsTimedOut: true };

    /// <summary>
    /// False without a time limit, since comparing null gives false.
    /// </summary>
    public bool IsFlash => EffectDuration?.Remain.TotalMilliseconds <= StatusEffectRules.FlashMilliseconds;

    public void OnAttach(TutorialBattleMember target)
    {
        if (Master.Has(StatusEffectFeatureType.FixTarget))
        {
            target.SetTarget(SkillTargetSideType.Enemies, Executer.Id);
        }

        if (Master.Has(StatusEffectFeatureType.Stunned))
        {
            target.Stun();
            // The guard follows the stun in the same call, credited to the same executer.
            target.AttachStatusEffect(StatusEffectRules.StunGuardId, Executer, 0);
        }
    }

    /// <summary>
    /// Once the effect has run out, damage passes unchanged and no use is spent.
    /// </summary>
    public int CulcDamageUpRate(int damage, Elements skillElements) => IsEnable ? Use(Master.OnDealing(damage, skillElements)) : damage;

    public int OnDamaged(int damage, Elements skillElements) => IsEnable ? Use(Master.OnTaking(damage, skillElements)) : damage;

    public StatusEffectResponse ToResponse() => new()
    {
        HistoryId = HistoryId,
        StatusEffectId = Master.StatusEffectId,
        Features = [.. Master.Features.Select(static feature => new StatusEffectFeatureResponse { FeatureType = (StatusEffectFeatureType)feature.FeatureType })],
        RemainCount = RemainCount,
        IsFlash = IsFlash,
    };

    private int Use((int Damage, int Uses) outcome)
    {
        // Subtracting from null leaves null, so uncounted effects stay uncounted.
        RemainCount -= outcome.Uses;
        return outcome.Damage;
    }
}
