using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Data.Help;

namespace Solvane.Quorin.Areas.Menu.Presenters;

/// <param name="Now">Each new value lets the chapters read their pages anew.</param>
public sealed record HelpHowToPlayPresenterArgs(ReactiveProperty<DateTime> Now);

/// <inheritdoc cref="HelpHowToPlayPresenterArgs"/>
public sealed record HelpChapterPanelPresenterArgs(HelpChapter HelpChapter, ReactiveProperty<DateTime> Now);

public class HelpHowToPlayPresenter : SolvanePresenterBase<HelpHowToPlayPresenterArgs>
{
    [Stored]
    public HelpChapterCollectionPresenter CollectionPresenter { get; set; } = null!;

    public override void Initialize(HelpHowToPlayPresenterArgs presenterArgument, SceneSharedParameters sceneSharedParamter)
    {
        var chapters = HelpChapterMasterCache.All.OrderBy(static row => row.ChapterId)
            .Select(row => new HelpChapterPanelPresenterArgs(new(row), presenterArgument.Now));
        CollectionPresenter.Initialize(new ReactiveCollection<HelpChapterPanelPresenterArgs>(chapters), sceneSharedParamter);
    }
}

public class HelpChapterCollectionPresenter : RowListPresenter<HelpChapterPanelPresenterArgs, HelpChapterPanelPresenter>;

/// <summary>A chapter that folds open to its pages.</summary>
public class HelpChapterPanelPresenter : SolvanePresenterBase<HelpChapterPanelPresenterArgs>
{
    private readonly ReactiveProperty<bool> isHelpsOpenedProperty = new(false);
    private readonly ReactiveCollection<Help> helpCollection = [];

    [Stored]
    public TextElement TitleText { get; set; } = null!;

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

    public override void Initialize(HelpChapterPanelPresenterArgs presenterArgument, SceneSharedParameters sceneSharedParamter)
    {
        var chapter = presenterArgument.HelpChapter;
        TitleText.Text = chapter.ChapterName;
        CollectionPresenter.Initialize(helpCollection, sceneSharedParamter);
        isHelpsOpenedProperty.Subscribe(isOpen =>
        {
            HelpsBasePanel.Show(isOpen);
            ToggleButtonImage.Sprite = isOpen ? CloseButtonSprite : OpenButtonSprite;
        }).AddTo(LifetimeDisposables);
        presenterArgument.Now
            .Subscribe(_ => helpCollection.ReplaceAll([.. HelpMasterCache.ByChapterId[chapter.ChapterId].Select(static row => new Help(row)).OrderBy(static page => page.ArticleId)]))
            .AddTo(LifetimeDisposables);
        OpenHelpsButton.SubscribeClick(sceneSharedParamter.CanUserInput, () =>
        {
            isHelpsOpenedProperty.Value = !isHelpsOpenedProperty.Value;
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

    [Stored]
    public Button ShowHelpButton { get; set; } = null!;

    /// <summary>Lists of related help open their articles alone.</summary>
    protected virtual bool IsArticleOnly => false;

    public override void Initialize(Help presenterArgument, SceneSharedParameters sceneSharedParamter)
    {
        TitleText.Text = ArticleMasterCache.ByArticleId.GetValueOrDefault(presenterArgument.ArticleId)?.ArticleSubject ?? "";
        ShowHelpButton.SubscribeClick(sceneSharedParamter.CanUserInput, () => NavigationService.Current.NavigateAsync(
            new HelpPopupSceneArgs(presenterArgument.ArticleId, isContactUs: false) { IsArticleOnlyByHelp = IsArticleOnly }, keepCurrentScene: true)).AddTo(LifetimeDisposables);
    }
}
