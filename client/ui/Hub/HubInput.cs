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
}
