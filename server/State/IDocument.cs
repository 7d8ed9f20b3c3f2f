namespace Solvane.Server;

/// <summary>Something that the <see cref="Store"/> keeps as one row. The name of its class is part of the saved state.</summary>
public interface IDocument
{
    /// <summary>Tells it from the others of its class.</summary>
    long Id { get; }
}

/// <summary>A document that is looked for by more than its id, such as its members.</summary>
internal interface IIndexed : IDocument
{
    /// <summary>What it is found by now. Keys of different types don't get in each other's way.</summary>
    IEnumerable<object> Keys { get; }
}
