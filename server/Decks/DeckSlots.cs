using Solvane.Share.Responses.Deck;

namespace Solvane.Server;

/// <summary>The places for accessories that all of a player's decks have, and how they are opened.</summary>
internal sealed class DeckSlots(DeckTables tables, WorkshopTables workshops, Ranks ranks, JobBoards boards, Crafters crafters, Possessions possessions, Deeds deeds)
{
    public DeckSlotRow[] All => tables.DeckSlot;

    public static bool IsOpen(Player player, DeckSlotRow slot) => slot.IsFree || player.Section<DeckBox>().OpenedSlots.Contains(new(slot.Category, slot.Position));

    public DeckSlotRow Get(AccessoryCategory category, int position) =>
        Array.Find(All, slot => slot.Category == category && slot.Position == position) ?? throw Refusal.Because("沒有這個欄位。");

    public DeckAccessorySlotUnlockInfoResponse[] InfosOf(Player player) => Array.ConvertAll(All, slot => InfoOf(player, slot));

    public void Unlock(Player player, DeckSlotRow slot)
    {
        Refusal.Unless(!IsOpen(player, slot), "這個欄位已經解鎖了。");
        Refusal.Unless(InfoOf(player, slot).IsReleasable, "還沒有達成解鎖條件。");
        possessions.Take(player, slot.Materials);
        player.Section<DeckBox>().OpenedSlots.Add(new(slot.Category, slot.Position));
        deeds.Report(player, Deed.UnlockAccessorySlot);
    }

    private static DeckAccessorySlotUnlockConditionResponse Condition(
        AccessorySlotUnlockConditionType type, int wanted, int reached, string demand = "", string progress = "", int param1 = 0, int[]? more = null) => new()
    {
        ConditionType = type,
        Param1 = param1,
        Param2 = wanted,
        ConditionValue = wanted,
        ConditionDesc = demand,
        ProgressValue = reached,
        ProgressDesc = progress,
        IsAchieved = reached >= wanted,
        IsDisp = true,
        AdditionalParams = more ?? [],
    };

    private DeckAccessorySlotUnlockInfoResponse InfoOf(Player player, DeckSlotRow slot)
    {
        var isOpen = IsOpen(player, slot);
        DeckAccessorySlotUnlockConditionResponse[] conditions = isOpen ? [] : [.. ConditionsOf(player, slot)];
        return new()
        {
            AccessoryCategory = slot.Category,
            Position = slot.Position,
            IsAvailable = isOpen,
            IsReleasable = !isOpen && conditions.All(static condition => condition.IsAchieved) && All.All(other => other.SubSlotNo >= slot.SubSlotNo || IsOpen(player, other)),
            Conditions = conditions,
        };
    }

    private IEnumerable<DeckAccessorySlotUnlockConditionResponse> ConditionsOf(Player player, DeckSlotRow slot)
    {
        if (slot.Rank > 0)
        {
            var rank = ranks.Of(player).Level;
            yield return Condition(AccessorySlotUnlockConditionType.UserRankReached, slot.Rank, rank, $"玩家達到Lv{slot.Rank}", $"目前Lv{rank}");
        }

        if (slot.MasteredJobs > 0)
        {
            var mastered = player.Jobs.Count(job => boards.MasterLevelOf(player, job) != JobMasterLevel.NotMastered);
            yield return Condition(
                AccessorySlotUnlockConditionType.JobMasterCount, slot.MasteredJobs, mastered, $"精通,{slot.MasteredJobs}個職業", $"目前,{mastered}個", (int)JobMasterLevel.Mastered);
        }

        if (slot.CrafterLevel > 0)
        {
            var (level, craft) = workshops.Workshop.Max(row => (crafters.LevelOf(player, row.Craft), row.Craft));
            yield return Condition(
                AccessorySlotUnlockConditionType.CrafterLevelReached, slot.CrafterLevel, level, $"任一生產所達到Lv{slot.CrafterLevel}", $"最高Lv{level}", more: [(int)craft]);
        }

        if (slot.CrafterLevels > 0)
        {
            var levels = workshops.Workshop.Sum(row => crafters.LevelOf(player, row.Craft));
            yield return Condition(AccessorySlotUnlockConditionType.CrafterLevelTotal, slot.CrafterLevels, levels, $"生產所等級合計{slot.CrafterLevels}", $"目前合計{levels}");
        }

        foreach (var material in slot.Materials)
        {
            var held = (int)possessions.Count(player, material.Category, material.Id);
            yield return Condition(AccessorySlotUnlockConditionType.MaterialDelivery, (int)material.Count, held, param1: material.Id);
        }
    }
}
