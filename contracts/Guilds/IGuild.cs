/*
 * Declares the guild calls a client can make: settings, members, join requests, invitations,
 * searches and join prompts. IGuildClient implements them and sends the parameters in the order
 * declared here, so reordering them changes the request. A change answers either with Unit, after
 * which the caller has to fetch the new state itself, or with a response object such as
 * GuildResponse. The OnlyAsks attribute sits on methods of this interface and is not repeated on
 * the client class, so code that looks for it must inspect the interface.
 */
using System.Reactive;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.User;

namespace Solvane.Service.Api;

public interface IGuild : IRemoteService<IGuild>
{
    UnaryResult<InviteResponse> InviteAsync(uint targetUid);

    UnaryResult<Unit> UpdateBattleEntriesAsync(int[] entryIds);

    UnaryResult<Unit> UpdateTitleAsync(int titleId);

    UnaryResult<Unit> UpdateGuildNameAsync(string name);

    UnaryResult<Unit> UpdateMessageAsync(string message);

    UnaryResult<Unit> UpdateAtmosphereAsync(Atmosphere atmosphere);

    UnaryResult<Unit> UpdateExperienceAsync(Experience experience);

    UnaryResult<Unit> UpdateAllowAutoApprovalAsync(bool allow);

    UnaryResult<Unit> UpdateAllowSearchTargetAsync(bool allow);

    /// <summary>
    /// Answers with a GuildResponse, whose Users holds the members with their roles, where the
    /// setting updates above give only Unit.
    /// </summary>
    UnaryResult<GuildResponse> DelegateMasterAsync(uint targetUid);

    UnaryResult<GuildResponse> ChangeSubMasterAsync(uint[] targetUids);

    UnaryResult<GuildResponse> RemoveMemberAsync(uint targetUid);

    UnaryResult<LikeResponse> AddLikeAsync(long feedId);

    UnaryResult<GuildResponse> UpdateRecruitInfoAsync(
        bool isRecruit,
        string commentbool,
        bool isRecruitFighter,
        bool isRecruitSorcerer,
        bool isRecruitHunter,
        bool isRecruitHealer);

    UnaryResult<GuildResponse> JoinRequestAsync(long guildId, string message);

    /// <summary>
    /// Takes no message, unlike JoinRequestAsync, so a text can't accompany the request made this
    /// way.
    /// </summary>
    UnaryResult<GuildResponse> BreakUpAndJoinRequestAsync(long guildId);

    UnaryResult<Unit> CancelJoinRequestAsync(long guildId);

    UnaryResult<GuildResponse> JoinAsync(long guildId);

    UnaryResult<GuildResponse> ApproveAsync(uint targetUid);

    UnaryResult<Unit> DeclineAsync(uint targetUid);

    UnaryResult<GuildJoinRequestResponse[]> JoinRequestsFromMeAsync();

    UnaryResult<GuildJoinRequestResponse[]> JoinRequestsAsync();

    /// <summary>
    /// Gives back an array of invitations instead of Unit, so the caller can redraw its list
    /// without a second call.
    /// </summary>
    UnaryResult<GuildInviteRequestResponse[]> CancelInviteAsync(uint targetUid);

    [OnlyAsks]
    UnaryResult<GuildInviteRequestResponse[]> GetInvitesAsync();

    UnaryResult<GuildInviteRequestResponse[]> GetInvitesToMeAsync();

    UnaryResult<GuildInviteRequestResponse[]> DeclineInviteAsync(long guildId);

    [OnlyAsks]
    UnaryResult<GuildIndependentUserResponse> GetUserDataWithInvitedNumAsync();

    /// <summary>
    /// Shares its first five parameters with SearchRecruitGuildAsync and SearchInviteUserAsync, but
    /// the sixth is a text here and a page number there.
    /// </summary>
    UnaryResult<UserResponse> SetRequestGuildInviteSettingAsync(
        int battleEntryId1,
        int battleEntryId2,
        Atmosphere atmosphere,
        Experience experience,
        bool allowAutoJoin,
        string message,
        bool recruitFighter,
        bool recruitSorcerer,
        bool recruitHunter,
        bool recruitHealer);

    UnaryResult<UserResponse> DropRequestGuildInviteSettingAsync();

    [OnlyAsks]
    UnaryResult<GuildSearchResponse> SearchRecruitGuildAsync(
        int battleEntryId1,
        int battleEntryId2,
        Atmosphere atmosphere,
        Experience experience,
        bool allowAutoJoin,
        int page,
        bool isRecruitFighter,
        bool isRecruitSorcerer,
        bool isRecruitHunter,
        bool isRecruitHealer);

    [OnlyAsks]
    UnaryResult<GuildSearchResponse> SearchRecommendGuildsAsync(GuildScaleId scale, int[] battleEntryIds, int page);

    /// <summary>
    /// Has no page parameter, so a true NextPagePossible in the answer can't be followed up through
    /// this call.
    /// </summary>
    [OnlyAsks]
    UnaryResult<GuildSearchResponse> SearchRecommendGuildsForPromptAsync();

    [OnlyAsks]
    UnaryResult<InviteSearchResponse> SearchInviteUserAsync(
        int battleEntryId1,
        int battleEntryId2,
        Atmosphere atmosphere,
        Experience experience,
        bool allowAutoJoin,
        int page,
        bool recruitFighter,
        bool recruitSorcerer,
        bool recruitHunter,
        bool recruitHealer);

    [OnlyAsks]
    UnaryResult<InviteSearchResponse> SearchInviteUsersByNameAsync(string name, int page);

    UnaryResult<FriendGuildListResponse> FriendGuildsAsync(int page);

    UnaryResult<FriendGuildListResponse> FriendGuildsWithIndependentAsync(int page);

    /// <summary>
    /// The nullable id lets a caller leave the guild unnamed; null and 0 are different requests.
    /// </summary>
    [OnlyAsks]
    UnaryResult<GuildResponse> GetGuildAsync(long? guildId);

    UnaryResult<GuildResponse> CreateNewAsync(string guildName, int entryId1, int entryId2);

    UnaryResult<Unit> BreakUpAsync();

    UnaryResult<GuildResponse> LeaveAsync();

    [OnlyAsks]
    UnaryResult<GuildPromptBannerResponse[]> GetGuildPromptBannerResponsesAsync();

    [OnlyAsks]
    UnaryResult<UserGuildPromptResponse> GetGuildPromptForHomeAsync();

    UnaryResult<UserGuildPromptResponse> UpdateGuildPromptAsync(long guildPromptId, int dispNum);

    [OnlyAsks]
    UnaryResult<UserGuildPromptResponse> CheckDispGuildPromptForQuestAreaMapAsync();

    UnaryResult<Unit> ResetGuildPromptAsync();
}
