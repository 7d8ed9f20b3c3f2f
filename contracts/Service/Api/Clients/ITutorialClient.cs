using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Tutorial;

namespace Solvane.Service.Api;

public class ITutorialClient : ServiceClient<ITutorial>, ITutorial
{
    private static readonly Method<byte[], byte[]> AddMainTutorialStatusHistoryMethod = UnaryMethod("ITutorial", "AddMainTutorialStatusHistory");
    private static readonly Method<byte[], byte[]> GetUserTutorialDataMethod = UnaryMethod("ITutorial", "GetUserTutorialData");
    private static readonly Method<byte[], byte[]> UpdateMainTutorialStatusMethod = UnaryMethod("ITutorial", "UpdateMainTutorialStatus");
    private static readonly Method<byte[], byte[]> UpdateMainTutorialStatusAndUserSettingsMethod = UnaryMethod("ITutorial", "UpdateMainTutorialStatusAndUserSettings");
    private static readonly Method<byte[], byte[]> UpdateNextColosseumTutorialStatusMethod = UnaryMethod("ITutorial", "UpdateNextColosseumTutorialStatus");
    private static readonly Method<byte[], byte[]> UpdateNextGuildTutorialStatusMethod = UnaryMethod("ITutorial", "UpdateNextGuildTutorialStatus");
    private static readonly Method<byte[], byte[]> UpdateNextMultiPlayTutorialStatusMethod = UnaryMethod("ITutorial", "UpdateNextMultiPlayTutorialStatus");
    private static readonly Method<byte[], byte[]> UpdateNextQuestJoiningTutorialStatusMethod = UnaryMethod("ITutorial", "UpdateNextQuestJoiningTutorialStatus");
    private static readonly Method<byte[], byte[]> UpdateNextReviewTutorialStatusMethod = UnaryMethod("ITutorial", "UpdateNextReviewTutorialStatus");
    private static readonly Method<byte[], byte[]> UpdateNextGuildBattleTutorialStatusMethod = UnaryMethod("ITutorial", "UpdateNextGuildBattleTutorialStatus");
    private static readonly Method<byte[], byte[]> UpdateNextTicketQuestTutorialStatusMethod = UnaryMethod("ITutorial", "UpdateNextTicketQuestTutorialStatus");
    private static readonly Method<byte[], byte[]> GetInitialAssetsDownloadDataMethod = UnaryMethod("ITutorial", "GetInitialAssetsDownloadData");

    public ITutorialClient()
    {
    }

    public ITutorialClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<Unit> AddMainTutorialStatusHistoryAsync(MainTutorialDetailStatus status) =>
        Call<Unit>(AddMainTutorialStatusHistoryMethod, Pack(status));

    public UnaryResult<UserTutorialResponse> GetUserTutorialDataAsync() =>
        Call<UserTutorialResponse>(GetUserTutorialDataMethod, EmptyBody);

    public UnaryResult<UserTutorialResponse> UpdateMainTutorialStatusAsync() =>
        Call<UserTutorialResponse>(UpdateMainTutorialStatusMethod, EmptyBody);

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

    public UnaryResult<InitialAssetsDownloadDataResponse> GetInitialAssetsDownloadDataAsync() =>
        Call<InitialAssetsDownloadDataResponse>(GetInitialAssetsDownloadDataMethod, EmptyBody);

    protected override ServiceClient<ITutorial> Create() => new ITutorialClient();
}
