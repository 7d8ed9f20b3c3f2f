using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>A hub screen on the way to a battle. It shows what its arguments say, anew each time that the player comes forwards to it.</summary>
public abstract class QuestSceneBase<TArgs> : CampSceneBase
    where TArgs : SceneArgsBase
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    protected static INavigationService Navigation => NavigationService.Current;

    protected TArgs Args => (TArgs)RawArg!;

    public override IObservable<Unit> PrepareAsync() => ResetAsync().SelectMany(_ => base.PrepareAsync());

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options) =>
        (stayVisible || options.HasFlag(NavigationOptions.KeepCurrent) ? Observable.ReturnUnit() : options.HasFlag(NavigationOptions.NavigateBack) ? ReturnAsync() : ResetAsync())
        .SelectMany(_ => base.AdaptAsync(stayVisible, options));

    /// <summary>The player comes neither back nor out of a popup.</summary>
    protected static bool IsArrival(bool stayVisible, NavigationOptions options) => !stayVisible && !options.IsReturn;

    protected abstract IObservable<Unit> ResetAsync();

    /// <summary>The player is back from a screen that this one led to.</summary>
    protected virtual IObservable<Unit> ReturnAsync() => Observable.ReturnUnit();
}
