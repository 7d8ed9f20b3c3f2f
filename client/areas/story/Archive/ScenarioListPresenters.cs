using Solvane.Quorin.Areas.Scenario.Scripts;

namespace Solvane.Quorin.Areas.Scenario.Presenters;

public sealed class ScenarioChapterListViewPresenter : RowListPresenter<ScenarioChapterItemBase, ScenarioChapterListViewItemPresenter>;

public sealed class ScenarioStoryListViewPresenter : RowListPresenter<IStoryItem, ScenarioStoryListViewItemPresenter>;

public sealed class ScenarioChapterListViewItemPresenter : SolvanePresenterBase<ScenarioChapterItemBase>
{
    [Stored]
    public ScenarioStoryListViewPresenter StoryListView { get; set; } = null!;

    [Stored]
    public TextElement ChapterTitleLabel { get; set; } = null!;

    public override void Initialize(ScenarioChapterItemBase chapter, SceneSharedParameters sceneShared)
    {
        StoryListView.Initialize(chapter.Stories, sceneShared);
        ChapterTitleLabel.Text = chapter.Title;
    }
}

public sealed class ScenarioStoryListViewItemPresenter : SolvanePresenterBase<IStoryItem>
{
    [Stored]
    public TextElement StoryNumberLabel { get; set; } = null!;

    [Stored]
    public TextElement StoryTitleLabel { get; set; } = null!;

    [Stored]
    public ImageElement Picture { get; set; } = null!;

    [Stored]
    public Button ClickTarget { get; set; } = null!;

    [Stored]
    public UIElement MovieTag { get; set; } = null!;

    public override void Initialize(IStoryItem story, SceneSharedParameters sceneShared)
    {
        (StoryNumberLabel.Text, StoryTitleLabel.Text) = (story.StoryNumber, story.Title);
        Picture.Sprite = story.Picture;
        ClickTarget.SubscribeClick(sceneShared.CanUserInput, story.PlayStoryAsync).AddTo(LifetimeDisposables);
        MovieTag.ShowInPlace(story.IsMovie);
    }
}
