using System.Text;

namespace Solvane.Share.Logics.Shop;

/// <summary>What the game and the publisher's pages agree on.</summary>
public static class PublisherPages
{
    public const string InfoPath = "/VX_AUTH_WS/authReq.asmx/InfoAuthPageV3";
    public const string PayPath = "/VX_AUTH_WS/authReq.asmx/InfoAuthPay";
    public const string TimeFormat = "yyyy-MM-dd HH:mm:ss";
    public const string BillingAction = "3";
    public const string TraceAction = "8";

    /// <summary>The pages' clock is so far ahead of UTC.</summary>
    public static readonly TimeSpan TimeZone = TimeSpan.FromHours(8);

    /// <summary>The setting that holds the key of an action's page.</summary>
    public static string KeySettingOf(string action) => action switch
    {
        BillingAction => "PublisherBillingKey",
        TraceAction => "PublisherTraceKey",
        _ => "PublisherMemberKey",
    };

    public static string Sign(string action, string game, string accountType, string account, string token, string key, string time) =>
        Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(Encoding.UTF8.GetBytes(action + game + accountType + account + token + key + time)));
}
