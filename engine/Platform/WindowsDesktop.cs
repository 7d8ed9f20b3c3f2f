using System.Runtime.InteropServices;
using System.Runtime.Versioning;
using Microsoft.Win32;

namespace Engine.Platform;

/// <summary>What Windows keeps from a program that doesn't ask for it.</summary>
[SupportedOSPlatform("windows")]
public static partial class WindowsDesktop
{
    private const uint Parent = uint.MaxValue;
    private const uint Anybody = uint.MaxValue;
    private const uint ErrorIcon = 0x10;

    /// <summary>Writes to the console from which the program was started, and hears of its end.</summary>
    public static void JoinConsole() => AttachConsole(Parent);

    /// <summary>Lets another program raise its window, as only the one that the player has just started may.</summary>
    public static void LetOthersToFront() => AllowSetForegroundWindow(Anybody);

    /// <summary>Returns when the player has closed the box.</summary>
    internal static void ShowError(string title, string text) => MessageBoxW(0, text, title, ErrorIcon);

    /// <summary>The listener is called on another thread. The program is ended as soon as it returns.</summary>
    internal static void HearSessionEnd(Action listener)
    {
        // If the game's own thread asked, it would be called itself, as whoever may have windows.
        Task.Run(() => SystemEvents.SessionEnded += (_, _) => listener());
    }

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(uint process);

    [LibraryImport("user32")]
    private static partial int AllowSetForegroundWindow(uint process);

    [LibraryImport("user32", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint owner, string text, string title, uint type);
}
