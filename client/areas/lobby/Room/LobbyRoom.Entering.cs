using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts.ChatPanel;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.HubRequests.Lobby;
using Solvane.Share.HubResponses.Lobby;

namespace Solvane.Quorin.Areas.Lobby.Scripts.Room;

// The ways into a room, and the stream that follows it.
public sealed partial class LobbyRoom
{
    /// <summary>Joins a room with a deck and opens its screen. Otherwise the player has been told why not.</summary>
    /// <param name="questId">The room's quest.</param>
    /// <param name="difficulty">Its difficulty.</param>
    /// <param name="deck">The player's.</param>
    /// <param name="roomId">The room.</param>
    /// <param name="password">Empty for a room without.</param>
    /// <param name="position">The place that was offered.</param>
    /// <param name="isTyped">The player has just typed the password for this room.</param>
    public static IObservable<LobbyJoinResult> EnterAsync(
        int questId, QuestDifficulty difficulty, PlayerDeck deck, string roomId, string password, PlayerPosition position, bool isTyped = false) => Observable.Defer(() =>
    {
        var room = new LobbyRoom(questId, difficulty, returningFromBattle: false) { isPasswordTyped = isTyped };
        var (power, recommended, rank) = Measure(deck);
        var request = new JoinRoomRequest
        {
            RoomId = roomId,
            Password = password,
            PlayerPosition = position,
            Role = deck.RoleType,
            JobId = deck.Job.JobId,
            DeckId = deck.DeckId,
            CurrentDeckPower = power,
            RecommendedDeckPower = recommended,
            Rank = rank,
        };
        return room.JoinAsync(request).SelectMany(result => result == LobbyJoinResult.Success
            ? room.OpenAsync().Select(_ => result)
            : Observable.Return(result).Do(_ => room.Dispose()));
    });

    /// <summary>The way back from a battle. Gives none when the room is gone, its quest, or the player's seat in it.</summary>
    /// <param name="questId">The room's quest.</param>
    /// <param name="difficulty">Its difficulty.</param>
    /// <param name="roomId">The room.</param>
    /// <param name="unlocked">The quest that the battle has opened.</param>
    /// <param name="display">Covers the way.</param>
    public static IObservable<SceneArgsBase?> ReturnAsync(int questId, QuestDifficulty difficulty, string roomId, IBattleQuestMasterResponse? unlocked, LoadingDisplay display)
    {
        if (!QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty.ContainsKey((questId, difficulty)))
        {
            return Observable.Return<SceneArgsBase?>(null);
        }

        var room = new LobbyRoom(questId, difficulty, returningFromBattle: true);
        return room.TryFetchAndUpdateRoomAsync(roomId)
            .SelectMany(isThere => isThere ? room.ReturnFromBattleAsync(unlocked) : room.TellLossAsync())
            .DefaultIfEmpty()
            .Select(_ => room is { IsAlive: true, Myself: not null })
            .Catch((Exception error) => Logged(error, false))
            .SelectMany(isSeated => isSeated
                ? Observable.Return<SceneArgsBase?>(new LobbyRoomSceneArgs(room, display))
                : Observable.Return<SceneArgsBase?>(null).Do(_ => room.Dispose()));
    }

    /// <summary>What requests say of a deck and its player.</summary>
    public static (int Power, int RecommendedPower, int Rank) Measure(PlayerDeck deck)
    {
        var user = ApplicationContext.Current.User;
        var recommended = Array.Find(user.DeckManager.GetDecks(deck.RoleType), static other => other.IsRecommendDeck) ?? deck;
        return (deck.TotalParameter, recommended.TotalParameter, user.UserStatusInfo.Level.Value);
    }

