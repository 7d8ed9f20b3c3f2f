using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>An accessory as an item of a list, with all that the list's screen marks on it. Where it is worn is noted once, when the item is made.</summary>
public sealed class AccessoryThumbnail : DisposableLogicBase, ISortableAccessory
{
    /// <param name="deckParam">The deck that the player is editing.</param>
    public AccessoryThumbnail(Accessory accessory, DeckParam? deckParam = null)
    {
        (Accessory, DeckParameter) = (new(accessory), deckParam);
        IsEquipedInAllDeck.Value = accessory.IsEquipDeck;
        IsAvatarSetting.Value = accessory.IsAvatarSetting;
        if (deckParam is not null)
        {
            var deck = ApplicationContext.Current.User.DeckManager.GetDeck(deckParam.RoleType, deckParam.DeckId);
            IsEquipedInDeck = new(deck.DeckAccessories.Any(slot => slot.UserAccessoryId == accessory.UserAccessoryId));
        }
    }

    /// <summary>The item that takes the accessory out of its slot.</summary>
    public AccessoryThumbnail(Accessory accessory, bool isShowContent) => (Accessory, IsShowContent, IsRemoveButton.Value) = (new(accessory), isShowContent, true);

    public ReactiveProperty<Accessory> Accessory { get; }

    /// <summary>Greyed, as of no use on this screen.</summary>
    public ReactiveProperty<bool> IsFiltered { get; } = new(false);

    /// <summary>Says why it is greyed.</summary>
    public ReactiveProperty<string> FilterText { get; } = new("");

    /// <summary>Its place in the selection, from 1; 0 while it isn't selected.</summary>
    public ReactiveProperty<int> SelectedNum { get; } = new(0);

    /// <summary>Whether the selection is full.</summary>
    public ReactiveProperty<bool> IsMaxSelectGrayout { get; } = new(false);

    public ReactiveProperty<bool> IsFocused { get; } = new(false);

    public DeckParam? DeckParameter { get; }

    /// <summary>Whether any deck wears it.</summary>
    public ReactiveProperty<bool> IsEquipedInAllDeck { get; } = new(false);

    /// <summary>Whether the deck being edited wears it; none without such a deck.</summary>
    public ReactiveProperty<bool>? IsEquipedInDeck { get; }

    public ReactiveProperty<bool> IsAvatarSetting { get; } = new(false);

    public ReactiveProperty<bool> IsRemoveButton { get; } = new(false);

    public ReactiveProperty<MixConditionIconType> MixCondition { get; } = new(MixConditionIconType.None);

    public Func<AccessoryThumbnail, IObservable<Unit>>? OnClickEvent { get; set; }

    public Func<AccessoryThumbnail, IObservable<Unit>>? LongTapEvent { get; set; }

    public bool IsShowContent { get; } = true;

    public bool IsGrayoutOnLocked { get; set; }

    /// <summary>Whether a greyed tile says why the market doesn't take it.</summary>
    public bool IsShowBazaarCondition { get; set; }

    public bool UseDefaultTapSound { get; set; } = true;

    /// <summary>Whether it can be picked although the selection is full, in place of the one before.</summary>
    public bool CanReplacePick { get; set; }

    /// <summary>Whether only the player's total luck keeps it from the slot.</summary>
    public bool IsLimitedTotalLuck { get; private set; }

    public long UserAccessoryId => Accessory.Value.UserAccessoryId;

    public bool IsLocked => LockedDateTime is not null;

    public int[] BaseEffectSupportSkillGroupIds => Master.SupportSkillGroupIds;

    public AccessoryMaster Master => Accessory.Value.Master;

    public DateTime GetDateTime => Accessory.Value.GetDateTime;

    public DateTime? LockedDateTime => Accessory.Value.LockedDateTime.Value;

    public int Luck => Accessory.Value.Luck;

    bool ISortableAccessory.IsFiltered => IsFiltered.Value;

    bool ISortableAccessory.IsRemoveButton => IsRemoveButton.Value;

    bool ISortableAccessory.IsEquipedInDeck => IsEquipedInDeck?.Value ?? false;

    public static AccessoryThumbnail[] GetThumbnails() =>
        [.. ApplicationContext.Current.User.AccessoryList.All.Select(static accessory => new AccessoryThumbnail(accessory))];

    public static AccessoryThumbnail[] GetSorted(AccessoryThumbnail[] thums, AccessorySortType sortType) => [.. thums.GetSorted(sortType)];

    public static AccessoryThumbnail[] GetSortedWithFashionable(AccessoryThumbnail[] thums, AccessorySortType sortType) => [.. thums.GetSortedWithFashionable(sortType)];

    public static AccessoryThumbnail[] GetSortedWithLock(AccessoryThumbnail[] thums, AccessorySortType sortType) => [.. thums.GetSortedWithLock(sortType)];

    public static AccessoryThumbnail[] GetSortedForDeckSelect(AccessoryThumbnail[] thums, AccessorySortType sortType) => [.. thums.GetSortedForDeckSelect(sortType)];

