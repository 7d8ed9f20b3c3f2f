using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>Answers with a difficulty: the present one when it is just closed.</summary>
public class QuestDifficultySelectionPopupSceneArgs(QuestDifficulty currentDifficulty, string sceneName = SceneNames.QuestDifficultySelectionPopup) : PopupSceneArgsBase(sceneName)
{
    public QuestDifficulty CurrentDifficulty => currentDifficulty;

    /// <summary>Whether the player has any quest of it.</summary>
    public bool IsSelectable(QuestDifficulty difficulty) =>
        ApplicationContext.Current.User.QuestContext.QuestStatus.Any(quest => quest.Difficulty == difficulty && Counts(quest));

    protected virtual bool Counts(UserQuestStatus quest) => true;
}

/// <summary>Lets the player choose among the difficulties that they have reached.</summary>
public class QuestDifficultySelectionPopupScene : ArgumentPopupSceneBase<QuestDifficultySelectionPopupSceneArgs>
{
    [Stored]
    public Button NormalButton { get; set; } = null!;

    [Stored]
    public Button HardButton { get; set; } = null!;

    [Stored]
    public Button ExHardButton { get; set; } = null!;

    /// <summary>Behind each button. The one of the present difficulty is seen.</summary>
    [Stored]
    public UIElement[] ChosenMarks { get; set; } = [];

    [Stored]
    public Button CloseButton { get; set; } = null!;

    private (Button Button, QuestDifficulty Difficulty)[] Choices => [(NormalButton, QuestDifficulty.Normal), (HardButton, QuestDifficulty.Hard), (ExHardButton, QuestDifficulty.Extra)];

    protected override void InitializeCore()
    {
        foreach (var (button, difficulty) in Choices)
        {
            BindClick(button, () => CloseAsync(difficulty));
        }

        RegisterAsDefaultCancelButton(CloseButton, () => CloseAsync(Args.CurrentDifficulty));
    }

    protected override void Fill(QuestDifficultySelectionPopupSceneArgs args)
    {
        foreach (var ((button, difficulty), mark) in Choices.Zip(ChosenMarks))
        {
            mark.ShowInPlace(difficulty == args.CurrentDifficulty);
            button.SetInteractableWithSwitchPattern(args.IsSelectable(difficulty));
        }
    }
}
