namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>What stays the same when the content or the viewport changes its width.</summary>
public enum HorizontalScrollKeepType
{
    /// <summary>Nothing; the layout decides.</summary>
    None,

    /// <summary>The place as a share of the way.</summary>
    KeepRate,
    KeepPixelsFromLeft,
    KeepPixelsFromRight,
}

/// <summary>What stays the same when the content or the viewport changes its height.</summary>
public enum VerticalScrollKeepType
{
    /// <summary>Nothing; the layout decides.</summary>
    None,

    /// <summary>The place as a share of the way.</summary>
    KeepRate,
    KeepPixelsFromTop,
    KeepPixelsFromBottom,
}

/// <summary>Which part of wide content is seen first.</summary>
public enum HorizontalPositionType
{
    Left,
    Right,
    Center,
}

/// <summary>Which part of high content is seen first.</summary>
public enum VerticalPositionType
{
    Top,
    Bottom,
    Center,
}

/// <summary>What an axis keeps: the horizontal types, with the left or bottom as the start.</summary>
internal enum ScrollKeep
{
    None,
    Rate,
    PixelsFromStart,
    PixelsFromEnd,
}

/// <summary>Where one axis of a scroll view stood before a layout: its place, and how many pixels there were to scroll.</summary>
internal readonly record struct ScrollPlace(float Position, float Hidden)
{
    /// <summary>
    /// The position that keeps the place among the new number of pixels; none if there is nothing to do. Content that has
    /// become shorter is seen up to its edge, and not from further beyond that than before.
    /// </summary>
    public float? Keep(ScrollKeep keep, float initial, float hidden) => keep == ScrollKeep.None || hidden <= 0 ? null
        : Hidden <= 0 ? initial
        : Math.Clamp(Find(keep, hidden), Math.Min(Position, 0), Math.Max(Position, 1));

    private float Find(ScrollKeep keep, float hidden) => keep switch
    {
        ScrollKeep.Rate => Position,
        ScrollKeep.PixelsFromStart => Position * Hidden / hidden,
        _ => 1 - ((1 - Position) * Hidden / hidden),
    };
}
