using Talmet.Quorin.Components.UI.Internal;

namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>How an element that keeps its proportions fits into the room it is offered.</summary>
internal readonly record struct Fitting(Length Width, Length Height, float AspectRatio, bool AllowLongerWidth, bool AllowLongerHeight)
{
    /// <summary>
    /// The basis of relative lengths inside the element: the design's size, scaled as this screen's element differs from
    /// the design's, so that its content looks the same on every screen.
    /// </summary>
    public Size GetBasis(Size parentBasis)
    {
        var (here, design) = (Fit(parentBasis), Fit(UIScreen.DefaultSize));
        return new(here.Width * UIScreen.DefaultWidth / design.Width, here.Height * UIScreen.DefaultHeight / design.Height);
    }

    private Size Fit(Size room) => Util.GetInternalAdjustedSize(
        new(Width.IsAuto ? room.Width : Width.Resolve(room.Width), Height.IsAuto ? room.Height : Height.Resolve(room.Height)),
        AspectRatio,
        AllowLongerWidth,
        AllowLongerHeight);
}
