using Solvane.Quorin.Areas.Colosseum.Presenters;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Data.Colosseum;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

public sealed class ColosseumBattleResultRankUpPopupSceneArgs(int beforeRank, int afterRank, bool isReward) : PopupSceneArgsBase(SceneNames.ColosseumBattleResultRankUpPopup)
{
    public int BeforeRank => beforeRank;

    public int AfterRank => afterRank;

    /// <summary>The rank is reached for the first time.</summary>
    public bool IsReward => isReward;

    public bool IsRise => ColosseumRankMasterCache.ByRank[afterRank].RequirePoint > ColosseumRankMasterCache.ByRank[beforeRank].RequirePoint;
}

/// <summary>A rise or a fall in rank. On a rise the old emblem bursts into the new one.</summary>
public sealed class ColosseumBattleResultRankUpPopupScene : ShowingPopupSceneBase<ColosseumBattleResultRankUpPopupSceneArgs>
{
    [Stored]
    public UIElement RankEffectParent { get; set; } = null!;

    [Stored]
    public EffectController RankEffect { get; set; } = null!;

    [Stored]
    public SpriteRenderer BeforeSpriteRenderer { get; set; } = null!;

    [Stored]
    public SpriteRenderer AfterSpriteRenderer { get; set; } = null!;

    /// <summary>The emblem that is left after a fall.</summary>
    [Stored]
    public DynamicImage RankIcon { get; set; } = null!;

    [Stored]
    public TextElement TitleText { get; set; } = null!;

    [Stored]
    public TextElement RankText { get; set; } = null!;

    [Stored]
    public UIElement RewradPanel { get; set; } = null!;

    [Stored]
    public PanelBase RewardListParent { get; set; } = null!;

    [Stored]
    public ColosseumBattleResultRankUpRewardListItemPresenter RewardListItem { get; set; } = null!;

    public override void OnReady(NavigationOptions options)
    {
        if (Args.IsRise)
        {
            RankEffect.Play();
            SolvaneAudioPlayer.SE.Play("SE_0804");
        }

        base.OnReady(options);
    }

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        RankEffect.Stop(clear: true);

        return base.Leave(options);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival != Arrival.Anew
        ? Observable.ReturnUnit()
        : LoadAsync(Args.BeforeRank, BeforeSpriteRenderer).SelectMany(_ => LoadAsync(Args.AfterRank, AfterSpriteRenderer));

    protected override void Fill(ColosseumBattleResultRankUpPopupSceneArgs args)
    {
        var rewards = ColosseumContextInfo.Current.ColosseumRankingBattle.RankUpRewards.Where(row => row.Rank == args.AfterRank).OrderBy(static row => row.DispOrder);
        TitleText.Text = args.IsRise ? "升等" : "降等";
        RankText.Text = $"{ColosseumRankMasterCache.ByRank[args.BeforeRank].Name} → {ColosseumRankMasterCache.ByRank[args.AfterRank].Name}";
        RankEffectParent.Show(args.IsRise);
        RankIcon.Show(!args.IsRise);
        RankIcon.ShowRank(args.AfterRank);
        RewradPanel.Show(args.IsReward);
        RewardListParent.Refill(RewardListItem, args.IsReward ? rewards.Select(static row => SolvaneObjectBase.Create(row.Reward)) : [], SceneShared);
    }

    private static IObservable<Unit> LoadAsync(int rank, SpriteRenderer place) =>
        ColosseumRankMasterCache.ByRank[rank].Icon.LoadSpriteAsync().Do(sprite => place.Sprite = sprite).ToUnit();
}
