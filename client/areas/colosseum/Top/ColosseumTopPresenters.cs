using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.UI.Animations;
using Solvane.Share.Responses.Colosseum;
using Solvane.Shared.Enums;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Colosseum.Presenters;

/// <summary>The way to the league. Its fires burn while opponents are sought.</summary>
public sealed class ColosseumBattleButtonPresenter : SolvanePresenterBase<IObservable<ColosseumContextInfo>>
{
    [Stored]
    public Button BattleButton { get; set; } = null!;

    [Stored]
    public TextElement EventOpenStateText { get; set; } = null!;

    [Stored]
    public UIElement Fires { get; set; } = null!;

    public override void Initialize(IObservable<ColosseumContextInfo> model, SceneSharedParameters sceneShared)
    {
        BattleButton.SubscribeClick(sceneShared.CanUserInput, static () => NavigationService.Current.NavigateAsync(new ColosseumBattleTopSceneArgs())).AddTo(LifetimeDisposables);
        model.Select(static context => context.ColosseumRankingBattle).Subscribe(season =>
        {
            BattleButton.Interactable = season.CanJoinRankingBattle;
            Fires.Show(season is { CanJoinRankingBattle: true, IsMatchingOpen: true });
            EventOpenStateText.Text = !season.CanJoinRankingBattle ? season.JoinConditionDesc
                : season.IsMatchingOpen && season.CanMatchingTime(SystemClock.Now) is { } window ? $"{ColosseumTopScene.TimesOf(window)}活動舉辦中!!"
                : season.ClosedText;
        }).AddTo(LifetimeDisposables);
    }
}

/// <summary>The banner of the day's battle, which costs nothing.</summary>
public sealed class ColosseumDailyBattleInfoPresenter : SolvanePresenterBase<IObservable<ColosseumContextInfo>>
{
    private static readonly Color closedColor = new Color32(100, 100, 100, 255);

    [Stored]
    public ColosseumDailyBattleRewardListOpenPresenter RewardListOpenPresenter { get; set; } = null!;

    [Stored]
    public DynamicImage DailyBattleBanner { get; set; } = null!;

    [Stored]
    public UIElement UnlockCondition { get; set; } = null!;

    [Stored]
    public TextElement CloseInfo { get; set; } = null!;

    public override void Initialize(IObservable<ColosseumContextInfo> model, SceneSharedParameters sceneShared)
    {
        var button = DailyBattleBanner.GetComponent<Button>()!;
        RewardListOpenPresenter.Initialize(model, sceneShared);
        button.SubscribeClick(sceneShared.CanUserInput, ColosseumRankingBattle.NavigateToDailyRewardBattle).AddTo(LifetimeDisposables);
        model.Select(static context => context.ColosseumRankingBattle).Subscribe(season =>
        {
            var isOn = season is { IsMatchingOpen: true, DailyBattleInfo: not null };
            button.Interactable = isOn && season.IsRankingBattleTutorialEnd;
            DailyBattleBanner.Image.Color = button.Interactable ? Color.White : closedColor;
            DailyBattleBanner.Bind(season.DailyBattleInfo?.Banner.LoadSpriteAsync() ?? Observable.Return<Sprite?>(null));
            UnlockCondition.Show(!season.IsRankingBattleTutorialEnd);
            CloseInfo.Text = season.IsRankingBattleTutorialEnd && !isOn ? season.ClosedText : "";
        }).AddTo(LifetimeDisposables);
    }
}

/// <summary>Leads to the day's rewards, and counts those that are still to win.</summary>
public sealed class ColosseumDailyBattleRewardListOpenPresenter : SolvanePresenterBase<IObservable<ColosseumContextInfo>>
{
    [Stored]
    public Button OpenButton { get; set; } = null!;

    [Stored]
    public UIElement CountBadge { get; set; } = null!;

    [Stored]
    public TextElement CountBadgeText { get; set; } = null!;

