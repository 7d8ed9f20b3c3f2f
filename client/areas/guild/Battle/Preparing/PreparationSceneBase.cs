using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>A screen on the way to a guild battle. It asks how things stand each time it comes.</summary>
public abstract class PreparationSceneBase : GuildBattleSceneBase
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    protected static INavigationService Navigation => NavigationService.Current;

    protected static IObservable<Unit> Push(SceneArgsBase scene) => Navigation.NavigateAsync(scene, SceneStackOperation.Push);

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        FetchAsync().SelectMany(_ => base.ArriveAsync(arrival));

    protected abstract IObservable<Unit> FetchAsync();

    protected void Link(Button button, Func<SceneArgsBase> scene) => BindClick(button, () => Push(scene()));
}
