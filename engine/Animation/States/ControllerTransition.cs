namespace Engine;

/// <param name="Target">None leaves the machine.</param>
/// <param name="After">The share of the clip that must have played; none for any moment.</param>
/// <param name="Fade">Seconds in which the new state takes over.</param>
internal sealed record ControllerTransition(ControllerState? Target, ControllerCondition[] Conditions, float? After, float Fade)
{
    public bool UsesTrigger { get; } = Conditions.Any(condition => condition.IsTrigger);
}

internal enum Comparison
{
    Equal,
    NotEqual,
    Greater,
    Less,
}

internal readonly record struct ControllerCondition(int Parameter, Comparison Comparison, float Value, bool IsTrigger)
{
    public bool Holds(float[] values) => Comparison switch
    {
        Comparison.Equal => values[Parameter] == Value,
        Comparison.NotEqual => values[Parameter] != Value,
        Comparison.Greater => values[Parameter] > Value,
        _ => values[Parameter] < Value,
    };
}
