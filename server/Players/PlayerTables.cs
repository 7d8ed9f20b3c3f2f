using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Server;

internal sealed class PlayerTables : ITables
{
    public NewPlayerRow NewPlayer { get; set; } = null!;

    public NewPlayerGiftRow[] NewPlayerGift { get; set; } = [];
}

/// <summary>What a new player has.</summary>
internal sealed class NewPlayerRow
{
    public string Name { get; set; } = "";

    public string Message { get; set; } = "";

    public CharacterSex AvatarSex { get; set; }

    public RoleType Role { get; set; }

    public int Gil { get; set; }

    public int Jewels { get; set; }

    public Reward[] Bag { get; set; } = [];

    public int[] CharacterIds { get; set; } = [];

    public int[] JobIds { get; set; } = [];
}

/// <summary>A gift that waits for every new player.</summary>
internal sealed class NewPlayerGiftRow
{
    public string Message { get; set; } = "";

    public SolvaneObjectResponse Object { get; set; } = null!;
}
