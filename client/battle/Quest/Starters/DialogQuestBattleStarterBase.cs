/*
 * Adds what a start by the player needs: error dialogs, join requests and the making of a new
 * battle. StartQuest wraps the base stream and turns an exception into a dialog followed by false.
 * Derived starters hand CreateAsync an endpoint and a partly filled request; it opens the field,
 * completes the request, makes the chat room and then asks the hub for the battle. A refusal in
 * the server's reply is no exception and goes through RefusedAsync.
 */
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>A start that the player has asked for, and so is told about when it fails.</summary>
public abstract class DialogQuestBattleStarterBase : QuestBattleStarterBase
{
    private static readonly Logger logger = new(nameof(DialogQuestBattleStarterBase));

    protected static INavigationService Navigation => NavigationService.Current;

    public override IObservable<bool> StartQuest(LoadingDisplay? loadingDisplay) => base.StartQuest(loadingDisplay).Catch((Exception error) =>
    {
        // Subscribed on its own, so the dialog doesn't wait until the display has gone.
        loadingDisplay?.Hide().Subscribe();
        // A timeout gets its own message and no log entry; other errors are logged and shown by
        // code.
        if (error is TimeoutException)
        {
            return Navigation.ShowCriticalErrorAsync(Term.Shared.Error.GetTerm(), Term.Shared.UnaveilableErrorTitle.GetTerm()).Select(static _ => false);
        }

        logger.Exception(error);
        return Navigation.ShowCriticalErrorAsync(UnknownErrorCode.DialogQuestBattleStarterBase).Select(static _ => false);
    });

    protected static QuestBattleJoinRequest RequestFor(uint uid, RoleType role, int deckId, QuestStartType startType, PlayerPosition position, int? boostItemId) => new()
    {
        Uid = uid,
        RoleType = role,
        DeckId = deckId,
        QuestStartType = startType,
        RequestPosition = position,
        BoostItemId = boostItemId,
        IsAuto = QuestBattleUser.IsAuto,
    };

    /// <inheritdoc cref="BattleEntrance.RefusedAsync"/>
    protected static IObservable<QuestBattleJoinResult> RefusedAsync(ErrorMessageHubResponse message, LoadingDisplay? display, Func<IObservable<Unit>>? show = null) =>
        BattleEntrance.RefusedAsync(message, display, show).Select(static _ => new QuestBattleJoinResult());

    /// <summary>Has a new battle made for the request's players, with a chat room of their own.</summary>
    protected IObservable<QuestBattleJoinResult> CreateAsync(
        string endPoint, QuestBattleCreateRequest request, LoadingDisplay? display, LobbyRoomInfo? roomInfo = null, BattleFieldDebugOptions? debugOptions = null)
    {
        // Comes before the chat steps, because CreateChatRoomClientAsync registers its client with
        // the running field.
        var hub = Open(new BattleEngineChannel(endPoint), roomInfo);
        request.HostUid = ApplicationContext.Current.Uid;
        request.BattleSpeedType = QuestBattleUser.BattleSpeedType;
        // People displace CPU players: with CPUs at the first, second and third position and a
        // person at the second, the first and third remain. ExceptBy also keeps just the first of
        // several CPUs that share a position.
        request.CpuPlayers = [.. request.CpuPlayers.ExceptBy(request.JoinRequests.Select(static person => person.RequestPosition), static cpu => cpu.RequestPosition)];
        // Each step waits for the one before. The room id is written into the request while the
        // chat client is made, so the battle must be created after that. The last line puts the
        // maintenance flag on successes and refusals alike.
        return
            from _ in ChatContext.Instance.WhenConnected()
            from roomId in ChatContext.Instance.CreateGroup("", 0, ChatRoomFlags.HiddenInLists, [.. request.JoinRequests.Select(static person => person.Uid)])
            from chat in CreateChatRoomClientAsync(request.ChatRoomId = roomId)
            from reply in BattleEntrance.InTime(debugOptions is null ? hub.CreateBattleFieldAsync(request) : hub.CreateDebugFieldAsync(request, debugOptions))
            from result in reply.IsSuccess
                ? Observable.Return(new QuestBattleJoinResult { IsSuccess = true, QuestRoomId = reply.BattleFieldId, ChatRoomClient = chat, JoinResponse = reply.JoinResponse })
                : RefusedAsync(reply.ErrorMessage, display)
            select result with { IsMaintenanceCommingSoon = reply.IsMaintenanceCommingSoon };
    }
}
