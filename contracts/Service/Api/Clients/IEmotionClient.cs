using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.User;

namespace Solvane.Service.Api;

public class IEmotionClient : ServiceClient<IEmotion>, IEmotion
{
    private static readonly Method<byte[], byte[]> UpdatePositionEmotionIdAllMethod = UnaryMethod("IEmotion", "UpdatePositionEmotionIdAll");

    public IEmotionClient()
    {
    }

    public IEmotionClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<UserEmotionAndPositionResponse> UpdatePositionEmotionIdAllAsync(int[] positionIds, int[] emotionIds) =>
        Call<UserEmotionAndPositionResponse>(UpdatePositionEmotionIdAllMethod, Pack(positionIds, emotionIds));

    protected override ServiceClient<IEmotion> Create() => new IEmotionClient();
}
