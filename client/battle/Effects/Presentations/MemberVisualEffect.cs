/*
 * Borrows one effect for a target in LoadAsync and shows it when the start time comes. The loan is
 * kept in Effect and released through LifetimeDisposables. Play shows nothing once the target's
 * actor, or that of a given executor, is gone.
 */
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>An effect on one member, mirrored when an enemy causes it.</summary>
public sealed class MemberVisualEffect(TimeSpan startTime, IBattleMemberPresenter? executor, IBattleMemberPresenter target, QuorinDynamicAsset<SceneObject> effect)
    : PresentationEffectBase(startTime)
{
    private static readonly Logger logger = new(nameof(MemberVisualEffect));

    public IBattleMemberPresenter Target => target;

    public IBattleMemberPresenter? Executor => executor;

    public QuorinDynamicAsset<SceneObject> EffectSource => effect;

    /// <summary>
    /// Null until LoadAsync has delivered; Play does nothing while it is.
    /// </summary>
    public EffectWrapper? Effect { get; private set; }

    /// <summary>If who caused it has left, it is taken to be of the other side.</summary>
    public override IObservable<Unit> LoadAsync() => target
        .CreateVisualEffect(effect, flip: executor is null ? target.Member.IsFriendlyMember : !executor.Member.IsFriendlyMember)
        .Do(lent => Effect = lent.AddTo(LifetimeDisposables))
        .ToUnit();

    protected override void Play()
    {
        // A null executor doesn't stop the effect, but one whose actor has gone does.
        if (target.Actor.Alive() is null)
        {
            logger.Log("Play: this.Target != null && this.Target.Actor == null");
        }
        else if (executor is not null && executor.Actor.Alive() is null)
        {
            logger.Log("Play: this.Executor != null && this.Executor.Actor == null");
        }
        else
        {
            Effect?.Show();
        }
    }
}
