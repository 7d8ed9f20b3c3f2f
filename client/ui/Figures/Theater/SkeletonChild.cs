namespace Solvane.Quorin.Features.Spectacle.Builder;

/// <summary>Keeps its object on a bone of a figure on stage.</summary>
public sealed class SkeletonChild : ScriptComponent
{
    private Bone? bone;
    private Vector3 scale;

    public void SetParent(
        SkeletonAnimation parent,
        string targetBoneName,
        float parentScale,
        SortingLayer sortingLayer,
        int sortingOrder,
        int depthOrder,
        bool isReversal)
    {
        bone = parent.Skeleton!.FindBone(targetBoneName);
        scale = new(isReversal ? -parentScale : parentScale, parentScale, parentScale);
        Transform.SetParent(parent.Transform, keepWorldPlace: false);
        Transform.SetAsFirstSibling();
        Transform.LocalPosition = new(0, 0, depthOrder / 100f);
        foreach (var part in SceneObject.DescendantsAndSelf())
        {
            StagePlace.Move(part, parent.SceneObject.Layer, sortingLayer, sortingOrder + 1);
        }

        Follow();
    }

    public void Activate() => SceneObject.SetActive(true);

    public void Disactivate() => SceneObject.SetActive(false);

    protected override void OnLateUpdate() => Follow();

    private void Follow()
    {
        if (bone is not null)
        {
            Transform.LocalPosition = new(bone.WorldX, bone.WorldY, Transform.LocalPosition.Z);
            Transform.LocalEulerAngles = new(0, 0, bone.WorldRotation);
            Transform.LocalScale = scale;
        }
    }
}

/// <summary>Where a figure on stage is drawn.</summary>
internal readonly record struct StagePlace(Layer Layer, SortingLayer SortingLayer, int SortingOrder)
{
    /// <summary>Puts an object there, above what it was above.</summary>
    public static void Move(SceneObject target, int layer, SortingLayer sortingLayer, int sortingOrder)
    {
        target.Layer = layer;
        if (target.GetComponent<Renderer>() is { } renderer)
        {
            renderer.SortingLayerId = (int)sortingLayer;
            renderer.SortingOrder += sortingOrder;
        }
    }
}
