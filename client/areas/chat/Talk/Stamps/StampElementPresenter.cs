/*
 * Shows one place of a picker: a stamp that can be tapped, or a gap. A tap hands the stamp's id to
 * the picker's Choose, which decides where it goes.
 */
using Solvane.Quorin.Areas.User.Scripts;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>A place of a picker, and the stamp on it.</summary>
public sealed record StampElementPresenterArgs(Stamp? Stamp, StampArgument Picker);

public sealed class StampElementPresenter : RecycledRowPresenter<StampElementPresenterArgs>
{
    [Stored]
    public ImageElement StampImage { get; set; } = null!;

    [Stored]
    public UIElement ShoutEnabledMark { get; set; } = null!;

    public override void ReplaceModel(StampElementPresenterArgs model)
    {
        base.ReplaceModel(model);
        // Without a stamp the comparison is null > 0, which is false, so a missing stamp and id 0
        // both leave a gap.
        this.ShowInPlace(model.Stamp?.Master.StampId > 0);
        if (model.Stamp is { Master.StampId: > 0 } stamp)
        {
            StampImage.ShowWhenLoaded(stamp.Image).AddTo(ModelDependentDisposables);
            ShoutEnabledMark.Show(stamp.Master is { ShoutEnabled: true, ShoutMessage.Length: > 0 });
            Bind(GetComponent<Button>()!, () => model.Picker.Choose(stamp.Master.StampId));
        }
    }
}
