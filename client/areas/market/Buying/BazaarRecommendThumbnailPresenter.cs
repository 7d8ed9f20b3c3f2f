using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Data.Accessory;
using Solvane.Share.Responses.Bazaar;

namespace Solvane.Quorin.Areas.Bazaar.Presenters;

public sealed class BazaarRecommendThumbnailPresenter : SolvanePresenterBase<BazaarRecommendItemResponse>
{
    [Stored]
    public AccessoryItemPicture Icon { get; set; } = null!;

    [Stored]
    public UIElement OnDiscount { get; set; } = null!;

    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public TextElement Price { get; set; } = null!;

    public override void Initialize(BazaarRecommendItemResponse presenterArgument, SceneSharedParameters sceneSharedParamter)
    {
        var item = presenterArgument;
        var id = item.ObjectCategory == ObjectCategory.Accessory ? AccessoryRecipeMasterCache.ByRecipeId[item.ObjectId].BaseAccessoryId : item.ObjectId;
        var price = $"{BazaarTexts.Money(item.LowestPrice)}{Term.Shared.WaveDash.GetTerm()}";
        Icon.ShowItem(new BazaarGoods(item.ObjectCategory, id, 1, 0).Item, hasCount: false);
        Icon.Quality.ShowInPlace(false);
        OnDiscount.ShowInPlace(item.IsSeleAvailable);
        (Title.Text, Price.Text) = (item.Name, item.IsSeleAvailable ? price.InRed() : price);
    }
}
