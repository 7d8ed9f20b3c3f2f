namespace Talmet.Quorin.Components.UI.Controls.Primitives;

/// <summary>
/// The viewport of a <see cref="ScrollViewer"/>: it hosts the content and cuts it off at its edges. The padding isn't used;
/// give the content one.
/// </summary>
[RequiresComponent(typeof(ScrollRect))]
[RequiresComponent(typeof(RectMask2D))]
public sealed class ScrollContentHost : ContentControl
{
    public ScrollRect ScrollRect => field.Alive() ?? (field = GetComponent<ScrollRect>()!);

    public override void OnTransformChildrenChanged()
    {
        base.OnTransformChildrenChanged();
        LinkContent();
    }

    protected override void InitializePropertyCore()
    {
        base.InitializePropertyCore();
        if (GetComponent<Graphic>() is null)
        {
            // Fingers must find something to pull between the items too.
            AddComponent<GraphicCast>();
        }
    }

    /// <summary>The whole wish of the content, even where it is more than the room.</summary>
    protected override Size MeasureOverride(Size constraint, MeasureContext context)
    {
        if (Content is not { } content)
        {
            return Size.Zero;
        }

        content.Measure(constraint, context);
        return content.UnclippedDesiredSize ?? content.DesiredSize.Value;
    }

    /// <summary>Gives the content its full size where it can be scrolled.</summary>
    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        if (Content is not { } content)
        {
            return arrangeSize;
        }

        var (width, height) = (arrangeSize.Width, arrangeSize.Height);
        if (content.UnclippedDesiredSize is { } wanted && GetComponentInParent<ScrollViewer>() is { } viewer)
        {
            var margin = Absolute(content.Margin, context.RenderValueBasis);
            width = viewer.HorizontalScrollBarVisibility.Value == ScrollBarVisibility.Disabled ? width : wanted.Width + margin.Left + margin.Right;
            height = viewer.VerticalScrollBarVisibility.Value == ScrollBarVisibility.Disabled ? height : wanted.Height + margin.Top + margin.Bottom;
        }

        content.Arrange(new(0, 0, width, height), context);
        LinkContent();
        return arrangeSize;
    }

    private void LinkContent()
    {
        if (Content is { } content)
        {
            ScrollRect.Content = content.RectTransform;
        }
    }
}
