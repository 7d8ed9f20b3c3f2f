namespace Solvane.Share.Logics;

public static class Purse
{
    /// <summary>The most gil that a player can have. What is over waits in the gift box.</summary>
    public const int MostGil = 999_999_999;
}
