using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.News.Presenters;

/// <summary>The tabs for the kinds of news, each with the number of unread ones.</summary>
public sealed class NewsTabGroupPresenter : SolvanePresenterBase<Unit>
{
    private Scripts.News[] counted = [];

    [Stored]
    public TabGroupPresenter Tabs { get; set; } = null!;

    /// <summary>In the order of <see cref="NewsTabCategory"/>, as the tabs are.</summary>
    [Stored]
    public NewsBadgePresenter[] Badges { get; set; } = [];

    public IReadOnlyReactiveProperty<int> SelectedTabIndex => Tabs.SelectedTabIndex;

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared)
    {
        Tabs.Initialize(0, sceneShared);
        for (var i = 0; i < Badges.Length; i++)
        {
            Badges[i].Initialize((NewsTabCategory)i, sceneShared);
        }
    }

    /// <summary>Chooses the first tab.</summary>
    /// <param name="news">What the badges count.</param>
    public void Reset(Scripts.News[] news)
    {
        (Tabs.SelectedTabIndex.Value, counted) = (0, news);
        Recount(news);
    }

    /// <summary>Takes what has been read meanwhile off the badges.</summary>
    /// <param name="latest">Any news, as they are now.</param>
    public void Recount(Scripts.News[] latest)
    {
        counted = Array.ConvertAll(counted, news => Array.Find(latest, other => other.NewsId == news.NewsId) ?? news);
        Array.ForEach(Badges, badge => badge.Count(counted));
    }
}

/// <summary>How many news of a tab are unread.</summary>
public sealed class NewsBadgePresenter : UnreadBadgePresenterBase<NewsTabCategory>
{
    private NewsTabCategory tab;

    public override void Initialize(NewsTabCategory presenterArgument, SceneSharedParameters sceneShared) => tab = presenterArgument;

    public void Count(IReadOnlyCollection<Scripts.News> news) =>
        UpdateUnreadCount(news.Count(item => !item.IsAlreadyRead && item.NewsCategory.IsVisible(tab) && item.NewsCategory.DoesCountUnreadNum(tab)));
}
