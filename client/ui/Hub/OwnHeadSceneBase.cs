/*
 * Switches off the hub's header and title bar for scenes that draw their own, and sends the global
 * back action to an overridable Back.
 */
using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.Camp.Scenes;

/// <summary>A screen of the hub that draws its own head and way back.</summary>
public abstract class OwnHeadSceneBase : CampSceneBase
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasTitlebar => false;

    public override bool HasUniqueBackButton => true;

    protected static INavigationService Navigation => NavigationService.Current;

    /// <summary>
    /// When CanGlobalBackCore refuses, this still completes, without moving. Override Back to
    /// change the destination and keep this check.
    /// </summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => CanGlobalBackCore() ? Back() : Observable.ReturnUnit();

    protected virtual IObservable<Unit> Back() => GoBackAsync(Unit.Default);
}
