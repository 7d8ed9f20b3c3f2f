using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Features.Render;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

/// <summary>A screen that stands in the workshop of the player's crafter.</summary>
public abstract class CrafterSceneBase : CampSceneBase
{
    private object? shownArgs;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool CanGlobalBackIfEmptySceneStack => WayOut is not null;

    /// <summary>Where the way back leads when there is no screen to return to.</summary>
    protected virtual SceneArgsBase? WayOut => null;

    protected static Crafter CurrentCrafter => ApplicationContext.Current.User.CrafterList.CurrentCrafter;

    protected static UserTutorialModel Tutorial => ApplicationContext.Current.Tutorial!;

    protected ScreenLesson Lesson => field ??= new(this);

    public static QuorinDynamicAsset<Sprite> GetDynamicAsset(CraftCategory category) =>
        AssetDefinitions.Get<Sprite>($"textures_background_crafter/{(int)(Enum.IsDefined(category) ? category : CraftCategory.Initial)}");

    public override IObservable<Unit> PrepareAsync()
    {
        var category = ApplicationContext.Current.User.CrafterList.CurrentCraftCategory;
        shownArgs = RawArg;
        category.Skip(1).Select(ShowWorkshop).Switch().Subscribe().AddTo(LifetimeDisposables);
        return base.PrepareAsync().SelectMany(_ => ShowWorkshop(category.Value)).SelectMany(_ => FetchAsync());
    }

    /// <summary>A popup above the screen may lead to the screen itself, with other arguments.</summary>
    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options) => stayVisible && shownArgs == RawArg
        ? base.AdaptAsync(stayVisible, options)
        : FetchAsync().Do(_ => shownArgs = RawArg).Do(_ => Refill(options)).SelectMany(_ => base.AdaptAsync(stayVisible, options));

    public override void OnReady(bool stayVisible, NavigationOptions options)
    {
        base.OnReady(stayVisible, options);
        if (!stayVisible)
        {
            Observable.NextFrame().SelectMany(_ => OnArrival()).Subscribe().AddTo(LifetimeDisposables);
        }
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => NavigationService.Current.SceneStack.Count == 0 && CanGlobalBackCore() && WayOut is { } way
        ? NavigationService.Current.NavigateAsync(way, SceneStackOperation.Clear, behaveAsBack: true)
        : base.GlobalBack(backType);

    /// <summary>Gets what the screen needs from the server, each time before it is shown.</summary>
    protected virtual IObservable<Unit> FetchAsync() => Observable.ReturnUnit();

    /// <summary>The screen is shown again, after another one or with other arguments.</summary>
    protected virtual void Refill(NavigationOptions options)
    {
    }

    /// <summary>What happens by itself once the player has come to the screen: a lesson, an announcement, a show.</summary>
    protected virtual IObservable<Unit> OnArrival() => Observable.ReturnUnit();

    private IObservable<Unit> ShowWorkshop(CraftCategory category) => GetDynamicAsset(category).LoadAsync().Select(picture =>
    {
        var background = SceneObject.GetOrAddComponent<BackgroundSetter>();
        (background.Mode, background.Texture) = (BackgroundManager.Mode.Texture, picture?.Texture);
        return Unit.Default;
    });
}
