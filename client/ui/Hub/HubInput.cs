using Solvane.Quorin.Areas.Camp.Scenes;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

public static class HubInput
{
    /// <summary>Keeps the player from leaving by the header or the footer while something is under way.</summary>
    public static IObservable<T> WithHubClosed<T>(this IObservable<T> work) => Observable.Defer(() =>
    {
        CampCommonScene.Instance?.DisableCanUserInput();
        return work.Ensure(static () => CampCommonScene.Instance?.EnableCanUserInput());
    });

    /// <summary>Drops an answer that comes when the player has gone elsewhere.</summary>
    public static IObservable<T> UnlessLeft<T>(this IObservable<T> answer) => Observable.Defer(() =>
    {
        var scene = NavigationService.Current.CurrentScene.Value;
        return answer.Where(_ => NavigationService.Current.CurrentScene.Value == scene);
    });
}
