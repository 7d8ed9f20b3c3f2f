/*
 * Opens the menu from the footer on a cleared scene stack, then runs the base navigation, and
 * stays locked until the main tutorial has ended.
 */
using Solvane.Quorin.Areas.Shared.Scenes;

namespace Solvane.Quorin.Areas.Camp.Scripts.Common;

public sealed class MenuButton : FooterButton
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Menu;

    /// <summary>
    /// UnloadResourcesAsync is only handed over here; MenuScene runs it after entering.
    /// </summary>
    public override IObservable<Unit> Navigation() =>
        Service.NavigateAsync(new MenuSceneArgs(UnloadResourcesAsync), SceneStackOperation.Clear).SelectMany(_ => base.Navigation());

    protected override bool GetLockedState() => !ApplicationContext.Current.Tutorial!.IsMainTutorialEnd;
}
