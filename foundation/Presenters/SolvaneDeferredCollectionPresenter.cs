using Solvane.Quorin.Core.Scene;

namespace Solvane.Quorin.Core.Presenter;

/// <summary>
/// A presenter of a list that can wait with a refill until it is next switched on. A row that is only added
/// meanwhile appears after the next refill.
/// </summary>
public abstract class SolvaneDeferredCollectionPresenter<T> : SolvaneCollectionPresenterBase<T>
{
    /// <summary>While true, the panel keeps its rows when the list is cleared or grows.</summary>
    public bool UseDeferredReset { get; set; }

    protected virtual bool IsResetDirty { get; set; }

    protected virtual bool IsAddDirty { get; set; }

    protected IReadOnlyReactiveCollection<T> Model { get; set; } = null!;

    public override void Initialize(IReadOnlyReactiveCollection<T> argument, SceneSharedParameters sceneShared)
    {
        Model = argument;
        base.Initialize(argument, sceneShared);
    }

    protected override void AddItem(T model, int index)
    {
        if (UseDeferredReset)
        {
            IsAddDirty = true;
            return;
        }

        base.AddItem(model, index);
    }

    protected override void RemoveItem(T model, int index)
    {
        if (HasRow(index))
        {
            base.RemoveItem(model, index);
        }
    }

    protected override void MoveItem(T model, int oldIndex, int newIndex)
    {
        if (HasRow(oldIndex))
        {
            base.MoveItem(model, oldIndex, newIndex);
        }
    }

    protected override void ResetCollection()
    {
        if (UseDeferredReset)
        {
            IsResetDirty = true;
            return;
        }

        base.ResetCollection();
    }

    protected override void OnComponentEnabled()
    {
        if (UseDeferredReset && IsResetDirty)
        {
            Refill();
        }

        IsAddDirty = IsResetDirty = false;
        base.OnComponentEnabled();
    }

    private void Refill()
    {
        UseDeferredReset = false;
        ResetCollection();
        if (IsAddDirty)
        {
            Model.ForEach(AddItem);
        }

        UseDeferredReset = true;
    }

    /// <summary>A row whose adding was put off can't be removed or moved.</summary>
    private bool HasRow(int index) => index < Panel.Transform.ChildCount;
}
