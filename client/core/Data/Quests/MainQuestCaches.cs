/*
 * Gives typed, read-only access to the master rows behind the main quest maps: group positions,
 * reward texts, worlds, articles, treasures, section names, asset paths and music. Each static
 * class declares at least one MasterTable from a name, a function that picks rows out of the
 * loaded data and a function that yields a row's key. Public properties pass on the table's views:
 * All as a list, Unique as a dictionary by the key, Groups as a lookup for keys that several rows
 * share. Where callers need a different key, a TableIndex made with By serves it.
 */
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.AreaMap;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Data.Quest;

/// <summary>Where the groups of the main quest stand on its maps.</summary>
public static class MainQuestMasterCache
{
    /// <summary>
    /// Each row is wrapped in a MainQuestGroup as it is picked from the data. Static fields are
    /// initialised in the order they are written, so Table must stay above the indexes that call By
    /// on it.
    /// </summary>
    internal static readonly MasterTable<int, MainQuestGroup> Table =
        new(nameof(MainQuestMasterCache), data => data.MainQuestMasterResponses.Select(row => new MainQuestGroup(row)), group => group.QuestGroupId);

    private static readonly TableIndex<(int, int, int), MainQuestGroup> bySymbol = Table.By(group => (group.WorldId, group.AreaId, group.SymbolNo));
    /// <summary>
    /// Taken from bySymbol rather than from Table so that the groups of an area come in symbol
    /// order. If bySymbol were moved below, it would still be null when this line runs.
    /// </summary>
    private static readonly TableIndex<(int, int), MainQuestGroup> byArea = bySymbol.By(group => (group.WorldId, group.AreaId));
    /// <summary>
    /// Starts from bySymbol for the same reason: its key runs world, area, symbol. Groups at (1, 2,
    /// 1), (1, 1, 2) and (1, 1, 1) are listed for world 1 as (1, 1, 1), (1, 1, 2), (1, 2, 1).
    /// </summary>
    private static readonly TableIndex<int, MainQuestGroup> byWorld = bySymbol.By(group => group.WorldId);

    public static IReadOnlyList<MainQuestGroup> All => Table.All;

    public static IReadOnlyDictionary<int, MainQuestGroup> ByGroupId => Table.Unique;

    public static IReadOnlyDictionary<(int WorldId, int AreaId, int SymbolNo), MainQuestGroup> ByWorldIdAndAreaIdAndSymbolNo => bySymbol.Unique;

    /// <summary>Symbol after symbol.</summary>
    public static ILookup<(int WorldId, int AreaId), MainQuestGroup> ByWorldIdAndAreaId => byArea.Groups;

    /// <summary>Area after area, symbol after symbol.</summary>
    public static ILookup<int, MainQuestGroup> ByWorldId => byWorld.Groups;
}

public static class MainQuestRewardTextMasterCache
{
    internal static readonly MasterTable<int, MainQuestRewardTextMasterResponse> Table =
        new(nameof(MainQuestRewardTextMasterCache), data => data.MainQuestRewardTextMasterResponse, text => text.Order);

    public static IReadOnlyList<MainQuestRewardTextMasterResponse> All => Table.All;
}

public static class MainQuestWorldMapMasterCache
{
    /// <summary>
    /// The MainQuestWorldMap constructor turns the areas of a row into a dictionary, so an AreaId
    /// that occurs twice in one world throws while the row is converted.
    /// </summary>
    internal static readonly MasterTable<int, MainQuestWorldMap> Table =
        new(nameof(MainQuestWorldMapMasterCache), data => data.MainQuestWorldMapMasterResponses.Select(row => new MainQuestWorldMap(row)), world => world.WorldId);

    public static IReadOnlyDictionary<int, MainQuestWorldMap> ByWorldId => Table.Unique;
}

/// <summary>Articles that the map shows after certain quests.</summary>
public static class MainQuestTriggerArticleMasterCache
{
    /// <summary>
    /// The table name is a string of its own, not the class name; putting nameof here would give
    /// the table a different name.
    /// </summary>
    internal static readonly MasterTable<(int, QuestDifficulty), MainQuestTriggerArticleMasterResponse> Table =
        new("MainQuestTriggerArticelMasterCache", data => data.MainQuestTriggerArticleMasterResponses, trigger => (trigger.QuestId, trigger.Difficulty));

    public static IReadOnlyList<MainQuestTriggerArticleMasterResponse> All => Table.All;