    public override void Initialize(IObservable<ColosseumContextInfo> model, SceneSharedParameters sceneShared)
    {
        ColosseumDailyBattleResponse? daily = null;
        model.Select(static context => context.ColosseumRankingBattle).Subscribe(season =>
        {
            daily = season.EventStatus == ColosseumRankingBattleEventStatus.Held ? season.DailyBattleInfo : null;
            var left = daily is null ? 0 : daily.Rewards.Length - daily.WinCount;
            this.Show(daily is not null);
            CountBadge.Show(left > 0);
            CountBadgeText.Text = $"{left}";
        }).AddTo(LifetimeDisposables);
        OpenButton.SubscribeClick(sceneShared.CanUserInput, () => NavigationService.Current.ShowPopupAsync(new ColosseumDailyBattleRewardListPopupSceneArgs(daily!)))
            .AddTo(LifetimeDisposables);
    }
}

/// <summary>What hits harder this season.</summary>
public sealed class ColosseumSpecialEffectListPresenter : SolvanePresenterBase<IObservable<ColosseumContextInfo>>
{
    [Stored]
    public PanelBase EffectPanel { get; set; } = null!;

    [Stored]
    public ColosseumSpecialEffectPresenter IconPrefab { get; set; } = null!;

    public override void Initialize(IObservable<ColosseumContextInfo> model, SceneSharedParameters sceneShared) => model.Subscribe(context =>
    {
        this.Show(context.SpecialEffects.Length > 0);
        EffectPanel.Refill(IconPrefab, context.SpecialEffects, sceneShared);
    }).AddTo(LifetimeDisposables);
}

public sealed class ColosseumSpecialEffectPresenter : SolvanePresenterBase<ColosseumSpecialEffectResponse>
{
    /// <summary>In the order of the effects' types.</summary>
    [Stored]
    public Sprite[] IconSprites { get; set; } = [];

    [Stored]
    public ImageElement EffectIcon { get; set; } = null!;

    [Stored]
    public TextElement RateText { get; set; } = null!;

    public override void Initialize(ColosseumSpecialEffectResponse effect, SceneSharedParameters sceneShared) =>
        (EffectIcon.Sprite, RateText.Text) = (IconSprites.ElementAtOrDefault((int)effect.SpecialEffectType - 1), FormattableString.Invariant($"{effect.ViewRate / 100m:0.##}%"));
}

/// <summary>The choice between making a code and typing one. Its argument is told when the player closes it.</summary>
public sealed class ColosseumFriendBattleMenuPopupPresenter : SolvanePresenterBase<Action>
{
    private Action closed = null!;

    [Stored]
    private UIElement _sheet = null!;

    [Stored]
    private Button _closeButton = null!;

    [Stored]
    private Button _codeCreateButton = null!;

    [Stored]
    private Button _codeInputButton = null!;

    [Stored]
    private EnlargeAnimation _openAnimation = null!;

    public bool IsOpen { get; private set; }

    public override void Initialize(Action onClosed, SceneSharedParameters sceneShared)
    {
        closed = onClosed;
        _closeButton.SubscribeClick(sceneShared.CanUserInput, Cancel).AddTo(LifetimeDisposables);
        _codeCreateButton.SubscribeClick(sceneShared.CanUserInput, () => GoOn(isBattleCodeInput: false)).AddTo(LifetimeDisposables);
        _codeInputButton.SubscribeClick(sceneShared.CanUserInput, () => GoOn(isBattleCodeInput: true)).AddTo(LifetimeDisposables);
    }

    public IObservable<Unit> OpenPopup()
    {
        this.Show(IsOpen = true);
        return _openAnimation.Play(_sheet);
    }

    public void ClosePopup() => this.Show(IsOpen = false);

    public IObservable<Unit> Cancel()
    {
        ClosePopup();
        closed();
        return Observable.ReturnUnit();
    }

    private static IObservable<Unit> GoOn(bool isBattleCodeInput) =>
        NavigationService.Current.NavigateAsync(new ColosseumDeckSelectSceneArgs(ColosseumPlayerBattleFieldType.FriendBattle, isBattleCodeInput));
}
