using Solvane.Share.Logics;
using Solvane.Share.Logics.EventQuest;
using Solvane.Share.Responses.Item;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>What it costs to enter a quest battle. The check only notes the player's choice; it is paid when a field has taken them.</summary>
internal sealed class QuestFares(GameTables tables, QuestBook book, EventQuests events, RareMonsters monsters, Ranks ranks, Possessions possessions, Calendar calendar) : IFills<UserResponse>
{
    private const int DailyBoosts = 3;

    /// <summary>Up to so many can be bought beside those of the day.</summary>
    private const int MostBoosts = 10;

    private static readonly Reward boughtBoost = new(ObjectCategory.StaminaBoostCount, 0, 1);

    public void Fill(Player player, UserResponse record)
    {
        // An older day would make the client ask for the player again and again.
        record.UserApBoostCountResponse = new()
        {
            BoostCount = BoostsOf(player), MaxBoostCount = MostBoosts + FreeBoostsOf(player), CanUseBoostCountForLimit = GameRules.DailyBoostsOnHardest - UsedToday(player).OnHardest, LastUpdate = calendar.Now,
        };
    }

    /// <summary>Whether the player's list or map offers the quest now, and for the way on which they come, however little stamina they have.</summary>
    public bool IsOpen(Player player, BattleQuest quest, QuestStartType way = QuestStartType.FromFriendJoining) =>
        Quote(player, new(quest.Key, player.Uid, way)).Status is QuestApStatus.Enough or QuestApStatus.NotEnougthAp or QuestApStatus.IrrecoverableAndNotEnougthAp;

    /// <summary>The events as the player sees them from now on. What takes a ticket by the time they enter isn't paid unasked.</summary>
    public EventQuestGroupMasterResponse[] Show(Player player)
    {
        var groups = events.Of(player);
        player.Section<FareState>().ShownFree = [.. groups.Where(static group => !EventOrTicketQuestChecker.IsTicketQuest(group)).Select(static group => group.QuestGroupId)];
        return groups;
    }

    /// <summary>Takes nothing, and notes nothing.</summary>
    public QuestApStatusResponse Check(Player player, QuestFare wish)
    {
        var (status, fare) = Quote(player, wish);
        return new()
        {
            Status = status,
            Uid = player.Uid,
            IsEventQuest = book.Find(wish.Quest) is { } quest && book.SymbolOf(quest.GroupId) is null,
            RoleType = player.Role,
            IsTicketFree = fare.Tickets.Length == 0,
            ApBoostEffectValue = wish.ApBoost,
            BoostItemId = wish.BoostItemId,
        };
    }

    /// <summary>Notes the boost, which whoever enters a battle doesn't name again.</summary>
    public QuestApStatusResponse Register(Player player, QuestFare wish)
    {
        RefuseWhatHasMoved(player, wish.Quest);
        var status = Check(player, wish);
        player.Section<FareState>().Registered = status.Status == QuestApStatus.Enough ? wish : null;
        return status;
    }

    /// <summary>Says in words what a status can't: the rare monster is still there, but has to be found anew.</summary>
    public void RefuseWhatHasMoved(Player player, QuestKey quest) =>
        Refusal.Unless(!monsters.IsMonsterQuest(quest) || monsters.OfToday(player)?.Row.Quest == quest, "牠已經跑到別的地方了。");

    public QuestFare? RegisteredBy(Player player, QuestKey quest) => player.Section<FareState>().Registered is { } wish && wish.Quest == quest ? wish : null;

