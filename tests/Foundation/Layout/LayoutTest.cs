using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Foundation.Tests.Layout;

/// <summary>A screen of 640 × 1136 to lay things out on.</summary>
public abstract class LayoutTest : IDisposable
{
    protected UISystem Root { get; } = new SceneObject("screen").AddComponent<UISystem>();

    public void Dispose()
    {
        EngineObject.DestroyImmediate(Root.SceneObject);
        GC.SuppressFinalize(this);
    }

    protected static T Add<T>(UIElement parent)
        where T : UIElement => UIElement.Create<T>(parent.SceneObject, null);

    /// <summary>An element that wants the given size and takes no more.</summary>
    protected static Content AddContent(UIElement parent, float width, float height, HorizontalAlignment across = HorizontalAlignment.Left, VerticalAlignment down = VerticalAlignment.Top)
    {
        var content = Add<Content>(parent);
        content.Wanted = new(width, height);
        (content.HorizontalAlignment.Value, content.VerticalAlignment.Value) = (across, down);
        return content;
    }

    protected static void Step() => Loop.Step(1 / 30f);

    protected static void Steps(int count)
    {
        for (; count > 0; count--)
        {
            Step();
        }
    }

    /// <summary>Left, top, width and height as the rectangle has them.</summary>
    protected static Rectangle Place(UIElement element)
    {
        var rectangle = element.RectTransform;
        Assert.Equal((new System.Numerics.Vector2(0, 1), new System.Numerics.Vector2(0, 1)), (rectangle.AnchorMin, rectangle.AnchorMax));
        return new(rectangle.OffsetMin.X, -rectangle.OffsetMax.Y, rectangle.SizeDelta.X, rectangle.SizeDelta.Y);
    }

    /// <summary>The slots that the children were given.</summary>
    protected static Rectangle[] Slots(PanelBase panel) => [.. panel.InternalChildren.Select(child => child.FinalRect!.Value)];
}

/// <summary>Wants what it is told, and counts how often it is asked.</summary>
public sealed class Content : UIElement
{
    public Size Wanted { get; set; }

    public int Measured { get; private set; }

    public int Arranged { get; private set; }

    public Size Offered { get; private set; }

    public Action? WhenMeasured { get; set; }

    protected override Size MeasureOverride(Size availableSize, MeasureContext context)
    {
        (Measured, Offered) = (Measured + 1, availableSize);
        WhenMeasured?.Invoke();
        return Wanted;
    }

    protected override Size ArrangeOverride(Size finalSize, ArrangeContext context)
    {
        Arranged++;
        return finalSize;
    }
}
