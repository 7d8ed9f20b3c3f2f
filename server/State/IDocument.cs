namespace Solvane.Server;

/// <summary>Something that the <see cref="Store"/> keeps as one row. The name of its class is part of the saved state.</summary>
public interface IDocument
{
    /// <summary>Tells it from the others of its class.</summary>
    long Id { get; }
}