    /// <summary>Never fails: a refusal is shown, and then given.</summary>
    public IObservable<LobbyCreateResult> CreateLobbyAsync(CreateRoomRequest request) => LoadingDisplay.GetDefault(immediately: false)
        .During(() => PrepareAsync()
            .SelectMany(static _ => ChatContext.Instance.CreateGroup("", 0, ChatRoomFlags.HiddenInLists, [Uid]))
            .SelectMany(chatRoomId =>
            {
                request.ChatRoomId = chatRoomId;
                return Hub.CreateRoomAsync(request);
            })
            .SelectMany(reply => reply.ResultCode == LobbyCreateResult.Success
                ? TryFetchAndUpdateRoomAsync(reply.Room.RoomId).Select(static isThere => isThere ? LobbyCreateResult.Success : LobbyCreateResult.UnknownError)
                : Observable.Return(reply.ResultCode))
            .Catch((Exception error) => Logged(error, LobbyCreateResult.UnknownError)))
        .SelectMany(result => result == LobbyCreateResult.Success
            ? Observable.Return(result)
            : Navigation.TellAsync(Term.Quest.LobbyCreationErrorTitle, Term.Quest.LobbyCreationErrorText).Select(_ => result))

        // A refusal in the server's own words has been shown already.
        .DefaultIfEmpty(LobbyCreateResult.UnknownError);

    /// <inheritdoc cref="CreateLobbyAsync"/>
    public IObservable<LobbyJoinResult> JoinAsync(JoinRoomRequest request) => PrepareAsync()
        .SelectMany(_ => Hub.JoinRoomAsync(request))
        .SelectMany(reply => reply.ResultCode != LobbyJoinResult.MemberInBattle ? OnRecieveResponseAsync(reply) : Navigation
            .ShowOkCancelPopUpAsync(Term.Quest.LobbyJoiningTitle.GetTerm(), Term.Quest.LobbyAlreadyIsInBattleText.GetTerm())
            .Do(isForced => request.IsForceJoining = isForced)
            .SelectMany(isForced => isForced ? Hub.JoinRoomAsync(request).SelectMany(OnRecieveResponseAsync) : Observable.Return(LobbyJoinResult.JoinFailed)))
        .Catch((Exception error) => Logged(error, LobbyJoinResult.JoinFailed).SelectMany(RefuseAsync))
        .DefaultIfEmpty(LobbyJoinResult.JoinFailed);

    /// <summary>After a lost connection the chat, which every room needs, may be back later than the rooms.</summary>
    public IObservable<Unit> WaitRegisterClientAsync() => Observable.Defer(LobbyChannel.WaitConnectComplete).SelectMany(static _ => ChatContext.Instance.WhenConnected());

    /// <summary>Follows a room from now on. Gives true when it has been taken over, false when it is gone or the player isn't in it.</summary>
    public IObservable<bool> TryFetchAndUpdateRoomAsync(string roomId) => WaitRegisterClientAsync().SelectMany(_ => TryFetchAndUpdateRoomCoreAsync(roomId));

    public IObservable<Unit> UpdateMemberStateAsync(LobbyPlayerStatus state) => IsAlive ? Hub.ChangeStateAsync(RoomId, state).ToUnit() : Observable.ReturnUnit();

    /// <summary>The player sees the room's screen.</summary>
    public void CompletePreparation()
    {
        if (hasLeft)
        {
            // They have read that it has ended while the screen was still on its way.
            LeaveCore();
            return;
        }

        isInPreparation = false;
        ChatMessageLogState.Ready();
        Run(UpdateMemberStateAsync(LobbyPlayerStatus.Preparing));
    }

    private static IObservable<T> Logged<T>(Exception error, T result)
    {
        logger.Exception(error);
        return Observable.Return(result);
    }

    /// <summary>The screen of an earlier room must not be shown again.</summary>
    private IObservable<Unit> PrepareAsync() => WaitRegisterClientAsync().SelectMany(static _ => Navigation.UnloadAsync([SceneNames.LobbyRoom]));

    private IObservable<LobbyJoinResult> OnRecieveResponseAsync(LobbyRoomJoinResponse reply) => reply.ResultCode != LobbyJoinResult.Success
        ? RefuseAsync(reply.ResultCode)
        : TryFetchAndUpdateRoomAsync(reply.Room.RoomId).SelectMany(isThere => !isThere
            ? RefuseAsync(LobbyJoinResult.RoomFetchFailed)
            : Observable.Return(IsAlive ? LobbyJoinResult.Success : LobbyJoinResult.JoinFailed));

