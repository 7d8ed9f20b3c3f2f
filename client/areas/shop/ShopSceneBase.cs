using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Features.Render;

namespace Solvane.Quorin.Areas.Shop.Scenes;

/// <summary>A screen in the shop, behind its counter.</summary>
public abstract class ShopSceneBase : CampSceneBase
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override IEnumerable<SceneArgsBase> RequiredScenes => base.RequiredScenes.Append(new ShopBackGroundCounterSceneArgs());

    protected static UserModel User => ApplicationContext.Current.User;

    protected override SceneArgsBase WayOut => new ShopTopSceneArgs();

    protected static IObservable<Unit> Push(SceneArgsBase scene) => NavigationService.Current.NavigateAsync(scene, keepCurrentScene: scene is IPopupSceneArgs);

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        arrival == Arrival.Anew ? BackgroundSetter.LoadAsync(this, "textures_background_shop/bg_shop") : Observable.ReturnUnit();
}

public sealed class ShopBackGroundCounterSceneArgs() : SolvaneSceneArgsBase(SceneNames.ShopBackGroundCounter);

/// <summary>The counter, between the shopkeeper and the screens.</summary>
public sealed class ShopBackGroundCounterScene : SolvaneSceneBase
{
    [Stored]
    public SpriteRenderer ImageSprite { get; set; } = null!;

    public override IObservable<Unit> ActivateNextFrameAsync() => Observable.ReturnUnit();

    protected override void InitializeCore()
    {
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival == Arrival.Anew
        ? AssetDefinitions.Get<Sprite>("shopbackgrounds/bg_counter").LoadAsync().Do(counter => ImageSprite.Sprite = counter).ToUnit()
        : Observable.ReturnUnit();
}
