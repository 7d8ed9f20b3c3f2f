using Solvane.Quorin.Areas.Shared.Scenes;

namespace Solvane.Quorin.Areas.Title.Scripts;

/// <summary>The publisher's page about the game.</summary>
internal static class OfficialPage
{
    public static string Url => AppConfig.PublisherPageURL;

    /// <summary>Only a server that has been reached names the page.</summary>
    public static void ShowIfKnown(Button button) => button.Show(Url.Length > 0);

    /// <summary>Opens the page in the player's browser.</summary>
    public static IObservable<Unit> JumpToBrowser() => OutsidePage.OpenAsync(Url);
}
