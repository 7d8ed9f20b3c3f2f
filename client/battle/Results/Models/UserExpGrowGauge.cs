using System.Collections;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Data.User;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.BattleResult.Scripts;

/// <summary>The player's rank, filling with what a battle has taught them. At the top rank it is full.</summary>
public sealed class UserExpGrowGauge : GrowGaugeBase
{
    private const int PauseFrames = 3;

    public UserExpGrowGauge(long beforExp, long addExp)
    {
        (BeforExp, AfterExp) = (beforExp, beforExp + addExp);
        (BeforLevel, AfterLevel) = (UserLevelMasterCache.GetLevelByExp(BeforExp).Level, UserLevelMasterCache.GetLevelByExp(AfterExp).Level);
        JumpTo(BeforLevel, BeforExp);
    }

    public long BeforExp { get; }

    public long AfterExp { get; }

    public int BeforLevel { get; }

    public int AfterLevel { get; }

    public IObservable<Unit> StartAnimation(IObservable<Unit> levelUpEvent) => Observable.FromRoutine(() => Grow(levelUpEvent));

    public void SetAfterViewParamsImmediately() => JumpTo(AfterLevel, AfterExp);

    private static bool IsTop(int level) => !UserLevelMasterCache.ByLevel.ContainsKey(level + 1);

    private IEnumerator Grow(IObservable<Unit> levelUpEvent)
    {
        for (var level = BeforLevel; level < AfterLevel; level++)
        {
            yield return Observable.TimerFrames(PauseFrames).ToWait();
            yield return Fill(level, level == BeforLevel ? EasingType.ExponentialEaseIn : EasingType.CubicEaseInOut).ToWait();
            ViewLevel.Value = level + 1;
            yield return levelUpEvent.ToWait();
        }

        if (!IsTop(AfterLevel))
        {
            yield return Fill(AfterLevel, EasingType.ExponentialEaseOut).ToWait();
        }
    }

    private IObservable<Unit> Fill(int level, EasingType easing)
    {
        var (start, total) = (UserLevelMasterCache.GetNeedExpFrom(level), UserLevelMasterCache.GetTotalNeedExpByLevel(level));
        var hum = SolvaneAudioPlayer.SE.Play("SE_0304");
        return GaugeAnimationCore(total, Math.Max(BeforExp - start, 0), Math.Min(AfterExp - start, total), easing).Ensure(() => hum.Stop());
    }

    private void JumpTo(int level, long exp)
    {
        var need = IsTop(level) ? 0 : UserLevelMasterCache.GetNeedExpTo(level) - exp;
        (ViewLevel.Value, ViewNeedExp.Value) = (level, need);
        ViewExpRate.Value = IsTop(level) ? 1 : 1 - ((float)need / UserLevelMasterCache.GetTotalNeedExpByLevel(level));
    }
}
