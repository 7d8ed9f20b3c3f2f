using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Quorin.Areas.Lobby.Scripts;
using Solvane.Quorin.Areas.Lobby.Scripts.Creating;
using Solvane.Quorin.Areas.Quest.Presenters.Joining;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.Joining;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Share.HubResponses.Lobby;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>Running battles that have a place for the player's role.</summary>
public abstract class QuestRoomListSceneBase(QuestStartType startType) : QuestSceneBase<QuestRoomListSceneArgs>
{
    private readonly LobbyDisplayMemberCache displayCache = new();

    /// <summary>The deck for which the list was fetched.</summary>
    private (RoleType, int) listed;

    /// <summary>Where the choice of a quest for the player's own room begins: at that of the last one chosen.</summary>
    private QuestDifficulty difficulty;

    [Stored]
    public QuestRoomListPresenter QuestLoomList { get; set; } = null!;

    [Stored]
    public Button RefreshButton { get; set; } = null!;

    [Stored]
    public Button LobbyCreatingButton { get; set; } = null!;

    [Stored]
    public Button DeckChangeButton { get; set; } = null!;

    [Stored]
    public ImageElement CurrentRoleIcon { get; set; } = null!;

    [Stored]
    public TextElement CurrentDeckName { get; set; } = null!;

    [Stored]
    public RoleIconMiniSpriteSelector RoleIconMiniAtlas { get; set; } = null!;

    [Stored]
    public UIElement NoAvailableQuestElement { get; set; } = null!;

    protected ReactiveCollection<QuestRoom> Rooms { get; } = [];

    protected static PlayerDeck Deck => ApplicationContext.Current.User.DeckManager.CurrentDeck.Value;

    protected abstract IObservable<LobbyRoomResponse[]> FetchRoomsAsync(RoleType role);

    protected abstract IObservable<Unit> ChangeDeckAsync();

    /// <summary>Who comes back finds the list as it was, unless they have changed their deck.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        arrival == Arrival.Anew || listed != (Deck.RoleType, Deck.DeckId) ? RefreshAsync() : Observable.ReturnUnit();

    protected override void Fill(Arrival arrival)
    {
        difficulty = arrival == Arrival.Anew ? Args.Difficulty : difficulty;
        (CurrentRoleIcon.Sprite, CurrentDeckName.Text) = (RoleIconMiniAtlas.GetSprite(Deck.RoleType), Deck.Name);
    }

    protected override void InitializeCore()
    {
        QuestLoomList.Initialize(Rooms, SceneShared);
        Rooms.SubscribeToEmptyNotice(NoAvailableQuestElement).AddTo(LifetimeDisposables);
        BindClick(RefreshButton, RefreshAsync);
        BindClick(LobbyCreatingButton, CreateLobbyAsync);
        BindClick(DeckChangeButton, ChangeDeckAsync);
    }

    private IObservable<Unit> RefreshAsync() => FetchRoomsAsync(Deck.RoleType).SelectMany(rooms => displayCache.FetchAsync(rooms, isRefreshPlayers: false).Do(_ =>
    {
        listed = (Deck.RoleType, Deck.DeckId);
        Rooms.Refill(rooms.Select(room => new QuestRoom(room, displayCache, startType)));
    }));

    private IObservable<Unit> CreateLobbyAsync() =>
        CommonQuestSelectionScene.ChooseAsync(0, difficulty, isGrowable: true, chosen =>
        {
            difficulty = chosen.Master.Difficulty;
            return LobbyCreating.CreateFromPopupAsync(chosen.Master);
        });
}

/// <summary>The battles of friends and guild mates. Joining them is free.</summary>
public sealed class QuestFriendJoiningScene() : QuestRoomListSceneBase(QuestStartType.FromFriendJoining)
{
    [Stored]
    public Button GuildPromptButton { get; set; } = null!;

    /// <summary>They fill the room of an empty list.</summary>
    [Stored]
    public BannersPlacePresenter[] BannersPlaces { get; set; } = [];

    protected override IObservable<LobbyRoomResponse[]> FetchRoomsAsync(RoleType role) =>
        (GuildModel.Instance().GuildStatus.Value is null ? GuildModel.Instance().Initialize(withUnion: false) : Observable.ReturnUnit())
        .SelectMany(_ => new SolvaneClient().Quest.GetFriendMatchingAsync(role, ""));

    protected override IObservable<Unit> ChangeDeckAsync() =>
        Navigation.NavigateAsync(new LobbyRoleSelectionSceneArgs(DeckTabType.Character, (Deck.RoleType, Deck.DeckId), [], static _ => Observable.ReturnUnit()));

    protected override void InitializeCore()
    {
        base.InitializeCore();
        GuildPromptModel.IsAloneAsObservable().SubscribeToShow(GuildPromptButton).AddTo(LifetimeDisposables);
        BindClick(GuildPromptButton, static () => GuildPromptModel.Open(isAuto: false));
        foreach (var (index, place) in BannersPlaces.Index())
        {
            place.Open($"{SceneName}_{index + 1}", SceneShared);
            Rooms.ObserveCountChanged(true).Subscribe(count => place.DisableShowing.Value = count > 0).AddTo(LifetimeDisposables);
        }
    }
}

/// <summary>Anybody's battles that suit the player, for half the stamina.</summary>
public sealed class QuestRecommendedMatchingScene() : QuestRoomListSceneBase(QuestStartType.FromRandomMatching)
{
    protected override IObservable<LobbyRoomResponse[]> FetchRoomsAsync(RoleType role) => new SolvaneClient().Quest.GetRecommendedMatchingAsync(role);

    protected override IObservable<Unit> ChangeDeckAsync() =>
        Navigation.NavigateWithWaitResultAsync<object?>(new DeckSelectSceneArgs(Deck.RoleType, (Deck.RoleType, Deck.DeckId)), keepCurrentScene: false).ToUnit();
}
