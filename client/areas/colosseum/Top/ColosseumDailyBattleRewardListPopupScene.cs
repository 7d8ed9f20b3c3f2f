using Solvane.Quorin.Areas.Colosseum.Presenters;
using Solvane.Share.Responses.Colosseum;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

public sealed class ColosseumDailyBattleRewardListPopupSceneArgs(ColosseumDailyBattleResponse dailyBattleInfo) : PopupSceneArgsBase(SceneNames.ColosseumDailyBattleRewardListPopup)
{
    public ColosseumDailyBattleResponse DailyBattleInfo => dailyBattleInfo;
}

/// <summary>What the day's wins bring, one after the other.</summary>
public sealed class ColosseumDailyBattleRewardListPopupScene : ShowingPopupSceneBase<ColosseumDailyBattleRewardListPopupSceneArgs>
{
    [Stored]
    public PanelBase RewardParent { get; set; } = null!;

    [Stored]
    public ColosseumDailyBattleRewardListItemPresenter RewardPrefab { get; set; } = null!;

    protected override void Fill(ColosseumDailyBattleRewardListPopupSceneArgs args)
    {
        var daily = args.DailyBattleInfo;
        RewardParent.Refill(
            RewardPrefab,
            daily.Rewards.Select(step => new ColosseumDailyBattleRewardListItemPresenterArgs(step, daily.WinCount >= step.RequireWinNum, step == daily.Rewards[^1])),
            SceneShared);
    }
}
