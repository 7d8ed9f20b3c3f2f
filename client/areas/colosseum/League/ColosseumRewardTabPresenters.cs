using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Data.Colosseum;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Colosseum;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Colosseum.Presenters;

/// <summary>The rank whose rewards are shown, and the choice of another.</summary>
public sealed class ColosseumRankSelectPresenter : SolvanePresenterBase<ReactiveProperty<int>>
{
    [Stored]
    public DynamicImage RankIcon { get; set; } = null!;

    [Stored]
    public TextElement RankNametext { get; set; } = null!;

    [Stored]
    public Button RankSelectButton { get; set; } = null!;

    public override void Initialize(ReactiveProperty<int> selected, SceneSharedParameters sceneShared)
    {
        RankSelectButton.SubscribeClick(sceneShared.CanUserInput, () => SelectAsync(selected)).AddTo(LifetimeDisposables);
        selected.Subscribe(rank =>
        {
            RankIcon.ShowRank(rank);
            RankNametext.Text = ColosseumRankMasterCache.ByRank[rank].Name;
        }).AddTo(LifetimeDisposables);
    }

    private static IObservable<Unit> SelectAsync(ReactiveProperty<int> selected) => NavigationService.Current
        .PopupAsync<string?>(new SelectListPopupSceneArgs
        {
            Title = "選擇聯盟等級",
            ItemList = [.. ColosseumRankMasterCache.All.OrderByDescending(static rank => rank.RequirePoint).Select(static rank => ($"{rank.Rank}", rank.Name))],
            SelectedKey = $"{selected.Value}",
        })
        .Do(key => selected.Value = int.TryParse(key, out var rank) ? rank : selected.Value)
        .ToUnit();
}

/// <summary>What a run of wins brings, and the places at the season's end.</summary>
public sealed class ColosseumRankingRewardTabPresenter : SolvanePresenterBase<ReactiveProperty<ColosseumContextInfo>>
{
    private readonly ReactiveProperty<ISolvaneObject?> winningStreakRewardItem = new();

    [Stored]
    public TextElement WinningStreakRewardConditionText { get; set; } = null!;

    [Stored]
    public TextElement WinningStreakRewardItemNameText { get; set; } = null!;

    [Stored]
    public TextElement WinningStreakRewardCountText { get; set; } = null!;

    [Stored]
    public UIElement WinningStreakRewardGetIcon { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconPresenter WinningStreakRewardIconPresenter { get; set; } = null!;

    [Stored]
    public TextElement RankingRewardTitleText { get; set; } = null!;

    [Stored]
    public PanelBase RankingRewardParent { get; set; } = null!;

    [Stored]
    public RewardListItemPresenter RankingRewardPrefab { get; set; } = null!;

    public override void Initialize(ReactiveProperty<ColosseumContextInfo> model, SceneSharedParameters sceneShared)
    {
        WinningStreakRewardIconPresenter.InitializeWithInfo(winningStreakRewardItem, sceneShared, LifetimeDisposables);
        model.Select(static context => context.ColosseumRankingBattle).Subscribe(season =>
        {
            var (run, received) = (season.WinningReward, season.User?.GetedWinningRewardCount ?? 0);
            var isSpent = received >= run.RewardMaxCount;
            winningStreakRewardItem.Value = SolvaneObjectBase.Create(run.Reward);
            WinningStreakRewardConditionText.Text = $"連勝報酬：在失敗{run.BeforeLosingNum}次前勝利{run.RequireWinning}次即可獲得";
            WinningStreakRewardItemNameText.Text = winningStreakRewardItem.Value.NameWithNumText.ToEnclosedInColorTag(isSpent ? SolvaneColor.UIFontColor.Gray : SolvaneColor.UIFontColor.Dark);
            WinningStreakRewardCountText.Text = $"{received}/{run.RewardMaxCount}次已領取";
            WinningStreakRewardGetIcon.Show(isSpent);
            RankingRewardTitleText.Text = $"排名報酬 [期間:{season.Event?.FromDate:MM'/'dd}～{season.Event?.ToDate:MM'/'dd}]";
            CreateRankingRewardList(season.RankingRewards, sceneShared);
        }).AddTo(LifetimeDisposables);
    }

    /// <summary>A row for each band of places.</summary>
    public void CreateRankingRewardList(ColosseumRankingRewardMasterResponse[] rewards, SceneSharedParameters sceneShared)
    {
        var bands = rewards.OrderBy(static row => (row.RequireRanking, row.DispOrder)).GroupBy(static row => row.RequireRanking, static row => row.Reward).ToArray();
        var labels = RewardBands.LabelsOf(Array.ConvertAll(bands, static band => band.Key));
        RankingRewardParent.Refill(RankingRewardPrefab, bands.Zip(labels, static (band, label) => band.ToRow(label)), sceneShared);
    }
}

public sealed record ColosseumRankRewardTabPresenterArgs(ReactiveProperty<ColosseumContextInfo> ColosseumInfo, ReactiveProperty<int> SelectedRank);

/// <summary>What a rank brings: for losses in it, for reaching it, and for ending a season with it.</summary>
public sealed class ColosseumRankRewardTabPresenter : SolvanePresenterBase<ColosseumRankRewardTabPresenterArgs>
{
    private readonly ReactiveProperty<ISolvaneObject?> loseRewardItem = new();

