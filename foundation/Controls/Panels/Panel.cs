namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>Lays its children over each other; each gets the whole room.</summary>
public class Panel : PanelBase
{
    protected override Size MeasureOverride(Size constraint, MeasureContext context) => MeasureChildren(constraint, context);

    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        ArrangeChildren(arrangeSize, context);
        return arrangeSize;
    }
}
