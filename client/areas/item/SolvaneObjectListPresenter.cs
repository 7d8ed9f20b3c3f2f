using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Item.Presenters;

/// <summary>A row for each thing.</summary>
public sealed class SolvaneObjectListPresenter : SolvaneCollectionPresenterBase<SolvaneObjectResponse>
{
    [Stored]
    public StackPanel ListPanel { get; set; } = null!;

    [Stored]
    public SolvaneObjectItemPresenter ItemPresenter { get; set; } = null!;

    protected override PanelBase Panel => ListPanel;

    protected override SceneObject SelectTemplate(SolvaneObjectResponse item) => ItemPresenter.SceneObject;

    protected override void OnAfterItemAdd(SceneObject presenter, SolvaneObjectResponse model, int index) =>
        presenter.GetComponent<SolvaneObjectItemPresenter>()!.Initialize(SolvaneObjectBase.Create(model), SceneShared);
}
