using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.GuildBattleRankingEvent.Presenters;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattleRankingEvent.Scenes;

/// <param name="targetClass">Whose rewards are shown.</param>
public sealed class GuildBattleRankingEventRewardListSceneArgs(GuildBattleEventClassType targetClass) : SolvaneSceneArgsBase(SceneNames.GuildBattleRankingEventRewardList)
{
    public GuildBattleEventClassType TargetClass => targetClass;
}

/// <summary>What a class of the event pays, for battles fought and for places.</summary>
public sealed class GuildBattleRankingEventRewardListScene : CampSceneBase
{
    private const int BattlesTab = 0;

    private GuildBattleEventRewardDetailResponse[] entryRewards = [];
    private GuildBattleEventRewardDetailResponse[] rankingRewards = [];

    [Stored]
    public TabGroupPresenter TabGroupPresenter { get; set; } = null!;

    [Stored]
    public TextElement CurrentStatusText { get; set; } = null!;

    [Stored]
    public PanelBase RewardParent { get; set; } = null!;

    [Stored]
    public RewardListItemPresenter RewardPrefab { get; set; } = null!;

    [Stored]
    public ScrollViewer ScrollViewer { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    private GuildBattleEventClassType TargetClass => ((GuildBattleRankingEventRewardListSceneArgs)RawArg!).TargetClass;

    protected override string GetSceneTitleCore() => $"{RankingEvent.Current?.Name}{TargetClass.ToLabelName()} 報酬確認";

    protected override void InitializeCore()
    {
        TabGroupPresenter.Initialize(BattlesTab, SceneShared);
        TabGroupPresenter.SelectedTabIndex.Skip(1).Subscribe(Show).AddTo(LifetimeDisposables);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => (RankingEvent.Current?.GetEventRewards() ?? Observable.Return(new GuildBattleEventRewardResponse())).Do(reply =>
        (entryRewards, rankingRewards) = (OfClass(reply.EntryRewardsByClassType), OfClass(reply.RankingGuildRewardsByClassType))).ToUnit();

    protected override void Fill(Arrival arrival) => TabGroupPresenter.SetTabIndex(BattlesTab, isForceNotify: true);

    private GuildBattleEventRewardDetailResponse[] OfClass(GuildBattleEventRewardDetailResponse[]? rewards) => [.. (rewards ?? []).Where(row => row.ClassType == TargetClass)];

    private void Show(int tab)
    {
        var (name, model, isForBattles) = (RankingEvent.Current?.Name, RankingEvent.Current?.RankingEventModel, tab == BattlesTab);
        var battles = model?.EntryCount ?? 0;
        CurrentStatusText.Text = isForBattles
            ? $"依據{name}參加次數獲得報酬\n目前第 {battles}次"
            : $"依據{name}排行榜獲得報酬\n目前第 {(model?.Rank ?? 0).AsPlace()}";
        var bands = (isForBattles ? entryRewards : rankingRewards).GroupBy(static row => row.RequireNum).OrderBy(static band => band.Key).ToArray();
        var lasts = Array.ConvertAll(bands, static band => band.Key);
        RewardParent.Refill(RewardPrefab, bands.Zip(isForBattles ? lasts.Select(static count => $"{count}次") : RewardBands.LabelsOf(lasts)), (row, band) => row.Initialize(
            new(band.Second, [.. band.First.OrderBy(static detail => detail.Seq).Select(static detail => SolvaneObjectBase.Create(detail.SolvaneObject))], isForBattles && battles >= band.First.Key),
            SceneShared));
        ScrollViewer.ResetScrollPosition(forceUpdate: true);
    }
}
