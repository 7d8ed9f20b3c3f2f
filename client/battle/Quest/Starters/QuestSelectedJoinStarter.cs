using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.HubResponses.LoadBalancer;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>Joins the running battle that the player has picked from a list.</summary>
public sealed class QuestSelectedJoinStarter(RoleType roleType, int deckId, QuestStartType startType, string battleFieldId, PhotonEndPointInfo endPoint)
    : DialogQuestBattleStarterBase
{
    protected override IObservable<QuestBattleJoinResult> JoinAsync(LoadingDisplay? display) =>
        BattleEntrance.InTime(Open(ChannelTo(endPoint)).JoinAsync(battleFieldId, RequestFor(ApplicationContext.Current.Uid, roleType, deckId, startType, PlayerPosition.Any, null)))
            .SelectMany(reply => reply.IsJoinSuccess ? JoinedAsync(reply, requireJoinSync: true) : RefusedAsync(reply.ErrorMessage, display, Explain(reply)));

    /// <summary>Tells those for whom the party has no place which roles it still takes.</summary>
    private static Func<IObservable<Unit>>? Explain(QuestBattleJoinResultResponse reply) => reply is { AvailableRoleTypes: { } roles, ErrorMessage: var message }
        ? () => Navigation.ShowPopupAsync(
            new QuestFailToJoinByRoleLimitationSceneArgs(message.Title, message.Message, Term.Battle.FailToJoinByRoleLimitationLabel.GetTerm(), roles)).DefaultIfEmpty()
        : null;
}
