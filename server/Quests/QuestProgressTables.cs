using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

internal sealed class QuestProgressTables : ITables
{
    public NewPlayerQuestRow[] NewPlayerQuest { get; set; } = [];

    /// <summary>The groups of event quests, each with all its quests.</summary>
    public EventQuestGroupMasterResponse[] EventQuestGroup { get; set; } = [];

    public EventQuestLimitRow[] EventQuestLimit { get; set; } = [];

    public EventQuestLockRow[] EventQuestLock { get; set; } = [];
}

/// <summary>How often the quests of an event, taken together, can be won in a day.</summary>
internal sealed class EventQuestLimitRow
{
    public int EventId { get; set; }

    public int DailyClears { get; set; }
}

/// <summary>A quest that must be cleared so many times before an event opens.</summary>
internal sealed class EventQuestLockRow
{
    public int EventId { get; set; }

    public int QuestId { get; set; }

    public QuestDifficulty Difficulty { get; set; }

    public int Clears { get; set; }

    public string Name { get; set; } = "";
}

internal sealed class NewPlayerQuestRow
{
    public int QuestId { get; set; }

    public QuestDifficulty Difficulty { get; set; }

    public QuestState State { get; set; }
}
