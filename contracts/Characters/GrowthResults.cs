using Solvane.Share.Responses.Accessory;

namespace Solvane.Share.Responses.Character;

/// <summary>The refusal of an evolution, with the server's current state.</summary>
[MessagePackObject]
public class CharacterEvolutionErrorMessageResponse
{
    /// <summary>Title of the message popup.</summary>
    [Key(0)]
    public string Title { get; set; } = null!;

    /// <summary>Text of the message popup.</summary>
    [Key(1)]
    public string Message { get; set; } = null!;

    /// <summary>The player's current accessory materials.</summary>
    [Key(2)]
    public AccessoryMaterialResponse[] Materials { get; set; } = null!;

    /// <summary>The current state of the characters of the call.</summary>
    [Key(3)]
    public CharacterResponse[] Characters { get; set; } = null!;
}

/// <summary>The refusal of a growth call, with the server's current state.</summary>
[MessagePackObject]
public class CharacterGrowErrorMessageResponse
{
    /// <summary>Title of the message popup.</summary>
    [Key(0)]
    public string Title { get; set; } = null!;

    /// <summary>Text of the message popup.</summary>
    [Key(1)]
    public string Message { get; set; } = null!;

    /// <summary>The player's current growth materials.</summary>
    [Key(2)]
    public GrowMaterialResponse[] Materials { get; set; } = null!;

    /// <summary>The current state of the characters of the call.</summary>
    [Key(3)]
    public CharacterResponse[] Characters { get; set; } = null!;
}

/// <summary>One accessory material used by an evolution.</summary>
[MessagePackObject]
public class EvolutionResultMaterialResponse
{
    /// <summary>Id of the accessory material.</summary>
    [Key(0)]
    public int MaterialId { get; set; }

    /// <summary>Number used.</summary>
    [Key(1)]
    public int UseNum { get; set; }
}

/// <summary>The reply of an evolution.</summary>
[MessagePackObject]
public class EvolutionResultResponse
{
    /// <summary>The accessory materials the evolution used up.</summary>
    [Key(0)]
    public EvolutionResultMaterialResponse[] UseAccessoryMaterials { get; set; } = null!;

    /// <summary>The evolved character.</summary>
    [Key(1)]
    public CharacterResponse Character { get; set; } = null!;
}

/// <summary>The reply of a bulk level growth.</summary>
[MessagePackObject]
public class GrowBulkExecuteResultResponse
{
    /// <summary>The player's growth materials after the growth.</summary>
    [Key(0)]
    public GrowMaterialResponse[] Materials { get; set; } = null!;

    /// <summary>The player's characters after the growth.</summary>
    [Key(1)]
    public CharacterResponse[] Characters { get; set; } = null!;
}

/// <summary>The reply of a level growth or a skill growth.</summary>
[MessagePackObject]
public class GrowExecuteResultResponse
{
    /// <summary>The player's growth materials after the growth.</summary>
    [Key(0)]
    public GrowMaterialResponse[] Materials { get; set; } = null!;

    /// <summary>The grown character.</summary>
    [Key(1)]
    public CharacterResponse Character { get; set; } = null!;

    [Key(2)]
    public bool Result { get; set; }
}
