using Solvane.Quorin.Areas.Gacha.GachaButton;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Data.Gacha;
using Solvane.Share.Responses.Gacha;
using Solvane.Share.Responses.Shop;

namespace Solvane.Quorin.Areas.Gacha.Scripts.GachaButton.DrawGachaOfPaymentType;

public sealed class GilGacha(GachaOffer offer, GachaResponse response) : DrawGachaOfPaymentTypeBase(offer, response)
{
    protected override Term.Gacha ShortageTerm => Term.Gacha.GilCostShorageMessage;
}

public sealed class MedalGacha(GachaOffer offer, GachaResponse response) : DrawGachaOfPaymentTypeBase(offer, response)
{
    protected override Term.Gacha ShortageTerm => Term.Gacha.MedalCostShorageMessage;
}

/// <summary>Friend points are cheap, so the warning about the rarest is only a remark.</summary>
public sealed class GachaPointGacha(GachaOffer offer, GachaResponse response) : DrawGachaOfPaymentTypeBase(offer, response)
{
    protected override Term.Gacha ShortageTerm => Term.Gacha.GachaPointCostShorageMessage;

    protected override string Remark => IsAllSSRCharacterSkillMax ? Term.Gacha.IsAllSSRCharacterSkillMax.GetTerm() : "";

    public override IObservable<bool> BeforeAlert() => Observable.Return(true);
}

public sealed class JewelGacha(GachaOffer offer, GachaResponse response) : DrawGachaOfPaymentTypeBase(offer, response)
{
    /// <summary>Ten have a better gacha of their own.</summary>
    protected override int MostAtOnce => 9;
}

public sealed class PayJewelGacha(GachaOffer offer, GachaResponse response) : DrawGachaOfPaymentTypeBase(offer, response);

/// <summary>The first draw is a present, and nobody is asked.</summary>
public sealed class TutorialJewelGacha(GachaOffer offer, GachaResponse response) : DrawGachaOfPaymentTypeBase(offer, response)
{
    public override bool IsDrawn => ApplicationContext.Current.Tutorial!.GachaNavigatePattern == TutorialGacha.TutorialGachaNavigatePattern.End;

    public override string PriceText => IsDrawn ? "已抽過" : base.PriceText;

    public override long PassesionCount => 0;

    public override IObservable<GachaConfirmResult> BeforeConfirm() => Observable.Return(new GachaConfirmResult { Result = true });

    public override IObservable<Unit> GachaConfirmAfterNavigation(GachaConfirmResult result) => DrawGacha(result);
}

public sealed class GachaTicketGacha(GachaOffer offer, GachaResponse response) : DrawGachaOfPaymentTypeBase(offer, response)
{
    public override long PassesionCount => TicketId is { } id ? User.UserGachaTickets.GetGachaTicketNum(id) : 0;

    protected override string CurrencyName => GachaTicketMasterCache.ByTicketId.GetValueOrDefault(TicketId ?? 0)?.Name ?? PaymentItemName;

    public override string CreateShortageMessage() => Term.Gacha.GachaTicketCostShorageMessage.GetTermFormat(PaymentItemName, CurrencyName, $"{Cost}", $"{PassesionCount}", Unit);

    public IObservable<ShopResponse[]> GetTicketBuyableShops() => new SolvaneClient().Shop.GetCurrentOpenShopItemsAsync().Select(shops =>
        Array.FindAll(shops, shop => shop.Items.Any(item => item.Object.ObjectCategory == ObjectCategory.GachaTicket && item.Object.ObjectId == TicketId)));

    protected override IObservable<bool> ShowShortageAsync() =>
        GetTicketBuyableShops().SelectMany(shops => AskAsync(CreateShortageMessage(), shops.Length > 0 ? Term.Gacha.Replenish : null));

    /// <summary>Where two shops sell the ticket, the player chooses. The list of an only one opens above the shops' entrance, which takes this screen's place.</summary>
    protected override IObservable<Unit> ReplenishAsync() => GetTicketBuyableShops().SelectMany(shops =>
        shops.Where(static shop => shop.PaymentType is ShopPaymentType.Gil or ShopPaymentType.Medal).DistinctBy(static shop => shop.PaymentType).ToArray() switch
        {
            [] => base.ReplenishAsync(),
            [var only] => Navigation.NavigateAsync(new ShopTopSceneArgs(), SceneStackOperation.None)
                .SelectMany(_ => Navigation.NavigateAsync(new ShopListSceneArgs((DefaultShopIds)only.ShopId))),
            _ => Navigation.NavigateAsync(new ShopTopSceneArgs()),
        });
}
