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
    private DeckEdit? model;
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

    protected override IObservable<Unit> ResetAsync() => Decks.UpdateDeckManager().Select(_ =>
    {
        ShowDeck(Args.CurrentDeck);
        (model!.TabType.Value, model.IsResistVisible.Value) = (Args.DeckTabType, false);
        return Unit.Default;
    });

    protected override IObservable<Unit> ReturnAsync()
    {
        ShowDeck(chosen);
        return Observable.ReturnUnit();
    }

    protected override void InitializeCore()
    {
        RoleTabGroupPresenter.Initialize(new(chosen.Role, isCurrentRoleAllowInteractable: true, Args.ExclusionRoleTypes), SceneShared);
        DeckPresenter.Initialize(model!, SceneShared);
        RoleTabGroupPresenter.SelectedRoleType.Skip(1).Where(_ => !isShowingDeck).SelectMany(ChooseDeckAsync).Subscribe().AddTo(LifetimeDisposables);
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
        var deck = Decks.GetDeck(key.Role, key.DeckId);
        model ??= new DeckEdit(deck, CharacterDisplaySwitchType.Character, Args.DeckTabType, isSimpleDisp: false) { IsLobbyDeckModifying = true }.AddTo(LifetimeDisposables);
        model.SelectedDeck.SetValueAndForceNotify(deck);
        (chosen, isShowingDeck) = (key, true);
        (RoleTabGroupPresenter.ExclusionRoleTypes.Value, RoleTabGroupPresenter.SelectedRoleType.Value) = (Args.ExclusionRoleTypes, key.Role);
        isShowingDeck = false;
    }
}
