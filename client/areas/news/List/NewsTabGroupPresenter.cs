using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.News.Presenters;

/// <param name="News">What the badges count.</param>
public sealed record NewsTabGroupPresenterArgs(int SelectedTabIndex, IReadOnlyCollection<Scripts.News> News);

/// <summary>The tabs for the kinds of news, each with the number of unread ones.</summary>
public sealed class NewsTabGroupPresenter : SolvanePresenterBase<NewsTabGroupPresenterArgs>
{
    [Stored]
    public TabGroupPresenter Tabs { get; set; } = null!;

    /// <summary>In the order of <see cref="NewsTabCategory"/>, as the tabs are.</summary>
    [Stored]
    public NewsBadgePresenter[] Badges { get; set; } = [];

    public IReadOnlyReactiveProperty<int> SelectedTabIndex => Tabs.SelectedTabIndex;

    public override void Initialize(NewsTabGroupPresenterArgs presenterArgument, SceneSharedParameters sceneSharedParamter)
    {
        Tabs.Initialize(presenterArgument.SelectedTabIndex, sceneSharedParamter);
        for (var i = 0; i < Badges.Length; i++)
        {
            Badges[i].Initialize(new((NewsTabCategory)i, presenterArgument.News), sceneSharedParamter);
        }
    }
}

public sealed record NewsBadgePresenterArgs(NewsTabCategory Category, IReadOnlyCollection<Scripts.News> News);

/// <summary>How many news of a tab are unread.</summary>
public sealed class NewsBadgePresenter : UnreadBadgePresenterBase<NewsBadgePresenterArgs>
{
    public override void Initialize(NewsBadgePresenterArgs presenterArgument, SceneSharedParameters sceneSharedParamter)
    {
        var (tab, news) = presenterArgument;
        UpdateUnreadCount(news.Count(item => !item.IsAlreadyRead && item.NewsCategory.IsVisible(tab) && item.NewsCategory.DoesCountUnreadNum(tab)));
    }
}
