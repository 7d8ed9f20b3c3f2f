using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Guild;

namespace Solvane.Quorin.Areas.Battle.Scripts.Service;

/// <summary>What a guild's battles against another guild and against monsters have in common.</summary>
public interface IGuildFieldService : ISpecialSkillSyncService
{
    IObservable<PlayerResponse> RequestPlayerResponse(int targetId);

    IObservable<PlayerResponse> OnOthersJoin();

    IObservable<ResurrectReserveStatusResponse[]> ReloadResurrectReserveStatus();

    IObservable<Unit> ResurrectionCommand(int id);

    /// <summary>The user leaves. Their member goes on by itself.</summary>
    IObservable<Unit> AwayAsync();

    IObservable<Unit> UseShoutAsync();

    IObservable<ResurrectReserveStatusResponse> OnResurrectionReserved();

    IObservable<GuildBattleClimaxResponse[]> OnClimaxHeal();

    IObservable<GuildBattleFeedResponse> OnGuildFeed();
}
