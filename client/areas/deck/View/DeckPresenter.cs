/*
 * Builds the deck editing view around one DeckEdit, which the child presenters share. A change of
 * the selected deck runs ShowDeck, for the avatar, the accessory lock and the icons; a change of
 * tab runs ShowTab, which makes a tab's view when it is first chosen and afterwards only shows or
 * hides it.
 */
using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Deck.Presenters;

/// <summary>All of a deck that is being edited: its leader, name and totals above the tabs for members, job and accessories.</summary>
public sealed class DeckPresenter : SolvanePresenterBase<DeckEdit>
{
    /// <summary>
    /// Keeps the tabs made so far, so that coming back to one neither builds it nor subscribes it
    /// again.
    /// </summary>
    private readonly Dictionary<DeckTabType, SolvanePresenterBase<DeckEdit>> tabs = [];

    [Stored]
    private DeckStatusPresenter deckStatusPresenter = null!;

    [Stored]
    private DeckRecommendInfoAnimationPresenter recommendInfoAnimationPresenter = null!;

    [Stored]
    private AvatarView avatar = null!;

    [Stored]
    private PanelBase tabParent = null!;

    [Stored]
    private Button ssButton = null!;

    [Stored]
    private ReactiveBadgePresenter jobBoardBadge = null!;

    [Stored]
    public DeckNamePresenter DeckNamePresenter { get; set; } = null!;

    [Stored]
    public DeckEditTabPresenter EditTabPresenter { get; set; } = null!;

    /// <summary>Says that the lesson on accessories is still to come.</summary>
    [Stored]
    public UIElement CraftTutorialIcon { get; set; } = null!;

    /// <summary>Says that an accessory of the player's would fit a free slot.</summary>
    [Stored]
    public UIElement CanEquipIcon { get; set; } = null!;

    public DeckEdit Model { get; private set; } = null!;

    /// <summary>None until its tab has been shown.</summary>
    public DeckCharacterTabPresenter? DeckCharacterTabPresenter => tabs.GetValueOrDefault(DeckTabType.Character) as DeckCharacterTabPresenter;

    /// <inheritdoc cref="DeckCharacterTabPresenter"/>
    public DeckAccessoryTabPresenter? DeckAccessoryTabPresenter => tabs.GetValueOrDefault(DeckTabType.Accessory) as DeckAccessoryTabPresenter;

    public override void Initialize(DeckEdit edit, SceneSharedParameters sceneShared)
    {
        // Has to come before the subscriptions below, which run at once and read Model in ShowDeck
        // and ShowTab.
        Model = edit;
        DeckNamePresenter.Initialize(new(edit.SelectedDeck, CanEdit: true), sceneShared);
        deckStatusPresenter.Initialize(edit, sceneShared);
        EditTabPresenter.Initialize(edit.TabType, sceneShared);
        recommendInfoAnimationPresenter.Initialize(edit, sceneShared);
        // The badge points to the job tab, so it is None while that tab is open and returns when
        // another is chosen. The job tab itself gets the unfiltered value for its board button.
        jobBoardBadge.Initialize(
            edit.JobBoardBadgeValue.CombineLatest(edit.TabType, static (badge, tab) => tab == DeckTabType.Job ? BadgeValue.None : badge)
                .ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables),
            sceneShared);
        edit.SelectedDeck.Subscribe(ShowDeck).AddTo(LifetimeDisposables);
        edit.TabType.Subscribe(tab => ShowTab(tab, sceneShared)).AddTo(LifetimeDisposables);
        ssButton.Show(!edit.IsSimpleDisp && !edit.IsLobbyDeckModifying);
        ssButton.SubscribeClick(sceneShared.CanUserInput, static () => NavigationService.Current.NavigateAsync(new DeckEditSSSceneArgs())).AddTo(LifetimeDisposables);
    }

    public IObservable<Unit> PlayRecommendInfoAnimation() => recommendInfoAnimationPresenter.PlayRecommendInfoAnimation();

    public UIElement GetRecommendInfoUIElement() => recommendInfoAnimationPresenter.GetRecommendInfoUIElement();

    /// <summary>
    /// One slot that is open, empty and has a spare is enough. A recommended deck never counts,
    /// since it can't be changed.
    /// </summary>
    private static bool CanEquip(PlayerDeck deck) => !deck.IsRecommendDeck && deck.DeckAccessories.Any(slot => slot is { IsAvailable: true, Accessory: null } && deck.HasSpareFor(slot));

    private void ShowDeck(PlayerDeck deck)
    {
        avatar.JobId = deck.Job.JobId;
        // Seen only in the simple display, after the main tutorial and before the end of the
        // accessory one.
        CraftTutorialIcon.Show(Model.IsSimpleDisp && ApplicationContext.Current.Tutorial is { IsMainTutorialEnd: true, IsAccessoryTutorialEnd: false });
        // Has to precede the next line, which reads the enabled state that is set here. Testing
        // that state first also saves the search through the slots while the tab is locked.
        EditTabPresenter.UpdateAccessoryTabLock(Model.IsLesson);
        CanEquipIcon.ShowInPlace(EditTabPresenter.GetButton(DeckTabType.Accessory).enabled && CanEquip(deck));
    }

    private void ShowTab(DeckTabType chosen, SceneSharedParameters sceneShared)
    {
        if (!tabs.ContainsKey(chosen))
        {
            // The prefab needs a SolvanePresenterBase<DeckEdit> on its root, as the result is used
            // without a null check. The tab is entered before its Initialize runs.
            tabs[chosen] = Model.TabPrefabs[chosen].Value.Copy(tabParent.Transform).GetComponent<SolvanePresenterBase<DeckEdit>>()!;
            tabs[chosen].Initialize(Model, sceneShared);
        }

        // Goes through the tabs made so far: if members were open and job is chosen, the first is
        // hidden and the second shown, while accessories may not exist yet.
        foreach (var (type, tab) in tabs)
        {
            tab.Show(type == chosen);
        }
    }
}
