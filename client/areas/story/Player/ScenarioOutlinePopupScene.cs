/*
 * Shows a story's outline and progress in a popup that closes with true to skip or false to stay.
 * InitializeCore connects the buttons and the progress view, and Fill copies the arguments into
 * the labels and the progress.
 */
using Solvane.Quorin.Areas.Scenario.Presenters;
using Solvane.Quorin.Areas.Scenario.Scripts;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Scenario.Scenes;

/// <summary>
/// Carries what the popup shows. Texts left out are empty and counts are 0.
/// </summary>
public sealed class ScenarioOutlinePopupSceneArgs() : PopupSceneArgsBase(SceneNames.ScenarioOutlinePopup, PopupFeedbackType.Warning)
{
    public string QuestNumber { get; init; } = "";

    public string Title { get; init; } = "";

    public string StoryOutline { get; init; } = "";

    public int ProgressTotal { get; init; }

    public int ProgressCurrent { get; init; }
}

/// <summary>Tells what a story is about and asks whether to skip the rest.</summary>
public sealed class ScenarioOutlinePopupScene : ArgumentPopupSceneBase<ScenarioOutlinePopupSceneArgs>
{
    /// <summary>
    /// Belongs to the popup and is apart from the player's own progress, so filling it does not
    /// change a running story.
    /// </summary>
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

    protected override void InitializeCore()
    {
        // The view is given the same object that Fill writes to, so Fill has only to set values.
        ProgressPresenter.Initialize(progress, SceneShared);
        // As the default cancel button, it gives the answer that leaves the story going.
        RegisterAsDefaultCancelButton(CancelButton, static () => CloseAsync(false));
        BindClick(OkButton, static () => CloseAsync(true));
    }

    protected override void Fill(ScenarioOutlinePopupSceneArgs args)
    {
        (QuestNumberLabel.Text, TitleLabel.Text, OutlineLabel.Text) = (args.QuestNumber, args.Title, args.StoryOutline);
        (progress.Current.Value, progress.Total.Value) = (args.ProgressCurrent, args.ProgressTotal);
    }
}
