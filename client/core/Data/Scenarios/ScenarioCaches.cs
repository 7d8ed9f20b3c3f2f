/*
 * Declares the master tables of backgrounds, characters and effects, each found by id and by name.
 * The three caches follow one pattern: Table picks its rows out of the server's response and keys
 * them by id, and a second index over the same rows answers by name. Nothing is loaded here; the
 * properties read what the loader has registered.
 */
using Solvane.Share.Responses.Scenario;

namespace Solvane.Quorin.Data.Scenario;

public static class ScenarioBackgroundMasterCache
{
    /// <summary>
    /// The name of the cache is also the table's name in the database, and the builder throws if
    /// two tables share one.
    /// </summary>
    internal static readonly MasterTable<int, ScenarioBackgroundMasterResponse> Table =
        new(nameof(ScenarioBackgroundMasterCache), data => data.ScenarioBackgroundMasterResponses, background => background.ScenarioBackgroundId);

    /// <summary>
    /// Static fields are set from top to bottom, so this one must stay below the Table it calls.
    /// </summary>
    private static readonly TableIndex<string, ScenarioBackgroundMasterResponse> byName = Table.By(background => background.Name);

    public static IReadOnlyDictionary<int, ScenarioBackgroundMasterResponse> ById => Table.Unique;

    public static IReadOnlyDictionary<string, ScenarioBackgroundMasterResponse> ByName => byName.Unique;
}

public static class ScenarioCharacterMasterCache
{
    internal static readonly MasterTable<int, ScenarioCharacterMasterResponse> Table =
        new(nameof(ScenarioCharacterMasterCache), data => data.ScenarioCharacterMasterResponses, character => character.ScenarioCharacterId);

    private static readonly TableIndex<string, ScenarioCharacterMasterResponse> byName = Table.By(character => character.Name);

    public static IReadOnlyDictionary<int, ScenarioCharacterMasterResponse> ById => Table.Unique;

    public static IReadOnlyDictionary<string, ScenarioCharacterMasterResponse> ByName => byName.Unique;
}

public static class ScenarioEffectMasterCache
{
    internal static readonly MasterTable<int, ScenarioEffectMasterResponse> Table =
        new(nameof(ScenarioEffectMasterCache), data => data.ScenarioEffectMasterResponses, effect => effect.ScenarioEffectId);

    private static readonly TableIndex<string, ScenarioEffectMasterResponse> byName = Table.By(effect => effect.Name);

    public static IReadOnlyDictionary<int, ScenarioEffectMasterResponse> ById => Table.Unique;

    public static IReadOnlyDictionary<string, ScenarioEffectMasterResponse> ByName => byName.Unique;
}
