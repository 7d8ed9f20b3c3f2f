/*
 * Implements ITutorial over unary gRPC. Each method selects its static descriptor, supplies a body
 * and hands both to the inherited Call, whose type argument sets the reply type. Only two calls
 * have arguments and build their body with Pack; the others send EmptyBody. Since the descriptors
 * share the type Method<byte[], byte[]>, the compiler cannot notice one paired with the wrong call
 * or reply type.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Tutorial;

namespace Solvane.Service.Api;

public class ITutorialClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<ITutorial>(callInvoker, resolver), ITutorial
{
    /// <summary>
    /// The literals are the interface's method names without Async. A new call needs a descriptor
    /// here, a method below and a declaration in ITutorial, and the literal has to be kept in step
    /// by hand.
    /// </summary>
    public static readonly Method<byte[], byte[]> AddMainTutorialStatusHistoryMethod = UnaryMethod("AddMainTutorialStatusHistory");
    public static readonly Method<byte[], byte[]> GetUserTutorialDataMethod = UnaryMethod("GetUserTutorialData");
    public static readonly Method<byte[], byte[]> UpdateMainTutorialStatusMethod = UnaryMethod("UpdateMainTutorialStatus");
    public static readonly Method<byte[], byte[]> UpdateMainTutorialStatusAndUserSettingsMethod = UnaryMethod("UpdateMainTutorialStatusAndUserSettings");
    public static readonly Method<byte[], byte[]> UpdateNextColosseumTutorialStatusMethod = UnaryMethod("UpdateNextColosseumTutorialStatus");
    public static readonly Method<byte[], byte[]> UpdateNextGuildTutorialStatusMethod = UnaryMethod("UpdateNextGuildTutorialStatus");
    public static readonly Method<byte[], byte[]> UpdateNextMultiPlayTutorialStatusMethod = UnaryMethod("UpdateNextMultiPlayTutorialStatus");
    public static readonly Method<byte[], byte[]> UpdateNextQuestJoiningTutorialStatusMethod = UnaryMethod("UpdateNextQuestJoiningTutorialStatus");
    public static readonly Method<byte[], byte[]> UpdateNextReviewTutorialStatusMethod = UnaryMethod("UpdateNextReviewTutorialStatus");
    public static readonly Method<byte[], byte[]> UpdateNextGuildBattleTutorialStatusMethod = UnaryMethod("UpdateNextGuildBattleTutorialStatus");
    public static readonly Method<byte[], byte[]> UpdateNextTicketQuestTutorialStatusMethod = UnaryMethod("UpdateNextTicketQuestTutorialStatus");
    public static readonly Method<byte[], byte[]> GetInitialAssetsDownloadDataMethod = UnaryMethod("GetInitialAssetsDownloadData");

    /// <summary>
    /// The status is the caller's choice and travels in the body, unlike
    /// UpdateMainTutorialStatusAsync, which sends nothing.
    /// </summary>
    public UnaryResult<Unit> AddMainTutorialStatusHistoryAsync(MainTutorialDetailStatus status) =>
        Call<Unit>(AddMainTutorialStatusHistoryMethod, Pack(status));

    public UnaryResult<UserTutorialResponse> GetUserTutorialDataAsync() =>
        Call<UserTutorialResponse>(GetUserTutorialDataMethod, EmptyBody);

    public UnaryResult<UserTutorialResponse> UpdateMainTutorialStatusAsync() =>
        Call<UserTutorialResponse>(UpdateMainTutorialStatusMethod, EmptyBody);

    /// <summary>
    /// Sends the status update and the player's chosen name, role and looks in one request, so no
    /// second call is needed for the settings. Pack gets the eight values in the order ITutorial
    /// declares them. The last five are all ints, so exchanging, say, eyeColor and hairId would
    /// compile and still send a body of the same shape with the wrong meaning.
    /// </summary>
    public UnaryResult<UserTutorialResponse> UpdateMainTutorialStatusAndUserSettingsAsync(
        string name,
        RoleType roleType,
        CharacterSex sex,
        int faceId,
        int eyeColor,
        int hairId,
        int hairColor,
        int voiceId) =>
        Call<UserTutorialResponse>(UpdateMainTutorialStatusAndUserSettingsMethod, Pack(name, roleType, sex, faceId, eyeColor, hairId, hairColor, voiceId));

    /// <summary>
    /// The six UpdateNext calls differ in their descriptor alone, so a copied method that keeps the
    /// old descriptor would advance another tutorial without any compile error.
    /// </summary>
    public UnaryResult<Unit> UpdateNextColosseumTutorialStatusAsync() =>
        Call<Unit>(UpdateNextColosseumTutorialStatusMethod, EmptyBody);

    public UnaryResult<Unit> UpdateNextGuildTutorialStatusAsync() =>
        Call<Unit>(UpdateNextGuildTutorialStatusMethod, EmptyBody);

    public UnaryResult<Unit> UpdateNextMultiPlayTutorialStatusAsync() =>
        Call<Unit>(UpdateNextMultiPlayTutorialStatusMethod, EmptyBody);

    public UnaryResult<Unit> UpdateNextQuestJoiningTutorialStatusAsync() =>
        Call<Unit>(UpdateNextQuestJoiningTutorialStatusMethod, EmptyBody);

    public UnaryResult<Unit> UpdateNextReviewTutorialStatusAsync() =>
        Call<Unit>(UpdateNextReviewTutorialStatusMethod, EmptyBody);

    public UnaryResult<Unit> UpdateNextGuildBattleTutorialStatusAsync() =>
        Call<Unit>(UpdateNextGuildBattleTutorialStatusMethod, EmptyBody);

    public UnaryResult<Unit> UpdateNextTicketQuestTutorialStatusAsync() =>
        Call<Unit>(UpdateNextTicketQuestTutorialStatusMethod, EmptyBody);

    /// <summary>
    /// Reads download data and not progress, so its reply type differs from that of
    /// GetUserTutorialDataAsync, though both send an empty body.
    /// </summary>
    public UnaryResult<InitialAssetsDownloadDataResponse> GetInitialAssetsDownloadDataAsync() =>
        Call<InitialAssetsDownloadDataResponse>(GetInitialAssetsDownloadDataMethod, EmptyBody);
}
