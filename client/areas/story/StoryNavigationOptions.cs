namespace Solvane.Quorin.Areas.Scenario.Scenes;

internal static class StoryNavigationOptions
{
    /// <summary>Whether only a popup comes or goes, while the story behind it stays as it is.</summary>
    public static bool IsInterlude(this NavigationOptions options) => options.HasFlag(NavigationOptions.Popup) || options.HasFlag(NavigationOptions.NavigateBack);
}
