/*
 * Stands for one recipe in the accessory book and decides whether it is listed, which of its
 * rewards wait and how they are received. The recipe and its accessories come from the master
 * caches, the player's records from the user's book cache. RefreshReward joins the two into
 * Rewards, from which RemainingRewardNum and IsMaster are counted, so these two are only as fresh
 * as the last refresh. HasAccessory reads the user's cache directly instead.
 */
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Book.Scenes;
using Solvane.Quorin.Areas.Book.Scripts.AccessoryBookSortSetting;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Data.Book;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Book.Scripts.AccessoryBook;

/// <summary>A recipe in the book: whether the player has had what it makes, and which qualities they have crafted.</summary>
public sealed class AccessoryBookUnit : DisposableLogicBase
{
    private readonly AccessoryRecipeMaster recipe;

    public AccessoryBookUnit(int recipeId)
    {
        (recipe, Master) = (AccessoryRecipeMasterCache.ByRecipeId[recipeId], AccessoryMasterCache.ByRecipeId[recipeId].First());
        // Has to follow the assignment above, because RecipeId is read from the recipe field.
        RefreshReward();
    }

    /// <summary>The first of the recipe's accessories.</summary>
    public AccessoryMaster Master { get; }

    public int RecipeId => recipe.RecipeId;

    /// <summary>One for each quality.</summary>
    public ReactiveProperty<AccessoryBookReward[]> Rewards { get; } = new([]);

    /// <summary>Crafted or not.</summary>
    public bool HasAccessory => Cache.ByRecipeId.ContainsKey(RecipeId);

    public int RemainingRewardNum => Rewards.Value.Count(static reward => reward is { IsClear: true, IsReceiveReward: false });

    /// <summary>
    /// An empty array would count as mastered, but the constructor has already taken the recipe's
    /// first accessory, so there is at least one reward to test.
    /// </summary>
    public bool IsMaster => Array.TrueForAll(Rewards.Value, static reward => reward.IsClear);

    private static UserAccessoryBookCache Cache => ApplicationContext.Current.User.UserAccessoryBook;

    public bool IsRelease() => recipe.ReleaseDateTime <= SystemClock.Now;

    /// <summary>
    /// All conditions must hold. Recipes of CraftCategory.Initial have no category choice of their
    /// own and pass while at least one other category is chosen. The flag filters test one bit: for
    /// an owned recipe HasItem, 1, is looked for, so a filter of 3 or 1 lets it through and 2 does
    /// not.
    /// </summary>
    public bool IsViewBook(AccessoryBookSortSettingResult filter, AccessoryCategory category) => IsRelease()
        && (recipe.AccessoryBookViewType == AccessoryBookViewType.Unrestricted || HasAccessory)
        && (recipe.CraftCategory == CraftCategory.Initial ? filter.CraftCategories.Length > 0 : filter.CraftCategories.Contains(recipe.CraftCategory))
        && filter.HasItemFilterType.HasFlag(HasAccessory ? HasItemFilterType.HasItem : HasItemFilterType.HasNotItem)
        && filter.ReceiveBookRewardType.HasFlag(IsMaster ? ReceiveBookRewardType.Acquired : ReceiveBookRewardType.Unacquired)
        && filter.Lets(Master, category);

    /// <summary>
    /// Pairs each accessory of the recipe with the player's first self-crafted record of it, or
    /// with null. A record that isn't self-crafted makes HasAccessory true but is not passed to the
    /// reward. The array is replaced as a whole, since subscribers of the property are told of a
    /// new value and not of changes inside the array.
    /// </summary>
    public void RefreshReward()
    {
        var records = Cache.ByRecipeId.GetValueOrDefault(RecipeId) ?? [];
        Rewards.Value =
        [
            .. AccessoryMasterCache.ByRecipeId[RecipeId]
                .Select(master => new AccessoryBookReward(master, records.FirstOrDefault(record => record.IsSelfCraft && record.AccessoryId == master.AccessoryId))),
        ];
    }

    /// <summary>Opens the entry, and hands over the rewards that wait in it.</summary>
    public IObservable<Unit> NavigateDetail(AccessoryBook book) => NavigationService.Current
        .NavigateAsync(new AccessoryCommonInfoPopupSceneArgs(RecipeId, AccessoryCommonInfoViewType.Book, isGrayoutIcon: !HasAccessory, accessoryBook: book), keepCurrentScene: true)
        .SelectMany(_ => ReceiveReward());

    /// <summary>
    /// With nothing waiting, no request is sent.
    /// </summary>
    public IObservable<Unit> ReceiveReward() => RemainingRewardNum == 0 ? Observable.ReturnUnit() : Cache.ReceiveReward(RecipeId).SelectMany(records =>
    {
        // The rewards are rebuilt before the popup opens, so the entry behind it is already up to
        // date; if no records come back, there is no popup.
        RefreshReward();
        return records.Length == 0
            ? Observable.ReturnUnit()
            : AccessoryBookRewardDetailSceneArgs.CreateAsync(RecipeId, [.. records.Select(static record => record.AccessoryId)]).SelectMany(NavigationService.Current.ShowPopupAsync);
    });
}
