using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Features.WebPages;

/// <summary>Shows pages of the game's servers with the game's own texts, pictures and buttons.</summary>
public class WebView : ScriptComponent
{
    /// <summary>Seconds that a screen waits with its entry for a page.</summary>
    private const double LongestWait = 0.5;

    /// <summary>What each kind of block is copied from: a text, a picture or a button.</summary>
    private static readonly Dictionary<WebBlockKind, string> templates = Enum.GetValues<WebBlockKind>().ToDictionary(static kind => kind, static kind => $"Prefabs/Web/{kind}");

    private readonly SerialDisposable loading = new();
    private readonly CompositeDisposable blocks = [];
    private readonly Subject<string?> loadCompleted = new();
    private readonly Subject<WebMessage> received = new();
    private Uri? address;
    private IReadOnlyDictionary<string, string>? headers;
    private (string Url, IReadOnlyList<WebBlock> Page)? fetched;

    [Stored]
    public PanelBase Page { get; set; } = null!;

    [Stored]
    public ScrollViewer Scroller { get; set; } = null!;

    /// <summary>Tells after each load why it failed, or null.</summary>
    public IObservable<string?> LoadCompletedAsObservable() => loadCompleted;

    public IObservable<WebMessage> ReceivedMessageAsObservable() => received;

    /// <summary>Fetches a page that is to be loaded soon. Whether it comes in time or not, and why, is no matter before it is loaded.</summary>
    public IObservable<Unit> FetchAsync(string url)
    {
        fetched = null;
        return Web.GetText(url).Select(WebPage.Read)
            .TakeUntil(Observable.Timer(LongestWait))
            .Catch(static (Exception _) => Observable.Empty<IReadOnlyList<WebBlock>>())
            .Do(page => fetched = (url, page))
            .ToUnit()
            .DefaultIfEmpty();
    }

    /// <summary>Shows the page that was fetched, if it has come, so that it has its place before the screen is seen.</summary>
    public void ShowFetched()
    {
        if (fetched is { Page: var page })
        {
            Fill(page);
            Show();
        }
    }

    /// <summary>A page that comes replaces the present one. It is not seen before it is shown.</summary>
    /// <param name="headers">Sent with each request to the page's server.</param>
    public void Load(string url, IReadOnlyDictionary<string, string>? headers = null)
    {
        this.headers = headers;
        if (!Uri.TryCreate(url, UriKind.Absolute, out address) || (address.Scheme != Uri.UriSchemeHttp && address.Scheme != Uri.UriSchemeHttps))
        {
            loadCompleted.OnNext($"'{url}' is no address of a page.");
            return;
        }

        if (fetched?.Url == url)
        {
            fetched = null;
            loadCompleted.OnNext(null);
            return;
        }

        loading.Disposable = Web.GetText(url, headers).Select(WebPage.Read).Subscribe(
            page =>
            {
                Fill(page);
                loadCompleted.OnNext(null);
            },
            error => loadCompleted.OnNext(error.Message));
    }

    public void Show() => Scroller.Visibility.Value = Visibility.Visible;

    /// <summary>Tells, in place of a page that hasn't come, that there is none.</summary>
    public void ShowFailure()
    {
        Fill([new(WebBlockKind.Centered, $"{Term.Title.ConnectionFailingText.GetTerm()}\n{Term.Title.ConnectionFailingServerText.GetTerm()}")]);
        Show();
    }

    /// <summary>A page that is still on its way doesn't come any more.</summary>
    public void Hide()
    {
        loading.Disposable = null;
        Scroller.Visibility.Value = Visibility.Hidden;
    }

    protected override void OnAwake()
    {
        loading.AddTo(this);
        blocks.AddTo(this);
        Hide();
    }

    private void Fill(IReadOnlyList<WebBlock> page)
    {
        blocks.Clear();
        foreach (var former in Page.Transform.Children.ToArray())
        {
            former.SceneObject.DestroyDetached();
        }

        foreach (var block in page)
        {
            var template = Resources.Load<SceneObject>(templates[block.Kind]) ?? throw new FileNotFoundException($"There is no template '{templates[block.Kind]}'.");
            Fill(template.Copy(Page.Transform), block);
        }

        Scroller.ResetScrollPosition(forceUpdate: true);
    }

    private void Fill(SceneObject item, WebBlock block)
    {
        if (block.Kind == WebBlockKind.Picture)
        {
            ShowPicture(item.GetComponent<ImageElement>()!, block.Target ?? "");
            return;
        }

        item.GetComponentInChildren<TextElement>(true)?.Text = block.Text;
        if (block is { Kind: WebBlockKind.Item, Target: { } picture })
        {
            var icon = item.GetComponentInChildren<ImageElement>(true)!;
            icon.Show(true);
            ShowPicture(icon, picture);
        }
        else if (block.Target is { } link)
        {
            item.GetComponent<Button>()?.OnClickAsObservable().Subscribe(_ => Follow(link)).AddTo(blocks);
        }
    }

    /// <summary>Pages name pictures as the game's tables do, by bundle and name.</summary>
    private void ShowPicture(ImageElement image, string name)
    {
        var slash = name.LastIndexOf('/');
        if (slash <= 0)
        {
            return;
        }

        QuorinDynamicAsset.InBundle<Sprite>(name[..slash], name).LoadAsync().Subscribe(sprite => image.Sprite = sprite ?? image.Sprite, error => Log.Warning($"The picture '{name}' of a page can't be loaded: {error.Message}")).AddTo(blocks);
    }

    private void Follow(string link)
    {
        if (WebMessage.Read(link) is { } message)
        {
            received.OnNext(message);
        }
        else if (Uri.TryCreate(address, link, out var next) && next.Authority == address!.Authority)
        {
            Load(next.AbsoluteUri, headers);
        }
        else
        {
            Application.OpenAddress(link);
        }
    }
}
