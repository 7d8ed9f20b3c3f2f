namespace Talmet.Quorin.Components;

/// <summary>A note on a stored field for the people who write content.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class FieldInformationAttribute(string message) : Attribute
{
    public readonly string Message = message;
}
