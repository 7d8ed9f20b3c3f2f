/*
 * Shows the points for a fallen member and carries them to the gauge. Initialize places the number
 * and the ball at the member and then waits for the animation's trigger. From there Fly moves the
 * ball frame by frame, and Arrive lets the gauge flare and destroys the object.
 */
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <param name="MemberPresenter">The member that has fallen.</param>
public sealed record GpBonusGainEffectPresenterArgs(IBattleMemberPresenter MemberPresenter, int Gp, GpGaugePresenter TargetGauge, BattleImageNumber Sprites);

/// <summary>Points rise over a fallen member, and then fly as a ball of light to the side of the gauge that gains them.</summary>
[RequiresComponent(typeof(GpBonusGainEffectSweepMarker))]
public sealed class GpBonusGainEffectPresenter : TalmetBehaviour
{
    private const float FlightSeconds = 0.34f;

    /// <summary>
    /// The end point when the player's side gains; for the other side its X is negated.
    /// </summary>
    private static readonly Vector2 goal = new(3.3f, 6.6f);

    [Stored]
    private ImageNumber _imageNumber = null!;

    /// <summary>Its clip tells when the ball sets off.</summary>
    [Stored]
    private GpBonusGainEffectAnimationEvent _imageAnimator = null!;

    [Stored]
    private SpriteRenderer _lightBall = null!;

    [Stored]
    private Color _myColor = Color.White;

    [Stored]
    private Color _enemyColor = Color.White;

    public void Initialize(GpBonusGainEffectPresenterArgs argument)
    {
        // The side opposite the fallen member gains.
        var isPlayerSide = !argument.MemberPresenter.Member.IsFriendlyMember;
        var (start, end) = (argument.MemberPresenter.GetShowNumberPositionAndOffsetUpdate($"+{argument.Gp}GP".Length), isPlayerSide ? goal : goal with { X = -goal.X });
        // Shared by TakeWhile and Fly. The ball is drawn at 1 first, and the next frame ends the
        // stream and calls Arrive.
        var progress = 0f;
        _imageNumber.Transform.LocalPosition = _lightBall.Transform.LocalPosition = new(start, 0);
        _imageNumber.Show(argument.Gp, isPlayerSide ? NumberPresentationType.GainGpBlue : NumberPresentationType.GainGpRed, argument.Sprites);
        _lightBall.Color = isPlayerSide ? _myColor : _enemyColor;
        (_imageAnimator.TriggerEvent = new(false)).WhenTrue()
            .Do(_ => _lightBall.Show(true))
            .SelectMany(static _ => Observable.EveryUpdate())
            .TakeWhile(_ => progress < 1)
            .Subscribe(Fly, Arrive).AddTo(LifetimeDisposables);

        void Fly(long frame)
        {
            progress = Math.Min(progress + (Time.DeltaTime / FlightSeconds), 1);
            // X eases out while Y is even, which bends the path: at progress 0.5 the ball has
            // covered 0.75 of the way across and 0.5 of the way up.
            _lightBall.Transform.LocalPosition = new(float.Lerp(start.X, end.X, progress * (2 - progress)), float.Lerp(start.Y, end.Y, progress), 0);
        }

        void Arrive()
        {
            argument.TargetGauge.ShowGaugeEffect(isPlayerSide);
            Destroy(SceneObject);
        }
    }
}
