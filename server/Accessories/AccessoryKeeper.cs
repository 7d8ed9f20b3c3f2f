namespace Solvane.Server;

/// <summary>Makes accessories, and lets them into and out of players' boxes.</summary>
internal sealed class AccessoryKeeper(AccessoryTables tables, Store store, Random random, TimeProvider time) : IKeeper
{
    public int Order => HookOrder.Accessories;

    public IEnumerable<ObjectCategory> Categories => [ObjectCategory.Accessory];

    public bool Knows(ObjectCategory category, int id) => tables.Kinds.ContainsKey(id);

    public long Count(Player player, ObjectCategory category, int id) => player.Accessories.Count(piece => piece.AccessoryId == id);

    public bool IsNew(Player player, ObjectCategory category, int id) => !player.Section<AccessoryBookPages>().Entries.Exists(entry => entry.AccessoryId == id);

    public long Room(Player player, ObjectCategory category, int id) => player.AccessoryBox.Size - player.Accessories.Count;

    public void Give(Player player, Reward reward, Receipt receipt)
    {
        for (var i = 0; i < reward.Count; i++)
        {
            Add(player, Make(tables.Kinds[reward.Id], random));
        }
    }

    /// <summary>Pays with the least lucky ones that are free to go.</summary>
    public void Take(Player player, Reward cost)
    {
        var spare = player.Accessories.Where(piece => piece.AccessoryId == cost.Id && WhyKept(player, piece) is null).OrderBy(static piece => piece.Luck).Take(cost.Count).ToArray();
        Refusal.Unless(spare.Length == cost.Count, "可以使用的飾品不足。");
        Remove(player, spare);
    }

    /// <summary>A new one that belongs to nobody yet.</summary>
    public OwnedAccessory Make(AccessoryKind kind, Random luck, string maker = "") => new()
    {
        Id = store.NextId<OwnedAccessory>(),
        AccessoryId = kind.Master.AccessoryId,
        Luck = kind.Master.Quality.GetDefaultLuckValue(),
        Extras = kind.RollExtras(luck),
        Since = time.GetUtcNow(),
        Maker = maker,
    };

    /// <summary>Puts it into the box, room or not, and into the book.</summary>
    public void Add(Player player, OwnedAccessory piece, bool isSelfCraft = false)
    {
        piece.Since = time.GetUtcNow();
        player.Accessories.Add(piece);
        player.Section<AccessoryBookPages>().Note(piece.AccessoryId, piece.Since, isSelfCraft);
    }

    /// <summary>The accessories that a call wants to use up. Refuses it unless each is the player's, is named once and is free to go.</summary>
    /// <param name="mayBeInDeck">Whether the caller looks after the decks that wear them.</param>
    public static OwnedAccessory[] Spare(Player player, long[]? ids, bool mayBeInDeck = false)
    {
        Refusal.Unless(ids is not null && ids.Distinct().Count() == ids.Length);
        var pieces = Array.ConvertAll(ids!, id => player.GetAccessory(id));
        return pieces.Select(piece => WhyKept(player, piece, mayBeInDeck)).FirstOrDefault(static reason => reason is not null) is { } reason
            ? throw Refusal.Because(reason)
            : pieces;
    }

    public static void Remove(Player player, params OwnedAccessory[] pieces) => player.AccessoryBox.Pieces.RemoveAll(pieces.Contains);

    private static string? WhyKept(Player player, OwnedAccessory piece, bool mayBeInDeck = false) =>
        piece.Locked is not null ? "上鎖的飾品無法使用。"
        : player.AccessoryBox.Remake?.UserAccessoryId == piece.Id ? "這件飾品的重製結果還在等你選擇，請先到生產所決定。"
        : player.Looks.BySex.Values.Any(look => look.AvatarHeaddressUserAccessoryId == piece.Id || look.AvatarFaceUserAccessoryId == piece.Id) ? "造型正在穿戴這件飾品。"
        : !mayBeInDeck && player.Decks.Exists(deck => deck.Accessories.Exists(worn => worn.UserAccessoryId == piece.Id)) ? "牌組正在裝備這件飾品。"
        : null;
}
