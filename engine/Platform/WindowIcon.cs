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

            // The desktop wants the highest row first.
            picture = picture with { Pixels = [.. picture.Pixels.Chunk(picture.Width).Reverse().SelectMany(row => row)] };
            MainThread.Post(() => Set((SDL_Window*)target, picture));
        });
    }

    private static void Set(SDL_Window* window, PixelBlock picture)
    {
        if (Surface.Current is null)
        {
            return;
        }

        fixed (Color32* pixels = picture.Pixels)
        {
            var image = SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, (nint)pixels, picture.Width * sizeof(Color32));
            SDL_SetWindowIcon(window, image);
            SDL_DestroySurface(image);
        }
    }
}
