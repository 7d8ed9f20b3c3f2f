using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Home;

namespace Solvane.Service.Api;

public class IHomeClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IHome>(callInvoker, resolver), IHome
{
    public static readonly Method<byte[], byte[]> GetEventBannerResponsesMethod = UnaryMethod("GetEventBannerResponses");
    public static readonly Method<byte[], byte[]> GetBannerResponsesBySceneNameMethod = UnaryMethod("GetBannerResponsesBySceneName");
    public static readonly Method<byte[], byte[]> GetHomeBackgroundAssetMethod = UnaryMethod("GetHomeBackgroundAsset");

    public UnaryResult<EventBannerResponse[]> GetEventBannerResponsesAsync() =>
        Call<EventBannerResponse[]>(GetEventBannerResponsesMethod, EmptyBody);

    public UnaryResult<BannerResponse[]> GetBannerResponsesBySceneNameAsync(string sceneName) =>
        Call<BannerResponse[]>(GetBannerResponsesBySceneNameMethod, Pack(sceneName));

    public UnaryResult<QuorinAssetSourceResponse> GetHomeBackgroundAssetAsync() =>
        Call<QuorinAssetSourceResponse>(GetHomeBackgroundAssetMethod, EmptyBody);
}
