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
    public async Task The_first_rank_counts_too()
    {
        var ann = await JoinAsync(PreparedPlayer.PastTutorial);
        Assert.Equal(1, await TurnOf(ann, player => Get<Deeds>().Count(player, Deed.Rank)));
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
    public async Task What_a_player_may_not_do_is_refused()
    {
        var ann = await JoinAsync(PreparedPlayer.PastTutorial);
        await RefusalOf(ann.Service<IPanelMission>().OpenPanelMissionRewardAsync(1, 8).Reply);
        await RefusalOf(ann.Service<IUser>().UpdateUserMessageAsync(new('燈', 17)).Reply);
        await RefusalOf(ann.Service<IEmotion>().UpdatePositionEmotionIdAllAsync([1], [99999]).Reply);
        await RefusalOf(ann.Service<IEmotion>().UpdatePositionEmotionIdAllAsync([99], [1]).Reply);
    }
}
