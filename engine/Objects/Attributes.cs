namespace Engine;

/// <summary>
/// Marks a private field or a property whose value scene files, templates and copies keep.
/// Public fields are kept without it.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class StoredAttribute : Attribute
{
    /// <summary>Names under which older files know the member.</summary>
    public string[] FormerNames { get; init; } = [];
}

/// <summary>Keeps a public field out of scene files, templates and copies.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotStoredAttribute : Attribute;

/// <summary>Adds the named component to the same object first, unless it has one.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class RequiresComponentAttribute(Type component) : Attribute
{
    public Type Component { get; } = component;
}

/// <summary>An object holds at most one component of this class; adding another yields the first.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SingleComponentAttribute : Attribute;

/// <summary>Moves the per-frame callbacks of a class before (below 0) or after (above 0) those of the others.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ExecutionOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}

/// <summary>
/// Marks a generic component class that content files name after the component it is made for, followed by a suffix:
/// with the suffix "Style", <c>ButtonStyle</c> is the class made for <c>Button</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NamedAfterComponentAttribute(string suffix) : Attribute
{
    public string Suffix { get; } = suffix;
}
