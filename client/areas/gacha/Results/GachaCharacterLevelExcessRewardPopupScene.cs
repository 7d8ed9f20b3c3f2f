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
public class GachaCharacterLevelExcessRewardPopupScene : SolvanePopupSceneBase
{
    private Rewards rewards = null!;

    [Stored]
    public GachaCharacterLevelExcessRewardPresenter Presenter { get; set; } = null!;

    private SolvaneObjectResponse[] Responses =>
        (RawArg as GachaCharacterLevelExcessRewardPopupSceneArgs ?? throw new ArgumentNullException("args")).RewardResponses;

    public override IObservable<Unit> PrepareAsync()
    {
        rewards = new(Responses);
        return base.PrepareAsync();
    }

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options)
    {
        rewards.ResetItems(Responses);
        return base.AdaptAsync(stayVisible, options);
    }

    protected override void InitializeCore() => Presenter.Initialize(rewards, SceneShared);

    protected override bool CanGlobalBackCore() => true;
}

/// <summary>The same for skill levels.</summary>
public sealed class GachaCharacterSkillLevelExcessRewardPopupScene : GachaCharacterLevelExcessRewardPopupScene;
