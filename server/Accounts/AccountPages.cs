/*
 * Serves two HTML pages through which the game keeps a player's journey and later gives it back.
 * Federate recognises the player by a one-time token and clears the profile's unlinked mark.
 * TakeOver asks for the owner's key instead and lists other players, leaving out those whose mark
 * is still set until Federate has cleared it. Both end in buttons whose links carry a status and
 * the caller's own state back to the game.
 */
using System.Globalization;
using Microsoft.AspNetCore.Http;

namespace Solvane.Server;

/// <summary>Pages about the players' accounts, on which the owner of the machine can take one back. They answer the game with a link, as articles do.</summary>
internal sealed class AccountPages(Store store, OneTimeTokens tokens, Owner owner, TimeProvider time) : IPages
{
    public const string Provider = "Machine";

    /// <summary>
    /// Applied after sorting, so the players who logged in latest are the ones that stay.
    /// </summary>
    private const int MostPlayers = 10;
    private const string FederationResult = "federateResult";
    private const string Stranger = "<p class=\"center\">伺服器認不出這台電腦的主人。</p>";

    public void Map(PageMap pages)
    {
        pages.Add("/User/Federate", Federate);
        pages.Add("/User/Takeover", TakeOver);
    }

    /// <summary>How a journey is found again.</summary>
    private string Advice => $"<p class=\"center\">{(owner.VouchesForPlayers ? "在標題畫面選擇「我有帳號」或「帳號轉移」就能找回來。" : "換電腦的時候，請把這台電腦上的遊戲資料夾一起帶走。")}</p>";

    /// <summary>
    /// The D format writes the status as a number, not as its name. Further arguments follow the
    /// state directly, so they must bring their own leading ampersand.
    /// </summary>
    private static string Link(AccountOperetaionStatus status, Guid state, string arguments, string label, string path = "takeOverResult") =>
        Html.Button($"{path}?opcode={status:D}&state={state}{arguments}", label);

    private static string Write(string body) => Html.Page("帳號轉移", body);

    /// <summary>This server knows no other provider than its own machine, which vouches for every player from the start.</summary>
    private string Federate(HttpRequest request)
    {
        // The token is redeemed last, because redeeming uses it up: a request with an unreadable
        // state or Uid leaves it valid.
        if (!Guid.TryParse(request.Query["state"], out var state)
            || !uint.TryParse(request.Query["Uid"], CultureInfo.InvariantCulture, out var uid)
            || !tokens.TryRedeem(uid, request.Query["token"].ToString()))
        {
            return Write($"<p class=\"center\">這個頁面已經過期，請再開啟一次。</p>{Link(AccountOperetaionStatus.InvalidHeader, state, "", "返回", FederationResult)}");
        }

        if (!owner.VouchesForPlayers)
        {
            return Write(Stranger + Advice + Link(AccountOperetaionStatus.FederationCancelled, state, "", "返回", FederationResult));
        }

        var profile = store.Get<Player>(uid).Section<ProfileState>();
        // Must be read before the mark is cleared below. A first visit answers
        // FederationSucceeded, a later one with a new token GameAccountAlreadyLinked.
        var status = profile.IsUnlinked ? AccountOperetaionStatus.FederationSucceeded : AccountOperetaionStatus.GameAccountAlreadyLinked;
        profile.IsUnlinked = false;
        return Write("<p class=\"center\">這趟旅程已經保存好了。</p>" + Advice + Link(status, state, "", "知道了", FederationResult));
    }

    private string TakeOver(HttpRequest request)
    {
        // A missing header reads as an empty string, which can't equal the key, so it is refused
        // like a wrong one.
        if (!Guid.TryParse(request.Query["state"], out var state) || !owner.Has(request.Headers["X-Owner"].ToString()))
        {
            return Write(Stranger + (owner.VouchesForPlayers ? "" : Advice) + Link(AccountOperetaionStatus.ExternalLoginFailed, state, "", "返回"));
        }

        // Auth has the form token;time;signature, and the part before the first semicolon is
        // enough to leave the present player out of the list.
        var others = FindOthers(request.Headers["Auth"].ToString().Split(';')[0]);
        return Write(others.Length == 0
            ? $"<p class=\"center\">這台電腦上沒有其他旅程。</p>{Link(AccountOperetaionStatus.TakeOverCancelled, state, "", "返回")}"
            : string.Concat(others.Select(other => Describe(other.Account, other.Player, state))));
    }

    /// <summary>Those who have been in the game, the last one first.</summary>
    private (Account Account, Player Player)[] FindOthers(string present) =>
    [
        .. store.All<Account>().Where(account => account.Token != present)
            .Select(account => (account, Player: store.Peek<Player>(account.Uid)!))
            .Where(static other => other.Player.LastLogin > other.Player.Registered && !other.Player.Section<ProfileState>().IsUnlinked)
            .OrderByDescending(static other => other.Player.LastLogin)
            .Take(MostPlayers),
    ];

    private string Describe(Account account, Player player, Guid state)
    {
        var last = time.ToLocal(player.LastLogin).ToString("M月d日 HH:mm", CultureInfo.InvariantCulture);
        // Session looks a caller up by this token and checks the signature with this secret, so
        // the game needs both to go on as the other player.
        var credentials = $"&newToken={account.Token}&secret={account.Secret}&uid={account.Uid}";
        return $"<h2>{Html.Text(player.Name)}</h2><p>編號 {player.Uid}，上次出發 {last}</p>"
            + Link(AccountOperetaionStatus.TakeOverSucceeded, state, credentials, "接續這趟旅程");
    }
}
