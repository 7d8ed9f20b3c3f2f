using Solvane.Quorin.Areas.Shared.Scenes;

namespace Solvane.Quorin.Areas.Title.Scripts;

/// <summary>The publisher's page about the game.</summary>
internal static class OfficialPage
{
    public static string Url => AppConfig.PublisherPageURL;

    /// <summary>Opens the page in the player's browser.</summary>
    public static IObservable<Unit> JumpToBrowser() => OutsidePage.OpenAsync(Url);
}
