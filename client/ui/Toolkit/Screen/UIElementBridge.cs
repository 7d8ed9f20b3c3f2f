using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Features.UI;

/// <summary>
/// Stands between the layout of elements and the engine's own: it lays its children over each other and tells the engine's
/// layout groups how large it is. It can lay them out at once, for whoever needs their size before the end of the frame.
/// </summary>
[UnstyledMembers(nameof(UseUnclippedSize))]
public class UIElementBridge : UIElement, ILayoutElement
{
    private UIElement[]? _internalChildren;

    /// <summary>Takes the size from the children instead of the object's rectangle, and writes it there.</summary>
    [Stored]
    public bool UseLayoutSize { get; set; }

    /// <summary>Counts what the children wanted before they were cut.</summary>
    [Stored]
    public bool UseUnclippedSize { get; set; }

    /// <summary>Lets the children be as wide as they like.</summary>
    [Stored]
    public bool ReportWidthAsInfinityToChildren { get; set; }

    /// <summary>Lets the children be as high as they like.</summary>
    [Stored]
    public bool ReportHeightAsInfinityToChildren { get; set; }

    public Size RectTransformSize => GetSizeFromRectTransform();

    public bool HasSize => Visibility.Value != Talmet.Quorin.Components.UI.Visibility.Collapsed;

    public UIElement[] InternalChildren => _internalChildren ??=
        [.. Transform.Children.Select(static child => child.GetComponent<UIElement>()).OfType<UIElement>()];

    float ILayoutElement.MinWidth => GetActualSize().Width;

    float ILayoutElement.PreferredWidth => GetActualSize().Width;

    float ILayoutElement.FlexibleWidth => GetActualSize().Width;

    float ILayoutElement.MinHeight => GetActualSize().Height;

    float ILayoutElement.PreferredHeight => GetActualSize().Height;

    float ILayoutElement.FlexibleHeight => GetActualSize().Height;

    protected override bool CanDriveRectTransform => false;

    private Size? Unclipped => GetProperty(true, static () => new UnclippedDesiredSizeProperty())?.Value;

    public Size GetActualSize() => UseUnclippedSize && Unclipped is { } wanted ? wanted : HasSize ? RenderSize.Value : Size.Zero;

    public Size GetSizeFromRectTransform() => new(RectTransform.GetWidth(), RectTransform.GetHeight());

    /// <summary>Looks for the children again.</summary>
    public void SetDirty() => _internalChildren = null;

    /// <summary>Lays the children out now.</summary>
    /// <param name="availableSize">Otherwise they get the room of the object's rectangle.</param>
    public void LayoutChildrenDirect(Size? availableSize = null)
    {
        var size = availableSize ?? GetSizeFromRectTransform();
        var basis = (GetUISystem() ?? throw new InvalidOperationException("レイアウト対象の要素はUISystemの配下に配置してください")).ScreenSize;
        var convert = new ConvertContext(true, LogicalScale);
        if (UseLayoutSize)
        {
            Measure(size, new(basis, true));
            Arrange(new(size), new(basis, true));
            Convert(convert);
        }
        else
        {
            MeasureOverride(size, new(basis, true));
            ArrangeOverride(Size.Zero, new(basis, true));
            ConvertForChildren(convert);
        }
    }

    public override void Convert(ConvertContext parentContext)
    {
        if (UseLayoutSize)
        {
            RectTransform.SetSize(FindSize());
        }

        ConvertForChildren(parentContext);
    }

    public override void ConvertForChildren(ConvertContext parentContext)
    {
        foreach (var child in InternalChildren)
        {
            child.Convert(parentContext with { ParentScale = Scale.Value });
        }
    }

    protected override Size MeasureOverride(Size availableSize, MeasureContext context)
    {
        var size = UseLayoutSize ? availableSize : GetSizeFromRectTransform();
        var room = new Size(
            ReportWidthAsInfinityToChildren ? float.PositiveInfinity : size.Width,
            ReportHeightAsInfinityToChildren ? float.PositiveInfinity : size.Height);
        var (width, height) = (0f, 0f);
        foreach (var child in InternalChildren)
        {
            child.Measure(room, context);
            (width, height) = (Math.Max(width, child.DesiredSize.Value.Width), Math.Max(height, child.DesiredSize.Value.Height));
        }

        return UseLayoutSize ? new(width, height) : size;
    }

    protected override Size ArrangeOverride(Size finalSize, ArrangeContext context)
    {
        var size = UseLayoutSize ? finalSize : GetSizeFromRectTransform();
        foreach (var child in InternalChildren)
        {
            child.Arrange(new(size), context);
        }

        return size;
    }

    protected override void OnParentChanged()
    {
        SetDirty();
        base.OnParentChanged();
    }

    protected override void OnChildrenChanged() => SetDirty();

    protected override void OnRectChanged() => SetDirty();

    /// <summary>Unclipped only in the directions in which the children may be as large as they like.</summary>
    private Vector2 FindSize()
    {
        var size = RenderSize.Value;
        return UseUnclippedSize && Unclipped is { } wanted
            ? new(ReportWidthAsInfinityToChildren ? wanted.Width : size.Width, ReportHeightAsInfinityToChildren ? wanted.Height : size.Height)
            : new(size.Width, size.Height);
    }
}
