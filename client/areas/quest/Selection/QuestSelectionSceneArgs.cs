using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Quest.Scenes;

public sealed class QuestSelectionSceneArgs : SolvaneSceneArgsBase
{
    public QuestSelectionSceneArgs(
        int questGroupId, QuestDifficulty difficulty, UserGuildPromptResponse? userGuildPromptResponse, MainQuestAreaMapRareMonsterResponse[] rareMonsterResponses)
        : base(SceneNames.QuestSelection)
    {
        (QuestGroupId, Difficulty, UserGuildPromptResponse, RareMonsterResponses) = (questGroupId, difficulty, userGuildPromptResponse, rareMonsterResponses);
        LoadingDisplay = LoadingDisplay.GetDefault(immediately: false);
        LoadingDisplay.HideNavigationLoadingTiming = HideNavigationLoadingTiming.BeforeTransition;
    }

    public int QuestGroupId { get; }

    public QuestDifficulty Difficulty { get; }

    /// <summary>An invitation to a guild that is shown on arrival.</summary>
    public UserGuildPromptResponse? UserGuildPromptResponse { get; }

    public MainQuestAreaMapRareMonsterResponse[] RareMonsterResponses { get; }
}
