using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Http;
using Solvane.Share.Exceptions;
using Solvane.Share.Responses;
using Talmet.Security;

namespace Solvane.Server;

/// <summary>One call and who makes it.</summary>
internal sealed class Session(Store store, Accounts accounts, Connections connections, IHttpContextAccessor http)
{
    private const string AuthHeader = "x-auth";

    /// <summary>A signature is made for one call, or for a battle. Players' clocks may be wrong by some hours, as after a change of time zone.</summary>
    private static readonly TimeSpan validity = 1.Days();

    private uint? uid;

    /// <summary>Who calls. Holds outside the turn too, for as long as a stream is open.</summary>
    public uint Uid => Identify();

    /// <summary>Takes the caller.</summary>
    public Player Player => store.Get<Player>(Uid);

    /// <summary>None for callers who haven't registered yet.</summary>
    public Player? KnownPlayer => Header.Length == 0 ? null : Player;

    /// <summary>What the client calls its channel. A battle's stays the same when it reconnects.</summary>
    public string ConnectionId { get; } = http.HttpContext?.Request.Headers["connection_id"].ToString() ?? "";

    private string Header => http.HttpContext!.Request.Headers[AuthHeader].ToString();

    /// <summary>Fails unless the call is signed or, where that is enough, comes over a connection that was admitted.</summary>
    public uint Identify(bool isByConnection = false) => uid ??= isByConnection && Header.Length == 0 && connections.Find(ConnectionId) is { } admitted ? admitted : CheckSignature();

    /// <summary>Tells whose secret signed the call, and fails when nobody's did.</summary>
    public uint CheckSignature()
    {
        if (Header.Split(';') is not [var token, var time, var signature] || !uint.TryParse(time, out var seconds))
        {
            throw new SolvaneStatusException(SolvaneStatusCode.AuthenticationFailed, $"The call has no readable {AuthHeader}.", null, null);
        }

        if ((TimeProvider.System.GetUtcNow() - DateTimeOffset.FromUnixTimeSeconds(seconds)).Duration() > validity)
        {
            throw Refusal.With(new ReturnToTitleErrorResponse { Message = "這台電腦的日期不對。\n請調整日期和時間，再試一次。" }, SolvaneStatusCode.ForceReturnToTitle);
        }

        var account = accounts.FindByToken(token)
            ?? throw new SolvaneStatusException(SolvaneStatusCode.LostAuthentication, "Nobody is registered under this token.", null, null);
        var expected = ClientAuthentication.SignAuth(token, account.Secret, "gRPC", "Op", ClientAuthentication.FromUnixTime(seconds));
        if (!CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(expected), Encoding.UTF8.GetBytes(signature)))
        {
            throw new SolvaneStatusException(SolvaneStatusCode.AuthenticationFailed, "The call's signature is wrong.", null, null);
        }

        return account.Uid;
    }
}
