using System.Globalization;
using Client.Tests.Navigation;
using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Core;
using Solvane.Share.Enums;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.Hub;

public sealed class HeaderTests : HubWidgetTest
{
    private static HeaderPresenter Header => Frame.Header;

    private static CanvasGroup PowerSheet => Frame.TotalPowerChangeAnimation.GetComponentInChildren<CanvasGroup>()!;

    [Fact]
    public void More_money_takes_a_moment_and_pops()
    {
        Player.UserStatusInfo.Gil.Value = 1500;
        Play(0.6f);
        Player.UserStatusInfo.Gil.Value = 1234567;
        Play(0.4f);
        Assert.Equal("1,500", Header.GilText.Text);

        StepUntil(static () => Header.GilText.Scale.Value.X > 1);
        Assert.Equal("1,234,567", Header.GilText.Text);
        Play(0.3f);
        Assert.Equal(Vector2.One, Header.GilText.Scale.Value);
    }

    [Theory]
    [InlineData(1000, "1,000")]
    [InlineData(900, "900")]
    public void Money_that_is_spent_as_soon_as_it_comes_is_not_shown_as_there(long left, string expected)
    {
        Player.UserStatusInfo.Gil.Value = 3_000_000_000;
        Player.UserStatusInfo.Gil.Value = 1000;
        Player.UserStatusInfo.Gil.Value = 1500;
        Play(0.2f);
        Player.UserStatusInfo.Gil.Value = left;
        Play(0.6f);
        Assert.Equal(expected, Header.GilText.Text);
    }

    [Fact]
    public void Power_that_changed_behind_another_screen_is_counted_when_the_hub_is_back()
    {
        Finish(Service.NavigateAsync(new Args("Start")));
        Player.TotalPowor.Value += 97;
        Play(3);
        Finish(Service.NavigateAsync(new Args("Tea")));
        StepUntil(static () => PowerSheet.Alpha > 0);
        StepUntil(static () => PowerSheet.Alpha == 0);
    }

    [Fact]
    public void No_count_of_the_power_is_left_after_another_screen()
    {
        Player.TotalPowor.Value += 97;
        StepUntil(static () => PowerSheet.Alpha > 0);
        Finish(Service.NavigateAsync(new Args("Start")));
        Finish(Service.NavigateAsync(new Args("Tea")));
        Play(3);
        Assert.Equal(0, PowerSheet.Alpha);
    }

    [Fact]
    public void The_count_of_the_power_leaves_though_the_game_stutters()
    {
        Player.TotalPowor.Value += 97;
        StepUntil(static () => PowerSheet.Alpha > 0);
        StepUntil(static () => Frame.TotalPowerChangeAnimation.GetComponent<Animator>()!.GetInteger("EffectPattern") == 0);
        Loop.Step(0.3f);
        Play(1);
        Assert.Equal(0, PowerSheet.Alpha);
    }

    [Fact]
    public void Money_is_written_the_same_in_every_country()
    {
        var former = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new("de-DE");
        Player.UserStatusInfo.Gil.Value = 3_000_000_000;
        Player.UserStatusInfo.Gil.Value = 2000;
        CultureInfo.CurrentCulture = former;
        Assert.Equal("2,000", Header.GilText.Text);
    }

    [Theory]
    [InlineData(5, "5")]
    [InlineData(3_000_000_000, "3,000,000,000")]
    public void Less_money_or_very_much_shows_at_once(long amount, string expected)
    {
        Player.UserStatusInfo.Gil.Value = amount;
        Assert.Equal(expected, Header.GilText.Text);
    }

    [Theory]
    [InlineData(40, 100, "40/100 40 15", Visibility.Visible)]
    [InlineData(100, 100, "100/100 100 15", Visibility.Hidden)]
    [InlineData(120, 100, "120/100 100 20", Visibility.Hidden)]
    public void Stamina_shows_what_is_there_and_when_there_is_more(int current, int max, string expected, Visibility charge)
    {
        (Player.UserStatusInfo.MaxAp.Value, Player.UserStatusInfo.UserAp.Ap.Value) = (max, current);
        Assert.Equal(expected, $"{Header.StaminaText.Text}{Header.StaminaMaxText.Text} {Header.StaminaGauge.Value.Value} {Header.StaminaText.Source!.FontSize}");
        Assert.Equal(charge, Header.StaminaChargeTimeText.Visibility.Value);

        Player.UserStatusInfo.UserAp.ChargeTime.Value = TimeSpan.FromSeconds(179);
        Assert.Equal("還有02:59", Header.StaminaChargeTimeText.Text);
    }

