/*
 * Keeps a live counter for each chest type in an array indexed by the enum's numeric value. Drop
 * adds one, while SetDropCount overwrites the count.
 */
namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>How many chests of each kind the party has found.</summary>
public sealed class QuestBattleTreasures
{
    private readonly ReactiveProperty<int>[] counts = [new(0), new(0), new(0)];

    public IReadOnlyReactiveProperty<int> BronzeBoxCount => counts[(int)QuestBattleRewardBoxType.BronzeChest];

    public IReadOnlyReactiveProperty<int> SilverBoxCount => counts[(int)QuestBattleRewardBoxType.SilverChest];

    public IReadOnlyReactiveProperty<int> GoldBoxCount => counts[(int)QuestBattleRewardBoxType.GoldChest];

    /// <summary>
    /// A type outside the three slots gives null, and Drop and SetDropCount then change nothing.
    /// </summary>
    public ReactiveProperty<int>? GetBox(QuestBattleRewardBoxType type) => counts.ElementAtOrDefault((int)type);

    public void Drop(QuestBattleRewardBoxType boxType) => GetBox(boxType)?.Value += 1;

    public void SetDropCount(QuestBattleRewardBoxType boxType, int count) => GetBox(boxType)?.Value = count;
}
