/*
 * Finds out from the auth header who makes a call, when somebody first asks. Player looks the
 * token up, signs token and time again with that player's secret and compares; a success is kept
 * for the session, a failure is tried anew at the next access. KnownPlayer gives null just for a
 * missing or empty header, and otherwise fails as Player does.
 */
using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Http;
using Solvane.Share.Enums;
using Solvane.Share.Exceptions;
using Talmet.Security;

namespace Solvane.Server;

/// <summary>One call and who makes it.</summary>
public sealed class Session(World world, IHttpContextAccessor http)
{
    private const string AuthHeader = "x-auth";

    /// <summary>The player whose secret signed the call. Fails when nobody's did.</summary>
    public Player Player => field ??= Identify(Header);

    /// <summary>None for callers who haven't registered yet.</summary>
    public Player? KnownPlayer => Header.Length == 0 ? null : Player;

    private string Header => http.HttpContext!.Request.Headers[AuthHeader].ToString();

    private Player Identify(string header)
    {
        // Exactly three parts are needed: "abc;17;xyz" passes, while "abc;17" and "abc;-17;xyz"
        // fail.
        if (header.Split(';') is not [var token, var time, var signature] || !uint.TryParse(time, out var seconds))
        {
            throw new SolvaneStatusException(SolvaneStatusCode.AuthenticationFailed, $"The call has no readable {AuthHeader}.", null, null);
        }

        var player = world.State.Players.Find(player => player.Token == token)
            ?? throw new SolvaneStatusException(SolvaneStatusCode.LostAuthentication, "Nobody is registered under this token.", null, null);
        var expected = ClientAuthentication.SignAuth(token, player.Secret, "gRPC", "Op", ClientAuthentication.FromUnixTime(seconds));
        // Takes equally long wherever two signatures of one length differ.
        return CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(expected), Encoding.UTF8.GetBytes(signature))
            ? player
            : throw new SolvaneStatusException(SolvaneStatusCode.AuthenticationFailed, "The call's signature is wrong.", null, null);
    }
}
