using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Data.Colosseum;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

public enum ColosseumRewardTabCategory
{
    RankingReward,
    LeagueRankReward,
    ParticipationReward,
}

/// <summary>All that a season pays: by place, by rank, and out of the boxes that wins bring.</summary>
public sealed class ColosseumRewardScene : ColosseumSceneBase
{
    private int selectedRank;

    [Stored]
    public TabGroupPresenter CategoryTabPresenter { get; set; } = null!;

    [Stored]
    public UIElement RankSelectPanel { get; set; } = null!;

    [Stored]
    public DynamicImage RankIcon { get; set; } = null!;

    [Stored]
    public TextElement RankNametext { get; set; } = null!;

    [Stored]
    public Button RankSelectButton { get; set; } = null!;

    [Stored]
    public ScrollViewer ScrollViewer { get; set; } = null!;

    [Stored]
    public PanelBase RowParent { get; set; } = null!;

    [Stored]
    public TextElement HeadingTemplate { get; set; } = null!;

    [Stored]
    public RewardListItemPresenter RowTemplate { get; set; } = null!;

    private static ColosseumRankingBattle Season => Context.ColosseumRankingBattle;

    protected override IObservable<Unit> FetchAsync(bool isReturn)
    {
        if (!isReturn)
        {
            (selectedRank, CategoryTabPresenter.SelectedTabIndex.Value) = (Context.ColosseumUser.Rank, (int)ColosseumRewardTabCategory.RankingReward);
        }

        return base.FetchAsync(isReturn);
    }

    protected override void InitializeCore()
    {
        CategoryTabPresenter.Initialize((int)ColosseumRewardTabCategory.RankingReward, SceneShared);
        CategoryTabPresenter.SelectedTabIndex.Skip(1).Subscribe(_ => Fill()).AddTo(LifetimeDisposables);
        Bind(RankSelectButton, SelectRankAsync);
    }

    protected override void Fill()
    {
        var tab = (ColosseumRewardTabCategory)CategoryTabPresenter.SelectedTabIndex.Value;
        RankSelectPanel.Show(tab != ColosseumRewardTabCategory.RankingReward);
        RankNametext.Text = ColosseumRankMasterCache.ByRank[selectedRank].Name;
        RankIcon.ShowRank(selectedRank);
        RowParent.Clear();
        Action list = tab switch
        {
            ColosseumRewardTabCategory.RankingReward => ListRankingRewards,
            ColosseumRewardTabCategory.LeagueRankReward => ListRankRewards,
            _ => ListBattleRewards,
        };
        list();
        ScrollViewer.ResetScrollPosition();
    }

    private IObservable<Unit> SelectRankAsync() => Navigation
        .PopupAsync<string?>(new SelectListPopupSceneArgs
        {
            Title = "選擇聯盟等級",
            ItemList = [.. ColosseumRankMasterCache.All.OrderByDescending(static rank => rank.RequirePoint).Select(static rank => ($"{rank.Rank}", rank.Name))],
            SelectedKey = $"{selectedRank}",
        })
        .Do(key =>
        {
            selectedRank = int.TryParse(key, out var rank) ? rank : selectedRank;
            Fill();
        })
        .ToUnit();

    private void ListRankingRewards()
    {
        var (run, received) = (Season.WinningReward, Season.User?.GetedWinningRewardCount ?? 0);
        AddHeading($"連勝報酬：在失敗{run.BeforeLosingNum}次前勝利{run.RequireWinning}次即可獲得");
        AddRow($"{received}/{run.RewardMaxCount}次已領取", [run.Reward], received >= run.RewardMaxCount);
        AddHeading($"排名報酬 [期間:{Season.Event?.FromDate:MM'/'dd}～{Season.Event?.ToDate:MM'/'dd}]");
        var bands = Season.RankingRewards.OrderBy(static row => (row.RequireRanking, row.DispOrder)).GroupBy(static row => row.RequireRanking, static row => row.Reward).ToArray();
        foreach (var (band, label) in bands.Zip(RewardBands.LabelsOf(Array.ConvertAll(bands, static band => band.Key))))
        {
            AddRow(label, band);
        }
    }

    private void ListRankRewards()
    {
        var (user, name) = (Context.ColosseumUser, RankNametext.Text);
        if (Array.Find(Season.LoseRewards, row => row.Rank == selectedRank) is { } comfort)
        {
            AddHeading($"失敗報酬每當累計失敗數達{comfort.RequireCount}次時可獲得");
            AddRow($"再失敗{Math.Max(0, comfort.RequireCount - user.LoseRewardRequireCount)}次即可獲得", [comfort.Reward]);
        }
        else
        {
            AddHeading($"{name}等級無失敗報酬");
        }

        var rises = Season.RankUpRewards.Where(row => row.Rank == selectedRank).OrderBy(static row => row.DispOrder).Select(static row => row.Reward).ToArray();
        AddHeading(rises.Length > 0 ? "升等報酬" : $"{name}等級無升等報酬");
        if (rises.Length > 0)
        {
            AddRow($"第一次升上{name}", rises, user.BestRecordRank >= selectedRank);
        }

        AddHeading("季賽報酬");
        AddRow($"以{name}結束季賽", Season.RankRewards.Where(row => row.Rank == selectedRank).OrderBy(static row => row.DispOrder).Select(static row => row.Reward));
    }

    private void ListBattleRewards()
    {
        AddHeading("聯盟戰每贏一場，就能打開一個寶箱");
        var boxes = Season.BattleRewards.Where(row => row.Rank == selectedRank).OrderBy(static row => row.DispOrder).GroupBy(static row => row.BoxType, static row => row.Reward);
        foreach (var contents in boxes.OrderByDescending(static box => box.Key))
        {
            var box = Season.BattleRewardBoxIcons.First(icon => icon.BoxType == contents.Key);
            var row = AddRow(box.BoxName, contents);
            box.BoxCloseIcon.LoadSpriteAsync().TakeUntilDestroyed(row).Subscribe(sprite =>
            {
                row.LabeIcon!.Sprite = sprite;
                row.LabeIcon.Show(true);
            });
        }
    }

    private void AddHeading(string text) => HeadingTemplate.Copy(RowParent.Transform).Text = text;

    private RewardListItemPresenter AddRow(string label, IEnumerable<SolvaneObjectResponse> rewards, bool isAchieved = false)
    {
        var row = RowTemplate.Copy(RowParent.Transform);
        row.Initialize(new(label, [.. rewards.Select(static reward => SolvaneObjectBase.Create(reward))], isAchieved), SceneShared);
        row.LabeIcon!.Show(false);
        return row;
    }
}
