namespace Solvane.Share.Logics;

/// <summary>Numbers that hold for every player.</summary>
public static class GameRules
{
    public const int SecondsPerStaminaPoint = 180;

    /// <summary>By how many times a quest's cost and reward can grow.</summary>
    public const int HighestBoost = 10;

    /// <summary>Boosts that the hardest event quests take in a day, by stamina or by item.</summary>
    public const int DailyBoostsOnHardest = 3;

    /// <summary>Companions that a deck needs.</summary>
    public const int FewestMembers = 5;

    /// <summary>Friends before any places are bought.</summary>
    public const int FriendPlaces = 200;

    /// <summary>Notes on a room's board, and comments on one of them.</summary>
    public const int MostNotes = 200;

    /// <summary>Accessories that are mixed into another at once.</summary>
    public const int MostMixMaterials = 5;

    /// <summary>Accessories that are taken apart at once.</summary>
    public const int MostDissolved = 10;

    /// <summary>Rewards of a book that are received at once.</summary>
    public const int MostBookRewards = 10;

    /// <summary>A guild's vice masters.</summary>
    public const int MostSubMasters = 2;

    /// <summary>The level from which a crafter can change.</summary>
    public const int LevelToLeaveBeginner = 10;

    /// <summary>Exchanges with the town's trader at once.</summary>
    public const int MostTrades = 999;
}
