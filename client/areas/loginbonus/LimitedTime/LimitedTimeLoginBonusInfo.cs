using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.LoginBonus;

namespace Solvane.Quorin.Areas.LoginBonus.Scripts;

/// <summary>The bonus for logins in the morning, by day and at night.</summary>
public sealed class LimitedTimeLoginBonusInfo(LoginBonusResponse response) : LoginBonusInfoBase
{
    public LimitedTimeLoginBonusDetailInfo[] DetailInfos { get; } =
        Array.ConvertAll(response.LimitedTimeLoginBonuses, static part => new LimitedTimeLoginBonusDetailInfo(part));
}

/// <summary>The rewards of one time of day.</summary>
public sealed class LimitedTimeLoginBonusDetailInfo(LimitedTimeLoginBonusResponse res)
{
    public LimitedTimeLoginBonusKind kind => res.Kind;

    public LimitedTimeLoginReward[] rewards { get; } = CreateReward(res.Rewards, res.Index, res.IsUnlocked);

    /// <param name="progressIndex">The place of the last reward that the player has, from 0.</param>
    /// <param name="isNewUnlocked">Whether that one came with this login.</param>
    public static LimitedTimeLoginReward[] CreateReward(LoginBonusMasterResponse[] rewardRes, int progressIndex, bool isNewUnlocked) =>
        [.. rewardRes.OrderBy(static slot => slot.Order).Select((slot, place) =>
            new LimitedTimeLoginReward(slot.ToReward().WithNum(), place + 1, isNewUnlocked && place == progressIndex, place <= progressIndex))];
}

/// <param name="Order">From 1.</param>
/// <param name="IsNewUnlocked">Whether it came with this login.</param>
/// <param name="IsUnloked">Whether the player has it.</param>
public sealed record LimitedTimeLoginReward(ISolvaneObject SolvaneObject, int Order, bool IsNewUnlocked, bool IsUnloked);
