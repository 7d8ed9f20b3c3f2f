using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

public sealed class CouponListSceneArgs() : SceneArgsBase(SceneNames.CouponList);

/// <summary>The player's coupons, each of which pays for an accessory that is worn in one place.</summary>
public sealed class CouponListScene : BazaarListSceneBase
{
    private ISolvaneObject[] coupons = [];

    protected override SceneArgsBase WayOut => new BazaarBuyTopSceneArgs();

    public static AccessoryCategory ItemObjectIdToAccessoryCategory(int itemId) => itemId switch
    {
        20020 => AccessoryCategory.FaceEar,
        20030 => AccessoryCategory.Neck,
        20040 => AccessoryCategory.Body,
        20050 => AccessoryCategory.Back,
        20060 => AccessoryCategory.Hand,
        _ => AccessoryCategory.Head,
    };

    protected override IObservable<Unit> LoadListAsync() =>
        Coupons.FetchAsync().Do(held => coupons = Array.ConvertAll(held, SolvaneObjectBase.Create)).ToUnit();

    protected override void ShowList(bool keepsPlace = false) => Board.ShowRows(
        coupons.Select(static coupon =>
            new BazaarRow(coupon, coupon.Name) { Price = $"x{coupon.Num}", Footnote = coupon.Description, OnClickEvent = () => Use(ItemObjectIdToAccessoryCategory(coupon.ObjectId)) }),
        "目前沒有兌換券", keepsPlace: keepsPlace);

    private static IObservable<Unit> Use(AccessoryCategory category) => new SolvaneClient().Coupon.SearchBuyableAccessoryRecipesAsync(category)
        .SelectMany(reply => OpenAsync(new BazaarBuyAccessorySearchSelectSceneArgs(reply.BuyableAccessoryRecipeIds, recipeId => Search(category, recipeId))));

    private static IObservable<Unit> Search(AccessoryCategory category, int recipeId)
    {
        ApplicationContext.Current.BazaarContextSearchParam.SetBazaarAccessorySearchParam(recipeId, [], category, rank: null, quality: null, filterSupportSkillTypeId: null, amount: 0);
        return new SolvaneClient().Coupon.SearchAccessoryFromUserBazaarAsync(category, recipeId).Select(static reply => BazaarAccessory.ListOf(reply, isCouponTarget: true))
            .SelectMany(found => OpenAsync(found.Length == 0
                ? new CouponAccessoryNotFoundSceneArgs()
                : new BazaarBuyAccessoryItemListSceneArgs(found, new(category), isBuyFromCoupon: true)));
    }
}

public sealed class CouponAccessoryNotFoundSceneArgs() : PopupSceneArgsBase(SceneNames.CouponAccessoryNotFound);

public sealed class CouponAccessoryNotFoundScene : BazaarPopupSceneBase<CouponAccessoryNotFoundSceneArgs>
{
    protected override void Fill(CouponAccessoryNotFoundSceneArgs args) => Begin(new(Term.Bazaar.BazaarLinkNothingTitle.GetTerm(), Term.Bazaar.BazaarLinkNothingContent.GetTerm(), Ok()));
}
