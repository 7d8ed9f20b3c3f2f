namespace Engine;

public enum ScaleMode
{
    ConstantPixelSize = 0,

    /// <summary>Follows the screen's size against the reference resolution.</summary>
    ScaleWithScreenSize = 1,

    /// <summary>Follows the screen's dots per inch.</summary>
    ConstantPhysicalSize = 2,
}

/// <summary>How the width and the height of the screen share in the scale.</summary>
public enum ScreenMatchMode
{
    MatchWidthOrHeight = 0,

    /// <summary>Shows at least the reference resolution.</summary>
    Expand = 1,

    /// <summary>Shows at most the reference resolution.</summary>
    Shrink = 2,
}

public enum PhysicalUnit
{
    Centimeters = 0,
    Millimeters = 1,
    Inches = 2,
    Points = 3,
    Picas = 4,
}

/// <summary>Sets how many pixels of the game the canvas on the same object uses for one unit.</summary>
[RequiresComponent(typeof(Canvas))]
public sealed class CanvasScaler : UIComponent
{
    [Stored]
    public ScaleMode UiScaleMode { get; set => Set(ref field, value); }

    /// <summary>Counts in constant pixel size.</summary>
    [Stored]
    public float ScaleFactor { get; set => Set(ref field, value); } = 1;

    /// <summary>How many pixels of a sprite make one canvas unit, when the sprite has as many for one unit of the world.</summary>
    [Stored]
    public float ReferencePixelsPerUnit { get; set => Set(ref field, value); } = 100;

    [Stored]
    public Vector2 ReferenceResolution { get; set => Set(ref field, value); } = Screen.Size;

    [Stored]
    public ScreenMatchMode ScreenMatchMode { get; set => Set(ref field, value); }

    /// <summary>0 follows the screen's width, 1 its height.</summary>
    [Stored]
    public float MatchWidthOrHeight { get; set => Set(ref field, value); }

    [Stored]
    public PhysicalUnit PhysicalUnit { get; set => Set(ref field, value); } = PhysicalUnit.Points;

    /// <summary>Dots per inch of the screen, which never tells its own.</summary>
    [Stored]
    public float FallbackScreenDpi { get; set => Set(ref field, value); } = 96;

    /// <summary>Dots per inch of sprites that have <see cref="ReferencePixelsPerUnit"/>.</summary>
    [Stored]
    public float DefaultSpriteDpi { get; set => Set(ref field, value); } = 96;

    /// <summary>Glyphs are always drawn for the window's real pixels, so that nothing reads it.</summary>
    [Stored]
    public float DynamicPixelsPerUnit { get; set; } = 1;

    protected override void OnEnabled() => Apply();

    private void Set<T>(ref T member, T value)
    {
        member = value;
        Apply();
    }

    private void Apply()
    {
        if (!IsActiveAndEnabled || GetComponent<Canvas>() is not { IsRootCanvas: true } canvas)
        {
            return;
        }

        var isPhysical = UiScaleMode == ScaleMode.ConstantPhysicalSize;
        canvas.ScaleFactor = UiScaleMode switch
        {
            ScaleMode.ScaleWithScreenSize => FindScreenScale(),
            ScaleMode.ConstantPhysicalSize => FallbackScreenDpi / UnitsPerInch(),
            _ => ScaleFactor,
        };
        canvas.ReferencePixelsPerUnit = isPhysical ? ReferencePixelsPerUnit * UnitsPerInch() / DefaultSpriteDpi : ReferencePixelsPerUnit;
    }

    private float FindScreenScale()
    {
        var ratio = Screen.Size / ReferenceResolution;
        return ScreenMatchMode switch
        {
            ScreenMatchMode.Expand => Math.Min(ratio.X, ratio.Y),
            ScreenMatchMode.Shrink => Math.Max(ratio.X, ratio.Y),
            _ => MathF.Pow(ratio.X, 1 - MatchWidthOrHeight) * MathF.Pow(ratio.Y, MatchWidthOrHeight),
        };
    }

    private float UnitsPerInch() => PhysicalUnit switch
    {
        PhysicalUnit.Centimeters => 2.54f,
        PhysicalUnit.Millimeters => 25.4f,
        PhysicalUnit.Inches => 1,
        PhysicalUnit.Picas => 6,
        _ => 72,
    };
}
