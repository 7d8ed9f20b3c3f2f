using Solvane.Quorin.Areas.Shared.Scenes;
using Talmet.Quorin.Scene;

namespace Gallery.Visits;

internal static class Help
{
    /// <summary>What there is to read about a quest.</summary>
    [Visit("Help/Related", 2)]
    private static SceneArgsBase Related()
    {
        RunningGame.Arrival.Subscribe(static _ => NavigationService.Current.NavigateAsync(new RelatedHelpListSceneArgs(1)).Subscribe());
        return new MenuSceneArgs();
    }
}