    public static IReadOnlyDictionary<(int QuestId, QuestDifficulty Difficulty), MainQuestTriggerArticleMasterResponse> ByQuestIdAndDifficulty => Table.Unique;
}

public static class MainQuestAreaMapTreasureMasterCache
{
    internal static readonly MasterTable<(int, int, int, QuestDifficulty), MainQuestAreaMapTreasureMasterResponse> Table = new(
        nameof(MainQuestAreaMapTreasureMasterCache),
        data => data.MainQuestAreaTreasureMasterResponses,
        treasure => (treasure.WorldId, treasure.AreaId, treasure.SymbolNo, treasure.Difficulty));

    /// <summary>
    /// Leaves the difficulty out of the key. A symbol with treasures at two difficulties has two
    /// entries in Table.Unique but one group of two here.
    /// </summary>
    private static readonly TableIndex<(int, int, int), MainQuestAreaMapTreasureMasterResponse> bySymbol =
        Table.By(treasure => (treasure.WorldId, treasure.AreaId, treasure.SymbolNo));

    public static IReadOnlyList<MainQuestAreaMapTreasureMasterResponse> All => Table.All;

    public static IReadOnlyDictionary<(int WorldId, int AreaId, int SymbolNo, QuestDifficulty Difficulty), MainQuestAreaMapTreasureMasterResponse> ByWorldIdAndAreaIdAndSymbolNoAndDifficulty => Table.Unique;

    public static ILookup<(int WorldId, int AreaId, int SymbolNo), MainQuestAreaMapTreasureMasterResponse> ByWorldIdAndAreaIdAndSymbolNo => bySymbol.Groups;
}

public static class MainQuestAreaMapSectionNameMasterCache
{
    /// <summary>
    /// The third part of the key is SectionNo, not SymbolNo. MainQuestGroup carries both as int, so
    /// the compiler does not notice when the wrong one is passed.
    /// </summary>
    internal static readonly MasterTable<(int, int, int), MainQuestAreaMapSectionNameResponse> Table = new(
        nameof(MainQuestAreaMapSectionNameMasterCache),
        data => data.MainQuestAreaMapSectionNameResponses,
        section => (section.WorldId, section.AreaId, section.SectionNo));

    public static IReadOnlyDictionary<(int WorldId, int AreaId, int SectionNo), MainQuestAreaMapSectionNameResponse> ByWorldIdAndAreaIdAndSectionNo => Table.Unique;
}

/// <summary>Where the assets of the main quest's maps lie.</summary>
public static class MainQuestAssetDataCache
{
    /// <summary>
    /// The data holds a single object here, not a list, so it is wrapped as a table of one row. The
    /// key only has to exist; WorldMapAsset reads the row by position.
    /// </summary>
    internal static readonly MasterTable<string, MainQuestWorldMapAssetPathResponse> WorldMapTable =
        new("MainQuestAssetDataCache.WorldMapAsset", data => [data.QuestWorldMapAssetPathResponse], paths => paths.ChapterNameBasePath);

    internal static readonly MasterTable<string, MainQuestAreaMapAssetPathResponse> AreaMapTable =
        new("MainQuestAssetDataCache.AreaMapAsset", data => [data.QuestAreaMapAssetPathResponse], paths => paths.BossBasePath);

    /// <summary>
    /// Throws when the table has no row, so it must not be read before the data is there.
    /// </summary>
    public static MainQuestWorldMapAssetPathResponse WorldMapAsset => WorldMapTable.All[0];

    public static MainQuestAreaMapAssetPathResponse AreaMapAsset => AreaMapTable.All[0];
}

public static class MainQuestAreaMapSectionBgmMasterCache
{
    /// <summary>
    /// Rows come one by one and are first gathered by world and area, so each area yields one
    /// object and the key is unique by construction. Rows for (1, 1), (1, 1) and (1, 2) give two
    /// objects, the first built from two rows.
    /// </summary>
    internal static readonly MasterTable<(int, int), AreaMapSectionBgm> Table = new(
        nameof(MainQuestAreaMapSectionBgmMasterCache),
        data => data.MainQuestAreaMapSectionBgmMasterResponses
            .GroupBy(row => (row.WorldId, row.AreaId))
            .Select(area => new AreaMapSectionBgm(area.Key.WorldId, area.Key.AreaId, area)),
        area => (area.WorldId, area.AreaId));

    public static IReadOnlyDictionary<(int WorldId, int AreaId), AreaMapSectionBgm> ByWorldIdAndAreaId => Table.Unique;
}
