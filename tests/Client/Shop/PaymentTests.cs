using Client.Tests.Data;
using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Quorin.Core;
using Solvane.Share.Enums;

namespace Client.Tests.Shop;

public sealed class PaymentTests : HubSceneTest
{
    [Fact]
    public void A_receipt_is_kept_whole_and_a_damaged_one_set_aside()
    {
        var item = new PlatformStoreItem("jewels", "25", "", 29.99m, "NT$29.99");
        var option = new SolvanePurchaseOption(AgeRange.Between16And19, 3);
        ReceiptStore.SaveReceipt(new(item, "first", "sign"), option);
        ReceiptStore.SaveReceipt(new(item, "second", "sign"), option);
        Assert.Equal(new(item, "second", "sign") { UserOption = option }, ReceiptStore.LoadReceipt());

        File.WriteAllBytes(ReceiptStore.ReceiptStoreFilePath, File.ReadAllBytes(ReceiptStore.ReceiptStoreFilePath)[..17]);
        Assert.Null(ReceiptStore.LoadReceipt());
        Assert.False(ReceiptStore.ExistsReceipt());
    }

    [Theory]
    [InlineData(AgeRange.Under16, 4999, 1)]
    [InlineData(AgeRange.Under16, 6000, 0)]
    [InlineData(AgeRange.Between16And19, 5000, 15000)]
    [InlineData(AgeRange.Over20, 90000, null)]
    public void What_the_young_may_spend_is_less_by_what_they_have_spent(AgeRange age, int spent, int? rest)
    {
        var record = SampleGame.User.UserResponse;
        (record.LastMonthlyTotalPayment, record.LastPaymentDate) = (spent, Talmet.Core.SystemClock.Now);
        ApplicationContext.Current.User.UserStatusInfo.UpdateByResponse(record);

        Assert.Equal(rest, PaymentShop.GetCurrentMonthlyUsablePayment(age));
    }
}
