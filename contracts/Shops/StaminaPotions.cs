namespace Solvane.Share.Logics.Shop;

/// <summary>The potions that bring stamina back, as players buy them for jewels.</summary>
public static class StaminaPotions
{
    public const int ItemId = 100;

    /// <summary>The jewels that one costs.</summary>
    public const int Price = 5;

    /// <summary>How many can be bought at once.</summary>
    public const int MostAtOnce = 99;

    /// <summary>How many the jewels are enough for.</summary>
    public static int CountFor(int jewels) => Math.Min(jewels / Price, MostAtOnce);
}
