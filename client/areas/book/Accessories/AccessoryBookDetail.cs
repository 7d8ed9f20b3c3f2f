using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Book.Scripts.AccessoryBook;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Book.Scripts.AccessoryBookDetail;

/// <summary>One entry of the book with what its recipe needs.</summary>
public sealed class AccessoryBookDetail(AccessoryBookUnit defaultAccessory) : DisposableLogicBase
{
    public ReactiveProperty<AccessoryBookUnit> Accessory { get; } = new(defaultAccessory);

    /// <summary>Its story is only for those who have had it.</summary>
    public bool ViewDesc => Accessory.Value.HasAccessory;

    /// <summary>Each with the count that is needed.</summary>
    public SolvaneObjectBase[] RequireMaterials =>
        [.. AccessoryRecipeRequireMaterialMasterCache.ByRecipeId[Accessory.Value.RecipeId].Select(static row => (SolvaneObjectBase)SolvaneObjectBase.Create(row.RequireAccessoryMaterial))];

    public void Reset(AccessoryBookUnit accessory) => Accessory.Value = accessory;

    public bool GetCanCraft() => Array.TrueForAll(RequireMaterials, static material => material.GetUserHasNum() >= material.Num);

    public IObservable<Unit> NavigateAccessoryRecipeConfirm() => NavigationService.Current.NavigateAsync(new AccessoryRecipeConfirmSceneArgs(Accessory.Value.RecipeId));

    public IObservable<Unit> ReceiveReward() => Accessory.Value.ReceiveReward();
}
