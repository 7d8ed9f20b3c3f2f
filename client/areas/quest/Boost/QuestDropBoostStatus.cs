using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>How the player multiplies what a battle brings: by more stamina, by an item, or not at all.</summary>
public sealed class QuestDropBoostStatus
{
    private static readonly QuestDropBoostStatus cancelStatus = new(null, null) { IsCancel = true };

    public QuestDropBoostStatus(int? apBoostEffectValue, int? boostItemId) =>
        (ApBoostEffectValue, UseBoostItem) = (apBoostEffectValue, boostItemId is { } id ? ItemObject.GetByIdAndNum(id, 1) : null);

    public static QuestDropBoostStatus None { get; } = new(null, null);

    public int? ApBoostEffectValue { get; }

    public ItemObject? UseBoostItem { get; }

    /// <summary>The player has thought better of setting out.</summary>
    public bool IsCancel { get; private init; }

    public int? BoostItemId => UseBoostItem?.ItemId;

    public int EffectValue => ApBoostEffectValue ?? UseBoostItem?.EffectValue ?? 1;

    /// <summary>All that the player could use today on some quest.</summary>
    public static IEnumerable<ItemObject> HeldItems => ApplicationContext.Current.User.UserItems.GetEnableItems()
        .Select(static held => ItemObject.GetByIdAndNum(held.ItemId, held.Num))
        .Where(static item => item is { EffectType: ItemEffectType.DropBoost or ItemEffectType.PowerBoost, EnableOfDate: true, Num: > 0 });

    public static QuestDropBoostStatus GetCancelStatus() => cancelStatus;

    /// <param name="item">None asks about stamina.</param>
    /// <param name="quest">What is to be fought.</param>
    public static bool CanUseBoostItem(ItemObject? item, IBattleQuestMasterResponse quest) => item?.EffectType switch
    {
        ItemEffectType.PowerBoost => (item.Master.EffectValue2 & (int)quest.PowerBoostFlags) != 0,
        null or ItemEffectType.DropBoost => quest.UseStamina != 0 && !quest.BattleQuestFlags.HasFlag(BattleQuestFlags.IgnoreDropBoost) && !quest.IsOfferedForTickets(),
        _ => false,
    };

    /// <summary>Whether there is anything to choose.</summary>
    public static bool PreCheckNavigateDropBoostSelectPopup(IBattleQuestMasterResponse quest) => FindTab(quest) is not null;

    /// <summary>Lets the player choose. With nothing to offer it gives no boost, and in a lobby says so first.</summary>
    /// <param name="quest">What is to be fought.</param>
    /// <param name="isLobby">The choice is kept for later instead of starting the battle.</param>
    /// <param name="isApFree">One run costs nothing.</param>
    /// <param name="lastStatus">What the player chose before in this room.</param>
    /// <param name="hostsOthers">The player is the host of a room with other people in it, which spares another run.</param>
    public static IObservable<QuestDropBoostStatus> NavigateDropBoostSelectPopup(
        IBattleQuestMasterResponse quest, bool isLobby, bool isApFree, QuestDropBoostStatus? lastStatus = null, bool hostsOthers = false) =>
        FindTab(quest) is { } tab ? NavigationService.Current.PopupAsync<QuestDropBoostStatus>(new QuestBoostSelectPopupSceneArgs(tab, quest, isLobby, isApFree, lastStatus, hostsOthers))
        : isLobby ? NavigationService.Current.TellAsync(Term.Quest.LobbyBoostErrorTitle, Term.Quest.LobbyBoostErrorDetail).Select(static _ => None)
        : Observable.Return(None);

    private static QuestBoostSelectTabCategory? FindTab(IBattleQuestMasterResponse quest) =>
        ApplicationContext.Current.User.ApBoostCount.ApBoostCount > 0 && CanUseBoostItem(null, quest) ? QuestBoostSelectTabCategory.ApBoost
        : HeldItems.Any(item => CanUseBoostItem(item, quest)) ? QuestBoostSelectTabCategory.ItemBoost
        : null;
}
