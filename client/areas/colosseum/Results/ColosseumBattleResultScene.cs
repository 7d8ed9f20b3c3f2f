using Solvane.Quorin.Areas.Colosseum.Presenters;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Features.UI.Animations;
using Solvane.Shared.Enums;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

/// <summary>The outcome of a duel. After its popups, the button leads through the box, the day's next reward and the fine plays.</summary>
public sealed class ColosseumBattleResultScene : ColosseumSceneBase
{
    private const float PauseSeconds = 1;

    [Stored]
    public UIElement ResultInfoPanel { get; set; } = null!;

    [Stored]
    public ColosseumBattleResultWinLoseEffectPresenter WinLoseEffectPresenter { get; set; } = null!;

    [Stored]
    public ColosseumBattleResultPointPresenter PointPresenter { get; set; } = null!;

    [Stored]
    public ColosseumBattleResultTutorialInfoPresenter TutorialInfoPresenter { get; set; } = null!;

    [Stored]
    public ColosseumBattleResultBoxRewardPresenter BoxRewardPresenter { get; set; } = null!;

    [Stored]
    public ColosseumBattleResultNextDailyRewardPresenter NextDailyRewardPresenter { get; set; } = null!;

    /// <summary>All but the fine plays.</summary>
    [Stored]
    public UIElement MainPanel { get; set; } = null!;

    [Stored]
    public AggregateAnimation MainResultCloseAnimation { get; set; } = null!;

    [Stored]
    public ColosseumBattleResultGoisuPresenter GoisuPresenter { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    /// <summary>None if the server knows of no result.</summary>
    public ColosseumBattleResult? Model { get; private set; }

    /// <summary>Whether all popups and effects are over.</summary>
    public ReactiveProperty<bool> CanNavigation { get; } = new(false);

    public override bool HasHeader => false;

    public override bool HasFooter => false;

    public override bool HasTitlebar => false;

    public override bool AutoUnload => true;

    public override bool UseDefaultTransitionAnimation => false;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (options.HasFlag(NavigationOptions.NavigateBack))
        {
            return;
        }

        if (Model is not { } result)
        {
            ColosseumDialogs.WhenSettled().SelectMany(_ => NextNavigation()).Subscribe().AddTo(LifetimeDisposables);
            return;
        }

        WinLoseEffectPresenter.PlayAnimation();
        Observable.Timer(PauseSeconds)
            .SelectMany(_ => Observable.FromRoutine(result.RewardResultNavigation))
            .SelectMany(_ => BoxRewardPresenter.PlayBoxEffect())
            .Subscribe(_ =>
            {
                NextDailyRewardPresenter.Show(result.IsShowNextDailyReward && result.BoxReward is null);
                CanNavigation.Value = true;
            })
            .AddTo(LifetimeDisposables);
    }

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        if (!options.HasFlag(NavigationOptions.NavigateBack) && !options.HasFlag(NavigationOptions.Popup))
        {
            WinLoseEffectPresenter.StopAnimation();
        }

        return base.Leave(options);
    }

    public IObservable<Unit> ExecuteOkButtonAction() =>
        (Model!.OkButtonActions.TryDequeue(out var step) ? step : ColosseumBattleResult.OkButtonActionState.NavigateNext) switch
        {
            ColosseumBattleResult.OkButtonActionState.ShowNextDailyReward =>
                BoxRewardPresenter.PlayCloseAnimation().SelectMany(_ => NextDailyRewardPresenter.PlayShowAnimation()),
            ColosseumBattleResult.OkButtonActionState.ShowGoisuResult => MainResultCloseAnimation.Play(MainPanel).SelectMany(_ =>
            {
                MainPanel.Show(false);
                return GoisuPresenter.PlayShowAnimation();
            }),
            _ => NextNavigation(),
        };

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival != Arrival.Anew
        ? Observable.ReturnUnit()
        : ColosseumBattleResult.CreateAsync(((ColosseumBattleResultSceneArgs)RawArg!).BattleFieldType)
            .Do(result => Model = result)
            .SelectMany(result => result is null ? Observable.ReturnUnit() : WinLoseEffectPresenter.LoadEffectAsync(result.BattleResult));

    protected override void InitializeCore()
    {
        CanNavigation.Subscribe(isOver => OkButton.Interactable = isOver).AddTo(LifetimeDisposables);
        ResultInfoPanel.Show(Model is not null);
        if (Model is not { } result)
        {
            return;
        }

        WinLoseEffectPresenter.Initialize(result, SceneShared);
        PointPresenter.Initialize(result, SceneShared);
        TutorialInfoPresenter.Initialize(result, SceneShared);
        BoxRewardPresenter.Initialize(result, SceneShared);
        NextDailyRewardPresenter.Initialize(result, SceneShared);
        GoisuPresenter.Initialize(result.GoisuResults, SceneShared);
        BindClick(OkButton, ExecuteOkButtonAction);
    }

    private IObservable<Unit> NextNavigation() => Navigation.NavigateAsync(
        Model?.BattleFieldType is null or ColosseumPlayerBattleFieldType.RankingDailyRewardBattle ? new ColosseumTopSceneArgs() : new ColosseumBattleTopSceneArgs(),
        SceneStackOperation.Clear);
}
