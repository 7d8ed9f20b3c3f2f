using Solvane.Quorin.Areas.Quest.Scripts.Selection;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Quest.Scripts.Content;

/// <summary>A battle quest at a glance: its facts, its boss and the first of its drops.</summary>
public sealed class QuestContent
{
    private const int DropsShown = 4;

    public BattleQuestHeader Header { get; } = new();

    public Boss Boss { get; } = new();

    public ReactiveCollection<ISolvaneObject> Drops { get; } = [];

    /// <summary>Gives one value when the boss's picture is there.</summary>
    public IObservable<Unit> ResetAsync(IBattleQuestMasterResponse quest, bool isApFree, bool isFromEventQuestList)
    {
        Header.Reset(quest, isApFree, isFromEventQuestList);
        Drops.Refill(quest.DropItems.Take(DropsShown).Select(static drop => SolvaneObjectBase.Create(drop.SolvaneObject)));
        return Boss.ResetAsync(quest);
    }
}
