/*
 * Shows on a member's figure that it is hit. DamageMotionEffect picks a voice by the weight of the
 * hit and then starts or ends a damage motion, while ShakeMotionEffect only switches the trembling
 * on and off. Both do nothing once the member's actor is gone.
 */
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>Who is hit flinches and cries out.</summary>
/// <param name="rate">The share of its hit points from which a hit is heavy.</param>
public sealed class DamageMotionEffect(
    TimeSpan startTime, IBattleMemberPresenter memberPresenter, DamageMotionEffect.MotionType damageMotionType, MemberActivityResponse[] memberActivityResponse, Rate rate)
    : PresentationEffectBase(startTime)
{
    public enum MotionType
    {
        Damage = 0,
        LongDamageStart = 1,
        LongDamageEnd = 2,
    }

    protected override void Play()
    {
        if (memberPresenter.Actor.Alive() is null || memberPresenter.Action is not { } action)
        {
            return;
        }

        switch (damageMotionType)
        {
            case MotionType.Damage:
                // When no hit points were lost, IsHeavy gives null and the motion decides: a
                // single flinch gets the light cry, the start of a long one the heavy cry.
                CryOut(IsHeavy() ?? false);
                action.Damage();
                break;
            case MotionType.LongDamageStart:
                CryOut(IsHeavy() ?? true);
                action.StartLongDamage();
                break;
            default:
                action.EndLongDamage();
                break;
        }
    }

    private void CryOut(bool isHeavy) => memberPresenter.Member.PlayVoice(isHeavy ? BattleVoice.DamageL : BattleVoice.DamageS, ignoreAffect: false);

    /// <summary>None if the hit took no hit points.</summary>
    private bool? IsHeavy()
    {
        var member = memberPresenter.Member;
        // The responses can cover several members, so only this member's hits count. A hit without
        // activities adds nothing.
        var wounds = memberActivityResponse.Where(result => result.MemberId == member.Id && result.IsHit)
            .SelectMany(static result => result.Activities ?? [])
            .Where(static activity => activity.Type == BattleActivityType.DamageHp)
            .ToList();
        // The wounds of all hits are added up, as long so that big numbers don't overflow. With
        // 1000 hit points at most and a rate of 0.3, wounds of 120 and 200 make 320, which reaches
        // 300 and is heavy. Exactly 300 is heavy too.
        return wounds.Count == 0 ? null : wounds.Sum(static wound => (long)wound.Value1) >= member.MaxHp.Value * rate.ToRealValue();
    }
}

/// <summary>Who is hit begins or ceases to tremble.</summary>
public sealed class ShakeMotionEffect(TimeSpan startTime, IBattleMemberPresenter memberPresenter, ShakeMotionEffect.ShakeType shakeType)
    : PresentationEffectBase(startTime)
{
    public enum ShakeType
    {
        HorizontalShakeStart = 0,
        ShakeEnd = 1,
    }

    protected override void Play()
    {
        if (memberPresenter.Actor.Alive() is null)
        {
            return;
        }

        // Any type other than the start ends the trembling.
        if (shakeType == ShakeType.HorizontalShakeStart)
        {
            memberPresenter.ShowHorizontalShake();
        }
        else
        {
            memberPresenter.EndShake();
        }
    }
}
