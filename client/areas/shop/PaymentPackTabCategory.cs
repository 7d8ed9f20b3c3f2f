namespace Solvane.Quorin.Core.Enums;

public enum PaymentPackTabCategory
{
    All,
    LimitedTime,
}

/// <summary>Which offers stand on which tab. All of them stand on the first.</summary>
public static class PaymentPackCategoryExtentions
{
    public static bool IsVisible(this PaymentPackCategory category, PaymentPackTabCategory tab) =>
        tab == PaymentPackTabCategory.All || category == tab.GetPaymentPackCategoryButAll();
}

public static class PaymentPackTabCategoryExtensions
{
    /// <summary>None for the first tab.</summary>
    public static PaymentPackCategory? GetPaymentPackCategoryButAll(this PaymentPackTabCategory tab) =>
        tab == PaymentPackTabCategory.LimitedTime ? PaymentPackCategory.LimitedTime : null;
}
