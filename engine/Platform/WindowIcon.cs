using Engine.Drawing;
using SDL;
using static SDL.SDL3;

namespace Engine.Platform;

/// <summary>The picture that the desktop shows for a window.</summary>
internal static unsafe class WindowIcon
{
    private const float Size = 128;

    /// <summary>Draws the picture on another thread and gives it to the window in a later frame.</summary>
    public static void Show(SDL_Window* window, ContentFile file)
    {
        var target = (nint)window;
        Task.Run(() =>
        {
            var drawing = new Picture(file.Path, Pictures.Open(file.FullPath, file.Part));
            var picture = drawing.Render(Size / drawing.Size.X);
            MainThread.Post(() => Set((SDL_Window*)target, picture));
        });
    }

    private static void Set(SDL_Window* window, PixelBlock picture)
    {
        using var pixels = picture.Pixels;
        if (Surface.Current is null)
        {
            return;
        }

        // The desktop wants the highest row first.
        var image = SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, pixels.Start, picture.Width * sizeof(Color32));
        SDL_FlipSurface(image, SDL_FlipMode.SDL_FLIP_VERTICAL);
        SDL_SetWindowIcon(window, image);
        SDL_DestroySurface(image);
    }
}
