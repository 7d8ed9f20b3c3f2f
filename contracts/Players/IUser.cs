/*
 * Declares the player's remote calls: block list, deck choice, profile and avatar, settings,
 * account link and device registration. IUserClient implements each one by packing its arguments
 * in the order written here, so a signature change must be made in both. Several updates return a
 * UserResponse, while those returning Unit give back no data.
 */
using System.Reactive;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.User;

namespace Solvane.Service.Api;

public interface IUser : IRemoteService<IUser>
{
    UnaryResult<GeneralBooleanResponse> AddBlackListAsync(uint targetUid);

    UnaryResult<Unit> ChangeCurrentDeckAsync(RoleType roleType, int deckId);

    UnaryResult<GeneralBooleanResponse> DeleteBlackListAsync(uint targetUid);

    [OnlyAsks]
    UnaryResult<GeneralBooleanResponse> IsBlackListedAsync(uint uid, uint blackListUid);

    /// <summary>
    /// Unlike the other Get calls here, this one carries no OnlyAsks, so do not treat it as a plain
    /// query.
    /// </summary>
    UnaryResult<int> GetClearCacheAndMarkAsDoneAsync();

    [OnlyAsks]
    UnaryResult<FooterBadgeStatusResponse> GetCurrentFooterBadgeStatusesAsync();

    [OnlyAsks]
    UnaryResult<UserResponse> GetUserDataAsync();

    [OnlyAsks]
    UnaryResult<UserInfoListItemResponse[]> GetUserDataListByUidsAsync(uint[] uids, bool withBlackListInfo);

    /// <summary>
    /// Default values bind to the static type at compile time, so keep this one equal to the
    /// default in IUserClient.
    /// </summary>
    [OnlyAsks]
    UnaryResult<UserProfileResponse> GetUserProfileByUidAsync(uint uid, bool viewGatheringInfo = false);

    UnaryResult<AutoSerifResponse> UpdateAutoSerifAsync(AutoSerifType autoSerifType, string text);

    /// <summary>
    /// One sex selector is followed by nine male values and the same nine for female, 19 in all.
    /// </summary>
    UnaryResult<UserResponse> UpdateAvatarInfoAsync(
        CharacterSex currentSex,
        int faceIdMale,
        int eyeColorMale,
        int hairIdMale,
        int hairColorMale,
        int headdressIdMale,
        long headdressUniqueIdMale,
        int faceAccessoryIdMale,
        long faceAccessoryUniqueIdMale,
        int voiceIdMale,
        int faceIdFemale,
        int eyeColorFemale,
        int hairIdFemale,
        int hairColorFemale,
        int headdressIdFemale,
        long headdressUniqueIdFemale,
        int faceAccessoryIdFemale,
        long faceAccessoryUniqueIdFemale,
        int voiceIdFemale);

    UnaryResult<UserResponse> UpdateAvatarInfoByResponseAsync(CharacterSex currentSex, AvatarInfoResponse[] infoResponses);

    UnaryResult<UserResponse> UpdateEnabledNotifyGuildBattleStartAsync(bool on);

    UnaryResult<UserResponse> UpdateFeelingAsync(FeelingType feeling);

    UnaryResult<UserResponse> UpdateNameAsync(string name);

    /// <summary>
    /// Carries all eight settings at once, so a caller that changes one must also supply the
    /// current values of the other seven.
    /// </summary>
    UnaryResult<Unit> UpdateSystemSettingsAsync(
        bool notifyBeforeGuildBattle,
        bool notifyWhenBazaarItemIsSold,
        bool notifyNews,
        bool acceptTalkOnlyFriend,
        bool talkNotificationEnabled,
        ChatNotificationTargetType AcceptFooterInfo,
        bool AcceptPresentOnlyFriend,
        PowerSavingMode powerSavingMode);

    UnaryResult<Unit> UpdatePowerSavingModeAsync(PowerSavingMode powerSavingMode);

    UnaryResult<UserResponse> UpdateUserMessageAsync(string message);

    UnaryResult<Unit> UpdatePushNotificationDeviceTokenAsync(string deviceToken);

    UnaryResult<Unit> RemoveFederationAsync();

    [OnlyAsks]
    UnaryResult<AccountFederationStatusResponse> GetFederationStatusAsync();

    UnaryResult<string> GenerateOneTimeTokenAsync();

    UnaryResult<Unit> RegisterAdvertisingIdAsync(string advertisingId);
}
