using Solvane.Quorin.Areas.Battle.Scenes;
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.HubResponses.LoadBalancer;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>One way into a quest battle: joins it on the server, then leads to its scene in place of all others.</summary>
public abstract class QuestBattleStarterBase
{
    /// <summary>Gives true when the battle's scene is coming, false when the player stays where they are.</summary>
    public virtual IObservable<bool> StartQuest(LoadingDisplay? loadingDisplay) => BattleEntrance.StartAsync(
        () => JoinAsync(loadingDisplay).DefaultIfEmpty(new QuestBattleJoinResult()).Select(SolvaneSceneArgsBase? (result) =>
        {
            if (!result.IsSuccess)
            {
                return null;
            }

            var field = QuestBattleField.Current!;
            field.OnAfterStart(result);
            return new QuestBattleSceneArgs(field, loadingDisplay);
        }),
        BattleEntrance.EnterAloneAsync);

    /// <summary>Makes a field on a battle server the running one, and gives its hub.</summary>
    protected static IQuestBattleFieldService Open(BattleEngineChannel channel, LobbyRoomInfo? roomInfo = null)
    {
        var field = QuestBattleField.Create(new QuestBattleServiceInvoker(channel));
        field.RoomInfo = roomInfo;
        return field.ServiceInvoker.QuestBattleField;
    }

    protected static BattleEngineChannel ChannelTo(PhotonEndPointInfo endPoint) => new(endPoint.Address, endPoint.Port);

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
}
