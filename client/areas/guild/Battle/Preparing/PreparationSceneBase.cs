using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>A screen on the way to a guild battle. It asks how things stand each time it comes.</summary>
public abstract class PreparationSceneBase : GuildBattleSceneBase
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    protected static INavigationService Navigation => NavigationService.Current;

    public override IObservable<Unit> PrepareAsync() => FetchAsync().SelectMany(_ => base.PrepareAsync());

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options) =>
        (stayVisible ? Observable.ReturnUnit() : FetchAsync()).SelectMany(_ => base.AdaptAsync(stayVisible, options));

    protected static IObservable<Unit> Push(SceneArgsBase scene) => Navigation.NavigateAsync(scene, SceneStackOperation.Push);

    protected abstract IObservable<Unit> FetchAsync();

    protected void Link(Button button, Func<SceneArgsBase> scene) => BindClick(button, () => Push(scene()));
}
