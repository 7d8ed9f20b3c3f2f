using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Data.Colosseum;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

public sealed class ColosseumBattleResultRankUpPopupSceneArgs(int beforeRank, int afterRank, bool isReward) : PopupSceneArgsBase(SceneNames.ColosseumBattleResultRankUpPopup)
{
    public int BeforeRank => beforeRank;

    public int AfterRank => afterRank;

    /// <summary>The rank is reached for the first time.</summary>
    public bool IsReward => isReward;
}

/// <summary>A rise or a fall in rank.</summary>
public sealed class ColosseumBattleResultRankUpPopupScene : ColosseumHonourPopupSceneBase<ColosseumBattleResultRankUpPopupSceneArgs>
{
    /// <summary>The old emblem has come in with the popup, and gives way to the new one.</summary>
    public override void OnReady(bool stayVisible, NavigationOptions options)
    {
        Honour.Emblem.ShowRank(Args.AfterRank);
        base.OnReady(stayVisible, options);
    }

    protected override void Fill(ColosseumBattleResultRankUpPopupSceneArgs args)
    {
        var (before, after) = (ColosseumRankMasterCache.ByRank[args.BeforeRank], ColosseumRankMasterCache.ByRank[args.AfterRank]);
        var rewards = ColosseumContextInfo.Current.ColosseumRankingBattle.RankUpRewards.Where(row => args.IsReward && row.Rank == after.Rank).OrderBy(static row => row.DispOrder);
        var isRise = after.RequirePoint > before.RequirePoint;
        Honour.Emblem.ShowRank(before.Rank);
        Present(isRise ? "升等" : "降等", $"{before.Name} → {after.Name}", "", [.. rewards.Select(static row => row.Reward)], isRise ? ["SE_0804"] : []);
    }
}

public sealed class ColosseumBattleResultRewardPopupSceneArgs(string title, ISolvaneObject reward, string infoText) : PopupSceneArgsBase(SceneNames.ColosseumBattleResultRewardPopup)
{
    public string Title => title;

    public ISolvaneObject Reward => reward;

    public string InfoText => infoText;
}

public sealed class ColosseumBattleResultRewardPopupScene : ShowingPopupSceneBase<ColosseumBattleResultRewardPopupSceneArgs>
{
    private readonly ReactiveProperty<ISolvaneObject?> iconModel = new();

    [Stored]
    private TextElement _titleText = null!;

    [Stored]
    private SolvaneObjectIconPresenter _rewardIcon = null!;

    [Stored]
    private TextElement _bodyText = null!;

    [Stored]
    private TextElement _infoText = null!;

    protected override void InitializeViews() => _rewardIcon.Initialize(iconModel, SceneShared);

    protected override void Fill(ColosseumBattleResultRewardPopupSceneArgs args)
    {
        var reward = iconModel.Value = args.Reward;
        var unit = reward.ObjectCategory is ObjectCategory.Jewel or ObjectCategory.PaidJewel or ObjectCategory.Gil or ObjectCategory.RareMedal ? "" : reward.Unit;
        (_titleText.Text, _bodyText.Text, _infoText.Text) = (args.Title, $"{reward.Name}\n{reward.Num}{unit}GET!!", args.InfoText);
        _infoText.Show(args.InfoText.Length > 0);
    }
}
