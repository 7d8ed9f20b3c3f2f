/*
 * Implements IUser as a thin client: each method picks its static descriptor, builds a body with
 * Pack, or uses EmptyBody when it has no arguments, and passes both to the inherited Call with the
 * response type. These methods keep no player state, so the caller has to store what they return.
 * Every descriptor has the same type, so pairing a method with the wrong one still compiles; check
 * the pair by name when adding a call.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.User;

namespace Solvane.Service.Api;

public class IUserClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IUser>(callInvoker, resolver), IUser
{
    /// <summary>
    /// Each descriptor's string is the method name without the Async suffix. It is a plain literal,
    /// so renaming a C# method does not change it, while editing the literal changes the name
    /// passed to UnaryMethod. The descriptors are static and shared by all instances.
    /// </summary>
    public static readonly Method<byte[], byte[]> AddBlackListMethod = UnaryMethod("AddBlackList");
    public static readonly Method<byte[], byte[]> ChangeCurrentDeckMethod = UnaryMethod("ChangeCurrentDeck");
    public static readonly Method<byte[], byte[]> DeleteBlackListMethod = UnaryMethod("DeleteBlackList");
    public static readonly Method<byte[], byte[]> IsBlackListedMethod = UnaryMethod("IsBlackListed");
    public static readonly Method<byte[], byte[]> GetClearCacheAndMarkAsDoneMethod = UnaryMethod("GetClearCacheAndMarkAsDone");
    public static readonly Method<byte[], byte[]> GetCurrentFooterBadgeStatusesMethod = UnaryMethod("GetCurrentFooterBadgeStatuses");
    public static readonly Method<byte[], byte[]> GetUserDataMethod = UnaryMethod("GetUserData");
    public static readonly Method<byte[], byte[]> GetUserDataListByUidsMethod = UnaryMethod("GetUserDataListByUids");
    public static readonly Method<byte[], byte[]> GetUserProfileByUidMethod = UnaryMethod("GetUserProfileByUid");
    public static readonly Method<byte[], byte[]> UpdateAutoSerifMethod = UnaryMethod("UpdateAutoSerif");
    public static readonly Method<byte[], byte[]> UpdateAvatarInfoMethod = UnaryMethod("UpdateAvatarInfo");
    public static readonly Method<byte[], byte[]> UpdateAvatarInfoByResponseMethod = UnaryMethod("UpdateAvatarInfoByResponse");
    public static readonly Method<byte[], byte[]> UpdateEnabledNotifyGuildBattleStartMethod = UnaryMethod("UpdateEnabledNotifyGuildBattleStart");
    public static readonly Method<byte[], byte[]> UpdateFeelingMethod = UnaryMethod("UpdateFeeling");
    public static readonly Method<byte[], byte[]> UpdateNameMethod = UnaryMethod("UpdateName");
    public static readonly Method<byte[], byte[]> UpdateSystemSettingsMethod = UnaryMethod("UpdateSystemSettings");
    public static readonly Method<byte[], byte[]> UpdatePowerSavingModeMethod = UnaryMethod("UpdatePowerSavingMode");
    public static readonly Method<byte[], byte[]> UpdateUserMessageMethod = UnaryMethod("UpdateUserMessage");
    public static readonly Method<byte[], byte[]> UpdatePushNotificationDeviceTokenMethod = UnaryMethod("UpdatePushNotificationDeviceToken");
    public static readonly Method<byte[], byte[]> RemoveFederationMethod = UnaryMethod("RemoveFederation");
    public static readonly Method<byte[], byte[]> GetFederationStatusMethod = UnaryMethod("GetFederationStatus");
    public static readonly Method<byte[], byte[]> GenerateOneTimeTokenMethod = UnaryMethod("GenerateOneTimeToken");
    public static readonly Method<byte[], byte[]> RegisterAdvertisingIdMethod = UnaryMethod("RegisterAdvertisingId");

    public UnaryResult<GeneralBooleanResponse> AddBlackListAsync(uint targetUid) =>
        Call<GeneralBooleanResponse>(AddBlackListMethod, Pack(targetUid));

    /// <summary>
    /// Returns Unit, so a UserResponse fetched earlier keeps its old CurrentRoleType and
    /// CurrentDeckId until the caller updates it or calls GetUserDataAsync again.
    /// </summary>
    public UnaryResult<Unit> ChangeCurrentDeckAsync(RoleType roleType, int deckId) =>
        Call<Unit>(ChangeCurrentDeckMethod, Pack(roleType, deckId));

    public UnaryResult<GeneralBooleanResponse> DeleteBlackListAsync(uint targetUid) =>
        Call<GeneralBooleanResponse>(DeleteBlackListMethod, Pack(targetUid));

    /// <summary>
    /// Both arguments are uint, so the compiler cannot catch a swap: uid goes first, then
    /// blackListUid. For uid 5 and blackListUid 9 the call is Pack(5, 9).
    /// </summary>
    public UnaryResult<GeneralBooleanResponse> IsBlackListedAsync(uint uid, uint blackListUid) =>
        Call<GeneralBooleanResponse>(IsBlackListedMethod, Pack(uid, blackListUid));

    /// <summary>
    /// The result is a bare int rather than a response class.
    /// </summary>
    public UnaryResult<int> GetClearCacheAndMarkAsDoneAsync() =>
        Call<int>(GetClearCacheAndMarkAsDoneMethod, EmptyBody);

    public UnaryResult<FooterBadgeStatusResponse> GetCurrentFooterBadgeStatusesAsync() =>
        Call<FooterBadgeStatusResponse>(GetCurrentFooterBadgeStatusesMethod, EmptyBody);

    public UnaryResult<UserResponse> GetUserDataAsync() =>
        Call<UserResponse>(GetUserDataMethod, EmptyBody);

    /// <summary>
    /// The id array is the first argument and the flag the second: three ids still pack as two
    /// arguments, and one call covers them all.
    /// </summary>
    public UnaryResult<UserInfoListItemResponse[]> GetUserDataListByUidsAsync(uint[] uids, bool withBlackListInfo) =>
        Call<UserInfoListItemResponse[]>(GetUserDataListByUidsMethod, Pack(uids, withBlackListInfo));

    /// <summary>
    /// The flag is packed even when the caller leaves it out: GetUserProfileByUidAsync(7) packs 7
    /// and false.
    /// </summary>
    public UnaryResult<UserProfileResponse> GetUserProfileByUidAsync(uint uid, bool viewGatheringInfo = false) =>
        Call<UserProfileResponse>(GetUserProfileByUidMethod, Pack(uid, viewGatheringInfo));

    public UnaryResult<AutoSerifResponse> UpdateAutoSerifAsync(AutoSerifType autoSerifType, string text) =>
        Call<AutoSerifResponse>(UpdateAutoSerifMethod, Pack(autoSerifType, text));

    /// <summary>
    /// Pack gets the values in parameter order: the sex, the male block, then the female block.
    /// Many neighbours are int, so two exchanged ids would still compile. Both looks are sent
    /// whichever sex is current, so the caller must fill in the unchanged one as well.
    /// </summary>
    public UnaryResult<UserResponse> UpdateAvatarInfoAsync(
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
        int voiceIdFemale) =>
        Call<UserResponse>(UpdateAvatarInfoMethod, Pack(currentSex, faceIdMale, eyeColorMale, hairIdMale, hairColorMale, headdressIdMale, headdressUniqueIdMale, faceAccessoryIdMale, faceAccessoryUniqueIdMale, voiceIdMale, faceIdFemale, eyeColorFemale, hairIdFemale, hairColorFemale, headdressIdFemale, headdressUniqueIdFemale, faceAccessoryIdFemale, faceAccessoryUniqueIdFemale, voiceIdFemale));

    /// <summary>
    /// Takes the looks as one array instead of separate values. Reading AvatarInfo on the returned
    /// UserResponse looks up AvatarInfos by AvatarSex, and it throws KeyNotFoundException when that
    /// sex has no look.
    /// </summary>
    public UnaryResult<UserResponse> UpdateAvatarInfoByResponseAsync(CharacterSex currentSex, AvatarInfoResponse[] infoResponses) =>
        Call<UserResponse>(UpdateAvatarInfoByResponseMethod, Pack(currentSex, infoResponses));

    public UnaryResult<UserResponse> UpdateEnabledNotifyGuildBattleStartAsync(bool on) =>
        Call<UserResponse>(UpdateEnabledNotifyGuildBattleStartMethod, Pack(on));

    /// <summary>
    /// NotSet is packed like any other feeling; there is no separate call for clearing it.
    /// </summary>
    public UnaryResult<UserResponse> UpdateFeelingAsync(FeelingType feeling) =>
        Call<UserResponse>(UpdateFeelingMethod, Pack(feeling));

    public UnaryResult<UserResponse> UpdateNameAsync(string name) =>
        Call<UserResponse>(UpdateNameMethod, Pack(name));

    /// <summary>
    /// The first five values are bool, so the compiler cannot tell them apart. Their order differs
    /// from the keys of UserSystemSettingsResponse, where NotifyNews has key 7 but here is third.
    /// </summary>
    public UnaryResult<Unit> UpdateSystemSettingsAsync(
        bool notifyBeforeGuildBattle,
        bool notifyWhenBazaarItemIsSold,
        bool notifyNews,
        bool acceptTalkOnlyFriend,
        bool talkNotificationEnabled,
        ChatNotificationTargetType AcceptFooterInfo,
        bool AcceptPresentOnlyFriend,
        PowerSavingMode powerSavingMode) =>
        Call<Unit>(UpdateSystemSettingsMethod, Pack(notifyBeforeGuildBattle, notifyWhenBazaarItemIsSold, notifyNews, acceptTalkOnlyFriend, talkNotificationEnabled, AcceptFooterInfo, AcceptPresentOnlyFriend, powerSavingMode));

    /// <summary>
    /// Sends the power saving mode alone, so the caller need not know the other values that
    /// UpdateSystemSettingsAsync takes.
    /// </summary>
    public UnaryResult<Unit> UpdatePowerSavingModeAsync(PowerSavingMode powerSavingMode) =>
        Call<Unit>(UpdatePowerSavingModeMethod, Pack(powerSavingMode));

    public UnaryResult<UserResponse> UpdateUserMessageAsync(string message) =>
        Call<UserResponse>(UpdateUserMessageMethod, Pack(message));

    public UnaryResult<Unit> UpdatePushNotificationDeviceTokenAsync(string deviceToken) =>
        Call<Unit>(UpdatePushNotificationDeviceTokenMethod, Pack(deviceToken));

    /// <summary>
    /// Completes with Unit and does not report the new link state; GetFederationStatusAsync asks
    /// for it.
    /// </summary>
    public UnaryResult<Unit> RemoveFederationAsync() =>
        Call<Unit>(RemoveFederationMethod, EmptyBody);

    public UnaryResult<AccountFederationStatusResponse> GetFederationStatusAsync() =>
        Call<AccountFederationStatusResponse>(GetFederationStatusMethod, EmptyBody);

    public UnaryResult<string> GenerateOneTimeTokenAsync() =>
        Call<string>(GenerateOneTimeTokenMethod, EmptyBody);

    public UnaryResult<Unit> RegisterAdvertisingIdAsync(string advertisingId) =>
        Call<Unit>(RegisterAdvertisingIdMethod, Pack(advertisingId));
}
