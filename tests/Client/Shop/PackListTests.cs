using Client.Tests.Data;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Share.Responses.Shop;

namespace Client.Tests.Shop;

public sealed class PackListTests : HubSceneTest
{
    [Fact]
    public void A_page_that_does_not_come_leaves_the_way_to_the_others()
    {
        Server.Answer("GetPaymentPackPage", Page(3));
        Begin();
        Finish(Service.NavigateAsync(new PaymentPackListSceneArgs()));
        var scene = (PaymentPackListScene)Service.CurrentScene.Value!;
        Server.Answer("GetPaymentPackPage", static () => Task.FromException<PaymentPackInfoTopResponse>(new IOException("the line is dead")));
        Finish(scene.PageView.JumpPage(2));
        Play(0.5f);

        Server.Answer("GetPaymentPackPage", Page(4));
        Finish(scene.PageView.JumpPage(3));
        Play(0.5f);
        Assert.Equal("3/4", scene.PageView.PageText.Text);
    }

    private static PaymentPackInfoTopResponse Page(int count) => new() { PaymentPackInfoResponses = [], CurrentPageTargetShopTypeIds = [], TotalPageCount = count };
}
