using Assets.Scripts.Areas.Battle.Components;
using Assets.Scripts.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Battle.Presenters;

// What status effects lay over the button.
public sealed partial class CommandSkillButtonPresenter
{
    private const float CrumblingSeconds = 5;
    private const int StoneTapKinds = 3;

    private int stoneLockTapGroup;

    /// <summary>The overlays are stretched over it.</summary>
    [Stored]
    private Transform _buttonEffectRoot = null!;

    [Stored]
    private SceneObject _ctResetEffect = null!;

    public static string GetStoneLockTapSeName(StoneLockReleaseLevelType levelType) => levelType switch
    {
        StoneLockReleaseLevelType.Initial or StoneLockReleaseLevelType.Level1 => "SE_6705",
        StoneLockReleaseLevelType.Level2 => "SE_6706",
        StoneLockReleaseLevelType.Level3 => "SE_6707",
        _ => "",
    };

    private static void PlaySound(string cue)
    {
        if (cue.Length > 0)
        {
            SolvaneAudioPlayer.SE.PlayMultiplePlaybackProhibition(cue);
        }
    }

    private void ObserveOverlays(CommandSkill skill)
    {
        skill.IsViewCtReset.Subscribe(_ctResetEffect.SetActive).AddTo(Bindings);
        skill.IsInActive.DistinctUntilChanged().Select(isSealed => isSealed ? Lay("VfxIconEffForbiddenSummon") : Observable.Empty<EffectController>())
            .Switch().Subscribe().AddTo(Bindings);
        skill.IsStoneLock.DistinctUntilChanged().Where(static isStone => isStone).Select(_ => ShowStone(skill)).Switch().Subscribe().AddTo(Bindings);
        skill.OnApplyStatusEffect.SelectMany(type => type switch
        {
            StatusEffectFeatureType.PanicByProbability => Lay("VfxIconEffConfusion"),
            StatusEffectFeatureType.RestrictActionByProbability => Lay("VfxIconEffParalysis"),
            _ => Observable.Empty<EffectController>(),
        }).Subscribe().AddTo(Bindings);
    }

    /// <summary>Gives the overlay once it lies on the button. It stays until it ends or the subscription does.</summary>
    private IObservable<EffectController> Lay(string name) => BattleEffectAssets.Common(name).LoadAsync().SelectMany(template => Observable.Using(
        () => template!.Copy(_buttonEffectRoot).GetComponent<EffectController>()!,
        static effect => effect.EndEffectAsObservable().Take(1).IgnoreElements().StartWith(effect)));

    /// <summary>The stone cracks and shakes under taps, and crumbles when the skill is free. If that is so before it has loaded, it never comes.</summary>
    private IObservable<Unit> ShowStone(CommandSkill skill)
    {
        var freed = skill.IsStoneLock.Not().WhenTrue();
        return Lay("VfxBeStoneTap").Publish(laid => laid.TakeUntil(freed).Take(1).SelectMany(effect =>
        {
            var stone = effect.GetComponent<StoneLockEffect>()!;
            PlaySound("SE_6704");
            stone.SetButtonSprite(skill.ButtonType);
            var cracks = skill.StoneLockStatus.OfType<StoneLockCommandSkillStatus>().Do(status => stone.SetCrackImage(status.ReleaseLevelType)).ToUnit();
            var taps = skill.OnTryStoneLockBreak.Do(_ =>
            {
                PlaySound(GetStoneLockTapSeName(skill.StoneLockStatus.Value?.ReleaseLevelType ?? StoneLockReleaseLevelType.Initial));
                effect.SetParameters(new TriggerAnimatorParameter($"tap_{(++stoneLockTapGroup % StoneTapKinds) + 1:00}"));
            });
            return cracks.Merge(taps).TakeUntil(freed).LastOrDefaultAsync().Do(_ =>
            {
                PlaySound("SE_6708");
                effect.SetParameters(new TriggerAnimatorParameter("release"));
            }).Delay(CrumblingSeconds);
        }));
    }
}
