using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Bazaar.Scenes;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Bazaar;

namespace Solvane.Quorin.Areas.Bazaar.Presenters;

/// <summary>A tap finds the listings, a long press tells what it is.</summary>
public sealed class BazaarRecommendThumbnailPresenter : SolvanePresenterBase<BazaarRecommendItemResponse>
{
    private const int NameLength = 5;

    [Stored]
    public AccessoryItemPicture Icon { get; set; } = null!;

    [Stored]
    public UIElement OnDiscount { get; set; } = null!;

    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public TextElement Price { get; set; } = null!;

    public override void Initialize(BazaarRecommendItemResponse presenterArgument, SceneSharedParameters sceneShared)
    {
        var (item, isAccessory) = (presenterArgument, presenterArgument.ObjectCategory == ObjectCategory.Accessory);
        var id = isAccessory ? AccessoryRecipeMasterCache.ByRecipeId[item.ObjectId].BaseAccessoryId : item.ObjectId;
        var price = $"{item.LowestPrice:#,0}";
        Icon.ShowItem(new BazaarGoods(item.ObjectCategory, id, 1, 0).Item, hasCount: false, hasQuality: false);
        OnDiscount.ShowInPlace(item is { IsSeleAvailable: true, LowestPrice: > 0 });
        Title.Text = item.Name.ToTruncatedText(NameLength);
        Price.Text = item.LowestPrice == 0 ? "" : $"{(item.IsSeleAvailable ? price.InRed() : price)}{Term.Shared.AbbrNameMoney.GetTerm()}{Term.Shared.WaveDash.GetTerm()}";

        var trigger = SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>();
        trigger.SubscribeClick(sceneShared.CanUserInput, () => isAccessory
            ? BazaarSceneBase.OpenAccessoryAsync(item.ObjectId)
            : BazaarSceneBase.OpenMaterialAsync(item.ObjectId)).AddTo(LifetimeDisposables);
        trigger.SubscribeLongPointerDown(sceneShared.CanUserInput, () => NavigationService.Current.NavigateAsync(
            isAccessory ? new AccessoryCommonInfoPopupSceneArgs(item.ObjectId, AccessoryCommonInfoViewType.TypeA) : new AccessoryMaterialDetailSceneArgs(item.ObjectId),
            keepCurrentScene: true)).AddTo(LifetimeDisposables);
    }
}
