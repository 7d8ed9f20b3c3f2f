using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Areas.Colosseum.Presenters;
using Solvane.Quorin.Data.Colosseum;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI.Controls;
using Solvane.Share.Responses.Colosseum;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

public abstract class ColosseumSeasonPopupSceneArgs(string sceneName, ColosseumRankingBattlePointResetAndRewardGetResultResponse result) : PopupSceneArgsBase(sceneName)
{
    public ColosseumRankingBattlePointResetAndRewardGetResultResponse Result => result;
}

public sealed class ColosseumFixSeasonRankRewardPopupSceneArgs(ColosseumRankingBattlePointResetAndRewardGetResultResponse result)
    : ColosseumSeasonPopupSceneArgs(SceneNames.ColosseumFixSeasonRankRewardPopup, result);

public sealed class ColosseumFixRankingRewardPopupSceneArgs(ColosseumRankingBattlePointResetAndRewardGetResultResponse result)
    : ColosseumSeasonPopupSceneArgs(SceneNames.ColosseumFixRankingRewardPopup, result);

/// <summary>What a season's end has brought. Rewards are celebrated.</summary>
public abstract class ColosseumSeasonPopupSceneBase<TArgs> : ShowingPopupSceneBase<TArgs>
    where TArgs : ColosseumSeasonPopupSceneArgs
{
    [Stored]
    public EffectHolderElement IconEffectRoot { get; set; } = null!;

    /// <summary>Its effect fills the screen.</summary>
    [Stored]
    public EffectHolderElement BackgroundEffectRoot { get; set; } = null!;

    [Stored]
    public TextElement TitleText { get; set; } = null!;

    [Stored]
    public TextElement EventName { get; set; } = null!;

    [Stored]
    public PanelBase RewardListParent { get; set; } = null!;

    [Stored]
    public ColosseumBattleResultRankUpRewardListItemPresenter RewardListItem { get; set; } = null!;

    [Stored]
    public UIElement NotReawrdInfoText { get; set; } = null!;

    [Stored]
    public UIElement GiftInfoText { get; set; } = null!;

    public override void OnReady(NavigationOptions options)
    {
        if (Args.Result.IsRewardGet)
        {
            PlayAnimation();
        }

        base.OnReady(options);
    }

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        IconEffectRoot.EffectController?.Stop(clear: true);
        BackgroundEffectRoot.EffectController?.Stop(clear: true);

        return base.Leave(options);
    }

    public void PlayAnimation()
    {
        IconEffectRoot.EffectController?.Play();
        BackgroundEffectRoot.EffectController?.Play();
        SolvaneAudioPlayer.SE.Play("SE_0803");
        SolvaneAudioPlayer.SE.Play("SE_0802");
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival != Arrival.Anew || !Args.Result.IsRewardGet
        ? Observable.ReturnUnit()
        : PlaceAsync("VfxColosseumIconLight", IconEffectRoot).SelectMany(_ => PlaceAsync("VfxColosseumSeasonReward", BackgroundEffectRoot));

    protected void Fill(string title, SolvaneObjectResponse[] rewards)
    {
        var result = Args.Result;
        (TitleText.Text, EventName.Text) = (title, result.EventName);
        NotReawrdInfoText.Show(!result.IsRewardGet);
        GiftInfoText.Show(result.IsRewardGet);
        RewardListParent.Refill(RewardListItem, result.IsRewardGet ? rewards.Select(SolvaneObjectBase.Create) : [], SceneShared);
    }

    private static IObservable<Unit> PlaceAsync(string name, EffectHolderElement root) =>
        root.Target is not null ? Observable.ReturnUnit() : BattleEffectAssets.ColosseumFront(name).PlaceAsync(root).ToUnit();
}

/// <summary>The rank that the player has ended with.</summary>
public sealed class ColosseumFixSeasonRankRewardPopupScene : ColosseumSeasonPopupSceneBase<ColosseumFixSeasonRankRewardPopupSceneArgs>
{
    [Stored]
    public DynamicImage RankIcon { get; set; } = null!;

    [Stored]
    public TextElement RankText { get; set; } = null!;

    [Stored]
    public TextElement PointResetInfoText { get; set; } = null!;

    protected override void Fill(ColosseumFixSeasonRankRewardPopupSceneArgs args)
    {
        var result = args.Result;
        RankIcon.ShowRank(result.FixRank);
        RankText.Text = $"達到等級：{ColosseumRankMasterCache.ByRank[result.FixRank].Name}";
        PointResetInfoText.Text = $"季賽結束\nCP將重置到{result.FixPoint}";
        Fill(result.IsRewardGet ? "季賽報酬" : "季賽結束", result.RankRewards);
    }
}

/// <summary>The place that the player has ended at.</summary>
public sealed class ColosseumFixRankingRewardPopupScene : ColosseumSeasonPopupSceneBase<ColosseumFixRankingRewardPopupSceneArgs>
{
    [Stored]
    public TextElement RankingText { get; set; } = null!;

    protected override void Fill(ColosseumFixRankingRewardPopupSceneArgs args)
    {
        RankingText.Text = args.Result.FixRanking.AsPlace();
        Fill(args.Result.IsRewardGet ? "排名報酬" : "排名確定", args.Result.RankingRewards);
    }
}
