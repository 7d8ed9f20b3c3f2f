using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.CommonSelection;
using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <param name="section">Offers only what the player has reached there; without one, anything that they have reached.</param>
/// <param name="currentDifficulty">That of the list.</param>
public sealed class CommonQuestDifficultySelectionPopupSceneArgs(SectionElement? section, QuestDifficulty currentDifficulty)
    : QuestDifficultySelectionPopupSceneArgs(currentDifficulty, SceneNames.CommonQuestDifficultySelectionPopup)
{
    protected override bool Counts(UserQuestStatus quest) => section is null
        || (QuestMasterCache.ByQuestIdAndDifficulty.TryGetValue((quest.QuestId, quest.Difficulty), out var master)
            && MainQuestMasterCache.ByGroupId.TryGetValue(master.QuestGroupId, out var group)
            && (group.WorldId, group.AreaId, group.SectionNo) == (section.WorldId, section.AreaId, section.SectionNo));
}

public sealed class CommonQuestDifficultySelectionPopupScene : QuestDifficultySelectionPopupScene;
