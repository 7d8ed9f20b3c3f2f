/*
 * Sizes its rectangle by the chosen mode when a setting, the rectangle or the parent changes, and
 * on being enabled. All these paths end in Fit, which does nothing while the component is
 * inactive. Two modes derive one axis from the other; the parent modes pass the parent's size to
 * FitTo, which sets both.
 */
namespace Engine;

public enum AspectMode
{
    None = 0,
    WidthControlsHeight = 1,
    HeightControlsWidth = 2,

    /// <summary>As large as the parent allows.</summary>
    FitInParent = 3,

    /// <summary>As small as it can be and still cover the parent.</summary>
    EnvelopeParent = 4,
}

/// <summary>Keeps a rectangle's width and height in proportion.</summary>
[RequiresComponent(typeof(RectTransform))]
public sealed class AspectRatioFitter : UIComponent
{
    private bool isFitting;

    [Stored]
    public AspectMode AspectMode
    {
        get;
        set
        {
            field = value;
            Fit();
        }
    }

    /// <summary>Width by height.</summary>
    [Stored]
    public float AspectRatio
    {
        get;
        set
        {
            field = Math.Clamp(value, 0.001f, 1000);
            Fit();
        }
    } = 1;

    protected override void OnEnabled() => Fit();

    protected override void OnRectChanged() => Fit();

    protected override void OnParentChanged() => Fit();

    private void Fit()
    {
        if (isFitting || !IsActiveAndEnabled)
        {
            return;
        }

        // Setting a size can raise OnRectChanged, which calls Fit again; the flag ends that
        // recursion.
        isFitting = true;
        switch (AspectMode)
        {
            case AspectMode.WidthControlsHeight:
                RectTransform.SetSizeWithCurrentAnchors(horizontal: false, RectTransform.Size.X / AspectRatio);
                break;
            case AspectMode.HeightControlsWidth:
                RectTransform.SetSizeWithCurrentAnchors(horizontal: true, RectTransform.Size.Y * AspectRatio);
                break;
            case AspectMode.FitInParent or AspectMode.EnvelopeParent when RectTransform.Parent is RectTransform parent:
                FitTo(parent.Size);
                break;
        }

        isFitting = false;
    }

    private void FitTo(Vector2 room)
    {
        // With a room of 200 by 100 and a ratio of 1, fitting takes the height and gives 100 by
        // 100; enveloping takes the width and gives 200 by 200.
        var isBoundByHeight = (room.Y * AspectRatio < room.X) == (AspectMode == AspectMode.FitInParent);
        var size = isBoundByHeight ? new Vector2(room.Y * AspectRatio, room.Y) : new(room.X, room.X / AspectRatio);
        // The offset cancels the pivot's distance from the middle, so the rectangle stays centred
        // for any pivot.
        RectTransform.Place(Vector2.Zero, Vector2.One, RectTransform.Pivot, (size - room) * (RectTransform.Pivot - new Vector2(0.5f)), size - room);
    }
}
