using Solvane.Share.Logics;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Share.Responses.Item;

[MessagePackObject]
public class ItemMasterResponse : IIconResource
{
    [Key(0)]
    public int ItemId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public string Desc { get; set; } = null!;

    /// <summary>Description of the item's use.</summary>
    [Key(3)]
    public string UsedDesc { get; set; } = null!;

    /// <summary>What the item does.</summary>
    [Key(4)]
    public ItemEffectType EffectType { get; set; }

    /// <summary>Amount of the effect.</summary>
    [Key(5)]
    public int EffectValue { get; set; }

    /// <summary>Start of the item's use period.</summary>
    [Key(6)]
    public DateTime? UseFromDate { get; set; }

    /// <summary>End of the item's use period.</summary>
    [Key(7)]
    public DateTime? UseToDate { get; set; }

    /// <summary>Display order in the item list, ascending.</summary>
    [Key(8)]
    public int OrderNum { get; set; }

    /// <summary>The item is left out of the usable items when fewer than 1 are held.</summary>
    [Key(9)]
    public bool IsZeroHide { get; set; }

    [Key(10)]
    public QuorinAssetSourceResponse Icon { get; set; } = null!;

    /// <summary>Beginner flag.</summary>
    [Key(11)]
    public bool IsBeginner { get; set; }

    /// <summary>Second effect value.</summary>
    [Key(12)]
    public int EffectValue2 { get; set; }
}

[MessagePackObject]
public class SetMasterResponse : IIconResource
{
    [Key(0)]
    public int SetId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public string Desc { get; set; } = null!;

    /// <summary>The set's contents, each with category, id and count.</summary>
    [Key(3)]
    public SolvaneObjectResponse[] Items { get; set; } = null!;

    [Key(4)]
    public QuorinAssetSourceResponse Icon { get; set; } = null!;
}

[MessagePackObject]
public class UserItemResponse : ISolvaneObjectUserData<int>
{
    [Key(0)]
    public int ItemId { get; set; }

    /// <summary>Number held.</summary>
    [Key(1)]
    public int Num { get; set; }

    /// <summary>End of the held stock's use period.</summary>
    [Key(2)]
    public DateTimeNullable UseToDate { get; set; }

    [IgnoreMember]
    public int Key => ItemId;
}
