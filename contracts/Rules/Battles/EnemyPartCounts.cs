namespace Solvane.Share.Logics.Battle;

/// <summary>Each part of an enemy counts its preparations down, and brings its skill when the count comes round.</summary>
public static class EnemyPartCounts
{
    /// <summary>The part that never counts, and acts when no other is due.</summary>
    public const int DefaultPartId = 0;

    /// <summary>Asked before the preparation is counted.</summary>
    public static bool IsDue(int count) => count == 1;

    /// <summary>A part rests at 0 for one preparation, then begins anew.</summary>
    public static int Next(int count, int fullCount) => count > 0 ? count - 1 : fullCount;
}
