using System.Globalization;

namespace Solvane.Quorin.Areas.Deck.Scripts;

/// <summary>Keeps what the screen shows among the player's pictures.</summary>
public static class ScreenShot
{
    private static readonly Logger logger = new(nameof(ScreenShot));

    /// <summary>A desktop without a folder for pictures gets one beside the game's data.</summary>
    public static string Folder
    {
        get => field ?? (Environment.GetFolderPath(Environment.SpecialFolder.MyPictures) is { Length: > 0 } pictures
            ? Path.Combine(pictures, Application.Name)
            : Path.Combine(Application.PersistentFolder, "Pictures"));
        set;
    }

    /// <summary>Yields the path of the file as soon as the present frame has been drawn.</summary>
    public static IObservable<string> TakeScreenShot() => Observable.EveryEndOfFrame().Take(1).Select(static _ =>
    {
        var path = Path.Combine(Directory.CreateDirectory(Folder).FullName, string.Create(CultureInfo.InvariantCulture, $"screenshot{DateTime.Now.Ticks}.png"));
        (Surface.Current ?? throw new InvalidOperationException("There is no screen to take a picture of.")).SavePicture(path);
        logger.Info($"get path : {path}");
        return path;
    });
}
