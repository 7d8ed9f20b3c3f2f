/*
 * Defines how a list obtains rows: a view name is chosen for an item, a holder is made for that
 * name, and the holder is then bound to an item and its object activated. The untyped base
 * supplies the pool object and plain activation. The generic base casts items and holders once and
 * passes them to typed overloads, which subclasses implement.
 */
namespace Solvane.Quorin.Features.UI.RecyclableListView;

/// <summary>Finds and makes the rows for the items of a <see cref="RecyclableListView"/>.</summary>
public interface IRecyclableViewSelector
{
    /// <summary>Where rows wait.</summary>
    SceneObject CreateViewPool();

    RecyclableViewHolder CreateViewHolder(string viewName, object? initialItem);

    /// <summary>The kind of row for an item.</summary>
    string GetViewName(object? item);

    void OnActivateObject(SceneObject sceneObject, int index, object? item);

    void OnDataBind(IRecyclableViewHolder viewHolder, int index, object? item);
}

/// <inheritdoc/>
public abstract class RecyclableViewSelectorBase : TalmetBehaviour, IRecyclableViewSelector
{
    public abstract RecyclableViewHolder CreateViewHolder(string viewName, object? initialItem);

    public abstract string GetViewName(object? item);

    public abstract void OnDataBind(IRecyclableViewHolder viewHolder, int index, object? item);

    public virtual void OnActivateObject(SceneObject sceneObject, int index, object? item) => sceneObject.SetActive(true);

    public virtual SceneObject CreateViewPool() => new("RecyclableViewPool");
}

/// <inheritdoc/>
public abstract class RecyclableViewSelectorBase<T, TRecyclableViewHolder> : RecyclableViewSelectorBase
    where TRecyclableViewHolder : RecyclableViewHolder
{
    /// <summary>
    /// An item that isn't a T fails in this cast, and so does null if T is a non-nullable value
    /// type.
    /// </summary>
    public override RecyclableViewHolder CreateViewHolder(string viewName, object? initialItem) => CreateViewHolder(viewName, (T)initialItem!);

    public override string GetViewName(object? item) => GetViewName((T)item!);

    /// <summary>
    /// The holder must be of this selector's own row type, or the cast throws.
    /// </summary>
    public override void OnDataBind(IRecyclableViewHolder viewHolder, int index, object? item) =>
        OnDataBind((TRecyclableViewHolder)viewHolder, index, (T)item!);

    public override void OnActivateObject(SceneObject sceneObject, int index, object? item) => OnActivateObject(sceneObject, index, (T)item!);

    protected abstract string GetViewName(T item);

    protected abstract void OnDataBind(TRecyclableViewHolder viewHolder, int index, T item);

    /// <summary>
    /// Activates the object itself, because the untyped override leads here without calling its
    /// base; an override that skips this must do so too.
    /// </summary>
    protected virtual void OnActivateObject(SceneObject sceneObject, int index, T item) => sceneObject.SetActive(true);

    protected abstract TRecyclableViewHolder CreateViewHolder(string viewName, T item);
}
