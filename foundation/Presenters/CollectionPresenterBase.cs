using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Extensions;
using Talmet.Quorin.Scene;

namespace Talmet.Quorin.Components.UI;

/// <summary>
/// Shows a list as a row of objects under a panel: one copy of a template for each element, in the same order.
/// It follows every later change of the list, so nobody else may add or remove children of the panel.
/// </summary>
public abstract class CollectionPresenterBase<T, TSceneShared> : TalmetPresenterBase<IReadOnlyReactiveCollection<T>, TSceneShared>
{
    public TSceneShared SceneShared { get; protected set; } = default!;

    protected abstract PanelBase Panel { get; }

    /// <summary>Empties the panel, shows the list and follows it from then on. Called once.</summary>
    public override void Initialize(IReadOnlyReactiveCollection<T> argument, TSceneShared sceneShared)
    {
        SceneShared = sceneShared;
        ResetCollection();
        argument.ForEach(AddItem);
        argument.ObserveReset().Subscribe(_ => ResetCollection()).AddTo(LifetimeDisposables);
        argument.ObserveAdd().Subscribe(change => AddItem(change.Value, change.Index)).AddTo(LifetimeDisposables);
        argument.ObserveRemove().Subscribe(change => RemoveItem(change.Value, change.Index)).AddTo(LifetimeDisposables);
        argument.ObserveReplace().Subscribe(change => ReplaceItem(change.OldValue, change.NewValue, change.Index)).AddTo(LifetimeDisposables);
        argument.ObserveMove().Subscribe(change => MoveItem(change.Value, change.OldIndex, change.NewIndex)).AddTo(LifetimeDisposables);
    }

    /// <summary>What to copy for an element.</summary>
    protected abstract SceneObject SelectTemplate(T item);

    /// <summary>Here the new object learns what it shows.</summary>
    protected abstract void OnAfterItemAdd(SceneObject presenter, T model, int index);

    /// <summary>Not told when the whole list goes.</summary>
    protected virtual void OnBeforeItemRemove(SceneObject presenter, T model, int index)
    {
    }

    protected virtual void OnAfterItemMove(SceneObject presenter, T model, int oldIndex, int newIndex)
    {
    }

    protected virtual void OnAfterCollectionReset()
    {
    }

    protected virtual void AddItem(T model, int index) => OnAfterItemAdd(Panel.AddCopy(SelectTemplate(model), index), model, index);

    protected virtual void RemoveItem(T model, int index)
    {
        var item = Panel.Transform.GetChild(index).SceneObject;
        OnBeforeItemRemove(item, model, index);
        item.DestroyDetached();
        Panel.OnTransformChildrenChanged();
    }

    protected virtual void MoveItem(T model, int oldIndex, int newIndex)
    {
        var item = Panel.Transform.GetChild(oldIndex);
        item.SiblingIndex = newIndex;
        Panel.OnTransformChildrenChanged();
        OnAfterItemMove(item.SceneObject, model, oldIndex, newIndex);
    }

    protected virtual void ReplaceItem(T oldItem, T newItem, int index)
    {
        RemoveItem(oldItem, index);
        AddItem(newItem, index);
    }

    protected virtual void ResetCollection()
    {
        Panel.Clear();
        OnAfterCollectionReset();
    }
}
