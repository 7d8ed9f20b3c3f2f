using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Features.Render;

namespace Solvane.Quorin.Areas.Cooking.Scenes;

/// <summary>A screen of the cooking event, in the yard where the pot stands.</summary>
public abstract class CookingSceneBase : CampSceneBase
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasFooter => false;

    public override bool HasTitlebar => false;

    /// <summary>A new guild has led here, or the event has ended under the player's hands.</summary>
    protected override SceneArgsBase WayOut => new HomeSceneArgs();

    protected static INavigationService Navigation => NavigationService.Current;

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => BackgroundSetter.LoadAsync(this, CookingAssets.BackgroundAsync());

    /// <summary>Puts something of the world where an element of the screen is.</summary>
    protected static void PlaceAt(Transform target, RectTransform place) => target.LocalPosition = new(place.GetCenterWorldPosition(), 0);
}
