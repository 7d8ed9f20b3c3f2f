using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI.EngineUI;
using Solvane.Shared.Enums;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Colosseum.Presenters;

public sealed class ColosseumTutorialBattleInfoPresenter : SolvanePresenterBase<ReactiveProperty<ColosseumContextInfo>>
{
    [Stored]
    public TextElement HeaderText { get; set; } = null!;

    [Stored]
    public TextElement InfoText { get; set; } = null!;

    [Stored]
    public TextElement RemainBattleNumText { get; set; } = null!;

    [Stored]
    public Button BattleButton { get; set; } = null!;

    public override void Initialize(ReactiveProperty<ColosseumContextInfo> model, SceneSharedParameters sceneShared)
    {
        BattleButton.SubscribeClick(
            sceneShared.CanUserInput,
            static () => NavigationService.Current.NavigateAsync(new ColosseumDeckSelectSceneArgs(ColosseumPlayerBattleFieldType.TutorialBattle))).AddTo(LifetimeDisposables);
        model.Subscribe(context =>
        {
            var wins = context.ColosseumRankingBattle.RequireTutorialBattleNum;
            this.Show(!context.ColosseumRankingBattle.IsRankingBattleTutorialEnd);
            (HeaderText.Text, InfoText.Text) = ($"{wins}次勝利可挑戰聯盟戰!!", $"在前哨戰{wins}次勝利後\n便可參加聯盟大戰");
            RemainBattleNumText.Text = $"還有{wins - context.ColosseumUser.TutorialBattleClearNum}勝，解鎖聯盟戰！";
        }).AddTo(LifetimeDisposables);
    }
}

/// <summary>The ways to rewards, places and help.</summary>
public sealed class ColosseumBattleTopButtonMenuPresenter : SolvanePresenterBase<ReactiveProperty<ColosseumContextInfo>>
{
    [Stored]
    public Button RewardButton { get; set; } = null!;

    [Stored]
    public Button RankingButton { get; set; } = null!;

    [Stored]
    public Button HelpButton { get; set; } = null!;

    public override void Initialize(ReactiveProperty<ColosseumContextInfo> model, SceneSharedParameters sceneShared)
    {
        Link(RewardButton, static () => new ColosseumRewardSceneArgs());
        Link(RankingButton, static () => new ColosseumRankingBattleRankingSceneArgs());
        Link(HelpButton, static () => new ColosseumHelpSceneArgs());
        model.Select(static context => context.ColosseumRankingBattle).Subscribe(season =>
        {
            RewardButton.Interactable = season.EventStatus != ColosseumRankingBattleEventStatus.NotHeld;
            RankingButton.Interactable = season is { IsRankingBattleTutorialEnd: true, User.Ranking: not 0 };
            var pattern = season.IsRankingBattleTutorialEnd ? ImprexPattern.Tertiary : ImprexPattern.Primary;
            Style(RewardButton, RewardButton.Interactable ? pattern : ImprexPattern.Secondary);
            Style(RankingButton, RankingButton.Interactable ? ImprexPattern.Tertiary : ImprexPattern.Secondary);
            Style(HelpButton, pattern);
        }).AddTo(LifetimeDisposables);

        void Link(Button button, Func<SceneArgsBase> scene) =>
            button.SubscribeClick(sceneShared.CanUserInput, () => NavigationService.Current.NavigateAsync(scene())).AddTo(LifetimeDisposables);

        static void Style(Button button, ImprexPattern pattern) => button.GetComponent<ImprexApplier>()!.SwitchPattern(pattern);
    }
}

/// <summary>The battles that are left, the points, and what the next rank brings.</summary>
public sealed class ColosseumMainBattleInfoPresenter : SolvanePresenterBase<ReactiveProperty<ColosseumContextInfo>>
{
    private static readonly Color receivedColor = new(0.5f, 0.5f, 0.5f);

    private readonly ReactiveProperty<ISolvaneObject?> rankUpRewardItem = new();

    [Stored]
    public TextElement HeaderText { get; set; } = null!;

    [Stored]
    public Button BattleButton { get; set; } = null!;

    [Stored]
    public Button PracticeButton { get; set; } = null!;

    [Stored]
    public TextElement RemainBattleNumText { get; set; } = null!;

    /// <summary>Says why nobody is sought now.</summary>
    [Stored]
    public TextElement NotMatchingTimeInfoText { get; set; } = null!;

