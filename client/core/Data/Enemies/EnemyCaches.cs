/*
 * Gives lookups by id over enemy categories and enemies, each from its own table of the master
 * data. The two classes don't refer to each other, so a caller that needs both rows looks up each
 * by its own id.
 */
using Solvane.Share.Responses.Enemy;

namespace Solvane.Quorin.Data.Enemy;

/// <summary>Kinds of enemies and where their names and messages appear.</summary>
public static class EnemyCategoryMasterCache
{
    internal static readonly MasterTable<int, EnemyCategoryMasterResponse> Table =
        new(nameof(EnemyCategoryMasterCache), data => data.EnemyCategoryMasterResponses, category => category.EnemyCategoryId);

    public static IReadOnlyDictionary<int, EnemyCategoryMasterResponse> ByEnemyCategoryId => Table.Unique;
}

public static class EnemyMasterCache
{
    internal static readonly MasterTable<int, EnemyMasterResponse> Table =
        new(nameof(EnemyMasterCache), data => data.EnemyMasterResponses, enemy => enemy.EnemyId);

    public static IReadOnlyList<EnemyMasterResponse> All => Table.All;

    /// <summary>
    /// Indexing with an unknown id throws; use TryGetValue where the id may be missing.
    /// </summary>
    public static IReadOnlyDictionary<int, EnemyMasterResponse> ByEnemyId => Table.Unique;
}
