using Solvane.Quorin.Areas.Battle.Scenes;
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.HubResponses.LoadBalancer;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>One way into a quest battle: joins it on the server, then leads to its scene in place of all others.</summary>
public abstract class QuestBattleStarterBase
{
    public static readonly TimeSpan ConnectTimeout = TimeSpan.FromSeconds(30);

    /// <summary>Gives true when the battle's scene is coming, false when the player stays where they are.</summary>
    public virtual IObservable<bool> StartQuest(LoadingDisplay? loadingDisplay) => Observable
        .Defer(() =>
        {
            BattleField.Clear();
            return JoinAsync(loadingDisplay).DefaultIfEmpty(new QuestBattleJoinResult());
        })
        .SelectMany(result => result.IsSuccess ? EnterAsync(result, loadingDisplay) : Observable.Return(false).Do(static _ => BattleField.Clear()))
        .Do(static _ => { }, static _ => BattleField.Clear());

    protected static IObservable<Unit> NavigateBattleAsync(LoadingDisplay loadingDisplay, QuestBattleField field) => NavigationService.Current
        .ForceNavigateWithUnloadSelfAsync(new EmptySceneArgs { ActualSceneArgs = new QuestBattleSceneArgs(field, loadingDisplay), UnloadAllScene = true });

    /// <summary>Makes a field on a battle server the running one, and gives its hub.</summary>
    protected static IQuestBattleFieldService Open(BattleEngineChannel channel, LobbyRoomInfo? roomInfo = null)
    {
        var field = QuestBattleField.Create(new QuestBattleServiceInvoker(channel));
        field.RoomInfo = roomInfo;
        return field.ServiceInvoker.QuestBattleField;
    }

    protected static BattleEngineChannel ChannelTo(PhotonEndPointInfo endPoint) => new(endPoint.Address, endPoint.Port);

    protected static IObservable<T> InTime<T>(IObservable<T> call) => call.Timeout(ConnectTimeout.TotalSeconds);

    /// <summary>Gives one result, or none when a call on the way was refused. When it is a success, the field which it has opened is the running one.</summary>
    protected abstract IObservable<QuestBattleJoinResult> JoinAsync(LoadingDisplay? display);

    /// <summary>Enters a battle's chat room, with a client that belongs to the running field from the start.</summary>
    protected virtual IObservable<ChatRoomClient> CreateChatRoomClientAsync(ChatRoomId chatRoomId)
    {
        var client = new ChatRoomClient(StampEffectType.Show | StampEffectType.Tapped);
        QuestBattleField.Current!.RegisterLifetimeDisposable(client);
        return client.SwitchRoomAsync(chatRoomId, withMember: false, forceLatest: false).Select(_ => client);
    }

    /// <summary>The result of a join that the server has accepted.</summary>
    protected IObservable<QuestBattleJoinResult> JoinedAsync(QuestBattleJoinResultResponse reply, bool requireJoinSync) =>
        CreateChatRoomClientAsync(reply.ChatRoomId).Select(chat => new QuestBattleJoinResult
        {
            IsSuccess = true,
            QuestRoomId = reply.JoinResponse.Field.BattleFieldId,
            ChatRoomClient = chat,
            RequireJoinSync = requireJoinSync,
            JoinResponse = reply.JoinResponse,
        });

    private static IObservable<bool> EnterAsync(QuestBattleJoinResult result, LoadingDisplay? loadingDisplay)
    {
        var field = QuestBattleField.Current!;
        field.OnAfterStart(result);
        var display = loadingDisplay ?? LoadingDisplay.GetSceneChange();
        return display.Show().SelectMany(_ => NavigateBattleAsync(display, field)).Select(static _ => true);
    }
}
