/*
 * Declares the remote call that sets emotions by position, implemented by IEmotionClient.
 */
using Solvane.Share.Responses.User;

namespace Solvane.Service.Api;

public interface IEmotion : IRemoteService<IEmotion>
{
    UnaryResult<UserEmotionAndPositionResponse> UpdatePositionEmotionIdAllAsync(int[] positionIds, int[] emotionIds);
}
