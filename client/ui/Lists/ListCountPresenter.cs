namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>How many things a list holds, and how many there is room for.</summary>
public class ListCountPresenter : SolvanePresenterBase<(IReadOnlyReactiveProperty<int> Current, IReadOnlyReactiveProperty<int> Max)>
{
    [Stored]
    public TextElement CurrentCountText { get; set; } = null!;

    [Stored]
    public TextElement MaxCountText { get; set; } = null!;

    public override void Initialize(
        (IReadOnlyReactiveProperty<int> Current, IReadOnlyReactiveProperty<int> Max) presenterArgument, SceneSharedParameters sceneShared)
    {
        presenterArgument.Current.SubscribeToText(CurrentCountText).AddTo(LifetimeDisposables);
        presenterArgument.Max.SubscribeToText(MaxCountText).AddTo(LifetimeDisposables);
    }
}

/// <summary>Stands where a list has no rows and says why.</summary>
public class ListEmptyPanelPresenter : SolvanePresenterBase<Unit>
{
    [Stored]
    public TextElement DescriptionText { get; set; } = null!;

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared)
    {
    }

    public void SetDescription(string description) => DescriptionText.Text = description;
}