    [Stored]
    public UIElement LoseRewardPanel { get; set; } = null!;

    [Stored]
    public TextElement LoseRewardConditionText { get; set; } = null!;

    [Stored]
    public TextElement LoseRewardItemNameText { get; set; } = null!;

    [Stored]
    public TextElement LoseRewardCountText { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconPresenter LoseRewardIconPresenter { get; set; } = null!;

    [Stored]
    public TextElement LoseRewardEmptyText { get; set; } = null!;

    [Stored]
    public UIElement RankUpRewardPanel { get; set; } = null!;

    [Stored]
    public PanelBase RankUpRewardParent { get; set; } = null!;

    [Stored]
    public RewardListItemPresenter RankUpRewardPrefab { get; set; } = null!;

    [Stored]
    public TextElement RankUpRewardEmptyText { get; set; } = null!;

    [Stored]
    public PanelBase RankRewardParent { get; set; } = null!;

    [Stored]
    public RewardListItemPresenter RankRewardPrefab { get; set; } = null!;

    public override void Initialize(ColosseumRankRewardTabPresenterArgs args, SceneSharedParameters sceneShared)
    {
        LoseRewardIconPresenter.InitializeWithInfo(loseRewardItem, sceneShared, LifetimeDisposables);
        args.ColosseumInfo.CombineLatest(args.SelectedRank).Subscribe(shown =>
        {
            var (context, rank) = shown;
            var season = context.ColosseumRankingBattle;
            ShowLoseReward(Array.Find(season.LoseRewards, row => row.Rank == rank), ColosseumRankMasterCache.ByRank[rank].Name, context.ColosseumUser.LoseRewardRequireCount);
            CreateRankUpRewardList(rank, context.ColosseumUser.BestRecordRank >= rank, Array.FindAll(season.RankUpRewards, row => row.Rank == rank), sceneShared);
            CreateRankRewardList(Array.FindAll(season.RankRewards, row => row.Rank == rank), sceneShared);
        }).AddTo(LifetimeDisposables);
    }

    /// <param name="selectedRank">The rank to reach.</param>
    /// <param name="isGeted">The player has reached it before.</param>
    /// <param name="rewards">None for the lowest rank.</param>
    /// <param name="sceneShared">The scene's.</param>
    public void CreateRankUpRewardList(int selectedRank, bool isGeted, ColosseumRankUpRewardMasterResponse[] rewards, SceneSharedParameters sceneShared)
    {
        var name = ColosseumRankMasterCache.ByRank[selectedRank].Name;
        RankUpRewardPanel.Show(rewards.Length > 0);
        RankUpRewardEmptyText.Show(rewards.Length == 0);
        RankUpRewardEmptyText.Text = $"{name}等級無升等報酬";
        RankUpRewardParent.Refill(
            RankUpRewardPrefab, rewards.Length == 0 ? [] : [rewards.OrderBy(static row => row.DispOrder).Select(static row => row.Reward).ToRow("", isGeted)], sceneShared);
    }

    public void CreateRankRewardList(ColosseumRankRewardMasterResponse[] rewards, SceneSharedParameters sceneShared) =>
        RankRewardParent.Refill(RankRewardPrefab, [rewards.OrderBy(static row => row.DispOrder).Select(static row => row.Reward).ToRow("")], sceneShared);

    private void ShowLoseReward(ColosseumLoseRewardMasterResponse? comfort, string rank, int losses)
    {
        LoseRewardPanel.Show(comfort is not null);
        LoseRewardEmptyText.Show(comfort is null);
        LoseRewardEmptyText.Text = $"{rank}等級無失敗報酬";
        if (comfort is not null)
        {
            loseRewardItem.Value = SolvaneObjectBase.Create(comfort.Reward);
            LoseRewardItemNameText.Text = loseRewardItem.Value.NameWithNumText;
            LoseRewardConditionText.Text = $"失敗報酬每當累計失敗數達{comfort.RequireCount}次時可獲得";
            LoseRewardCountText.Text = $"再失敗{Math.Max(0, comfort.RequireCount - losses)}次即可獲得";
        }
    }
}

public sealed record ColosseumBattleRewardTabPresenterArgs(ReactiveProperty<ColosseumContextInfo> ColosseumInfo, ReactiveProperty<int> SelectedRank);

/// <summary>What a rank's boxes may hold, the best box first.</summary>
public sealed class ColosseumBattleRewardTabPresenter : SolvanePresenterBase<ColosseumBattleRewardTabPresenterArgs>
{
    [Stored]
    public PanelBase BattleRewardGroupParent { get; set; } = null!;

