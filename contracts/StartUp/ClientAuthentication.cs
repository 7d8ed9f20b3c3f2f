using System.Security.Cryptography;
using System.Text;

namespace Talmet.Security;

/// <summary>The digests by which a server knows that a call comes from the game and its player.</summary>
public static class ClientAuthentication
{
    private const string Sio = "lanternbearerway";
    private const string Osio = "paperskyfirefolk";
    private const string unreservedChars = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789-_.~";

    /// <summary>Goes with the token that a new player proposes. Key and vector take no part.</summary>
    public static string GenerateTokenSignature(byte[]? key, byte[]? iv, string token) => Digest(token + Sio);

    /// <summary>Signs a call at a time, in whole seconds.</summary>
    public static string SignAuth(string? token, string? secret, string? contractName, string? operationName, DateTime timeStamp) =>
        Digest(FormattableString.Invariant($"{token}{secret}{ToUnixTime(timeStamp)}{Osio}{contractName}{operationName}"));

    public static long ToUnixTime(DateTime target) => (long)(target.ToUniversalTime() - DateTime.UnixEpoch).TotalSeconds;

    public static DateTime FromUnixTime(long unixTime) => DateTime.UnixEpoch.AddSeconds(unixTime);

    public static string UrlEncode(string value) => UrlEncode(value, Encoding.UTF8);

    /// <summary>Keeps letters, digits and "-_.~"; every other byte becomes a percent sign and two digits.</summary>
    public static string UrlEncode(string value, Encoding encoding)
    {
        var text = new StringBuilder();
        foreach (var code in encoding.GetBytes(value))
        {
            _ = unreservedChars.Contains((char)code) ? text.Append((char)code) : text.Append('%').Append(code.ToString("X2"));
        }

        return text.ToString();
    }

    private static string Digest(string text) => Convert.ToBase64String(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
}
