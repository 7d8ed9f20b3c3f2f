namespace Solvane.Quorin.Features.UI.RecyclableListView;

/// <summary>A row of a <see cref="RecyclableListView"/>.</summary>
public interface IRecyclableViewHolder
{
    void OnDataBind(object? value);

    /// <summary>Which item it shows.</summary>
    int Index { get; set; }

    /// <summary>Rows of one name can stand in for each other.</summary>
    string ViewName { get; set; }

    bool CanReuse { get; }
}

/// <inheritdoc/>
public abstract class RecyclableViewHolder : TalmetBehaviour, IRecyclableViewHolder
{
    public virtual int Index { get; set; }

    public virtual string ViewName { get; set; } = "";

    public virtual bool CanReuse { get; private set; }

    public RectTransform RectTransform => (RectTransform)Transform;

    public abstract void OnDataBind(object? value);

    /// <summary>Keeps the row from being used again.</summary>
    public void MarkAsNonReusable() => CanReuse = false;

    protected override void OnAwake()
    {
        (RectTransform.AnchorMin, RectTransform.AnchorMax) = (new(0, 1), new(0, 1));
        CanReuse = true;
    }

    protected override void Dispose(bool disposing)
    {
        CanReuse = false;
        base.Dispose(disposing);
    }
}

/// <inheritdoc/>
public abstract class RecyclableViewHolder<T> : RecyclableViewHolder
{
    public override void OnDataBind(object? value) => OnDataBind((T)value!);

    protected abstract void OnDataBind(T viewData);
}
