using Solvane.Quorin.Areas.Bazaar.Scripts;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

public sealed class BazaarBuyAccessoryItemListSceneArgs(BazaarAccessory[] bazaarAccessories, bool isFromBuyResult, ReactiveProperty<AccessoryCategory> selectedCategory)
    : SceneArgsBase(SceneNames.BazaarBuyAccessoryItemList)
{
    public BazaarAccessory[] BazaarAccessories => bazaarAccessories;

    public bool IsFromBuyResult => isFromBuyResult;

    public ReactiveProperty<AccessoryCategory> SelectedCategory => selectedCategory;
}
