using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;

namespace Solvane.Quorin.Areas.Lobby.Scenes;

/// <param name="deckTabType">Is open at first.</param>
/// <param name="currentDeck">Is shown at first.</param>
/// <param name="exclusionRoleTypes">Not all four.</param>
/// <param name="callBack">Gets each deck that is chosen, which is the player's current one by then.</param>
public sealed class LobbyRoleSelectionSceneArgs(
    DeckTabType deckTabType, (RoleType Role, int DeckId) currentDeck, RoleType[] exclusionRoleTypes, Func<(RoleType Role, int DeckId), IObservable<Unit>> callBack)
    : SolvaneSceneArgsBase(SceneNames.LobbyRoleSelection)
{
    public DeckTabType DeckTabType => deckTabType;

    public (RoleType Role, int DeckId) CurrentDeck => currentDeck;

    public RoleType[] ExclusionRoleTypes { get; } = exclusionRoleTypes.Length < QuestRoleLimitation.Roles.Count
        ? exclusionRoleTypes
        : throw new ArgumentException("No role is left to choose.", nameof(exclusionRoleTypes));

    public Func<(RoleType Role, int DeckId), IObservable<Unit>> CallBack => callBack;
}

/// <summary>Chooses and edits the deck that the player brings into a room.</summary>
public sealed class LobbyRoleSelectionScene : QuestSceneBase<LobbyRoleSelectionSceneArgs>
{
    private DeckEdit model = null!;
    private (RoleType Role, int DeckId) chosen;
    private bool isShowingDeck;

    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public DeckRoleTabGroupPresenter RoleTabGroupPresenter { get; set; } = null!;

    [Stored]
    public DeckPresenter DeckPresenter { get; set; } = null!;

    public override bool IsMiniHeader => true;

    public override bool HasFooter => false;

    public override bool HasTitlebar => false;

    public override bool HasUniqueBackButton => true;

    private static DeckManager Decks => ApplicationContext.Current.User.DeckManager;

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival == Arrival.Anew ? Decks.UpdateDeckManager().ToUnit() : Observable.ReturnUnit();

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            ShowDeck(Args.CurrentDeck);
            model.Open(Args.DeckTabType);
        }
        else if (arrival == Arrival.Back)
        {
            ShowDeck(chosen);
        }
    }

    protected override void InitializeCore()
    {
        var deck = Decks.CurrentDeck.Value;
        model = new DeckEdit(deck, CharacterDisplaySwitchType.Character, DeckTabType.Character, isSimpleDisp: false) { IsLobbyDeckModifying = true }.AddTo(LifetimeDisposables);
        RoleTabGroupPresenter.Initialize(new(deck.RoleType, isCurrentRoleAllowInteractable: true), SceneShared);
        DeckPresenter.Initialize(model, SceneShared);
        RoleTabGroupPresenter.SelectedRoleType.Skip(1).Where(_ => !isShowingDeck).SelectMany(role => ChooseDeckAsync(role).OrNothing()).Subscribe().AddTo(LifetimeDisposables);
        BindClick(BackButton, () => GlobalBack(GlobalBackType.HardwareBackButton));
    }

    private IObservable<Unit> ChooseDeckAsync(RoleType role) => Navigation
        .NavigateWithWaitResultAsync<object?>(new DeckSelectSceneArgs(role, chosen, Args.ExclusionRoleTypes), keepCurrentScene: false)
        .OfType<(RoleType, int)>()
        .Do(ShowDeck)
        .SelectMany(deck => Args.CallBack(deck));

    /// <summary>The tabs follow the deck, and that is no wish for another one.</summary>
    private void ShowDeck((RoleType Role, int DeckId) key)
    {
        model.SelectedDeck.SetValueAndForceNotify(Decks.GetDeck(key.Role, key.DeckId));
        (chosen, isShowingDeck) = (key, true);
        (RoleTabGroupPresenter.ExclusionRoleTypes.Value, RoleTabGroupPresenter.SelectedRoleType.Value) = (Args.ExclusionRoleTypes, key.Role);
        isShowingDeck = false;
    }
}
