/*
 * Shows stamps of which one can be selected. The rows share one SelectedStampId: a tap writes the
 * row's id into it, and a row shows its frame while the value equals its own id. Choosing stamp 7
 * after stamp 3 thus moves the frame without either row knowing of the other.
 */
using Solvane.Quorin.Areas.User.Scripts;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <param name="SelectedStampId">Shared by all stamps of the list.</param>
public sealed record SelectableStampElementPresenterArgs(Stamp Stamp, ReactiveProperty<int> SelectedStampId);

public sealed class StampScrollListPresenter : RecycledRowListPresenter<SelectableStampElementPresenterArgs, SelectableStampElementPresenter>;

/// <summary>A stamp in the list from which a group's picture is chosen.</summary>
public sealed class SelectableStampElementPresenter : RecycledRowPresenter<SelectableStampElementPresenterArgs>
{
    [Stored]
    public ImageElement StampImage { get; set; } = null!;

    [Stored]
    public UIElement SelectedFrameImage { get; set; } = null!;

    [Stored]
    public Button SelectButton { get; set; } = null!;

    public override void ReplaceModel(SelectableStampElementPresenterArgs model)
    {
        base.ReplaceModel(model);
        var stampId = model.Stamp.Master.StampId;
        // A row is reused for other stamps, so its bindings belong to the model, not to the row's
        // lifetime. Otherwise a tap would still write the former stamp's id.
        StampImage.ShowWhenLoaded(StampPictures.LoadAsync(stampId)).AddTo(ModelDependentDisposables);
        model.SelectedStampId.Select(id => id == stampId).SubscribeToShowInPlace(SelectedFrameImage).AddTo(ModelDependentDisposables);
        SelectButton.SubscribeTap(SceneShared.CanUserInput, () => model.SelectedStampId.Value = stampId).AddTo(ModelDependentDisposables);
    }
}
