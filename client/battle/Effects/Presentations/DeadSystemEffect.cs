using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>Who dies of its own skill drops what it has, and is gone when its motion ends.</summary>
public sealed class DeadSystemEffect(EffectTimeline effectTimeline, TimeSpan startTime, IBattleMemberPresenter target) : PresentationEffectBase(startTime)
{
    protected override void Play()
    {
        target.DropGil();
        target.DropItemBox();
        effectTimeline.OnSkillMotionEndAsObservable().Subscribe(_ => target.SwitchActorVisible(false)).AddTo(LifetimeDisposables);
        effectTimeline.OnEndAsObservable()
            .Where(_ => target.Member.DeadStatus.Value?.Dead.IsDead() == true)
            .Subscribe(_ => target.ShowDeadImmediate())
            .AddTo(LifetimeDisposables);
    }
}
