using Client.Tests.Data;
using Client.Tests.Server;
using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Core;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Home;
using Talmet.Quorin.Scene;

namespace Client.Tests.LoginBonus;

public sealed class HomeLoginBonusTests : LoadedGame
{
    private readonly RecordedNavigation navigation = RecordedNavigation.Install();

    public HomeLoginBonusTests()
    {
        HomeLoginBonusModel.DeleteNextUpdate();
        ApplicationContext.Current.HomeLoginBonusCollection.Clear();
        ApplicationContext.Current.Tutorial!.MainTutorialStatus = MainTutorialStatus.End;
        Server.Answer<HomeLoginBonusResponse[]>("GetAllBonuses", []);
    }

    [Theory]
    [InlineData("23:50", "24:00")]
    [InlineData("12:20", "12:30")]
    [InlineData("16:50", "17:00")]
    [InlineData("12:31", "12:46")]
    public void New_bonuses_are_asked_for_after_a_while_or_when_some_may_begin(string now, string next) =>
        Assert.Equal(At(next), HomeLoginBonusModel.GetNextUpdateTime(At(now)));

    [Fact]
    public void The_server_is_left_alone_while_nothing_can_be_new()
    {
        AutoOpen();
        AutoOpen();
        Assert.Equal(["GetAllBonuses"], Server.Calls);

        Now = Now.AddMinutes(16);
        AutoOpen();
        Assert.Equal(2, Server.Calls.Count);
        Assert.Empty(navigation.Visited);
    }

    [Fact]
    public void Bonuses_wait_for_the_end_of_the_tutorial()
    {
        ApplicationContext.Current.Tutorial!.MainTutorialStatus = MainTutorialStatus.FirstGacha;
        AutoOpen();
        Assert.Empty(Server.Calls);
    }

    [Fact]
    public void What_waits_is_shown()
    {
        Server.Answer<HomeLoginBonusResponse[]>("GetAllBonuses", [new() { Master = new() { Id = "tea" } }]);
        navigation.Answer.OnNext(Unit.Default);
        AutoOpen();
        Assert.Equal("HomeLoginBonus", navigation.Names);
        Assert.Equal("tea", Assert.Single(ApplicationContext.Current.HomeLoginBonusCollection).Id);
    }

    private static void AutoOpen() => HomeLoginBonusModel.AutoOpen(NavigationOptions.None).Await();

    private static DateTime At(string time) => new DateTime(2026, 3, 14).AddHours(int.Parse(time[..2])).AddMinutes(int.Parse(time[3..]));
}