    [Stored]
    public TextElement FreeCostBattleInfoText { get; set; } = null!;

    [Stored]
    public Gauge NextPointGauge { get; set; } = null!;

    [Stored]
    public TextElement PointText { get; set; } = null!;

    [Stored]
    public TextElement NextRankPointText { get; set; } = null!;

    [Stored]
    public TextElement RankUpRewardText { get; set; } = null!;

    [Stored]
    public UIElement RankUpRewardGetIcon { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconPresenter RankUpRewardIconPresenter { get; set; } = null!;

    [Stored]
    public ColosseumDailyBattleRewardListOpenPresenter DailyBattleRewardListOpenPresenter { get; set; } = null!;

    public override void Initialize(ReactiveProperty<ColosseumContextInfo> model, SceneSharedParameters sceneShared)
    {
        var canInput = sceneShared.CanUserInput;
        RankUpRewardIconPresenter.InitializeWithInfo(rankUpRewardItem, sceneShared, LifetimeDisposables);
        DailyBattleRewardListOpenPresenter.Initialize(model, sceneShared);
        model.Subscribe(context => Fill(context.ColosseumRankingBattle, context.ColosseumUser)).AddTo(LifetimeDisposables);
        BattleButton.SubscribeClick(canInput, static () => ColosseumContextInfo.Current.ColosseumRankingBattle.NavigateToMainBattle()).AddTo(LifetimeDisposables);
        PracticeButton.SubscribeClick(canInput, ColosseumRankingBattle.NavigateToPracticeBattle).AddTo(LifetimeDisposables);
    }

    private static string RemainText(ColosseumRankingBattle season) =>
        season.GetRemainFreeCostBattleNum() is > 0 and var free ? $"剩餘參加次數 {free}次"
        : season.GetRemainBattleNum() is > 0 and var left ? $"剩餘參加次數 {Math.Min(season.DailyBattleMaxNum, left)}次"
        : season.GetRemainDailyShopBuyNum() > 0 ? "購買參加次數"
        : "剩餘參加次數 0次";

    /// <summary>A grey button that can be tapped explains that the day's battles are used up.</summary>
    private void SetBattleButtonGraphicGroupColor(ColosseumRankingBattle season)
    {
        var isSpent = season.GetRemainFreeCostBattleNum() <= 0 && season.GetRemainBattleNum() <= 0 && season.GetRemainDailyShopBuyNum() <= 0;
        BattleButton.GetComponent<ImprexApplier>()!.SwitchPattern(season.IsMatchingOpen && !isSpent ? ImprexPattern.Primary : ImprexPattern.Secondary);
    }

    private void Fill(ColosseumRankingBattle season, ColosseumUser user)
    {
        this.Show(season.IsRankingBattleTutorialEnd);
        HeaderText.Text = $"升格獲得報酬!!\n期間中{season.RequireRewardConditionBattleNum}次參加獲得季賽報酬與排名報酬!!";
        BattleButton.Interactable = PracticeButton.Interactable = season.IsMatchingOpen;
        (RemainBattleNumText.Text, NotMatchingTimeInfoText.Text) = (RemainText(season), season.ClosedText);
        NotMatchingTimeInfoText.Show(!season.IsMatchingOpen);

        SetBattleButtonGraphicGroupColor(season);
        FreeCostBattleInfoText.Text = $"※{season.FreeCostBattleMaxNum}勝之前，失敗也不消耗參加次數";
        FreeCostBattleInfoText.Show(user.FreeCostRankingBattleNum < season.FreeCostBattleMaxNum);
        (PointText.Text, NextRankPointText.Text) = ($"{user.Point:#,0}", $"距離下個等級還有 {user.NextRankNeedPointString}");
        NextPointGauge.ShowProgress(user.Rank, user.Point);
        rankUpRewardItem.Value = user.NextRankRewardItem;
        RankUpRewardText.Text = rankUpRewardItem.Value?.NameWithNumText ?? "";

        var isReceived = user.NextRank is null || user.Rank < user.BestRecordRank;
        RankUpRewardGetIcon.Show(isReceived);
        RankUpRewardIconPresenter.GetOrAddComponent<GraphicGroup>().SetColor(isReceived ? receivedColor : Color.White, isGrayscale: false);
    }
}
