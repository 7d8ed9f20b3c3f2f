/*
 * Keeps objects on the bones of a stage figure and shows or hides them there. SetParent has to
 * come first: it finds the bone, moves the object under the figure and sorts its renderers through
 * StagePlace.Move. From then on Follow copies the bone's place and turn in each late update.
 * Activate and Disactivate leave the switch to the activators found with the object, and switch
 * the object itself only if there are none.
 */
namespace Solvane.Quorin.Features.Spectacle.Builder;

/// <summary>Something on stage that has its own way to appear and go.</summary>
public interface IActivator
{
    IObservable<Unit> ActivateAsync();

    IObservable<Unit> DisactivateAsync();
}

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
        // Depth orders count in hundredths: 5 gives a Z of 0.05, which Follow keeps.
        Transform.LocalPosition = new(0, 0, depthOrder / 100f);
        foreach (var part in SceneObject.DescendantsAndSelf())
        {
            StagePlace.Move(part, parent.SceneObject.Layer, sortingLayer, sortingOrder + 1);
        }

        Follow();
    }

    /// <summary>Appears, in its own way if it has one.</summary>
    public void Activate() => Switch(true, static part => part.ActivateAsync());

    public void Disactivate() => Switch(false, static part => part.DisactivateAsync());

    protected override void OnLateUpdate() => Follow();

    private void Switch(bool isOn, Func<IActivator, IObservable<Unit>> start)
    {
        var activators = GetComponentsInChildren<IActivator>();
        if (activators.Length == 0)
        {
            SceneObject.SetActive(isOn);
        }

        foreach (var activator in activators)
        {
            // A stream may do its work only once it is subscribed to, even though its value isn't
            // used here.
            start(activator).Subscribe().AddTo(this);
        }
    }

    private void Follow()
    {
        if (bone is not null)
        {
            // Bone coordinates are those of the figure, which is the parent here, so they serve as
            // local ones.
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
            // Added to the renderer's own order, so the parts of one object keep their order among
            // themselves; a second call would add again.
            renderer.SortingOrder += sortingOrder;
        }
    }
}