    /// <summary>Those that the setting and the tab let through. The item that removes always stays.</summary>
    public static AccessoryThumbnail[] GetWithoutHidden(AccessoryThumbnail[] thums, AccessorySortSettingResult setting, AccessoryCategory filterCategory) =>
        Array.FindAll(thums, thum => thum.IsRemoveButton.Value || (!thum.IsViewLockFilter(setting.LockOnly) && setting.Lets(thum.Master, filterCategory)));

    /// <summary>Greys those that can't be the base of a mix with the others as material.</summary>
    public static void SetFilterWithCanMix(AccessoryThumbnail[] thums)
    {
        var byRecipe = thums.ToLookup(static thum => thum.Master.RecipeId);
        foreach (var thum in thums)
        {
            thum.IsFiltered.Value = !thum.CanMix(byRecipe[thum.Master.RecipeId]);
        }
    }

    public static void SetFilterWithCanDeal(AccessoryThumbnail[] thums) => Array.ForEach(thums, static thum => thum.IsFiltered.Value = !thum.Accessory.Value.CanDeal);

    /// <summary>Greys those that can't go into the slot, and says why.</summary>
    public static void SetFilterForDeckSelect(IEnumerable<AccessoryThumbnail> thums, int[] equipedRecipeIds, DeckAccessory deckAccessory, RoleType roleType, int jobId)
    {
        var totalLuck = ApplicationContext.Current.User.AccessoryList.CurrentTotalLuck;
        foreach (var thum in thums)
        {
            var accessory = thum.Accessory.Value;
            var isSameRecipe = equipedRecipeIds.Contains(accessory.RecipeId);
            thum.IsFiltered.Value = isSameRecipe || !deckAccessory.IsFitCategory(accessory.AccessoryCategory) || !accessory.CanEquipByConditionMaster(roleType, jobId, totalLuck);
            if (thum.IsFiltered.Value)
            {
                thum.FilterText.Value = thum.GetEquipConditionText(deckAccessory, isSameRecipe, totalLuck);
            }
        }
    }

    /// <summary>Whether it can be the base of a mix with the others of the list as material. Its tile then says how things stand.</summary>
    public bool CanMix(IEnumerable<AccessoryThumbnail> thums)
    {
        var copies = thums.Where(other => other.Master.RecipeId == Master.RecipeId && other.UserAccessoryId != UserAccessoryId);
        MixCondition.Value = Accessory.Value.MixType switch
        {
            _ when !copies.Any() => MixConditionIconType.MaterialShortage,
            AccessoryMixType.Mix => MixConditionIconType.None,
            AccessoryMixType.LimitBroken => MixConditionIconType.FullMax,
            _ => copies.Any(static copy => copy.Master.Quality == AccessoryQuality.SHQ) ? MixConditionIconType.CanLimitBreak : MixConditionIconType.MaterialShortage,
        };
        return MixCondition.Value is MixConditionIconType.None or MixConditionIconType.CanLimitBreak;
    }

    public string GetEquipConditionText(DeckAccessory deckAccessory, bool isEquipedSameRecipeId, int totalLuck)
    {
        var reason = IsEquipedInDeck is { Value: true } ? ""
            : !deckAccessory.IsFitCategory(Master.AccessoryCategory) ? "部位限制"
            : isEquipedSameRecipeId ? "同種類限制"
            : Master.AccessoryEquipConditions.Any(static condition => condition.ConditionCategory == AccessoryEquipConditionCategory.RoleRestriction) ? "職責\n限制"
            : null;
        IsLimitedTotalLuck = reason is null && totalLuck < Master.RequireTotalLuck;
        return reason ?? (IsLimitedTotalLuck ? $"必要\n總幸運值\n{Master.RequireTotalLuck}" : "");
    }

    /// <param name="thums">Those that the player can turn to from there.</param>
    public IObservable<Unit> OpenAccessoryDetailAsync(AccessoryThumbnail[]? thums) =>
        NavigationService.Current.NavigateAsync(new AccessoryDetailSceneArgs(Accessory.Value, AccessoryDetailType.Normal, thums), keepCurrentScene: true);

    /// <summary>If a deck wears it, asks whether to take it out of all decks.</summary>
    public IObservable<Unit> RemoveAccessoryByAllDeckConfirmAndExecute()
    {
        if (!IsEquipedInAllDeck.Value)
        {
            return Observable.ReturnUnit();
        }

        var question = new ImportantlyExecutePopupSceneArgs("裝備中的飾品", "裝備此飾品的\n牌組已存在\n\n要從裝備中解除嗎？", "解除裝備", RemoveAccessoryByAllDeck);
        return NavigationService.Current.PopupAsync<bool>(question).SelectMany(static isRemoved => isRemoved
            ? NavigationService.Current.ShowMessagePopUpAsync("裝備解除", "已從所有的牌組\n解除裝備此飾品").ToUnit()
            : Observable.ReturnUnit());
    }

    public IObservable<Unit> RemoveAccessoryByAllDeck() => new SolvaneClient().Deck.RemoveAccessoryByAllDeckAsync(UserAccessoryId).Select(decks =>
    {
        IsEquipedInAllDeck.Value = false;
        Array.ForEach(decks, ApplicationContext.Current.User.DeckManager.UpdateDeckByResponse);
        return Unit.Default;
    });

    /// <summary>Names one of the player's decks.</summary>
    public sealed record DeckParam(RoleType RoleType, int DeckId);
}
