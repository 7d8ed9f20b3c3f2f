using Solvane.Quorin.Features.UI.Controls;

namespace Solvane.Quorin.Core.Presenter;

/// <summary>A row that a list may hand from one item to the next.</summary>
public abstract class RecycledRowPresenter<T> : SolvanePresenterBase<T>
{
    /// <summary>What belongs to the item in view, and goes when another takes its place.</summary>
    protected CompositeDisposable ModelDependentDisposables { get; } = [];

    protected SceneSharedParameters SceneShared { get; private set; } = null!;

    /// <summary>Shows an item. The first time, the parts are built for it.</summary>
    public override void Initialize(T presenterArgument, SceneSharedParameters sceneSharedParamter)
    {
        if (SceneShared is null)
        {
            SceneShared = sceneSharedParamter;
            ModelDependentDisposables.AddTo(LifetimeDisposables);
            InitializeParts(presenterArgument);
        }

        ReplaceModel(presenterArgument);
    }

    /// <summary>Shows another item. Overrides call this first.</summary>
    public virtual void ReplaceModel(T model) => ModelDependentDisposables.Clear();

    /// <summary>For one that stands alone on a screen: gives it its first item, or another.</summary>
    public void Show(T model, SceneSharedParameters sceneShared)
    {
        if (SceneShared is null)
        {
            Initialize(model, sceneShared);
        }
        else
        {
            ReplaceModel(model);
        }
    }

    /// <summary>Once, before the first item is shown.</summary>
    protected virtual void InitializeParts(T first)
    {
    }

    /// <summary>Gives a button something to do for the item in view.</summary>
    protected void Bind(Button button, Func<IObservable<Unit>> action) => button.SubscribeClick(SceneShared.CanUserInput, action).AddTo(ModelDependentDisposables);
}

/// <summary>A long list whose rows all come from one template.</summary>
public abstract class RecycledRowListPresenter<T, TRow> : VirtualizedCollectionPresenterBase<T>
    where T : notnull
    where TRow : RecycledRowPresenter<T>
{
    [Stored]
    public TRow ItemTemplate { get; set; } = null!;

    protected override SceneObject SelectTemplate(T item) => ItemTemplate.SceneObject;

    protected override void OnAfterItemAdd(SceneObject presenter, T model, int index) => Fill(presenter.GetComponent<TRow>()!, model);

    protected override void OnAfterReplaceItem(SceneObject presenter, T? oldModel, T newModel, int index) => presenter.GetComponent<TRow>()!.ReplaceModel(newModel);

    /// <summary>Gives a new row its first item.</summary>
    protected virtual void Fill(TRow row, T model) => row.Initialize(model, SceneShared);
}
