using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Audio;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.Shared;

public sealed class SmallWidgetTests : WidgetTest
{
    [Fact]
    public void A_message_rises_stays_and_goes_and_the_next_takes_its_place()
    {
        var message = Add<FloatingMessagePresenter>(
            "<Panel with='FloatingMessagePresenter' RootElement='#root' MessageText='#text'><Panel name='root' Visibility='Hidden' Height='40'><TextElement name='text'/></Panel></Panel>");
        var (root, end) = (message.RootElement, message.RootElement.Transform.LocalPosition.Y + 20);
        message.Show("太早了");
        message.Initialize(new(), SceneShared);

        message.Show("湯滾了！");
        Steps(2, 0.031f);
        Assert.Equal((Visibility.Visible, "湯滾了！"), (root.Visibility.Value, message.MessageText.Text));
        Assert.InRange(root.Transform.LocalPosition.Y, end - 19, end - 1);
        Steps(20, 0.031f);
        Assert.Equal((end, 1f), (root.Transform.LocalPosition.Y, Alpha()));

        message.Show(null);
        Steps(34, 0.031f);
        Assert.Equal((Visibility.Visible, "湯滾了！"), (root.Visibility.Value, message.MessageText.Text));
        Steps(2, 0.031f);
        Assert.Equal(Visibility.Hidden, root.Visibility.Value);

        float Alpha() => message.MessageText.GetComponent<CanvasRenderer>()!.Color.A;
    }

    [Theory]
    [InlineData(EasingType.Liner, 0.25f, 0.25f)]
    [InlineData(EasingType.CubicEaseInOut, 0.25f, 0.0625f)]
    [InlineData(EasingType.CubicEaseInOut, 0.75f, 0.9375f)]
    [InlineData(EasingType.ExponentialEaseIn, 0.9f, 0.5f)]
    [InlineData(EasingType.ExponentialEaseOut, 0.1f, 0.5f)]
    public void Effects_choose_how_they_move(EasingType type, float time, float way) => Assert.Equal(way, EasingCalcExtention.Easing(time, type), 5);

    [Theory]
    [InlineData(0, 0.2f)]
    [InlineData(0.5f, 0.5f)]
    [InlineData(1.5f, 0.8f)]
    public void A_friendship_fills_its_scale(float value, float filled)
    {
        var meter = Add<FriendMeterPresenter>("<Image with='FriendMeterPresenter' MeterImage='#Image' FrameImage='#Image'/>");
        meter.SetMeterValue(value);
        Assert.Equal(filled, meter.MeterImage.FillAmount, 5);
    }

    [Fact]
    public void A_button_is_switched_off_with_picture_and_sound()
    {
        var button = Add<ButtonEnabledSwitcher>(
            "<ImageElement name='face' with='ButtonEnabledSwitcher, Button, ButtonSound' ImageElement='#face' EnableSprite='Icons/Eye' DesableSprite='Icons/EyeClosed'/>");
        button.SetEnabled(false);
        Assert.Equal(
            ("EyeClosed", false, false),
            (button.ImageElement!.Sprite!.Name, button.GetComponent<Button>()!.enabled, button.GetComponent<ButtonSound>()!.enabled));
    }
}
