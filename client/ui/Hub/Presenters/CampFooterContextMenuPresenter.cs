/*
 * Draws the footer's context menu: the collection presenter makes an entry from one template for
 * each shortcut, and each entry shows a label and an icon and runs its action on a click. A click
 * first navigates back and only then runs the action.
 */
using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.Camp.Presenters;

/// <param name="Icon">Among the game's icons.</param>
public sealed record CampFooterShortcut(string Label, string Icon, Action Action);

/// <summary>One shortcut.</summary>
public sealed class CampFooterContextMenuPresenter : SolvanePresenterBase<CampFooterShortcut>
{
    [Stored]
    public TextElement Label { get; set; } = null!;

    [Stored]
    public ImageElement Icon { get; set; } = null!;

    [Stored]
    public Button Button { get; set; } = null!;

    public Action Action { get; private set; } = null!;

    public override void Initialize(CampFooterShortcut item, SceneSharedParameters sceneShared)
    {
        ReplaceModel(item);
        // The action waits until the way back has finished and one more frame has passed, so it
        // does not start in the middle of that navigation. It is read from the property when it
        // runs.
        Button.SubscribeClick(sceneShared.CanUserInput, () => NavigationService.Current.NavigateBackAsync(true).DelayFrames(1).Do(_ => Action()).ToUnit()).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Changes the entry in place. The click handler needs no new subscription, since it looks up
    /// Action anew.
    /// </summary>
    public void ReplaceModel(CampFooterShortcut item) => (Label.Text, Icon.Sprite, Action) = (item.Label, Resources.Load<Sprite>($"Icons/{item.Icon}"), item.Action);
}

/// <summary>The list of shortcuts.</summary>
public sealed class CampFooterContextMenuItemsPresenter : SolvaneCollectionPresenterBase<CampFooterShortcut>
{
    [Stored]
    public PanelBase ButtonsContainer { get; set; } = null!;

    [Stored]
    public CampFooterContextMenuPresenter Template { get; set; } = null!;

    protected override PanelBase Panel => ButtonsContainer;

    protected override SceneObject SelectTemplate(CampFooterShortcut item) => Template.SceneObject;
}
