using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Quorin.Areas.Lobby.Scripts.Creating;
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.HubResponses.Lobby;

namespace Solvane.Quorin.Areas.Lobby.Scripts.Selection;

/// <summary>The rooms of a quest, or those announced in a chat room. Listed ones are kept up; new ones come with the next start.</summary>
public sealed class LobbySelection : DisposableLogicBase
{
    public const int MaxListCount = 5;

    private static readonly Logger logger = new(nameof(LobbySelection));

    private readonly SerialDisposable listChangeSubscription = new();
    private bool isApFree;
    private bool isFromEventQuestList;

    public LobbySelection() => listChangeSubscription.AddTo(LifetimeDisposables);

    public ReactiveCollection<LobbyListElementGroup> LobbyGroups { get; } = [];

    /// <summary>None for the rooms of a chat room.</summary>
    public ReactiveProperty<IBattleQuestMasterResponse?> Quest { get; } = new();

    public ChatRoomInfo? ChatRoomInfo { get; private set; }

    public ReactiveProperty<string> PasswordForSearch { get; } = new("");

    /// <summary>The list has been asked for, and isn't there yet.</summary>
    public ReactiveProperty<bool> IsConnecting { get; } = new();

    public LobbyDisplayMemberCache DisplayCache { get; } = new();

    public static PlayerDeck Deck => ApplicationContext.Current.User.DeckManager.CurrentDeck.Value;

    private static INavigationService Navigation => NavigationService.Current;

    /// <summary>Those that are announced in the chat room by now.</summary>
    private string[] CalledRoomIds => ChatContext.Instance.ChatRooms.GetValueOrDefault(ChatRoomInfo!.RoomId)?.LobbyRoomIds.Value ?? ChatRoomInfo.LobbyRoomIds;

    public void Reset(LobbySelectionSceneArgs args)
    {
        (ChatRoomInfo, isApFree, isFromEventQuestList, PasswordForSearch.Value) = (args.ChatRoomInfo, args.IsApFree, args.IsFromEventQuestList, "");
        Quest.Value = args.ByRoomIds ? null : QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty[(args.QuestId, args.Difficulty)];
        LobbyGroups.Clear();
        DisplayCache.Clear();
    }

    /// <summary>Replaces the running stream. After a failure the list stays as it is until the next start.</summary>
    public void StartListen()
    {
        EndListen();
        IsConnecting.Value = true;
        var hub = new SolvaneClient().LobbySelectionHub;
        var stream = Observable.Using(
            () => Quest.Value is { } quest
                ? hub.GetRoomsAsObservable2(quest.QuestId, quest.Difficulty, Deck.RoleType, PasswordForSearch.Value, MaxListCount)
                : hub.GetRoomsByRoomIdsAsObservable2(CalledRoomIds),
            static call => call.AsObservable(observeOnMainThread: true)).Replay();
        listChangeSubscription.Disposable = new CompositeDisposable(
            Observable.Using(InFlight.Track, _ => stream.Take(1))
                .SelectMany(first => UpdateListAsync(first.NotificationGroupList))
                .LastOrDefaultAsync()
                .Do(_ => IsConnecting.Value = false, _ => IsConnecting.Value = false)
                .SelectMany(_ => stream.Skip(1).GroupBy(static change => change.Notification.RoomId, static change => change.Notification))
                .SelectMany(changes => changes.Select(UpdateStatusAsync).Switch())
                .Subscribe(static _ => { }, static error => logger.Verbose(error)),
            stream.Connect());
    }

    public void EndListen() => listChangeSubscription.Disposable = null;

    public IObservable<Unit> SearchAsync() => Navigation.PopupAsync<string?>(new LobbySearchPopupSceneArgs(PasswordForSearch.Value)).Do(password =>
    {
        if (password is not null && password != PasswordForSearch.Value)
        {
            PasswordForSearch.Value = password;
            StartListen();
        }
    }).ToUnit();

