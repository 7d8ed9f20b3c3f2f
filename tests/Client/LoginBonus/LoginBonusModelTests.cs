using Client.Tests.Data;
using Solvane.Quorin.Areas.LoginBonus.Scripts;
using Solvane.Quorin.Core;
using Solvane.Share.Enums;
using Solvane.Share.Responses.LoginBonus;

namespace Client.Tests.LoginBonus;

public sealed class LoginBonusModelTests : LoadedGame
{
    /// <summary>Today's page has two rewards; the next one is the same page, another, or the same begun anew.</summary>
    [Theory]
    [InlineData(1, 1, 2, false, false)]
    [InlineData(2, 1, 1, true, true)]
    [InlineData(2, 2, 1, true, false)]
    public void After_todays_reward_the_next_one_is_shown(int today, int nextPage, int next, bool isRemade, bool isLoop)
    {
        var info = Build(new() { DailyLoginBonus = Daily(today, Page(1, 2), Page(nextPage, 2)) });

        Assert.Equal([info.DailyCurrentInfo!, info.DailyNextInfo!], info.AllInfo);
        Assert.Equal((today, "1週目", true, false), (info.DailyCurrentInfo!.Order, info.DailyCurrentInfo.Title, info.DailyCurrentInfo.IsItemListRemake, info.DailyCurrentInfo.IsNext));
        var preview = info.DailyNextInfo!;
        Assert.Equal((nextPage, next, isRemade, isLoop, true), (preview.PageNo, preview.Order, preview.IsItemListRemake, preview.IsCurrentPageLoop, preview.IsNext));
        Assert.Equal($"下次的禮物是{preview.Item.NameWithNumText}♪", preview.NaviMessage);
    }

    [Fact]
    public void Special_bonuses_follow_in_their_order()
    {
        var info = Build(new() { SpecialLoginBonuses = [Special("中秋"), Special("端午")] });

        Assert.Equal([("中秋", "中秋贈送\n{0}禮物♪"), ("端午", "端午贈送\n{0}禮物♪")], info.AllInfo.Select(page => (page.Title, page.NaviMessageFormat)));
        Assert.All(info.AllInfo, page => Assert.True(page.IsSpecial && !page.IsCollabo()));
        Assert.Empty(Build(new() { SpecialLoginBonuses = [] }).AllInfo);
    }

    [Fact]
    public void Pages_turn_every_five_seconds_or_by_hand_until_the_last()
    {
        var info = Build(new() { DailyLoginBonus = Daily(1, Page(1, 7), Page(1, 7)), SpecialLoginBonuses = [Special("一"), Special("二")] });
        var shown = new List<int>();
        using var watch = info.DisplayInfoNumber.Skip(1).Subscribe(shown.Add);

        info.StartAutoPlay(0);
        Player.Play(4);
        info.ForceNextPlay();
        Player.Play(4.5f);
        Assert.Equal([0, 1], shown);

        Player.Play(1);
        info.ForceNextPlay();
        Player.Play(11);
        Assert.Equal([0, 1, 2, 3], shown);
    }

    [Theory]
    [InlineData(1, 1, 1, 2, 3)]
    [InlineData(2, 1, 3, 5, 4)]
    [InlineData(2, 3, 5, 5, null)]
    public void A_run_of_days_knows_where_it_stands_however_its_rewards_arrive(int page, int order, int day, int featuredDay, int? next)
    {
        LoginBonusMasterResponse[] slots = [.. Page(2, 3), .. Page(1, 2)];
        var info = new BeginnerLoginBonusInfo(new() { BeginnerLoginBonus = new() { UnlockedBonusPageNo = page, UnlockedBonusOrder = order, AllItems = slots } }).BeginnerCurrentInfo;

        Assert.Equal((day, featuredDay, 5), (info.CurrentCount, info.NextFeaturedItemCount, info.FinalFeaturedItemCount));
        Assert.Equal(Enumerable.Range(1, page + 1), info.PageItems.Keys);
        Assert.Equal([(1, 2), (2, 5)], info.FeaturedItems.Select(item => (item.PageNo, item.Day)));
        Assert.Equal((page * 100) + order, info.CurrentItem.Num);
        Assert.Equal(next is null, info.NextItem is null);
    }

    [Theory]
    [InlineData(1, false, true)]
    [InlineData(2, false, false)]
    [InlineData(2, true, true)]
    public void The_help_for_those_who_came_back_is_asked_for_on_the_first_day(int order, bool before, bool after)
    {
        ApplicationContext.Current.IsShowComebackHelpPopup = before;

        _ = new ComebackLoginBonusInfo(new() { ComebackLoginBonus = new() { UnlockedBonusPageNo = 1, UnlockedBonusOrder = order, AllItems = Page(1, 3) } });

        Assert.Equal(after, ApplicationContext.Current.IsShowComebackHelpPopup);
    }

    [Theory]
    [InlineData(2, true, "++*-")]
    [InlineData(2, false, "+++-")]
    [InlineData(-1, true, "----")]
    public void Rewards_of_a_time_of_day_are_new_old_or_still_to_come(int index, bool isUnlocked, string marks)
    {
        LoginBonusMasterResponse[] slots = [.. Page(1, 4).Reverse()];

        var rewards = LimitedTimeLoginBonusDetailInfo.CreateReward(slots, index, isUnlocked);

        Assert.Equal(marks, string.Concat(rewards.Select(reward => reward.IsNewUnlocked ? '*' : reward.IsUnloked ? '+' : '-')));
        Assert.Equal([(1, 101), (2, 102), (3, 103), (4, 104)], rewards.Select(reward => (reward.Order, reward.SolvaneObject.Num)));
    }

    private static LoginBonusInfo Build(LoginBonusResponse response) => LoginBonusInfo.GetLoginBonusInfo(response).Await();

    private static DailyLoginBonusResponse Daily(int today, LoginBonusMasterResponse[] current, LoginBonusMasterResponse[] next) =>
        new() { UnlockedBonusOrder = today, CurrentPageItems = current, NextPageItems = next, CurrentNumberOfLaps = 1, NextNumberOfLaps = 1 };

    private static SpecialLoginBonusResponse Special(string title) =>
        new() { Discription = title, UnlockedBonusOrder = 1, CurrentPageItems = Page(1, 1) };

    /// <summary>Rewards whose number tells their page and order.</summary>
    private static LoginBonusMasterResponse[] Page(int page, int count) => [.. Enumerable.Range(1, count).Select(order => new LoginBonusMasterResponse
    {
        BonusId = 1,
        PageNo = page,
        Order = order,
        Category = ObjectCategory.Gil,
        Num = (page * 100) + order,
    })];
}
