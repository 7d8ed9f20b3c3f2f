using Engine.Platform;
using SDL;

namespace Engine;

/// <summary>The system's own message box, for what must be said before there is a window.</summary>
public static unsafe class MessageBox
{
    /// <summary>Returns when the player has closed it, or at once where none can be shown.</summary>
    public static void Show(string title, string text)
    {
        if (OperatingSystem.IsWindows())
        {
            // The game's libraries may be what is missing.
            WindowsDesktop.ShowError(title, text);
        }
        else
        {
            SDL3.SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
        }
    }
}
