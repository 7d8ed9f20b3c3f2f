using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.Mission;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Quest.Presenters.Selection;

/// <summary>A crown for each mission of a quest.</summary>
public sealed class MissionLevelIconsPresenter : RowListPresenter<MissionLevelElement, QuestMissionPresenter>;

/// <summary>A line for each mission of a quest.</summary>
public sealed class QuestMissionsPresenter : RowListPresenter<MissionLevelElement, QuestMissionPresenter>;

/// <summary>A mission's crown, and where there is room, its words.</summary>
public sealed class QuestMissionPresenter : SolvanePresenterBase<MissionLevelElement>
{
    public const int ChainBonusArticleId = 400170;
    public const int SecretArticleId = 300040;

    [Stored]
    public ImageElement IconImage { get; set; } = null!;

    [Stored]
    public TextElement? DetailText { get; set; }

    [Stored]
    public HelpPromptButtonPresenter? HelpPromptButtonPresenter { get; set; }

    public override void Initialize(MissionLevelElement mission, SceneSharedParameters sceneShared)
    {
        IconImage.ShowSprite(QuestSprites.Crown(mission.IsHardMission, mission.IsCompleted));
        DetailText?.Text = mission.DetailText;
        if (mission.IsChainBonus)
        {
            HelpPromptButtonPresenter?.Initialize(ChainBonusArticleId, sceneShared);
        }
    }
}
