/*
 * Brings battle, story, movie and reference quests together so that callers can look one up
 * without knowing its kind. Each kind has its own MasterTable keyed by quest id and difficulty,
 * and digests of those tables build the QuestIndex objects behind the public lookups. The indexes
 * that span several kinds hang on ReferenceTable and read the other tables directly, so those must
 * be filled first.
 */
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Data.Quest;

/// <summary>Every quest, whatever its kind. A quest is an id at one difficulty.</summary>
public static class QuestMasterCache
{
    /// <summary>
    /// Starts from the same raw rows as BattleQuestMasterCache but wraps each in a
    /// BattleQuestMasterResponse. The class holds several tables, so each name adds the row type to
    /// tell them apart.
    /// </summary>
    internal static readonly MasterTable<(int, QuestDifficulty), BattleQuestMasterResponse> BattleTable = new(
        "QuestMasterCache.BattleQuestMasterResponse",
        data => data.BattleQuestMasterRawResponse.Select(row => new BattleQuestMasterResponse(row)),
        quest => (quest.QuestId, quest.Difficulty));

    internal static readonly MasterTable<(int, QuestDifficulty), StoryQuestMasterResponse> StoryTable =
        new("QuestMasterCache.StoryQuestMasterResponse", data => data.StoryQuestMasterResponses, quest => (quest.QuestId, quest.Difficulty));

    internal static readonly MasterTable<(int, QuestDifficulty), MovieQuestMasterResponse> MovieTable =
        new("QuestMasterCache.MovieQuestMasterResponse", data => data.MovieQuestMasterResponses, quest => (quest.QuestId, quest.Difficulty));

    /// <summary>Registered after the other kinds.</summary>
    internal static readonly MasterTable<(int, QuestDifficulty), ReferenceQuestMasterResponse> ReferenceTable = new(
        "QuestMasterCache.ReferenceQuestMasterResponse",
        data => data.ReferenceQuestMasterRawResponses.Select(row => new ReferenceQuestMasterResponse(row)),
        quest => (quest.QuestId, quest.Difficulty));

    private static readonly Logger logger = new(nameof(QuestMasterCache));

    /// <summary>
    /// One kind only. The index is needed for the lookups by quest id and by group; the pair of id
    /// and difficulty is already the key of StoryTable.
    /// </summary>
    private static readonly TableDigest<QuestIndex<StoryQuestMasterResponse>> stories = StoryTable.Digest(quests => new QuestIndex<StoryQuestMasterResponse>(quests));
    private static readonly TableDigest<QuestIndex<MovieQuestMasterResponse>> movies = MovieTable.Digest(quests => new QuestIndex<MovieQuestMasterResponse>(quests));
    /// <summary>
    /// Covers battle quests too, though it hangs on ReferenceTable: IndexBattles gets the reference
    /// rows as its argument and fetches the battle rows itself.
    /// </summary>
    private static readonly TableDigest<QuestIndex<IBattleQuestMasterResponse>> battles = ReferenceTable.Digest(IndexBattles);
    /// <summary>
    /// The order of the arguments is the order in which quests under one key are listed: battle,
    /// story, movie, reference. A further kind would have to be added here and have its table
    /// filled before ReferenceTable.
    /// </summary>
    private static readonly TableDigest<QuestIndex<IQuestMasterResponse>> all =
        ReferenceTable.Digest(references => new QuestIndex<IQuestMasterResponse>(BattleTable.All, StoryTable.All, MovieTable.All, references));

    /// <summary>
    /// Returns a lookup because one quest id can occur at several difficulties and in several
    /// kinds.
    /// </summary>
    public static ILookup<int, IQuestMasterResponse> ByQuestId => all.Value.ByQuestId;

    public static IReadOnlyDictionary<(int QuestId, QuestDifficulty Difficulty), IQuestMasterResponse> ByQuestIdAndDifficulty => all.Value.ByQuestIdAndDifficulty;

    public static ILookup<int, IQuestMasterResponse> ByQuestGroupId => all.Value.ByQuestGroupId;

    public static IReadOnlyList<BattleQuestMasterResponse> BattleQuestAll => BattleTable.All;

    public static IReadOnlyList<StoryQuestMasterResponse> StoryQuestAll => StoryTable.All;

    public static ILookup<int, StoryQuestMasterResponse> StoryQuestMasterByQuestId => stories.Value.ByQuestId;

    /// <summary>
    /// Goes straight to the table, whose key is already this pair, and so does not need the index
    /// in stories.
    /// </summary>
    public static IReadOnlyDictionary<(int QuestId, QuestDifficulty Difficulty), StoryQuestMasterResponse> StoryQuestMasterByQuestIdAndDifficulty => StoryTable.Unique;

    public static ILookup<int, StoryQuestMasterResponse> StoryQuestMasterByQuestGroupId => stories.Value.ByQuestGroupId;

    public static IReadOnlyDictionary<(int QuestId, QuestDifficulty Difficulty), MovieQuestMasterResponse> MovieQuestMasterByQuestIdAndDifficulty => MovieTable.Unique;

    public static ILookup<int, MovieQuestMasterResponse> MovieQuestMasterByQuestGroupId => movies.Value.ByQuestGroupId;

    /// <summary>Battle and reference quests.</summary>
    public static IReadOnlyDictionary<(int QuestId, QuestDifficulty Difficulty), IBattleQuestMasterResponse> IBattleQuestMasterByQuestIdAndDifficulty => battles.Value.ByQuestIdAndDifficulty;

    /// <inheritdoc cref="IBattleQuestMasterByQuestIdAndDifficulty"/>
    public static ILookup<int, IBattleQuestMasterResponse> IBattleQuestMasterByQuestGroupId => battles.Value.ByQuestGroupId;

    /// <inheritdoc cref="IBattleQuestMasterByQuestIdAndDifficulty"/>
    public static ILookup<(int QuestGroupId, QuestDifficulty Difficulty), IBattleQuestMasterResponse> IBattleQuestMasterByQuestGroupIdAndDifficulty => battles.Value.ByQuestGroupIdAndDifficulty;

    /// <summary>
    /// A story quest wins over a movie quest with the same id and difficulty. The result is null
    /// when neither exists, even if a battle or reference quest does. The cast gives both sides of
    /// ?? a common type, which the two classes do not offer by themselves.
    /// </summary>
    public static IQuestMasterResponse? GetStoryOrMovieOrDefault(int questId, QuestDifficulty difficulty) =>
        StoryTable.Unique.GetValueOrDefault((questId, difficulty)) ?? (IQuestMasterResponse?)MovieTable.Unique.GetValueOrDefault((questId, difficulty));

    /// <summary>
    /// Reports battle and reference quests that have no group, then builds the index that covers
    /// both kinds.
    /// </summary>
    private static QuestIndex<IBattleQuestMasterResponse> IndexBattles(IReadOnlyList<ReferenceQuestMasterResponse> references)
    {
        // The explicit type argument lets the two lists be joined through their common base class,
        // BattleQuestView, which declares NoGroup.
        foreach (var quest in BattleTable.All.Concat<BattleQuestView>(references).Where(quest => quest.QuestGroupId == BattleQuestView.NoGroup))
        {
            // Only a warning: the quest stays in the index and can still be found by id and
            // difficulty, while the lookup by group files it under NoGroup.
            logger.Warning($"QuestMasterの不整合で該当マスタが見つかりませんでした。 QuestId:{quest.QuestId} Difficulty:{quest.Difficulty}");
        }

        return new(BattleTable.All, references);
    }
}
