using static SDL.SDL3;

namespace Engine;

/// <summary>The text that other programs can paste, or have copied. Without a window it stays inside the game.</summary>
public static class Clipboard
{
    private static string own = "";

    public static string Text
    {
        get => Surface.Current is { IsWindow: true } ? SDL_GetClipboardText() ?? "" : own;
        set
        {
            own = value;
            if (Surface.Current is { IsWindow: true })
            {
                SDL_SetClipboardText(value);
            }
        }
    }
}
