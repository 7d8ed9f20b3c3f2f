using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Solvane.Share;
using Talmet.Security;

namespace Solvane.Quorin.Core;

/// <remarks>
/// The credentials are kept encrypted: in a file of their own, in the preferences, and in a copy for each time they changed.
/// The file decides; one readable place is enough to find the player's account again.
/// </remarks>
public sealed partial class UserAuthenticationInfo
{
    internal const string LegacyKey = "Solvane.UserAuthenticationInfo";
    internal const string NewKey = "Solvane.UserAuthenticationInfo2";
    private const string KeyDir = "SolvaneAuth";
    private const string NewPath1 = "solvane_auth.bin";
    private const string OriginalBkupDir = "AuthBkup";
    private const string CopyPrefix = "authbkup_";
    private const string OldPrefix = "oldbkup_";

    private static readonly JsonSerializerOptions recordOptions = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private static string FilePath => Path.Combine(Application.PersistentFolder, KeyDir, NewPath1);

    private static string CopyFolder => Path.Combine(Application.PersistentFolder, OriginalBkupDir);

    /// <summary>The credentials of this device, or none.</summary>
    public static UserAuthenticationInfo? Load() => LoadLegacy() ?? LoadFile() ?? LoadPreference() ?? LoadCopy();

    /// <summary>Makes these the credentials of this device. Fails with the former ones in place if the file can't be written.</summary>
    public static UserAuthenticationInfo SaveNew(string token, string tokenSecret, uint uid)
    {
        var info = new UserAuthenticationInfo { Token = token, tokenSecret = tokenSecret, Uid = uid };
        var text = Cryptography.EncodeString(AuthenticationInfoKey.Key, AuthenticationInfoKey.Iv, JsonSerializer.Serialize(info, recordOptions));
        Write(FilePath, text);
        Preferences.SetText(NewKey, text);
        Preferences.Flush();
        try
        {
            Write(NewCopyPath(CopyPrefix), text);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            logger.Exception(error);
        }

        return info;
    }

    /// <summary>Makes this device nobody's. The copies stay for the support, and no longer count.</summary>
    public static void Clear()
    {
        Preferences.Delete(LegacyKey);
        Preferences.Delete(NewKey);
        Preferences.Flush();
        if (File.Exists(FilePath))
        {
            File.Delete(FilePath);
        }

        foreach (var copy in FindCopies())
        {
            File.Move(copy, Path.Combine(CopyFolder, OldPrefix + Path.GetFileName(copy)[CopyPrefix.Length..]), overwrite: true);
        }
    }

    /// <summary>By which the support finds lost accounts: the copies, a line each, as encrypted as they are kept.</summary>
    public static string GetBkupAuthInfos() => Directory.Exists(CopyFolder)
        ? string.Join("\r\n", Directory.EnumerateFiles(CopyFolder).Select(file => $"{Path.GetFileNameWithoutExtension(file)},{File.ReadAllText(file)}"))
        : "";

    /// <summary>Moves the credentials of an earlier version to where they are kept now.</summary>
    private static UserAuthenticationInfo? LoadLegacy()
    {
        if (!Preferences.Has(LegacyKey))
        {
            return null;
        }

        var text = Preferences.GetText(LegacyKey);
        if (TryRead(() => text, error => logger.Exception(error)) is not { } info)
        {
            return null;
        }

        try
        {
            Log.Info($"Saving NewKey:{info.Uid}");
            SaveNew(info.Token, info.tokenSecret, info.Uid);
            Log.Info($"Backup LegacyKey:{info.Uid}");
            Write(NewCopyPath(OldPrefix), text);
            Preferences.Delete(LegacyKey);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The old entry is still there for the next start.
            logger.Exception(error);
        }

        return info;
    }

    private static UserAuthenticationInfo? LoadPreference()
    {
        if (Preferences.GetText(NewKey) is not { Length: > 0 } text
            || TryRead(() => text, error => logger.Error($"AuthDecryptError:|{error.Message}")) is not { } info)
        {
            return null;
        }

        Log.Info($"LoadFrom NewAuthKey:{info.Uid}");
        return info;
    }

    private static UserAuthenticationInfo? LoadFile()
    {
        if (!File.Exists(FilePath))
        {
            if (Preferences.Has(NewKey))
            {
                logger.Error("AuthFile2 is not exists");
            }

            return null;
        }

        return Restore(FilePath, "LoadFrom NewAuthKey2:");
    }

    private static UserAuthenticationInfo? LoadCopy() => FindCopies().Select(file => Restore(file, "LoadFrom backup:")).FirstOrDefault(info => info is not null);

    /// <summary>The latest first.</summary>
    private static string[] FindCopies() => Directory.Exists(CopyFolder)
        ? [.. Directory.EnumerateFiles(CopyFolder, CopyPrefix + "*.bin").OrderDescending(StringComparer.Ordinal)]
        : [];

    /// <summary>Reads a file and puts the preference right.</summary>
    private static UserAuthenticationInfo? Restore(string path, string label)
    {
        var text = "";
        if (TryRead(() => text = File.ReadAllText(path), error => logger.Exception(error)) is not { } info)
        {
            return null;
        }

        Preferences.SetText(NewKey, text);
        Preferences.Flush();
        Log.Info(label + info.Uid);
        return info;
    }

    private static UserAuthenticationInfo? TryRead(Func<string> getText, Action<Exception> report)
    {
        try
        {
            var json = Cryptography.DecodeString(AuthenticationInfoKey.Key, AuthenticationInfoKey.Iv, getText());
            return JsonSerializer.Deserialize<UserAuthenticationInfo>(json, recordOptions) is { Uid: > 0 } info
                ? info
                : throw new JsonException("The credentials name no player.");
        }
        catch (Exception error) when (error is FormatException or CryptographicException or JsonException or IOException or UnauthorizedAccessException)
        {
            report(error);
            return null;
        }
    }

    private static void Write(string path, string text) => AtomicFile.Write(path, [.. Encoding.UTF8.Preamble, .. Encoding.UTF8.GetBytes(text)]);

    private static string NewCopyPath(string prefix) =>
        Path.Combine(CopyFolder, FormattableString.Invariant($"{prefix}{(int)ClientAuthentication.ToUnixTime(TimeProvider.System.GetUtcNow().UtcDateTime)}.bin"));
}
