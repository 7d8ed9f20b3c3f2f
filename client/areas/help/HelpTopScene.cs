/*
 * Offers the ways to the FAQ, how to play, contact and opinions, above a list of known problems.
 * newsCollection links loading and display: ArriveAsync replaces its content with the bug news,
 * and both the list and the visibility of InfoElement follow it. A row shows when the news was
 * published and its headline, and a tap opens the details.
 */
using Solvane.Quorin.Areas.News.Scenes;

namespace Solvane.Quorin.Areas.Menu.Scenes;

using News = Solvane.Quorin.Areas.News.Scripts.News;

public sealed class HelpTopSceneArgs() : SceneArgsBase(SceneNames.HelpTop);

/// <summary>The ways to all kinds of help, above the problems that are known.</summary>
public sealed class HelpTopScene : MenuPageSceneBase
{
    private readonly ReactiveCollection<News> newsCollection = [];

    [Stored]
    public Button FaqButton { get; set; } = null!;

    [Stored]
    public Button HowToPlayButton { get; set; } = null!;

    [Stored]
    public Button ContactUsButton { get; set; } = null!;

    [Stored]
    public Button OpinionButton { get; set; } = null!;

    [Stored]
    public UIElement InfoElement { get; set; } = null!;

    [Stored]
    public HelpBugInfoListPresenter ListPresenter { get; set; } = null!;

    protected override void InitializeCore()
    {
        ListPresenter.Initialize(newsCollection, SceneShared);
        // The argument true reports the current count at once, so InfoElement is hidden while the
        // collection is still empty and not only after its first change.
        newsCollection.ObserveCountChanged(true).Select(static count => count > 0).SubscribeToShow(InfoElement).AddTo(LifetimeDisposables);
        BindClick(FaqButton, static () => NavigationService.Current.NavigateAsync(new HelpFaqSceneArgs(isContactUs: false)));
        BindClick(HowToPlayButton, static () => NavigationService.Current.NavigateAsync(new HelpHowToPlaySceneArgs()));
        BindClick(ContactUsButton, static () => NavigationService.Current.NavigateAsync(new HelpContactUsSceneArgs()));
        // Unlike the three above, this one keeps the scene, since a popup opens over it.
        BindClick(OpinionButton, static () => NavigationService.Current.NavigateAsync(new HelpSendOpinionPopupSceneArgs(), keepCurrentScene: true));
    }

    /// <summary>
    /// Replaces the rows instead of adding to them, so a second arrival doesn't show the same news
    /// twice.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => News.GetBugNews().Do(news => newsCollection.ReplaceAll(news)).ToUnit();
}

public sealed class HelpBugInfoListPresenter : RowListPresenter<News, HelpBugInfoPanelPresenter>;

public sealed class HelpBugInfoPanelPresenter : SolvanePresenterBase<News>
{
    [Stored]
    public TextElement Body { get; set; } = null!;

    [Stored]
    public Button Button { get; set; } = null!;

    public override void Initialize(News news, SceneSharedParameters sceneShared)
    {
        // Hours run from 00 to 23, so five past two in the afternoon reads 14:05.
        Body.Text = $"{news.BeginPublish:yyyy/MM/dd HH:mm}\n{news.Headline}";
        Button.SubscribeClick(sceneShared.CanUserInput, () => NavigationService.Current.NavigateAsync(new NewsDetailPopupSceneArgs(news))).AddTo(LifetimeDisposables);
    }
}
