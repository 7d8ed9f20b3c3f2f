using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.CommonSelection;
using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>Answers a difficulty: the current one when it is closed.</summary>
/// <param name="section">Without one, all that the player has reached anywhere is offered.</param>
/// <param name="currentDifficulty">That of the list.</param>
public sealed class CommonQuestDifficultySelectionPopupSceneArgs(SectionElement? section, QuestDifficulty currentDifficulty) : PopupSceneArgsBase(SceneNames.CommonQuestDifficultySelectionPopup)
{
    public QuestDifficulty CurrentDifficulty => currentDifficulty;

    public bool IsSelectable(QuestDifficulty difficulty) => ApplicationContext.Current.User.QuestContext.QuestStatus.Any(status =>
        status.Difficulty == difficulty && status.State > QuestState.Lock && (section is null || IsInSection(status, section)));

    private static bool IsInSection(UserQuestStatus status, SectionElement section) =>
        QuestMasterCache.ByQuestIdAndDifficulty.TryGetValue((status.QuestId, status.Difficulty), out var quest)
        && MainQuestMasterCache.ByGroupId.TryGetValue(quest.QuestGroupId, out var group)
        && (group.WorldId, group.AreaId, group.SectionNo) == (section.WorldId, section.AreaId, section.SectionNo);
}

public sealed class CommonQuestDifficultySelectionPopupScene : ArgumentPopupSceneBase<CommonQuestDifficultySelectionPopupSceneArgs>
{
    /// <summary>Normal, hard and extra.</summary>
    [Stored]
    public Button[] DifficultyButtons { get; set; } = [];

    [Stored]
    public Button CloseButton { get; set; } = null!;

    private IEnumerable<(Button Button, QuestDifficulty Difficulty)> Choices => DifficultyButtons.Zip([QuestDifficulty.Normal, QuestDifficulty.Hard, QuestDifficulty.Extra]);

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(CloseButton, () => CloseAsync(Args.CurrentDifficulty));
        foreach (var (button, difficulty) in Choices)
        {
            button.SubscribeClick(CanUserInput, () => CloseAsync(difficulty)).AddTo(LifetimeDisposables);
        }
    }

    protected override void Fill(CommonQuestDifficultySelectionPopupSceneArgs args)
    {
        foreach (var (button, difficulty) in Choices)
        {
            button.Interactable = args.IsSelectable(difficulty);
        }
    }
}
