using Solvane.Quorin.Areas.Battle.Presenters.QuestResult;
using Solvane.Quorin.Areas.Battle.Scripts.QuestResult;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>The job points that a battle has brought, and what for.</summary>
public sealed class GuildBattleRewardPopupScene : ShowingPopupSceneBase<GuildBattleRewardPopupSceneArgs>
{
    private const int LastBattle = 3;

    [Stored]
    private TextElement jobPoint = null!;

    [Stored]
    private TextElement rewardDetail = null!;

    [Stored]
    private TextElement entryRewardNotice = null!;

    protected override void Fill(GuildBattleRewardPopupSceneArgs args)
    {
        jobPoint.Text = $"{args.JobPoint}";
        rewardDetail.Text = string.Join('\n', args.Detail.Select(static source => $"{source.Name} {source.JobP}"));
        entryRewardNotice.Show(args.BattleNo != LastBattle);
    }
}

/// <summary>The fine plays of a battle. The player's avatar cheers for them.</summary>
public sealed class GuildBattleGoisuResultPopupScene : ShowingPopupSceneBase<GuildBattleGoisuResultPopupSceneArgs>
{
    [Stored]
    private GoisuListPresenter list = null!;

    [Stored]
    private ImageElement[] HeaderImages = [];

    [Stored]
    private AvatarView avatar = null!;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        (avatar.Greeting, avatar.JobId) = (AvatarActionState.Glad, Args.JobId);
    }

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        avatar.JobId = 0;
        return base.Leave(options);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => AssetDefinitions.Get<Sprite>("textures_quiz_assets_externalresources_textures_tutorial_quiz/panel_result").LoadAsync()
        .Do(picture => Array.ForEach(HeaderImages, image => image.Sprite = picture))
        .ToUnit();

    protected override void Fill(GuildBattleGoisuResultPopupSceneArgs args) => list.Initialize(QuestResultGoisu.GetListByResponse(args.GoisuResults), SceneShared);
}

/// <summary>The guild's place in a tournament, and what it brings.</summary>
public sealed class GuildBattleRankingRewardPopupScene : ShowingPopupSceneBase<GuildBattleRankingRewardPopupSceneArgs>
{
    private readonly ReactiveProperty<ISolvaneObject?>[] shown = [new(), new(), new()];

    [Stored]
    private TextElement RankingRewardText = null!;

    /// <summary>As many as there is room for.</summary>
    [Stored]
    private UIElement[] Places = [];

    [Stored]
    private SolvaneObjectIconPresenter[] Rewards = [];

    [Stored]
    private TextElement[] RewardTexts = [];

    protected override void InitializeViews()
    {
        foreach (var (icon, reward) in Rewards.Zip(shown))
        {
            icon.Initialize(reward, SceneShared);
        }
    }

    protected override void Fill(GuildBattleRankingRewardPopupSceneArgs args)
    {
        RankingRewardText.Text = $"於本次公會戰中\n獲得排行榜第{args.Ranking}名";
        foreach (var (index, place) in shown.Index())
        {
            var reward = args.Detail.ElementAtOrDefault(index) is { } row ? SolvaneObjectBase.Create(row.SolvaneObject) : null;
            Places[index].Show(reward is not null);
            (place.Value, RewardTexts[index].Text) = (reward, reward?.NameWithNumText ?? "");
        }
    }
}
