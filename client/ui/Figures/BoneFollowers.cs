/// <summary>Follows a bone of a figure, after everything has moved.</summary>
public abstract class BoneFollowerBase : ScriptComponent
{
    [Stored]
    public bool FollowBoneRotation { get; set; } = true;

    [Stored]
    public string BoneName { get; set; } = "";

    [Stored]
    public SkeletonRenderer? SkeletonRenderer { get; set; }

    /// <summary>Looked up by its name, and again when the name or the figure is another.</summary>
    public Bone? Bone { get; private set; }

    protected override void OnLateUpdate()
    {
        if (SkeletonRenderer.Alive()?.Skeleton is not { } figure || BoneName.Length == 0)
        {
            return;
        }

        if ((Bone?.Skeleton != figure || Bone.Data.Name != BoneName) && (Bone = figure.FindBone(BoneName)) is null)
        {
            Log.Error($"Bone not found: {BoneName}", this);
            return;
        }

        Follow(Bone!, SkeletonRenderer!, FollowBoneRotation);
    }

    protected abstract void Follow(Bone bone, SkeletonRenderer figure, bool withRotation);
}

/// <summary>Moves, turns and stretches a part of the background with a bone, from where it stands at first.</summary>
public sealed class BoneFollowerForBG : BoneFollowerBase
{
    private Vector3 place;
    private Vector3 scale;

    protected override void OnAwake() => (place, scale) = (Transform.LocalPosition, Transform.LocalScale);

    protected override void Follow(Bone bone, SkeletonRenderer figure, bool withRotation)
    {
        BoneFollower.Place(Transform, bone, figure, followsRotation: withRotation);
        var isInside = ReferenceEquals(Transform.Parent, figure.Transform);
        var figureScale = isInside ? Vector3.One : figure.Transform.LocalScale;
        if (isInside)
        {
            Transform.LocalPosition += place - figure.Transform.LocalPosition;
        }
        else
        {
            Transform.Position += place - figure.Transform.LocalPosition;
        }

        Transform.LocalScale = new(scale.X * bone.ScaleX / figureScale.X, scale.Y * bone.ScaleY / figureScale.Y, 1);
    }
}

/// <summary>Moves and turns a camera with a bone, whose width decides how much the camera sees.</summary>
public sealed class BoneFollowerForCamera : BoneFollowerBase
{
    private const float NormalSize = 8;

    protected override void Follow(Bone bone, SkeletonRenderer figure, bool withRotation)
    {
        BoneFollower.Place(Transform, bone, figure, followsDepth: false, followsRotation: withRotation);
        GetComponent<Camera>()!.OrthographicSize = bone.ScaleX * NormalSize * figure.Transform.LocalScale.X;
    }
}
