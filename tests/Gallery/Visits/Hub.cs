using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.News.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shop.Scenes;
using Talmet.Quorin.Scene;

namespace Gallery.Visits;

/// <summary>Where the footer and the buttons of the home screen lead.</summary>
internal static class Hub
{
    [Visit("Hub/Menu")]
    private static SceneArgsBase Menu() => new MenuSceneArgs();

    [Visit("Hub/GiftBox")]
    private static SceneArgsBase GiftBox() => new GiftBoxSceneArgs();

    [Visit("Hub/News")]
    private static SceneArgsBase News() => new NewsSceneArgs();

    [Visit("Hub/Stamina")]
    private static SceneArgsBase Stamina() => new ShopBuyStaminaByGemSceneArgs();

    [Visit("Hub/Other")]
    private static SceneArgsBase Other() => new MenuOtherSceneArgs();

    [Visit("Hub/Settings")]
    private static SceneArgsBase Settings() => new SystemSettingSceneArgs();

    [Visit("Hub/PowerSaving")]
    private static SceneArgsBase PowerSaving() => new PowerSavingModeSettingPopupSceneArgs();
}
