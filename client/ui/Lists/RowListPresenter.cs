/*
 * Builds each row from the template's scene object, then takes the TRow component from the new
 * object and initializes it with its model and the shared scene parameters, so the template must
 * carry that component.
 */
namespace Solvane.Quorin.Core.Presenter;

/// <summary>A list whose rows all come from one template.</summary>
public abstract class RowListPresenter<T, TRow> : SolvaneCollectionPresenterBase<T>
    where TRow : SolvanePresenterBase<T>
{
    [Stored]
    public PanelBase BasePanel { get; set; } = null!;

    [Stored]
    public TRow Template { get; set; } = null!;

    protected override PanelBase Panel => BasePanel;

    protected override SceneObject SelectTemplate(T item) => Template.SceneObject;

    protected override void OnAfterItemAdd(SceneObject presenter, T model, int index) => Fill(presenter.GetComponent<TRow>()!, model);

    protected virtual void Fill(TRow row, T model) => row.Initialize(model, SceneShared);
}