    /// <summary>The wish with its price, and whether the player can have it.</summary>
    public (QuestApStatus Status, QuestFare Fare) Quote(Player player, QuestFare wish)
    {
        if (book.FindBattle(wish.Quest) is not { } quest)
        {
            return (QuestApStatus.ClosedEventQuest, wish);
        }

        var (door, isApFree, needsTicket, takesTry) = DoorOf(player, quest);
        if (needsTicket && wish.StartType == QuestStartType.FromRandomMatching)
        {
            // The list of strangers' battles tells of stamina only, and nobody loses a ticket unasked.
            return (QuestApStatus.ClosedEventQuest, wish);
        }

        var isFirstRunFree = isApFree && wish is not ({ StartType: QuestStartType.FromRandomMatching } or { StartType: QuestStartType.FromLobby, SparedRuns: > 0 });
        var runs = (wish.ApBoost ?? 1) - wish.SparedRuns - (isFirstRunFree ? 1 : 0);
        var isGuest = wish.StartType == QuestStartType.FromFriendJoining;
        var tickets = needsTicket && !isGuest && !wish.SparesTickets ? Array.Find(quest.Tickets, set => possessions.Has(player, set)) : [];
        var fare = wish with
        {
            Tickets = tickets ?? [],
            BoughtBoosts = wish.ApBoost is not null && UsedToday(player).Free >= DailyBoosts ? [boughtBoost] : [],
            IsOnHardest = IsHardest(quest),
            TakesTry = takesTry,
            Ap = isGuest ? 0 : quest.Terms.UseStamina * runs / (wish.StartType == QuestStartType.FromRandomMatching ? 2 : 1),
        };
        var isDearer = fare.Tickets.Length > 0 && player.Section<FareState>().ShownFree.Contains(quest.Entry.GroupId);
        var status = door != QuestApStatus.Enough ? door
            : isDearer || !CanBoost(player, quest, wish, needsTicket) ? QuestApStatus.ChangingRequiredCost
            : tickets is null ? QuestApStatus.NotEnougthTickets
            : fare.Ap <= ranks.StaminaOf(player).Points ? QuestApStatus.Enough
            : fare.Ap > ranks.Of(player).MaxAP ? QuestApStatus.IrrecoverableAndNotEnougthAp
            : QuestApStatus.NotEnougthAp;
        return (status, fare);
    }

    /// <param name="player">Who enters.</param>
    /// <param name="fare">Has been quoted as enough in this turn.</param>
    public void Pay(Player player, QuestFare fare)
    {
        var state = player.Section<FareState>();
        state.Registered = null;
        Refusal.Unless(ranks.TrySpendStamina(player, fare.Ap), "體力不足。");
        possessions.Take(player, fare.Things);
        CountBoosts(player, fare, 1);
    }

    /// <summary>For a battle that never took place.</summary>
    public void Refund(Player player, QuestFare fare)
    {
        ranks.AddStamina(player, fare.Ap);
        possessions.Give(player, fare.Things);
        CountBoosts(player, fare, -1);
    }

    public IEnumerable<Reward> ReturnedOnFailure(QuestFare fare) =>
        fare.Tickets.Where(ticket => Array.Exists(tables.Master.QuestTicketMasterResponses, row => row.TicketId == ticket.Id && row.IsReturnOnFail));

    /// <summary>By how much the fare multiplies what a battle brings.</summary>
    public int DropBoostOf(QuestFare fare) => fare.ApBoost ?? (ItemOf(fare) is { EffectType: ItemEffectType.DropBoost } item ? item.EffectValue : 1);

    /// <summary>The total power that the fare's item adds to a deck.</summary>
    public int PowerBoostOf(QuestFare fare) => ItemOf(fare) is { EffectType: ItemEffectType.PowerBoost } item ? item.EffectValue : 0;

    private ItemMasterResponse? ItemOf(QuestFare fare) => Array.Find(tables.Master.ItemMasterResponses, item => item.ItemId == fare.BoostItemId);

    private static bool IsHardest(BattleQuest quest) => quest.Terms.EventQuestDifficulty == EventQuestDifficulty.Ultimate;

    private (int Free, int OnHardest) UsedToday(Player player) =>
        player.Section<FareState>() is var state && state.BoostDay >= calendar.Today ? (state.BoostsUsed, state.BoostsOnHardest) : default;

    private void CountBoosts(Player player, QuestFare fare, int count)
    {
        var ((free, onHardest), state) = (UsedToday(player), player.Section<FareState>());
        state.BoostDay = calendar.Today;
        state.BoostsUsed = Math.Max(0, free + (fare.TakesFreeBoost ? count : 0));
        state.BoostsOnHardest = Math.Max(0, onHardest + (fare.IsOnHardest && fare.IsBoosted ? count : 0));
    }

    private int FreeBoostsOf(Player player) => DailyBoosts - UsedToday(player).Free;

    private int BoostsOf(Player player) => FreeBoostsOf(player) + (int)possessions.Count(player, boughtBoost.Category);

