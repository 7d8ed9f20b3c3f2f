using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.Loading;
using Solvane.Share.Responses.Colosseum;

namespace Solvane.Quorin.Areas.Colosseum.Presenters;

/// <summary>The hours in which opponents are sought.</summary>
public sealed class ColosseumMatchingScheduleTimesPresenter : SolvanePresenterBase<ReactiveProperty<ColosseumContextInfo>>
{
    [Stored]
    public TextElement TimesText { get; set; } = null!;

    public static string TimesOf(ColosseumRankingBattleMatchingScheduleTimeReponse window) => $@"{window.FromTime:hh\:mm}～{window.ToTime:hh\:mm}";

    public override void Initialize(ReactiveProperty<ColosseumContextInfo> model, SceneSharedParameters sceneShared) => model
        .Select(static context => string.Join('\n', context.ColosseumRankingBattle.MatchingScheduleTimes.Select(static (window, index) => $"【{index + 1}】{TimesOf(window)}")))
        .SubscribeToText(TimesText).AddTo(LifetimeDisposables);
}

/// <summary>The banner of the day's battle, which costs nothing.</summary>
public sealed class ColosseumDailyBattleInfoPresenter : SolvanePresenterBase<ReactiveProperty<ColosseumContextInfo>>
{
    private static readonly Color closedColor = new Color32(100, 100, 100, 255);

    [Stored]
    public ColosseumDailyBattleRewardListOpenPresenter RewardListOpenPresenter { get; set; } = null!;

    /// <summary>Stands there between seasons.</summary>
    [Stored]
    public UIElement EmptyBanner { get; set; } = null!;

    [Stored]
    public DynamicImage DailyBattleBanner { get; set; } = null!;

    [Stored]
    public UIElement UnlockCondition { get; set; } = null!;

    [Stored]
    public TextElement CloseInfo { get; set; } = null!;

    public override void Initialize(ReactiveProperty<ColosseumContextInfo> model, SceneSharedParameters sceneShared)
    {
        RewardListOpenPresenter.Initialize(model, sceneShared);
        DailyBattleBanner.GetComponent<Button>()!.SubscribeClick(sceneShared.CanUserInput, ColosseumRankingBattle.NavigateToDailyRewardBattle).AddTo(LifetimeDisposables);
        model.Subscribe(context => Fill(context.ColosseumRankingBattle)).AddTo(LifetimeDisposables);
    }

    private void Fill(ColosseumRankingBattle season)
    {
        var daily = season.EventStatus == ColosseumRankingBattleEventStatus.Held ? season.DailyBattleInfo : null;
        EmptyBanner.Show(daily is null);
        DailyBattleBanner.Show(daily is not null);
        UnlockCondition.Show(daily is not null && !season.IsRankingBattleTutorialEnd);
        CloseInfo.Text = season.ClosedText;
        CloseInfo.Show(daily is not null && season is { IsRankingBattleTutorialEnd: true, IsMatchingOpen: false });
        SetDailyBattleBannerButton(daily is not null && season is { IsRankingBattleTutorialEnd: true, IsMatchingOpen: true });
        if (daily is not null)
        {
            DailyBattleBanner.Bind(daily.Banner.LoadSpriteAsync());
        }
    }

    private void SetDailyBattleBannerButton(bool isOpen)
    {
        DailyBattleBanner.GetComponent<Button>()!.Interactable = isOpen;
        DailyBattleBanner.Image.Color = isOpen ? Color.White : closedColor;
    }
}

/// <summary>Leads to the day's rewards, and counts those that are still to win.</summary>
public sealed class ColosseumDailyBattleRewardListOpenPresenter : SolvanePresenterBase<ReactiveProperty<ColosseumContextInfo>>
{
    [Stored]
    public Button OpenButton { get; set; } = null!;

    [Stored]
    public TextElement CountBadgeText { get; set; } = null!;

    /// <summary>Beats as long as there is something to win.</summary>
    [Stored]
    public SimpleScaling CountBadgeSimpleScaling { get; set; } = null!;

    public override void Initialize(ReactiveProperty<ColosseumContextInfo> model, SceneSharedParameters sceneShared)
    {
        model.Subscribe(context => Fill(context.ColosseumRankingBattle)).AddTo(LifetimeDisposables);
        OpenButton.SubscribeClick(
            sceneShared.CanUserInput,
            () => NavigationService.Current.ShowPopupAsync(new ColosseumDailyBattleRewardListPopupSceneArgs(model.Value.ColosseumRankingBattle.DailyBattleInfo!))).AddTo(LifetimeDisposables);
    }

    private void Fill(ColosseumRankingBattle season)
    {
        var daily = season.EventStatus == ColosseumRankingBattleEventStatus.Held ? season.DailyBattleInfo : null;
        var left = daily is null ? 0 : daily.Rewards.Length - daily.WinCount;
        this.Show(daily is not null);
        CountBadgeText.Text = $"{left}";
        CountBadgeSimpleScaling.Show(left > 0);
        if (left > 0)
        {
            CountBadgeSimpleScaling.Play();
        }
        else
        {
            CountBadgeSimpleScaling.Stop();
        }
    }
}

/// <summary>What hits harder this season.</summary>
public sealed class ColosseumSpecialEffectListPresenter : SolvanePresenterBase<ReactiveProperty<ColosseumContextInfo>>
{
    private const int LongestLine = 3;

    [Stored]
    public UniformWrapPanel EffectPanel { get; set; } = null!;

    [Stored]
    public ColosseumSpecialEffectPresenter IconPrefab { get; set; } = null!;

    public override void Initialize(ReactiveProperty<ColosseumContextInfo> model, SceneSharedParameters sceneShared) =>
        model.Subscribe(context => CreateIconList(context.SpecialEffects, sceneShared)).AddTo(LifetimeDisposables);

    public void CreateIconList(ColosseumSpecialEffect[] effects, SceneSharedParameters sceneShared)
    {
        this.Show(effects.Length > 0);
        EffectPanel.OrientationalCellCount.Value = Math.Clamp(effects.Length, 1, LongestLine);
        EffectPanel.Refill(IconPrefab, effects, sceneShared);
    }
}

public sealed class ColosseumSpecialEffectPresenter : SolvanePresenterBase<ColosseumSpecialEffect>
{
    [Stored]
    public ColosseumSpecialEffectIconSpriteSelector IconAtlas { get; set; } = null!;

    [Stored]
    public ImageElement EffectIcon { get; set; } = null!;

    [Stored]
    public TextElement RateText { get; set; } = null!;

    public override void Initialize(ColosseumSpecialEffect effect, SceneSharedParameters sceneShared) =>
        (EffectIcon.Sprite, RateText.Text) = (IconAtlas.GetSprite(effect.SpecialEffectType), FormattableString.Invariant($"{effect.Rate / 100m:0.##}%"));
}

public sealed class ColosseumSpecialEffectIconSpriteSelector : ScriptComponent
{
    /// <summary>In the order of the effects' types.</summary>
    [Stored]
    public Sprite[] IconSprites { get; set; } = [];

    /// <summary>None for a type without an icon.</summary>
    public Sprite? GetSprite(ColosseumSpecialEffectType type) => IconSprites.ElementAtOrDefault((int)type - 1);
}
