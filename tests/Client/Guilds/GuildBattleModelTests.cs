using Client.Tests.Data;
using Grpc.Core;
using Solvane;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.GuildBattleTournament.Scripts;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Enums;
using Solvane.Share.Responses.GuildBattle;
using Talmet.Core;
using static Solvane.Quorin.Areas.GuildBattle.Scripts.GuildBattleEventModel.GuildBattleEventStatus;

namespace Client.Tests.Guilds;

public sealed class GuildBattleModelTests : HubSceneTest
{
    private static readonly DateTime now = new(2026, 3, 14, 20, 0, 0);

    private readonly GuildBattleTopResponse top = new()
    {
        StampInfo = new(),
        Matching = new() { OwnUsers = [], TimeMaster = [Section(3), Section(2), Section(3)] },
    };

    public GuildBattleModelTests()
    {
        SystemClock.SetServerTime(now, Time.RealtimeSinceStartup);
        Server.Answer("GetTopStatusAsync", () => Task.FromResult(top));
        Begin();
    }

    [Theory]
    [InlineData(GuildBattleMatchingStatus.Matching, true, false, GuildBattleModel.PanelType.Matched)]
    [InlineData(GuildBattleMatchingStatus.Matching, false, false, GuildBattleModel.PanelType.NoMatchNoResult)]
    [InlineData(GuildBattleMatchingStatus.Matching, false, true, GuildBattleModel.PanelType.NoMatchLastResult)]
    [InlineData(GuildBattleMatchingStatus.WaitingMatching, true, true, GuildBattleModel.PanelType.NoMatchLastResult)]
    public void The_panel_follows_from_both_matches(GuildBattleMatchingStatus status, bool hasOpponent, bool hasFought, GuildBattleModel.PanelType panel)
    {
        using var model = new GuildBattleModel(null);
        (top.Matching.MatchingStatus, top.Matching.StartTime, top.Matching.BattleGuild) = (status, now, new());
        top.Matching.TargetBattleGuild = hasOpponent ? new() : null!;
        top.LastMatching = hasFought ? new() { OwnUsers = [User(1, 10), User(2, 30), User(3, 20), User(4, 30)] } : null!;
        Finish(model.Refresh());

        Assert.Equal(panel, model.CurrentPanelType.Value);
        Assert.Equal(hasFought ? [2u, 4u, 3u] : [], model.GpRankedUsers.Value!.Select(static user => user.Member.BattleUser.Uid));
    }

    [Theory]
    [InlineData(GuildBattleMatchingStatus.Matching, -90, 90)]
    [InlineData(GuildBattleMatchingStatus.Opening, 30, -30)]
    [InlineData(GuildBattleMatchingStatus.Interlude, 200, 100)]
    [InlineData(GuildBattleMatchingStatus.WaitingRestart, 290, 10)]
    public void The_time_that_is_left_is_that_of_the_section(GuildBattleMatchingStatus status, int secondsSinceStart, int left)
    {
        using var model = new GuildBattleModel(null);
        (top.Matching.MatchingStatus, top.Matching.StartTime) = (status, SystemClock.Now.AddSeconds(-secondsSinceStart));
        Finish(model.Refresh());
        Play(1.1f);

        Assert.InRange(model.RemainTime.Value!.Value.TotalSeconds, left - 3, left);
    }

    [Fact]
    public void Nothing_is_counted_down_once_the_guild_has_withdrawn()
    {
        using var model = new GuildBattleModel(null);
        (top.Matching.MatchingStatus, top.Matching.StartTime) = (GuildBattleMatchingStatus.Matching, now.AddHours(1));
        Finish(model.Refresh());
        Play(1.1f);
        Assert.NotNull(model.RemainTime.Value);

        top.Matching.MatchingStatus = GuildBattleMatchingStatus.NoEntry;
        Finish(model.Refresh());
        Assert.Null(model.RemainTime.Value);
    }

    [Fact]
    public void A_later_battle_that_has_begun_counts_down_to_no_start()
    {
        using var model = new GuildBattleModel(null);
        (top.Matching.MatchingStatus, top.Matching.StartTime) = (GuildBattleMatchingStatus.WaitingRestart, SystemClock.Now.AddSeconds(-10));
        top.Matching.TimeMaster = [new() { SectionMinutes = 3, SectionType = GuildBattleSectionType.Battle }];
        Finish(model.Refresh());
        Play(1.1f);

        Assert.True(model.RemainTime.Value < TimeSpan.Zero);
    }

    [Fact]
    public void A_guild_without_an_opponent_is_looked_at_again_until_the_screen_is_gone()
    {
        (top.Matching.MatchingStatus, top.Matching.StartTime) = (GuildBattleMatchingStatus.WaitingMatching, now.AddHours(1));
        var model = new GuildBattleModel((SolvaneSceneBase)Service.CurrentScene.Value!);
        Finish(model.Refresh());
        Wait();
        Assert.Equal(2, Looks());

        model.Dispose();
        Wait();
        Assert.Equal(2, Looks());

        static void Wait()
        {
            for (var part = 0; part < 31; part++)
            {
                Play(10);
            }
        }

        int Looks() => Server.Calls.Count(static call => call == "GetTopStatusAsync");
    }

    [Fact]
    public void A_tournament_that_is_over_is_looked_at_once_more()
    {
        (top.Matching.MatchingStatus, top.Matching.StartTime, top.Matching.CloseTime) = (GuildBattleMatchingStatus.Opening, now, now.AddSeconds(20));
        using var model = new GuildBattleModel((SolvaneSceneBase)Service.CurrentScene.Value!);
        Finish(model.Refresh());
        Play(10);
        Assert.Single(Server.Calls, static call => call == "GetTopStatusAsync");

        top.Matching.MatchingStatus = GuildBattleMatchingStatus.WaitingMatching;
        Play(30);
        Assert.Equal((2, GuildBattleMatchingStatus.WaitingMatching), (Server.Calls.Count(static call => call == "GetTopStatusAsync"), model.Matching.Value!.MatchingStatus));
    }

