namespace Solvane.Share.Responses.Accessory;

/// <summary>One event whose quests drop the material.</summary>
[MessagePackObject]
public class AccessoryMaterialEventQuestListResponse
{
    [Key(0)]
    public int EventId { get; set; }
}

/// <summary>One quest that drops the material.</summary>
[MessagePackObject]
public class AccessoryMaterialQuestListResponse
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

    /// <summary>Number of tries left.</summary>
    [Key(5)]
    public int? ChallengableRestCount { get; set; }

    [Key(6)]
    public bool IsShowWarningText { get; set; }
}

/// <summary>Where an accessory material can be obtained in quests.</summary>
[MessagePackObject]
public class AccessoryMaterialQuestSearchingResultResponse
{
    /// <summary>Events whose quests drop the material.</summary>
    [Key(0)]
    public AccessoryMaterialEventQuestListResponse[] EventQuestList { get; set; } = null!;

    /// <summary>Quests that drop the material.</summary>
    [Key(1)]
    public AccessoryMaterialQuestListResponse[] QuestList { get; set; } = null!;

    /// <summary>The result of a search without hits.</summary>
    [IgnoreMember]
    public static readonly AccessoryMaterialQuestSearchingResultResponse Default = new() { EventQuestList = [], QuestList = [] };
}

/// <summary>One stack of an accessory material that the player holds.</summary>
[MessagePackObject]
public class AccessoryMaterialResponse
{
    [Key(0)]
    public int AccessoryMaterialId { get; set; }

    /// <summary>User id of the owner.</summary>
    [Key(1)]
    public uint Uid { get; set; }

    /// <summary>Number held.</summary>
    [Key(2)]
    public int Num { get; set; }

    /// <summary>When the player obtained it.</summary>
    [Key(3)]
    public DateTime GetDate { get; set; }
}

/// <summary>An object id with a required count.</summary>
[MessagePackObject]
public class ObjectIdWithNumResponse
{
    [Key(0)]
    public int Id { get; set; }

    [Key(1)]
    public int RequireNum { get; set; }
}
