using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.LoginBonus;

namespace Solvane.Quorin.Areas.LoginBonus.Scripts;

/// <summary>The bonus for a player's first days.</summary>
public sealed class BeginnerLoginBonusInfo(LoginBonusResponse response) : LoginBonusInfoBase
{
    public BeginnerLoginBonusResponse BeginnerLoginBonus { get; } = response.BeginnerLoginBonus;

    public BeginnerLoginBonusDetailInfo BeginnerCurrentInfo { get; } = new(response.BeginnerLoginBonus);
}

/// <summary>How far the player has come.</summary>
public sealed class BeginnerLoginBonusDetailInfo : LoginBonusRun
{
    public BeginnerLoginBonusDetailInfo(BeginnerLoginBonusResponse response)
        : base(response.AllItems, response.UnlockedBonusPageNo, response.UnlockedBonusOrder) => FeaturedItems = [.. LastOfPages];

    /// <summary>The last reward of each page, with the number of its page and of its day.</summary>
    public (int PageNo, int Day, ISolvaneObject Item)[] FeaturedItems { get; }

    /// <summary>The day on which the last reward of all comes.</summary>
    public int FinalFeaturedItemCount => DayCount;
}
