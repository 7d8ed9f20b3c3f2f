using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Cooking;

namespace Solvane.Server;

internal sealed class CookingTables : ITables
{
    public CookingRule CookingRule { get; set; } = null!;

    public CookingFoodRow[] CookingFood { get; set; } = [];

    public CookingRewardRow[] CookingReward { get; set; } = [];

    public CookingMissionRow[] CookingMission { get; set; } = [];

    public CookingLineRow[] CookingLine { get; set; } = [];

    private Dictionary<int, CookingMaterialMasterResponse> Materials { get; set; } = [];

    public CookingMaterialMasterResponse Material(int id) => Materials.GetValueOrDefault(id) ?? throw Refusal.Invalid();

    public IEnumerable<CookingMaterialMasterResponse> MaterialsFor(bool isUnionFood) => Materials.Values.Where(material => material.IsUnionFood == isUnionFood);

    /// <summary>The steps of a ladder that lie between two totals, each as often as it was reached.</summary>
    public IEnumerable<CookingRewardRow> Climb(CookingRewardType ladder, int before, int after)
    {
        var steps = Array.FindAll(CookingReward, row => row.Type == ladder);
        var top = steps.Where(static step => !step.IsLoop).Max(static step => step.Point);
        return steps.SelectMany(step => Enumerable.Repeat(step, step.IsLoop ? Rounds(step, after) - Rounds(step, before) : before < step.Point && step.Point <= after ? 1 : 0));

        int Rounds(CookingRewardRow step, int points) => Math.Max(0, points - top) / step.Point;
    }

    public void Complete(GameTables tables)
    {
        Materials = tables.Master.CookingMaterialMasterResponse.ToDictionary(static material => material.CookingMaterialId);
        foreach (var material in Materials.Values)
        {
            (material.IconWithFrame, material.GetTypes) = (material.IconWithoutFrame, CookingMaterialGetTypes.Quest);
        }
    }
}

internal sealed class CookingRule
{
    public int MaterialsPerDish { get; set; }

    public int DishesPerLevel { get; set; }

    /// <summary>After so many levels the pot is made of a better metal.</summary>
    public int LevelsPerPot { get; set; }

    public int MostLevel { get; set; }

    public int MostSatisfaction { get; set; }

    /// <summary>What each member gets when the eater is full.</summary>
    public Reward ThanksReward { get; set; }

    /// <summary>What everybody in the union gets of a good dish.</summary>
    public Reward ShareReward { get; set; }

    /// <summary>What a player finds in the kitchen at the first visit of an event.</summary>
    public Reward[] Basket { get; set; } = [];
}

/// <summary>A dish, with what it is ordered with.</summary>
internal sealed class CookingFoodRow
{
    public int Id { get; set; }

    public string Name { get; set; } = "";

    public GuildCookingMaterialResponse[] Order { get; set; } = [];

    public QuorinAssetSourceResponse Picture { get; set; } = null!;

    /// <summary>Its bowl when it has been eaten.</summary>
    public QuorinAssetSourceResponse Emptied { get; set; } = null!;
}

internal sealed class CookingRewardRow : CookingRewardMasterResponse
{
    public CookingRewardType Type { get; set; }
}

internal enum CookingGoal
{
    PutIn,
    PutInRare,
    PutInForAllies,
    Serve,
}

/// <summary>Each day there is one mission of each rank, in turn.</summary>
internal sealed class CookingMissionRow
{
    public int Id { get; set; }

    public CookingRank Rank { get; set; }

    public string Title { get; set; } = "";

    public string Desc { get; set; } = "";

    public CookingGoal Goal { get; set; }

    public int Target { get; set; }

    public Reward Reward { get; set; }
}

/// <summary>What the eater says from so many materials on, or about a dish of a quality.</summary>
internal sealed class CookingLineRow
{
    public int FromMaterials { get; set; }

    public CookingQuality Quality { get; set; }

    /// <summary>{0} is the dish.</summary>
    public string Text { get; set; } = "";
}
