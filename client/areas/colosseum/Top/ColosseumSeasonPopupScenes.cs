using Solvane.Quorin.Areas.Colosseum.Presenters;
using Solvane.Quorin.Data.Colosseum;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.UI.Animations;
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

/// <summary>A popup with an emblem, what it stands for, and the rewards that come with it.</summary>
public abstract class ColosseumHonourPopupSceneBase<TArgs> : ShowingPopupSceneBase<TArgs>
    where TArgs : PopupSceneArgsBase
{
    private string[] fanfare = [];
    private bool isSeasonReward;

    [Stored]
    public ColosseumHonourPresenter Honour { get; set; } = null!;

    public override void OnReady(bool stayVisible, NavigationOptions options)
    {
        Array.ForEach(fanfare, static cue => SolvaneAudioPlayer.SE.Play(cue));
        if (fanfare.Length > 0)
        {
            Honour.VfxColosseumIconLight.Play();
            Honour.EmblemAnimation.Play(Honour.Emblem.GetComponent<UIElement>()!).Subscribe().AddTo(LifetimeDisposables);
        }

        if (isSeasonReward)
        {
            Honour.VfxColosseumSeasonReward.Play();
        }

        (fanfare, isSeasonReward) = ([], false);
        base.OnReady(stayVisible, options);
    }

    public override IObservable<Unit> Leave(bool stayVisible, NavigationOptions options)
    {
        if (!stayVisible)
        {
            Honour.VfxColosseumIconLight.Stop(clear: true);
            Honour.VfxColosseumSeasonReward.Stop(clear: true);
        }

        return base.Leave(stayVisible, options);
    }

    /// <param name="title">On the ribbon.</param>
    /// <param name="headline">Below the emblem.</param>
    /// <param name="note">Below that.</param>
    /// <param name="rewards">They are in the gift box.</param>
    /// <param name="cues">The sounds of a celebration, if there is cause for one.</param>
    protected void Present(string title, string headline, string note, SolvaneObjectResponse[] rewards, params string[] cues)
    {
        (Honour.TitleText.Text, Honour.HeadlineText.Text, Honour.NoteText.Text, fanfare) = (title, headline, note, cues);
        Honour.NoteText.Show(note.Length > 0);
        Honour.Glory.Show(cues.Length > 0);
        Honour.GiftInfoText.Show(rewards.Length > 0);
        Honour.RewardList.Fill(SceneShared, rewards.Select(static reward => new ColosseumRewardRowPresenter.Row(reward)));
    }

    protected void PresentSeason(ColosseumRankingBattlePointResetAndRewardGetResultResponse result, string title, string headline, string note, SolvaneObjectResponse[] rewards)
    {
        isSeasonReward = result.IsRewardGet;
        Present(title, headline, $"{result.EventName}{note}{(isSeasonReward ? "" : "\n參加次數不足，沒有報酬。")}", rewards, isSeasonReward ? ["SE_0803", "SE_0802"] : []);
    }
}

public sealed class ColosseumHonourPresenter : TalmetBehaviour
{
    [Stored]
    public TextElement TitleText { get; set; } = null!;

    [Stored]
    public DynamicImage Emblem { get; set; } = null!;

    [Stored]
    public EnlargeAnimation EmblemAnimation { get; set; } = null!;

    [Stored]
    public UIElement Glory { get; set; } = null!;

    [Stored]
    public EffectController VfxColosseumIconLight { get; set; } = null!;

    /// <summary>Fills the screen.</summary>
    [Stored]
    public EffectController VfxColosseumSeasonReward { get; set; } = null!;

    [Stored]
    public TextElement HeadlineText { get; set; } = null!;

    [Stored]
    public TextElement NoteText { get; set; } = null!;

    [Stored]
    public ColosseumRewardListPresenter RewardList { get; set; } = null!;

    [Stored]
    public UIElement GiftInfoText { get; set; } = null!;
}

public sealed class ColosseumFixSeasonRankRewardPopupScene : ColosseumHonourPopupSceneBase<ColosseumFixSeasonRankRewardPopupSceneArgs>
{
    protected override void Fill(ColosseumFixSeasonRankRewardPopupSceneArgs args)
    {
        var result = args.Result;
        Honour.Emblem.ShowRank(result.FixRank);
        PresentSeason(
            result, result.IsRewardGet ? "季賽報酬" : "季賽結束", $"達到等級：{ColosseumRankMasterCache.ByRank[result.FixRank].Name}", $"\n季賽結束\nCP將重置到{result.FixPoint}", result.RankRewards);
    }
}

public sealed class ColosseumFixRankingRewardPopupScene : ColosseumHonourPopupSceneBase<ColosseumFixRankingRewardPopupSceneArgs>
{
    protected override void Fill(ColosseumFixRankingRewardPopupSceneArgs args) =>
        PresentSeason(args.Result, args.Result.IsRewardGet ? "排名報酬" : "排名確定", $"{args.Result.FixRanking}名", "", args.Result.RankingRewards);
}
