using Solvane.Quorin.Data.Gather;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>A row of a list that tells of an object, and opens the popup that tells more.</summary>
public class SolvaneObjectItemPresenter : SolvanePresenterBase<ISolvaneObject>
{
    private static readonly Logger Logger = new(nameof(SolvaneObjectItemPresenter));

    private bool isInfinity;

    [Stored]
    public SolvaneObjectIconPresenter Icon { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger Button { get; set; } = null!;

    [Stored]
    public new TextElement Name { get; set; } = null!;

    [Stored]
    public TextElement Num { get; set; } = null!;

    [Stored]
    public TextElement Desc { get; set; } = null!;

    /// <summary>Stands in for the count of what never runs out.</summary>
    [Stored]
    public UIElement NumInfinity { get; set; } = null!;

    /// <summary>Lies over what the player has none of.</summary>
    [Stored]
    public UIElement Filter { get; set; } = null!;

    public override void Initialize(ISolvaneObject presenterArgument, SceneSharedParameters sceneShared)
    {
        var item = presenterArgument;
        Icon.Initialize(new ReactiveProperty<ISolvaneObject?>(item), sceneShared);
        isInfinity = item.ObjectCategory == ObjectCategory.GatherBoostItem
            && GatherCrystalMasterCache.ByCrystalId.GetValueOrDefault(item.ObjectId) is { Infinity: true };
        (Name.Text, Num.Text, Desc.Text) = (item.Name, GetNumText(item), item.Description);
        Filter.Visibility.Value = item.Num > 0 || isInfinity ? Visibility.Collapsed : Visibility.Visible;

        Button.SubscribeClick(sceneShared.CanUserInput, Explain).AddTo(LifetimeDisposables);
        Button.SubscribeLongPointerDown(sceneShared.CanUserInput, Explain).AddTo(LifetimeDisposables);

        IObservable<Unit> Explain()
        {
            Logger.Info("popup");
            return item.NavigateToPopupInfo(false);
        }
    }

    /// <summary>The count, or room for the sign that there is no end to it.</summary>
    public string GetNumText(ISolvaneObject item)
    {
        NumInfinity.Show(isInfinity);
        return isInfinity ? "x\u3000\u3000" : $"x{item.Num}";
    }
}
