/*
 * Gathers the menu's less used ways: settings, stories, account, jewels, legal pages, outside
 * pages and the way back to the title. InitializeCore binds everything once. Targets given by
 * scene arguments go through Lead, which chooses between popup and full scene, while the rest
 * bring their own action and are bound directly.
 */
using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Scenario.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Scripts;

namespace Solvane.Quorin.Areas.Menu.Scenes;

public sealed class MenuOtherSceneArgs() : SolvaneSceneArgsBase(SceneNames.MenuOther);

/// <summary>The ways to settings and pages that players seldom need.</summary>
public sealed class MenuOtherScene : MenuPageSceneBase
{
    private const int LicenseArticleId = 2002000300;

    [Stored]
    public Button ButtonSystemSettings { get; set; } = null!;

    [Stored]
    public Button ButtonStoryList { get; set; } = null!;

    [Stored]
    public Button ButtonTrainingBattle { get; set; } = null!;

    [Stored]
    public Button ButtonDataMigrationSetting { get; set; } = null!;

    [Stored]
    public Button ButtonJewelDetails { get; set; } = null!;

    [Stored]
    public Button ButtonContactId { get; set; } = null!;

    [Stored]
    public Button ButtonTermOfUse { get; set; } = null!;

    [Stored]
    public Button ButtonLicense { get; set; } = null!;

    /// <summary>Codes are entered on the publisher's page.</summary>
    [Stored]
    public Button ButtonPresentCode { get; set; } = null!;

    [Stored]
    public Button ButtonOfficialSite { get; set; } = null!;

    [Stored]
    public Button ButtonToTitle { get; set; } = null!;

    protected override void InitializeCore()
    {
        // Lead takes a function and not the arguments themselves, so each click gets fresh ones
        // and nothing is built for buttons that are never used.
        Lead(ButtonSystemSettings, static () => new SystemSettingSceneArgs());
        Lead(ButtonStoryList, static () => new ScenarioStoryListSceneArgs());
        Lead(ButtonDataMigrationSetting, static () => new AccountDataBackupSceneArgs());
        Lead(ButtonJewelDetails, static () => new JewelDetailsSceneArgs());
        Lead(ButtonContactId, static () => new ContactIdSceneArgs());
        Lead(ButtonTermOfUse, static () => new UsePolicySceneArgs());
        Lead(ButtonToTitle, static () => new RebootSceneArgs());
        // One HomeTrainingBattle is made here and serves every click for as long as the scene is
        // bound.
        BindClick(ButtonTrainingBattle, new HomeTrainingBattle().NavigateAsync);
        BindClick(ButtonLicense, static () => Help.ShowHelpPopup(new(LicenseArticleId, isContactUs: false) { IsArticleOnlyByHelp = true }));
        // Shares its action with the official site's button, so a change to JumpToBrowser touches
        // both.
        BindClick(ButtonPresentCode, OfficialPage.JumpToBrowser);
        BindClick(ButtonOfficialSite, OfficialPage.JumpToBrowser);
        // Hidden only in the two review states. With no status at hand the value is null, which
        // matches neither, so the button shows. This is decided once and doesn't follow a later
        // change of status.
        ButtonDataMigrationSetting.Show(ApplicationContext.Current.ServiceStatus?.ServiceStatus is not (ServiceStatus.InReview or ServiceStatus.PaymentReview));
    }

    /// <summary>
    /// The type of the arguments decides how the target opens. AccountDataBackupSceneArgs derives
    /// from PopupSceneArgsBase, so it is shown as a popup, while arguments without that base
    /// replace the scene by navigation. The popup arm has to stand first, since the second one
    /// matches everything.
    /// </summary>
    private void Lead(Button button, Func<SceneArgsBase> target) => BindClick(button, () => target() switch
    {
        PopupSceneArgsBase popup => NavigationService.Current.ShowPopupAsync(popup),
        var scene => NavigationService.Current.NavigateAsync(scene),
    });
}
