using System.Collections;
using Solvane.Quorin.Areas.Battle.Scripts.BrokerEvents;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Features.Reactive;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.Battle.Scripts;

// The course that a battle of any mode takes with its scene and its server: building up, answering, coming back, leaving.
public abstract partial class BattleField
{
    /// <summary>How long a battle's last calls are waited for.</summary>
    protected const double FarewellSeconds = 5;

    private const double PreparedReportSeconds = 0.5;
    private const int ReportsUntilJoined = 5;
    private const double SyncCallSeconds = 5;
    private const double SyncResendSeconds = 1;
    private const double SyncPulseSeconds = 0.5;
    private const double SyncPatienceSeconds = 90;
    private const double ReconnectSeconds = 20;

    private readonly SerialDisposable syncAnswer = new();
    private readonly ReactiveProperty<bool> isModelInitialized = new(false);
    private readonly ReactiveProperty<bool> canTransition = new(false);
    private LazyObservable<Unit>? creation;
    private Action? heldTransition;

    /// <summary>Where the field asks its views for presentations, and learns that they are over.</summary>
    public AwaitableMessageBroker MessageBroker { get; } = new();

    /// <summary>Set by the view when it has registered with <see cref="MessageBroker"/>.</summary>
    public ReactiveProperty<bool> IsMessageBrokerSubscribed { get; } = new(false);

    public bool HasInitializeError { get; private set; }

    /// <summary>The scene has been entered, so the field may lead away from it.</summary>
    protected IReadOnlyReactiveProperty<bool> CanTransition => canTransition;

    protected IReadOnlyReactiveProperty<bool> IsModelInitialized => isModelInitialized;

    /// <summary>Set by modes whose server waits for special skills to be seen.</summary>
    protected SpecialSkillSync? SpecialSkillSync { get; private set; }

    /// <summary>Names the mode when it could not be built.</summary>
    protected virtual UnknownErrorCode InitializeErrorCode => UnknownErrorCode.BattleField;

    /// <summary>Has the views build themselves, once, however often it is asked for. A failure is kept in <see cref="HasInitializeError"/>.</summary>
    public IObservable<Unit> CreateFieldAsync() => HasInitializeError ? Observable.ReturnUnit() : creation ??= new(() =>
        FlagStreams.All(isModelInitialized, IsMessageBrokerSubscribed).WhenTrue()
            .Do(_ => BeginPreloadAsset())
            .SelectMany(_ => MessageBroker.Publish(new CreateFieldEventArgs()))
            .SelectMany(_ => OpenFieldAsync())
            .Catch<Unit, Exception>(FailToInitialize));

    /// <summary>The scene calls this at the end of its entry.</summary>
    public void EnableTransition()
    {
        canTransition.Value = true;
        if (heldTransition is not null)
        {
            heldTransition();
        }
        else if (HasInitializeError)
        {
            IsLeaving = true;
            NavigationService.Current.ShowCriticalErrorAsync(InitializeErrorCode).Subscribe();
        }
    }

    public virtual void OnBeforeExecuteCommandTimeline(CommandSkill commandSkill, CommandSkillExecutionResponse response, EffectTimeline timeline)
    {
        if (timeline.RequirePause)
        {
            SpecialSkillSync?.OnBeforeStartTimeline(timeline);
        }
    }

    /// <summary>Builds the model with the mode's routine, then the views. It never fails: see <see cref="HasInitializeError"/>.</summary>
    protected IObservable<Unit> BuildAsync(Func<IEnumerator> buildModel) => Observable.FromRoutine(buildModel)
        .SelectMany(_ => Parameters.LoadNumberSprites())
        .Do(_ =>
        {
            Own(Parameters.ReserveAssets());
            Array.ForEach([.. AllMembers()], static member => member.InitializeCommandSkill());
            isModelInitialized.Value = true;
            Run(CreateFieldAsync());
        })
        .Catch<Unit, Exception>(FailToInitialize);

    protected virtual void BeginPreloadAsset()
    {
        Array.ForEach([.. AllMembers().OfType<Player>()], static player => player.BeginPreload());
        Run(SpineFigure.PreloadResources());
    }

    /// <summary>The creation ends with its value.</summary>
    protected virtual IObservable<Unit> OpenFieldAsync()
    {
        OnFieldCreated();
        return Observable.ReturnUnit();
    }

    /// <summary>The views stand.</summary>
    protected virtual void OnFieldCreated() => IsJoinCompleted.Value = true;

    /// <summary>Reports that the client is ready, for as long as the server asks to hear it again.</summary>
    protected IEnumerator SendPreparedForGameStart(IBattleFieldService service)
    {
        for (var count = 1; ; count++)
        {
            var reply = Observable.Timer(PreparedReportSeconds)
                .SelectMany(_ => service.PreparedForGameStartAsync())
                .HandleBattleError(this)
                .Catch(static (Exception error) => Observable.Empty<BattleClientPreparedResponse>().Do(static _ => { }, () => logger.Verbose(error)))
                .ToWait();
            yield return reply;
            if (reply.HasResult && !reply.Result.RequireResend)
            {
                yield break;
            }

            IsJoinCompleted.Value |= count >= ReportsUntilJoined;
        }
    }

    protected void UseSpecialSkillSync(ISpecialSkillSyncService service) =>
        SpecialSkillSync = Own(new SpecialSkillSync(AppliedCommandExecutionIds, GlobalTimeCounter, service));

