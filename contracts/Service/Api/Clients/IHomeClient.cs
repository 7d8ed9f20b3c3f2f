using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Home;

namespace Solvane.Service.Api;

public class IHomeClient : ServiceClient<IHome>, IHome
{
    private static readonly Method<byte[], byte[]> GetEventBannerResponsesMethod = UnaryMethod("IHome", "GetEventBannerResponses");
    private static readonly Method<byte[], byte[]> GetBannerResponsesBySceneNameMethod = UnaryMethod("IHome", "GetBannerResponsesBySceneName");
    private static readonly Method<byte[], byte[]> GetHomeBackgroundAssetMethod = UnaryMethod("IHome", "GetHomeBackgroundAsset");

    public IHomeClient()
    {
    }

    public IHomeClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<EventBannerResponse[]> GetEventBannerResponsesAsync() =>
        Call<EventBannerResponse[]>(GetEventBannerResponsesMethod, EmptyBody);

    public UnaryResult<BannerResponse[]> GetBannerResponsesBySceneNameAsync(string sceneName) =>
        Call<BannerResponse[]>(GetBannerResponsesBySceneNameMethod, Pack(sceneName));

    public UnaryResult<QuorinAssetSourceResponse> GetHomeBackgroundAssetAsync() =>
        Call<QuorinAssetSourceResponse>(GetHomeBackgroundAssetMethod, EmptyBody);

    protected override ServiceClient<IHome> Create() => new IHomeClient();
}
