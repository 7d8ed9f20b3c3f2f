namespace Engine;

/// <summary>Tells layout groups which size an object wants, over what its graphics say. A negative size leaves it to them.</summary>
[RequiresComponent(typeof(RectTransform))]
public class LayoutElement : UIComponent, ILayoutElement
{
    /// <summary>Keeps the object where it is.</summary>
    [Stored]
    public virtual bool IgnoreLayout { get; set => Set(ref field, value); }

    [Stored]
    public virtual float MinWidth { get; set => Set(ref field, value); } = -1;

    [Stored]
    public virtual float MinHeight { get; set => Set(ref field, value); } = -1;

    [Stored]
    public virtual float PreferredWidth { get; set => Set(ref field, value); } = -1;

    [Stored]
    public virtual float PreferredHeight { get; set => Set(ref field, value); } = -1;

    [Stored]
    public virtual float FlexibleWidth { get; set => Set(ref field, value); } = -1;

    [Stored]
    public virtual float FlexibleHeight { get; set => Set(ref field, value); } = -1;

    public virtual int LayoutPriority => 1;

    protected override void OnEnabled() => LayoutRebuilds.Mark(RectTransform);

    protected override void OnDisabled() => LayoutRebuilds.Mark(RectTransform);

    private void Set<T>(ref T member, T value)
    {
        member = value;
        if (IsActiveAndEnabled)
        {
            LayoutRebuilds.Mark(RectTransform);
        }
    }
}
