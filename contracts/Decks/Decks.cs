using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.Job;

namespace Solvane.Share.Responses.Deck;

/// <summary>A notice about an accessory slot.</summary>
[MessagePackObject]
public class AccessorySlotUnlockNoticeResponse
{
    [Key(0)]
    public AccessoryCategory AccessoryCategory { get; set; }

    /// <summary>Position of the slot within its category.</summary>
    [Key(1)]
    public int Position { get; set; }

    [Key(2)]
    public string Name { get; set; } = null!;

    [Key(3)]
    public int NeedLevel { get; set; }
}

/// <summary>One accessory slot of a deck.</summary>
[MessagePackObject]
public class DeckAccessoryResponse
{
    /// <summary>The slot's accessory category.</summary>
    [Key(0)]
    public AccessoryCategory AccessoryCategory { get; set; }

    /// <summary>The slot's name as shown on the deck screens.</summary>
    [Key(1)]
    public string SlotName { get; set; } = null!;

    /// <summary>The slot's position within its category.</summary>
    [Key(2)]
    public int Position { get; set; }

    [Key(3)]
    public int SubSlotNo { get; set; }

    /// <summary>Id of the player's accessory set in the slot.</summary>
    [Key(4)]
    public long? UserAccessoryId { get; set; }

    /// <summary>The slot can be used.</summary>
    [Key(5)]
    public bool IsAvailable { get; set; }
}

[MessagePackObject]
public class DeckAccessorySlotUnlockConditionResponse
{
    [Key(0)]
    public AccessorySlotUnlockConditionType ConditionType { get; set; }

    /// <summary>First parameter.</summary>
    [Key(1)]
    public int Param1 { get; set; }

    /// <summary>Second parameter.</summary>
    [Key(2)]
    public int Param2 { get; set; }

    /// <summary>The value the condition asks for.</summary>
    [Key(3)]
    public int ConditionValue { get; set; }

    [Key(4)]
    public string ConditionDesc { get; set; } = null!;

    /// <summary>The player's current value toward the condition.</summary>
    [Key(5)]
    public int ProgressValue { get; set; }

    /// <summary>Text of the player's progress, in the same form as ConditionDesc.</summary>
    [Key(6)]
    public string ProgressDesc { get; set; } = null!;

    /// <summary>The condition is met.</summary>
    [Key(7)]
    public bool IsAchieved { get; set; }

    /// <summary>The condition is shown on the unlock screen.</summary>
    [Key(8)]
    public bool IsDisp { get; set; }

    /// <summary>Further parameters.</summary>
    [Key(9)]
    public int[] AdditionalParams { get; set; } = null!;
}

/// <summary>The unlock state of one accessory slot, identified by its category and position.</summary>
[MessagePackObject]
public class DeckAccessorySlotUnlockInfoResponse
{
    [Key(0)]
    public AccessoryCategory AccessoryCategory { get; set; }

    /// <summary>Position of the slot within its category.</summary>
    [Key(1)]
    public int Position { get; set; }

    [Key(2)]
    public bool IsAvailable { get; set; }

    /// <summary>The slot can be unlocked now.</summary>
    [Key(3)]
    public bool IsReleasable { get; set; }

    [Key(4)]
    public DeckAccessorySlotUnlockConditionResponse[] Conditions { get; set; } = null!;
}

/// <summary>The reply to unlocking a slot.</summary>
[MessagePackObject]
public class DeckAccessorySlotUnlockResultResponse
{
    /// <summary>The decks changed by the unlock.</summary>
    [Key(0)]
    public DeckResponse[] Decks { get; set; } = null!;

    /// <summary>The unlock state of every slot after the unlock.</summary>
    [Key(1)]
    public DeckAccessorySlotUnlockInfoResponse[] DeckAccessorySlotUnlockInfos { get; set; } = null!;

    /// <summary>The player's accessory materials after the unlock has used some.</summary>
    [Key(2)]
    public AccessoryMaterialResponse[] AccessoryMaterials { get; set; } = null!;
}

/// <summary>A material that an unlock needs.</summary>
[MessagePackObject]
public class DeckAccessoryUnlockRequireMaterialResponse
{
    [Key(0)]
    public int MaterialId { get; set; }

    [Key(1)]
    public int RequireNum { get; set; }
}

/// <summary>A deck with everything needed to show it without the owner's data.</summary>
[MessagePackObject]
public class DeckJobResponse
{
    [Key(0)]
    public DeckResponse Deck { get; set; } = null!;

    /// <summary>Position in the deck to the character placed there.</summary>
    [Key(1)]
    public Dictionary<int, CharacterResponse> DeckCharacterEntities { get; set; } = null!;

    [Key(2)]
    public Dictionary<string, AccessoryResponse> DeckAccessoryEntities { get; set; } = null!;

    /// <summary>The owner's jobs.</summary>
    [Key(3)]
    public JobResponse[] Jobs { get; set; } = null!;
}

/// <summary>All of the player's decks.</summary>
[MessagePackObject]
public class DeckListResponse
{
    /// <summary>Every deck of the player, in server order.</summary>
    [Key(0)]
    public List<DeckResponse> Decks { get; set; } = null!;

    /// <summary>Per role, the id of the deck last chosen for that role.</summary>
    [Key(1)]
    public Dictionary<RoleType, int?> PreviousDeckIds { get; set; } = null!;

    /// <summary>The unlock state of every accessory slot.</summary>
    [Key(2)]
    public DeckAccessorySlotUnlockInfoResponse[] DeckAccessorySlotUnlockInfos { get; set; } = null!;

    /// <summary>Rate, in ten-thousandths, at which the special skill of an accessory works from a sub-slot.</summary>
    [Key(3)]
    public int DeckAccesorySubSlotSpSkillRate { get; set; }

    [Key(4)]
    public int DeckAccesorySubSlotLuckNumRate { get; set; }
}

/// <summary>One deck of one role.</summary>
[MessagePackObject]
public class DeckResponse
{
    /// <summary>The role the deck belongs to.</summary>
    [Key(0)]
    public RoleType RoleType { get; set; }

    /// <summary>Number of the deck within its role.</summary>
    [Key(1)]
    public int DeckId { get; set; }

    [Key(2)]
    public int JobId { get; set; }

    /// <summary>The deck's name.</summary>
    [Key(3)]
    public string Name { get; set; } = null!;

    /// <summary>Position in the deck to the character group id of the character placed there.</summary>
    [Key(4)]
    public Dictionary<int, int?> Characters { get; set; } = null!;

    /// <summary>The deck's accessory slots and what is set in them.</summary>
    [Key(5)]
    public DeckAccessoryResponse[] Accessories { get; set; } = null!;
}
