using System.Collections;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Gacha.Scripts.GachaButton.DrawGachaOfPaymentType;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Scripts.GachaButton;

/// <summary>The way to draw one gacha.</summary>
public abstract class GachaButtonBase(GachaOffer offer, GachaResponse response)
{
    public DrawGachaOfPaymentTypeBase DrawGachaOfPaymentType { get; } = DrawGachaOfPaymentTypeBase.Create(offer, response);

    /// <summary>The look for the next draw.</summary>
    public IObservable<GachaButtonMasterResonse> CurrentButtonMaster =>
        offer.UserInfo.DrawCountByGachaId.Select(_ => DrawGachaOfPaymentType.CurrentSpecialPrice?.GachaButton ?? response.DefaultGachaButton);

    /// <summary>Tells the price or what the player has to pay with, as the look says.</summary>
    public string GetNumText(GachaButtonMasterResonse look) =>
        Describe(look.ShowItemCount == ShowItemCount.Cost ? DrawGachaOfPaymentType.Cost : DrawGachaOfPaymentType.PassesionCount);

    public IObservable<Unit> DrawGacha() => DrawGachaOfPaymentType.DrawGacha().WithHubClosed();

    protected abstract string Describe(long num);
}

public sealed class GachaSmallButton(GachaOffer offer, GachaResponse response) : GachaButtonBase(offer, response)
{
    protected override string Describe(long num) => $"{DrawGachaOfPaymentType.PaymentItemName}：<color=red>{num}</color>";
}

public sealed class GachaLargeButton(GachaOffer offer, GachaResponse response) : GachaButtonBase(offer, response)
{
    protected override string Describe(long num) => Term.Gacha.ItemCountFormat.GetTermFormat(num);
}

/// <summary>The buttons of a selection.</summary>
public sealed class GachaButtons(GachaOffer offer) : IEnumerable<GachaButtonBase>
{
    public GachaSmallButton[] SmallButtons { get; } = [.. OfSize(offer, ButtonSizeType.Small).Select(gacha => new GachaSmallButton(offer, gacha))];

    public GachaLargeButton[] LargeButtons { get; } = [.. OfSize(offer, ButtonSizeType.Large).Select(gacha => new GachaLargeButton(offer, gacha))];

    /// <summary>A gacha for tickets is offered only to those who have one.</summary>
    public static bool IsAvailable(GachaResponse gacha) =>
        gacha.PaymentType != ShopPaymentType.GachaTicket || ApplicationContext.Current.User.UserGachaTickets.GetGachaTicketNum(gacha.TicketId ?? 0) != 0;

    public IEnumerator<GachaButtonBase> GetEnumerator() => SmallButtons.Concat<GachaButtonBase>(LargeButtons).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private static IEnumerable<GachaResponse> OfSize(GachaOffer offer, ButtonSizeType size) =>
        offer.Selection.GachaResponses.Where(gacha => gacha.DefaultGachaButton.ButtonSizeType == size && IsAvailable(gacha));
}
