using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Core.Extensions;
using Solvane.Quorin.Core.Presenter;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Data.Help;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Extensions;
using Talmet.Quorin.Scene;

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
        CollectionPresenter.Now = presenterArgument.Now;
        var chapters = HelpChapterMasterCache.All.Select(static row => new HelpChapter(row)).OrderBy(static chapter => chapter.ChapterId);
        CollectionPresenter.Initialize(new ReactiveCollection<HelpChapter>(chapters), sceneSharedParamter);
    }
}

public class HelpChapterCollectionPresenter : SolvaneCollectionPresenterBase<HelpChapter>
{
    [Stored]
    public PanelBase BasePanel { get; set; } = null!;

    [Stored]
    public HelpChapterPanelPresenter Template { get; set; } = null!;

    public ReactiveProperty<DateTime> Now { get; set; } = null!;

    protected override PanelBase Panel => BasePanel;

    protected override SceneObject SelectTemplate(HelpChapter item) => Template.SceneObject;

    protected override void OnAfterItemAdd(SceneObject presenter, HelpChapter model, int index) =>
        presenter.GetComponent<HelpChapterPanelPresenter>()!.Initialize(new(model, Now), SceneShared);
}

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
            HelpsBasePanel.Visibility.Value = isOpen ? Visibility.Visible : Visibility.Collapsed;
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

public class HelpCollectionPresenter : SolvaneCollectionPresenterBase<Help>
{
    [Stored]
    public PanelBase BasePanel { get; set; } = null!;

    [Stored]
    public HelpPanelPresenter Template { get; set; } = null!;

    protected override PanelBase Panel => BasePanel;

    protected override SceneObject SelectTemplate(Help item) => Template.SceneObject;

    protected override void OnAfterItemAdd(SceneObject presenter, Help model, int index) =>
        presenter.GetComponent<HelpPanelPresenter>()!.Initialize(model, SceneShared);
}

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
