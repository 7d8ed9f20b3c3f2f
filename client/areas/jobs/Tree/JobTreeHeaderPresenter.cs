/*
 * Switches the head of the job tree between two looks: role tabs with a title, or the name of one
 * deck with its role icon. Initialize wires the back button and the tabs once, and UpdateInfo may
 * then be called at each redraw.
 */
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Features.UI.Icons;

namespace Solvane.Quorin.Areas.Job.Presenters;

/// <summary>Names the deck whose jobs are shown, or lets the player turn to the trees of the other roles.</summary>
public sealed class JobTreeHeaderPresenter : SolvanePresenterBase<Unit>
{
    [Stored]
    private UIElement titlePanel = null!;

    [Stored]
    private Button backButton = null!;

    [Stored]
    private UIElement deckNameBase = null!;

    [Stored]
    private TextElement deckNameText = null!;

    [Stored]
    private RoleIconMiniSetter roleSpriteSelector = null!;

    [Stored]
    public DeckRoleTabGroupPresenter RoleTabGroupPresenter { get; set; } = null!;

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared)
    {
        backButton.SubscribeClick(sceneShared.CanUserInput, static () => NavigationService.Current.NavigateBackAsync().ToUnit()).AddTo(LifetimeDisposables);
        // No role is known yet. JobTreeScene sets SelectedRoleType when it fills, so the tabs must
        // be initialised before that.
        RoleTabGroupPresenter.Initialize(new(RoleType.None, isCurrentRoleAllowInteractable: false), sceneShared);
    }

    public void UpdateInfo(PlayerDeck deck, bool canChangeRole)
    {
        // The tabs and the title go together, and the deck's name takes the opposite value, so the
        // two looks do not overlap.
        RoleTabGroupPresenter.Show(canChangeRole);
        titlePanel.Show(canChangeRole);
        deckNameBase.Show(!canChangeRole);
        (deckNameText.Text, roleSpriteSelector.RoleType) = (deck.Name, deck.RoleType);
    }
}
