using Solvane.Share.Responses.Shared.GettingItems;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Book;

[MessagePackObject]
public class AccessoryBookRewardGetResponse : IGotItemsResponse
{
    /// <summary>The entries whose rewards the call granted.</summary>
    [Key(0)]
    public UserAccessoryBookResponse[] AccessoryBooks { get; set; } = null!;

    /// <summary>The characters got through the rewards.</summary>
    [Key(1)]
    public GotCharacterResponse[] CharacterGetResults { get; set; } = null!;

    [Key(2)]
    public SolvaneUserDataResponse SolvaneUserData { get; set; } = null!;

    /// <summary>The number of objects received beyond the possession limits.</summary>
    [Key(3)]
    public int MaxHasNumOverCount { get; set; }

    /// <summary>The objects received.</summary>
    [Key(4)]
    public List<SolvaneObjectResponse> OpenedObjects { get; set; } = null!;

    /// <summary>Release keys of accessory recipes that became available.</summary>
    [Key(5)]
    public int[] ReleasedRecipeIds { get; set; } = null!;
}

/// <summary>One reward object of an accessory's book entry.</summary>
[MessagePackObject]
public class AccessoryBookRewardMasterResponse : IBookRewardResponse
{
    [Key(0)]
    public SolvaneObjectResponse ItemRaw { get; set; } = null!;

    [Key(1)]
    public int AccessoryId { get; set; }

    SolvaneObjectResponse? IBookRewardResponse.Item => ItemRaw;

    int? IBookRewardResponse.CharacterGroupId => null;
}

[MessagePackObject]
public class BookTopResponse
{
    /// <summary>The count shown on the character book's badge.</summary>
    [Key(0)]
    public int BookCharaCount { get; set; }

    /// <summary>The count shown on the accessory book's badge.</summary>
    [Key(1)]
    public int BookAccessoryCount { get; set; }
}

[MessagePackObject]
public class CharacterBookRewardGetResponse : IGotItemsResponse
{
    /// <summary>The entries whose rewards the call granted.</summary>
    [Key(0)]
    public UserCharacterBookResponse[] CharacterBooks { get; set; } = null!;

    /// <summary>The characters got through the rewards.</summary>
    [Key(1)]
    public GotCharacterResponse[] CharacterGetResults { get; set; } = null!;

    [Key(2)]
    public SolvaneUserDataResponse SolvaneUserData { get; set; } = null!;

    /// <summary>The number of objects received beyond the possession limits.</summary>
    [Key(3)]
    public int MaxHasNumOverCount { get; set; }

    /// <summary>The objects received.</summary>
    [Key(4)]
    public List<SolvaneObjectResponse> OpenedObjects { get; set; } = null!;

    /// <summary>Release keys of accessory recipes that became available.</summary>
    [Key(5)]
    public int[] ReleasedRecipeIds { get; set; } = null!;
}

/// <summary>One reward object of a character book step.</summary>
[MessagePackObject]
public class CharacterBookRewardMasterResponse : IBookRewardResponse
{
    [Key(0)]
    public int CharacterGroupId { get; set; }

    /// <summary>The step.</summary>
    [Key(1)]
    public CharacterBookRewardCategory RewardCategory { get; set; }

    [Key(2)]
    public SolvaneObjectResponse Item { get; set; } = null!;

    int? IBookRewardResponse.CharacterGroupId => CharacterGroupId;
}

[MessagePackObject]
public class UserAccessoryBookResponse
{
    /// <summary>The accessory's master id.</summary>
    [Key(0)]
    public int AccessoryId { get; set; }

    [Key(1)]
    public int RecipeId { get; set; }

    /// <summary>When the entry was added.</summary>
    [Key(2)]
    public DateTime AddDate { get; set; }

    /// <summary>The reward of this entry has been received.</summary>
    [Key(3)]
    public bool ReceiveReward { get; set; }

    /// <summary>The player crafted the accessory.</summary>
    [Key(4)]
    public bool IsSelfCraft { get; set; }
}

/// <summary>One reward step that the player has reached for a character group.</summary>
[MessagePackObject]
public class UserCharacterBookResponse
{
    [Key(0)]
    public int CharacterGroupId { get; set; }

    /// <summary>The step reached.</summary>
    [Key(1)]
    public CharacterBookRewardCategory RewardCategory { get; set; }

    /// <summary>When the step was reached.</summary>
    [Key(2)]
    public DateTime AddDate { get; set; }

    /// <summary>The reward of this step has been received.</summary>
    [Key(3)]
    public bool ReceiveReward { get; set; }
}
