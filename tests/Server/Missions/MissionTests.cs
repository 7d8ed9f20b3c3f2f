using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.Share.Enums;

namespace Server.Tests;

public sealed class MissionTests : ServerTest
{
    [Fact]
    public async Task A_mission_is_paid_once_and_only_when_it_is_done()
    {
        var ann = await JoinAsync(PreparedPlayer.PastTutorial);
        var (missions, jewels) = (ann.Service<IMission>(), await CountAsync(ann, ObjectCategory.Jewel));
        await RefusalOf(missions.OpenNormalMissionRewardAsync(1, 1, 1).Reply);
        await TurnOf(ann, player => Get<Deeds>().Report(player, Deed.ClearQuest, 10));
        await RefusalOf(missions.OpenNormalMissionRewardAsync(1, 1, 2).Reply);

        var reply = await missions.OpenNormalMissionRewardAsync(1, 1, 1).Reply;
        await RefusalOf(missions.OpenNormalMissionRewardAsync(1, 1, 1).Reply);

        Assert.Contains(reply.NewNormalMissionResponses, next => next is { MissionId: 12, Status: MissionStatus.Achieved });
        Assert.Equal(jewels + 5, await CountAsync(ann, ObjectCategory.Jewel));
    }

    [Fact]
    public async Task What_is_done_already_is_not_announced_as_new()
    {
        var ann = await JoinAsync(PreparedPlayer.PastTutorial);
        await TurnOf(ann, player =>
        {
            Get<Deeds>().Report(player, Deed.ClearQuest, 1);
            Get<Deeds>().Report(player, Deed.EditDeck, 1);
        });

        var opened = (await ann.Service<IMission>().OpenNormalMissionRewardAsync(1, 1, 1).Reply).NewNormalMissionResponses;

        Assert.Equal([true, false], new[] { "排好牌組", "逛逛商店" }.Select(name => opened.First(mission => mission.GroupName == name).Notified));
    }

    [Fact]
    public async Task The_first_rank_counts_too()
    {
        var ann = await JoinAsync(PreparedPlayer.PastTutorial);
        Assert.Equal(1, await TurnOf(ann, player => Get<Deeds>().Count(player, Deed.Rank)));
    }

    [Fact]
    public async Task Whoever_has_nobody_left_to_raise_is_not_asked_to()
    {
        var ann = await JoinAsync();
        Assert.Equal(2, await CountAsync(1));
        Assert.Equal(1, await CountAsync(0));

        Task<int> CountAsync(int missing) => TurnOf(ann, player =>
        {
            player.Characters.ForEach(character => character.Exp = Get<CharacterRecords>().MaxExpOf(character) - missing);
            return Get<LimitedMissions>().Of(player).Count(static mission => mission.ConductingWire is ConductingWire.CharacterGrow or ConductingWire.MyTownTop);
        });
    }

    [Fact]
    public async Task A_daily_mission_sends_one_gift_a_day()
    {
        var ann = await JoinAsync(PreparedPlayer.PastTutorial);
        foreach (var (hoursLater, gifts) in new[] { (0, 1), (0, 1), (24, 2) })
        {
            Time.Now += TimeSpan.FromHours(hoursLater);
            await TurnOf(ann, player =>
            {
                Get<Deeds>().Report(player, Deed.Gather, 10);
                Assert.Equal(gifts, player.GiftBox.Gifts.Count(gift => gift.Message.Contains("巡一巡田")));
            });
        }
    }

