using Solvane.Quorin.Areas.Battle.Presenters.QuestResult;
using Solvane.Quorin.Areas.Battle.Scripts.QuestResult;
using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Data.Colosseum;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Animations;
using Solvane.Shared.Enums;

namespace Solvane.Quorin.Areas.Colosseum.Presenters;

/// <summary>How the points have moved, in battles that move them.</summary>
public sealed class ColosseumBattleResultPointPresenter : SolvanePresenterBase<ColosseumBattleResult>
{
    [Stored]
    public UIElement CpPanel { get; set; } = null!;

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
        CpPanel.Show(result.BattleFieldType == ColosseumPlayerBattleFieldType.RankingBattle);
        RankIcon.ShowRank(result.AfterRank);
        GetCpText.Text = $"{change:+0;-0;+0}".ToEnclosedInColorTag(change < 0 ? SolvaneColor.UIFontColor.Warning : SolvaneColor.UIFontColor.Green);
        NextCpText.Text = $"距離下個等級還有 {result.NextRankNeedPointString}";
        AddPointGauge.ShowInPlace(change >= 0 && ColosseumRankMasterCache.GetNext(result.AfterRank) is not null);
        AddPointGauge.ShowProgress(result.AfterRank, result.AfterPoint);
        PointGauge.ShowProgress(result.AfterRank, Math.Min(result.BeforePoint, result.AfterPoint));
    }
}

/// <summary>How far the preliminary battles have come.</summary>
public sealed class ColosseumBattleResultTutorialInfoPresenter : SolvanePresenterBase<ColosseumBattleResult>
{
    [Stored]
    public UIElement TutorialPanel { get; set; } = null!;

    [Stored]
    public TextElement TutorialEndConditionText { get; set; } = null!;

    /// <summary>The league is open.</summary>
    [Stored]
    public UIElement TutorialEndPanel { get; set; } = null!;

    [Stored]
    public TextElement InitialCpText { get; set; } = null!;

    public override void Initialize(ColosseumBattleResult result, SceneSharedParameters sceneShared)
    {
        var (wins, won) = (ColosseumContextInfo.Current.ColosseumRankingBattle.RequireTutorialBattleNum, ColosseumContextInfo.Current.ColosseumUser.TutorialBattleClearNum);
        this.Show(result.BattleFieldType == ColosseumPlayerBattleFieldType.TutorialBattle);
        TutorialPanel.Show(!result.IsTutorialEnd);
        TutorialEndPanel.Show(result.IsTutorialEnd);
        InitialCpText.Text = $"初期CP{result.AfterPoint}已分配";
        TutorialEndConditionText.Text = $"在前哨戰{wins}次勝利後\n便可參加聯盟大戰\n\n還剩{wins - won}次可解鎖聯盟戰！";
    }
}

/// <summary>What the next win of the day brings.</summary>
public sealed class ColosseumBattleResultNextDailyRewardPresenter : SolvanePresenterBase<ColosseumBattleResult>
{
    [Stored]
    public TextElement InfoText { get; set; } = null!;

    [Stored]
    public UIElement RewardPanel { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconPresenter IconPresenter { get; set; } = null!;

    [Stored]
    public TextElement ItemNameText { get; set; } = null!;

    [Stored]
    public AggregateAnimation ShowAnimation { get; set; } = null!;

    public override void Initialize(ColosseumBattleResult result, SceneSharedParameters sceneShared)
    {
        var season = ColosseumContextInfo.Current.ColosseumRankingBattle;
        var next = season.NextDailyReward(result.DailyBattleResult?.WinNum ?? season.DailyBattleInfo?.WinCount ?? 0);
        InfoText.Text = next is null ? "完成每日報酬!!" : "下次勝利中能獲得的每日報酬";
        RewardPanel.Show(next is not null);
        if (next is not null)
        {
            var reward = SolvaneObjectBase.Create(next.Reward);
            IconPresenter.Initialize(new ReactiveProperty<ISolvaneObject?>(reward), sceneShared);
            ItemNameText.Text = reward.NameWithNumText;
        }
    }

    public IObservable<Unit> PlayShowAnimation()
    {
        this.Show(true);
        return ShowAnimation.Play(GetComponent<UIElement>()!);
    }
}

/// <summary>The fine plays of a duel.</summary>
public sealed class ColosseumBattleResultGoisuPresenter : SolvanePresenterBase<QuestResultGoisu[]>
{
    [Stored]
    public GoisuListPresenter List { get; set; } = null!;

    [Stored]
    public AggregateAnimation ShowAnimation { get; set; } = null!;

    public override void Initialize(QuestResultGoisu[] entries, SceneSharedParameters sceneShared) => List.Initialize(entries, sceneShared);

    public IObservable<Unit> PlayShowAnimation()
    {
        this.Show(true);
        return ShowAnimation.Play(GetComponent<UIElement>()!);
    }
}
