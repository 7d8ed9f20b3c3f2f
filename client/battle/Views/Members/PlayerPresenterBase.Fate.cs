/*
 * Plays a player's death, dying, resurrection and joining by swapping the figure for a grave and
 * back. The Immediate methods set an end state at once; the Async ones play effects and poses, and
 * use those states at the moment when the picture should change. Poses that are waited for run
 * under a time limit, so a silent figure can't stall the show.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.SpineFigure;

namespace Solvane.Quorin.Areas.Battle.Presenters;

// Falling, rising and joining.
public abstract partial class PlayerPresenterBase
{
    /// <summary>
    /// Passes twice in ShowDeadAsync: before the destruction effect, and again before the grave
    /// takes the figure's place.
    /// </summary>
    private const float DeathBeatSeconds = 0.3f;
    private const float RaiseLimitSeconds = 1;
    private const float JoinLimitSeconds = 5;

    /// <summary>A figure that is hidden plays nothing, and must not keep the battle waiting.</summary>
    private const float PoseLimitSeconds = 3;

    /// <summary>
    /// The grave takes over the figure's drawing order, and keeps its own while there is no figure.
    /// </summary>
    public override void ShowDeadImmediate()
    {
        SwitchActorVisible(false);
        _grave.SortingOrder = GetActor()?.SortingOrder ?? _grave.SortingOrder;
        _grave.SceneObject.SetActive(true);
    }

    public override IObservable<Unit> ShowFriendlyJoinAsync() => CreateSystemEffect("VfxFriendInvasion").SelectMany(static effect =>
    {
        SolvaneAudioPlayer.SE.Play(ModeSound);
        effect.Show();
        return WaitForMoment(effect, JoinLimitSeconds);
    });

    protected override void ShowResurrectImmediate()
    {
        SwitchActorVisible(true);
        _grave.SceneObject.SetActive(false);
    }

    protected override void ShowDyingActionImmediate()
    {
        ShowResurrectImmediate();
        PlayerAction.IsWaitingSkill = true;
    }

    /// <summary>
    /// Defer reads the cause of death when the show starts. An ordinary death brings the grave
    /// about 0.6 seconds after the stagger, besides the time to create the effect; poison first
    /// waits for its pose.
    /// </summary>
    protected override IObservable<Unit> ShowDeadAsync() => Observable
        .Defer(() => Member.DeadStatus.Value.DeadReason == HpParameterChangeReason.Poison ? SuccumbAsync() : Stagger())
        .Delay(DeathBeatSeconds)
        .SelectMany(_ => CreateSystemEffect("VfxPlayerDestruction"))
        .Do(static effect => effect.Show())
        .Delay(DeathBeatSeconds)
        .Do(_ => ShowDeadImmediate())
        .SelectMany(_ => base.ShowDeadAsync());

    /// <summary>
    /// The figure returns only after the effect's moment has come. The base then turns the common
    /// death show on again, so the next fall is played.
    /// </summary>
    protected override IObservable<Unit> ShowResurrectAsync() => CreateSystemEffect("VfxRaise")
        .Do(static effect => effect.Show())
        .SelectMany(static effect => WaitForMoment(effect, RaiseLimitSeconds))
        .Do(_ => ShowResurrectImmediate())
        .SelectMany(_ => base.ShowResurrectAsync());

    /// <summary>The grave, in an aura that lasts until the member is quite dead.</summary>
    protected override IObservable<Unit> ShowDyingActionAsync()
    {
        // Runs on the call itself, so the grave stands before the aura has been created.
        ShowDeadImmediate();
        return CreateVisualEffect(BattleEffectAssets.Enemy("VfxDeathAura"), false)
            .Do(aura => (DyingEffect = aura).Show())
            .SelectMany(_ => Member.DeadStatus.Where(static status => status.Dead.IsCompleteDead()).Take(1))
            .Do(_ => EndDeathAura())
            .ToUnit();
    }

    /// <summary>
    /// A hidden figure has no Action, so the event is answered at once.
    /// </summary>
    protected override IObservable<Unit> ShowInModeInvocationAsync() => Action is { } action
        ? WithinLimit(action.PlayActionAndObserveActionEnd(AvatarActionState.IsModeInvocation.StateName(), true))
        : Observable.ReturnUnit();

    /// <summary>
    /// Whichever comes first ends the wait: a pose of 1.2 seconds ends it at 1.2, one that reports
    /// nothing at 3.
    /// </summary>
    private static IObservable<Unit> WithinLimit(IObservable<Unit> pose) => pose.Merge(Observable.Timer(PoseLimitSeconds).ToUnit()).Take(1);

    /// <summary>
    /// Doesn't wait for the pose; the beat that follows in ShowDeadAsync gives it time to be seen.
    /// </summary>
    private IObservable<Unit> Stagger()
    {
        Actor.Action.PlayAction(AvatarActionState.DamageNormal.StateName(), true);
        Member.PlayVoice(BattleVoice.Dead, false);
        return Observable.ReturnUnit();
    }

    /// <summary>
    /// The limit counts from the moment the effect exists, and the first loop count that the pose
    /// reports ends the wait sooner.
    /// </summary>
    private IObservable<Unit> SuccumbAsync() => CreateSystemEffect("VfxPoisonDeath").SelectMany(poison =>
    {
        poison.Show();
        Member.PlayVoice(BattleVoice.Dead, false);
        return WithinLimit(Actor.Action.PlayActionAndObserveLoopCount(AvatarActionState.PoisonDeath.StateName(), true).ToUnit());
    });
}
