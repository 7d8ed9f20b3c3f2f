namespace Solvane.Server;

internal sealed class DeckTables : ITables
{
    public NewPlayerDeckRow[] NewPlayerDeck { get; set; } = [];
}

internal sealed class NewPlayerDeckRow
{
    public RoleType Role { get; set; }

    public int Id { get; set; }

    public string Name { get; set; } = "";

    public int JobId { get; set; }

    /// <summary>The characters' groups, from the first position on; 0 where nobody stands.</summary>
    public int[] Members { get; set; } = [];
}
