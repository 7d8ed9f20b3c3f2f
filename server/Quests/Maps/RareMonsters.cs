using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>Once a player is through the first area, a monster stands beside one of their cleared symbols. It moves each day.</summary>
internal sealed class RareMonsters(MapTables tables, QuestBook book, Calendar calendar, Deeds deeds)
{
    /// <summary>The one that the player can still beat today.</summary>
    public RareMonster? Of(Player player) => OfToday(player) is { ClearsLeft: > 0 } monster ? monster : null;

    /// <summary>Also one that has been beaten often enough.</summary>
    public RareMonster? OfToday(Player player)
    {
        if (!book.IsThroughFirstArea(player))
        {
            return null;
        }

        var state = player.Section<RareMonsterState>();
        if (state.Day < calendar.Today)
        {
            var cleared = book.Road(QuestDifficulty.Normal).GroupBy(static quest => quest.GroupId).Where(symbol => symbol.All(quest => player.HasCleared(quest.Key))).ToArray();
            (state.Day, state.GroupId) = (calendar.Today, cleared[(calendar.Today.DayNumber + player.Uid) % cleared.Length].Key);
        }

        return book.SymbolOf(state.GroupId) is { } symbol && Array.Find(tables.RareMonster, row => row.AreaId == symbol.AreaId) is { } row
            ? new(row, symbol, row.DailyClears - (int)deeds.Count(player, Deed.ClearQuest, DeedSpan.Today, row.QuestId))
            : null;
    }

    public bool IsMonsterQuest(QuestKey quest) => Array.Exists(tables.RareMonster, row => row.Quest == quest);

    private sealed class RareMonsterState
    {
        public DateOnly Day { get; set; }

        public int GroupId { get; set; }
    }
}

internal sealed record RareMonster(RareMonsterRow Row, MainQuestMasterResponse Symbol, int ClearsLeft)
{
    /// <summary>It stands to the left of the symbol, before the player's figure.</summary>
    public MainQuestAreaMapRareMonsterResponse ToRecord() => new()
    {
        RareMonsterId = Row.RareMonsterId,
        WorldId = Symbol.WorldId,
        AreaId = Symbol.AreaId,
        SymbolNo = Symbol.SymbolNo,
        Difficulty = Row.Quest.Difficulty,
        Quests = [new() { QuestId = Row.QuestId, Difficulty = Row.Quest.Difficulty, ChallengableRestCount = ClearsLeft }],
        BossSpriteAssetPath = Row.Figure,
        BossSpriteSortingOrder = 208,
        PositionCorrectionX = -0.62f,
        ScaleCorrectionX = 0.4f,
        ScaleCorrectionY = 0.4f,
    };
}
