/*
 * Lists the news of the player's own guild and lets the player like it. GuildFeedPresenter needs
 * no argument, since it takes GuildModel itself; it refills its rows whenever the feeds change,
 * and keeps the total of likes up to date apart from them. Each GuildFeedItemPresenter follows the
 * like count of its own feed, so a new like needs no refill.
 */
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <summary>The news of the player's guild, the latest first, and all its likes.</summary>
public sealed class GuildFeedPresenter : SolvanePresenterBase<Unit>
{
    [Stored]
    public TextElement TotalLikeNum { get; set; } = null!;

    [Stored]
    public PanelBase Rows { get; set; } = null!;

    [Stored]
    public GuildFeedItemPresenter ItemPrefab { get; set; } = null!;

    /// <summary>
    /// Without a set value nothing is cut off. A smaller number keeps the feeds at the front of the
    /// list.
    /// </summary>
    [Stored]
    public int MostRows { get; set; } = int.MaxValue;

    /// <summary>Every other row from this one on has a ground.</summary>
    [Stored]
    public int FirstShadedRow { get; set; }

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared)
    {
        var guild = GuildModel.Instance();
        guild.Follow(static status => status.LikeNum).SubscribeToText(TotalLikeNum).AddTo(LifetimeDisposables);
        guild.Follow(static status => status.GuildFeeds).Subscribe(feeds => Rows.Refill(ItemPrefab, feeds.Take(MostRows).Index(), (row, line) =>
        {
            row.Initialize(line.Item, sceneShared);
            // Index starts at 0 and the remainder is 0 or 1, so 0 shades rows 0, 2, 4 and 1 shades
            // rows 1, 3, 5.
            row.BackGround.ShowInPlace(line.Index % 2 == FirstShadedRow);
        })).AddTo(LifetimeDisposables);
    }
}

public sealed class GuildFeedItemPresenter : SolvanePresenterBase<GuildFeed>
{
    [Stored]
    public TextElement Message { get; set; } = null!;

    [Stored]
    public TextElement LikeNum { get; set; } = null!;

    [Stored]
    public Button Like { get; set; } = null!;

    [Stored]
    public UIElement BackGround { get; set; } = null!;

    public override void Initialize(GuildFeed feed, SceneSharedParameters sceneShared)
    {
        Message.Text = feed.FeedInfo.ReplacedMessage;
        // Only positive news can be liked; the count is written either way.
        Like.Show(feed.IsPositive);
        feed.LikeNum.SubscribeToText(LikeNum).AddTo(LifetimeDisposables);
        Like.SubscribeClick(sceneShared.CanUserInput, () => feed.AddLike().ToUnit()).AddTo(LifetimeDisposables);
    }
}
