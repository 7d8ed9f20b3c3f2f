using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

internal sealed class QuestProgressTables : ITables
{
    public NewPlayerQuestRow[] NewPlayerQuest { get; set; } = [];

    /// <summary>The groups of event quests, each with all its quests.</summary>
    public EventQuestGroupMasterResponse[] EventQuestGroup { get; set; } = [];
}

internal sealed class NewPlayerQuestRow
{
    public int QuestId { get; set; }

    public QuestDifficulty Difficulty { get; set; }

    public QuestState State { get; set; }
}
