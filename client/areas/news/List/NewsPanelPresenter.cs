using Solvane.Quorin.Areas.News.Scenes;
using Solvane.Quorin.Areas.News.Scripts;

namespace Solvane.Quorin.Areas.News.Presenters;

/// <summary>One of the news in the list: its kind, day, picture and headline. A tap opens the article.</summary>
public sealed class NewsPanelPresenter : RecycledRowPresenter<(IReadOnlyReactiveProperty<bool> CanShareToTalk, Scripts.News News)>
{
    [Stored]
    public NewsSpriteSelector SpriteSelector { get; set; } = null!;

    [Stored]
    public ImageElement CategoryImage { get; set; } = null!;

    [Stored]
    public TextElement DateText { get; set; } = null!;

    [Stored]
    public ImageElement HeaderImage { get; set; } = null!;

    [Stored]
    public TextElement HeadlineText { get; set; } = null!;

    [Stored]
    public UIElement HeadlineBase { get; set; } = null!;

    /// <summary>Marks what the player hasn't read.</summary>
    [Stored]
    public UIElement NewRibbon { get; set; } = null!;

    /// <summary>A reward waits in the article.</summary>
    [Stored]
    public UIElement RewardIcon { get; set; } = null!;

    /// <summary>The player has taken it.</summary>
    [Stored]
    public UIElement RewardOpenIcon { get; set; } = null!;

    [Stored]
    public Button BaseButton { get; set; } = null!;

    public override void ReplaceModel((IReadOnlyReactiveProperty<bool> CanShareToTalk, Scripts.News News) model)
    {
        base.ReplaceModel(model);
        var (canShareToTalk, news) = model;
        Bind(BaseButton, () => NewsNavigation.OpenAbove(new NewsDetailPopupSceneArgs(news, canShareToTalk.Value)));
        var picture = NewsPicture.Read(news)?.AddTo(ModelDependentDisposables);
        var hasHeadline = !string.IsNullOrEmpty(news.Headline);
        var isEmpty = !hasHeadline && picture is null;
        GetComponent<UIElement>()!.Visibility.Value = VisibleIf(!isEmpty);
        if (isEmpty)
        {
            return;
        }

        HeaderImage.Sprite = picture?.Sprite;
        HeaderImage.Visibility.Value = VisibleIf(picture is not null);
        HeaderImage.Margin.Value = new(0, -8, 0, hasHeadline ? 0 : -33);
        HeadlineBase.Margin.Value = picture is null ? new(10, 6, 10, 6) : new(10, 4, 10, -4);
        HeadlineText.Text = news.Headline;
        CategoryImage.Sprite = SpriteSelector.GetNewsCategorySprite(news.NewsCategory);
        DateText.Text = news.BeginPublish.ToString("yyyy/MM/dd");
        NewRibbon.Visibility.Value = VisibleIf(!news.IsAlreadyRead);
        var hasReward = news.NewsRewardItemSetId != 0;
        RewardIcon.Visibility.Value = VisibleIf(hasReward && !news.GotReward);
        RewardOpenIcon.Visibility.Value = VisibleIf(hasReward && news.GotReward);
    }

    private static Visibility VisibleIf(bool isVisible) => isVisible ? Visibility.Visible : Visibility.Collapsed;
}
