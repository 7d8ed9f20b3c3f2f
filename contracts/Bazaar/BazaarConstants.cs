namespace Solvane.Share.Enums;

public static class BazaarConstants
{
    /// <summary>The most units of a material or ticket in one listing.</summary>
    public const int MaxMultipleListingNum = 99;

    /// <summary>The item that lets a crafter change.</summary>
    public const int CrafterChangeBookId = 10000;
}
