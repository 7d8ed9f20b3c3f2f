using Solvane.Quorin.Data.Chat;
using Solvane.Share.Responses.Chat;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>One of the rewards for a full friend meter. After the last they begin anew.</summary>
/// <param name="HasAlreadyGot">In the present round.</param>
public sealed record FriendMeterBonus(FriendMeterRewardMasterResponse Master, FriendMeter Model, bool HasAlreadyGot)
{
    /// <summary>None while no rewards are in force.</summary>
    public static FriendMeterBonus[]? GetBonuses(FriendMeter friendMeter) =>
        FriendMeterRewardMasterCache.BySelectId[FriendMeterRewardMasterCache.SelectId].OrderBy(static reward => reward.MaxCount).ToArray() is { Length: > 0 } rewards
            ? [.. rewards.Select(reward => new FriendMeterBonus(reward, friendMeter, friendMeter.MaxCount % rewards.Length >= reward.MaxCount))]
            : null;
}
