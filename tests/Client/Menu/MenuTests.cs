using Client.Tests.Data;
using Client.Tests.Navigation;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Enums;
using Solvane.Quorin.Data;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Menu;
using Solvane.Share.Responses.User;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.Menu;

public sealed class MenuTests : GameSceneTest
{
    private readonly FakeServer server = new();

    /// <summary>The tables are read before the tests have a content folder of their own.</summary>
    static MenuTests() => LoadedGame.RegisterMaster();

    public MenuTests()
    {
        var player = SampleGame.User;
        ApplicationContext.Current.Tutorial = new(player.UserTutorialResponse);
        ApplicationContext.Current.User.Initial(player);
        ApplicationContext.Current.NewsUnreadCount.Value = 0;
        server.Answer("GetCurrentFooterBadgeStatuses", new FooterBadgeStatusResponse { MasterDataHashCode = MiscInitialCache.Instance!.Hash });
        server.Answer("GetPagedUserGifts", new GiftPagedListResponse { PagedUserGifts = [] });
        server.Answer("GetCurrentStatus", new MenuResponse { GiftCount = 3, VRTheaterDeeplink = new() });
        Begin();
    }

    [Fact]
    public void Badges_tell_where_something_waits()
    {
        var ways = Open().MenuPopupPresenter;
        Assert.Equal(
            (Visibility.Visible, "3", Visibility.Hidden, Visibility.Hidden, Visibility.Collapsed),
            (ways.GiftBadge.Visibility.Value, ways.GiftCount.Text, ways.BookBadge.Visibility.Value, ways.NewsBadge.Visibility.Value, ways.DeViruveButtonPanel.Visibility.Value));
    }

    [Fact]
    public void The_first_of_two_quick_taps_counts()
    {
        var ways = Open().MenuPopupPresenter;
        ways.GiftButton.OnClick.Invoke();
        ways.HelpButton.OnClick.Invoke();
        StepUntil(static () => Service.CurrentScene.Value is GiftBoxScene);
        Play(1);
        Assert.IsType<GiftBoxScene>(Service.CurrentScene.Value);
    }

    [Theory]
    [InlineData(MainTutorialStatus.FirstGacha, false)]
    [InlineData(MainTutorialStatus.End, true)]
    public void There_is_a_way_home_once_the_tutorial_is_over(MainTutorialStatus status, bool canLeave)
    {
        ApplicationContext.Current.Tutorial!.MainTutorialStatus = status;
        Assert.Equal(canLeave, Open().CanGlobalBack);
    }

    private static MenuScene Open()
    {
        Finish(Service.NavigateAsync(new MenuSceneArgs()));
        Play(0.5f);
        return (MenuScene)Service.CurrentScene.Value!;
    }
}
