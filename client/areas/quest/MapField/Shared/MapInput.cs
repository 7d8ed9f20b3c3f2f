using System.Collections;
using Solvane.Quorin.Areas.Camp.Scenes;

namespace Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>Shuts a map, and the header and footer around it, while something is shown on it.</summary>
internal static class MapInput
{
    public static void Close(IReactiveProperty<bool> canUserInput)
    {
        canUserInput.Value = false;
        CampCommonScene.Instance?.DisableCanUserInput();
    }

    /// <summary>However the routine ends, the player gets the input back.</summary>
    public static IObservable<Unit> RunWithout(IReactiveProperty<bool> canUserInput, Func<IEnumerator> routine) => Observable
        .Defer(() =>
        {
            Close(canUserInput);
            return Observable.FromRoutine(routine);
        })
        .Ensure(() =>
        {
            canUserInput.Value = true;
            Release();
        });

    /// <summary>Header and footer are free as soon as the map has gone, though it still shows something.</summary>
    public static void Release() => CampCommonScene.Instance?.EnableCanUserInput();
}