    [Stored]
    public ColosseumBattleRewardGroupPresenter BattleRewardGroupPrefab { get; set; } = null!;

    public override void Initialize(ColosseumBattleRewardTabPresenterArgs args, SceneSharedParameters sceneShared) =>
        args.ColosseumInfo.CombineLatest(args.SelectedRank).Subscribe(shown => BattleRewardGroupParent.Refill(
            BattleRewardGroupPrefab,
            shown.First.ColosseumRankingBattle.BattleRewards.Where(row => row.Rank == shown.Second)
                .OrderBy(static row => row.DispOrder)
                .GroupBy(static row => row.BoxType, static row => SolvaneObjectBase.Create(row.Reward))
                .OrderByDescending(static box => box.Key)
                .Select(static box => new ColosseumBattleRewardGroupPresenterArgs(box.Key, [.. box])),
            sceneShared)).AddTo(LifetimeDisposables);
}

public sealed record ColosseumBattleRewardGroupPresenterArgs(ColosseumBattleRewardBoxType BoxType, ISolvaneObject[] Items);

/// <summary>A box, and what may be in it.</summary>
public sealed class ColosseumBattleRewardGroupPresenter : SolvanePresenterBase<ColosseumBattleRewardGroupPresenterArgs>
{
    [Stored]
    public TextElement BoxNameText { get; set; } = null!;

    [Stored]
    public PanelBase RewardParent { get; set; } = null!;

    [Stored]
    public RewardListItemPresenter RewardPrefab { get; set; } = null!;

    public override void Initialize(ColosseumBattleRewardGroupPresenterArgs args, SceneSharedParameters sceneShared)
    {
        var box = ColosseumContextInfo.Current.ColosseumRankingBattle.BattleRewardBoxIcons.First(icon => icon.BoxType == args.BoxType);
        BoxNameText.Text = box.BoxName;
        box.BoxCloseIcon.LoadSpriteAsync().Subscribe(icon => RewardParent.Refill(
            RewardPrefab, args.Items.Select(item => new RewardListItemPresenterArgs(icon!, [item], isAchieved: false)), sceneShared)).AddTo(LifetimeDisposables);
    }
}

internal static class ColosseumRewardRows
{
    public static RewardListItemPresenterArgs ToRow(this IEnumerable<SolvaneObjectResponse> rewards, string label, bool isAchieved = false) =>
        new(label, [.. rewards.Select(SolvaneObjectBase.Create)], isAchieved);

    /// <summary>Shows a reward's icon; a hold tells more of it.</summary>
    public static void InitializeWithInfo(this SolvaneObjectIconPresenter icon, ReactiveProperty<ISolvaneObject?> reward, SceneSharedParameters sceneShared, CompositeDisposable lifetime)
    {
        icon.Initialize(reward, sceneShared);
        icon.RaycastTarget = true;
        icon.GetOrAddComponent<ObservableLongPointerDownTrigger>()
            .SubscribeLongPointerDown(sceneShared.CanUserInput, () => reward.Value?.NavigateToPopupInfo(false) ?? Observable.ReturnUnit()).AddTo(lifetime);
    }
}
