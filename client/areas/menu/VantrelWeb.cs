using System.Globalization;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Text;
using Solvane.Share.Logics.Shop;
using Talmet.Core;

namespace Vantrel.Quorin;

/// <summary>The signed addresses of the publisher's pages for the present player. They hold the player's token, so they are never logged.</summary>
public static class VantrelWeb
{
    private const string AccountType = "0";

    /// <summary>The device's own, as far as it has one.</summary>
    private static IPAddress ClientAddress => NetworkInterface.GetAllNetworkInterfaces()
        .Where(static network => network.OperationalStatus == OperationalStatus.Up)
        .SelectMany(static network => network.GetIPProperties().UnicastAddresses)
        .Select(static entry => entry.Address)
        .FirstOrDefault(static address => address.AddressFamily == AddressFamily.InterNetwork && !IPAddress.IsLoopback(address)) ?? IPAddress.Loopback;

    public static string GetHtmlUrl() => GenUrl("2");

    public static string GetBindingUrl() => GenUrl("4");

    public static string GetMemberUrl() => GenUrl("6");

    public static string GetTraceUrl() => GenUrlPay(PublisherPages.TraceAction);

    private static string GenUrl(string action) =>
        $"{AppConfig.PublisherSetting("PublisherAuthURL")}{PublisherPages.InfoPath}?{Query(action, Application.Version, Uri.EscapeDataString)}";

    private static string GenUrlPay(string action) => $"{AppConfig.PublisherSetting("PublisherAuthURL")}{PublisherPages.PayPath}?act="
        + System.Buffers.Text.Base64Url.EncodeToString(Encoding.UTF8.GetBytes(Query(action, "0", static text => text)));

    private static string Query(string action, string page, Func<string, string> escape)
    {
        var context = ApplicationContext.Current;
        var (game, uid, token) = (AppConfig.PublisherSetting("PublisherGameCode"), $"{context.Uid}", context.AuthInfo!.Token);
        var (name, level) = context.User is { UserInfo: { } info } user ? (info.Name.Value ?? "-", user.UserStatusInfo.Level.Value) : ("-", 1);
        var time = (SystemClock.Now.ToUniversalTime() + PublisherPages.TimeZone).ToString(PublisherPages.TimeFormat, CultureInfo.InvariantCulture);
        var signature = PublisherPages.Sign(action, game, AccountType, uid, token, AppConfig.PublisherSetting(PublisherPages.KeySettingOf(action)), time);
        var end = action == PublisherPages.TraceAction ? $"page={page}&signature={signature}" : $"signature={signature}&page={page}";
        return $"action={action}&gamecd={game}&accttype={AccountType}&account={uid}&clientip={ClientAddress}&datetime={escape(time)}&token={escape(token)}"
            + $"&param1={uid}&param2=1&param3=1&param4={escape(name)}&param5={level}&param6={uid}&{end}&channel=Google";
    }
}
