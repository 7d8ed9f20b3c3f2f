using System.Globalization;

namespace Solvane.Quorin.Areas.Deck.Scripts;

/// <summary>Keeps what the screen shows among the player's pictures.</summary>
public static class ScreenShot
{
    private static readonly Logger logger = new(nameof(ScreenShot));

    /// <summary>Below the player's folder for pictures, which a bare desktop gets with the first of them.</summary>
    public static string Folder
    {
        get => field ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify), Application.Name);
        set;
    }

    /// <summary>Yields the path of the file as soon as the present frame has been drawn.</summary>
    public static IObservable<string> TakeScreenShot() => Observable.EveryEndOfFrame().Take(1).Select(static _ =>
    {
        var path = Path.Combine(Directory.CreateDirectory(Folder).FullName, string.Create(CultureInfo.InvariantCulture, $"screenshot{TimeProvider.System.GetLocalNow().Ticks}.png"));
        (Surface.Current ?? throw new InvalidOperationException("There is no screen to take a picture of.")).SavePicture(path);
        logger.Info($"get path : {path}");
        return path;
    });
}
