/*
 * Defines the remote guild battle calls: reading the top screen and match results, choosing deck
 * and role, moving between or reserving fields, and entering ranking events. Each call is
 * asynchronous and yields a single reply. The interface holds no state or logic, so checks on
 * arguments and on the caller belong to its implementation.
 */
using System.Reactive;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildBattle;
using Solvane.Share.Responses.User;

namespace Solvane.ServiceDefinitions.Api;

[AsyncInPath]
public interface IGuildBattle : IRemoteService<IGuildBattle>
{
    [OnlyAsks]
    UnaryResult<GuildBattleTopResponse> GetTopStatusAsync(bool withStampInfo = false);

    UnaryResult<GuildBattleGuildEndPointResponse> GetCurrentGuildBattleAsync();

    UnaryResult<UserResponse> UpdateAutoChangeRoleAsync(bool permitted);

    UnaryResult<UserResponse> UpdateGuildBattleDeckAsync(RoleType role, int id);

    UnaryResult<UserResponse> UpdateGuildBattleDeckWithoutRoleChangeAsync(RoleType role, int id);

    UnaryResult<UserResponse> UpdateGuildBattleRoleAsync(RoleType role);

    /// <summary>
    /// Takes no user id, so the member to move must come from the caller's identity, whereas the
    /// manager variant names the member by uid.
    /// </summary>
    UnaryResult<GuildBattleMoveFieldResponse> MoveGuildBattleFieldAsync(GuildBattleFieldType fieldType, PlayerPosition pos);

    [AsyncInPath(false)]
    UnaryResult<GuildBattleMoveFieldResponse> MoveGuildBattleFieldByManagerAsync(uint uid, GuildBattleFieldType fieldType, PlayerPosition pos);

    UnaryResult<GuildBattleMoveFieldCountResponse> MoveCountSinceLastAccessAsync(GuildBattleFieldType currentField, PlayerPosition pos);

    /// <summary>
    /// secondEntry picks one of a member's two reservations, which GetUserReservedFieldsAsync
    /// reports as ReservedFieldType and ReservedFieldType2 with their positions.
    /// </summary>
    UnaryResult<GuildBattleReservedFieldResponse> ReserveGuildBattleFieldAsync(bool secondEntry, GuildBattleFieldType fieldType, PlayerPosition pos);

    [AsyncInPath(false)]
    UnaryResult<GuildBattleReservedFieldResponse> ReserveGuildBattleFieldByManagerAsync(
        uint uid,
        bool secondEntry,
        GuildBattleFieldType fieldType,
        PlayerPosition pos);

    /// <summary>
    /// Unit carries no data, so a caller learns only that the call completed.
    /// </summary>
    UnaryResult<Unit> CreateGuildBattleAsync();

    [AsyncInPath(false)]
    [OnlyAsks]
    UnaryResult<GuildUserReservedFieldResponse[]> GetUserReservedFieldsAsync();

    [OnlyAsks]
    UnaryResult<GuildBattleResultResponse> GetResultInfoAsync(int matchId, int battleNo);

    [OnlyAsks]
    UnaryResult<GuildBattleResultResponse> GetLastMatchingInfoAsync();

    [OnlyAsks]
    UnaryResult<GuildBattleResultSummaryResponse[]> GetLast10Async();

    /// <summary>
    /// Replies with the event itself, whose GuildBattleRankingEvent holds the guild's EntryId and
    /// EntryClass.
    /// </summary>
    [AsyncInPath(false)]
    UnaryResult<GuildBattleEventResponse> EntryRankingEventAsync(GuildBattleEventClassType entryClass, int entryId);

    [AsyncInPath(false)]
    [OnlyAsks]
    UnaryResult<GuildBattleEventRewardResponse> GetEventRewardsAsync(int eventId);

    [AsyncInPath(false)]
    [OnlyAsks]
    UnaryResult<GuildBattleLastDeckResponse[]> GetLastDeckAsync(long guildId);
}
