using Solvane.Share.Responses.LoginBonus;

namespace Solvane.Quorin.Areas.LoginBonus.Scripts;

/// <summary>The bonus for all days on which the player has come.</summary>
public sealed class TotalLoginBonusInfo(TotalLoginBonusResponse response)
{
    public bool IsUnlockedAlready => response.IsUnlockedAlready;

    public TotalLoginBonusRewardResponse Reward => response.Rewards;

    public static TotalLoginBonusInfo Create(TotalLoginBonusResponse response) => new(response);
}
