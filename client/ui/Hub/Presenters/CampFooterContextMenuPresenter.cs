using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.Camp.Presenters;

/// <summary>One shortcut.</summary>
public sealed class CampFooterContextMenuPresenter : SolvanePresenterBase<(string Label, Action Action)>
{
    [Stored]
    public TextElement Label { get; set; } = null!;

    [Stored]
    public Button Button { get; set; } = null!;

    public Action Action { get; private set; } = null!;

    public override void Initialize((string Label, Action Action) item, SceneSharedParameters sceneShared)
    {
        ReplaceModel(item);
        Button.SubscribeClick(sceneShared.CanUserInput, () => NavigationService.Current.NavigateBackAsync(true).DelayFrames(1).Do(_ =>
        {
            Footer.Instance.ClearHighlight();
            Action();
        }).ToUnit()).AddTo(LifetimeDisposables);
    }

    public void ReplaceModel((string Label, Action Action) item) => (Label.Text, Action) = item;
}

/// <summary>The list of shortcuts.</summary>
public sealed class CampFooterContextMenuItemsPresenter : SolvaneCollectionPresenterBase<(string Label, Action Action)>
{
    [Stored]
    public PanelBase ButtonsContainer { get; set; } = null!;

    [Stored]
    public CampFooterContextMenuPresenter Template { get; set; } = null!;

    protected override PanelBase Panel => ButtonsContainer;

    protected override SceneObject SelectTemplate((string Label, Action Action) item) => Template.SceneObject;

    protected override void OnAfterItemAdd(SceneObject presenter, (string Label, Action Action) model, int index) =>
        presenter.GetComponent<CampFooterContextMenuPresenter>()!.Initialize(model, SceneShared);
}
