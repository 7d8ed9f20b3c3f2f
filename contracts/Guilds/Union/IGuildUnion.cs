using System.Reactive;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildUnion;

namespace Solvane.Service2.Api2;

public interface IGuildUnion : IRemoteService<IGuildUnion>
{
    UnaryResult<Unit> JoinRequestAsync(long unionId, string message = "");

    UnaryResult<Unit> CancelJoinRequestAsync(long unionId);

    UnaryResult<GuildUnionRemoveGuildRequestResponse> ApproveRemoveGuildAsync(long targetGuild);

    UnaryResult<GuildUnionRemoveGuildRequestResponse> CancelApprovalRemoveGuildAsync(long targetGuild);

    [OnlyAsks]
    UnaryResult<GuildUnionRemoveGuildRequestResponse> GetRemoveTargetGuildAsync(long targetGuild);

    UnaryResult<GuildUnionResponse> ApproveAsync(long targetGuild);

    UnaryResult<GuildUnionResponse> CancelApprovalAsync(long targetGuild);

    UnaryResult<Unit> DeclineJoinRequestAsync(long guildId);

    UnaryResult<GuildUnionJoinRequestResponse[]> JoinRequestsToMeAsync();

    UnaryResult<GuildUnionResponse> FormationAsync(long guildId);

    UnaryResult<Unit> RequestFormationAsync(long targetGuildId, string message = "");

    UnaryResult<GuildUnionFormationRequestResponse[]> CancelRequestFormationAsync(long targetGuildId);

    [OnlyAsks]
    UnaryResult<GuildUnionFormationRequestResponse[]> GetRequestFormationsToMeAsync();

    UnaryResult<GuildUnionFormationRequestResponse[]> DeclineRequestFormationAsync(long guildId);

    [OnlyAsks]
    UnaryResult<GuildUnionRequestResponse[]> GetRequestFromMeAsync();

    [OnlyAsks]
    UnaryResult<GuildUnionResponse> GetUnionAsync(long? unionId = null);

    UnaryResult<GuildResponse> SetRequestGuildInviteSettingAsync(bool on, string comment);

    [OnlyAsks]
    UnaryResult<GuildUnionSearchResponse> SearchGuildUnionAsync(
        int battleEntryId1,
        int battleEntryId2,
        Atmosphere atmosphere,
        Experience experience,
        int page);

    UnaryResult<Unit> LeaveAsync();

    [OnlyAsks]
    UnaryResult<GuildSearchResponse> SearchNotUnionGuildsAsync(
        int battleEntryId1,
        int battleEntryId2,
        Atmosphere atmosphere,
        Experience experience,
        int page);

    [OnlyAsks]
    UnaryResult<GuildUnionTopRequestResponse> GetRequestFormationsNumAsync();
}
