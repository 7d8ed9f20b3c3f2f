using System.Security.Cryptography;
using System.Text;

namespace Talmet.Security;

/// <summary>AES with a key of 32 bytes and a vector of 16, for what the game keeps on the device.</summary>
public static class Cryptography
{
    /// <summary>The encrypted text in Base64.</summary>
    public static string EncodeString(byte[] key, byte[] iv, string value) => Convert.ToBase64String(EncodeBytes(key, iv, Encoding.UTF8.GetBytes(value)));

    /// <summary>Fails on a text that wasn't encoded with this key.</summary>
    public static string DecodeString(byte[] key, byte[] iv, string base64value) =>
        Encoding.UTF8.GetString(DecodeBytes(key, iv, Convert.FromBase64String(base64value)));

    public static byte[] EncodeBytes(byte[] key, byte[] iv, byte[] data)
    {
        using var cipher = Create(key);
        return cipher.EncryptCbc(data, iv);
    }

    /// <inheritdoc cref="DecodeString"/>
    public static byte[] DecodeBytes(byte[] key, byte[] iv, byte[] data)
    {
        using var cipher = Create(key);
        return cipher.DecryptCbc(data, iv);
    }

    private static Aes Create(byte[] key)
    {
        var cipher = Aes.Create();
        cipher.Key = key;
        return cipher;
    }
}
