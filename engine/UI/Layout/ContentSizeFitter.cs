/*
 * Takes part in a layout pass as a controller of its own object, so LayoutRebuilds calls it before
 * the groups that place children. Each axis is set from LayoutSizes on its own, width first,
 * because a height such as that of wrapped text depends on the width already set.
 */
namespace Engine;

public enum FitMode
{
    /// <summary>Leaves the size as it is.</summary>
    Unconstrained = 0,
    MinSize = 1,
    PreferredSize = 2,
}

/// <summary>Gives a rectangle the size that its own layout elements want.</summary>
[RequiresComponent(typeof(RectTransform))]
public sealed class ContentSizeFitter : UIComponent, ILayoutController
{
    [Stored]
    public FitMode HorizontalFit { get; set => Set(ref field, value); }

    [Stored]
    public FitMode VerticalFit { get; set => Set(ref field, value); }

    public bool IsForItself => true;

    public void SetLayoutHorizontal() => Fit(HorizontalFit, 0);

    public void SetLayoutVertical() => Fit(VerticalFit, 1);

    protected override void OnEnabled() => LayoutRebuilds.Mark(RectTransform);

    private void Fit(FitMode mode, int axis)
    {
        if (mode != FitMode.Unconstrained)
        {
            var sizes = LayoutSizes.Of(RectTransform, axis);
            RectTransform.SetSizeWithCurrentAnchors(axis == 0, mode == FitMode.MinSize ? sizes.Min : sizes.Preferred);
        }
    }

    /// <summary>
    /// While inactive it only stores the value; OnEnabled marks the rectangle later.
    /// </summary>
    private void Set(ref FitMode member, FitMode value)
    {
        member = value;
        if (IsActiveAndEnabled)
        {
            LayoutRebuilds.Mark(RectTransform);
        }
    }
}
