using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Features.Scripting.Implementation;

/// <summary>The way that something moves.</summary>
public enum StagePlacementObjectSlideDirection
{
    ToLeft,
    ToRight,
    ToBottom,
    ToTop,
}

/// <summary>Entrances and exits. They begin at once; their streams tell the end.</summary>
public static class StagePlacementObjectExtensions
{
    /// <summary>The length of a slide, as a share of the object's size.</summary>
    private const float Stride = 0.25f;

    private static readonly Easing Braking = Easing.Of(EasingFamily.Exponential, EasingSide.Out);

    extension(StagePlacementObject placed)
    {
        public IObservable<Unit> AnimateAlphaAsync(float from, float to, float duration)
        {
            placed.Alpha = from;
            return AlphaTween.Add(placed.SceneObject, duration, to).SetEasing(Braking).OnCompletion();
        }

        public IObservable<Unit> AnimateSlideInAsync(StagePlacementObjectSlideDirection direction, float duration)
        {
            // What can't be seen has no size.
            placed.Alpha = 1;
            var place = placed.Transform.LocalPosition;
            placed.Transform.LocalPosition -= WayOf(placed, direction);
            return Observable.WhenAll(Slide(placed, direction, place, duration), placed.AnimateAlphaAsync(0, 1, duration));
        }

        public IObservable<Unit> AnimateSlideOutAsync(StagePlacementObjectSlideDirection direction, float duration) => Observable.WhenAll(
            Slide(placed, direction, placed.Transform.LocalPosition + WayOf(placed, direction), duration), placed.AnimateAlphaAsync(1, 0, duration));
    }

    private static Vector3 WayOf(StagePlacementObject placed, StagePlacementObjectSlideDirection direction) => placed.GetRectangle().Size * Stride * direction switch
    {
        StagePlacementObjectSlideDirection.ToLeft => -Vector3.UnitX,
        StagePlacementObjectSlideDirection.ToRight => Vector3.UnitX,
        StagePlacementObjectSlideDirection.ToBottom => -Vector3.UnitY,
        _ => Vector3.UnitY,
    };

    private static IObservable<Unit> Slide(StagePlacementObject placed, StagePlacementObjectSlideDirection direction, Vector3 to, float duration)
    {
        Tween tween = direction <= StagePlacementObjectSlideDirection.ToRight ? LocalXTween.Add(placed.SceneObject, duration, to.X) : LocalYTween.Add(placed.SceneObject, duration, to.Y);
        return tween.SetEasing(Braking).OnCompletion();
    }

    private sealed class AlphaTween : FloatTween<AlphaTween>
    {
        public override float value
        {
            get => GetComponent<StagePlacementObject>()!.Alpha;
            set => GetComponent<StagePlacementObject>()!.Alpha = value;
        }
    }
}
