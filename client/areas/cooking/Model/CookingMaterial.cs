using Solvane.Quorin.Data.Cooking;
using Solvane.Share.Responses.Cooking;

namespace Solvane.Quorin.Areas.Cooking.Scripts;

/// <summary>So many pieces of one material.</summary>
public sealed class CookingMaterial(int id, int num)
{
    public CookingMaterialMasterResponse Master { get; } = CookingMaterialMasterCache.ByMaterialId[id];

    public int Num { get; set; } = num;

    public int Id => Master.CookingMaterialId;

    public CookingMaterialCategory Category => Master.CookingMaterialCategory;

    public CookingRank Rank => Master.Rank;

    /// <summary>Whether it is for the pots of other guilds.</summary>
    public bool ForUnion => Master.IsUnionFood;

    public string Name => Master.Name;

    public string Desc => Master.Desc;
}

/// <summary>What a pot holds and needs of one category.</summary>
public sealed class PotCookingMaterial(CookingMaterialCategory category)
{
    public CookingMaterialCategory Category => category;

    /// <summary>The player's own pieces count from the moment they are thrown.</summary>
    public IReadOnlyDictionary<CookingRank, ReactiveProperty<int>> CurrentNum { get; } = Enum.GetValues<CookingRank>().ToDictionary(static rank => rank, static _ => new ReactiveProperty<int>(0));

    public ReactiveProperty<int> NeedNum { get; } = new(0);

    public int Total => CurrentNum.Values.Sum(static count => count.Value);
}

/// <summary>How much the player has of one kind of material.</summary>
public sealed class CategorizedUserCookingMaterial(CookingMaterialCategory category, CookingRank rank, bool forUnion, int num)
{
    public CookingMaterialCategory Category => category;

    public CookingRank Rank => rank;

    public bool ForUnion => forUnion;

    public ReactiveProperty<int> Num { get; } = new(num);
}
