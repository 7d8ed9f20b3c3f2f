/*
 * Describes a quest group by four stored values and finds its quests by id. The quests are not
 * part of the object: its members ask QuestMasterCache with QuestGroupId, so the quest tables must
 * be filled before they are read. Two instances count as equal when their ids match, whatever
 * their other values.
 */
using MessagePack;
using Solvane.Quorin.Data.Battle;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>Quests that the player meets as one entry of a map or list.</summary>
[MessagePackObject(AllowPrivate = true)]
public sealed partial class QuestGroup(int questGroupId, int backgroundAssetId, string name, int? trainingBattleGroupId) : IEquatable<QuestGroup>
{
    /// <summary>
    /// Filled by the first read of QuestsByDifficulty and then kept as long as this instance lives,
    /// whereas the other quest members ask QuestMasterCache each time.
    /// </summary>
    private ILookup<QuestDifficulty, IQuestMasterResponse>? questsByDifficulty;

    public QuestGroup(QuestGroupMasterResponse response)
        : this(response.QuestGroupId, response.BackgroundAssetId, response.Name, response.TrainingBattleGroupId)
    {
    }

    [Key(0)]
    public int QuestGroupId { get; } = questGroupId;

    [Key(1)]
    public int BackgroundAssetId { get; } = backgroundAssetId;

    [Key(2)]
    public string Name { get; } = name;

    [Key(3)]
    public int? TrainingBattleGroupId { get; } = trainingBattleGroupId;

    /// <summary>Quests of every kind and difficulty.</summary>
    public IEnumerable<IQuestMasterResponse> Quests => QuestMasterCache.ByQuestGroupId[QuestGroupId];

    public ILookup<QuestDifficulty, IQuestMasterResponse> QuestsByDifficulty => questsByDifficulty ??= Quests.ToLookup(quest => quest.Difficulty);

    public IEnumerable<StoryQuestMasterResponse> StoryQuests => QuestMasterCache.StoryQuestMasterByQuestGroupId[QuestGroupId];

    public IEnumerable<MovieQuestMasterResponse> MovieQuests => QuestMasterCache.MovieQuestMasterByQuestGroupId[QuestGroupId];

    /// <summary>The template of the scenery that its battles are fought in.</summary>
    public IObservable<SceneObject?> BattleBackground => BattleBackgroundAssetMasterCache.ByBattleBackgroundAssetId[BackgroundAssetId].LoadAssetAsync<SceneObject>();

    public IEnumerable<IBattleQuestMasterResponse> BattleQuests() => QuestMasterCache.IBattleQuestMasterByQuestGroupId[QuestGroupId];

    public IEnumerable<IBattleQuestMasterResponse> BattleQuestsByDifficulty(QuestDifficulty difficulty) =>
        QuestMasterCache.IBattleQuestMasterByQuestGroupIdAndDifficulty[(QuestGroupId, difficulty)];

    /// <summary>
    /// With a null argument the left side is a null int?, which equals no int, so the result is
    /// false.
    /// </summary>
    public bool Equals(QuestGroup? other) => other?.QuestGroupId == QuestGroupId;

    /// <summary>
    /// The cast yields null for an object of another type, which the typed overload answers with
    /// false.
    /// </summary>
    public override bool Equals(object? obj) => Equals(obj as QuestGroup);

    /// <summary>
    /// Must rest on the same id as Equals, or equal groups would be lost in hash tables.
    /// </summary>
    public override int GetHashCode() => QuestGroupId.GetHashCode();
}
