namespace Solvane.Server;

internal sealed class DeckTables : ITables
{
    public NewPlayerDeckRow[] NewPlayerDeck { get; set; } = [];

    /// <summary>Main slots first, then each group of sub-slots.</summary>
    public DeckSlotRow[] DeckSlot { get; set; } = [];
}

/// <summary>A place for an accessory that every deck has, and what opens it. A 0 asks for nothing.</summary>
internal sealed class DeckSlotRow
{
    public AccessoryCategory Category { get; set; }

    public int Position { get; set; }

    /// <summary>0 for a main slot.</summary>
    public int SubSlotNo { get; set; }

    public string Name { get; set; } = "";

    public int Rank { get; set; }

    public int MasteredJobs { get; set; }

    /// <summary>Of the best workshop.</summary>
    public int CrafterLevel { get; set; }

    /// <summary>Of all workshops together.</summary>
    public int CrafterLevels { get; set; }

    public Reward[] Materials { get; set; } = [];

    public bool IsFree => Rank + MasteredJobs + CrafterLevel + CrafterLevels + Materials.Length == 0;

    public bool Fits(AccessoryCategory category) => Category == AccessoryCategory.Other || Category == category;

    public bool Holds(WornAccessory worn) => worn.Slot == Category && worn.Position == Position;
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
