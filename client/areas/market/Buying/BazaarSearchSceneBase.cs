using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Share.Responses.Bazaar;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

/// <summary>Where a search begins, with what the market recommends today.</summary>
public abstract class BazaarSearchSceneBase : BazaarSceneBase
{
    [Stored]
    public PanelBase RecommendRoot { get; set; } = null!;

    [Stored]
    public BazaarRecommendThumbnailPresenter RecommendPrefab { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Town;

    protected override SceneArgsBase WayOut => new BazaarBuyTopSceneArgs();

    protected BazaarRecommendItemResponse[] Recommended { get; set; } = [];

    protected static IObservable<Unit> OpenAccessories(BazaarAccessory[] found, ReactiveProperty<AccessoryCategory>? category = null) =>
        found.Length == 0 ? TellNothingFound() : OpenAsync(new BazaarBuyAccessoryItemListSceneArgs(found, isFromBuyResult: false, category));

    protected override void Refill(NavigationOptions options) => RecommendRoot.Refill(RecommendPrefab, Recommended, (tile, item) =>
    {
        tile.Initialize(item, SceneShared);
        var (trigger, isAccessory) = (tile.SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>(), item.ObjectCategory == ObjectCategory.Accessory);
        trigger.SubscribeClick(CanUserInput, () => isAccessory
            ? BazaarAccessory.SearchAccessory(item.ObjectId, []).SelectMany(static found => OpenAccessories(found))
            : OpenMaterialAsync(item.ObjectId)).AddTo(tile);
        trigger.SubscribeLongPointerDown(CanUserInput, () => OpenAsync(isAccessory
            ? new AccessoryCommonInfoPopupSceneArgs(item.ObjectId, AccessoryCommonInfoViewType.TypeA)
            : new AccessoryMaterialDetailSceneArgs(item.ObjectId))).AddTo(tile);
    });
}
