using Horizontal = Talmet.Quorin.Components.UI.HorizontalAlignment;
using Sight = Talmet.Quorin.Components.UI.Visibility;
using Vertical = Talmet.Quorin.Components.UI.VerticalAlignment;

namespace Solvane.Quorin.Areas.Tutorial.Presenters;

/// <summary>An animated hand or arrow that stands just outside one side of the room it is given. It needs a size of its own.</summary>
public class TutorialMarker : Panel
{
    /// <summary>Seconds of the way there, and of the way back.</summary>
    [Stored]
    public FloatReactiveProperty Duration { get; } = new(0.25f);

    [Stored]
    public TutorialMarkerPositionReactiveProperty Position { get; } = new();

    /// <inheritdoc cref="TutorialMarkerState.Rotation"/>
    [Stored]
    public FloatReactiveProperty Rotation { get; } = new();

    [Stored]
    public FloatReactiveProperty MarkerScale { get; } = new(1);

    [Stored]
    public TutorialMarkerAnimationDirectionReactiveProperty AnimationDirection { get; } = new(TutorialMarkerAnimationDirection.RepeatReverseAuto);

    /// <summary>The part that turns and grows; no element, since the layout would set its scale.</summary>
    [Stored]
    public SceneObject? RotationTarget { get; set; }

    /// <summary>The part that moves.</summary>
    [Stored]
    public TutorialMarkerAnimationContainer? AnimationTarget { get; set; }

    /// <inheritdoc cref="TutorialMarkerState.Destination"/>
    public UIElement? Destination { get; set; }

    /// <summary>Shown only while the marker stands on this side. So are the next ones.</summary>
    [Stored]
    public UIElement? DecorationLeft { get; set; }

    [Stored]
    public UIElement? DecorationTop { get; set; }

    [Stored]
    public UIElement? DecorationRight { get; set; }

    [Stored]
    public UIElement? DecorationBottom { get; set; }

    [Stored]
    public UIElement? DecorationCenter { get; set; }

    public void ResetState()
    {
        if (RotationTarget.Alive()?.Transform is { } art)
        {
            art.LocalEulerAngles = art.LocalEulerAngles with { Z = Rotation.Value };
            art.ScaleLocal(MarkerScale.Value, MarkerScale.Value);
        }

        Place();
        Decorate();
    }

    protected override void InitializePropertyCore()
    {
        base.InitializePropertyCore();
        Observable.Merge(
                Duration.ToUnit(), Position.ToUnit(), AnimationDirection.ToUnit(), Rotation.ToUnit(), MarkerScale.ToUnit(), Visibility.ToUnit())
            .Subscribe(_ => Renew())
            .AddTo(LifetimeDisposables);
    }

    protected override void OnActivate()
    {
        Renew();
        base.OnActivate();
    }

    private void Renew()
    {
        ResetState();
        AnimationTarget.Alive()?.StartAnimation();
        InvalidateMeasure();
        InvalidateConvert();
    }

    /// <summary>A margin below zero moves it out of its room by its own size.</summary>
    private void Place()
    {
        var none = Length.RelativeZero;
        var (width, height) = (Length.FromWidth(-Width.Value.ToAbsoluteWidth()), Length.FromHeight(-Height.Value.ToAbsoluteHeight()));
        (HorizontalAlignment.Value, VerticalAlignment.Value, Margin.Value) = Position.Value switch
        {
            TutorialMarkerPosition.Top => (Horizontal.Center, Vertical.Top, new(none, height, none, none)),
            TutorialMarkerPosition.Bottom => (Horizontal.Center, Vertical.Bottom, new(none, none, none, height)),
            TutorialMarkerPosition.Left => (Horizontal.Left, Vertical.Center, new(width, none, none, none)),
            TutorialMarkerPosition.Right => (Horizontal.Right, Vertical.Center, new(none, none, width, none)),
            _ => (Horizontal.Center, Vertical.Center, Thickness.RelativeZero),
        };
    }

    /// <summary>Several sides may share a decoration.</summary>
    private void Decorate()
    {
        UIElement?[] bySide = [DecorationTop, DecorationBottom, DecorationLeft, DecorationRight, DecorationCenter];
        var shown = bySide[(int)Position.Value];
        Array.ForEach(bySide, decoration => decoration.Alive()?.Visibility.Value = decoration == shown ? Sight.Visible : Sight.Collapsed);
    }
}
