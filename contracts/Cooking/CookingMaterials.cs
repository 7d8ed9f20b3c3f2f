using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Share.Responses.Cooking;

[MessagePackObject]
public class CookingMaterialEventQuestListResponse
{
    [Key(0)]
    public int EventId { get; set; }
}

/// <summary>One master row per material.</summary>
[MessagePackObject]
public class CookingMaterialMasterResponse : IHasRankObject, IIconWithFrameResource
{
    /// <summary>Kind of material.</summary>
    [Key(0)]
    public CookingMaterialCategory CookingMaterialCategory { get; set; }

    [Key(1)]
    public int CookingMaterialId { get; set; }

    /// <summary>Rarity.</summary>
    [Key(2)]
    public CookingRank Rank { get; set; }

    /// <summary>Material for the union's food.</summary>
    [Key(3)]
    public bool IsUnionFood { get; set; }

    [Key(4)]
    public string Name { get; set; } = null!;

    [Key(5)]
    public string Desc { get; set; } = null!;

    /// <summary>Where it is obtained.</summary>
    [Key(6)]
    public CookingMaterialGetTypes GetTypes { get; set; }

    /// <summary>What it is used for.</summary>
    [Key(7)]
    public CookingMaterialUseTypes UseTypes { get; set; }

    /// <summary>Icon with frame, the material's object icon.</summary>
    [Key(8)]
    public QuorinAssetSourceResponse IconWithFrame { get; set; } = null!;

    /// <summary>Icon without frame, drawn for a piece thrown into the pot.</summary>
    [Key(9)]
    public QuorinAssetSourceResponse IconWithoutFrame { get; set; } = null!;

    int IHasRankObject.Rank => (int)Rank;
}

/// <summary>A quest that drops a cooking material.</summary>
[MessagePackObject]
public class CookingMaterialQuestListResponse
{
    [Key(0)]
    public QuestDifficulty Difficulty { get; set; }

    [Key(1)]
    public int QuestId { get; set; }

    [Key(2)]
    public bool IsTicketQuest { get; set; }

    /// <summary>Priority of the entry in the list.</summary>
    [Key(3)]
    public int Priority { get; set; }

    /// <summary>The quest costs no stamina.</summary>
    [Key(4)]
    public bool IsApFree { get; set; }

    /// <summary>Tries left.</summary>
    [Key(5)]
    public int? ChallengableRestCount { get; set; }
}

[MessagePackObject]
public class CookingMaterialQuestSearchingResultResponse
{
    /// <summary>The events in which the material is obtained.</summary>
    [Key(0)]
    public CookingMaterialEventQuestListResponse[] EventQuestList { get; set; } = null!;

    /// <summary>The quests that drop it, in the same form as the accessory material search.</summary>
    [Key(1)]
    public AccessoryMaterialQuestListResponse[] QuestList { get; set; } = null!;

    /// <summary>The result of a search without hits.</summary>
    [IgnoreMember]
    public static readonly CookingMaterialQuestSearchingResultResponse Default = new() { EventQuestList = [], QuestList = [] };
}

[MessagePackObject]
public class CookingMaterialResponse
{
    /// <summary>The material's master row.</summary>
    [Key(0)]
    public int CookingMaterialId { get; set; }

    /// <summary>The count held.</summary>
    [Key(1)]
    public int Num { get; set; }
}

/// <summary>A stack of materials in a pot or in an order.</summary>
[MessagePackObject]
public class GuildCookingMaterialResponse
{
    [Key(0)]
    public CookingMaterialCategory Category { get; set; }

    [Key(1)]
    public CookingRank Rank { get; set; }

    /// <summary>Pieces.</summary>
    [Key(2)]
    public int Num { get; set; }

    /// <summary>A user id.</summary>
    [Key(3)]
    public uint Uid { get; set; }
}