    [Fact]
    public async Task A_union_s_mission_pays_once_however_often_the_union_is_formed()
    {
        var (ann, newcomer) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync());
        await TurnOf(ann, player =>
        {
            var guilds = Get<Guilds>();
            var own = guilds.Found(player, "燈下", 0, 0);
            guilds.Admit(own, Get<Players>().Get(newcomer.Uid));
            var ally = guilds.Get(guilds.All.First(guild => Get<Unions>().Of(guild.Id) is null && guild.Id != own.Id).Id);
            for (var round = 0; round < 3; round++)
            {
                var union = Get<Unions>().Form(own, ally);
                Get<Deeds>().Report(Get<Players>().Get(newcomer.Uid), Deed.ClearQuest, 5);
                Assert.Equal(round > 0 ? 1 : 0, player.GiftBox.Gifts.Count(static gift => gift.Message.Contains("大家出門去")));
                Get<Deeds>().Report(player, Deed.ClearQuest, 5);
                Assert.Equal(1, player.GiftBox.Gifts.Count(static gift => gift.Message.Contains("大家出門去")));
                Get<Unions>().Release(union, own);
            }
        });
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(6, 1)]
    [InlineData(8, 0)]
    public async Task A_union_s_mission_pays_also_those_who_come_only_in_the_evening_or_at_weekends(int daysAway, int gifts)
    {
        var (ann, bob) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        await TurnOf(ann, player =>
        {
            var (guilds, mate) = (Get<Guilds>(), Get<Players>().Get(bob.Uid));
            var own = guilds.Found(player, "燈下", 0, 0);
            guilds.Admit(own, mate);
            Get<Unions>().Form(own, guilds.Get(guilds.All.First(guild => Get<Unions>().Of(guild.Id) is null && guild.Id != own.Id).Id));
            mate.LastLogin -= daysAway.Days();
            Get<Deeds>().Report(player, Deed.ClearQuest, 5);
            Assert.Equal(gifts, mate.GiftBox.Gifts.Count(static gift => gift.Message.Contains("大家出門去")));
        });
    }

    [Fact]
    public async Task Who_joins_a_union_after_a_mission_was_done_is_not_told_of_a_gift()
    {
        var (ann, latecomer) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync(PreparedPlayer.Veteran));
        await TurnOf(ann, player =>
        {
            var guilds = Get<Guilds>();
            var own = guilds.Found(player, "燈下", 0, 0);
            Get<Unions>().Form(own, guilds.Get(guilds.All.First(guild => Get<Unions>().Of(guild.Id) is null && guild.Id != own.Id).Id));
            Get<Deeds>().Report(player, Deed.ClearQuest, 5);
            guilds.Admit(own, Get<Players>().Get(latecomer.Uid));
        });

        foreach (var (client, status) in new[] { (ann, GuildUnionMissionStatus.Received), (latecomer, GuildUnionMissionStatus.Achieved) })
        {
            Assert.Equal(status, (await client.Service<IMission>().GetGuildUnionMissionsAsync(false).Reply)[0].Status);
        }
    }

    [Fact]
    public async Task A_board_says_how_far_the_player_is()
    {
        var ann = await JoinAsync(PreparedPlayer.PastTutorial);
        foreach (var (deeds, expected) in new[] { (1, "採集 1/3 次"), (1, "採集 2/3 次"), (1, "採集 3 次") })
        {
            await TurnOf(ann, player => Get<Deeds>().Report(player, Deed.Gather, deeds));
            Assert.Equal(expected, (await ann.Service<IPanelMission>().GetCurrentPanelMissionAsync().Reply).PanelMissionDetails[6].MissionDesc);
        }
    }

    [Fact]
    public async Task What_a_player_may_not_do_is_refused()
    {
        var ann = await JoinAsync(PreparedPlayer.PastTutorial);
        await RefusalOf(ann.Service<IPanelMission>().OpenPanelMissionRewardAsync(1, 8).Reply);
        await RefusalOf(ann.Service<IUser>().UpdateUserMessageAsync(new('燈', 17)).Reply);
        await RefusalOf(ann.Service<IEmotion>().UpdatePositionEmotionIdAllAsync([1], [99999]).Reply);
        await RefusalOf(ann.Service<IEmotion>().UpdatePositionEmotionIdAllAsync([99], [1]).Reply);
    }
}
