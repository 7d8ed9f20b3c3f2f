using Solvane.Quorin.Areas.Gacha.Presenters;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Gacha.Scenes;

using Rewards = Scripts.GachaCharacterLevelExcessReward.GachaCharacterLevelExcessReward;

/// <summary>The way to what characters brought in place of levels that they can't have.</summary>
public class GachaCharacterLevelExcessRewardPopupSceneArgs(SolvaneObjectResponse[] rewardResponses, string sceneName = SceneNames.GachaCharacterLevelExcessRewardPopup)
    : PopupSceneArgsBase(sceneName)
{
    public SolvaneObjectResponse[] RewardResponses { get; } = rewardResponses;
}

/// <summary>The same for skill levels.</summary>
public sealed class GachaCharacterSkillLevelExcessRewardPopupSceneArgs(SolvaneObjectResponse[] rewardResponses)
    : GachaCharacterLevelExcessRewardPopupSceneArgs(rewardResponses, SceneNames.GachaCharacterSkillLevelExcessRewardPopup);

/// <summary>Shows what characters brought in place of levels that they can't have.</summary>
public class GachaCharacterLevelExcessRewardPopupScene : ArgumentPopupSceneBase<GachaCharacterLevelExcessRewardPopupSceneArgs>
{
    private readonly Rewards rewards = new([]);

    [Stored]
    public GachaCharacterLevelExcessRewardPresenter Presenter { get; set; } = null!;

    protected override void InitializeCore() => Presenter.Initialize(rewards, SceneShared);

    protected override void Fill(GachaCharacterLevelExcessRewardPopupSceneArgs args) => rewards.ResetItems(args.RewardResponses);

    protected override bool CanGlobalBackCore() => true;
}

/// <summary>The same for skill levels.</summary>
public sealed class GachaCharacterSkillLevelExcessRewardPopupScene : GachaCharacterLevelExcessRewardPopupScene;
