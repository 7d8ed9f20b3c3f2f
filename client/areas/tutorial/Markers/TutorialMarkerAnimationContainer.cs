using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Tutorial.Presenters;

/// <summary>The part of a <see cref="TutorialMarker"/> that moves, by a quarter of its size around the place that the layout gave it.</summary>
public class TutorialMarkerAnimationContainer : ContentControl
{
    private const float Travel = 0.25f;
    private const float CarrySeconds = 1.2f;
    private const float RestSeconds = 0.5f;

    private static readonly Dictionary<TutorialMarkerAnimationDirection, Vector2> Ways = new()
    {
        [TutorialMarkerAnimationDirection.RepeatReverseUp] = new(0, -1),
        [TutorialMarkerAnimationDirection.RepeatReverseDown] = new(0, 1),
        [TutorialMarkerAnimationDirection.RepeatReverseLeft] = new(-1, 0),
        [TutorialMarkerAnimationDirection.RepeatReverseRight] = new(1, 0),
        [TutorialMarkerAnimationDirection.OneWayUp] = new(0, 1),
        [TutorialMarkerAnimationDirection.OneWayDown] = new(0, -1),
        [TutorialMarkerAnimationDirection.OneWayLeft] = new(-1, 0),
        [TutorialMarkerAnimationDirection.OneWayRight] = new(1, 0),
    };

    private TutorialMarker? marker;
    private Vector2 restingPlace;
    private float elapsed;
    private bool isAnimating;

    private TutorialMarker? Marker => marker.Alive() ?? (marker = VisualParent as TutorialMarker);

    private TutorialMarkerAnimationDirection Direction => (Marker?.AnimationDirection.Value, Marker?.Position.Value) switch
    {
        (TutorialMarkerAnimationDirection.RepeatReverseAuto, TutorialMarkerPosition.Top) => TutorialMarkerAnimationDirection.RepeatReverseUp,
        (TutorialMarkerAnimationDirection.RepeatReverseAuto, TutorialMarkerPosition.Bottom) => TutorialMarkerAnimationDirection.RepeatReverseDown,
        (TutorialMarkerAnimationDirection.RepeatReverseAuto, TutorialMarkerPosition.Left) => TutorialMarkerAnimationDirection.RepeatReverseLeft,
        (TutorialMarkerAnimationDirection.RepeatReverseAuto, TutorialMarkerPosition.Right) => TutorialMarkerAnimationDirection.RepeatReverseRight,
        var (direction, _) => direction ?? TutorialMarkerAnimationDirection.None,
    };

    private bool IsOneWay => Direction >= TutorialMarkerAnimationDirection.OneWayUp;

    /// <summary>For a container that doesn't lie right below its marker.</summary>
    public void Register(TutorialMarker marker) => this.marker = marker;

    /// <summary>Begins anew, as the marker says. One that was fading in for another step is whole again.</summary>
    public void StartAnimation()
    {
        (isAnimating, elapsed) = (true, 0);
        GetComponent<CanvasGroup>()?.Alpha = 1;
    }

    /// <summary>Stays where it is until the next start.</summary>
    public void StopAnimation() => isAnimating = false;

    protected override void OnDeactivate()
    {
        base.OnDeactivate();
        StopAnimation();
    }

    protected override void OnUpdate()
    {
        if (!isAnimating)
        {
            return;
        }

        elapsed += Time.DeltaTime;
        if (Marker?.Destination.Alive() is { } destination)
        {
            CarryTo(destination);
        }
        else if (Ways.TryGetValue(Direction, out var way))
        {
            if (FindProgress() is { } progress)
            {
                Move(way, progress);
            }
        }
    }

    protected override RectTransformSettings ConvertOverride(ConvertContext parentContext)
    {
        var settings = base.ConvertOverride(parentContext);
        settings.ApplicateToRectTransform(RectTransform);
        restingPlace = RectTransform.AnchoredPosition;
        if (!isAnimating)
        {
            StartAnimation();
        }

        return settings;
    }

    /// <summary>There and back; or a rest and then one way, again and again.</summary>
    private float? FindProgress()
    {
        var duration = Marker!.Duration.Value;
        var time = elapsed % (2 * duration);
        return (IsOneWay, time < duration) switch
        {
            (false, true) => EasingFunctions.EaseInQuad(time, duration),
            (false, false) => 1 - EasingFunctions.EaseOutQuad(time - duration, duration),
            (true, true) => null,
            (true, false) => EasingFunctions.EaseInQuad(time - duration, duration),
        };
    }

    /// <summary>Shows the way from the marker's room to another element, with a rest at both ends.</summary>
    private void CarryTo(UIElement destination)
    {
        var time = (elapsed % (CarrySeconds + (2 * RestSeconds))) - RestSeconds;
        var way = PlaceOf(destination.RectTransform) - PlaceOf((RectTransform)Marker!.Transform.Parent!);
        RectTransform.AnchoredPosition = restingPlace + (way * EasingFunctions.EaseInOutQuad(Math.Clamp(time, 0, CarrySeconds), CarrySeconds));

        Vector2 PlaceOf(RectTransform place)
        {
            var point = Transform.Parent!.InverseTransformPoint(new(place.GetCenterWorldPosition(), 0));
            return new(point.X, point.Y);
        }
    }

    private void Move(Vector2 way, float progress)
    {
        if (IsOneWay)
        {
            GetComponent<CanvasGroup>()?.Alpha = progress;
        }

        // One in the middle of its target moves towards its place, not away from it.
        var share = Marker!.Position.Value == TutorialMarkerPosition.Center ? progress - 1 : progress;
        RectTransform.AnchoredPosition = restingPlace + (way * new Vector2(RenderSize.Value.Width, RenderSize.Value.Height) * Travel * share);
    }
}
