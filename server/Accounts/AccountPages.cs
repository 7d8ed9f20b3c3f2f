using System.Globalization;
using System.Net;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Solvane.Share.Enums;

namespace Solvane.Server;

/// <summary>Pages about the players' accounts, on which the owner of the machine can take one back. They answer the game with a link, as articles do.</summary>
internal static class AccountPages
{
    private const int MostPlayers = 10;
    private const string FederationResult = "federateResult";

    /// <summary>This server knows no other provider than its own machine, which vouches for every player from the start.</summary>
    public static IResult Federate(HttpContext context)
    {
        var query = context.Request.Query;
        var isPlayer = Guid.TryParse(query["state"], out var state)
            && uint.TryParse(query["Uid"], CultureInfo.InvariantCulture, out var uid)
            && context.RequestServices.GetRequiredService<OneTimeTokens>().TryRedeem(uid, query["token"].ToString());
        return Write(isPlayer
            ? "<p>這趟旅程已經保存在這台電腦上。</p><p>在標題畫面選擇「我有帳號」或「帳號轉移」就能找回來。</p>"
                + Link(AccountOperetaionStatus.GameAccountAlreadyLinked, state, "", "知道了", FederationResult)
            : $"<p>這個頁面已經過期，請再開啟一次。</p>{Link(AccountOperetaionStatus.InvalidHeader, state, "", "返回", FederationResult)}");
    }

    public static async Task<IResult> TakeOver(HttpContext context)
    {
        var services = context.RequestServices;
        var isOwner = services.GetRequiredService<Owner>().Has(context.Request.Headers["X-Owner"].ToString());
        if (!Guid.TryParse(context.Request.Query["state"], out var state) || !isOwner)
        {
            return Write($"<p>伺服器認不出這台電腦的主人。</p>{Link(AccountOperetaionStatus.ExternalLoginFailed, state, "", "返回")}");
        }

        var world = services.GetRequiredService<World>();
        var present = context.Request.Headers["Auth"].ToString().Split(';')[0];
        var players = await world.TakeTurnAsync(() => Task.FromResult(FindOthers(world.State.Players, present)), context.RequestAborted);
        return Write(players.Length == 0
            ? $"<p>這台電腦上沒有其他旅程。</p>{Link(AccountOperetaionStatus.ExternalAccountNotLinked, state, "", "返回")}"
            : string.Concat(players.Select(player => Describe(player, state, services.GetRequiredService<TimeProvider>()))));
    }

    /// <summary>Those who have been in the game, the last one first.</summary>
    private static Player[] FindOthers(IEnumerable<Player> players, string present) =>
    [
        .. players.Where(player => player.Token != present && player.LastLogin > player.Registered)
            .OrderByDescending(static player => player.LastLogin)
            .Take(MostPlayers),
    ];

    private static string Describe(Player player, Guid state, TimeProvider time)
    {
        var last = time.ToLocal(player.LastLogin).ToString("M月d日 HH:mm", CultureInfo.InvariantCulture);
        var credentials = $"&newToken={player.Token}&secret={player.Secret}&uid={player.Uid}";
        return $"<h2>{WebUtility.HtmlEncode(player.Name)}</h2><p>編號 {player.Uid}，上次出發 {last}</p>"
            + Link(AccountOperetaionStatus.TakeOverSucceeded, state, credentials, "接續這趟旅程");
    }

    private static string Link(AccountOperetaionStatus status, Guid state, string arguments, string label, string path = "takeOverResult") =>
        $"<a class=\"button\" href=\"{WebUtility.HtmlEncode($"game://{path}?opcode={status:D}&state={state}{arguments}")}\">{label}</a>";

    private static IResult Write(string body) =>
        Results.Content($"<!DOCTYPE html><html lang=\"zh-TW\"><title>帳號轉移</title>{body}</html>", "text/html; charset=utf-8");
}
