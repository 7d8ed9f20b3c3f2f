using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Share.Exceptions;
using Solvane.Share.HubRequests.Battle;
using Solvane.Share.HubResponses.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts;

// What the hubs of all modes send, and what the field reports back.
public abstract partial class BattleField
{
    private readonly IBattleFieldService battleFieldService;
    private readonly Subject<IBattleFeedResponse> feeds = new();
    private readonly Subject<uint> goisuPointSums = new();

    public IObservable<IBattleFeedResponse> OnBattleFeedArrived => feeds;

    /// <summary>The points that the user had earned when they joined.</summary>
    public IObservable<uint> OnGoisuPointSumUpdated => goisuPointSums;

    /// <summary>An error is already taking the player out of the battle.</summary>
    public bool IsLeaving { get; protected set; }

    /// <summary>The mode's own state as a number, for the log.</summary>
    public ReactiveProperty<int> CommonState { get; } = new(0);

    public IReadOnlyReactiveProperty<ApplicationState> ApplicationState { get; }

    /// <summary>Joined and not over.</summary>
    protected bool IsListening => IsJoinCompleted.Value && !IsClearOrGameOver.Value;

    /// <summary>The battle has been left, in whichever way.</summary>
    protected abstract bool IsFinished { get; }

    /// <summary>Tells the player why the battle can't go on, and starts the game anew.</summary>
    public void ForceLeave(string title, string message)
    {
        if (!IsFinished)
        {
            MarkFinished();
            IsLeaving = true;
            NavigationService.Current.ShowCriticalErrorAsync(title, message).Subscribe();
        }
    }

    /// <summary>What a failed call of the battle becomes. The battle's own errors end it, if it isn't over yet; others are passed on.</summary>
    public IObservable<T> HandleError<T>(Exception exception)
    {
        if (exception is not BattleStatusException)
        {
            return Observable.Throw<T>(exception);
        }

        if (!IsFinished)
        {
            logger.Exception(exception);
            if (!IsLeaving)
            {
                ForceLeave();
            }
        }

        return Observable.Empty<T>();
    }

    public IObservable<Unit> SendLogAsync(ClientLogEvent logEvent) => battleFieldService.LogAsync(new ClientLogRequest
    {
        Event = logEvent,
        BattleFieldId = BattleFieldId,
        Uid = ApplicationContext.Current.Uid,
        BattleFieldState = CommonState.Value,
        IsJoinCompleted = IsJoinCompleted.Value,
        IsServerPaused = IsServerPaused.Value,
        IsClientPaused = IsClientPaused.Value,
        ApplicationState = ApplicationState.Value,
    });

    /// <summary>Asks whether the user gives the battle up.</summary>
    /// <param name="title">The question's title.</param>
    /// <param name="body">The question.</param>
    /// <param name="ok">What to tap for yes.</param>
    /// <param name="withdrawal">Takes the question away; by default the end of the battle does.</param>
    /// <returns>One value. It is false too if the battle has ended meanwhile.</returns>
    public IObservable<bool> AskToGiveUpAsync(string title, string body, string ok, IObservable<Unit>? withdrawal = null) => NavigationService.Current
        .PopupAsync<bool>(new OkCancelPopUpSceneArgs
        {
            Title = title,
            Body = body,
            OkButtonText = ok,
            CancelButtonText = Term.Shared.Cancel.GetTerm(),
            CancelObservable = withdrawal ?? IsClearOrGameOver.WhenTrue(),
        })
        .Select(isSure => isSure && !IsClearOrGameOver.Value);

    /// <summary>Leads to another screen. The scene disposes the field on the way, so the navigation can't belong to it.</summary>
    protected static void LeaveFor(SolvaneSceneArgsBase next) =>
        NavigationService.Current.ForceNavigateWithUnloadSelfAsync(new EmptySceneArgs { ActualSceneArgs = next }).Subscribe();

    /// <summary>Puts the mode into its last state.</summary>
    protected abstract void MarkFinished();

    /// <summary>Ends the battle for a reason that means nothing to the player.</summary>
    protected void ForceLeave() => ForceLeave("戰鬥錯誤", "發生錯誤，將返回標題畫面");

