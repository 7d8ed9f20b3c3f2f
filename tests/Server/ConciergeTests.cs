using System.Reactive.Linq;
using Server.Tests.Chat;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Enums;
using Solvane.Share.Logics;

namespace Server.Tests;

public sealed class ConciergeTests : ChatTest
{
    [Fact]
    public async Task She_tells_once_a_day_of_friends_messages_and_rewards_until_nothing_waits()
    {
        var (ann, bob) = (await JoinAsync(), await JoinAsync());
        var room = ChatRoomId.Peer(ann.Uid, bob.Uid);
        ConciergeRecommendAction[] waiting = [ConciergeRecommendAction.NormalNewsReward, ConciergeRecommendAction.NewMessage];
        await SayAsync(ann, room, "在嗎？");

        Assert.Equal(waiting, (await FollowAsync(bob)).Intersect(waiting));
        Assert.Empty((await FollowAsync(bob)).Intersect(waiting));

        await PassAsync(TimeSpan.FromDays(1));
        Assert.Equal(waiting, (await FollowAsync(bob)).Intersect(waiting));

        await PassAsync(TimeSpan.FromDays(1));
        foreach (var talk in (await Chat(bob).GetChatContextAsync().Reply).Rooms)
        {
            await Chat(bob).UpdateAlreadyReadMessageCountAsync(talk.ChatRoomIdX, talk.ChatRoomIdY, talk.ChatRoomIdType, talk.MessageCount).Reply;
        }

        foreach (var news in (await bob.Service<INews>().GetNewsPageAsync(1, null, NewsViewType.Normal).Reply).NewsInfoResponses.Where(static news => news.Master.NewsRewardItemSetId != 0))
        {
            await bob.Service<INews>().GetRewardAsync(news.Master.NewsId).Reply;
        }

        Assert.Empty((await FollowAsync(bob)).Intersect(waiting));

        await PassAsync(TimeSpan.FromDays(1));
        await SayAsync(ann, room, "我們認識嗎？");
        Assert.Empty((await FollowAsync(bob)).Intersect(waiting));
        await Chat(ann).SendFriendRequestAsync(bob.Uid).Reply;
        await Chat(bob).ApproveRequestAsync(ann.Uid).Reply;
        Assert.Contains(ConciergeRecommendAction.NewMessage, await FollowAsync(bob));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1000, true)]
    public async Task She_speaks_of_the_job_boards_to_whoever_can_light_a_place(int points, bool speaks)
    {
        var ann = await JoinAsync();
        await GiveAsync(ann, new Reward(ObjectCategory.JobPoint, 0, points - (int)await CountAsync(ann, ObjectCategory.JobPoint)));
        Assert.Equal(speaks, (await FollowAsync(ann)).Contains(ConciergeRecommendAction.JobBoard));
    }

    /// <summary>Goes wherever she sends the player, until only the road is left.</summary>
    private static async Task<List<ConciergeRecommendAction>> FollowAsync(GameClient client)
    {
        var (concierge, followed) = (client.Service<IConcierge>(), new List<ConciergeRecommendAction>());
        while (await concierge.GetRecommendActionAsync().Reply is { Action: not ConciergeRecommendAction.NormalQuest } advice)
        {
            followed.Add(advice.Action);
            await concierge.LogRecommendActionAcceptanceAsync(advice.Action, advice.SuggestionId).Reply;
        }

        return followed;
    }
}
