using Solvane.Quorin.Areas.News.Scripts;

namespace Solvane.Quorin.Features.WebPages;

/// <summary>Where a screen hears of what its page asks for. What nobody wants to hear is dropped.</summary>
public class WebViewPresenterArgs
{
    /// <summary>Ways to other screens. Each has begun and goes on when it is subscribed.</summary>
    public Subject<IObservable<Unit>>? ObservableEventTrigger { get; set; }

    /// <summary>Lets ways begin only when they are subscribed, by another screen for example.</summary>
    public bool StartsWaysLater { get; set; }

    /// <summary>By how many articles the player wants to go on.</summary>
    public Subject<int>? MovePageTrigger { get; set; }

    /// <summary>The page asks to be closed.</summary>
    public Subject<Unit>? ObservableUnitEventTrigger { get; set; }
}

/// <summary>Shows a page of the game's servers on a screen, and turns its links into ways through the game.</summary>
public class WebViewPresenter : SolvanePresenterBase<WebViewPresenterArgs>
{
    private const string NumberMissing = "ID指定がありません";
    private const string TypeMissing = "NavigationTypeのID指定がありません";

    private static readonly Logger logger = new(nameof(WebViewPresenter));

    private WebViewPresenterArgs argument = new();
    private string? url;
    private bool isTakingReward;

    [Stored]
    public WebView View { get; set; } = null!;

    public override void Initialize(WebViewPresenterArgs presenterArgument, SceneSharedParameters sceneShared)
    {
        argument = presenterArgument;
        View.LoadCompletedAsObservable().Subscribe(OnLoadCompleted).AddTo(LifetimeDisposables);
        View.ReceivedMessageAsObservable().Subscribe(OnReceivedMessage).AddTo(LifetimeDisposables);
    }

    /// <summary>Loads a page when the screen has settled.</summary>
    public IObservable<Unit> Enter(string url) => Observable.TimerFrames(2).Do(_ => Load(url));

    /// <summary>Takes the place of a page that is still on its way.</summary>
    public void Load(string url)
    {
        logger.DebugFormat("Load: {0}", url);
        this.url = url;
        View.Load(url);
    }

    /// <summary>Loads the present page anew.</summary>
    public void Resume()
    {
        if (url is not null)
        {
            Load(url);
        }
    }

    public void Leave()
    {
        url = null;
        View.Alive()?.Hide();
    }

    protected override void OnApplicationPause(bool isPaused)
    {
        if (!isPaused)
        {
            Resume();
        }
    }

    private void OnLoadCompleted(string? error)
    {
        if (error is null)
        {
            View.Show();
            return;
        }

        logger.Error($"Something wrong in web view loading: {error}");
        if (argument.ObservableEventTrigger is null)
        {
            View.ShowFailure();
            return;
        }

        NavigationService.Current.NavigateBackWithUnloadSelfAsync(false).Subscribe().AddTo(LifetimeDisposables);
    }

    private void OnReceivedMessage(WebMessage message)
    {
        logger.Log(message.RawMessage);
        switch (message.Path)
        {
            case "Navigation":
                Go(() => NewsNavigation.NavigateByNavigationType(ReadType(message)));
                break;
            case "NavigateUrl" or "NavigateUrlForReward" when message.GetText("url") is { } address:
                Go(() => NewsNavigation.NavigateByUrl(address));
                break;
            case "News":
                Go(() => NewsNavigation.NavigateToNewsDetail(ReadNumber(message, "id", NumberMissing)));
                break;
            case "GetReward" when !isTakingReward:
                isTakingReward = true;
                NewsNavigation.NavigateToGetReward(ReadNumber(message, "id", NumberMissing))
                    .Where(static _ => NewsNavigation.IsInGame)
                    .Ensure(() => isTakingReward = false)
                    .Subscribe(_ => View.Hide())
                    .AddTo(LifetimeDisposables);
                break;
            case "Help" or "Faq":
                Go(() => NewsNavigation.NavigateToHelp(ReadNumber(message, "id", NumberMissing), message.GetNumber("isContactUs") ?? -1));
                break;
            case "CharacterBookDetail":
                Go(() => NewsNavigation.NavigateToCharacterBookDetail(ReadNumber(message, "id", NumberMissing)));
                break;
            case "GachaDetail":
                Go(() => NewsNavigation.NavigateToGachaDetail(message.GetNumber("id") ?? 0));
                break;
            case "ReturnNavigation":
                Go(() => SolvanePopupResult.NavigateAsSuccessAsync(NewsNavigation.NavigateByNavigationType(ReadType(message))));
                break;
            case "MoveArticle":
                argument.MovePageTrigger?.OnNext(ReadNumber(message, "move", "moveの指定がありません"));
                break;
            case "Close":
                argument.ObservableUnitEventTrigger?.OnNext(Unit.Default);
                break;
        }
    }

    /// <summary>Begins a way and hands the rest of it to the screen.</summary>
    private void Go(Func<IObservable<Unit>> navigate) =>
        argument.ObservableEventTrigger?.OnNext(argument.StartsWaysLater ? Observable.Defer(navigate) : navigate());

    private static NewsNavigationType ReadType(WebMessage message) => (NewsNavigationType)ReadNumber(message, "navigationType", TypeMissing);

    private static int ReadNumber(WebMessage message, string name, string complaint)
    {
        if (message.GetNumber(name) is { } number)
        {
            return number;
        }

        logger.Log(complaint);
        return 0;
    }
}
