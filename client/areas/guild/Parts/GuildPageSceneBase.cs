using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Data.Scene;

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

    protected override Action[] InitializeSteps => [InitializePage, InitializeCore];

    protected static GuildModel OwnGuild => GuildModel.Instance();

    protected static IObservable<Unit> Push(SceneArgsBase scene) => Navigation.NavigateAsync(scene, SceneStackOperation.Push);

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => Observable.ReturnUnit();

    protected void Link(Button button, Func<SceneArgsBase> scene) => BindClick(button, () => Push(scene()));

    protected virtual void InitializePage()
    {
        BindClick(Page.BackButton, Back);
        Page.Help.Initialize(ArticleId, SceneShared);
    }
}
