namespace Solvane.Server;

/// <summary>One accessory. It keeps its id when it changes hands.</summary>
public sealed class OwnedAccessory
{
    public required long Id { get; init; }

    public required int AccessoryId { get; init; }

    public required int Luck { get; set; }

    /// <summary>For each extra slot, the number of its skill among those that the slot may hold.</summary>
    public required int[] Extras { get; set; }

    public required DateTimeOffset Since { get; set; }

    /// <summary>The name of the player who crafted it, if one did.</summary>
    public string Maker { get; init; } = "";

    public DateTimeOffset? Locked { get; set; }

    /// <summary>What was once worn in a deck or remade can't be sold.</summary>
    public bool IsUsed { get; set; }
}

internal sealed class AccessoryBox
{
    public int Size { get; set; } = 200;

    public List<OwnedAccessory> Pieces { get; set; } = [];

    /// <summary>The remake that is paid for and waits for the player's choice.</summary>
    public PendingRemake? Remake { get; set; }
}

internal sealed record PendingRemake(long UserAccessoryId, int[] Extras);

internal static class PlayerAccessories
{
    extension(Player player)
    {
        public AccessoryBox AccessoryBox => player.Section<AccessoryBox>();

        public List<OwnedAccessory> Accessories => player.Section<AccessoryBox>().Pieces;

        public OwnedAccessory? FindAccessory(long id) => player.Accessories.Find(piece => piece.Id == id);

        /// <summary>Refuses the call if the player has no such accessory.</summary>
        public OwnedAccessory GetAccessory(long id) => player.FindAccessory(id) ?? throw Refusal.Because("找不到這件飾品。");
    }
}
