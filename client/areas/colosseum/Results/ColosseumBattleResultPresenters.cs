using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Animations;
using Solvane.Share.Responses.Colosseum;
using Solvane.Shared.Enums;

namespace Solvane.Quorin.Areas.Colosseum.Presenters;

/// <summary>How the points have moved, in battles that move them.</summary>
public sealed class ColosseumBattleResultPointPresenter : SolvanePresenterBase<ColosseumBattleResult>
{
    [Stored]
    public DynamicImage RankIcon { get; set; } = null!;

    [Stored]
    public TextElement GetCpText { get; set; } = null!;

    [Stored]
    public TextElement NextCpText { get; set; } = null!;

    [Stored]
    public Gauge PointGauge { get; set; } = null!;

    [Stored]
    public Gauge AddPointGauge { get; set; } = null!;

    public override void Initialize(ColosseumBattleResult result, SceneSharedParameters sceneShared)
    {
        var change = result.AfterPoint - result.BeforePoint;
        this.Show(result.BattleFieldType == ColosseumPlayerBattleFieldType.RankingBattle);
        RankIcon.ShowRank(result.AfterRank);
        GetCpText.Text = $"{change:+0;-0}".ToEnclosedInColorTag(change < 0 ? SolvaneColor.UIFontColor.Warning : SolvaneColor.UIFontColor.Green);
        NextCpText.Text = $"距離下個等級還有 {result.NextRankNeedPointString}";
        AddPointGauge.ShowProgress(result.AfterRank, result.AfterPoint);
        PointGauge.ShowProgress(result.AfterRank, Math.Min(result.BeforePoint, result.AfterPoint));
    }
}

/// <summary>The box that a win in the league brings.</summary>
public sealed class ColosseumBattleResultBoxRewardPresenter : SolvanePresenterBase<ColosseumBattleResult>
{
    private const float OpeningSeconds = 0.8f;

    private ColosseumBattleRewardBoxIconMasterResponse? box;

    [Stored]
    public DynamicImage BoxIcon { get; set; } = null!;

    [Stored]
    public UIElement ItemPanel { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconPresenter ItemIcon { get; set; } = null!;

    [Stored]
    public TextElement ItemNameText { get; set; } = null!;

    [Stored]
    public EnlargeAnimation OpenAnimation { get; set; } = null!;

    public override void Initialize(ColosseumBattleResult result, SceneSharedParameters sceneShared)
    {
        box = Array.Find(ColosseumContextInfo.Current.ColosseumRankingBattle.BattleRewardBoxIcons, icon => icon.BoxType == result.BoxReward?.BoxType);
        this.Show(box is not null);
        if (box is not null)
        {
            var reward = SolvaneObjectBase.Create(result.BoxReward!.RewardItem);
            BoxIcon.Bind(box.BoxCloseIcon.LoadSpriteAsync());
            ItemIcon.Initialize(new ReactiveProperty<ISolvaneObject?>(reward), sceneShared);
            ItemNameText.Text = $"{reward.Name} GET!!";
        }
    }

    public IObservable<Unit> PlayBoxEffect() => box is null ? Observable.ReturnUnit() : Observable.Timer(OpeningSeconds).SelectMany(_ =>
    {
        SolvaneAudioPlayer.SE.Play("SE_0802");
        BoxIcon.Bind(box.BoxOpenIcon.LoadSpriteAsync());
        ItemPanel.Show(true);
        return OpenAnimation.Play(ItemPanel).LastOrDefaultAsync();
    });
}

public sealed class ColosseumBattleResultNextDailyRewardPresenter : SolvanePresenterBase<ColosseumBattleResult>
{
    [Stored]
    public TextElement InfoText { get; set; } = null!;

    [Stored]
    public ColosseumRewardListPresenter RewardList { get; set; } = null!;

    public override void Initialize(ColosseumBattleResult result, SceneSharedParameters sceneShared)
    {
        var daily = ColosseumContextInfo.Current.ColosseumRankingBattle.DailyBattleInfo;
        var next = daily?.Rewards.Where(step => step.RequireWinNum > (result.DailyBattleResult?.WinNum ?? daily.WinCount)).MinBy(static step => step.RequireWinNum);
        InfoText.Text = next is null ? "完成每日報酬!!" : "下次勝利中能獲得的每日報酬";
        RewardList.Fill(sceneShared, next is null ? [] : [new(next.Reward)]);
    }
}
