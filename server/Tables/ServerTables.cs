using Solvane.Share.Enums;

namespace Solvane.Server.Tables;

/// <summary>Tables that only the server reads.</summary>
public sealed class ServerTables
{
    public NewPlayerRow NewPlayer { get; set; } = null!;

    public NewPlayerDeckRow[] NewPlayerDeck { get; set; } = [];

    public NewPlayerQuestRow[] NewPlayerQuest { get; set; } = [];
}

/// <summary>What a new player has.</summary>
public sealed class NewPlayerRow
{
    public string Name { get; set; } = "";

    public string Message { get; set; } = "";

    public CharacterSex AvatarSex { get; set; }

    public RoleType Role { get; set; }

    public long Gil { get; set; }

    public int Jewels { get; set; }

    public int[] CharacterIds { get; set; } = [];

    public int[] JobIds { get; set; } = [];
}

public sealed class NewPlayerDeckRow
{
    public RoleType Role { get; set; }

    public int Id { get; set; }

    public string Name { get; set; } = "";

    public int JobId { get; set; }

    /// <summary>The characters' groups, from the first position on; 0 where nobody stands.</summary>
    public int[] Members { get; set; } = [];
}

public sealed class NewPlayerQuestRow
{
    public int QuestId { get; set; }

    public QuestDifficulty Difficulty { get; set; }

    public QuestState State { get; set; }
}