    /// <summary>Listens to the streams that every hub has, for as long as the field lives.</summary>
    protected void SubscribeHubInvoker(IBattleFieldService invoker)
    {
        On(invoker.OnError(), OnErrorReceived);
        On(invoker.OnCommandSkillPrepared(), OnCommandSkillPrepared);
        On(invoker.OnDisconnected(), OnDisconnected);
        On(invoker.OnSelfParameterUpdated(), OnSelfParameterUpdated);
        On(invoker.OnTargetChanged(), OnTargetChanged);
        On(invoker.OnBattleFeed(), OnBattleFeed);
    }

    /// <summary>Has enemies join and leave their party as the server says. The party is asked for each time, as a new wave brings a new one.</summary>
    protected void FollowEnemies(IEnemyBattleFieldService service, Func<Party<Enemy>> getParty)
    {
        On(service.OnEnemySkillPrepared(), prepared => OnCommandSkillPrepared(prepared.ExecutableSkillStatusResponse));
        On(service.OnLeftEnemy().Where(_ => IsListening), leaving => Run(getParty().RemoveMemberAsync(leaving.Id)));
        On(service.OnSummonedEnemy().Where(_ => IsListening), record =>
        {
            var enemy = new Enemy(this, record, isLastWave: true, inOnSummon: true);
            Run(getParty().AddMemberAsync(enemy).Do(_ => enemy.IsVisible.Value = enemy.IsFieldUIVisibleForSelf.Value = true));
        });
    }

    protected virtual void OnBattleFeed(IBattleFeedResponse response) => feeds.OnNext(response);

    protected void UpdateGoisuPointSum(uint sum) => goisuPointSums.OnNext(sum);

    protected void OnErrorReceived(string errorInfo)
    {
        logger.ErrorFormat("RealtimeServerError:{0}", errorInfo);
        if (!IsLeaving)
        {
            IsLeaving = true;
            NavigationService.Current.ShowCriticalErrorAsync(UnknownErrorCode.BattleField).Subscribe();
        }
    }

    protected void OnDisconnected(string reason)
    {
        logger.Error($"Disconnected by reason [{reason}]");
        ForceLeave(Term.Battle.DisconnectMessageTitle.GetTerm(), Term.Battle.DisconnectMessageBody.GetTerm());
    }

    protected void OnCommandSkillPrepared(ExecutableSkillStatusResponse response)
    {
        if (IsListening)
        {
            FindMember(response.BattleMemberId)?.OnCommandSkillStatusChanged(response);
        }
    }

    protected void OnSelfParameterUpdated(BattleSelfParameterResponse response)
    {
        if (IsListening && response.Uid == CurrentPlayer.Uid)
        {
            CurrentPlayer.UpdateSelfParameter(response, resetChargeTime: false);
        }
    }

    protected void OnTargetChanged(TargetChangedResponse response)
    {
        if (!IsListening || FindMember(response.MemberId) is not Player { IsFriendlyMember: true } actor)
        {
            return;
        }

        var target = response.TargetId is { } id ? FindMember(id) : null;
        if (!response.TargetSideType.HasFlag(SkillTargetSideType.Enemies))
        {
            actor.FriendTarget.Value = target;
        }
        else if (target is not { IsDead: true })
        {
            actor.EnemyTarget.Value = target;
        }
    }

    /// <summary>The log is a courtesy to the server, so it just ends when a call fails.</summary>
    private void StartClientLog() => Own(Observable
        .Merge(
            Observable.Return(ClientLogEvent.StartLog),
            IsJoinCompleted.Skip(1).Select(static _ => ClientLogEvent.IsJoinCompletedChanged),
            CommonState.Skip(1).Select(static _ => ClientLogEvent.BattleFieldStateChanged),
            IsServerPaused.Skip(1).Select(static _ => ClientLogEvent.IsServerPausedChanged),
            IsClientPaused.Skip(1).Select(static _ => ClientLogEvent.IsClientPausedChanged),
            ApplicationState.Skip(1).Select(static _ => ClientLogEvent.ApplicationStateChanged))
        .SelectMany(SendLogAsync)
        .Subscribe(static _ => { }, static error => logger.Verbose(error)));
}

public static class BattleFieldExtensions
{
    /// <inheritdoc cref="BattleField.HandleError{T}"/>
    public static IObservable<T> HandleBattleError<T>(this IObservable<T> source, BattleField field) => source.Catch<T, Exception>(field.HandleError<T>);
}
