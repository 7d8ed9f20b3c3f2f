/*
 * Fills its strip with black and takes its height from the platform: the observed Android value,
 * 20 times the pixel ratio on Apple, nothing elsewhere.
 */
namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>A black strip where the device shows its own status bar.</summary>
[RequiresComponent(typeof(Image))]
public sealed class StatusBar : UIElement
{
    /// <summary>Set when the application starts.</summary>
    public static FloatReactiveProperty AndroidStatusBarHeight { get; } = new(0);

    public Image Source => GetComponent<Image>()!;

    protected override void OnInitialize()
    {
        Source.Color = Color.Black;
        // A height that arrives after the first layout still resizes the strip, since each value
        // asks for a new measure.
        SubscribeToMeasure(AndroidStatusBarHeight.ObserveOnMainThread());
        base.OnInitialize();
    }

    protected override Size MeasureOverride(Size constraint, MeasureContext context) => Application.Platform switch
    {
        DevicePlatform.Android => new(constraint.Width, AndroidStatusBarHeight.Value),
        DevicePlatform.Apple => new(constraint.Width, 20 * UIScreen.PixelRatio),
        _ => Size.Zero,
    };
}
