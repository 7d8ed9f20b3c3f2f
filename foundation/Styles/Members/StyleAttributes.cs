namespace Talmet.Quorin.Components.Imprex;

/// <summary>Marks component classes of the game that are meant to be styled, besides the engine's and all layout elements.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class StylableAttribute : Attribute;

/// <summary>Keeps a member out of all styles.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ExcludeFromStyleAttribute : Attribute;

/// <summary>Marks a reference to another template, which styles copy as it is.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class TemplateReferenceAttribute : Attribute;

/// <summary>Keeps members, inherited ones included, out of the tables of a class's styles. An <see cref="UnsafeStyle"/> still finds them.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class UnstyledMembersAttribute(params string[] names) : Attribute
{
    public string[] Names { get; } = names;
}
