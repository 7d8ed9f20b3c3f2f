namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>The base of elements that place the elements on their direct child objects.</summary>
public abstract class PanelBase : UIElement
{
    private UIElement[]? internalChildren;

    /// <summary>The child elements in sibling order.</summary>
    public UIElement[] InternalChildren => internalChildren ??= FindChildren();

    /// <summary>Runs when child objects come, go or change places.</summary>
    public virtual void OnTransformChildrenChanged()
    {
        internalChildren = null;
        InvalidateMeasure();
    }

    public override void ConvertForChildren(ConvertContext parentContext)
    {
        var context = parentContext with { ParentScale = Scale.Value };
        foreach (var child in InternalChildren)
        {
            child.Convert(context);
        }
    }

    /// <summary>Measures all with the same room; answers the largest width and the largest height.</summary>
    internal static Size MeasureAll(ReadOnlySpan<ILayoutable> children, Size constraint, MeasureContext context)
    {
        var (width, height) = (0f, 0f);
        foreach (var child in children)
        {
            child.Measure(constraint, context);
            var desired = child.DesiredSize.Value;
            (width, height) = (Math.Max(width, desired.Width), Math.Max(height, desired.Height));
        }

        return new(width, height);
    }

    /// <summary>Measures the children with the same room; answers the largest width and the largest height.</summary>
    protected Size MeasureChildren(Size constraint, MeasureContext context) => MeasureAll(InternalChildren, constraint, context);

    /// <summary>Gives each child the whole room.</summary>
    protected void ArrangeChildren(Size arrangeSize, ArrangeContext context)
    {
        foreach (var child in InternalChildren)
        {
            child.Arrange(new(arrangeSize), context);
        }
    }

    protected sealed override void OnChildrenChanged() => OnTransformChildrenChanged();

    private UIElement[] FindChildren()
    {
        var found = new List<UIElement>(Transform.ChildCount);
        foreach (var child in Transform.Children)
        {
            if (child.GetComponent<UIElement>() is { } element)
            {
                found.Add(element);
            }
        }

        return [.. found];
    }
}
