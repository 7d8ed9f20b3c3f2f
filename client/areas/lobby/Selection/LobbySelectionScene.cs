using Solvane.Quorin.Areas.Lobby.Presenters;
using Solvane.Quorin.Areas.Lobby.Scripts;
using Solvane.Quorin.Areas.Lobby.Scripts.Selection;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Lobby.Scenes;

/// <summary>Rooms that wait for players. The list is followed while the screen shows.</summary>
public sealed class LobbySelectionScene : QuestSceneBase<LobbySelectionSceneArgs>
{
    private readonly LobbySelection model = new();
    private readonly SerialDisposable lesson = new();
    private bool isShowingOther;
    private bool isShowingDecks;

    [Stored]
    public LobbyListElementGroupsPresenter LobbyGroupList { get; set; } = null!;

    [Stored]
    public Button LobbyCreatingButton { get; set; } = null!;

    [Stored]
    public Button DeckChangeButton { get; set; } = null!;

    [Stored]
    public Button QuestDetailButton { get; set; } = null!;

    [Stored]
    public Button SearchButton { get; set; } = null!;

    [Stored]
    public Button RefreshButton { get; set; } = null!;

    [Stored]
    public ImageElement DeckRoleTypeIcon { get; set; } = null!;

    [Stored]
    public RoleIconMiniSpriteSelector RoleIconMiniAtlas { get; set; } = null!;

    [Stored]
    public TextElement DeckNameText { get; set; } = null!;

    [Stored]
    public TextElement QuestName { get; set; } = null!;

    [Stored]
    public TextElement SearchText { get; set; } = null!;

    [Stored]
    public UIElement QuestInfoPanel { get; set; } = null!;

    [Stored]
    public UIElement EmptyInfoPanelElement { get; set; } = null!;

    /// <summary>They fill the room of an empty list.</summary>
    [Stored]
    public BannersPlacePresenter[] BannersPlaces { get; set; } = [];

    [Stored]
    public TutorialNavigator TutorialNavigator { get; set; } = null!;

    public override bool IsMiniHeader => true;

    public override bool HasFooter => Args.HasFooter;

    public override bool CanGlobalBackIfEmptySceneStack => true;

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        (DeckRoleTypeIcon.Sprite, DeckNameText.Text) = (RoleIconMiniAtlas.GetSprite(LobbySelection.Deck.RoleType), LobbySelection.Deck.Name);

        if (!(isShowingOther && options.HasFlag(NavigationOptions.NavigateBack)))
        {
            model.StartListen();
        }

        return base.Enter(options);
    }

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (LobbyLesson.IsDue && model.Quest.Value is { } quest)
        {
            // Until the list is there, the player may open a search.
            lesson.Disposable = Observable.EveryUpdate().FirstAsync(_ => !model.IsConnecting.Value && CanUserInput.Value && Navigation.CurrentScene.Value == this)
                .SelectMany(_ => LobbyLesson.GiveAsync(TutorialNavigator, () => MultiPlayLesson.LeaveAsync(quest), ["目前顯示的是正在募集這項任務的\n玩家", "要自己募集的時候，\n就創建房間吧"], (1, VerticalAlignment.Top)))
                .SelectMany(_ => model.CreateLobbyAsync(isTutorial: true))
                .Subscribe();
        }
    }

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        // The list stays as it is behind a screen that the player only looks at, and behind their decks.
        isShowingOther = options.HasFlag(NavigationOptions.WaitResult) || isShowingDecks;
        if (!isShowingOther)
        {
            model.EndListen();
        }

        return base.Leave(options);
    }

    /// <summary>After a room there is no screen to go back to.</summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType) =>
        Args.ResourceCleaner is not null && model.Quest.Value is { } quest ? MultiPlayLesson.LeaveAsync(quest) : base.GlobalBack(backType);

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            model.Reset(Args);
        }
    }

    protected override void InitializeCore()
    {
        var isEmpty = model.LobbyGroups.ObserveCountChanged(true).CombineLatest(model.IsConnecting, static (count, isConnecting) => count == 0 && !isConnecting);
        TutorialNavigator.Initialize(Unit.Default);
        LobbyGroupList.Initialize(model.LobbyGroups, SceneShared);
        new CompositeDisposable(
            model,
            lesson,
            LobbyCreatingButton.SubscribeClick(CanUserInput, () => model.CreateLobbyAsync(isTutorial: false)),
            RefreshButton.SubscribeTap(CanUserInput, model.StartListen),
            SearchButton.SubscribeClick(CanUserInput, model.SearchAsync),
            QuestDetailButton.SubscribeClick(CanUserInput, model.ShowAndChangeQuestDetailAsync),
            DeckChangeButton.SubscribeClick(CanUserInput, () => Observable.Defer(() =>
            {
                isShowingDecks = true;
                return model.ChangeDeckAsync();
            }).Ensure(() => isShowingDecks = false)),
            model.IsConnecting.Subscribe(isConnecting =>
                LobbyCreatingButton.Interactable = RefreshButton.Interactable = QuestDetailButton.Interactable = DeckChangeButton.Interactable = !isConnecting),
            model.PasswordForSearch.SubscribeToText(SearchText, static password => password.Length > 0 ? password : Term.Shared.All.GetTerm()),
            model.Quest.Subscribe(ShowQuest),
            isEmpty.SubscribeToShow(EmptyInfoPanelElement)).AddTo(LifetimeDisposables);
        foreach (var (index, place) in BannersPlaces.Index())
        {
            place.Open($"{SceneName}_{index + 1}", SceneShared);
            isEmpty.Subscribe(shows => place.DisableShowing.Value = !shows).AddTo(LifetimeDisposables);
        }
    }

    private void ShowQuest(IBattleQuestMasterResponse? quest)
    {
        QuestName.Text = quest?.Name ?? "";
        QuestInfoPanel.Show(quest is not null);
        SearchButton.Show(quest is not null);
        EmptyInfoPanelElement.GetComponent<ListEmptyPanelPresenter>()!.SetDescription(
            quest is null ? "現在沒有人在這裡募集隊友。\n自己創建一間吧！" : "沒有找到房間。\n自己創建一間吧！");
    }
}
