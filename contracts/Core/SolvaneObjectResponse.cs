using Solvane.Share.Logics;
using Solvane.Share.Responses.Asset;

namespace Solvane.Share.Responses.SolvaneObject;

[MessagePackObject]
public class SolvaneObjectResponse : ICountedSolvaneObjectData, IIconResource
{
    /// <summary>Kind of object.</summary>
    [Key(0)]
    public ObjectCategory ObjectCategory { get; set; }

    /// <summary>Id of the object within its category.</summary>
    [Key(1)]
    public int ObjectId { get; set; }

    [Key(2)]
    public string Name { get; set; } = null!;

    [Key(3)]
    public string Description { get; set; } = null!;

    [Key(4)]
    public int Num { get; set; }

    /// <summary>The object is new to the player.</summary>
    [Key(5)]
    public bool IsNew { get; set; }

    [Key(6)]
    public QuorinAssetSourceResponse Icon { get; set; } = null!;

    [Key(7)]
    public int CharacterRank { get; set; }
}
