/*
 * Remembers a place for each area and difficulty, and one last place across them all. SetUserPlace
 * writes both and also updates QuestUserDifficultyRecord, whose last area GetUserPlace falls back
 * on when the wanted difficulty is closed.
 */
using Solvane.Tools;

namespace Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>Where the player last stood on the maps. Only the device knows.</summary>
public static class QuestUserPlaceRecord
{
    public const string QuestUserPlaceRecordEntityKey = "QuestUserPlaceRecord-UserLastPlace";

    public static QuestUserPlaceRecordEntity? UserLastPlace
    {
        get => PreferenceStoreEx.GetSerializableObject<QuestUserPlaceRecordEntity>(QuestUserPlaceRecordEntityKey);
        set => PreferenceStoreEx.SetSerializableObject(QuestUserPlaceRecordEntityKey, value);
    }

    /// <summary>
    /// Uses the difficulty's name, so renaming an enum member cuts off the places stored under it.
    /// </summary>
    public static string GetKeyName(int worldId, int areaId, QuestDifficulty difficulty) => $"QuestUserPlaceRecord-{worldId}-{areaId}-{difficulty}";

    /// <summary>Where the difficulty isn't open, the place in the last area where it was played.</summary>
    public static QuestUserPlaceRecordEntity? GetUserPlace(int worldId, int areaId, QuestDifficulty difficulty)
    {
        // The place returned may thus lie in another area than the one asked for: if 2-5 is closed
        // and 1-3 was the last area at this difficulty, the key for 1-3 is read. With no such area
        // the key is built from zeros.
        if (!QuestUserDifficultyRecord.IsOpen(worldId, areaId, difficulty))
        {
            (worldId, areaId) = QuestUserDifficultyRecord.GetLastUserAreaByDifficulty(difficulty);
        }

        return PreferenceStoreEx.GetSerializableObject<QuestUserPlaceRecordEntity>(GetKeyName(worldId, areaId, difficulty));
    }

    /// <summary>Keeps nothing of a difficulty that isn't open.</summary>
    public static void SetUserPlace(int worldId, int areaId, int? groupId, QuestDifficulty difficulty)
    {
        // Stands before all four writes, so a closed difficulty changes none of the records.
        if (!QuestUserDifficultyRecord.IsOpen(worldId, areaId, difficulty))
        {
            return;
        }

        var place = new QuestUserPlaceRecordEntity(worldId, areaId, groupId, difficulty);
        QuestUserDifficultyRecord.SetUserDifficulty(worldId, areaId, difficulty);
        PreferenceStoreEx.SetSerializableObject(GetKeyName(worldId, areaId, difficulty), place);
        UserLastPlace = place;
        QuestUserDifficultyRecord.SetLastUserAreaByDifficulty(worldId, areaId, difficulty);
    }
}
