/*
 * Shows an article in a web view and lets the player move through the others of its kind in a
 * ring. Swipes, buttons and movePageTrigger all feed MovePage, which picks the order of articles,
 * stores the new id in the scene arguments, refreshes the headers and loads the page. On arrival
 * the article is fetched in ArriveAsync and then shown in Fill. The popup answers true when the
 * player wants to write to the support, and Help.ShowHelpPopup then opens the mail popups.
 */
using Solvane.Quorin.Data.Help;
using Solvane.Quorin.Features.Input;
using Solvane.Quorin.Features.WebPages;

namespace Solvane.Quorin.Areas.Menu.Scenes;

public enum HelpPopupType
{
    None,
    Help,
    FAQ,
}

/// <summary>An article of how to play, or of questions and answers. The player can go on to the next ones.</summary>
public class HelpPopupScene : SolvanePopupSceneBase<bool>
{
    private readonly Subject<int> movePageTrigger = new();
    private readonly SerialDisposable way = new();
    private readonly WebViewPresenterArgs page = new();

    /// <summary>Bears the name of the chapter.</summary>
    [Stored]
    public TextElement DialogHeaderText { get; set; } = null!;

    [Stored]
    public TextElement ContentHeaderText { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public Button ContactUsButton { get; set; } = null!;

    [Stored]
    public WebViewPresenter WebViewPresenter { get; set; } = null!;

    [Stored]
    public SwipeInput SwipeInput { get; set; } = null!;

    /// <summary>Leads to the other articles.</summary>
    [Stored]
    public PanelBase TextBasePanel { get; set; } = null!;

    [Stored]
    public Button LastButton { get; set; } = null!;

    [Stored]
    public Button NextButton { get; set; } = null!;

    private HelpPopupSceneArgs Args => RawArg as HelpPopupSceneArgs ?? throw new InvalidOperationException("There is no article to show.");

    /// <summary>
    /// IsArticleOnlyByHelp decides before any lookup. An id known to both caches counts as Help,
    /// and one known to neither as None.
    /// </summary>
    private HelpPopupType PopupType => Args.IsArticleOnlyByHelp || HelpMasterCache.ByArticleId.Contains(Args.ArticleId) ? HelpPopupType.Help
        : FAQMasterCache.ByArticleId.Contains(Args.ArticleId) ? HelpPopupType.FAQ
        : HelpPopupType.None;

    public override IObservable<Unit> Enter(NavigationOptions options) => base.Enter(options)
        .SelectMany(_ => WebViewPresenter.Enter(WebViewUrlType.Help.ToUrl(Args.ArticleId)));

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        WebViewPresenter.Leave();
        return base.Leave(options);
    }

