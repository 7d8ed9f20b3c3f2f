namespace Engine;

/// <summary>The base of components that place the children of their object.</summary>
[RequiresComponent(typeof(RectTransform))]
public abstract class LayoutGroup : UIComponent, ILayoutElement, ILayoutController
{
    private readonly LayoutSizes[] wanted = new LayoutSizes[2];

    [Stored]
    public TextAnchor ChildAlignment { get; set => Set(ref field, value); }

    /// <summary>Call <see cref="SetDirty"/> after changing the object itself.</summary>
    [Stored]
    public Padding Padding { get; set => Set(ref field, value); } = new();

    public float MinWidth => wanted[0].Min;

    public float PreferredWidth => wanted[0].Preferred;

    public float FlexibleWidth => wanted[0].Flexible;

    public float MinHeight => wanted[1].Min;

    public float PreferredHeight => wanted[1].Preferred;

    public float FlexibleHeight => wanted[1].Flexible;

    /// <summary>The children that take part, in their order.</summary>
    protected List<RectTransform> Members { get; } = [];

    public virtual void CalculateLayoutInputHorizontal()
    {
        Members.Clear();
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            if (Transform.GetChild(i) is RectTransform { SceneObject.ActiveSelf: true } child && child.GetComponent<LayoutElement>() is not { enabled: true, IgnoreLayout: true })
            {
                Members.Add(child);
            }
        }

        wanted[0] = Measure(0);
    }

    public virtual void CalculateLayoutInputVertical() => wanted[1] = Measure(1);

    public virtual void SetLayoutHorizontal() => Arrange(0);

    public virtual void SetLayoutVertical() => Arrange(1);

    /// <summary>Has the children placed again before the next picture.</summary>
    public void SetDirty()
    {
        if (IsActiveAndEnabled)
        {
            LayoutRebuilds.Mark(RectTransform);
        }
    }

    /// <summary>What the group wants along an axis, padding included.</summary>
    protected abstract LayoutSizes Measure(int axis);

    /// <summary>Places the children along an axis.</summary>
    protected abstract void Arrange(int axis);

    /// <summary>Where something of this length starts if the alignment decides.</summary>
    protected float AlignedStart(int axis, float length)
    {
        var fraction = (axis == 0 ? (int)ChildAlignment % 3 : (int)ChildAlignment / 3) / 2f;
        return Padding.Start(axis) + ((RectTransform.Size[axis] - Padding.Sum(axis) - length) * fraction);
    }

    /// <summary>Puts a child at this distance from the left or upper edge.</summary>
    protected static void Place(RectTransform child, int axis, float start, float length) =>
        child.SetInsetAndSizeFromParentEdge(axis == 0 ? RectEdge.Left : RectEdge.Top, start, length);

    private protected void Set<T>(ref T member, T value)
    {
        member = value;
        SetDirty();
    }

    protected override void OnEnabled() => SetDirty();

    protected override void OnDisabled() => LayoutRebuilds.Mark(RectTransform);

    protected override void OnChildrenChanged() => SetDirty();

    protected override void OnRectChanged() => SetDirty();
}
