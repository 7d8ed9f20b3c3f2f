using System.Security.Cryptography;
using Solvane.Server.Rpc;
using Solvane.Service.Api;
using Solvane.Share.Enums;
using Solvane.Share.Exceptions;
using Solvane.Share.Responses.Auth;
using Talmet.Security;

namespace Solvane.Server;

internal sealed class Auth(World world, NewPlayers newPlayers, HostAddresses addresses) : IAnswers<IAuth>
{
    public ServiceStatusResponse GetServiceStatusAsync() => new()
    {
        ServiceStatus = ServiceStatus.Normal,
        ApiEndPoint = addresses.Files!.GetLeftPart(UriPartial.Authority),
        ApplicationVersion = "",
        UserPolicyVersion = "0",
    };

    /// <summary>A client that asks again with the same token, because it never heard the answer, gets the same player.</summary>
    public RegisiterNewResponse RegisterNewAsync(
        string token, string tokenSignature, string? deviceUniqueIdentifier, string operatingSystem, string deviceModel, int deviceType)
    {
        if (string.IsNullOrEmpty(token) || tokenSignature != ClientAuthentication.GenerateTokenSignature(null, null, token))
        {
            throw new SolvaneStatusException(SolvaneStatusCode.AuthenticationFailed, "The token's signature is wrong.", null, null);
        }

        var player = world.State.Players.Find(player => player.Proposal == token);
        if (player is null)
        {
            player = newPlayers.Create(++world.State.LastUid, token, NewKey(), NewKey());
            world.State.Players.Add(player);
        }

        return new() { Uid = player.Uid, Token = player.Token, Secret = player.Secret };
    }

    private static string NewKey() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));
}
