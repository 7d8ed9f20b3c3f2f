using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Bazaar.Scenes;
using Solvane.Quorin.Areas.MyTown.Scenes;
using Solvane.Quorin.Areas.Shop.Scenes;

namespace Solvane.Quorin.Areas.Camp.Scripts.Common;

public sealed class TownButton : FooterButton
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Town;

    public override IObservable<Unit> Navigation() => Service.NavigateAsync(new MyTownTopSceneArgs { ResourceCleaner = UnloadResourcesAsync }, SceneStackOperation.Clear);

    public override IObservable<Unit> InvokeContextMenu() => Open("CampUIFooterTownButton", HorizontalAlignment.Center,
        ("生產所", "MenuCraft", static () => Service.NavigateAsync(new CrafterTopSceneArgs(), SceneStackOperation.Clear)),
        ("市集", "MenuTrade", static () => Service.NavigateAsync(new BazaarTopSceneArgs(), SceneStackOperation.Clear)),
        ("商店", "FooterShop", static () => Service.NavigateAsync(new ShopTopSceneArgs(), SceneStackOperation.Clear)));

    protected override bool GetLockedState() => !ApplicationContext.Current.Tutorial!.OpenFunctionStatus.HasFlag(TutorialOpenFunctionStatus.Gather);
}
