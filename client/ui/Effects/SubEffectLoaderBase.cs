namespace Solvane.Quorin.Features.Effect;

/// <summary>Lets a state of an effect bring another effect along. Entering the state again replaces it.</summary>
public abstract class SubEffectLoaderBase<TController> : StateBehaviour
    where TController : Component
{
    public SceneObject? SubEffectPrefab;

    /// <summary>Hands the values of the animator on to the first one of the other effect.</summary>
    public bool TransferParameters;

    /// <summary>Fired on the animators of the first effect when the other one ends.</summary>
    public string SubEffectEndTriggerName = "";

    /// <summary>Names of objects, each below the last, that lead to the place of the other effect.</summary>
    public string[] InstantiatePath = [];

    private SceneObject? instance;

    protected override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        if (animator.SceneObject.GetComponentInParent<TController>() is not { } parent)
        {
            return;
        }

        EngineObject.Destroy(instance);
        instance = SubEffectPrefab.Alive()?.Copy(FindPlace(animator.Transform));
        if (instance is null)
        {
            return;
        }

        instance.Transform.LocalPosition = Vector3.Zero;
        instance.Transform.LocalScale = Vector3.One;
        if (TransferParameters && instance.GetComponentInChildren<Animator>() is { } target)
        {
            CopyParameters(animator, target);
        }

        if (instance.GetComponentInChildren<TController>() is { } effect)
        {
            Connect(parent, effect, animator);
        }
    }

    protected abstract void Connect(TController parent, TController effect, Animator animator);

    private static void CopyParameters(Animator source, Animator target)
    {
        foreach (var parameter in source.Parameters.Where(own => target.Parameters.Any(other => other.Name == own.Name && other.Type == own.Type)))
        {
            switch (parameter.Type)
            {
                case ParameterType.Float:
                    target.SetFloat(parameter.Name, source.GetFloat(parameter.Name));
                    break;
                case ParameterType.Int:
                    target.SetInteger(parameter.Name, source.GetInteger(parameter.Name));
                    break;
                case ParameterType.Bool:
                    target.SetBool(parameter.Name, source.GetBool(parameter.Name));
                    break;
            }
        }
    }

    private Transform FindPlace(Transform origin)
    {
        var place = origin;
        foreach (var name in InstantiatePath)
        {
            if (place.Find(name) is not { } next)
            {
                return origin;
            }

            place = next;
        }

        return place;
    }
}
