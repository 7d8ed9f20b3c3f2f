using Solvane.Quorin.Areas.Battle.Presenters.QuestResult;
using Solvane.Quorin.Areas.Colosseum.Presenters;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Features.UI.Animations;
using Solvane.Shared.Enums;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

/// <summary>The outcome of a duel. After its popups, the button leads through the box, the day's next reward and the fine plays.</summary>
public sealed class ColosseumBattleResultScene : ColosseumSceneBase
{
    private const float PauseSeconds = 1;

    private readonly Queue<Action> okButtonActions = [];

    [Stored]
    public UIElement ResultInfoPanel { get; set; } = null!;

    [Stored]
    public UIElement WinEffect { get; set; } = null!;

    [Stored]
    public UIElement LoseEffect { get; set; } = null!;

    [Stored]
    public EnlargeAnimation ShowAnimation { get; set; } = null!;

    [Stored]
    public TextElement WinningStreakText { get; set; } = null!;

    [Stored]
    public ColosseumBattleResultPointPresenter PointPresenter { get; set; } = null!;

    [Stored]
    public TextElement TutorialInfoText { get; set; } = null!;

    [Stored]
    public ColosseumBattleResultBoxRewardPresenter BoxRewardPresenter { get; set; } = null!;

    [Stored]
    public ColosseumBattleResultNextDailyRewardPresenter NextDailyRewardPresenter { get; set; } = null!;

    [Stored]
    public UIElement MainPanel { get; set; } = null!;

    [Stored]
    public GoisuListPresenter GoisuPresenter { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    public ColosseumBattleResult? Model { get; private set; }

    public override bool HasHeader => false;

    public override bool HasFooter => false;

    public override bool HasTitlebar => false;

    public override bool AutoUnload => true;

    public override bool UseDefaultTransitionAnimation => false;

    public override void OnReady(bool stayVisible, NavigationOptions options)
    {
        base.OnReady(stayVisible, options);
        if (stayVisible || options.HasFlag(NavigationOptions.NavigateBack))
        {
            return;
        }

        var shown = Model is not { } result ? ColosseumDialogs.WhenSettled().SelectMany(_ => NextNavigation()) : ShowAnimation.Play(result.BattleResult == ColosseumBattleResultType.Victory ? WinEffect : LoseEffect)
            .LastOrDefaultAsync()
            .Delay(PauseSeconds)
            .SelectMany(_ => Observable.FromRoutine(result.RewardResultNavigation))
            .SelectMany(_ => BoxRewardPresenter.PlayBoxEffect())
            .Do(_ =>
            {
                NextDailyRewardPresenter.Show(result.BattleFieldType.IsRankingBattle() && result.BoxReward is null);
                OkButton.Interactable = true;
            });
        shown.Subscribe().AddTo(LifetimeDisposables);
    }

    public IObservable<Unit> ExecuteOkButtonAction()
    {
        if (!okButtonActions.TryDequeue(out var step))
        {
            return NextNavigation();
        }

        step();
        return Observable.ReturnUnit();
    }

    protected override IObservable<Unit> FetchAsync(bool isReturn) => isReturn
        ? base.FetchAsync(isReturn)
        : ColosseumBattleResult.CreateAsync(((ColosseumBattleResultSceneArgs)RawArg!).BattleFieldType).Do(result => Model = result).ToUnit();

    protected override void InitializeCore()
    {
        OkButton.Interactable = false;
        ResultInfoPanel.Show(Model is not null);
        if (Model is not { } result)
        {
            return;
        }

        WinEffect.Show(result.BattleResult == ColosseumBattleResultType.Victory);
        LoseEffect.Show(result.BattleResult != ColosseumBattleResultType.Victory);
        WinningStreakText.Text = result.WinningStreakNum > 1 ? $"{result.WinningStreakNum}連勝！" : "";
        TutorialInfoText.Show(result.BattleFieldType == ColosseumPlayerBattleFieldType.TutorialBattle);
        TutorialInfoText.Text = TutorialText(result);
        PointPresenter.Initialize(result, SceneShared);
        BoxRewardPresenter.Initialize(result, SceneShared);
        NextDailyRewardPresenter.Initialize(result, SceneShared);
        if (result.BoxReward is not null)
        {
            okButtonActions.Enqueue(() => Replace(BoxRewardPresenter, NextDailyRewardPresenter));
        }

        if (result.GoisuResults.Length > 0)
        {
            GoisuPresenter.Initialize(result.GoisuResults, SceneShared);
            okButtonActions.Enqueue(() => Replace(MainPanel, GoisuPresenter));
        }

        Bind(OkButton, ExecuteOkButtonAction);
    }

    private static string TutorialText(ColosseumBattleResult result)
    {
        var wins = Context.ColosseumRankingBattle.RequireTutorialBattleNum;
        var left = wins - Context.ColosseumUser.TutorialBattleClearNum;
        return left <= 0 ? $"聯盟戰解鎖了！\n\n初期CP{result.AfterPoint}已分配" : $"在前哨戰{wins}次勝利後\n便可參加聯盟大戰\n\n還剩{left}次可解鎖聯盟戰！";
    }

    private static void Replace(Component shown, Component next)
    {
        shown.Show(false);
        next.Show(true);
    }

    private IObservable<Unit> NextNavigation() => Navigation.NavigateAsync(
        Model?.BattleFieldType is null or ColosseumPlayerBattleFieldType.RankingDailyRewardBattle ? new ColosseumTopSceneArgs() : new ColosseumBattleTopSceneArgs(),
        SceneStackOperation.Clear);
}