    protected override void InitializeCore()
    {
        // The web view gets the trigger through page, so page must hold it before Initialize.
        page.MovePageTrigger = movePageTrigger;
        WebViewPresenter.Initialize(page, SceneShared);
        RegisterAsDefaultCancelButton(BackButton, Close);
        BindClick(ContactUsButton, static () => NavigationService.Current.NavigateBackWithUnloadSelfAsync(true));
        // Left and last step back by one, right and next step forward by one. Only these four wait
        // for CanUserInput: movePageTrigger is merged after the filter, so its steps pass even
        // while input is blocked.
        Observable.Merge(
                SwipeInput.OnLeftSwipeAsObservable().Select(static _ => -1),
                SwipeInput.OnRightSwipAsObservable().Select(static _ => 1),
                LastButton.OnClickAsObservable().Select(static _ => -1),
                NextButton.OnClickAsObservable().Select(static _ => 1))
            .Where(_ => CanUserInput.Value)
            .Merge(movePageTrigger)
            .Subscribe(MovePage).AddTo(LifetimeDisposables);
        way.AddTo(LifetimeDisposables);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => WebViewPresenter.View.FetchAsync(WebViewUrlType.Help.ToUrl(Args.ArticleId));

    protected override void Fill(Arrival arrival)
    {
        WebViewPresenter.View.ShowFetched();
        if (arrival == Arrival.Anew)
        {
            // An opener that gave no trigger gets an empty one, so the subscription below works
            // either way.
            page.ObservableEventTrigger = Args.EventTrigger ?? new();
            // Each event that arrives replaces the one in way, and a SerialDisposable disposes
            // what it held, so at most one runs at a time.
            page.ObservableEventTrigger.Subscribe(next => way.Disposable = next.Subscribe()).AddTo(VisitDisposables);
        }

        UpdateInfo();
    }

    /// <summary>The article some places further in the order of all, which begins again after the last.</summary>
    private static int Step(int[] order, int article, int places)
    {
        // IndexOf gives -1 for an article that isn't in the order, so a step forward from it leads
        // to the first one.
        var place = Array.IndexOf(order, article) + places;
        // In C# a remainder keeps the sign of the dividend, hence the second one. With five
        // articles, place -1 gives (-1 + 5) % 5 = 4, the last, and place 5 gives 0, the first. An
        // empty order returns the article itself, as a remainder by zero would throw.
        return order.Length == 0 ? article : order[((place % order.Length) + order.Length) % order.Length];
    }

    /// <summary>
    /// Popups with an event trigger, or marked IsExWithNoTrigger, close with the cancel result. The
    /// others answer false, which ShowHelpPopup takes as no wish to write.
    /// </summary>
    private IObservable<Unit> Close() => Args.EventTrigger is null && !Args.IsExWithNoTrigger
        ? NavigationService.Current.NavigateBackWithUnloadSelfAsync(false)
        : SolvanePopupResult.NavigateAsCancelAsync<object?>();

    private void MovePage(int places)
    {
        // Hiding TextBasePanel doesn't end the subscription to swipes, so this check is what keeps
        // a lone article in place.
        if (Args.IsArticleOnlyByHelp)
        {
            return;
        }

        // An article of type None has no order to move in, so it stays.
        switch (PopupType)
        {
            case HelpPopupType.Help:
                Open(WebViewUrlType.Help, [.. HelpMasterCache.GetOrderedAllHelp().Select(static page => page.ArticleId)], places);
                break;
            case HelpPopupType.FAQ:
                Open(WebViewUrlType.Faq, [.. FAQMasterCache.GetOrderedAllFaq().Select(static page => page.ArticleId)], places);
                break;
        }
    }

    /// <summary>Whoever opened the popup finds the article in its arguments, in case the player has a question about it.</summary>
    private void Open(WebViewUrlType type, int[] order, int places)
    {
        // The id must change first: UpdateInfo and the address of the page both read it from the
        // arguments.
        Args.ArticleId = Step(order, Args.ArticleId, places);
        UpdateInfo();
        WebViewPresenter.Load(type.ToUrl(Args.ArticleId));
    }

    private void UpdateInfo()
    {
        DialogHeaderText.Text = Args.IsArticleOnlyByHelp ? "說明" : GetChapterTitle();
        ContentHeaderText.Text = ArticleMasterCache.ByArticleId.GetValueOrDefault(Args.ArticleId)?.ArticleSubject ?? "";
        ContactUsButton.Show(Args.IsContactUs);
        TextBasePanel.Show(!Args.IsArticleOnlyByHelp);
    }

    /// <summary>
    /// First needs a row for the article. PopupType has found one in the same cache, except when
    /// IsArticleOnlyByHelp skips the lookup, and in that case UpdateInfo doesn't call this method.
    /// A chapter missing from its cache falls back to the general title.
    /// </summary>
    private string GetChapterTitle() => PopupType switch
    {
        HelpPopupType.Help => HelpChapterMasterCache.ByChapterId.GetValueOrDefault(HelpMasterCache.ByArticleId[Args.ArticleId].First().ChapterId)?.ChapterName,
        HelpPopupType.FAQ => FAQChapterMasterCache.ByChapterId.GetValueOrDefault(FAQMasterCache.ByArticleId[Args.ArticleId].First().ChapterId)?.ChapterName,
        _ => null,
    } ?? "說明";
}
