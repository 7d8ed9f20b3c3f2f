using Solvane.Quorin.Areas.Battle.Scripts.Service;

namespace Solvane.Quorin.Areas.Battle.Scripts;

public enum BattleFieldConnectionState
{
    Connected = 0,
    ReConnecting = 1,
}

/// <summary>A running battle of any mode. The server decides; the field mirrors what it sends, for members, skills and views.</summary>
public abstract partial class BattleField : BattleLogic
{
    private static readonly Logger logger = new(nameof(BattleField));
    private static BattleField? current;

    private readonly ReactiveProperty<bool> isClientPaused = new(true);
    private readonly ReactiveProperty<bool> canOperateMenu = new(false);
    private readonly ReactiveProperty<bool> canOperateTalk = new(false);
    private readonly ReactiveProperty<bool> canSkillReserve = new(false);
    private readonly ReactiveProperty<bool> canSkillPrepare = new(false);
    private readonly ReactiveProperty<BattleFieldConnectionState> connectionState = new(BattleFieldConnectionState.Connected);
    private readonly ReactiveProperty<BattleSpeedType> battleSpeedType = new(Share.Enums.BattleSpeedType.x1);
    private readonly ReactiveProperty<TimeSpan> shownRemainTime = new(TimeSpan.Zero);

    protected BattleField(IBattleFieldService battleFieldService)
    {
        this.battleFieldService = battleFieldService;
        Own(new CompositeDisposable(MessageBroker, syncAnswer, Device.KeepScreenLit()));
        ExecutionOffsetHistory = Own(new ExecutionOffsetHistory());
        ApplicationState = Latest(Observable.ApplicationPause()
            .Select(static isPaused => isPaused ? Share.HubRequests.Battle.ApplicationState.Pause : Share.HubRequests.Battle.ApplicationState.Play));
        IsInteractive = Latest(connectionState.Select(static state => state == BattleFieldConnectionState.Connected));
        IsPaused = Latest(FlagStreams.Any(IsServerPaused, isClientPaused));
        IsBattlePresent = Latest(FlagStreams.All(IsBattleStarted, IsClearOrGameOver.Not()));
        EnableTargetCursor = Latest(FlagStreams.All(IsJoinCompleted, IsClearOrGameOver.Not()));
        CanOperateAuto = Latest(FlagStreams.All(EnableTargetCursor, IsInteractive));
        CanOperateMenu = Latest(FlagStreams.All(canOperateMenu, IsInteractive));
        CanOperateTalk = Latest(FlagStreams.All(canOperateTalk, IsInteractive));
        CanSetTarget = Latest(FlagStreams.All(IsJoinCompleted, IsInteractive, CanSetTargetFieldState));
        CanSkillReserve = Latest(FlagStreams.All(canSkillReserve, IsInteractive));
        CanSkillPrepare = Latest(FlagStreams.All(canSkillPrepare, IsInteractive));

        On(IsPaused, FollowPause);
        On(IsJoinCompleted.WhenTrue().SelectMany(_ => OpenAfterJoin()).SelectMany(static _ => Observable.EveryUpdate()), _ => Update());
        StartClientLog();
    }

    /// <summary>The one battle that is running. Another takes its place by disposing it.</summary>
    public static BattleField? Current
    {
        get => current;
        set
        {
            if (current is { } former && former != value)
            {
                current = null;
                former.Dispose();
            }

            current = value;
        }
    }

    /// <summary>None until the battle has been joined.</summary>
    public string BattleFieldId { get; protected set; } = null!;

    /// <summary>There from the moment the mode has built its members, which is before the join completes.</summary>
    public CurrentPlayer CurrentPlayer { get; protected set; } = null!;

    public abstract BattleParameters Parameters { get; }

    public abstract BattleVisual Visual { get; }

    public IBattleSide FriendSide => GetFriendSide();

    public IBattleSide EnemySide => GetEnemySide();

    /// <summary>Runs on through the field's pauses.</summary>
    public TimeCounter GlobalTimeCounter { get; } = new();

    /// <summary>The time of waits and recasts. It stands still while the field is paused.</summary>
    public TimeCounter InteractiveTimeCounter { get; } = new();

