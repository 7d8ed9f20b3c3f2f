using System.Net;
using Grpc.Core;
using Solvane.Share.Exceptions;
using Solvane.Share.Responses.Auth;
using Talmet.Security;

namespace Solvane.Server;

[Anonymous]
internal sealed class Auth(Accounts accounts, Registrations registrations, Players players, FirstRun firstRun, Release release, GameServerOptions options, HostAddresses addresses) : IAnswers<IAuth>
{
    private const int LongestToken = 64;

    public ServiceStatusResponse GetServiceStatusAsync() => new()
    {
        ServiceStatus = ServiceStatus.Normal,
        ApiEndPoint = addresses.Files!.GetLeftPart(UriPartial.Authority),
        ApplicationVersion = $"{release.Version}",
        UserPolicyVersion = "0",
    };

    /// <summary>A client that asks again with the same token, because it never heard the answer, gets the same player.</summary>
    public RegisiterNewResponse RegisterNewAsync(
        string token, string tokenSignature, string? deviceUniqueIdentifier, string operatingSystem, string deviceModel, int deviceType, ServerCallContext context)
    {
        if (token.Length is 0 or > LongestToken || tokenSignature != ClientAuthentication.GenerateTokenSignature(null, null, token))
        {
            throw new SolvaneStatusException(SolvaneStatusCode.AuthenticationFailed, "The token's signature is wrong.", null, null);
        }

        var account = accounts.FindByProposal(token) ?? accounts.Open(Register(context.GetHttpContext().Connection.RemoteIpAddress!).Uid, token);
        return new() { Uid = account.Uid, Token = account.Token, Secret = account.Secret };
    }

    /// <summary>Takes what support staff would need to find a lost account. There is none here, so the credentials aren't kept.</summary>
    public void RegisterBkupTokensAsync(string contactKey, string tokens)
    {
    }

    private Player Register(IPAddress address)
    {
        registrations.Count(address);
        var player = players.Register();
        if (options.TeachesNewPlayers)
        {
            firstRun.Begin(player);
        }

        return player;
    }
}
