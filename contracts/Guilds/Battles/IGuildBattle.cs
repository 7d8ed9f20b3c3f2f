using System.Reactive;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildBattle;
using Solvane.Share.Responses.User;

namespace Solvane.ServiceDefinitions.Api;

[AsyncInPath]
public interface IGuildBattle : IRemoteService<IGuildBattle>
{
    UnaryResult<GuildBattleTopResponse> GetTopStatusAsync(bool withStampInfo = false);

    UnaryResult<GuildBattleGuildEndPointResponse> GetCurrentGuildBattleAsync();

    UnaryResult<UserResponse> UpdateAutoChangeRoleAsync(bool permitted);

    UnaryResult<UserResponse> UpdateGuildBattleDeckAsync(RoleType role, int id);

    UnaryResult<UserResponse> UpdateGuildBattleDeckWithoutRoleChangeAsync(RoleType role, int id);

    UnaryResult<UserResponse> UpdateGuildBattleRoleAsync(RoleType role);

    UnaryResult<GuildBattleMoveFieldResponse> MoveGuildBattleFieldAsync(GuildBattleFieldType fieldType, PlayerPosition pos);

    [AsyncInPath(false)]
    UnaryResult<GuildBattleMoveFieldResponse> MoveGuildBattleFieldByManagerAsync(uint uid, GuildBattleFieldType fieldType, PlayerPosition pos);

    UnaryResult<GuildBattleMoveFieldCountResponse> MoveCountSinceLastAccessAsync(GuildBattleFieldType currentField, PlayerPosition pos);

    UnaryResult<GuildBattleReservedFieldResponse> ReserveGuildBattleFieldAsync(bool secondEntry, GuildBattleFieldType fieldType, PlayerPosition pos);

    [AsyncInPath(false)]
    UnaryResult<GuildBattleReservedFieldResponse> ReserveGuildBattleFieldByManagerAsync(
        uint uid,
        bool secondEntry,
        GuildBattleFieldType fieldType,
        PlayerPosition pos);

    UnaryResult<Unit> CreateGuildBattleAsync();

    [AsyncInPath(false)]
    UnaryResult<GuildUserReservedFieldResponse[]> GetUserReservedFieldsAsync();

    UnaryResult<GuildBattleResultResponse> GetResultInfoAsync(int matchId, int battleNo);

    UnaryResult<GuildBattleResultResponse> GetLastMatchingInfoAsync();

    UnaryResult<GuildBattleResultSummaryResponse[]> GetLast10Async();

    [AsyncInPath(false)]
    UnaryResult<GuildBattleEventResponse> EntryRankingEventAsync(GuildBattleEventClassType entryClass, int entryId);

    [AsyncInPath(false)]
    UnaryResult<GuildBattleEventRewardResponse> GetEventRewardsAsync(int eventId);

    [AsyncInPath(false)]
    UnaryResult<GuildBattleLastDeckResponse[]> GetLastDeckAsync(long guildId);
}
