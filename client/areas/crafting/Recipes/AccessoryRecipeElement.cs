using Solvane.Quorin.Areas.Accessory.Scenes;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>A recipe as an item of a list.</summary>
/// <param name="recipeDisplaySwitchType">Shared by all items of a screen.</param>
public sealed class AccessoryRecipeElement(AccessoryRecipe accessoryRecipe, ReactiveProperty<AccessoryRecipeDisplaySwitchType>? recipeDisplaySwitchType = null)
    : DisposableLogicBase
{
    public AccessoryRecipe AccessoryRecipe => accessoryRecipe;

    public ReactiveProperty<AccessoryRecipeDisplaySwitchType> RecipeDisplaySwitchType { get; } = recipeDisplaySwitchType ?? new(AccessoryRecipeDisplaySwitchType.BaseEffect);

    private AccessoryMaster Master => accessoryRecipe.BaseAccessory;

    public static AccessoryRecipeElement[] GetWithoutHidden(AccessoryRecipeElement[] elems, AccessoryRecipeSortSettingResult setting, AccessoryCategory filterCategory) =>
        Array.FindAll(elems, element => setting.Lets(element.Master, filterCategory) && (!setting.CanCraftOnly || element.CanCreate()));

    /// <summary>Favourites always come first.</summary>
    public static AccessoryRecipeElement[] GetSorted(AccessoryRecipeElement[] elems, AccessoryRecipeSortType sortType)
    {
        var sorted = elems.OrderByDescending(static element => element.AccessoryRecipe.IsFavorite);
        sorted = sortType switch
        {
            AccessoryRecipeSortType.Craftable => sorted.ThenByDescending(static element => (element.CanCreate(), element.Master.Rank)),
            AccessoryRecipeSortType.Rarity => sorted.ThenByDescending(static element => element.Master.Rank),
            AccessoryRecipeSortType.NotYetCrafted => sorted.ThenByDescending(static element => element.AccessoryRecipe.IsNew),
            _ => sorted,
        };
        return [.. sortType == AccessoryRecipeSortType.None ? sorted : sorted.ThenBy(static element => element.Master.BookId)];
    }

    public bool CanCreate() => accessoryRecipe.IsEnoughMaterial();

    /// <summary>Leads to the craft. A player who couldn't wear the accessory even with its own luck is warned first.</summary>
    public IObservable<Unit> NavigateConfirm()
    {
        var owned = ApplicationContext.Current.User.AccessoryList;
        var gain = owned.All.Any(piece => piece.RecipeId == accessoryRecipe.RecipeId) ? 0 : AccessoryQuality.CQ.GetDefaultLuckValue();
        var consent = owned.CurrentTotalLuck + gain < Master.RequireTotalLuck
            ? NavigationService.Current.PopupAsync<bool>(new TotalLuckCraftAccessoryConfirmPopupSceneArgs(accessoryRecipe))
            : Observable.Return(true);
        return consent.SelectMany(goesOn => goesOn ? NavigationService.Current.NavigateAsync(new AccessoryRecipeConfirmSceneArgs(accessoryRecipe.RecipeId)) : Observable.ReturnUnit());
    }

    public IObservable<Unit> Explain(AccessoryCommonInfoViewType viewType) =>
        NavigationService.Current.NavigateAsync(new AccessoryCommonInfoPopupSceneArgs(accessoryRecipe.RecipeId, viewType, accessoryRecipe.AccessoryCommonInfo), keepCurrentScene: true);
}
