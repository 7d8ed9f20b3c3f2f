/*
 * Keeps two lookups in the device's preferences: from an area to its difficulty, and from a
 * difficulty to its area. The second is checked through IsOpen both when written and when read,
 * because what the current player may enter can differ from what was stored.
 */
using Solvane.Tools;

namespace Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>The difficulty that the player last chose in each area, and the area last visited at each difficulty.</summary>
public static class QuestUserDifficultyRecord
{
    public static string GetKeyName(int worldId, int areaId) => $"QuestUserDifficultyRecord-{worldId}-{areaId}";

    /// <summary>
    /// Gives Normal where nothing is stored, and doesn't check that the difficulty is open;
    /// QuestContext.GetUserDifficultyRecord does that.
    /// </summary>
    public static QuestDifficulty GetUserDifficulty(int worldId, int areaId) => PreferenceStoreEx.GetEnum(GetKeyName(worldId, areaId), QuestDifficulty.Normal);

    public static void SetUserDifficulty(int worldId, int areaId, QuestDifficulty difficulty) => PreferenceStoreEx.SetEnum(GetKeyName(worldId, areaId), difficulty);

    /// <summary>Zeros if there is none, or only one where another player of this device has been.</summary>
    public static (int WorldId, int AreaId) GetLastUserAreaByDifficulty(QuestDifficulty difficulty)
    {
        // With nothing stored both read 0, so the result is (0, 0) whichever way the check goes.
        var (worldId, areaId) = (Preferences.GetInt(WorldKey(difficulty), 0), Preferences.GetInt(AreaKey(difficulty), 0));
        return IsOpen(worldId, areaId, difficulty) ? (worldId, areaId) : default;
    }

    public static void SetLastUserAreaByDifficulty(int worldId, int areaId, QuestDifficulty difficulty)
    {
        // A closed area leaves the earlier pair in place.
        if (IsOpen(worldId, areaId, difficulty))
        {
            Preferences.SetInt(WorldKey(difficulty), worldId);
            Preferences.SetInt(AreaKey(difficulty), areaId);
            Preferences.Flush();
        }
    }

    /// <summary>
    /// Compares by enum order, so difficulties below the highest available one count as open too.
    /// </summary>
    internal static bool IsOpen(int worldId, int areaId, QuestDifficulty difficulty) =>
        ApplicationContext.Current.User.QuestContext.GetAvailableAreaDifficulty(worldId, areaId) >= difficulty;

    /// <summary>
    /// The key holds the enum's number, so renumbering its members would lose or mix up stored
    /// areas.
    /// </summary>
    private static string WorldKey(QuestDifficulty difficulty) => $"LastUserAreaByDifficulty-WorldId-{(int)difficulty}";

    private static string AreaKey(QuestDifficulty difficulty) => $"LastUserAreaByDifficulty-AreaId-{(int)difficulty}";
}
