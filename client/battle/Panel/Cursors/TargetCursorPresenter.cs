using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Battle.Presenters;

public sealed record TargetCursorPresenterArgs(IBattleFieldPresenter FieldPresenter, IObservable<bool> EnableTargetCursor, IObservable<BattleMember?> TargetMember);

/// <summary>A mark on the middle of a member. It waits for a member that is still on its way, and keeps to one that moves.</summary>
public sealed class TargetCursorPresenter : SolvanePresenterBase<TargetCursorPresenterArgs>
{
    private IBattleFieldPresenter fieldPresenter = null!;
    private BattleMember? target;

    [Stored]
    public Graphic CursorImage { get; private set; } = null!;

    public override void Initialize(TargetCursorPresenterArgs argument, SceneSharedParameters sceneShared)
    {
        fieldPresenter = argument.FieldPresenter;
        argument.TargetMember.CombineLatest(argument.EnableTargetCursor, static (member, isEnabled) => isEnabled ? member : null).DistinctUntilChanged().Subscribe(member =>
        {
            // Switching it off and on lets it close in on its new target.
            target = member;
            CursorImage.Show(false);
            if (member is not null)
            {
                SolvaneAudioPlayer.SE.PlayMultiplePlaybackProhibition("SE_6009");
            }
        }).AddTo(LifetimeDisposables);
    }

    protected override void OnLateUpdate()
    {
        var view = target is null ? null : fieldPresenter.Find(target.Id);
        CursorImage.SceneObject.SetActive(view is not null);
        if (view is not null)
        {
            CursorImage.RectTransform.AnchoredPosition = fieldPresenter.ConvertWorldPositionForFieldUICanvas(view.InitialCenter);
        }
    }
}
