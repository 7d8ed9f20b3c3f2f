using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Quorin.Areas.User.Scripts;

namespace Solvane.Quorin.Features.SolvaneObject;

/// <summary>What players collect and pay with. Its category has its name, its unit and its description.</summary>
/// <param name="Category">What it is among possessions.</param>
/// <param name="Icon">Its picture.</param>
/// <param name="Held">How much of it the player has.</param>
public sealed record Currency(ObjectCategory Category, string Icon, Func<UserModel, long> Held)
{
    private static readonly Currency[] all =
    [
        new(ObjectCategory.Jewel, "Gem", static user => user.UserJewel.TotalJewel.Value)
        {
            HasCountOnIcon = true,
            GetMore = static () => PaymentShop.ShowSelectAgePopupForJewelShopAsync(),
            Shop = new(null, Term.SceneTitle.ShopGem, Term.Shop.NeedJewel, Term.Shop.WarningLackOfJewel),
        },
        new(ObjectCategory.PaidJewel, "Gem", static user => user.UserJewel.PayJewel.Value)
        {
            HasCountOnIcon = true,
            GetMore = static () => PaymentShop.ShowSelectAgePopupForJewelShopAsync(),
            Shop = new(DefaultShopIds.AvatarShop, Term.SceneTitle.ShopAvatar, Term.Shop.NeedPayJewel, Term.Shop.WarningLackOfPayJewel),
        },
        new(ObjectCategory.Gil, "Coins", static user => user.UserStatusInfo.Gil.Value)
        {
            Shop = new(
                DefaultShopIds.GilShop, Term.SceneTitle.ShopGil, Term.Shop.NeedGil, Term.Shop.WarningLackOfMoney,
                ShopItemTabCategory.Sale, ShopItemTabCategory.Item, ShopItemTabCategory.AccessoryMaterial),
        },
        new(ObjectCategory.RareMedal, "MedalGold", static user => user.UserStatusInfo.Medal.Value)
        {
            HasCountOnIcon = true,
            Shop = new(
                DefaultShopIds.MedalShop, Term.SceneTitle.ShopMedal, Term.Shop.NeedMedal, Term.Shop.WarningLackOfMedal,
                ShopItemTabCategory.Sale, ShopItemTabCategory.Item, ShopItemTabCategory.Character),
        },
        new(ObjectCategory.FriendPoint, "Heart", static user => user.UserStatusInfo.FriendPoint.Value),
        new(ObjectCategory.GoisuPoint, "Smile", static user => user.UserStatusInfo.GoisuPoint.Value)
        {
            Shop = new(
                DefaultShopIds.GoisuShop, Term.SceneTitle.ShopGoisu, Term.Shop.NeedGoisuPoint, Term.Shop.WarningLackOfGoisuPoint,
                ShopItemTabCategory.Item, ShopItemTabCategory.Character, ShopItemTabCategory.AccessoryMaterial),
        },
        new(ObjectCategory.JobPoint, "Tome", static user => user.UserStatusInfo.JobPoint.Value),
        new(ObjectCategory.StaminaBoostCount, "Bolt", static user => user.ApBoostCount.ApBoostCount),
    ];

    /// <summary>Whether its picture among goods bears the count.</summary>
    public bool HasCountOnIcon { get; init; }

    /// <summary>Leads to where there is more of it; null for what only playing brings.</summary>
    public Func<IObservable<Unit>>? GetMore { get; init; }

    /// <summary>The shop that takes it, if there is one.</summary>
    public CurrencyShop? Shop { get; init; }

    /// <summary>None for what isn't a currency.</summary>
    public static Currency? Of(ObjectCategory category) => Array.Find(all, currency => currency.Category == category);

    /// <inheritdoc cref="Of(ObjectCategory)"/>
    public static Currency? Of(ShopPaymentType type) => Enum.IsDefined(type) ? Of(type.ToObjectCategory()) : null;

    /// <summary>What a shop takes.</summary>
    public static Currency? Of(DefaultShopIds shop) => Array.Find(all, currency => currency.Shop?.Id == shop);
}

/// <summary>What a shop that takes a currency says of it, and the tabs that it has besides the one for everything.</summary>
public sealed record CurrencyShop(DefaultShopIds? Id, Term.SceneTitle Title, Term.Shop Need, Term.Shop Lack, params ShopItemTabCategory[] Tabs);
