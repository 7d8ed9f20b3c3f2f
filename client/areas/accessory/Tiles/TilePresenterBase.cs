using Solvane.Quorin.Features.UI.Controls;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>A tile of a long list, which is handed from item to item while the player scrolls.</summary>
public abstract class TilePresenterBase<T> : SolvanePresenterBase<T>
{
    protected const int DispNameLength = 6;

    private readonly SerialDisposable binding = new();

    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public new TextElement Name { get; set; } = null!;

    public T Model { get; private set; } = default!;

    public override void Initialize(T presenterArgument, SceneSharedParameters sceneSharedParamter)
    {
        binding.AddTo(LifetimeDisposables);
        Button.SubscribeClick(sceneSharedParamter.CanUserInput, () => OnTap() ?? Observable.ReturnUnit()).AddTo(LifetimeDisposables);
        Button.SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>()
            .SubscribeLongPointerDown(sceneSharedParamter.CanUserInput, () => OnLongPress() ?? Observable.ReturnUnit()).AddTo(LifetimeDisposables);
        ReplaceModel(presenterArgument);
    }

    public void ReplaceModel(T model)
    {
        (binding.Disposable, Model) = (null, model);
        binding.Disposable = new CompositeDisposable(Bind(model));
    }

    /// <summary>Shows the item. What it gives ends when the tile gets another.</summary>
    protected abstract IEnumerable<IDisposable> Bind(T model);

    /// <summary>None if a tap does nothing.</summary>
    protected abstract IObservable<Unit>? OnTap();

    /// <inheritdoc cref="OnTap"/>
    protected abstract IObservable<Unit>? OnLongPress();
}

/// <summary>A long list of tiles.</summary>
public abstract class TileListPresenterBase<T, TTile> : VirtualizedCollectionPresenterBase<T>
    where T : notnull
    where TTile : TilePresenterBase<T>
{
    [Stored]
    public TTile Prefab { get; set; } = null!;

    /// <summary>The tile that shows the item; none while that is out of view.</summary>
    public TTile? FindTile(T item) => Content.GetComponentsInChildren<TTile>().FirstOrDefault(tile => item.Equals(tile.Model));

    protected override SceneObject SelectTemplate(T item) => Prefab.SceneObject;

    protected override void OnAfterItemAdd(SceneObject presenter, T model, int index) => presenter.GetComponent<TTile>()!.Initialize(model, SceneShared);

    protected override void OnAfterReplaceItem(SceneObject presenter, T? oldModel, T newModel, int index) => presenter.GetComponent<TTile>()!.ReplaceModel(newModel);
}
