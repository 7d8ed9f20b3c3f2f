using Solvane.Quorin.Areas.News.Presenters;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Share.Responses.Help;

namespace Solvane.Quorin.Areas.News.Scenes;

/// <summary>The list of news, page by page. What the player has seen on the last page counts as read when they leave.</summary>
public sealed class NewsScene : SolvanePopupSceneBase
{
    private static readonly Logger logger = new(nameof(NewsScene));

    private readonly ReactiveCollection<Scripts.News> modelCollection = [];
    private readonly ReactiveProperty<int> currentPage = new(1);
    private readonly ReactiveProperty<int> totalPageCount = new(1);
    private readonly SerialDisposable pictures = new();
    private Scripts.News[] models = [];
    private Scripts.News[] pickupNews = [];
    private NewsTabCategory selectedCategory;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    [Stored]
    public NewsTabGroupPresenter TabGroupPresenter { get; set; } = null!;

    [Stored]
    public UIElement ListEmptyPanel { get; set; } = null!;

    [Stored]
    public NewsListPresenter ListPresenter { get; set; } = null!;

    [Stored]
    public PickupNewsBannersPresenter BannersPresenter { get; set; } = null!;

    [Stored]
    public NewsPageViewPresenter NewsPageViewPresenter { get; set; } = null!;

    [Stored]
    public ScrollRect ScrollRect { get; set; } = null!;

    [Stored]
    public UIElement TabPanel { get; set; } = null!;

    [Stored]
    public ImagePanel PickupBarImagePanel { get; set; } = null!;

    [Stored]
    public Sprite NormalNewsPickupImage { get; set; } = null!;

    [Stored]
    public Sprite MovieNewsPickupImage { get; set; } = null!;

    /// <summary>The news above the list.</summary>
    public PickupNewsBanners Banners { get; } = new();

    protected override bool IsOutdated => true;

    private NewsSceneArgs Args => RawArg as NewsSceneArgs ?? new();

    public override IObservable<Unit> Leave(NavigationOptions options) =>
        StoreOnLeaving(options, () => Scripts.News.SetNewsAlreadyRead(models)).SelectMany(_ => base.Leave(options));

    protected override void InitializeCore()
    {
        pictures.AddTo(LifetimeDisposables);
        BannersPresenter.Initialize(Banners.AddTo(LifetimeDisposables), SceneShared);
        BannersPresenter.SetAutoBannerChange();
        RegisterAsDefaultCancelButton(CloseButton);
        TabGroupPresenter.Initialize(Unit.Default, SceneShared);
        ListPresenter.Initialize(modelCollection, SceneShared);
        NewsPageViewPresenter.Initialize(new(currentPage, totalPageCount), SceneShared);
    }

    /// <summary>The board opens by itself, so a page that doesn't come must not end the game; the board is empty then.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => (arrival == Arrival.Anew ? GetPage(1, NewsTabCategory.All) : GetPage(currentPage.Value, selectedCategory))
            .Catch((Exception error) =>
            {
                logger.Warning(error);
                return Observable.Return(new NewsInfoTopResponse { NewsInfoResponses = [], PickupNewsInfoResponses = [], TotalPageCount = 1 });
            })
            .Do(Take)
            .ToUnit();

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            OpenFirstPage();
        }

        SetCollection();
    }

    /// <summary>After an article the marks of the page are up to date.</summary>
    protected override IObservable<Unit> RenewAsync() => GetCurrentPageNews(keepScroll: true);

    protected override IObservable<Unit> CancelDefault() => NavigationService.Current.NavigateBackWithUnloadSelfAsync(Unit.Default);

    private void OpenFirstPage()
    {
        var isMovieView = Args.NewsViewType == NewsViewType.Movie;
        PickupBarImagePanel.Sprite = isMovieView ? MovieNewsPickupImage : NormalNewsPickupImage;
        TabPanel.Show(!isMovieView);
        ListPresenter.CanShareToTalk.Value = Args.CanShareToTalk;
        TabGroupPresenter.Reset(models);
        (selectedCategory, currentPage.Value) = (NewsTabCategory.All, 1);
        ScrollRect.VerticalNormalizedPosition = 1;
        TabGroupPresenter.SelectedTabIndex.Skip(1).Subscribe(OpenTab).AddTo(VisitDisposables);
        currentPage.Skip(1).Select(_ => GetCurrentPageNews(keepScroll: false).OrNothing()).Switch().Subscribe().AddTo(VisitDisposables);
    }

    /// <summary>Starts with the tab's first page, even if that is the page in view.</summary>
    private void OpenTab(int index)
    {
        selectedCategory = (NewsTabCategory)index;
        currentPage.SetValueAndForceNotify(1);
    }

    private IObservable<Unit> GetCurrentPageNews(bool keepScroll) => GetPage(currentPage.Value, selectedCategory).Do(page =>
    {
        Take(page);
        if (!keepScroll)
        {
            ScrollRect.VerticalNormalizedPosition = 1;
        }

        SetCollection();
    }).ToUnit();

    private IObservable<NewsInfoTopResponse> GetPage(int page, NewsTabCategory tab) =>
        Scripts.News.GetNewsPage(page, tab.GetNewsCategoryButAll(), Args.NewsViewType).SelectMany(LoadPictures);

    /// <summary>Those of the former page are kept until then, as many stand on the next one too.</summary>
    private IObservable<NewsInfoTopResponse> LoadPictures(NewsInfoTopResponse page)
    {
        var next = new NewsPictures(page.PickupNewsInfoResponses.Concat(page.NewsInfoResponses).Select(static news => new Scripts.News(news)));
        pictures.Disposable = next;
        return next.WaitAsync().Select(_ => page);
    }

    private void Take(NewsInfoTopResponse page)
    {
        pickupNews = Array.ConvertAll(page.PickupNewsInfoResponses, static news => new Scripts.News(news));
        models = Array.ConvertAll(page.NewsInfoResponses, static news => new Scripts.News(news));
        totalPageCount.Value = page.TotalPageCount;
    }

    private void SetCollection()
    {
        NewsPageViewPresenter.UpdateView();
        TabGroupPresenter.Recount(models);
        var hasNews = Array.Exists(models, news => news.NewsCategory.IsVisible(selectedCategory));
        ListEmptyPanel.Show(!hasNews);
        Banners.Reset(pickupNews);
        BannersPresenter.Show(selectedCategory == NewsTabCategory.All && pickupNews.Length > 0);
        modelCollection.ReplaceAll(hasNews ? models : []);
    }
}
