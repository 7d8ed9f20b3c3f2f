/*
 * Joins one news record with the status of its guild, so that a like can update the line's count
 * and the guild's total together.
 */
using Solvane.Share.Responses.Feed;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Guild.Scripts;

/// <summary>One line of a guild's news.</summary>
public sealed class GuildFeed(FeedResponse response, GuildStatus status)
{
    public long Id => response.Id;

    public ReactiveProperty<int> LikeNum { get; } = new(response.Like);

    /// <summary>Whether it can be liked.</summary>
    public bool IsPositive => response.IsPositive;

    public FeedInfo FeedInfo { get; } = response.GetMessageInfo();

    public GuildStatus GuildStatus => status;

    /// <summary>
    /// Both counts are taken from the reply, not added up here, so a failed call changes neither.
    /// </summary>
    public IObservable<LikeResponse> AddLike() =>
        new SolvaneClient().Guild.AddLikeAsync(Id).Do(reply => (LikeNum.Value, status.LikeNum.Value) = (reply.Like, reply.TotalLike));
}
