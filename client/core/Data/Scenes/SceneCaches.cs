/*
 * Declares the master tables of scenes and of their hints. Scene rows are stored as the server
 * sends them, whereas hint rows are first folded into one SceneHintSet for each set id.
 */
using Solvane.Share.Responses.Scene;

namespace Solvane.Quorin.Data.Scene;

/// <summary>Titles, hints, help and music of the scenes.</summary>
public static class SceneMasterCache
{
    internal static readonly MasterTable<string, SceneMasterResponse> Table =
        new(nameof(SceneMasterCache), data => data.SceneMasterResponse, scene => scene.SceneName);

    public static IReadOnlyList<SceneMasterResponse> All => Table.All;

    public static IReadOnlyDictionary<string, SceneMasterResponse> BySceneName => Table.Unique;
}

/// <summary>Sets of hints that scenes show.</summary>
public static class SceneHintMasterCache
{
    /// <summary>
    /// The folding runs when the database is built, so reading the table yields finished sets.
    /// </summary>
    internal static readonly MasterTable<int, SceneHintSet> Table = new(
        nameof(SceneHintMasterCache),
        data => data.SceneHintMasterResponse.GroupBy(hint => hint.SceneHintSetId).Select(set => new SceneHintSet(set.Key, set)),
        set => set.SceneHintSetId);

    public static IReadOnlyDictionary<int, SceneHintSet> BySceneHintSetId => Table.Unique;
}
