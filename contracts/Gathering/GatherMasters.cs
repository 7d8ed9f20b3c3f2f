using Solvane.Share.Responses.Asset;

namespace Solvane.Share.Responses.Gather;

[MessagePackObject]
public class GatherCrystalMasterResponse : IIconResource
{
    /// <summary>Description of the crystal as an object.</summary>
    [Key(0)]
    public string Description { get; set; } = null!;

    /// <summary>The crystal's icon.</summary>
    [Key(1)]
    public QuorinAssetSourceResponse Icon { get; set; } = null!;

    [Key(2)]
    public int Id { get; set; }

    /// <summary>The crystal is unlimited.</summary>
    [Key(3)]
    public bool Infinity { get; set; }

    /// <summary>Name of the crystal as an object.</summary>
    [Key(4)]
    public string Name { get; set; } = null!;
}

/// <summary>One place.</summary>
[MessagePackObject]
public class GatherMasterResponse
{
    /// <summary>The place's picture for each grown level.</summary>
    [Key(0)]
    public IList<LevelQuorinAssetSourceResponse> Assets { get; set; } = null!;

    /// <summary>Description of the place.</summary>
    [Key(1)]
    public string Description { get; set; } = null!;

    [Key(2)]
    public GatherId GatherId { get; set; }

    /// <summary>Name of the place.</summary>
    [Key(3)]
    public string Name { get; set; } = null!;
}

[MessagePackObject]
public class GatherPreIconMasterResponse : IIconResource
{
    /// <summary>The icon of a stocked item before it is gathered.</summary>
    [Key(0)]
    public QuorinAssetSourceResponse Icon { get; set; } = null!;

    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public int PreIconId { get; set; }
}

[MessagePackObject]
public class LevelQuorinAssetSourceResponse
{
    /// <summary>A grown level.</summary>
    [Key(0)]
    public int Level { get; set; }

    /// <summary>The picture for it.</summary>
    [Key(1)]
    public QuorinAssetSourceResponse Asset { get; set; } = null!;
}
