using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Features.WebPages;

namespace Solvane.Quorin.Areas.News.Scenes;

/// <summary>The article of a news. Its links lead through the game, and a reward may wait in it.</summary>
public sealed class NewsDetailPopupScene : SolvanePopupSceneBase
{
    private static readonly Logger logger = new(nameof(NewsDetailPopupScene));

    private readonly Subject<IObservable<Unit>> eventTrigger = new();
    private Scripts.News news = null!;

    [Stored]
    public NewsSpriteSelector SpriteSelector { get; set; } = null!;

    [Stored]
    public ImageElement NewsCategoryImage { get; set; } = null!;

    [Stored]
    public TextElement DateText { get; set; } = null!;

    [Stored]
    public TextElement TitleText { get; set; } = null!;

    [Stored]
    public Button ShareButton { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public Button NavigationButton { get; set; } = null!;

    [Stored]
    public TextElement NavigationButtonText { get; set; } = null!;

    [Stored]
    public WebViewPresenter WebViewPresenter { get; set; } = null!;

    /// <summary>The article may have changed without the player's doing.</summary>
    protected override bool IsOutdated => true;

    private NewsDetailPopupSceneArgs Args => RawArg as NewsDetailPopupSceneArgs ?? throw new InvalidOperationException("There is no news to show.");

    public override IObservable<Unit> Enter(NavigationOptions options) => base.Enter(options).SelectMany(_ => OpenArticle());

    public override IObservable<Unit> OnLeave(NavigationOptions options)
    {
        WebViewPresenter.Leave();
        return base.OnLeave(options);
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => CancelDefault();

    protected override void InitializeCore()
    {
        WebViewPresenter.Initialize(new() { ObservableEventTrigger = eventTrigger }, SceneShared);
        BindClick(ShareButton, ShareAsync);
        RegisterAsDefaultCancelButton(BackButton);
        BindClick(NavigationButton, () => NewsNavigation.NavigateByNavigationType(news.NavigationType));
        eventTrigger.Subscribe(way => way.Subscribe().AddTo(LifetimeDisposables)).AddTo(LifetimeDisposables);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => WebViewPresenter.View.FetchAsync(UrlOf(arrival == Arrival.Anew ? Args.News : news));

    protected override void Fill(Arrival arrival)
    {
        WebViewPresenter.View.ShowFetched();
        if (arrival == Arrival.Anew)
        {
            news = Args.News;
            DateText.Text = news.BeginPublish.ToString("yyyy/MM/dd");
            NewsCategoryImage.Sprite = SpriteSelector.GetNewsCategorySprite(news.NewsCategory);
            TitleText.Text = news.Title;
            ShareButton.ShowInPlace(Args.CanShareToTalk && NewsNavigation.IsInGame);
            OfferNavigation(news.NavigationType);
        }
    }

    /// <summary>After a reward the article tells that the player has it.</summary>
    protected override IObservable<Unit> RenewAsync() => Scripts.News.GetTargetUserNews(news.NewsId).Do(current => news = current ?? news).SelectMany(_ => OpenArticle());

    protected override IObservable<Unit> CancelDefault() => NavigationService.Current.NavigateBackWithUnloadSelfAsync(Unit.Default);

    private static string UrlOf(Scripts.News news) => WebViewUrlType.News.ToUrl(news.NewsId, news.GotReward);

    private IObservable<Unit> OpenArticle() => WebViewPresenter.Enter(UrlOf(news));

    private IObservable<Unit> ShareAsync() => NavigationService.Current.NavigateAsync(new NewsShareSceneArgs(news));

    /// <summary>Some articles come with a button to what they tell of.</summary>
    private void OfferNavigation(NewsNavigationType type)
    {
        var caption = type switch
        {
            NewsNavigationType.GachaTop => Term.News.ToGachaTop.GetTerm(),
            NewsNavigationType.EventTop => Term.News.ToEventTop.GetTerm(),
            _ => "",
        };
        if (caption.Length == 0 && type != NewsNavigationType.None)
        {
            logger.Error("想定外のお知らせ画面遷移タイプが指定されました");
        }

        NavigationButtonText.Text = caption;
        NavigationButton.Show(caption.Length > 0);
    }
}
