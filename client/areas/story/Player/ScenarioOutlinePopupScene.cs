using Solvane.Quorin.Areas.Scenario.Presenters;
using Solvane.Quorin.Areas.Scenario.Scripts;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Scenario.Scenes;

public sealed class ScenarioOutlinePopupSceneArgs() : PopupSceneArgsBase(SceneNames.ScenarioOutlinePopup, PopupFeedbackType.Warning)
{
    public string QuestNumber { get; init; } = "";

    public string Title { get; init; } = "";

    public string StoryOutline { get; init; } = "";

    public int ProgressTotal { get; init; }

    public int ProgressCurrent { get; init; }
}

/// <summary>Tells what a story is about and asks whether to skip the rest.</summary>
public sealed class ScenarioOutlinePopupScene : SolvanePopupSceneBase
{
    private readonly ReactiveProperty<ScenarioOutlinePopupSceneArgs> story = new(new ScenarioOutlinePopupSceneArgs());
    private readonly ScenarioProgress progress = new() { PercentageTextColor = { Value = SolvaneColor.UIFontColor.WarningForLight } };

    [Stored]
    public Button CancelButton { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    [Stored]
    public TextElement QuestNumberLabel { get; set; } = null!;

    [Stored]
    public TextElement TitleLabel { get; set; } = null!;

    [Stored]
    public TextElement OutlineLabel { get; set; } = null!;

    [Stored]
    public ScenarioProgressPresenter ProgressPresenter { get; set; } = null!;

    public override IObservable<Unit> OnBeforeShow(bool stayVisible, NavigationOptions options)
    {
        story.Value = (ScenarioOutlinePopupSceneArgs)RawArg!;
        (progress.Current.Value, progress.Total.Value) = (story.Value.ProgressCurrent, story.Value.ProgressTotal);
        return base.OnBeforeShow(stayVisible, options);
    }

    protected override void InitializeCore()
    {
        ProgressPresenter.Initialize(progress, SceneShared);
        story.Subscribe(args => (QuestNumberLabel.Text, TitleLabel.Text, OutlineLabel.Text) = (args.QuestNumber, args.Title, args.StoryOutline)).AddTo(LifetimeDisposables);
        RegisterAsDefaultCancelButton(CancelButton, static () => Answer(false));
        BindClick(OkButton, static () => Answer(true));
    }

    private static IObservable<Unit> Answer(bool skips) => NavigationService.Current.NavigateBackAsync(skips).ToUnit();
}
