using System.Text.Json.Serialization;
using Solvane.Share;
using Talmet.Security;

namespace Solvane.Quorin.Core;

/// <summary>Who the player is for the servers: a number, and a token whose secret signs every call.</summary>
public sealed partial class UserAuthenticationInfo
{
    private static readonly Logger logger = new("UserAuthenticationInfo");

    [JsonInclude]
    [JsonPropertyOrder(1)]
    private string tokenSecret = "";

    [JsonInclude]
    public uint Uid { get; private set; }

    [JsonInclude]
    public string Token { get; private set; } = "";

    /// <summary>Makes this device a new player's. Fails with an <see cref="AlreadyRegisteredException"/> when the servers know it.</summary>
    public static IObservable<UserAuthenticationInfo> RegisterNew()
    {
        var token = Guid.NewGuid().ToString();
        var signature = ClientAuthentication.GenerateTokenSignature(AuthenticationInfoKey.Key, AuthenticationInfoKey.Iv, token);
        return new SolvaneClient().Auth.RegisterNewAsync(token, signature, null!, Device.OperatingSystem, Device.Model, (int)AppConfig.DeviceType)
            .Select(static reply => reply.IsAlreadyRegistered
                ? throw new AlreadyRegisteredException(reply.Uid)
                : SaveNew(reply.Token, reply.Secret, reply.Uid));
    }

    /// <summary>The proof of identity that goes with a call made now.</summary>
    public string GenerateAuthHeader(string contractName, string operationName)
    {
        var now = TimeProvider.System.GetUtcNow().UtcDateTime;
        var signature = ClientAuthentication.SignAuth(Token, tokenSecret, contractName, operationName, now);
        return FormattableString.Invariant($"{Token};{ClientAuthentication.ToUnixTime(now)};{signature}");
    }
}
