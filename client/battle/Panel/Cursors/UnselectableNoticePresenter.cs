/*
 * Listens to the player's attempts to select a target and answers those that a forced target rules
 * out. The enemy and a flag go into two private properties, which drive a cursor of its own in
 * place of the player's target streams. The end of the effect, or targeting being disabled, takes
 * the marks away through StopAll.
 */
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>Crosses out an enemy that the user taps while forced to aim at another, whose mark jumps.</summary>
public sealed class UnselectableNoticePresenter : SolvanePresenterBase<CursorSetPresenterArgs>
{
    private readonly ReactiveProperty<bool> isShown = new(false);
    private readonly ReactiveProperty<BattleMember?> refused = new((BattleMember?)null);

    /// <summary>Marks the enemy below the cross.</summary>
    [Stored]
    public TargetCursorPresenter AttackCursor { get; private set; } = null!;

    /// <summary>It goes by itself.</summary>
    [Stored]
    public EffectController CursorImage { get; private set; } = null!;

    /// <summary>Has the state "ZoomBounce".</summary>
    [Stored]
    public Animator FixedAttackCursorRoot { get; private set; } = null!;

    public override void Initialize(CursorSetPresenterArgs argument, SceneSharedParameters sceneShared)
    {
        var (field, isEnabled, player) = argument;
        AttackCursor.Initialize(new(field, isShown, refused), sceneShared);
        CursorImage.EndEffectAsObservable().Subscribe(_ => StopAll()).AddTo(LifetimeDisposables);
        isEnabled.Where(static isOn => !isOn).Subscribe(_ => StopAll()).AddTo(LifetimeDisposables);
        player.TryingSelectTarget.Where(tried => tried is not null && player.FixTargetMemberId is not null).Subscribe(tried =>
        {
            // Dropping the flag first makes the cursor see no target in between, so a second tap
            // on the same enemy sounds and closes in again.
            StopAll();
            // A tap on the forced target itself, on a friend or on a member without a view gets no
            // cross.
            if (tried != player.FixTargetMemberId && field.Find(tried!.Value) is { Member.IsFriendlyMember: false } view)
            {
                SolvaneAudioPlayer.SE.Play("SE_0002");
                ((RectTransform)CursorImage.Transform).AnchoredPosition = field.ConvertWorldPositionForFieldUICanvas(view.InitialCenter);
                CursorImage.Play();
                (refused.Value, isShown.Value) = (view.Member, true);
                // The explicit start time of 0 restarts the jump even if it is still playing.
                FixedAttackCursorRoot.Play("ZoomBounce", 0, 0);
            }

            // Also clears attempts that got no cross, so the same member can be tried again.
            player.ClearTryingSelectTarget();
        }).AddTo(LifetimeDisposables);
    }

    public void StopAll()
    {
        CursorImage.Show(false);
        isShown.Value = false;
    }
}
