using Solvane.Quorin.Core;
namespace Solvane.Quorin.Areas.Title.Scripts;

/// <summary>The publisher's page about the game, in the player's browser.</summary>
internal static class PublisherPage
{
    public static void Open() => Application.OpenAddress(AppConfig.PublisherPageURL);

    public static IObservable<Unit> OpenAsync()
    {
        Open();
        return Observable.ReturnUnit();
    }
}
