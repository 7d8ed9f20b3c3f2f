using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.UI.Loadings;
using Talmet.Quorin.Scene;

namespace Walkthrough;

/// <summary>Looks at the screen as a player does.</summary>
internal static class Eyes
{
    /// <summary>Popups and pages have come to rest by then.</summary>
    private const double CalmSeconds = 0.6;

    /// <summary>The scene on top. A message lies over all others.</summary>
    public static SolvaneSceneBase? Scene => Message ?? NavigationService.Current?.CurrentScene.Value as SolvaneSceneBase;

    /// <summary>Whether the scene can be seen and takes taps.</summary>
    public static bool IsCalm => Message is not null || (IsScreenCalm && SolvaneNavigationService.Current?.Messages.IsEmpty != false);

    private static SolvaneSceneBase? Message => SolvaneNavigationService.Current?.Messages.Box.Value;

    private static bool IsScreenCalm => SolvaneSceneBase.IsUserInputEnabled && !SolvaneSceneBase.OnNavigation.Value && !SceneChangeLoadingDisplay.IsVisible;

    public static string Describe() => $"{Scene?.SceneName ?? "nothing"}{(IsCalm ? "" : " (which takes no input)")}";

    /// <summary>Plays until a scene takes taps and stays; false if it doesn't within the given game time.</summary>
    public static bool See(string scene, float longest = 40)
    {
        var since = double.MaxValue;
        return Engine.Player.Play(HasStayed, longest);

        bool HasStayed()
        {
            since = Scene?.SceneName == scene && IsCalm ? Math.Min(since, Time.Now) : double.MaxValue;
            return Time.Now - since > CalmSeconds;
        }
    }
}
