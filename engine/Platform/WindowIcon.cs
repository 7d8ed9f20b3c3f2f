using Engine.Drawing;

namespace Engine.Platform;

/// <summary>The picture that the desktop shows for a window.</summary>
internal static class WindowIcon
{
    private const float Size = 128;

    /// <summary>Draws the picture on another thread, for the window that is open in a later frame.</summary>
    public static void Show(ContentFile file) => Task.Run(() =>
    {
        var drawing = new Picture(file.Path, Pictures.Open(file.FullPath, file.Part));
        var picture = drawing.Render(Size / drawing.Size.X);
        MainThread.Post(() =>
        {
            using (picture)
            {
                Surface.Current?.SetIcon(picture);
            }
        });
    });
}
