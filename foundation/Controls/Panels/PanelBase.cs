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
