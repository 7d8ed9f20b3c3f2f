namespace Solvane.Server.Tables;

/// <summary>
/// An area's tables that only the server reads. Each property with a setter is read from the file of its name: a list has a row for
/// each line, anything else one row. Services ask for the class in their constructors.
/// </summary>
public interface ITables
{
    /// <summary>Derives what the files leave out, in these or the clients' tables, when all are read.</summary>
    void Complete(GameTables tables)
    {
    }
}
