using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Battle.Scenes;

/// <summary>The screen of a battle. It owns the field, is the only scene loaded while that is fought, and serves no second one.</summary>
public abstract class BattleSceneBase<TField> : SolvaneSceneBase
    where TField : BattleField
{
    public override IEnumerable<SceneArgsBase> RequiredScenes => [];

    public override bool AutoUnload => true;

    protected TField Field { get; private set; } = null!;

    /// <summary>Stays until the scene or the opening hides it.</summary>
    protected LoadingDisplay LoadingDisplay { get; private set; } = null!;

    public override IObservable<bool> Leaving(bool keepCurrentScene) => Observable.Return(keepCurrentScene || Field.CanBeLeft);

    protected sealed override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        if (arrival != Arrival.Anew)
        {
            return Observable.ReturnUnit();
        }

        var args = (BattleSceneArgs<TField>)RawArg!;
        (Field, LoadingDisplay) = (args.Model.AddTo(LifetimeDisposables), args.LoadingDisplay!);
        return InitializeFieldAsync();
    }

    /// <summary>Makes the field known to its view, and has it build its members. The scene is built around them.</summary>
    protected abstract IObservable<Unit> InitializeFieldAsync();
}
