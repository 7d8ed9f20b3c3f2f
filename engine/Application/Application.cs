using System.Diagnostics;
using System.Reflection;

namespace Engine;

/// <summary>The kinds of device that a game may tell apart.</summary>
public enum DevicePlatform
{
    Windows,
    Apple,
    Android,
}

/// <summary>The running program: where it keeps its files, what it is, and how it ends.</summary>
public static class Application
{
    private static readonly string[] OpenableSchemes = [Uri.UriSchemeHttp, Uri.UriSchemeHttps, Uri.UriSchemeMailto];

    private static string? persistentFolder;
    private static string? temporaryFolder;

    /// <summary>Raised once, when the program ends; the windows and the sound are still there.</summary>
    public static event Action? Quitting;

    /// <summary>The folder name of the program's files. Set it before anything asks for a folder.</summary>
    public static string Name { get; set; } = Assembly.GetEntryAssembly()?.GetName().Name ?? "Game";

    public static string Version { get; set; } = Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "1.0.0";

    /// <summary>Files that stay until the player deletes them. Fails when the folder takes none.</summary>
    public static string PersistentFolder
    {
        get => persistentFolder ??= Try(MakeWritable(CreateFolder(Path.Combine(UserFolder, Name))));
        set => persistentFolder = Try(CreateFolder(value));
    }

    /// <summary>Files that can be fetched or made again. Below the persistent folder unless set.</summary>
    public static string TemporaryFolder
    {
        get => temporaryFolder ?? CreateFolder(Path.Combine(PersistentFolder, "Temporary"));
        set => temporaryFolder = CreateFolder(value);
    }

    /// <summary>The game is laid out for phones and takes its content for them, whatever it runs on.</summary>
    public static DevicePlatform Platform => DevicePlatform.Android;

    /// <summary>True in builds for developers, which write more into the log.</summary>
    public static bool IsDevelopmentBuild { get; set; } =
#if DEBUG
        true;
#else
        false;
#endif

    /// <summary>True from the call of <see cref="Quit"/>; the frame loop ends after the current frame.</summary>
    public static bool IsQuitRequested { get; internal set; }

    /// <summary>Shows an address to the player, and answers whether it could. Tests and hosts without a desktop put their own in place.</summary>
    public static Func<Uri, bool> AddressViewer { get; set; } = ViewInBrowser;

    public static void Quit() => IsQuitRequested = true;

    /// <summary>Opens a web page in the player's browser, or a mail in the mail program. Other addresses are refused.</summary>
    /// <returns>False if nothing opens it.</returns>
    public static bool OpenAddress(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || !OpenableSchemes.Contains(uri.Scheme))
        {
            Log.Warning($"'{address}' is no address for a browser.");
            return false;
        }

        return AddressViewer(uri);
    }

    /// <summary>Ends what the program runs beside its scenes. The loop calls it when it quits.</summary>
    internal static void End()
    {
        IsQuitRequested = true;
        RaiseQuitting();
        Preferences.Flush();
        SoundEngine.Current.CloseDevice();
    }

    private static string UserFolder =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } folder
            ? folder
            : Path.GetTempPath();

    private static void RaiseQuitting()
    {
        foreach (var listener in Delegate.EnumerateInvocationList(Quitting))
        {
            try
            {
                listener();
            }
            catch (Exception fault)
            {
                Log.Exception(fault);
            }
        }

        Quitting = null;
    }

    /// <summary>Other users of the machine may not look into it.</summary>
    private static string CreateFolder(string path) => OperatingSystem.IsWindows()
        ? Directory.CreateDirectory(path).FullName
        : Directory.CreateDirectory(path, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute).FullName;

    /// <summary>What the player has copied back from a disc or a backup may all be marked read-only.</summary>
    internal static string MakeWritable(string folder)
    {
        var root = new DirectoryInfo(folder);
        var below = root.EnumerateFileSystemInfos("*", new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint });
        foreach (var entry in below.Prepend(root).Where(static entry => entry.Attributes.HasFlag(FileAttributes.ReadOnly)))
        {
            try
            {
                entry.Attributes &= ~FileAttributes.ReadOnly;
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"{entry.FullName} can only be read: {fault.Message}");
            }
        }

        return folder;
    }

    /// <summary>A folder may be there and belong to somebody else.</summary>
    private static string Try(string folder)
    {
        var trial = Path.Combine(folder, $"trial.{Environment.ProcessId}");
        File.Create(trial).Dispose();
        File.Delete(trial);
        return folder;
    }

    private static bool ViewInBrowser(Uri address)
    {
        try
        {
            using var viewer = Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true });
            return true;
        }
        catch (Exception fault) when (fault is System.ComponentModel.Win32Exception or InvalidOperationException or PlatformNotSupportedException)
        {
            // The fault names the whole address too, in which the player may be signed in.
            Log.Warning($"No program opens {address.GetLeftPart(UriPartial.Path)}: {fault.GetType().Name}");
            return false;
        }
    }
}
