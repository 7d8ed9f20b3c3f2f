using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Features.Render;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

/// <summary>A screen that stands in the workshop of the player's crafter.</summary>
public abstract class CrafterSceneBase : CampSceneBase
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool CanGlobalBackIfEmptySceneStack => WayOut is not null;

    /// <summary>Where the way back leads when there is no screen to return to.</summary>
    protected virtual SceneArgsBase? WayOut => null;

    protected static Crafter CurrentCrafter => ApplicationContext.Current.User.CrafterList.CurrentCrafter;

    public static QuorinDynamicAsset<Sprite> GetDynamicAsset(CraftCategory category) =>
        AssetDefinitions.Get<Sprite>($"textures_background_crafter/{(int)(Enum.IsDefined(category) ? category : CraftCategory.Initial)}");

    public override IObservable<Unit> PrepareAsync()
    {
        var category = ApplicationContext.Current.User.CrafterList.CurrentCraftCategory;
        category.Skip(1).Select(ShowWorkshop).Switch().Subscribe().AddTo(LifetimeDisposables);
        return base.PrepareAsync().SelectMany(_ => ShowWorkshop(category.Value)).SelectMany(_ => FetchAsync());
    }

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options) => stayVisible
        ? base.AdaptAsync(stayVisible, options)
        : FetchAsync().Do(_ => Refill(options)).SelectMany(_ => base.AdaptAsync(stayVisible, options));

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => NavigationService.Current.SceneStack.Count == 0 && CanGlobalBackCore() && WayOut is { } way
        ? NavigationService.Current.NavigateAsync(way, SceneStackOperation.Clear, behaveAsBack: true)
        : base.GlobalBack(backType);

    /// <summary>Gets what the screen needs from the server, each time before it is shown.</summary>
    protected virtual IObservable<Unit> FetchAsync() => Observable.ReturnUnit();

    /// <summary>The screen is shown again, after another one or with other arguments.</summary>
    protected virtual void Refill(NavigationOptions options)
    {
    }

    private IObservable<Unit> ShowWorkshop(CraftCategory category) => GetDynamicAsset(category).LoadAsync().Select(picture =>
    {
        var background = SceneObject.GetOrAddComponent<BackgroundSetter>();
        (background.Mode, background.Texture) = (BackgroundManager.Mode.Texture, picture?.Texture);
        return Unit.Default;
    });
}
