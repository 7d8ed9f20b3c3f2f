/*
 * Provides the two outer screens between which the guild page can stand, one for the player's
 * guild and one for another. The shared base switches off header and title bar and names the page
 * itself, through Content, as a required scene. The two subclasses take Content from their own
 * arguments and differ in the footer entry and in where the global back leads.
 */
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Home.Scenes;

namespace Solvane.Quorin.Areas.Guild.Scenes;

/// <summary>The footer around the screen of a guild.</summary>
public abstract class GuildHubSceneBase : CampSceneBase
{
    public override bool HasHeader => false;

    public override bool HasTitlebar => false;

    public override bool HasUniqueBackButton => true;

    public override bool UseDefaultTransitionAnimation => false;

    /// <summary>
    /// Appended to what the base requires, so that the page comes along with the hub.
    /// </summary>
    public override IEnumerable<SceneArgsBase> RequiredScenes => base.RequiredScenes.Append(Content);

    protected abstract GuildTopSceneArgs Content { get; }

    protected override void InitializeCore()
    {
    }
}

public sealed class MyGuildTopScene : GuildHubSceneBase
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Guild;

    protected override GuildTopSceneArgs Content => Args.Content;

    private MyGuildTopSceneArgs Args => (MyGuildTopSceneArgs)RawArg!;

    /// <summary>
    /// The cleaner runs only after the base has entered, and not when the player comes back to this
    /// screen. A missing cleaner, or one that returns null, counts as done at once.
    /// </summary>
    public override IObservable<Unit> Enter(NavigationOptions options) => base.Enter(options).SelectMany(_ =>
        options.HasFlag(NavigationOptions.NavigateBack) ? Observable.ReturnUnit() : Args.ResourceCleaner?.Invoke() ?? Observable.ReturnUnit());

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => NavigationService.Current.NavigateAsync(new HomeSceneArgs(), SceneStackOperation.Push);

    /// <summary>
    /// Until the main tutorial has ended, the global back is refused here, whatever the base
    /// allows.
    /// </summary>
    protected override bool CanGlobalBackCore() => base.CanGlobalBackCore() && ApplicationContext.Current.Tutorial!.IsMainTutorialEnd;
}

public sealed class OtherGuildTopScene : GuildHubSceneBase
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    protected override GuildTopSceneArgs Content => Args.Content;

    private OtherGuildTopSceneArgs Args => (OtherGuildTopSceneArgs)RawArg!;

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => NavigationService.Current.NavigateBackWithUnloadSelfAsync(null);
}
