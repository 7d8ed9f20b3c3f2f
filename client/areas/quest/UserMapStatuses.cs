using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>A symbol of an area map at one difficulty.</summary>
public sealed class UserQuestSymbolStatus(IEnumerable<UserQuestStatus> quests, int worldId, int areaId, int symbolNo, QuestDifficulty difficulty, int sectionNo)
{
    public int WorldId => worldId;

    public int AreaId => areaId;

    public int SymbolNo => symbolNo;

    public QuestDifficulty Difficulty => difficulty;

    public int SectionNo => sectionNo;

    public QuestState State { get; } = quests.Select(quest => quest.State).RollUp();

    public bool IsUnlocked => State != QuestState.Lock;

    public int QuestGroupId => MainQuestMasterCache.ByWorldIdAndAreaIdAndSymbolNo[(WorldId, AreaId, SymbolNo)].GroupId;
}

/// <summary>An area at one difficulty.</summary>
public sealed class UserAreaMapStatus(IEnumerable<UserQuestSymbolStatus> symbols, int worldId, int areaId, QuestDifficulty difficulty)
{
    /// <summary>Stands in for an area without an entry; it is locked.</summary>
    public UserAreaMapStatus(int worldId, int areaId, QuestDifficulty difficulty)
        : this([], worldId, areaId, difficulty)
    {
    }

    public int WorldId => worldId;

    public int AreaId => areaId;

    public QuestDifficulty Difficulty => difficulty;

    public QuestState State { get; } = symbols.Select(symbol => symbol.State).RollUp();

    public bool IsUnlocked => State > QuestState.Lock;

    public static QuestState ConvertTreasureStateToQuestState(UserMainQuestAreaMapTreasureStatus treasureState) => treasureState switch
    {
        UserMainQuestAreaMapTreasureStatus.Locked => QuestState.Lock,
        UserMainQuestAreaMapTreasureStatus.Unseen => QuestState.New,
        UserMainQuestAreaMapTreasureStatus.Opened => QuestState.Complete,
        _ => QuestState.InProgress,
    };
}

/// <summary>A world, over all its areas and difficulties.</summary>
public sealed class UserWorldMapStatus(IEnumerable<UserAreaMapStatus> areas, int worldId)
{
    public int WorldId => worldId;

    public QuestState State { get; } = areas.Select(area => area.State).RollUp();

    public bool IsUnlocked => State > QuestState.Lock;
}

/// <summary>A treasure of an area map at one difficulty.</summary>
public sealed class UserTreasureSymbolStatus(UserMainQuestAreaMapTreasureStatus state, int worldId, int areaId, int symbolNo, QuestDifficulty difficulty)
{
    public UserMainQuestAreaMapTreasureStatus State { get; private set; } = state;

    public int WorldId => worldId;

    public int AreaId => areaId;

    public int SymbolNo => symbolNo;

    public QuestDifficulty Difficulty => difficulty;

    public void MarkAsSeenEffect()
    {
        if (State == UserMainQuestAreaMapTreasureStatus.Unseen)
        {
            State = UserMainQuestAreaMapTreasureStatus.Unopened;
        }
    }
}

internal static class QuestStates
{
    /// <summary>What a part of the map shows: the least advanced of its open states, or that it has been begun.</summary>
    public static QuestState RollUp(this IEnumerable<QuestState> states)
    {
        QuestState[] open = [.. states.Where(state => state > QuestState.Lock)];
        return open.DefaultIfEmpty(QuestState.Lock).Min() switch
        {
            QuestState.New when open.Any(state => state > QuestState.New) => QuestState.InProgress,
            var least => least,
        };
    }
}
