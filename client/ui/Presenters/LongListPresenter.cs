using Solvane.Quorin.Features.UI.Controls;

namespace Solvane.Quorin.Core.Presenter;

/// <summary>A list of any length whose few rows take turns: a row is initialised anew for each item that it shows.</summary>
public abstract class LongListPresenter<T, TRow> : VirtualizedCollectionPresenterBase<T>
    where T : class
    where TRow : SolvanePresenterBase<T>
{
    [Stored]
    public TRow Template { get; set; } = null!;

    protected override SceneObject SelectTemplate(T item) => Template.SceneObject;

    protected override void OnAfterItemAdd(SceneObject presenter, T model, int index) => presenter.GetComponent<TRow>()!.Initialize(model, SceneShared);

    protected override void OnAfterReplaceItem(SceneObject presenter, T? oldModel, T newModel, int index) => OnAfterItemAdd(presenter, newModel, index);
}
