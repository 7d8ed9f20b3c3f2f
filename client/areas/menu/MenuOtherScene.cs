using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Areas.Title.Scripts;

namespace Solvane.Quorin.Areas.Menu.Scenes;

public sealed class MenuOtherSceneArgs() : SolvaneSceneArgsBase(SceneNames.MenuOther);

/// <summary>The ways to settings and pages that players seldom need.</summary>
public sealed class MenuOtherScene : CampSceneBase
{
    [Stored]
    public Button ButtonSystemSettings { get; set; } = null!;

    [Stored]
    public Button ButtonTermOfUse { get; set; } = null!;

    [Stored]
    public Button ButtonOfficialSite { get; set; } = null!;

    [Stored]
    public Button ButtonToTitle { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    private static INavigationService Navigation => NavigationService.Current;

    protected override void InitializeCore()
    {
        Bind(ButtonSystemSettings, static () => Navigation.NavigateAsync(new SystemSettingSceneArgs()));
        Bind(ButtonTermOfUse, static () => Navigation.NavigateWithWaitResultAsync<Unit>(new UsePolicyPopupSceneArgs(), keepCurrentScene: true));
        Bind(ButtonToTitle, static () => Navigation.NavigateAsync(new RebootSceneArgs()));
        Bind(ButtonOfficialSite, OfficialPage.JumpToBrowser);
    }

    private void Bind(Button button, Func<IObservable<Unit>> go) => button.SubscribeClick(CanUserInput, go).AddTo(LifetimeDisposables);
}
