/*
 * Keeps the latest rare monsters from the server in three lookups and decides when to ask again.
 * FetchAsync returns at once while the data is fresh; otherwise it sends a request and hands the
 * answer to RegisterCache, which replaces the lookups and moves the deadline.
 */
using System.Diagnostics.CodeAnalysis;
using Solvane.Share.Responses.Quest;
using Talmet.Core;

namespace Solvane.Quorin.Data.Quest;

/// <summary>The rare monsters on the maps of the main quest, and the quests that they open. They are asked for at most once a minute, unless somebody must know or another player has come.</summary>
public static class RareMonsterGroupCache
{
    private static readonly TimeSpan lifetime = TimeSpan.FromSeconds(60);
    /// <summary>
    /// The factory yields the earliest DateTime, which the clock has long passed, so a value fresh
    /// from it makes FetchAsync ask the server.
    /// </summary>
    private static readonly OfPlayer<DateTime> refreshTime = new(static () => default);

    static RareMonsterGroupCache()
    {
        // Fills the lookups with nothing so that they can be read before the first answer. It also
        // sets a deadline, so the next line must follow to reset it, or the first fetch would be
        // skipped for a minute.
        RegisterCache([]);
        RequireRefreshTime = default;
    }

    public static ILookup<(int WorldId, int AreaId, QuestDifficulty Difficulty), MainQuestAreaMapRareMonsterResponse> ByWorldIdAndAreaIdAndDifficulty { get; private set; }

    public static ILookup<(int WorldId, int AreaId, QuestDifficulty Difficulty, int SymbolNo), MainQuestAreaMapRareMonsterResponse> ByWorldIdAndAreaIdAndDifficultyAndSymbolNo { get; private set; }

    public static IReadOnlyDictionary<(int QuestId, QuestDifficulty Difficulty), UnlockedEventQuestResponse> ByQuestIdAndDifficulty { get; private set; }

    public static DateTime RequireRefreshTime
    {
        get => refreshTime.Value;
        private set => refreshTime.Value = value;
    }

    [MemberNotNull(nameof(ByWorldIdAndAreaIdAndDifficulty), nameof(ByWorldIdAndAreaIdAndDifficultyAndSymbolNo), nameof(ByQuestIdAndDifficulty))]
    public static void RegisterCache(MainQuestAreaMapRareMonsterResponse[] responses)
    {
        // Throws when two monsters open the same quest at the same difficulty. As this comes
        // first, the old lookups and the old deadline then stay in place.
        ByQuestIdAndDifficulty = responses.SelectMany(monster => monster.Quests).ToDictionary(quest => (quest.QuestId, quest.Difficulty));
        ByWorldIdAndAreaIdAndDifficulty = responses.ToLookup(monster => (monster.WorldId, monster.AreaId, monster.Difficulty));
        ByWorldIdAndAreaIdAndDifficultyAndSymbolNo = responses.ToLookup(monster => (monster.WorldId, monster.AreaId, monster.Difficulty, monster.SymbolNo));
        RequireRefreshTime = SystemClock.Now + lifetime;
    }

    /// <summary>
    /// Data registered at 12:00:00 is still fresh at 12:01:00 and is asked for again after that.
    /// The deadline is checked when the method is called, not on subscription. A failed request
    /// never reaches RegisterCache, so the deadline stays and the next call tries again.
    /// </summary>
    public static IObservable<Unit> FetchAsync(bool forceFetch) => !forceFetch && SystemClock.Now <= RequireRefreshTime
        ? Observable.Return(Unit.Default)
        : new SolvaneClient().Quest.GetMainQuestAreaMapRareMonstersAsync().Do(RegisterCache).Select(_ => Unit.Default);
}
