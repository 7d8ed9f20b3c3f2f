using System.Collections;
using Solvane.Quorin.Areas.Chat.Scenes;

namespace Solvane.Quorin.Areas.Chat.Scripts;

public static class FriendSearch
{
    /// <summary>Asks for a player's id, and then whether to ask for that player's friendship.</summary>
    public static IEnumerator BeginStepsSearchByUid()
    {
        var search = NavigationService.Current.PopupExAsync(new FriendSearchIdPopupSceneArgs()).ToWait();
        yield return search;
        if (search is { HasResult: true, Result: { IsCanceled: false, Value: SceneArgsBase next } })
        {
            yield return NavigationService.Current.NavigateWithWaitResultAsync<SolvanePopupResult>(next, keepCurrentScene: true).ToWait();
        }
    }
}
