namespace Solvane.Server;

/// <summary>A guild's pot during one event.</summary>
internal sealed class CookingPot
{
    public int Season { get; set; }

    /// <summary>Served since the event began.</summary>
    public int Dishes { get; set; }

    /// <summary>For what was put in before somebody's eyes.</summary>
    public int Points { get; set; }

    /// <summary>The points up to which the guild has been told of its rewards.</summary>
    public int Told { get; set; }

    /// <summary>The residents who cook along without anybody watching: those who were in the guild when the pot was lit.</summary>
    public int? Residents { get; set; }

    public int Satisfaction { get; set; }

    public List<Ingredient> Contents { get; set; } = [];
}

internal sealed record Ingredient(uint Uid, int MaterialId);

/// <summary>A player's part in one event.</summary>
internal sealed class CookingEffort
{
    public int Season { get; set; }

    public bool HasBasket { get; set; }

    /// <summary>Materials put in.</summary>
    public int Points { get; set; }

    /// <summary>The day that <see cref="Goals"/> counts for.</summary>
    public DateOnly Day { get; set; }

    public Dictionary<CookingGoal, int> Goals { get; set; } = [];

    /// <summary>What the player has still to be told at each guild's pot.</summary>
    public Dictionary<long, CookingNews> News { get; set; } = [];
}

internal sealed class CookingLessons
{
    public bool IsOver { get; set; }
}

/// <summary>The latest of each kind. All ids rise together.</summary>
internal sealed class CookingNews
{
    public ServedDish? Dish { get; set; }

    public CookingPrize? OwnPrize { get; set; }

    public CookingPrize? GuildPrize { get; set; }

    public PotGrowth? Growth { get; set; }

    public List<SharedDish> Shares { get; set; } = [];
}

internal sealed record CookingPrize(long Id, int RewardId);

internal sealed record PotGrowth(long Id, bool IsNewPot);

internal sealed record SharedDish(long Id, long GuildId, string GuildName, bool IsFromAlly);

internal sealed record ServedDish(long Id, int FoodId)
{
    public CookingQuality Quality { get; init; }

    public int Score { get; init; }

    public bool IsOrdered { get; init; }

    public int Normal { get; init; }

    public int Rare { get; init; }

    /// <summary>Who put in the most.</summary>
    public uint BestUid { get; init; }

    public int BestCount { get; init; }

    /// <summary>The pot's level when the dish was eaten.</summary>
    public int Level { get; init; }

    public int SatisfactionBefore { get; init; }

    public int SatisfactionAfter { get; init; }
}

/// <summary>Heard after everybody has been told.</summary>
internal sealed record DishServed(Guild Guild, Player Cook);
