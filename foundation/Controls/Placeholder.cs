namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>
/// Takes the size of an element elsewhere, and its place unless told otherwise. The two meet by a name: the other
/// element's <c>SharedSize</c> and the placeholder's <see cref="SourceName"/>.
/// </summary>
public class Placeholder : ContentControl
{
    private static readonly Logger Logger = new("TalUI." + nameof(Placeholder));
    private static readonly Dictionary<string, List<Placeholder>> Registered = [];

    private UIElement? source;
    private bool hasSource;
    private bool isCollapsed;
    private Size? sourceSize;
    private Vector? sourceOffset;
    private MeasureContext? sourceMeasureContext;
    private ArrangeContext? sourceArrangeContext;

    [Stored]
    public string? SourceName
    {
        get;
        set
        {
            if (field != value)
            {
                var former = field;
                field = value;
                SetTarget(null, true);
                Register(this, former, value);
            }
        }
    }

    /// <summary>Takes only the size; the place is the placeholder's own.</summary>
    [Stored]
    public bool SizeOnly
    {
        get;
        set => SetMeasured(ref field, value);
    }

    /// <summary>For tools that show the placeholder without its source; the game doesn't read it.</summary>
    [Stored]
    public float DesignWidth
    {
        get;
        set => SetMeasured(ref field, value);
    }

    /// <summary>For tools that show the placeholder without its source; the game doesn't read it.</summary>
    [Stored]
    public float DesignHeight
    {
        get;
        set => SetMeasured(ref field, value);
    }

    /// <summary>Those that stand for the name now; later changes don't touch the result.</summary>
    public static Placeholder[] GetPlaceholders(string source) => Registered.TryGetValue(source, out var found) ? [.. found] : [];

    /// <summary>The element's place in the root's space.</summary>
    public static Vector GetOffset(UIElement? element)
    {
        var sum = Vector.Zero;
        for (var level = element; level is not null; level = level.VisualParent)
        {
            sum += level.ArrangeOffset;
        }

        return sum;
    }

    public static Vector GetOffset(UIElement from, UIElement to) => GetOffset(to) - GetOffset(from);

    /// <summary>Takes over the state of the element that the placeholder stands for.</summary>
    public void SetTarget(UIElement? target, bool requiresMeasure)
    {
        source = target;
        if (target is null || target.Visibility.Value == UI.Visibility.Collapsed)
        {
            (hasSource, isCollapsed) = (target is not null, target is not null);
            (sourceSize, sourceOffset, sourceMeasureContext, sourceArrangeContext) = (null, null, null, null);
            LogTarget(target?.SceneObject.Name ?? "null", requiresMeasure, target is null ? "" : " collapsed!");
        }
        else if (Follow(target))
        {
            LogTarget(target.SceneObject.Name, requiresMeasure, " changed!");
            InvalidateConvert();
        }
        else
        {
            return;
        }

        if (requiresMeasure)
        {
            InvalidateMeasure();
        }
    }

    public override void Convert(ConvertContext parentContext)
    {
        // Only now have all elements above the source found their places.
        if (source.Alive() is { } target && VisualParent is { } parent && !isCollapsed
            && GetOffset(parent, target) is var offset && offset != sourceOffset)
        {
            sourceOffset = offset;
            ConvertDirty = true;
        }

        base.Convert(parentContext);
    }

    protected override void InitializePropertyCore()
    {
        base.InitializePropertyCore();
        Pivot.Value = new(0, 1);
        Register(this, null, SourceName);
        LifetimeDisposables.Add(Disposable.Create(this, static placeholder => Register(placeholder, placeholder.SourceName, null)));
    }

    protected override Size MeasureOverride(Size constraint, MeasureContext context)
    {
        if (!hasSource && !string.IsNullOrEmpty(SourceName))
        {
            SetTarget(GetElement(SourceName), false);
        }

        var size = GetOwnSize();
        Content?.Measure(size, context);
        return size;
    }

    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        var size = GetOwnSize();
        Content?.Arrange(new(size), context);
        return size;
    }

    protected override RectTransformSettings ConvertOverride(ConvertContext parentContext)
    {
        var settings = base.ConvertOverride(parentContext);
        if (!SizeOnly && sourceOffset is { } offset)
        {
            (settings.OffsetMinX, settings.OffsetMaxY) = (offset.X, -offset.Y);
        }

        return settings;
    }

    protected override MeasureContext GetMeasureContext(MeasureContext parentContext) => sourceMeasureContext ?? parentContext;

    protected override ArrangeContext GetArrangeContext(ArrangeContext parentContext) => sourceArrangeContext ?? parentContext;

    private static void Register(Placeholder placeholder, string? oldSource, string? newSource)
    {
        if (!string.IsNullOrEmpty(oldSource) && Registered.TryGetValue(oldSource, out var former))
        {
            former.Remove(placeholder);
        }

        if (!string.IsNullOrEmpty(newSource))
        {
            (Registered.TryGetValue(newSource, out var present) ? present : Registered[newSource] = []).Add(placeholder);
        }
    }

    /// <summary>Copies what is new about the source; false if nothing is.</summary>
    private bool Follow(UIElement target)
    {
        (hasSource, isCollapsed) = (true, false);
        Vector? offset = VisualParent is { } parent ? GetOffset(parent, target) : null;
        var isChanged = sourceSize != target.RenderSize.Value
            || (offset is not null && sourceOffset != offset)
            || sourceMeasureContext != target.LastMeasureContext
            || sourceArrangeContext != target.LastArrangeContext;
        (sourceSize, sourceOffset) = (target.RenderSize.Value, offset);
        (sourceMeasureContext, sourceArrangeContext) = (target.LastMeasureContext, target.LastArrangeContext);
        return isChanged;
    }

    private Size GetOwnSize() => isCollapsed || string.IsNullOrEmpty(SourceName) ? Size.Zero : sourceSize ?? Size.Zero;

    private void LogTarget(string target, bool requiresMeasure, string ending) =>
        Logger.VerboseFormat("Placeholder[{0}].SetTarget({1}, measure: {2}){3}", SourceName, target, requiresMeasure, ending);
}
