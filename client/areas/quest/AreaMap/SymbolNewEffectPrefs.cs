using Solvane.Quorin.Data.Quest;
using Solvane.Tools;

namespace Solvane.Quorin.Areas.Quest.Scripts.AreaMap;

/// <summary>A flag on the device for each symbol and difficulty.</summary>
public static class SymbolNewEffectPrefs
{
    public static string GetKeyName(QuestDifficulty difficulty, int worldId, int areaId, int groupId) => $"SymbolNewEffect<{difficulty}-{worldId}-{areaId}-{groupId}>";

    public static bool Get(QuestDifficulty difficulty, int groupId) => PreferenceStoreEx.GetBool(KeyOf(difficulty, groupId), false);

    public static void Set(QuestDifficulty difficulty, int groupId, bool state) => PreferenceStoreEx.SetBool(KeyOf(difficulty, groupId), state);

    public static bool Exist(QuestDifficulty difficulty, int groupId) => Preferences.Has(KeyOf(difficulty, groupId));

    private static string KeyOf(QuestDifficulty difficulty, int groupId)
    {
        var group = MainQuestMasterCache.ByGroupId[groupId];
        return GetKeyName(difficulty, group.WorldId, group.AreaId, groupId);
    }
}