    /// <summary>While the party fought, the room was broken up, or the player has lost their seat in it.</summary>
    private IObservable<Unit> TellLossAsync() => Hub.ChangeStateAsync(RoomId, LobbyPlayerStatus.Entering)
        .SelectMany(result => RefuseAsync(result == LobbyChangeMemberStateResult.RoomNotFound ? LobbyJoinResult.RoomFetchFailed : LobbyJoinResult.JoinFailed))
        .ToUnit();

    private IObservable<LobbyJoinResult> RefuseAsync(LobbyJoinResult result)
    {
        notificationSubscription.Disposable = null;
        return result == LobbyJoinResult.PasswordRequired && isPasswordTyped
            ? Navigation.TellAsync(Term.Quest.LobbyCheckPasswordPopupTitle, Term.Quest.LobbyCheckPasswordPopupMiss).Select(_ => result)
            : Navigation.TellAsync(Term.Quest.LobbyJoiningErrorTitle, result switch
        {
            LobbyJoinResult.RoomFetchFailed => Term.Quest.LobbyAlreadyBrokenText,
            LobbyJoinResult.RoomFull => Term.Quest.LobbyAlreadyFullMemberText,
            LobbyJoinResult.SlotTaken => Term.Quest.LobbyAlreadyOtherJoiningText,
            LobbyJoinResult.QuestProgressShort => Term.Quest.LobbyUnopenedQuestJoiningText,
            LobbyJoinResult.RoleMismatch => Term.Quest.LobbyInvalidateRoleJoiningText,
            _ => Term.Quest.LobbyJoiningErrorText,
        }).Select(_ => result);
    }

    /// <summary>What comes while the first record is taken over waits for that, so that nothing older overwrites it.</summary>
    private IObservable<bool> TryFetchAndUpdateRoomCoreAsync(string roomId)
    {
        RoomId = roomId;
        var notices = Observable.Using(() => Hub.GetRoomAsObservable(roomId), static stream => stream.AsObservable(observeOnMainThread: true)).Replay();
        var following = new CompositeDisposable(notices.Connect());
        notificationSubscription.Disposable = following;
        var read = Observable.Using(InFlight.Track, _ => notices.FirstOrDefaultAsync(static notice => notice.Operation == RoomOperation.Read));
        return read.SelectMany(first => first?.Room is not { } room
            ? Observable.Return(false)
            : ChatContext.Instance.GetRoom(ChatRoomId.Value = room.ChatRoomId)
                .SelectMany(_ => ChatRoomClient.SwitchRoomAsync(room.ChatRoomId, withMember: false, forceLatest: false))
                .SelectMany(_ => Observable.FromRoutine(() => UpdateRoomYield(room)))
                .Do(_ => Follow(notices, following))
                .Select(static _ => true));
    }

    private void Follow(IObservable<LobbyRoomNotification> notices, CompositeDisposable following)
    {
        var update = new SerialDisposable().AddTo(following);
        var battle = new SerialDisposable().AddTo(following);
        LobbyChannel.RegisterDisconnectedAction(OnDisconnected).AddTo(following);
        notices.Subscribe(Take, _ => OnDisconnected()).AddTo(following);

        void Take(LobbyRoomNotification notice)
        {
            switch (notice.Operation)
            {
                case RoomOperation.Update when notice.Room.KickedUsers.Contains(Uid):
                    OnDisconnected();
                    break;
                case RoomOperation.Update when !isQuestStart:
                    update.Disposable = Observable.FromRoutine(() => UpdateRoomYield(notice.Room)).Subscribe(_ => onAfterChanged.OnNext(this), static error => logger.Exception(error));
                    break;
                case RoomOperation.Delete:
                    End(Term.Quest.LobbyBreakUpPopupTitle, new(Term.Quest.LobbyBrokenUpPopupToAreaMapText, Term.Quest.LobbyBrokenUpPopupText, Term.Quest.LobbyBrokenUpPopupToHomeText));
                    break;
                case RoomOperation.GoToBattle when notice.OperatorUid != Uid:
                    battle.Disposable = JoinBattleAsync(notice).Subscribe(static _ => { }, static error => logger.Exception(error));
                    break;
            }
        }
    }
}
