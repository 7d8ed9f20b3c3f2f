namespace Solvane.Quorin.Features.Effect;

/// <summary>A value for an animator, to be handed over when it can take it.</summary>
public abstract class AnimatorParameter(string parameterName)
{
    public string ParameterName { get; } = parameterName;

    public abstract void SetParameter(Animator animator);
}

public sealed class IntAnimatorParameter(string parameterName, int value) : AnimatorParameter(parameterName)
{
    public override void SetParameter(Animator animator) => animator.SetInteger(ParameterName, value);
}

public sealed class FloatAnimatorParameter(string parameterName, float value) : AnimatorParameter(parameterName)
{
    public override void SetParameter(Animator animator) => animator.SetFloat(ParameterName, value);
}

public sealed class BoolAnimatorParameter(string parameterName, bool value) : AnimatorParameter(parameterName)
{
    public override void SetParameter(Animator animator) => animator.SetBool(ParameterName, value);
}

public sealed class TriggerAnimatorParameter(string parameterName) : AnimatorParameter(parameterName)
{
    public override void SetParameter(Animator animator) => animator.SetTrigger(ParameterName);
}

public sealed class TriggerResetAnimatorParameter(string parameterName) : AnimatorParameter(parameterName)
{
    public override void SetParameter(Animator animator) => animator.ResetTrigger(ParameterName);
}