    public IObservable<Unit> ShowAndChangeQuestDetailAsync()
    {
        var quest = Quest.Value!;
        return Navigation.PopupAsync<bool>(new LobbyQuestContentPopupSceneArgs(quest.QuestId, quest.Difficulty, null, isQuestChangable: true, isApFree, isFromEventQuestList))
            .SelectMany(wantsAnother => !wantsAnother ? Observable.ReturnUnit() : CommonQuestSelectionScene.ChooseAsync(quest.QuestId, quest.Difficulty, isGrowable: true, chosen =>
            {
                if ((chosen.Master.QuestId, chosen.Master.Difficulty) != (quest.QuestId, quest.Difficulty))
                {
                    (Quest.Value, isApFree, isFromEventQuestList) = (chosen.Master, chosen.IsApfree, chosen.IsFromEventQuestList);
                    StartListen();
                }

                return Observable.ReturnUnit();
            }));
    }

    /// <summary>Another deck may find other rooms.</summary>
    public IObservable<Unit> ChangeDeckAsync() => Navigation.NavigateAsync(new LobbyRoleSelectionSceneArgs(
        DeckTabType.Character,
        (Deck.RoleType, Deck.DeckId),
        [.. QuestRoleLimitation.Roles.Where(role => Quest.Value is { } quest && !new QuestRoleLimitation(quest).CanJoin(role))],
        _ => Observable.ReturnUnit().Do(_ => StartListen())));

    public IObservable<Unit> CreateLobbyAsync(bool isTutorial) => Quest.Value is { } quest
        ? LobbyCreating.CreateFromPopupAsync(quest, isTutorial)
        : LobbyCreating.CreateQuestLobbyFromChatRoom(ChatRoomInfo!.Name, ChatRoomInfo.RoomId);

    /// <summary>A password that was searched for needn't be typed again. Only the server knows whether it is right.</summary>
    public IObservable<Unit> JoinAsync(LobbyListElement element)
    {
        return IsConnecting.Value ? Observable.ReturnUnit()
            : PasswordForSearch.Value.Length > 0 || !element.HasPassword.Value ? Join(PasswordForSearch.Value, isTyped: false)
            : Navigation.PopupAsync<string?>(new LobbyPasswordCheckPopupSceneArgs()).SelectMany(password => string.IsNullOrEmpty(password) ? Observable.ReturnUnit() : Join(password, isTyped: true));

        IObservable<Unit> Join(string password, bool isTyped) => LobbyRoom
            .EnterAsync(element.Quest.Value.QuestId, element.Quest.Value.Difficulty, Deck, element.RoomId, password, PlayerPosition.Any, isTyped)
            .Do(result =>
            {
                if (result != LobbyJoinResult.Success && !(isTyped && result == LobbyJoinResult.PasswordRequired))
                {
                    StartListen();
                }
            })
            .ToUnit();
    }

    /// <summary>A face that can't be had doesn't hold up the list.</summary>
    private static IObservable<Unit> LoadFaceAsync(LobbyMember member) => member.Face.Take(1).ToUnit().Catch(static (Exception error) =>
    {
        logger.Exception(error);
        return Observable.ReturnUnit();
    });

    private IObservable<Unit> UpdateListAsync(LobbyRoomNotificationGroup[] records)
    {
        var groups = Array.ConvertAll(records, record => new LobbyListElementGroup(record, this));
        return DisplayCache.FetchAsync([.. records.SelectMany(static record => record.Rooms)], isRefreshPlayers: false)
            .SelectMany(_ => groups.Select(static group => group.UpdateMembersAsync()).Merge().LastOrDefaultAsync())
            .SelectMany(_ => Observable.WhenAll(groups.SelectMany(static group => group.Elements).SelectMany(static room => room.Members.Values).Select(LoadFaceAsync)))
            .Do(_ => LobbyGroups.Refill(groups));
    }

    /// <summary>A room that can't be updated doesn't stop the others.</summary>
    private IObservable<Unit> UpdateStatusAsync(LobbyRoomNotification change)
    {
        var element = LobbyGroups.SelectMany(static group => group.Elements).FirstOrDefault(element => element.RoomId == change.RoomId);
        if (change.Operation == RoomOperation.Delete)
        {
            element?.OnBrokenUp();
        }

        return element is null || change.Operation != RoomOperation.Update
            ? Observable.Empty<Unit>()
            : element.UpdateMembersAsync(change.Room).Do(static _ => { }, static error => logger.Exception(error)).Catch(Observable.Empty<Unit>());
    }
}
