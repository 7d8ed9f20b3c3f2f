namespace Solvane.Server;

internal sealed class ChatTables : ITables
{
    public ResidentLineRow[] ResidentLine { get; set; } = [];
}

/// <summary>Something that a resident says: words, or else a stamp.</summary>
internal class ResidentLineRow
{
    public int Id { get; set; }

    public LineOccasion Occasion { get; set; }

    /// <summary>An answer that has any, between blanks, is given only to a message with one of these words.</summary>
    public string Cues { get; set; } = "";

    public string Text { get; set; } = "";

    public int StampId { get; set; }
}

internal enum LineOccasion
{
    Answer,
    AnswerStamp,
    Thanks,

    /// <summary>To a new friend, or in a group that the resident has just joined.</summary>
    Hello,
    BattleGreeting,
    BattleCheer,

    /// <summary>To those who have fought together.</summary>
    Victory,
    Defeat,

    /// <summary>At the pot, when a dish has been served.</summary>
    Meal,

    /// <summary>By the helper, in a group that a player has just made.</summary>
    NewGroup,

    /// <summary>What residents have said among themselves, in its order.</summary>
    Gossip,
}