    private (QuestApStatus Status, bool IsApFree, bool NeedsTicket, bool TakesTry) DoorOf(Player player, BattleQuest quest)
    {
        if (book.SymbolOf(quest.Entry.GroupId) is not null)
        {
            return (player.ProgressOf(quest.Key) is null ? QuestApStatus.ClosedEventQuest : QuestApStatus.Enough, false, false, false);
        }

        if (monsters.IsMonsterQuest(quest.Key))
        {
            var monster = monsters.OfToday(player);
            return (monster?.Row.Quest != quest.Key ? QuestApStatus.ClosedEventQuest : monster.ClearsLeft > 0 ? QuestApStatus.Enough : QuestApStatus.ReachingCountLimitation, false, false, true);
        }

        var group = Array.Find(events.Of(player), group => group.QuestGroupId == quest.Entry.GroupId);
        var listed = group?.UnlockedQuests.FirstOrDefault(listed => new QuestKey(listed.QuestId, listed.Difficulty) == quest.Key);
        if (group is null || listed is null || !events.IsOpen(group, listed))
        {
            return (QuestApStatus.ClosedEventQuest, false, false, false);
        }

        var status = listed.ChallengableRestCount <= 0 ? QuestApStatus.ReachingCountLimitation : QuestApStatus.Enough;
        return (status, listed.IsApFree, EventOrTicketQuestChecker.IsTicketQuest(group), listed.ChallengableRestCount is not null);
    }

    private bool CanBoost(Player player, BattleQuest quest, QuestFare wish, bool needsTicket)
    {
        if (wish.IsBoosted && IsHardest(quest) && UsedToday(player).OnHardest >= GameRules.DailyBoostsOnHardest)
        {
            return false;
        }

        var takesDropBoost = !needsTicket && !quest.Has(BattleQuestFlags.IgnoreDropBoost) && quest.Terms.UseStamina > 0;
        if (wish.ApBoost is { } boost)
        {
            return takesDropBoost && wish.StartType != QuestStartType.FromFriendJoining && wish.BoostItemId is null && boost is >= 2 and <= GameRules.HighestBoost && BoostsOf(player) > 0;
        }

        return wish.BoostItemId is not { } id || (possessions.Has(player, Reward.Item(id)) && ItemOf(wish) switch
        {
            { EffectType: ItemEffectType.DropBoost } => takesDropBoost,
            { EffectType: ItemEffectType.PowerBoost } item => (item.EffectValue2 & (int)quest.Terms.PowerBoostFlags) != 0,
            _ => false,
        });
    }

    private sealed class FareState
    {
        public QuestFare? Registered { get; set; }

        /// <summary>The groups of events that took no ticket when the player last saw them.</summary>
        public int[] ShownFree { get; set; } = [];

        public DateOnly BoostDay { get; set; }

        public int BoostsUsed { get; set; }

        public int BoostsOnHardest { get; set; }
    }
}

/// <summary>How a player wishes to enter a battle, and once it is quoted, what that costs.</summary>
internal sealed record QuestFare(QuestKey Quest, uint HostUid, QuestStartType StartType, int? ApBoost = null, int? BoostItemId = null)
{
    /// <summary>So many runs cost no stamina, thanks to the company in a room.</summary>
    public int SparedRuns { get; init; }

    public bool SparesTickets { get; init; }

    public int Ap { get; init; }

    public Reward[] Tickets { get; init; } = [];

    /// <summary>One, when the day's free ones are used up.</summary>
    public Reward[] BoughtBoosts { get; init; } = [];

    /// <summary>The hardest event quests take only a few boosts a day.</summary>
    public bool IsOnHardest { get; init; }

    /// <summary>A victory takes one of the day's few tries.</summary>
    public bool TakesTry { get; init; }

    public bool IsScarce => TakesTry || Tickets.Length > 0;

    public bool IsBoosted => ApBoost is not null || BoostItemId is not null;

    public bool TakesFreeBoost => ApBoost is not null && BoughtBoosts.Length == 0;

    /// <summary>All that it takes out of the player's boxes.</summary>
    public IEnumerable<Reward> Things => BoostItemId is { } id ? [.. Tickets, .. BoughtBoosts, Reward.Item(id)] : [.. Tickets, .. BoughtBoosts];
}
