using Solvane.Quorin.Core.Scene;
using Talmet.Quorin.Components.UI;

namespace Solvane.Quorin.Core.Presenter;

/// <summary>A presenter of a list that also knows when it is switched on and off.</summary>
public abstract class SolvaneCollectionPresenterBase<T, TSceneShared> : CollectionPresenterBase<T, TSceneShared>
{
    private readonly PresenterActivity activity = new();

    /// <summary>Emptied whenever the presenter is switched off.</summary>
    protected CompositeDisposable ActiveTimeDisposables => activity.Disposables;

    /// <inheritdoc cref="PresenterActivity.Observe"/>
    public IObservable<bool> OnEnableChanged() => activity.Observe(SceneObject);

    protected sealed override void OnEnabled() => OnComponentEnabled();

    protected sealed override void OnDisabled() => OnComponentDisabled();

    protected virtual void OnComponentEnabled() => activity.Begin();

    protected virtual void OnComponentDisabled() => activity.End();
}

/// <inheritdoc/>
public abstract class SolvaneCollectionPresenterBase<T> : SolvaneCollectionPresenterBase<T, SceneSharedParameters>
{
    /// <summary>For rows that present an element of the list as it is.</summary>
    protected override void OnAfterItemAdd(SceneObject presenter, T model, int index) => presenter.GetComponent<SolvanePresenterBase<T>>()!.Initialize(model, SceneShared);
}
