/*
 * Sends the calls of IGuild over gRPC. A method packs its arguments in declared order, or takes
 * EmptyBody when it has none, and passes the body to Call with the matching static descriptor;
 * Call's type argument names the type of the answer. The class adds no state of its own and
 * neither awaits nor validates, so bad input reaches Pack unchanged and the UnaryResult goes
 * straight back to the caller. To add a call, extend IGuild, add a descriptor with the server's
 * method name, and add a method whose packed order and response type agree with the server.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.User;

namespace Solvane.Service.Api;

public class IGuildClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IGuild>(callInvoker, resolver), IGuild
{
    /// <summary>
    /// Remote names in this service drop the Async ending of the C# methods, so InviteAsync calls
    /// "Invite". The descriptors are static and shared by the instances, while the CallInvoker and
    /// resolver belong to each instance. A wrong string still compiles and shows up only when the
    /// call is made.
    /// </summary>
    public static readonly Method<byte[], byte[]> InviteMethod = UnaryMethod("Invite");
    public static readonly Method<byte[], byte[]> UpdateBattleEntriesMethod = UnaryMethod("UpdateBattleEntries");
    public static readonly Method<byte[], byte[]> UpdateTitleMethod = UnaryMethod("UpdateTitle");
    public static readonly Method<byte[], byte[]> UpdateGuildNameMethod = UnaryMethod("UpdateGuildName");
    public static readonly Method<byte[], byte[]> UpdateMessageMethod = UnaryMethod("UpdateMessage");
    public static readonly Method<byte[], byte[]> UpdateAtmosphereMethod = UnaryMethod("UpdateAtmosphere");
    public static readonly Method<byte[], byte[]> UpdateExperienceMethod = UnaryMethod("UpdateExperience");
    public static readonly Method<byte[], byte[]> UpdateAllowAutoApprovalMethod = UnaryMethod("UpdateAllowAutoApproval");
    public static readonly Method<byte[], byte[]> UpdateAllowSearchTargetMethod = UnaryMethod("UpdateAllowSearchTarget");
    public static readonly Method<byte[], byte[]> DelegateMasterMethod = UnaryMethod("DelegateMaster");
    public static readonly Method<byte[], byte[]> ChangeSubMasterMethod = UnaryMethod("ChangeSubMaster");
    public static readonly Method<byte[], byte[]> RemoveMemberMethod = UnaryMethod("RemoveMember");
    public static readonly Method<byte[], byte[]> AddLikeMethod = UnaryMethod("AddLike");
    public static readonly Method<byte[], byte[]> UpdateRecruitInfoMethod = UnaryMethod("UpdateRecruitInfo");
    public static readonly Method<byte[], byte[]> JoinRequestMethod = UnaryMethod("JoinRequest");
    public static readonly Method<byte[], byte[]> BreakUpAndJoinRequestMethod = UnaryMethod("BreakUpAndJoinRequest");
    public static readonly Method<byte[], byte[]> CancelJoinRequestMethod = UnaryMethod("CancelJoinRequest");
    public static readonly Method<byte[], byte[]> JoinMethod = UnaryMethod("Join");
    public static readonly Method<byte[], byte[]> ApproveMethod = UnaryMethod("Approve");
    public static readonly Method<byte[], byte[]> DeclineMethod = UnaryMethod("Decline");
    public static readonly Method<byte[], byte[]> JoinRequestsFromMeMethod = UnaryMethod("JoinRequestsFromMe");
    public static readonly Method<byte[], byte[]> JoinRequestsMethod = UnaryMethod("JoinRequests");
    public static readonly Method<byte[], byte[]> CancelInviteMethod = UnaryMethod("CancelInvite");
    public static readonly Method<byte[], byte[]> GetInvitesMethod = UnaryMethod("GetInvites");
    public static readonly Method<byte[], byte[]> GetInvitesToMeMethod = UnaryMethod("GetInvitesToMe");
    public static readonly Method<byte[], byte[]> DeclineInviteMethod = UnaryMethod("DeclineInvite");
    public static readonly Method<byte[], byte[]> GetUserDataWithInvitedNumMethod = UnaryMethod("GetUserDataWithInvitedNum");
    public static readonly Method<byte[], byte[]> SetRequestGuildInviteSettingMethod = UnaryMethod("SetRequestGuildInviteSetting");
    public static readonly Method<byte[], byte[]> DropRequestGuildInviteSettingMethod = UnaryMethod("DropRequestGuildInviteSetting");
    public static readonly Method<byte[], byte[]> SearchRecruitGuildMethod = UnaryMethod("SearchRecruitGuild");
    public static readonly Method<byte[], byte[]> SearchRecommendGuildsMethod = UnaryMethod("SearchRecommendGuilds");
    public static readonly Method<byte[], byte[]> SearchRecommendGuildsForPromptMethod = UnaryMethod("SearchRecommendGuildsForPrompt");
    public static readonly Method<byte[], byte[]> SearchInviteUserMethod = UnaryMethod("SearchInviteUser");
    public static readonly Method<byte[], byte[]> SearchInviteUsersByNameMethod = UnaryMethod("SearchInviteUsersByName");
    public static readonly Method<byte[], byte[]> FriendGuildsMethod = UnaryMethod("FriendGuilds");
    public static readonly Method<byte[], byte[]> FriendGuildsWithIndependentMethod = UnaryMethod("FriendGuildsWithIndependent");
    public static readonly Method<byte[], byte[]> GetGuildMethod = UnaryMethod("GetGuild");
    public static readonly Method<byte[], byte[]> CreateNewMethod = UnaryMethod("CreateNew");
    public static readonly Method<byte[], byte[]> BreakUpMethod = UnaryMethod("BreakUp");
    public static readonly Method<byte[], byte[]> LeaveMethod = UnaryMethod("Leave");
    public static readonly Method<byte[], byte[]> GetGuildPromptBannerResponsesMethod = UnaryMethod("GetGuildPromptBannerResponses");
    public static readonly Method<byte[], byte[]> GetGuildPromptForHomeMethod = UnaryMethod("GetGuildPromptForHome");
    public static readonly Method<byte[], byte[]> UpdateGuildPromptMethod = UnaryMethod("UpdateGuildPrompt");
    public static readonly Method<byte[], byte[]> CheckDispGuildPromptForQuestAreaMapMethod = UnaryMethod("CheckDispGuildPromptForQuestAreaMap");
    public static readonly Method<byte[], byte[]> ResetGuildPromptMethod = UnaryMethod("ResetGuildPrompt");

    /// <summary>
    /// Pack runs before Call because C# evaluates arguments first, so an exception thrown by Pack
    /// leaves this method at once and does not arrive through the returned UnaryResult. The same
    /// holds for the other methods that pack arguments.
    /// </summary>
    public UnaryResult<InviteResponse> InviteAsync(uint targetUid) =>
        Call<InviteResponse>(InviteMethod, Pack(targetUid));

    /// <summary>
    /// The int[] is one argument, not a list of separate ones: entries 3 and 7 go out as a single
    /// array, and a lone entry still needs an array around it.
    /// </summary>
    public UnaryResult<Unit> UpdateBattleEntriesAsync(int[] entryIds) =>
        Call<Unit>(UpdateBattleEntriesMethod, Pack(entryIds));

    public UnaryResult<Unit> UpdateTitleAsync(int titleId) =>
        Call<Unit>(UpdateTitleMethod, Pack(titleId));

    public UnaryResult<Unit> UpdateGuildNameAsync(string name) =>
        Call<Unit>(UpdateGuildNameMethod, Pack(name));

    public UnaryResult<Unit> UpdateMessageAsync(string message) =>
        Call<Unit>(UpdateMessageMethod, Pack(message));

    public UnaryResult<Unit> UpdateAtmosphereAsync(Atmosphere atmosphere) =>
        Call<Unit>(UpdateAtmosphereMethod, Pack(atmosphere));

    public UnaryResult<Unit> UpdateExperienceAsync(Experience experience) =>
        Call<Unit>(UpdateExperienceMethod, Pack(experience));

    public UnaryResult<Unit> UpdateAllowAutoApprovalAsync(bool allow) =>
        Call<Unit>(UpdateAllowAutoApprovalMethod, Pack(allow));

    public UnaryResult<Unit> UpdateAllowSearchTargetAsync(bool allow) =>
        Call<Unit>(UpdateAllowSearchTargetMethod, Pack(allow));

    public UnaryResult<GuildResponse> DelegateMasterAsync(uint targetUid) =>
        Call<GuildResponse>(DelegateMasterMethod, Pack(targetUid));

    /// <summary>
    /// Expects an array even for one user, where DelegateMasterAsync packs a bare uint; the two
    /// bodies differ although both name users by uid.
    /// </summary>
    public UnaryResult<GuildResponse> ChangeSubMasterAsync(uint[] targetUids) =>
        Call<GuildResponse>(ChangeSubMasterMethod, Pack(targetUids));

    /// <summary>
    /// Body and answer have the same types as in DelegateMasterAsync, so only the descriptor makes
    /// this a removal. Mixing the two up would compile.
    /// </summary>
    public UnaryResult<GuildResponse> RemoveMemberAsync(uint targetUid) =>
        Call<GuildResponse>(RemoveMemberMethod, Pack(targetUid));

    /// <summary>
    /// The id is a long like FeedResponse.Id. The answer holds the likes of the entry and of the
    /// guild, so both counters can be updated from one call.
    /// </summary>
    public UnaryResult<LikeResponse> AddLikeAsync(long feedId) =>
        Call<LikeResponse>(AddLikeMethod, Pack(feedId));

    /// <summary>
    /// The body is isRecruit, the text, then four flags in the order fighter, sorcerer, hunter,
    /// healer. The flags share one type, so a swap goes unnoticed by the compiler: true, "hi",
    /// false, false, true, false means recruiting with only the hunter flag set.
    /// </summary>
    public UnaryResult<GuildResponse> UpdateRecruitInfoAsync(
        bool isRecruit,
        string commentbool,
        bool isRecruitFighter,
        bool isRecruitSorcerer,
        bool isRecruitHunter,
        bool isRecruitHealer) =>
        Call<GuildResponse>(UpdateRecruitInfoMethod, Pack(isRecruit, commentbool, isRecruitFighter, isRecruitSorcerer, isRecruitHunter, isRecruitHealer));

    public UnaryResult<GuildResponse> JoinRequestAsync(long guildId, string message) =>
        Call<GuildResponse>(JoinRequestMethod, Pack(guildId, message));

    /// <summary>
    /// Sends only the guild id, one value against the two of JoinRequestAsync, so the descriptors
    /// of the two are not interchangeable. Leaving the old guild and asking the new one travel as
    /// one request instead of two calls made by the client.
    /// </summary>
    public UnaryResult<GuildResponse> BreakUpAndJoinRequestAsync(long guildId) =>
        Call<GuildResponse>(BreakUpAndJoinRequestMethod, Pack(guildId));

    public UnaryResult<Unit> CancelJoinRequestAsync(long guildId) =>
        Call<Unit>(CancelJoinRequestMethod, Pack(guildId));

    public UnaryResult<GuildResponse> JoinAsync(long guildId) =>
        Call<GuildResponse>(JoinMethod, Pack(guildId));

    /// <summary>
    /// Returns a GuildResponse, while DeclineAsync, with the same uid body, returns Unit; a caller
    /// that shows the guild can use this answer directly but gets nothing to show from a refusal.
    /// </summary>
    public UnaryResult<GuildResponse> ApproveAsync(uint targetUid) =>
        Call<GuildResponse>(ApproveMethod, Pack(targetUid));

    public UnaryResult<Unit> DeclineAsync(uint targetUid) =>
        Call<Unit>(DeclineMethod, Pack(targetUid));

    /// <summary>
    /// JoinRequestsAsync has the same empty body and response type, so exchanging the two
    /// descriptors would compile and deliver the other list without an error.
    /// </summary>
    public UnaryResult<GuildJoinRequestResponse[]> JoinRequestsFromMeAsync() =>
        Call<GuildJoinRequestResponse[]>(JoinRequestsFromMeMethod, EmptyBody);

    public UnaryResult<GuildJoinRequestResponse[]> JoinRequestsAsync() =>
        Call<GuildJoinRequestResponse[]>(JoinRequestsMethod, EmptyBody);

    /// <summary>
    /// Keyed by the invited user's uid, since the inviting side withdraws it; DeclineInviteAsync is
    /// keyed by the guild's id, since there the invited user answers.
    /// </summary>
    public UnaryResult<GuildInviteRequestResponse[]> CancelInviteAsync(uint targetUid) =>
        Call<GuildInviteRequestResponse[]>(CancelInviteMethod, Pack(targetUid));

    public UnaryResult<GuildInviteRequestResponse[]> GetInvitesAsync() =>
        Call<GuildInviteRequestResponse[]>(GetInvitesMethod, EmptyBody);

    public UnaryResult<GuildInviteRequestResponse[]> GetInvitesToMeAsync() =>
        Call<GuildInviteRequestResponse[]>(GetInvitesToMeMethod, EmptyBody);

    public UnaryResult<GuildInviteRequestResponse[]> DeclineInviteAsync(long guildId) =>
        Call<GuildInviteRequestResponse[]>(DeclineInviteMethod, Pack(guildId));

    public UnaryResult<GuildIndependentUserResponse> GetUserDataWithInvitedNumAsync() =>
        Call<GuildIndependentUserResponse>(GetUserDataWithInvitedNumMethod, EmptyBody);

    /// <summary>
    /// Ten values are packed, and message takes the sixth place, between allowAutoJoin and the four
    /// recruit flags. The search methods put an int page there, so a body built for one of them
    /// does not fit this call. The answer is a UserResponse, not a GuildResponse.
    /// </summary>
    public UnaryResult<UserResponse> SetRequestGuildInviteSettingAsync(
        int battleEntryId1,
        int battleEntryId2,
        Atmosphere atmosphere,
        Experience experience,
        bool allowAutoJoin,
        string message,
        bool recruitFighter,
        bool recruitSorcerer,
        bool recruitHunter,
        bool recruitHealer) =>
        Call<UserResponse>(SetRequestGuildInviteSettingMethod, Pack(battleEntryId1, battleEntryId2, atmosphere, experience, allowAutoJoin, message, recruitFighter, recruitSorcerer, recruitHunter, recruitHealer));

    /// <summary>
    /// Needs no id because nothing identifies the setting in the request; like the method that sets
    /// it, it returns a UserResponse, so both can share the same handling of the answer.
    /// </summary>
    public UnaryResult<UserResponse> DropRequestGuildInviteSettingAsync() =>
        Call<UserResponse>(DropRequestGuildInviteSettingMethod, EmptyBody);

    /// <summary>
    /// The two leading battle entry ids are plain ints, so both are sent in each request, and their
    /// order is not protected by the compiler. page comes sixth, before the four flags.
    /// </summary>
    public UnaryResult<GuildSearchResponse> SearchRecruitGuildAsync(
        int battleEntryId1,
        int battleEntryId2,
        Atmosphere atmosphere,
        Experience experience,
        bool allowAutoJoin,
        int page,
        bool isRecruitFighter,
        bool isRecruitSorcerer,
        bool isRecruitHunter,
        bool isRecruitHealer) =>
        Call<GuildSearchResponse>(SearchRecruitGuildMethod, Pack(battleEntryId1, battleEntryId2, atmosphere, experience, allowAutoJoin, page, isRecruitFighter, isRecruitSorcerer, isRecruitHunter, isRecruitHealer));

    /// <summary>
    /// The array sits as one value between scale and page, so the body has three values however
    /// many entry ids it holds; with ids 1, 2 and 4 it is scale, [1, 2, 4], page.
    /// </summary>
    public UnaryResult<GuildSearchResponse> SearchRecommendGuildsAsync(GuildScaleId scale, int[] battleEntryIds, int page) =>
        Call<GuildSearchResponse>(SearchRecommendGuildsMethod, Pack(scale, battleEntryIds, page));

    public UnaryResult<GuildSearchResponse> SearchRecommendGuildsForPromptAsync() =>
        Call<GuildSearchResponse>(SearchRecommendGuildsForPromptMethod, EmptyBody);

    /// <summary>
    /// Packs the same ten types in the same order as SearchRecruitGuildAsync, but the answer holds
    /// users instead of guilds. Descriptor and response type therefore have to be changed together.
    /// </summary>
    public UnaryResult<InviteSearchResponse> SearchInviteUserAsync(
        int battleEntryId1,
        int battleEntryId2,
        Atmosphere atmosphere,
        Experience experience,
        bool allowAutoJoin,
        int page,
        bool recruitFighter,
        bool recruitSorcerer,
        bool recruitHunter,
        bool recruitHealer) =>
        Call<InviteSearchResponse>(SearchInviteUserMethod, Pack(battleEntryId1, battleEntryId2, atmosphere, experience, allowAutoJoin, page, recruitFighter, recruitSorcerer, recruitHunter, recruitHealer));

    /// <summary>
    /// Answers with the same type as SearchInviteUserAsync, so one result list can serve both
    /// searches; further pages need the same name sent again, as the client keeps nothing between
    /// calls.
    /// </summary>
    public UnaryResult<InviteSearchResponse> SearchInviteUsersByNameAsync(string name, int page) =>
        Call<InviteSearchResponse>(SearchInviteUsersByNameMethod, Pack(name, page));

    public UnaryResult<FriendGuildListResponse> FriendGuildsAsync(int page) =>
        Call<FriendGuildListResponse>(FriendGuildsMethod, Pack(page));

    /// <summary>
    /// Differs from FriendGuildsAsync only in the descriptor. When paging, stay with the method
    /// that delivered the first page, since the page number alone does not tell which list is
    /// meant.
    /// </summary>
    public UnaryResult<FriendGuildListResponse> FriendGuildsWithIndependentAsync(int page) =>
        Call<FriendGuildListResponse>(FriendGuildsWithIndependentMethod, Pack(page));

    /// <summary>
    /// A null guildId is still packed and becomes MessagePack's nil; it does not switch the call to
    /// EmptyBody. Replacing null by 0 would send a number and so a different request.
    /// </summary>
    public UnaryResult<GuildResponse> GetGuildAsync(long? guildId) =>
        Call<GuildResponse>(GetGuildMethod, Pack(guildId));

    /// <summary>
    /// entryId1 and entryId2 are both int and keep their order in the body after the name.
    /// </summary>
    public UnaryResult<GuildResponse> CreateNewAsync(string guildName, int entryId1, int entryId2) =>
        Call<GuildResponse>(CreateNewMethod, Pack(guildName, entryId1, entryId2));

    /// <summary>
    /// Returns Unit, whereas LeaveAsync, which also sends no arguments, returns a GuildResponse, so
    /// the two results can't be handled alike.
    /// </summary>
    public UnaryResult<Unit> BreakUpAsync() =>
        Call<Unit>(BreakUpMethod, EmptyBody);

    public UnaryResult<GuildResponse> LeaveAsync() =>
        Call<GuildResponse>(LeaveMethod, EmptyBody);

    public UnaryResult<GuildPromptBannerResponse[]> GetGuildPromptBannerResponsesAsync() =>
        Call<GuildPromptBannerResponse[]>(GetGuildPromptBannerResponsesMethod, EmptyBody);

    public UnaryResult<UserGuildPromptResponse> GetGuildPromptForHomeAsync() =>
        Call<UserGuildPromptResponse>(GetGuildPromptForHomeMethod, EmptyBody);

    /// <summary>
    /// guildPromptId is a long and dispNum an int, but an int converts to long by itself, so two
    /// int arguments passed in the wrong order would still compile.
    /// </summary>
    public UnaryResult<UserGuildPromptResponse> UpdateGuildPromptAsync(long guildPromptId, int dispNum) =>
        Call<UserGuildPromptResponse>(UpdateGuildPromptMethod, Pack(guildPromptId, dispNum));

    /// <summary>
    /// Sends no map or area, so the server has to decide from what it knows of the player; the
    /// response type matches GetGuildPromptForHomeAsync.
    /// </summary>
    public UnaryResult<UserGuildPromptResponse> CheckDispGuildPromptForQuestAreaMapAsync() =>
        Call<UserGuildPromptResponse>(CheckDispGuildPromptForQuestAreaMapMethod, EmptyBody);

    public UnaryResult<Unit> ResetGuildPromptAsync() =>
        Call<Unit>(ResetGuildPromptMethod, EmptyBody);
}
