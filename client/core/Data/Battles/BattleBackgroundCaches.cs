/*
 * Maps background ids to the assets to load, in three tables that share a row type but are filled
 * from different lists of the master data. Ids are looked up within one table, so the same number
 * can mean another background in each, and the caller has to choose the cache by the kind of
 * battle. Each cache passes its table through DigestAssets, which drops the rest of the row and
 * keeps the asset.
 */
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Battle;

namespace Solvane.Quorin.Data.Battle;

/// <summary>Backgrounds of quest and training battles.</summary>
public static class BattleBackgroundAssetMasterCache
{
    internal static readonly MasterTable<int, BattleBackgroundAssetResponse> Table =
        new(nameof(BattleBackgroundAssetMasterCache), data => data.BattleBackgroundAssetResponses, background => background.BattleBackgroundAssetId);

    /// <summary>
    /// Has to stay below Table: static fields are initialised in textual order, and DigestAssets
    /// needs the table at once.
    /// </summary>
    private static readonly TableDigest<Dictionary<int, QuorinAssetSourceResponse>> assets = Table.DigestAssets();

    public static IReadOnlyDictionary<int, QuorinAssetSourceResponse> ByBattleBackgroundAssetId => assets.Value;
}

/// <summary>Backgrounds of colosseum battles.</summary>
public static class ColosseumBattleBackgroundAssetMasterCache
{
    internal static readonly MasterTable<int, BattleBackgroundAssetResponse> Table =
        new(nameof(ColosseumBattleBackgroundAssetMasterCache), data => data.ColosseumBattleBackgroundAssetResponses, background => background.BattleBackgroundAssetId);

    private static readonly TableDigest<Dictionary<int, QuorinAssetSourceResponse>> assets = Table.DigestAssets();

    public static IReadOnlyDictionary<int, QuorinAssetSourceResponse> ByBattleBackgroundAssetId => assets.Value;
}

/// <summary>Backgrounds of guild and raid battles.</summary>
public static class GuildBattleBackgroundAssetMasterCache
{
    internal static readonly MasterTable<int, BattleBackgroundAssetResponse> Table =
        new(nameof(GuildBattleBackgroundAssetMasterCache), data => data.GuildBattleBackgroundAssetResponses, background => background.BattleBackgroundAssetId);

    private static readonly TableDigest<Dictionary<int, QuorinAssetSourceResponse>> assets = Table.DigestAssets();

    public static IReadOnlyDictionary<int, QuorinAssetSourceResponse> ByBattleBackgroundAssetId => assets.Value;
}

file static class BackgroundAssets
{
    /// <summary>
    /// A repeated id within one table makes ToDictionary throw.
    /// </summary>
    public static TableDigest<Dictionary<int, QuorinAssetSourceResponse>> DigestAssets(this MasterTable<int, BattleBackgroundAssetResponse> table) =>
        table.Digest(rows => rows.ToDictionary(row => row.BattleBackgroundAssetId, row => row.BackgroundAsset));
}