    /// <summary>There from the first word of the server about the time left.</summary>
    public Timeout? TimeLimit { get; protected set; }

    /// <summary>In whole seconds.</summary>
    public IReadOnlyReactiveProperty<TimeSpan> RemainTime => shownRemainTime;

    public IReadOnlyReactiveProperty<BattleSpeedType> BattleSpeedType => battleSpeedType;

    public ReactiveProperty<bool> IsServerPaused { get; } = new(false);

    public IReadOnlyReactiveProperty<bool> IsClientPaused => isClientPaused;

    public IReadOnlyReactiveProperty<bool> IsPaused { get; }

    public ReactiveProperty<bool> IsJoinCompleted { get; } = new(false);

    public ReactiveProperty<bool> IsBattleStarted { get; } = new(false);

    public ReactiveProperty<bool> IsClearOrGameOver { get; } = new(false);

    /// <summary>Started and not over.</summary>
    public IReadOnlyReactiveProperty<bool> IsBattlePresent { get; }

    /// <summary>The server has been waiting for somebody for a while.</summary>
    public ReactiveProperty<bool> IsLongSyncing { get; } = new(false);

    public IReadOnlyReactiveProperty<BattleFieldConnectionState> ConnectionState => connectionState;

    public IReadOnlyReactiveProperty<bool> IsInteractive { get; }

    public IReadOnlyReactiveProperty<bool> CanOperateAuto { get; }

    public IReadOnlyReactiveProperty<bool> CanOperateMenu { get; }

    public IReadOnlyReactiveProperty<bool> CanOperateTalk { get; }

    public IReadOnlyReactiveProperty<bool> CanSetTarget { get; }

    /// <summary>The mode's own say in <see cref="CanSetTarget"/>.</summary>
    public ReactiveProperty<bool> CanSetTargetFieldState { get; } = new(true);

    public IReadOnlyReactiveProperty<bool> EnableTargetCursor { get; }

    public IReadOnlyReactiveProperty<bool> CanSkillReserve { get; protected set; }

    public IReadOnlyReactiveProperty<bool> CanSkillPrepare { get; protected set; }

    /// <summary>The command skill that the tutorial wants to see tapped.</summary>
    public ReactiveProperty<int?> TutorialWaitInputSkillId { get; } = new((int?)null);

    public ReactiveProperty<bool> TutorialModeSkillWaiting { get; } = new(false);

    public ReactiveProperty<bool> TutorialModeSkillSealed { get; } = new(false);

    public ExecutionOffsetHistory ExecutionOffsetHistory { get; }

    /// <summary>Party views give a member's id here just before they remove its view.</summary>
    public Subject<int> OnBeforeRemoveBattleMember { get; } = new();

    public bool IsCameraMoving { get; set; }

    /// <summary>False for a battle that was joined while it ran: the skills' recasts are then taken over as they stand.</summary>
    public bool IsInitializeChargeTime { get; protected set; }

    public HashSet<int> AppliedCommandExecutionIds { get; } = [];

    public HashSet<int> AppliedSystemCommandExecutionIds { get; } = [];

    /// <summary>Whether another screen may take the place of the battle's. A link that answers late would end a running battle.</summary>
    public bool CanBeLeft => IsLeaving || IsClearOrGameOver.Value || IsDisposed;

    public virtual bool IsTutorial => false;

    public virtual bool IsEditor => false;

    public virtual bool IsIgnoreWaitingSpecialEffect => false;

    /// <summary>Whether the state of the battle lets the last one standing sacrifice themselves.</summary>
    public virtual IObservable<bool> AllowsSacrifice => Observable.Return(false);

    public static void Clear() => Current = null;

    /// <summary>The user has said whether they like to fight on auto, which holds for later battles too.</summary>
    public virtual void RememberAuto(bool isAuto)
    {
    }

    public abstract IBattleSide GetFriendSide();

    public abstract IBattleSide GetEnemySide();

    public abstract IEnumerable<BattleMember> AllMembers();

    public virtual BattleMember? FindMember(int id)
    {
        foreach (var member in AllMembers())
        {
            if (member.Id == id)
            {
                return member;
            }
        }

        return null;
    }

