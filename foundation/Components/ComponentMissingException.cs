/*
 * Carries the type of the absent component along with the message, and the generic form fills in
 * that type from its type argument. A catch of the non-generic class also takes the generic ones.
 */
namespace Talmet.Quorin.Components;

/// <summary>Thrown by a component whose object lacks another component that it can't do without.</summary>
public class ComponentMissingException : Exception
{
    /// <summary>
    /// The message holds the short type name without its namespace, so for Image it reads "Required
    /// component (Type: Image) is missing."
    /// </summary>
    public ComponentMissingException(Type type)
        : this(type, $"Required component (Type: {type.Name}) is missing.")
    {
    }

    public ComponentMissingException(Type type, string message)
        : base(message) => ComponentType = type;

    public ComponentMissingException(Type type, string message, Exception innerException)
        : base(message, innerException) => ComponentType = type;

    /// <summary>
    /// Set by the constructors alone, since the setter is private.
    /// </summary>
    public Type ComponentType { get; private set; }
}

/// <inheritdoc/>
public class ComponentMissingException<T> : ComponentMissingException
{
    public ComponentMissingException()
        : base(typeof(T))
    {
    }

    public ComponentMissingException(string message)
        : base(typeof(T), message)
    {
    }

    public ComponentMissingException(string message, Exception innerException)
        : base(typeof(T), message, innerException)
    {
    }
}
