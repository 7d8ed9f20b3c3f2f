using Client.Tests.Data;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Buttons;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Menu;
using Solvane.Share.Responses.User;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.Menu;

public sealed class MenuTests : HubSceneTest
{
    public MenuTests()
    {
        ApplicationContext.Current.NewsUnreadCount.Value = 0;
        Server.Answer("GetPagedUserGifts", new GiftPagedListResponse { PagedUserGifts = [] });
        Server.Answer("GetCurrentStatus", new MenuResponse { GiftCount = 3, VRTheaterDeeplink = new() });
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

    [Fact]
    public void Holding_a_back_button_leads_back()
    {
        _ = new SceneObject("events", typeof(EventSystem), typeof(StandaloneInputModule));
        Open().MenuPopupPresenter.GiftButton.OnClick.Invoke();
        StepUntil(static () => Service.CurrentScene.Value is GiftBoxScene { CanGlobalBack: true });
        var button = ((GiftBoxScene)Service.CurrentScene.Value!).ViewChangeButton;
        button.AddComponent<BackButtonBehavior>();
        Input.Press(button.RectTransform.GetCenterWorldPosition().WorldToScreenPoint());
        Play(0.4f);
        Assert.IsType<GiftBoxScene>(Service.CurrentScene.Value);
        StepUntil(static () => Service.CurrentScene.Value is not GiftBoxScene);
    }

    [Fact]
    public void Whose_gestures_the_server_refuses_may_leave_them_all_the_same()
    {
        Finish(Service.NavigateAsync(new EmotionSettingSceneArgs()));
        Server.Refuse("UpdatePositionEmotionIdAll");
        Finish(Service.NavigateBackAsync());
        Assert.Equal("Start", Service.CurrentScene.Value!.SceneName);
    }

    private static MenuScene Open()
    {
        Finish(Service.NavigateAsync(new MenuSceneArgs()));
        Play(0.5f);
        return (MenuScene)Service.CurrentScene.Value!;
    }
}