    [Fact]
    public void An_open_screen_learns_when_a_battle_was_counted()
    {
        (top.Matching.MatchingStatus, top.Matching.StartTime, top.Matching.CloseTime) = (GuildBattleMatchingStatus.Opening, now.AddSeconds(90), now.AddHours(1));
        top.Matching.TimeMaster = [new() { SectionMinutes = 3, SectionType = GuildBattleSectionType.Battle }, Section(2)];
        using var model = new GuildBattleModel((SolvaneSceneBase)Service.CurrentScene.Value!);
        Finish(model.Refresh());

        Assert.Equal([1, 2, 2], new[] { 275, 15, 180 }.Select(Looks).ToArray());

        int Looks(int seconds)
        {
            for (var part = 0; part < seconds; part += 5)
            {
                Play(5);
            }

            return Server.Calls.Count(static call => call == "GetTopStatusAsync");
        }
    }

    [Fact]
    public void A_battle_that_fails_to_start_gives_the_screen_back()
    {
        Server.Answer<GuildBattleGuildEndPointResponse>("GetCurrentGuildBattleAsync", static () => throw new RpcException(new(StatusCode.Internal, "")));
        using var ready = new GuildBattleReady(null);

        for (var attempt = 1; attempt <= 2; attempt++)
        {
            Assert.Equal(["RpcException"], Finish(ready.TryStartGuildBattle(GuildBattleReady.Attempts).Select(static _ => "").Catch(static (Exception error) => Observable.Return(error.GetType().Name))));
            Assert.Equal(attempt, Server.Calls.Count(static call => call == "GetCurrentGuildBattleAsync"));
            StepUntil(static () => !SceneChangeLoadingDisplay.IsVisible);
        }
    }

    [Fact]
    public void The_rewards_are_those_of_the_highest_segment_that_a_guild_reaches()
    {
        using var model = new GuildBattleModel(null);
        top.GuildBattleReward = new()
        {
            PersonalWinRewards = [Reward(GuildRank.S, 4, 2), Reward(GuildRank.S, 1, 1), Reward(GuildRank.S, 4, 1), Reward(GuildRank.S, 10, 1), Reward(GuildRank.A, 8, 1)],
            TornamentRankRewards = [new() { RequireRank = 1, Rewards = [Reward(GuildRank.A, 1, 1)] }],
        };
        Finish(model.Refresh());
        var rewards = new GuildBattleRewardModel(model);

        Assert.Equal([(10, 1)], rewards.PersonalWinRewards().Select(static row => ((int)row.RequireMemberNum, row.Seq)));
        rewards.CurrentEntryNumRewardSegment.Value = EntryNumRewardSegment.LargerEqualsThan8;
        Assert.Equal([(4, 1), (4, 2)], rewards.PersonalWinRewards().Select(static row => ((int)row.RequireMemberNum, row.Seq)));
        Assert.Empty(Assert.Single(rewards.TournamentRankRewards()).Rewards);
        Assert.True(rewards.EnableCurrentRankMemberSegment());
        rewards.CurrentGuildRank.Value = GuildRank.A;
        Assert.False(rewards.EnableCurrentRankMemberSegment());
    }

    [Theory]
    [InlineData(-1, 1, -5, 5, Entry)]
    [InlineData(-5, -2, -5, 5, Open)]
    [InlineData(-5, -2, -5, -1, Close)]
    [InlineData(-1, null, 1, 5, Close)]
    public void An_event_that_takes_entries_is_at_its_entry(int entryFrom, int? entryTo, int from, int to, GuildBattleEventModel.GuildBattleEventStatus status)
    {
        using var model = new GuildBattleEventModel(new()
        {
            EntryFromDate = At(entryFrom),
            EntryToDate = entryTo is { } end ? At(end) : default,
            FromDate = now.AddHours(from),
            ToDate = now.AddHours(to),
        });
        Assert.Equal((status, null), (model.EventStatus, model.RankingEventModel));

        static DateTimeNullable At(int hours) => new((long)(now.AddHours(hours) - DateTime.UnixEpoch).TotalMilliseconds, true);
    }

    [Fact]
    public void The_countdown_drops_days_and_ends_in_the_battle()
    {
        var timer = new GuildBattleRemainTimer();
        timer.Reset(now.AddHours(25).AddMinutes(3).AddSeconds(30));
        Play(0.1f);
        Assert.StartsWith("01:03:", timer.RemainTime.Value, StringComparison.Ordinal);
        timer.Reset(now.AddMinutes(-1));
        Play(0.1f);
        Assert.Equal((false, "戰鬥中"), (timer.HasRemainTimePrefix.Value, timer.RemainTime.Value));
        timer.Reset(null);
        Play(2);
        Assert.Equal((false, ""), (timer.HasRemainTime.Value, timer.RemainTime.Value));
    }

    private static GuildBattleTimeMasterResponse Section(int minutes) => new() { SectionMinutes = minutes };

    private static GuildBattleUserResponse User(uint uid, long gp) => new() { BattleUser = new() { Uid = uid, RawGp = gp }, User = new() { Uid = uid } };

    private static GuildBattleRewardResponse Reward(GuildRank rank, int members, int seq) => new() { GuildRank = rank, RequireMemberNum = (EntryNumRewardSegment)members, Seq = seq };
}
