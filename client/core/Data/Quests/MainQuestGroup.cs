/*
 * Holds the position of one quest group on the main quest maps, copied from a master row.
 * MainQuestMasterCache builds the instances and indexes them by world, area and symbol; from there
 * the QuestGroup property leads to the group's name and quests by id.
 */
using MessagePack;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>Where a quest group stands on the maps of the main quest.</summary>
[MessagePackObject]
public sealed class MainQuestGroup
{
    public MainQuestGroup()
    {
    }

    public MainQuestGroup(MainQuestMasterResponse response)
    {
        WorldId = response.WorldId;
        AreaId = response.AreaId;
        // Takes the same source value as QuestGroupId below, so both ids are equal after this
        // constructor.
        GroupId = response.QuestGroupId;
        SymbolNo = response.SymbolNo;
        SectionNo = response.SectionNo;
        ChapterNo = response.ChapterNo;
        QuestGroupId = response.QuestGroupId;
        SymbolType = response.SymbolType;
    }

    [Key(0)]
    public int WorldId { get; set; }

    [Key(1)]
    public int AreaId { get; set; }

    /// <summary>By this id the quest context knows the symbol.</summary>
    [Key(2)]
    public int GroupId { get; set; }

    [Key(3)]
    public int SymbolNo { get; set; }

    [Key(4)]
    public int SectionNo { get; set; }

    [Key(5)]
    public int ChapterNo { get; set; }

    [Key(6)]
    public int QuestGroupId { get; set; }

    [Key(7)]
    public MainQuestAreaSymbolType SymbolType { get; set; }

    /// <summary>
    /// Looked up on each read instead of being stored; null when QuestGroupMasterCache does not
    /// know the id.
    /// </summary>
    public QuestGroup? QuestGroup => QuestGroupMasterCache.ByQuestGroupId.GetValueOrDefault(QuestGroupId);
}
