namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>A black strip where the device shows its own navigation bar.</summary>
[RequiresComponent(typeof(Image))]
public sealed class NavigationBar : UIElement
{
    /// <summary>Set when the application starts; the layout keeps off that much of the screen's height.</summary>
    public static FloatReactiveProperty AndroidNavigationBarHeight { get; set; } = new(0);

    public Image Source => GetComponent<Image>()!;

    protected override void OnInitialize()
    {
        Source.Color = Color.Black;
        SubscribeToMeasure(AndroidNavigationBarHeight.ObserveOnMainThread());
        base.OnInitialize();
    }

    protected override Size MeasureOverride(Size constraint, MeasureContext context) => Application.Platform switch
    {
        DevicePlatform.Android => new(constraint.Width, AndroidNavigationBarHeight.Value),
        DevicePlatform.Apple => new(constraint.Width, 0),
        _ => Size.Zero,
    };
}
