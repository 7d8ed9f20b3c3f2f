/*
 * Holds what a first clear has brought on the maps until the player has looked at it. Hear adds to
 * the lists in MapState, TreasuresOf and ArticlesOf read them for the login and battle records,
 * and TakeUnseen, MarkSeen, MarkRead and Open take entries out again. Whether a treasure is
 * unlocked is not stored but worked out from the player's clears, so MapState only tells unseen
 * and opened ones apart.
 */
using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Quest;
using Status = Solvane.Share.Enums.UserMainQuestAreaMapTreasureStatus;

namespace Solvane.Server;

/// <summary>What clears bring on the maps besides quests: treasures, articles to read, and news of other areas.</summary>
internal sealed class MapProgress(MapTables tables, GameTables game, QuestBook book, Possessions possessions, Deeds deeds)
    : IHears<QuestCleared>, IFills<InitialUserDataResponse>, IFills<BattleResultResponse>
{
    public void Hear(QuestCleared cleared)
    {
        // Later clears would add the same entries again, and a quest that lies on no map has
        // nowhere to show them.
        if (!cleared.IsFirst || book.MapOf(cleared.Quest.Key) is not { } here)
        {
            return;
        }

        var state = cleared.Player.Section<MapState>();
        state.UnseenTreasures.AddRange(from row in tables.AreaTreasure where row.Quest == cleared.Quest.Key select SpotOf(row));
        state.DueArticles.AddRange(from row in game.Master.MainQuestTriggerArticleMasterResponses where new QuestKey(row.QuestId, row.Difficulty) == cleared.Quest.Key select row.TriggerId);
        // Clearing a quest in area 3 that unlocks one in area 4 stores area 3 as EarnedIn and area
        // 4 as Map: the news is told on the map of area 3 but is about area 4. Unlocks on the same
        // map are left out, and so are quests without a map.
        state.News.AddRange(cleared.Unlocked.Select(book.MapOf).OfType<MapKey>().Where(map => map != here).Select(map => new AreaNews(here.AreaId, map)));
    }

    public void Fill(Player player, InitialUserDataResponse record) =>
        (record.UserMainQuestAreaMapTreasureResponse, record.UserMainQuestTriggerArticleResponses) = (TreasuresOf(player), ArticlesOf(player));

    public void Fill(Player player, BattleResultResponse record) =>
        (record.UserMainQuestAreaMapTreasureResponse, record.UserTriggerArticleResponses) = (TreasuresOf(player), ArticlesOf(player));

    /// <summary>Those that are unlocked.</summary>
    public UserMainQuestAreaMapTreasureResponse[] TreasuresOf(Player player)
    {
        // A treasure added to the tables for a quest cleared earlier appears here as Unopened,
        // since Hear never listed it as unseen.
        var state = player.Section<MapState>();
        return
        [
            .. from row in tables.AreaTreasure
               where player.HasCleared(row.Quest)
               let spot = SpotOf(row)
               select spot.ToRecord(state.OpenedTreasures.Contains(spot) ? Status.Opened : state.UnseenTreasures.Contains(spot) ? Status.Unseen : Status.Unopened),
        ];
    }

    public Receipt Open(Player player, TreasureSpot spot)
    {
        var state = player.Section<MapState>();
        // An unknown spot and one whose quest is not yet cleared get the same refusal.
        var row = Array.Find(tables.AreaTreasure, row => SpotOf(row) == spot && player.HasCleared(row.Quest)) ?? throw Refusal.Because("這個寶箱還鎖著。");
        Refusal.Unless(!state.OpenedTreasures.Contains(spot), "這個寶箱已經打開過了。");
        state.OpenedTreasures.Add(spot);
        // A treasure can be opened before TakeUnseen has told of it. Left in the list, it would
        // later be announced as unseen.
        state.UnseenTreasures.Remove(spot);
        deeds.Report(player, Deed.OpenTreasure);
        return possessions.Give(player, row.Contents);
    }

    public UserMainQuestTriggerArticleResponse[] ArticlesOf(Player player) => Array.ConvertAll(game.Master.MainQuestTriggerArticleMasterResponses, row =>
        new UserMainQuestTriggerArticleResponse { TriggerId = row.TriggerId, IsRequiredRead = player.Section<MapState>().DueArticles.Contains(row.TriggerId) });

    public bool MarkRead(Player player, int triggerId) => player.Section<MapState>().DueArticles.Remove(triggerId);

    /// <summary>What is new on a map is told once. A new area is told until the player has been there, a harder difficulty until they say that they know.</summary>
    public MainQuestAreaMapUnseenEffectResponse TakeUnseen(Player player, MapKey map)
    {
        var state = player.Section<MapState>();
        var quests = player.Quests.FindAll(quest => quest.IsUnseen && book.MapOf(quest.Key) == map);
        // The answer is filled completely before the flags and lists below are cleared. Clearing
        // first would leave it empty.
        var unseen = new MainQuestAreaMapUnseenEffectResponse
        {
            Quests = [.. quests.Select(static quest => new UserQuestUnlockStatusResponse { QuestId = quest.QuestId, Difficulty = quest.Difficulty })],
            MapTreasures = [.. from spot in state.UnseenTreasures where spot.Map == map select spot.ToRecord(Status.Unseen)],
            UnlockedOtherAreas =
            [
                .. from news in state.News
                   where news.EarnedIn == map.AreaId
                   select new WorldIdAndAreaIdAndDifficultyResponse { WorldId = news.Map.WorldId, AreaId = news.Map.AreaId, Difficulty = news.Map.Difficulty },
            ],
            QuestStatusForUpdate = QuestStatuses.Of(player),
        };
        quests.ForEach(static quest => quest.IsUnseen = false);
        state.UnseenTreasures.RemoveAll(spot => spot.Map == map);
        // This drops news about the map being visited, not the news just told, which is about
        // other maps. On a harder difficulty it stays until MarkSeen.
        state.News.RemoveAll(news => news.Map.Difficulty == QuestDifficulty.Normal && news.Map == map);
        return unseen;
    }

    public void MarkSeen(Player player, MapKey map) => player.Section<MapState>().News.RemoveAll(news => news.Map == map);

    /// <summary>
    /// Each treasure row needs a quest that lies on a map, or Value throws. Open calls this for
    /// rows in turn until one matches, so a bad row also blocks the treasures listed after it.
    /// </summary>
    private TreasureSpot SpotOf(AreaTreasureRow row) => new(book.MapOf(row.Quest)!.Value, row.SymbolNo);

    private sealed record AreaNews(int EarnedIn, MapKey Map);

    private sealed class MapState
    {
        public List<TreasureSpot> UnseenTreasures { get; set; } = [];

        public List<TreasureSpot> OpenedTreasures { get; set; } = [];

        public List<int> DueArticles { get; set; } = [];

        public List<AreaNews> News { get; set; } = [];
    }
}

/// <summary>An area on one difficulty.</summary>
internal readonly record struct MapKey(int WorldId, int AreaId, QuestDifficulty Difficulty);

/// <summary>
/// Compared by value, which the Contains, Remove and equality checks in MapProgress rely on.
/// </summary>
internal sealed record TreasureSpot(MapKey Map, int SymbolNo)
{
    public UserMainQuestAreaMapTreasureResponse ToRecord(Status state) =>
        new() { WorldId = Map.WorldId, AreaId = Map.AreaId, Difficulty = Map.Difficulty, SymbolNo = SymbolNo, State = state };
}
