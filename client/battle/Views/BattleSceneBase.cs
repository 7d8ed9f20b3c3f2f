using Solvane.Quorin.Areas.Battle.Scripts;

namespace Solvane.Quorin.Areas.Battle.Scenes;

/// <summary>The screen of a battle. It owns the field, is the only scene loaded while that is fought, and serves no second one.</summary>
public abstract class BattleSceneBase<TField> : SolvaneSceneBase
    where TField : BattleField
{
    public override IEnumerable<SceneArgsBase> RequiredScenes => [];

    public override bool AutoUnload => true;

    protected abstract TField Field { get; }

    public override IObservable<bool> Leaving(bool keepCurrentScene) => Observable.Return(keepCurrentScene || Field.CanBeLeft);
}
