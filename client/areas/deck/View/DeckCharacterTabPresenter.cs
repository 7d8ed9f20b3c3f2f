/*
 * Shows the members of the selected deck and keeps the display mode, the two battle marks and the
 * notice for recommended decks in step with the DeckEdit. Buttons lead to the skill list and to
 * the scenes that change members. A tap on a mark's button starts a chain: ask, save the deck as
 * the one for that battle, then report the result or offer the way to that battle's deck scene.
 * Initialize has to come first, as it stores the room flag that the chain reads.
 */
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Scenes;

namespace Solvane.Quorin.Areas.Deck.Presenters;

/// <summary>
/// The methods below test only for Colosseum, so any other value, a newly added one included, takes
/// the guild battle path.
/// </summary>
public enum SettingTargetDeckType
{
    None,
    GuildBattle,
    Colosseum,
}

/// <summary>A deck's members, the ways to change them, and the marks that send the deck to the colosseum or to guild battles.</summary>
public sealed class DeckCharacterTabPresenter : SolvanePresenterBase<DeckEdit>
{
    private bool isInRoom;

    [Stored]
    private DeckCharacterThumbnailListPresenter deckCharacterListPresenter = null!;

    [Stored]
    private CharacterDisplaySwitchPresenter displaySwitchPresenter = null!;

    [Stored]
    private DeckUseMark colosseumDeckButton = null!;

    [Stored]
    private DeckUseMark guildBattleDeckButton = null!;

    [Stored]
    private Button characterSkillButton = null!;

    [Stored]
    private Button easyEditButton = null!;

    [Stored]
    private Button multiEditButton = null!;

    [Stored]
    private UIElement recommendAttention = null!;

    [Stored]
    private UIElement recommendHiddenTargetArea = null!;

    [Stored]
    private UIElement simpleDispHiddenArea = null!;

    private static INavigationService Navigation => NavigationService.Current;

    public override void Initialize(DeckEdit edit, SceneSharedParameters sceneShared)
    {
        var selected = edit.SelectedDeck;
        isInRoom = edit.IsLobbyDeckModifying;
        deckCharacterListPresenter.Initialize(new(selected, edit.DisplaySwitchType, CanEdit: true, edit.IsLobbyDeckModifying), sceneShared);
        displaySwitchPresenter.Initialize(edit.DisplaySwitchType.Value, sceneShared);
        // Tied both ways: a choice in the switch reaches the edit, and a change of the edit
        // reaches the switch. The echo dies out because a reactive property doesn't notify when it
        // is set to the value it already holds.
        displaySwitchPresenter.DisplaySwitchType.Subscribe(type => edit.DisplaySwitchType.Value = type).AddTo(LifetimeDisposables);
        edit.DisplaySwitchType.Subscribe(type => displaySwitchPresenter.DisplaySwitchType.Value = type).AddTo(LifetimeDisposables);
        selected.Subscribe(ShowDeck).AddTo(LifetimeDisposables);
        simpleDispHiddenArea.Show(!edit.IsSimpleDisp);

        // The deck is read at the tap, so the popup lists the one selected then and not the one at
        // Initialize. The automatic setting below gets the property itself instead.
        Bind(characterSkillButton, () => Navigation.ShowPopupAsync(new DeckCharacterSkillListSceneArgs(selected.Value)));
        Bind(easyEditButton, () => Navigation.NavigateAsync(new DeckCharacterAutoSetSceneArgs(selected), keepCurrentScene: true));
        Bind(multiEditButton, () => Navigation.NavigateAsync(
            new DeckCharacterSelectSceneArgs(selected.Value.RoleType, selected.Value.DeckId, isMultiEdit: true, changePositionId: null, edit.IsLobbyDeckModifying)));
        Bind(colosseumDeckButton.Button, () => ShowDeckSettingPopup(selected, SettingTargetDeckType.Colosseum));
        Bind(guildBattleDeckButton.Button, () => ShowDeckSettingPopup(selected, SettingTargetDeckType.GuildBattle));

        void Bind(Button button, Func<IObservable<Unit>> action) => button.SubscribeClick(sceneShared.CanUserInput, action).AddTo(LifetimeDisposables);
    }

    public UIElement GetRecommendAttentionUIElement() => recommendAttention;

    /// <summary>
    /// Positions count from 1 and the presenters from 0, so position 1 reads index 0; a position
    /// below 1 is not allowed.
    /// </summary>
    public DeckCharacterThumbnailPresenter GetDeckCharacterPresenter(int position) => deckCharacterListPresenter.CharacterPresenters[position - 1];

