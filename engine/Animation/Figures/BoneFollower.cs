namespace Engine;

/// <summary>Keeps its object on a bone of a figure, after everything has moved.</summary>
public sealed class BoneFollower : Behaviour
{
    private Bone? bone;
    private bool isReported;

    [Stored]
    public SkeletonRenderer? SkeletonRenderer { get; set; }

    [Stored]
    public string BoneName { get; set; } = "";

    /// <summary>Added to the bone's place, in the space of the figure.</summary>
    [Stored]
    public Vector2 Offset { get; set; }

    [Stored]
    public bool FollowsRotation { get; set; } = true;

    /// <summary>Stands as deep as the figure instead of keeping the depth that the object has.</summary>
    [Stored]
    public bool FollowsDepth { get; set; } = true;

    /// <summary>
    /// Puts an object on a bone. One that hangs on the figure itself gets its place within it, any other its place in the world.
    /// </summary>
    public static void Place(Transform target, Bone bone, SkeletonRenderer figure, Vector2 offset = default, bool followsDepth = true, bool followsRotation = true)
    {
        var point = new Vector3(bone.WorldX + offset.X, bone.WorldY + offset.Y, 0);
        var turn = bone.Skeleton.FlipX == bone.Skeleton.FlipY ? bone.WorldRotation : -bone.WorldRotation;
        if (ReferenceEquals(target.Parent, figure.Transform))
        {
            target.LocalPosition = point with { Z = followsDepth ? 0 : target.LocalPosition.Z };
            if (followsRotation)
            {
                target.LocalEulerAngles = target.LocalEulerAngles with { Z = turn };
            }

            return;
        }

        var place = figure.Transform.TransformPoint(point);
        target.Position = place with { Z = followsDepth ? place.Z : target.Position.Z };
        if (followsRotation)
        {
            var angles = figure.Transform.EulerAngles;
            target.EulerAngles = angles with { Z = angles.Z + turn };
        }
    }

    protected override void OnLateUpdate()
    {
        if (SkeletonRenderer.Alive()?.Skeleton is not { } figure || BoneName.Length == 0)
        {
            return;
        }

        if (bone is null || bone.Skeleton != figure || bone.Data.Name != BoneName)
        {
            bone = figure.FindBone(BoneName);
        }

        if (bone is not null)
        {
            Place(Transform, bone, SkeletonRenderer!, Offset, FollowsDepth, FollowsRotation);
        }
        else if (!isReported)
        {
            isReported = true;
            Log.Error($"Bone not found: {BoneName}", this);
        }
    }
}
