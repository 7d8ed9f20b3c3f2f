using System.Globalization;

namespace Solvane.Quorin.Core;

/// <summary>Saves every frame as a picture, to make a film of. Developers put it into the scene that they want to show.</summary>
public sealed class ScreensRecoder : ScriptComponent
{
    /// <summary>Each of them starts and stops the film while one of the modifiers is held.</summary>
    public Key[] screenCaptureKeys = [Key.R];
    public KeyModifiers keyModifiers = KeyModifiers.Shift;

    /// <summary>Smaller pictures are enlarged, by whole steps.</summary>
    public int minimumWidth = 640;
    public int minimumHeight = 1136;

    /// <summary>Where the pictures go.</summary>
    public string directory = Application.PersistentFolder;
    public string baseFilename = DateTime.Now.ToString("yyyyMMdd", CultureInfo.InvariantCulture);

    /// <summary>Pictures for each second of the game, however long they take.</summary>
    public int framerate = 60;
    public bool isRecording = true;

    /// <summary>The film ends with this picture; 0 for no end.</summary>
    public int endFrameno;

    /// <summary>The number of the last picture.</summary>
    public int frameno = -1;

    private IDisposable? recording;

    internal static int GetScale(int minimumWidth, int minimumHeight, int width, int height) =>
        (int)Math.Ceiling(Math.Max(minimumWidth / (double)width, minimumHeight / (double)height));

    protected override void OnEnabled()
    {
        Loop.CaptureFrameRate = framerate;
        recording = Loop.Add(FramePhase.End, Record);
    }

    protected override void OnDisabled()
    {
        Loop.CaptureFrameRate = 0;
        recording?.Dispose();
    }

    protected override void OnUpdate()
    {
        foreach (var stroke in Input.Strokes)
        {
            if ((stroke.Modifiers & keyModifiers) != 0 && screenCaptureKeys.Contains(stroke.Key) && Input.WasPressed(stroke.Key))
            {
                isRecording = !isRecording;
            }
        }
    }

    private void Record()
    {
        if (!isRecording || Surface.Current is not { } surface)
        {
            return;
        }

        frameno++;
        var path = Path.Combine(directory, $"{baseFilename}_{frameno:D4}.png");
        var (width, height) = ((int)(Screen.Width * Screen.PixelScale), (int)(Screen.Height * Screen.PixelScale));
        var scale = GetScale(minimumWidth, minimumHeight, width, height);
        surface.SavePicture(path, scale);
        Log.Info($"screen shot : path = {path}, scale = {scale} (screen = {width}, {height})");
        isRecording = endFrameno <= 0 || frameno < endFrameno;
    }
}
