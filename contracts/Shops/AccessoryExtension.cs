namespace Solvane.Share.Logics.Shop;

/// <summary>More room for accessories, for jewels.</summary>
public static class AccessoryExtension
{
    public const int Price = 5;
    public const int Places = 50;
    public const int MostPlaces = 1000;

    /// <summary>How often a box of this size can still grow.</summary>
    public static int CountFor(int size) => Math.Max(0, MostPlaces - size) / Places;
}
