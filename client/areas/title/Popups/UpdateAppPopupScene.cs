/*
 * Shows a help article in a web view above a single button that opens the store page or, where
 * none is configured, quits the game. ArriveAsync fetches the article, Fill shows what was
 * fetched, and Enter and Leave pass the scene's coming and going on to the web view.
 */
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Features.WebPages;

namespace Solvane.Quorin.Areas.Title.Scenes;

/// <summary>Asks for a newer version of the game, with the servers' word about it. There is no way past it.</summary>
public sealed class UpdateAppPopupScene : SolvanePopupSceneBase
{
    private const int ArticleId = 9000;

    [Stored]
    public TextElement ButtonText { get; set; } = null!;

    [Stored]
    public Button ToStoreButton { get; set; } = null!;

    [Stored]
    public WebViewPresenter WebViewPresenter { get; set; } = null!;

    protected override bool RequireFetch => false;

    /// <summary>
    /// ArriveAsync and Enter both read this, so the page that is fetched is also the page that is
    /// entered.
    /// </summary>
    private static string Address => WebViewUrlType.Help.ToUrl(ArticleId, cssClass: "page-news");

    public override IObservable<Unit> Enter(NavigationOptions options) => base.Enter(options).SelectMany(_ => WebViewPresenter.Enter(Address));

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        // Runs as soon as Leave is called, before the base class is asked for its own leaving.
        WebViewPresenter.Leave();
        return base.Leave(options);
    }

    protected override void InitializeCore()
    {
        // Label and click share this one value, so a button that reads as quitting also quits.
        var hasStore = AppConfig.StorePageURL.Length > 0;
        ButtonText.Text = hasStore ? Term.Title.UpdateaAppButtonTextAndroid.GetTerm() : Term.Shared.ApplicationQuitConfirmTitle.GetTerm();
        WebViewPresenter.Initialize(new(), SceneShared);
        BindClick(ToStoreButton, () => hasStore ? OutsidePage.OpenAsync(AppConfig.StorePageURL) : Observable.ReturnUnit().Do(static _ => Application.Quit()));
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => WebViewPresenter.View.FetchAsync(Address);

    protected override void Fill(Arrival arrival) => WebViewPresenter.View.ShowFetched();
}