    /// <summary>If the player fights there in another role, they are offered to change that too, but not to leave a room for it.</summary>
    public IObservable<Unit> ShowDeckSettingPopup(IReactiveProperty<PlayerDeck> selectedDeck, SettingTargetDeckType targetDeckType)
    {
        var isColosseum = targetDeckType == SettingTargetDeckType.Colosseum;
        var place = (isColosseum ? Term.Deck.TargetDeckColosseum : Term.Deck.TargetDeckGuildBattle).GetTerm();
        // By the time the second popup opens the deck is already saved, and declining only ends
        // the sequence without a value. That popup needs a role other than None that differs from
        // the deck's, a player who is not in a room and, for guild battles, not independent. If
        // the deck's role is the one already used there, the plain result is told.
        return DeckQuestions.AskAsync(Term.Deck.TargetDeckSettingTitle, Term.Deck.TargetDeckSettingBody.GetTermFormat(place), Term.Deck.TargetDeckSettingOkText)
            .SelectMany(_ => SetTargetDeckAndGetPreRole(selectedDeck, targetDeckType))
            .SelectMany(role => isInRoom || role == selectedDeck.Value.RoleType || role == RoleType.None || (!isColosseum && GuildModel.Instance().IsIndependents.Value)
                ? Navigation.TellAsync(Term.Deck.TargetDeckSettingTitle, Term.Deck.TargetDeckSettingResultBody)
                : Navigation.PopupAsync<bool>(new DeckTargetSelectPopupSceneArgs(role)).Where(static goes => goes).SelectMany(_ => NavigateToDeckSelect(targetDeckType)));
    }

    /// <summary>Yields the role in which the player fights there.</summary>
    public IObservable<RoleType> SetTargetDeckAndGetPreRole(IReactiveProperty<PlayerDeck> selectedDeck, SettingTargetDeckType targetDeckType)
    {
        var (deck, status) = (selectedDeck.Value, ApplicationContext.Current.User.UserStatusInfo);
        // Taken before the request, so that updating the status from the response can't change the
        // role that is yielded. It is None without a guild battle deck, and ShowDeckSettingPopup
        // then offers no change of role.
        var guildRole = status.GuidBattleDeck.Value?.CurrentRoleType ?? RoleType.None;
        // Both branches yield a role only after the server's update has come through, so a failed
        // update reaches neither the marks nor the result popup. The colosseum needs its context
        // first and reads the role from it after the update.
        var set = targetDeckType == SettingTargetDeckType.Colosseum
            ? ColosseumContextInfo.CreateAsync(isRenewal: false)
                .SelectMany(info => info.ColosseumDeck.UpdateContentDeckId(deck.RoleType, deck.DeckId).Select(_ => info.ColosseumDeck.OperationRoleType))
            : new SolvaneClient().GuildBattle.UpdateGuildBattleDeckWithoutRoleChangeAsync(deck.RoleType, deck.DeckId).Do(status.UpdateByResponse).Select(_ => guildRole);
        // Saving doesn't set selectedDeck, so the subscription in Initialize isn't prompted by it
        // and the marks are redrawn here.
        return set.Do(_ => ShowDeck(deck));
    }

    public IObservable<Unit> NavigateToDeckSelect(SettingTargetDeckType targetDeckType) =>
        Navigation.NavigateAsync(targetDeckType == SettingTargetDeckType.Colosseum ? new ColosseumDeckEditSceneArgs() : new GuildBattleDeckSelectSceneArgs());

    private void ShowDeck(PlayerDeck deck)
    {
        // This and the next line are opposites: a recommended deck shows the notice and hides the
        // target area, any other deck the reverse.
        recommendAttention.Show(deck.IsRecommendDeck);
        recommendHiddenTargetArea.ShowInPlace(!deck.IsRecommendDeck);
        (colosseumDeckButton.IsOn, guildBattleDeckButton.IsOn) = (deck.IsColosseumDeck, deck.IsGuildBattleDeck);
    }
}

/// <summary>Tells whether the deck is the one for a kind of battle. It can be switched on, but only another deck switches it off.</summary>
public sealed class DeckUseMark : ScriptComponent
{
    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public UIElement Mark { get; set; } = null!;

    public bool IsOn
    {
        set
        {
            // Disabled while the mark is on, so a deck already in use can't be sent again.
            Button.enabled = !value;
            Mark.Show(value);
        }
    }
}
