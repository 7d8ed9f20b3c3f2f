namespace Engine;

public enum ParameterType
{
    Float = 1,
    Int = 3,
    Bool = 4,

    /// <summary>Stays set until a transition uses it.</summary>
    Trigger = 9,
}

/// <summary>A value that code sets and that transitions test. Flags and triggers are 0 or 1.</summary>
public sealed record ControllerParameter(string Name, ParameterType Type, float Default)
{
    public int Hash { get; } = NameHash.Of(Name);
}
