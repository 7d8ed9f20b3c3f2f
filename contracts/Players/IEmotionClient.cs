/*
 * Sends the IEmotion call by packing both arrays into one body and passing it with the static
 * method descriptor to Call.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.User;

namespace Solvane.Service.Api;

public class IEmotionClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IEmotion>(callInvoker, resolver), IEmotion
{
    public static readonly Method<byte[], byte[]> UpdatePositionEmotionIdAllMethod = UnaryMethod("UpdatePositionEmotionIdAll");

    /// <summary>
    /// Position ids are packed first, then emotion ids, matching the parameter order of IEmotion.
    /// </summary>
    public UnaryResult<UserEmotionAndPositionResponse> UpdatePositionEmotionIdAllAsync(int[] positionIds, int[] emotionIds) =>
        Call<UserEmotionAndPositionResponse>(UpdatePositionEmotionIdAllMethod, Pack(positionIds, emotionIds));
}
