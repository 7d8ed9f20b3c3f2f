namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>A black strip where the device shows a bar of its own.</summary>
[RequiresComponent(typeof(Image))]
public abstract class DeviceBar : UIElement
{
    public Image Source => GetComponent<Image>()!;

    private protected abstract FloatReactiveProperty AndroidHeight { get; }

    private protected abstract float AppleHeight { get; }

    protected override void OnInitialize()
    {
        Source.Color = Color.Black;
        SubscribeToMeasure(AndroidHeight.ObserveOnMainThread());
        base.OnInitialize();
    }

    protected override Size MeasureOverride(Size constraint, MeasureContext context) => Application.Platform switch
    {
        DevicePlatform.Android => new(constraint.Width, AndroidHeight.Value),
        DevicePlatform.Apple => new(constraint.Width, AppleHeight),
        _ => Size.Zero,
    };
}

/// <summary>The bar below the screen.</summary>
public sealed class NavigationBar : DeviceBar
{
    /// <summary>Set when the application starts; the layout keeps off that much of the screen's height.</summary>
    public static FloatReactiveProperty AndroidNavigationBarHeight { get; set; } = new(0);

    private protected override FloatReactiveProperty AndroidHeight => AndroidNavigationBarHeight;

    private protected override float AppleHeight => 0;
}

/// <summary>The bar above the screen.</summary>
public sealed class StatusBar : DeviceBar
{
    /// <summary>Set when the application starts.</summary>
    public static FloatReactiveProperty AndroidStatusBarHeight { get; } = new(0);

    private protected override FloatReactiveProperty AndroidHeight => AndroidStatusBarHeight;

    private protected override float AppleHeight => 20 * UIScreen.PixelRatio;
}
