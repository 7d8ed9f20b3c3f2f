namespace Solvane.Quorin.Areas.Title.Scripts;

/// <summary>The publisher's page about the game.</summary>
internal static class OfficialPage
{
    public static string Url => AppConfig.PublisherPageURL is { Length: > 0 } address ? address : $"{ApplicationContext.Current.ApiEndPoint}/Official";

    /// <summary>Opens the page in the player's browser.</summary>
    public static IObservable<Unit> JumpToBrowser()
    {
        Application.OpenAddress(Url);
        return Observable.ReturnUnit();
    }
}
