using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.Selection;
using Solvane.Quorin.Areas.Scenario.Scripts;

namespace Solvane.Quorin.Areas.Quest.Presenters.Selection;

/// <summary>The row of a story or movie.</summary>
public sealed class StoryQuestPresenter : SolvanePresenterBase<StoryQuest>
{
    [Stored]
    public ImageElement Picture { get; set; } = null!;

    [Stored]
    public UIElement KeyIconElement { get; set; } = null!;

    [Stored]
    public UIElement MovieQuestTagElement { get; set; } = null!;

    /// <summary>Shines around a new story.</summary>
    [Stored]
    public UIElement GleamFrameImage { get; set; } = null!;

    [Stored]
    public ImageElement StateImageElement { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement QuestNumberText { get; set; } = null!;

    [Stored]
    public Button DecideButton { get; set; } = null!;

    public override void Initialize(StoryQuest story, SceneSharedParameters sceneShared)
    {
        (NameText.Text, QuestNumberText.Text) = (story.Name, story.QuestNumber);
        Picture.Sprite = StoryStrips.Of(story.QuestId);
        KeyIconElement.Show(story.IsKeyStory);
        MovieQuestTagElement.Show(story.IsMovieQuest);
        GleamFrameImage.Show(story.State == QuestState.New);
        StateImageElement.ShowSprite(QuestSprites.StoryMark(story.State));
        DecideButton.SubscribeClick(sceneShared.CanUserInput, story.DecideQuestAsync).AddTo(LifetimeDisposables);
    }
}
