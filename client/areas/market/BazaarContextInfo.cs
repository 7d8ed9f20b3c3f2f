using Solvane.Share.Responses.Bazaar;

namespace Solvane.Quorin.Areas.Bazaar.Scripts;

/// <summary>What the player may sell on the market, and what it costs.</summary>
public sealed class BazaarContextInfo(BazaarTopResponse response) : DisposableLogicBase
{
    /// <summary>How many things of the player's are on sale.</summary>
    public int OnReleaseItemNum { get; set; } = response.OnReleaseItemNum;

    /// <summary>In gil, for each thing put on sale.</summary>
    public int PutFee { get; set; } = response.PutFee;

    /// <summary>In percent of the price.</summary>
    public float SalesFee { get; set; } = response.SalesFee;

    public int MaxReleaseNum { get; set; } = response.MaxReleaseNum;

    /// <summary>After so many hours, what nobody has bought comes back.</summary>
    public int CloseTimeLimitHour { get; set; } = response.CloseTimeLimitHour;

    /// <summary>The market asks the server anew when it is next shown.</summary>
    public bool ForceBazaarContextInfoUpdate { get; set; }
}
