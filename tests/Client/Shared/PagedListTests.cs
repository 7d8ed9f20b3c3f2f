using Client.Tests.Data;
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.Gacha;
using Solvane.Share.Responses.Shop;
using Talmet.Quorin.Scene;

namespace Client.Tests.Shared;

/// <summary>A page that doesn't come leaves the way to the others.</summary>
public sealed class PagedListTests : HubSceneTest
{
    private const int PageCount = 4;

    [Fact]
    public void Packs() => LosePage<PaymentPackListScene, PaymentPackInfoTopResponse>(
        new PaymentPackListSceneArgs(),
        "GetPaymentPackPage",
        new() { PaymentPackInfoResponses = [], CurrentPageTargetShopTypeIds = [], TotalPageCount = PageCount },
        static scene => scene.PageView);

    [Fact]
    public void Summons() => LosePage<GachaHistoryScene, GachaHistoryListResponse>(
        new GachaHistorySceneArgs(),
        "GetGachaHistories",
        new() { Histories = [], Length = 20 * PageCount },
        static scene => scene.Pager);

    [Fact]
    public void Former_friends() => LosePage<FriendHistoryScene, FriendHistoryResponse>(
        new FriendHistorySceneArgs(),
        "GetFriendHistory",
        new() { OldFriends = [], TotalPageCount = PageCount },
        static scene => scene.PageViewPresenter);

    private void LosePage<TScene, TReply>(SceneArgsBase args, string call, TReply page, Func<TScene, PageNumberPresenter> pagerOf)
        where TScene : class
    {
        Server.Answer(call, page);
        Begin();
        Finish(Service.NavigateAsync(args));
        var pager = pagerOf((TScene)(object)Service.CurrentScene.Value!);
        Server.Answer(call, static () => Task.FromException<TReply>(new IOException("the line is dead")));
        Finish(pager.JumpPage(2));
        Play(0.5f);

        var isAsked = false;
        Server.Answer(call, () =>
        {
            isAsked = true;
            return Task.FromResult(page);
        });
        Finish(pager.JumpPage(3));
        Play(0.5f);
        Assert.True(isAsked);
    }
}