    /// <summary>Stops and goes on with the server's state.</summary>
    protected void FollowState(bool isFighting, bool isSyncing, bool isEnd, bool stopOperate = false)
    {
        if (!isSyncing)
        {
            StopSendSync();
            SpecialSkillSync?.Reset();
        }

        if (isFighting)
        {
            Resume(resumeOperate: false, resumeSkillReserve: true, resumeSkillPrepare: true);
            OnFight();
        }
        else
        {
            Pause(stopOperate, stopSkillReserve: isEnd, stopSkillPrepare: true);
        }
    }

    /// <summary>The battle begins, or goes on after a pause.</summary>
    protected virtual void OnFight()
    {
        if (!IsBattleStarted.Value)
        {
            CurrentPlayer.OnBattleStart();
            IsBattleStarted.Value = true;
        }
    }

    /// <summary>Sends an answer every second, in place of any earlier one, until <see cref="StopSendSync"/>. A server that never goes on ends the battle.</summary>
    protected void RepeatSendSync(IReadOnlyReactiveProperty<bool> isConnected, Func<IObservable<Unit>> send) =>
        KeepAnswering(isConnected.WhenTrue().SelectMany(_ => SendSync(send)).SelectMany(static _ => Observable.Timer(SyncResendSeconds)));

    /// <summary>The same every half second, without waiting for the replies.</summary>
    protected void PulseSendSync(IReadOnlyReactiveProperty<bool> isConnected, Func<IObservable<Unit>> send) =>
        KeepAnswering(Observable.Timer(SyncPulseSeconds).Do(_ => Run(isConnected.Value ? SendSync(send) : Observable.ReturnUnit())));

    private static IObservable<Unit> SendSync(Func<IObservable<Unit>> send) => send().Timeout(SyncCallSeconds)
        .Catch(static (Exception error) => Observable.ReturnUnit().Do(_ => logger.Warning(error is TimeoutException ? "Syncがタイムアウトしました" : error)));

    private void KeepAnswering(IObservable<long> answer) => syncAnswer.Disposable = answer
        .Repeat()
        .IgnoreElements()
        .Merge(LosePatienceAsync())
        .Take(1)
        .Subscribe(_ => ForceLeave("超時", "與伺服器同步失敗"));

    /// <summary>Gives its value when the server has had long enough to go on.</summary>
    protected virtual IObservable<long> LosePatienceAsync() => Observable.Timer(SyncPatienceSeconds);

    protected void StopSendSync() => syncAnswer.Disposable = null;

    /// <summary>Runs an action that leaves the scene, as soon as the scene has been entered.</summary>
    protected void DispatchTransitionAction(Action transitionAction)
    {
        if (canTransition.Value)
        {
            transitionAction();
        }
        else
        {
            heldTransition = transitionAction;
        }
    }

    /// <summary>A stream without which the battle would wait for ever. If the server refuses it, the player hears so and is led out.</summary>
    protected IObservable<T> Vital<T>(IObservable<T> stream) => stream.Catch((Exception refusal) =>
    {
        logger.Warning(refusal);
        DispatchTransitionAction(() =>
        {
            if (!CanBeLeft)
            {
                ForceLeave();
            }
        });
        return Observable.Empty<T>();
    });

    /// <summary>Makes an attempt after each lost connection. If one takes too long, the player has to leave.</summary>
    /// <param name="attempt">Gives a value when play can go on in this scene; it ends without one when it leads elsewhere.</param>
    protected void WatchConnection(IReadOnlyReactiveProperty<bool> isConnected, Func<IObservable<Unit>> attempt) => On(
        isConnected.SkipWhile(static isOn => !isOn)
            .Where(isOn => !isOn && !IsLeaving)
            .Do(_ => SetConnectionState(BattleFieldConnectionState.ReConnecting))
            .Select(_ => attempt().Timeout(ReconnectSeconds))
            .Switch()
            .HandleBattleError(this)
            .Catch((Exception error) => Observable.Empty<Unit>().Do(static _ => { }, () =>
            {
                logger.Warning(error);
                ForceLeave(Term.Battle.FailToConnectPopupTitle.GetTerm(), Term.Battle.FailToConnectPopupBody.GetTerm());
            })),
        _ => SetConnectionState(BattleFieldConnectionState.Connected));

    /// <summary>Has the views present something. The battle goes on when they are done, have failed, or have had their time.</summary>
    protected IObservable<Unit> PresentAsync<TEvent>(TEvent args, double seconds)
        where TEvent : notnull => Within(Observable.Defer(() => MessageBroker.Publish(args)), seconds);

    /// <summary>Gives one value when no skill plays any more, or the time is up.</summary>
    protected IObservable<Unit> WaitForTimelinesAsync(double seconds) => Visual.HasPlayingTimeline.Not().WhenTrue().Amb(Observable.Timer(seconds).ToUnit().Do(_ =>
        logger.Warning($"TimeOut TimeLineCommandSkillId:{string.Join(',', Visual.PlayingTimelines.Select(static timeline => timeline.CommandSkill?.CommandSkillId ?? timeline.SystemCommandId))}")));

    /// <summary>For calls that change nothing when they are lost. Gives one value in any case.</summary>
    protected static IObservable<Unit> Quietly(IObservable<Unit> call) =>
        call.Timeout(FarewellSeconds).Catch(static (Exception error) => Observable.ReturnUnit().Do(_ => logger.Verbose(error))).DefaultIfEmpty();

    /// <summary>Gives one value when the work has ended in any way, or the time is up.</summary>
    protected static IObservable<Unit> Within(IObservable<Unit> work, double seconds) => work.LastOrDefaultAsync()
        .Timeout(seconds)
        .Catch(static (Exception error) => Observable.ReturnUnit().Do(_ => logger.Exception(error)));

    private IObservable<Unit> FailToInitialize(Exception error)
    {
        logger.Exception(error);
        HasInitializeError = true;
        return Observable.ReturnUnit();
    }
}
