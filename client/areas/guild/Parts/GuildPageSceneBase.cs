using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Data.Scene;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Guild.Scenes;

/// <summary>The title bar of a screen about guilds.</summary>
public sealed class GuildPage : ScriptComponent
{
    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter Help { get; set; } = null!;
}

/// <summary>A screen about guilds below its own title bar.</summary>
public abstract class GuildPageSceneBase : OwnHeadSceneBase
{
    [Stored]
    public GuildPage Page { get; set; } = null!;

    public override bool UseDefaultTransitionAnimation => false;

    /// <summary>The screen's article of help; 0 for none.</summary>
    protected virtual int ArticleId => 0;

    /// <summary>Whether the player has what they look for on the screen. Others may give it to them while they wait, and they are then led on.</summary>
    protected virtual IObservable<bool>? IsFound => null;

    protected override Action[] InitializeSteps => [InitializePage, InitializeCore];

    protected static GuildModel OwnGuild => GuildModel.Instance();

    private SerialDisposable WayOn => field ??= new SerialDisposable().AddTo(LifetimeDisposables);

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        WayOn.Disposable = IsFound?.Where(static isFound => isFound).Take(1)
            .SelectMany(static _ => SolvaneNavigationService.Current!.WaitCurrentNavigationEnd())
            .Where(_ => IsActive)
            .SelectMany(_ => GoOnAsync())
            .Subscribe();
        return base.Enter(options);
    }

    protected static IObservable<Unit> Push(SceneArgsBase scene) => Navigation.NavigateAsync(scene, SceneStackOperation.Push);

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => Observable.ReturnUnit();

    protected override string[] GetSceneHintCore() => GuildHints.Get();

    protected void Link(Button button, Func<SceneArgsBase> scene) => BindClick(button, () => Push(scene()));

    /// <summary>Leads to what the player has found.</summary>
    protected virtual IObservable<Unit> GoOnAsync() => GuildModelBase.NavigateOwnGuild();

    protected virtual void InitializePage()
    {
        BindClick(Page.BackButton, Back);
        Page.Help.Initialize(ArticleId, SceneShared);
    }
}

/// <summary>The footer tells the same on all screens about guilds.</summary>
public static class GuildHints
{
    private const int SetId = 54;

    public static string[] Get() => SceneHintMasterCache.BySceneHintSetId.TryGetValue(SetId, out var hints) ? hints.GetHintText(SystemClock.Now) : [" "];
}
