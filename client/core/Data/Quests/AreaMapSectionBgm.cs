using MessagePack;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.AreaMap;

/// <summary>The music of an area's sections, which changes as quests are cleared.</summary>
[MessagePackObject(AllowPrivate = true)]
public sealed partial class AreaMapSectionBgm
{
    /// <summary>The rows of each section, the strongest first.</summary>
    [Key(2)]
    private readonly Dictionary<int, MainQuestAreaMapSectionBgmMasterResponse[]> sources;

    public AreaMapSectionBgm(int worldId, int areaId, IEnumerable<MainQuestAreaMapSectionBgmMasterResponse> responses)
        : this(worldId, areaId, responses.GroupBy(row => row.SectionNo).ToDictionary(section => section.Key, section => section.OrderByDescending(row => row.Priority).ToArray()))
    {
    }

    [SerializationConstructor]
    private AreaMapSectionBgm(int worldId, int areaId, Dictionary<int, MainQuestAreaMapSectionBgmMasterResponse[]> sources)
    {
        WorldId = worldId;
        AreaId = areaId;
        this.sources = sources;
    }

    [Key(0)]
    public int WorldId { get; }

    [Key(1)]
    public int AreaId { get; }

    /// <summary>On the normal difficulty cleared quests change the tune.</summary>
    public string GetBgmName(int sectionNo, QuestDifficulty difficulty) =>
        sources[sectionNo].First(row => row.Priority == 0 || (difficulty == QuestDifficulty.Normal && IsCleared(row.QuestId))).BgmName;

    private static bool IsCleared(int questId) =>
        ApplicationContext.Current.User.QuestContext.GetUserQuestStatus(questId, QuestDifficulty.Normal).IsCleared;
}