    public void Update()
    {
        // What begins and ends by the server's clock does so on a computer too that is slow to draw it.
        GlobalTimeCounter.Update(Time.DeltaTime + Time.DeltaMissed);
        InteractiveTimeCounter.Update(Time.DeltaTime);
    }

    /// <summary>Pauses aren't counted: one <see cref="Resume"/> ends them all.</summary>
    public virtual void Pause(bool stopOperate, bool stopSkillReserve, bool stopSkillPrepare) =>
        SetPaused(true, stopOperate, stopSkillReserve, stopSkillPrepare);

    public virtual void Resume(bool resumeOperate, bool resumeSkillReserve, bool resumeSkillPrepare) =>
        SetPaused(false, resumeOperate, resumeSkillReserve, resumeSkillPrepare);

    public void SwitchSkillReserve(bool canSkillReserve) => this.canSkillReserve.Value = canSkillReserve;

    public void SwitchCanOperateTalk(bool canOperateTalk) => this.canOperateTalk.Value = canOperateTalk;

    public void UpdateBattleSpeedType(BattleSpeedType battleSpeedType) => this.battleSpeedType.Value = battleSpeedType;

    /// <summary>Closes the skill's details and the members' resistances and decks.</summary>
    public void CloseLongPressInvokedStuff<T1, T2>(IEnumerable<T1>? members1, IEnumerable<T2>? members2)
        where T1 : BattleMember
        where T2 : BattleMember
    {
        CurrentPlayer.IsCommandSkillDetailVisible.Value = false;
        foreach (var member in (members1 ?? []).Concat<BattleMember>(members2 ?? []))
        {
            member.ResistInfo.Visible.Value = false;
        }

        foreach (var member in members1 ?? [])
        {
            member.SimpleDeckInfoVisible.Value = false;
        }
    }

    public virtual void OnDeadBattleMember(BattleMember member)
    {
    }

    /// <summary>Applies the values of a frame that have waited for its skill to be seen.</summary>
    public abstract void ApplyReservedParameters(long tick);

    /// <summary>Starts the count-down of the battle's time, or corrects it.</summary>
    public virtual void UpdateTimeLimit(TimeSpan remainTime)
    {
        if (TimeLimit is null)
        {
            TimeLimit = Own(InteractiveTimeCounter.CreateTimeout(remainTime));
            ShowRemainTime(TimeSpan.FromSeconds(Math.Ceiling(remainTime.TotalSeconds)));
            On(TimeLimit.OnRemainSecondsChanged(), seconds => ShowRemainTime(TimeSpan.FromSeconds(seconds)));
        }
        else
        {
            TimeLimit.ForceUpdateRemainTime((float)remainTime.TotalSeconds);
        }
    }

    public virtual bool IsBattleWinning() => false;

    /// <summary>The field's time starts when this gives its value.</summary>
    protected virtual IObservable<Unit> OnBeforeUpdateStart() => Observable.ReturnUnit();

    protected void ShowRemainTime(TimeSpan remainTime) => shownRemainTime.Value = remainTime;

    protected void SetConnectionState(BattleFieldConnectionState state) => connectionState.Value = state;

    protected override void Dispose(bool disposing)
    {
        base.Dispose(disposing);
        if (current == this)
        {
            current = null;
        }
    }

    private void SetPaused(bool isPaused, bool withMenu, bool withSkillReserve, bool withSkillPrepare)
    {
        isClientPaused.Value = isPaused;
        if (withMenu)
        {
            canOperateMenu.Value = !isPaused;
        }

        if (withSkillReserve)
        {
            SwitchSkillReserve(!isPaused);
        }

        if (withSkillPrepare)
        {
            canSkillPrepare.Value = !isPaused;
        }
    }

    private void FollowPause(bool isPaused)
    {
        if (isPaused)
        {
            InteractiveTimeCounter.Pause();
        }
        else
        {
            InteractiveTimeCounter.Resume();
        }
    }

    private IObservable<Unit> OpenAfterJoin()
    {
        canOperateMenu.Value = true;
        canOperateTalk.Value = true;
        return OnBeforeUpdateStart().Take(1);
    }
}
