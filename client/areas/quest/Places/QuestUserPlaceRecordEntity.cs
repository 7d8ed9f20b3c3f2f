/*
 * Stores each optional value as a plain field with a flag beside it, and the properties join the
 * two again. A value that was never given therefore reads as null and not as 0.
 */
using System.Text.Json.Serialization;

namespace Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>A place on the maps of the main quest, as the device keeps it.</summary>
public sealed class QuestUserPlaceRecordEntity
{
    /// <summary>
    /// The field names are the names in the stored JSON, so renaming one makes places saved earlier
    /// lose that part.
    /// </summary>
    [JsonInclude]
    private int _worldId;

    [JsonInclude]
    private bool _hasWorldId;

    [JsonInclude]
    private int _areaId;

    [JsonInclude]
    private bool _hasAreaId;

    [JsonInclude]
    private int _groupId;

    [JsonInclude]
    private bool _hasGroupId;

    [JsonInclude]
    private QuestDifficulty _difficulty;

    [JsonInclude]
    private bool _hasDifficulty;

    /// <summary>
    /// Leaves the flags false, so whatever the JSON lacks reads as null.
    /// </summary>
    public QuestUserPlaceRecordEntity()
    {
    }

    public QuestUserPlaceRecordEntity(int worldId, int areaId, int? groupId, QuestDifficulty? difficulty)
    {
        (_worldId, _hasWorldId, _areaId, _hasAreaId) = (worldId, true, areaId, true);
        (_groupId, _hasGroupId) = (groupId.GetValueOrDefault(), groupId.HasValue);
        (_difficulty, _hasDifficulty) = (difficulty.GetValueOrDefault(), difficulty.HasValue);
    }

    public int? WorldId => _hasWorldId ? _worldId : null;

    public int? AreaId => _hasAreaId ? _areaId : null;

    public int? GroupId => _hasGroupId ? _groupId : null;

    public QuestDifficulty? Difficulty => _hasDifficulty ? _difficulty : null;
}
