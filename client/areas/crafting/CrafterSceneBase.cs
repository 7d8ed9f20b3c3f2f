using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

/// <summary>A screen that stands in the workshop of the player's crafter.</summary>
public abstract class CrafterSceneBase : PlaceSceneBase
{
    public override bool UseDefaultTransitionAnimation => false;

    protected static Crafter CurrentCrafter => ApplicationContext.Current.User.CrafterList.CurrentCrafter;

    protected static UserTutorialModel Tutorial => ApplicationContext.Current.Tutorial!;

    protected ScreenLesson Lesson => field ??= new(this);

    protected override QuorinDynamicAsset<Sprite> Backdrop => GetDynamicAsset(ApplicationContext.Current.User.CrafterList.CurrentCraftCategory.Value);

    public static QuorinDynamicAsset<Sprite> GetDynamicAsset(CraftCategory category) =>
        AssetDefinitions.Get<Sprite>($"textures_background_crafter/{(int)(Enum.IsDefined(category) ? category : CraftCategory.Initial)}");

    public override IObservable<Unit> OnCompletedLoadLevel()
    {
        ApplicationContext.Current.User.CrafterList.CurrentCraftCategory.Skip(1).Select(_ => ShowBackdrop()).Switch().Subscribe().AddTo(LifetimeDisposables);
        return base.OnCompletedLoadLevel();
    }
}
