using System.Globalization;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Solvane.Share.Logics.Shop;
using Solvane.Share.Responses.Menu;

namespace Solvane.Server;

using Microsoft.AspNetCore.WebUtilities;

/// <summary>The publisher's pages. They show what is stored, never what the address says, and change nothing.</summary>
internal sealed class PublisherSite(Accounts accounts, Players players, Ranks ranks, ShopTables tables, X509Certificate2 certificate, TimeProvider time) : IPages, IFills<MenuResponse>
{
    private const string GameCode = "100001";
    private const int KeyLength = 10;

    private static readonly TimeSpan Lifetime = 10.Minutes();

    /// <summary>The same for as long as the server keeps its certificate, so that games play on when it comes back.</summary>
    private readonly Dictionary<string, string> settings = SettingsOf(certificate);

    /// <summary>What the game needs to sign addresses.</summary>
    public static Dictionary<string, string> SettingsOf(X509Certificate2 certificate)
    {
        using var secret = certificate.GetECDsaPrivateKey()!;
        var seed = secret.ExportECPrivateKey();
        return new(new[] { "", PublisherPages.BillingAction, PublisherPages.TraceAction }.ToDictionary(
            PublisherPages.KeySettingOf, action => Convert.ToHexStringLower(HMACSHA256.HashData(seed, Encoding.UTF8.GetBytes(action)))[..KeyLength]))
        {
            ["PublisherGameCode"] = GameCode,
        };
    }

    public void Fill(Player player, MenuResponse record) => record.VRTheaterDeeplink = new() { IsVRTheaterButtonVisible = true };

    public void Map(PageMap pages)
    {
        pages.Add(PublisherPages.InfoPath, request => Write(name => request.Query[name].ToString()));
        pages.Add(PublisherPages.PayPath, request =>
        {
            var act = request.Query["act"].ToString();
            var fields = (System.Buffers.Text.Base64Url.IsValid(act) ? Encoding.UTF8.GetString(WebEncoders.Base64UrlDecode(act)) : "").Split('&');

            // Nothing in it is escaped, so a name may look like further fields: those before it count first, the signature last.
            return Write(name => (name == "signature" ? Enumerable.Reverse(fields) : fields).FirstOrDefault(field => field.StartsWith(name + "=", StringComparison.Ordinal))?[(name.Length + 1)..] ?? "");
        });
    }

    private static string Page(string title, string text) => Html.Page(title, $"<meta charset=\"utf-8\"><h1>{Html.Text(title)}</h1>{Html.Paragraphs(text)}");

    private string Write(Func<string, string> field) => (Visitor(field), field("action")) switch
    {
        (null, _) => Page("連結已過期", "請回到遊戲，再開啟一次。"),
        (_, PublisherPages.BillingAction) => Page("儲值", "這裡不販售任何東西，也不會收取任何費用。"),
        ({ } player, PublisherPages.TraceAction) => Page("模擬商店的紀錄", string.Join('\n', player.Purchases.Orders
            .Select(order => $"{order.Day:yyyy/MM/dd}　{Array.Find(tables.Product, product => product.ItemId == order.ItemId)?.Name}")
            .DefaultIfEmpty("還沒有任何紀錄。"))),
        ({ } player, _) => Page("會員專頁", $"{player.Name}\n玩家編號：{player.Uid}\n等級：{ranks.Of(player).Level}\n\n這個遊戲沒有發行商的會員制度，所有資料都只存在遊戲的伺服器上。"),
    };

    private Player? Visitor(Func<string, string> field)
    {
        var signature = PublisherPages.Sign(
            field("action"), GameCode, field("accttype"), field("account"), field("token"), settings[PublisherPages.KeySettingOf(field("action"))], field("datetime"));
        return CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(signature), Encoding.UTF8.GetBytes(field("signature")))
            && DateTime.TryParseExact(field("datetime"), PublisherPages.TimeFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var sent)
            && (time.GetUtcNow().UtcDateTime + PublisherPages.TimeZone - sent).Duration() <= Lifetime
            && accounts.FindByToken(field("token")) is { } account
            && $"{account.Uid}" == field("account")
                ? players.Peek(account.Uid)
                : null;
    }
}
