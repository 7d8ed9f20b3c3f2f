/*
 * Closes the generic stored property over one layout type per class, from thickness and size to
 * the alignments and scroll bar visibility. The classes add no behaviour: each hands its initial
 * value to the base class, which does the storing and the publishing of changes. A property made
 * without an argument starts with the default value of its type.
 */
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Reactive;

namespace Talmet.Quorin.Components.UI;

public sealed class ThicknessReactiveProperty(Thickness initialValue) : StoredReactivePropertySlim<Thickness>(initialValue)
{
    /// <summary>
    /// Must go through the primary constructor, as C# asks of every other constructor in such a
    /// class; that is how the base class gets its start value here too.
    /// </summary>
    public ThicknessReactiveProperty()
        : this(default)
    {
    }
}

public sealed class SizeReactiveProperty(Size initialValue) : StoredReactivePropertySlim<Size>(initialValue)
{
    public SizeReactiveProperty()
        : this(default)
    {
    }
}

public sealed class PointReactiveProperty(Point initialValue) : StoredReactivePropertySlim<Point>(initialValue)
{
    public PointReactiveProperty()
        : this(default)
    {
    }
}

public sealed class RectangleReactiveProperty(Rectangle initialValue) : StoredReactivePropertySlim<Rectangle>(initialValue)
{
    public RectangleReactiveProperty()
        : this(default)
    {
    }
}

public sealed class VectorReactiveProperty(Vector initialValue) : StoredReactivePropertySlim<Vector>(initialValue)
{
    public VectorReactiveProperty()
        : this(default)
    {
    }
}

public sealed class VisibilityReactiveProperty(Visibility initialValue) : StoredReactivePropertySlim<Visibility>(initialValue)
{
    public VisibilityReactiveProperty()
        : this(default)
    {
    }
}

public sealed class HorizontalAlignmentReactiveProperty(HorizontalAlignment initialValue)
    : StoredReactivePropertySlim<HorizontalAlignment>(initialValue)
{
    public HorizontalAlignmentReactiveProperty()
        : this(default)
    {
    }
}

public sealed class VerticalAlignmentReactiveProperty(VerticalAlignment initialValue)
    : StoredReactivePropertySlim<VerticalAlignment>(initialValue)
{
    public VerticalAlignmentReactiveProperty()
        : this(default)
    {
    }
}

public sealed class OrientationReactiveProperty(Orientation initialValue) : StoredReactivePropertySlim<Orientation>(initialValue)
{
    /// <summary>
    /// Orientation is an enumeration, so default is its member numbered zero, whatever that is
    /// called. Renumbering the members would change what a property made without an argument starts
    /// with.
    /// </summary>
    public OrientationReactiveProperty()
        : this(default)
    {
    }
}

public sealed class StretchReactiveProperty(Stretch initialValue) : StoredReactivePropertySlim<Stretch>(initialValue)
{
    public StretchReactiveProperty()
        : this(default)
    {
    }
}

public sealed class StretchDirectionReactiveProperty(StretchDirection initialValue)
    : StoredReactivePropertySlim<StretchDirection>(initialValue)
{
    public StretchDirectionReactiveProperty()
        : this(default)
    {
    }
}

public sealed class ScrollBarVisibilityReactiveProperty(ScrollBarVisibility initialValue)
    : StoredReactivePropertySlim<ScrollBarVisibility>(initialValue)
{
    public ScrollBarVisibilityReactiveProperty()
        : this(default)
    {
    }
}