    [Fact]
    public void The_next_rank_comes_nearer()
    {
        var status = Player.UserStatusInfo;
        (status.NeedExpToNextRank.Value, status.ExpInRank.Value) = (8_000_000_000, 5_000_000_000);
        Assert.Equal(("還有3000000000", 5_000_000_000f), (Header.NextRankText.Text, Header.NextRankGauge.Value.Value));
        status.ExpInRank.Value = 8_000_000_000;
        Assert.Equal(("還有0", 8_000_000_000f), (Header.NextRankText.Text, Header.NextRankGauge.Value.Value));
    }

    [Fact]
    public void A_feeling_takes_the_place_of_the_boosts()
    {
        var status = Header.OnlineStatusPresenter;
        Player.UserInfo.Feeling.Value = status.FeelingSprites.Baloons.Keys.First(static feeling => feeling != 0);
        Assert.Equal((Visibility.Visible, Visibility.Hidden), (status.BaloonImage.Visibility.Value, status.BoostCountPanel.Visibility.Value));
        Player.UserInfo.Feeling.Value = 0;
        Assert.Equal((Visibility.Hidden, Visibility.Visible), (status.BaloonImage.Visibility.Value, status.BoostCountPanel.Visibility.Value));
    }

    [Theory]
    [InlineData(1800, "1800")]
    [InlineData(1700, "1700")]
    public void A_change_of_the_total_power_is_counted_over_the_screen(int power, string end)
    {
        var count = Frame.TotalPowerChangeAnimation;
        Player.TotalPowor.Value = Player.PrevTotalPowerAnimationValue = 1750;
        Play(1);
        Player.TotalPowor.Value = power;
        StepUntil(() => count.DifferenceText.text == "50");
        Assert.NotEqual(end, count.ValueText.text);
        Play(0.4f);
        Assert.Equal((1f, 1750 > power), (Alpha(), count.DifferenceText.Color.R > count.DifferenceText.Color.G));
        Play(0.4f);
        Assert.Equal(end, count.ValueText.text);
        Play(1.3f);
        Assert.Equal(0, Alpha());

        float Alpha() => count.GetComponentInChildren<CanvasGroup>()!.Alpha;
    }

    [Fact]
    public void A_power_that_is_soon_what_it_was_before_is_not_counted()
    {
        var count = Frame.TotalPowerChangeAnimation;
        Player.TotalPowor.Value = Player.PrevTotalPowerAnimationValue = 1750;
        Play(1);
        var former = count.ValueText.text;
        Player.TotalPowor.Value = 1699;
        Loop.Step(1 / 30f);
        Player.TotalPowor.Value = 1750;
        Play(1.2f);
        Assert.Equal((former, 1750), (count.ValueText.text, Player.PrevTotalPowerAnimationValue));
    }

    [Theory]
    [InlineData(true, MainTutorialStatus.End)]
    [InlineData(false, MainTutorialStatus.CharacterGrow)]
    public void Nothing_is_counted_while_something_else_tells_of_it(bool isStopped, MainTutorialStatus tutorial)
    {
        var count = Frame.TotalPowerChangeAnimation;
        ApplicationContext.Current.Tutorial!.MainTutorialStatus = tutorial;
        Player.IsForceTotalPowerAnimationStopper = isStopped;
        var former = count.ValueText.text;
        Player.TotalPowor.Value += 77;
        Play(1.2f);
        Assert.Equal((former, Player.TotalPowor.Value), (count.ValueText.text, Player.PrevTotalPowerAnimationValue));
        (Player.IsForceTotalPowerAnimationStopper, ApplicationContext.Current.Tutorial!.MainTutorialStatus) = (false, MainTutorialStatus.End);
    }
}
