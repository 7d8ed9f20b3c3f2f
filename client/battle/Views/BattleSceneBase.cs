using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Battle.Scenes;

/// <summary>The screen of a battle. It owns the field, is the only scene loaded while that is fought, and serves no second one.</summary>
public abstract class BattleSceneBase<TField> : SolvaneSceneBase
    where TField : BattleField
{
    [Stored]
    private CursorSetPresenter _cursorSetPresenter = null!;

    public override IEnumerable<SceneArgsBase> RequiredScenes => [];

    public override bool AutoUnload => true;

    protected TField Field { get; private set; } = null!;

    protected LoadingDisplay LoadingDisplay { get; private set; } = null!;

    protected abstract BattleFieldPresenterBase FieldPresenter { get; }

    /// <summary>The battle begins with an opening, which hides the loading display itself.</summary>
    protected virtual bool HasOpening => false;

    public override IObservable<bool> Leaving(bool keepCurrentScene) => Observable.Return(keepCurrentScene || Field.CanBeLeft);

    public override IObservable<Unit> OnEnter(NavigationOptions options) => base.OnEnter(options).SelectMany(_ => Field.CreateFieldAsync()).SelectMany(static _ => BattleSceneMemory.UnloadSceneAndAssets()).Do(_ =>
        {
            if (!HasOpening || Field.HasInitializeError)
            {
                LoadingDisplay.Hide().Subscribe();
            }

            Field.EnableTransition();
        });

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

    protected sealed override void InitializeCore()
    {
        if (Field.HasInitializeError)
        {
            FieldPresenter.GetMainUICanvas().SceneObject.SetActive(false);
            return;
        }

        FieldPresenter.CommandPanelPresenter.Initialize(new(Field.CurrentPlayer), SceneShared);
        _cursorSetPresenter.Initialize(new(FieldPresenter, Field.EnableTargetCursor, Field.CurrentPlayer), SceneShared);
        InitializeViews();
    }

    /// <summary>Fills what only this kind of battle shows.</summary>
    protected abstract void InitializeViews();
}
