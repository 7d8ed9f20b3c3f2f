using System.Collections;
using Solvane.Quorin.Areas.Battle.Scenes;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

/// <summary>A quest's field whose server is the tutorial's loop. Through it the script speaks to the views.</summary>
public sealed class TutorialQuestBattleField : QuestBattleField, IHighlightingField
{
    private readonly TutorialQuestMasterResponse master;

    private TutorialQuestBattleField(TutorialQuestBattleFieldMainLoop mainLoop, TutorialQuestMasterResponse master)
        : base(mainLoop.ServiceInvoker)
    {
        (this.master, MainLoop) = (master, mainLoop);
        CanSkillReserve = Latest(FlagStreams.All(CanSkillReserveInTutorial, State.Select(static state => state == QuestBattleFieldState.Battle)));
    }

    public TutorialQuestBattleFieldMainLoop MainLoop { get; }

    public override bool IsTutorial => true;

    public TutorialHighlightManager? HighlightManager { get; set; }

    public ReactiveProperty<bool> CanSkillReserveInTutorial { get; } = new(true);

    public ReactiveProperty<bool> IsMpBarHighlighted { get; } = new(false);

    public ReactiveProperty<bool> IsTpBarHighlighted { get; } = new(false);

    public ReactiveProperty<bool> IsTargetMarkerHighlighted { get; } = new(false);

    public ReactiveProperty<bool> ShowUseCommandMessage { get; } = new(false);

    public ReactiveProperty<bool> IsTimerForceFrozen { get; } = new(false);

    public ReactiveProperty<TutorialQuestBattleEventMessage?> CurrentMessage { get; } = new((TutorialQuestBattleEventMessage?)null);

    public ReactiveProperty<TutorialSummaryPopupType?> CurrentSummaryPopupType { get; } = new((TutorialSummaryPopupType?)null);

    public Subject<Unit> OnMessageClick { get; } = new();

    public Subject<Unit> OnForceFinishCommand { get; } = new();

    public Subject<TutorialQuestEventMarker> OnMarkerStateChange { get; } = new();

    /// <summary>The opening's battle has no header, and can't be skipped.</summary>
    public bool IsShowHeader => master.TutorialQuestId != 0;

    public bool IsShowSkipButton => IsShowHeader;

    /// <summary>Those who join only when the first wave begins.</summary>
    public int[] RunAppearMemberIds => [.. MainLoop.Players.Where(static player => player.DelayAppear).Select(static player => player.Id)];

    /// <summary>Stands over a battle that was skipped until its result is there.</summary>
    public LoadingDisplay Loading { get; } = LoadingDisplay.GetDefault(immediately: true);

    /// <summary>Lets the late ones run in.</summary>
    public Func<IObservable<Unit>> OnTutorialChangeWaveAfter { get; set; } = static () => Observable.ReturnUnit();

    protected override int? OverrideBgmSetId => master.BgmSetId;

    public static TutorialQuestBattleField Create(TutorialQuestBattleFieldMainLoop mainLoop, TutorialQuestMasterResponse master)
    {
        var field = new TutorialQuestBattleField(mainLoop, master);
        Current = field;
        return field;
    }

    public static void ClearForTutorial() => (Current as TutorialQuestBattleField)?.Dispose();

    /// <summary>Nothing: a lesson has said what to do.</summary>
    public override void RememberAuto(bool isAuto)
    {
    }

    /// <summary>
    /// Leads to the result, behind which the tutorial goes on, or to its next step after a battle that has none. Who is refused a result takes the step again.
    /// The scene disposes the field on the way.
    /// </summary>
    public void FinishBattle()
    {
        var (tutorial, cover) = (ApplicationContext.Current.Tutorial!, LoadingDisplay.GetSceneChange());
        new SolvaneClient().TutorialQuest.GetTutorialQuestBattleResultAsync(master.TutorialQuestId)
            .Do(result =>
            {
                IsLeaving = true;
                if (result is not null)
                {
                    tutorial.EndMainTutorialStep();
                }
            })
            .SelectMany(result => Loading.Hide().SelectMany(_ => cover.Show()).SelectMany(_ => result switch
            {
                not null => NavigationService.Current.ForceNavigateWithUnloadSelfAsync(new EmptySceneArgs { ActualSceneArgs = new QuestBattleResultSceneArgs(result, cover) { Party = GetLooks() } }),
                _ when tutorial.IsMainTutorialEnd => tutorial.GoOn(),
                _ => tutorial.UpdateNextMainTutorial(),
            }))
            .IsEmpty()
            .Where(isRefused => isRefused && !IsLeaving)
            .Do(_ => IsLeaving = true)
            .SelectMany(_ => Loading.Hide())
            .SelectMany(_ => tutorial.GoOn())
            .Subscribe();
    }

    /// <summary>The loop always answers, though a question to the player may hold it up for as long as they like.</summary>
    protected override IObservable<long> LosePatienceAsync() => Observable.Never<long>();

    protected override void BeginPreloadAsset()
    {
        base.BeginPreloadAsset();
        CurrentPlayer.Player.Value.ModeSkill?.PreloadVisualEffect();
    }

    protected override IObservable<Unit> ChangeWaveAfterAsync() => CurrentWave.Value == Waves[0] ? OnTutorialChangeWaveAfter() : Observable.ReturnUnit();

    /// <summary>The loop says when it is over.</summary>
    protected override IEnumerator NavigateToResultAsync(BattleLeaveReason? reason)
    {
        yield break;
    }
}
