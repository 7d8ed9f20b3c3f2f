/*
 * Draws help chapters that fold open to their pages, and opens the article popup when a page is
 * tapped. A chapter panel fills a nested list with its pages, and a page panel looks up its
 * subject in ArticleMasterCache. The panels serve both how to play and the FAQ, since each Help
 * object itself answers whether its article offers contact. A derived page panel can override
 * IsArticleOnly to keep the popup to a single article.
 */
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Data.Help;

namespace Solvane.Quorin.Areas.Menu.Presenters;

/// <param name="Picture">The name of its icon among the pictures of the help.</param>
public sealed record HelpChapterPanelPresenterArgs(string ChapterName, string Picture, Help[] Pages);

public class HelpChapterCollectionPresenter : RowListPresenter<HelpChapterPanelPresenterArgs, HelpChapterPanelPresenter>;

/// <summary>A chapter that folds open to its pages.</summary>
public class HelpChapterPanelPresenter : SolvanePresenterBase<HelpChapterPanelPresenterArgs>
{
    /// <summary>
    /// Starts closed. The subscription in Initialize receives this value at once, so the pages are
    /// hidden before the first click.
    /// </summary>
    private readonly ReactiveProperty<bool> isOpened = new(false);

    [Stored]
    public TextElement TitleText { get; set; } = null!;

    [Stored]
    public ImageElement Picture { get; set; } = null!;

    [Stored]
    public Sprite OpenButtonSprite { get; set; } = null!;

    [Stored]
    public Sprite CloseButtonSprite { get; set; } = null!;

    [Stored]
    public ImageElement ToggleButtonImage { get; set; } = null!;

    [Stored]
    public PanelBase HelpsBasePanel { get; set; } = null!;

    [Stored]
    public Button OpenHelpsButton { get; set; } = null!;

    [Stored]
    public HelpCollectionPresenter CollectionPresenter { get; set; } = null!;

    public override void Initialize(HelpChapterPanelPresenterArgs presenterArgument, SceneSharedParameters sceneShared)
    {
        TitleText.Text = presenterArgument.ChapterName;
        // When no picture is found, the sprite already set stays. A Picture of Faq3 is looked up
        // as Help/Faq3.
        Picture.Sprite = Resources.Load<Sprite>($"Help/{presenterArgument.Picture}") ?? Picture.Sprite;
        // Pages go by ArticleId here, while the related lists go by PageNumber.
        CollectionPresenter.Initialize(new ReactiveCollection<Help>(presenterArgument.Pages.OrderBy(static page => page.ArticleId)), sceneShared);
        isOpened.Subscribe(isOpen =>
        {
            HelpsBasePanel.Show(isOpen);
            ToggleButtonImage.Sprite = isOpen ? CloseButtonSprite : OpenButtonSprite;
        }).AddTo(LifetimeDisposables);
        OpenHelpsButton.SubscribeClick(sceneShared.CanUserInput, () =>
        {
            isOpened.Value = !isOpened.Value;
            return Observable.ReturnUnit();
        }).AddTo(LifetimeDisposables);
    }
}

public class HelpCollectionPresenter : RowListPresenter<Help, HelpPanelPresenter>;

/// <summary>The subject of a page. A tap opens it, and from there the player can read on.</summary>
public class HelpPanelPresenter : SolvanePresenterBase<Help>
{
    [Stored]
    public TextElement TitleText { get; set; } = null!;

    /// <summary>Shows the page's own picture, if it has one.</summary>
    [Stored]
    public ImageElement Picture { get; set; } = null!;

    [Stored]
    public Button ShowHelpButton { get; set; } = null!;

    /// <summary>Lists of related help open their articles alone.</summary>
    protected virtual bool IsArticleOnly => false;

    public override void Initialize(Help presenterArgument, SceneSharedParameters sceneShared)
    {
        // An article missing from the cache gets an empty title instead of an exception.
        TitleText.Text = ArticleMasterCache.ByArticleId.GetValueOrDefault(presenterArgument.ArticleId)?.ArticleSubject ?? "";
        Picture.Sprite = Resources.Load<Sprite>($"Help/{presenterArgument.ArticleId}") ?? Picture.Sprite;
        // The arguments are built anew at each tap. The popup writes the article it moved to into
        // them, so a shared object would make the next tap open that one instead of this panel's.
        // IsContactUs is also asked only at the tap.
        ShowHelpButton.SubscribeClick(sceneShared.CanUserInput, () => Help.ShowHelpPopup(
            new(presenterArgument.ArticleId, presenterArgument.IsContactUs) { IsArticleOnlyByHelp = IsArticleOnly })).AddTo(LifetimeDisposables);
    }
}
