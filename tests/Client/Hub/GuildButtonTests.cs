using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Data.General;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildBattle;
using Solvane.Share.Responses.Quest;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.Hub;

public sealed class GuildButtonTests : HubWidgetTest
{
    public GuildButtonTests() => GuildBattleEntryMasterCache.Table.Register(new GuildBattleEntryMasterResponse { EntryId = 3, FromTime = new(19, 0, 0), ToTime = new(20, 0, 0) });

    private static FooterGuildButtonPresenter Button => Frame.Footer.GuildButton;

    public override void Dispose()
    {
        GuildModel.Instance().Lose();
        GuildBattleEntryMasterCache.Table.Register();
        base.Dispose();
    }

    [Theory]
    [InlineData("17:30:00", 0, "time 19:00")]
    [InlineData("18:15:30", 0, "countdown 44:30")]
    [InlineData("18:15:30", 1, "countdown 44:30")]
    [InlineData("18:15:30", 2, "time 19:00")]
    [InlineData("19:00:00", 0, "open")]
    [InlineData("20:00:00", 0, "open")]
    [InlineData("20:00:00", 2, "time 19:00")]
    [InlineData("20:00:01", 0, "time 19:00")]
    public void The_guild_button_tells_when_the_battle_is(string now, int battles, string expected)
    {
        Match([.. Enumerable.Repeat(GuildBattleResultType.Win, battles), GuildBattleResultType.None]);
        Button.CalculateEntryTime(TimeSpan.Parse(now), 3, Button.GuildBattleTime1Text);
        Assert.Equal(expected, Read());
    }

    [Fact]
    public void A_guild_without_opponents_is_not_called_to_a_battle()
    {
        Match(GuildBattleResultType.Win);
        Button.CalculateEntryTime(new(19, 30, 0), 3, Button.GuildBattleTime1Text);
        Assert.Equal("time 19:00", Read());
    }

    [Fact]
    public void After_the_first_battle_the_guild_button_counts_down_to_the_second()
    {
        Match(GuildBattleResultType.None);
        Button.CalculateEntryTime(new(19, 30, 0), 3, Button.GuildBattleTime1Text);
        Assert.Equal("open", Read());
        Button.CalculateEntryTime(new(18, 50, 0), 3, Button.GuildBattleTime1Text);
        Assert.Equal("countdown 10:00", Read());
    }

    private static void Match(params GuildBattleResultType[] results) => GuildModel.Instance().Initialize(new GuildResponse
    {
        Name = "", Message = "", HasTitles = [], Users = [], GuildFeeds = [],
        GuildBattleHistory = new() { BattleResponse = new() { TodaysPastMatch = Array.ConvertAll(results, static result => new MatchGuildBattleGuildResponse { Result = result }) } },
    });

    private static string Read() => Footer.Instance.GuildButton.IsGuildBattleOpen ? "open"
        : Button.GuildBattleTimeStackPanel.Visibility.Value == Visibility.Visible ? $"time {Button.GuildBattleTime1Text.Text}"
        : Button.GuildBattleOneMoreTimePanel.Visibility.Value == Visibility.Visible ? $"countdown {Button.OnemoreTimeText.Text.Split('\n')[1]}"
        : "";
}
