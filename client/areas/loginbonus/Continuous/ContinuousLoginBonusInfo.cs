using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.LoginBonus;

namespace Solvane.Quorin.Areas.LoginBonus.Scripts;

/// <summary>The bonus for days without a break.</summary>
public sealed class ContinuousLoginBonusInfo : LoginBonusInfoBase
{
    public ContinuousLoginBonusInfo(LoginBonusResponse response)
    {
        var bonus = response.ContinuousLoginBonus;
        (ContinuousDays, RemainingDays, IsUnlocked) = (bonus.ContinuousDays, bonus.RemainingDays, bonus.IsUnlocked);
        Reward = SolvaneObjectBase.Create(new() { ObjectCategory = bonus.Reward.Category, ObjectId = bonus.Reward.ObjectId, Num = bonus.Reward.Num }).WithNum();
    }

    public int ContinuousDays { get; }

    /// <summary>Days that are still missing. When the reward has just come, those to the next one.</summary>
    public int RemainingDays { get; }

    public ISolvaneObject Reward { get; }

    /// <summary>Whether today's login has brought the reward.</summary>
    public bool IsUnlocked { get; }
}
