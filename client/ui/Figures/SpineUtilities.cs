using System.Reactive.Concurrency;

namespace Solvane.Quorin.Features.SpineUtilities;

/// <summary>Keeps its object at a distance from a bone.</summary>
public sealed class BoneFollowerWithOffset : BoneFollowerBase
{
    [Stored]
    public bool FollowZPosition { get; set; } = true;

    [Stored]
    public Vector2 Offset { get; set; }

    protected override void Follow(Bone bone, SkeletonRenderer figure, bool withRotation) =>
        BoneFollower.Place(Transform, bone, figure, Offset, FollowZPosition, withRotation);
}

/// <summary>Keeps its object on a bone, and stretches it with the bone.</summary>
public sealed class ScalableBoneFollower : BoneFollowerBase
{
    [Stored]
    public bool FollowZPosition { get; set; }

    [Stored]
    public bool FollowScale { get; set; } = true;

    /// <summary>For an object that doesn't hang on the figure, which would scale it anyway.</summary>
    [Stored]
    public bool MultiplySkeletonLocalScale { get; set; } = true;

    protected override void Follow(Bone bone, SkeletonRenderer figure, bool withRotation)
    {
        BoneFollower.Place(Transform, bone, figure, default, FollowZPosition, withRotation);
        if (FollowScale)
        {
            Transform.LocalScale = ReferenceEquals(Transform.Parent, figure.Transform)
                ? new(bone.ScaleX, bone.ScaleY, Transform.LocalScale.Z)
                : new Vector3(bone.ScaleX, bone.ScaleY, bone.ScaleY) * (MultiplySkeletonLocalScale ? figure.Transform.LocalScale : Vector3.One);
        }
    }
}

public static class BoneWithOffset
{
    /// <summary>Puts an object at a distance from a bone, once.</summary>
    public static void SetPosition(Transform thisTransform, Bone bone, SkeletonRenderer skeletonRenderer, Vector3 offset, bool followZPosition, bool useRotation)
    {
        if (skeletonRenderer.IsAlive)
        {
            BoneFollower.Place(thisTransform, bone, skeletonRenderer, offset.AsVector2(), followZPosition, useRotation);
        }
    }
}

public static class SpineExtensions
{
    /// <summary>Each time the figure is built anew.</summary>
    public static IObservable<Unit> OnResetAsObservable(this SkeletonRenderer renderer) =>
        Observable.FromEvent<SkeletonRenderer>(handler => renderer.Rebuilt += handler, handler => renderer.Rebuilt -= handler, ImmediateScheduler.Instance).ToUnit();

    /// <summary>Each time that a movement on any track comes to its end, once in every round of a loop.</summary>
    public static IObservable<Unit> OnCompletedAsObservable(this SkeletonAnimation animation) => Observable.Create<Unit>(observer =>
    {
        void Tell(int track, int round) => observer.OnNext(Unit.Default);
        animation.Completed += Tell;
        return () => animation.Completed -= Tell;
    });

    public static IObservable<ClipEvent> AnimationEventAsObservable(this SkeletonAnimator animator) =>
        Observable.FromEvent<ClipEvent>(handler => animator.AnimationEvent += handler, handler => animator.AnimationEvent -= handler, ImmediateScheduler.Instance);
}
