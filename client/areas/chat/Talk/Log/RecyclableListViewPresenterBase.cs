using Solvane.Quorin.Features.UI.RecyclableListView;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>What a recyclable list shows. Another collection replaces the whole list.</summary>
public class RecyclableListViewContainer<TItem>(IReadOnlyReactiveProperty<IReadOnlyReactiveCollection<TItem>> items)
{
    public IReadOnlyReactiveProperty<IReadOnlyReactiveCollection<TItem>> Items => items;
}

public abstract class RecyclableListViewPresenterBase<T, TItem, TSceneShared> : SolvanePresenterBase<T, TSceneShared>
    where T : RecyclableListViewContainer<TItem>
{
    [Stored]
    public RecyclableListView ListView { get; set; } = null!;

    [Stored]
    public RecyclableViewSelectorBase ViewSelector { get; set; } = null!;

    public RecyclableListViewDataSourceBase<TItem> DataSource { get; private set; } = null!;

    protected TSceneShared SceneShared { get; private set; } = default!;

    public override void Initialize(T argument, TSceneShared sceneShared)
    {
        (SceneShared, ListView.ViewSelector) = (sceneShared, ViewSelector);
        argument.Items.Subscribe(items => ListView.DataSource = DataSource = CreateDataSource(items)).AddTo(LifetimeDisposables);
    }

    protected abstract RecyclableListViewDataSourceBase<TItem> CreateDataSource(IReadOnlyReactiveCollection<TItem> collection);
}
