using Solvane.Quorin.Areas.Colosseum.Presenters;
using Solvane.Share.Responses.Colosseum;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

public sealed class ColosseumDailyBattleRewardListPopupSceneArgs(ColosseumDailyBattleResponse dailyBattleInfo) : PopupSceneArgsBase(SceneNames.ColosseumDailyBattleRewardListPopup)
{
    public ColosseumDailyBattleResponse DailyBattleInfo => dailyBattleInfo;
}

public sealed class ColosseumDailyBattleRewardListPopupScene : ShowingPopupSceneBase<ColosseumDailyBattleRewardListPopupSceneArgs>
{
    [Stored]
    public ColosseumRewardListPresenter RewardList { get; set; } = null!;

    protected override void Fill(ColosseumDailyBattleRewardListPopupSceneArgs args)
    {
        var daily = args.DailyBattleInfo;
        RewardList.Fill(SceneShared, daily.Rewards.Select(step =>
            new ColosseumRewardRowPresenter.Row(step.Reward, step == daily.Rewards[^1] ? "之後每一勝" : $"第{step.RequireWinNum}勝", daily.WinCount >= step.RequireWinNum)));
    }
}
