/*
 * Models a skill button in battle: whether it can be paid for, reserved and started, how long it
 * winds up, and whether stone locks it. The constructor combines points, statuses and the field's
 * tutorial state into reactive flags that follow their sources. UpdateDisplayData and
 * UpdateStoneLockLevel feed statusByType, from which FollowStoneLock derives the stone and the
 * cool time. A tap enters by PrepareOrReserve, which tries to break the stone, drops the tap or
 * passes it to the base class. StartWait, EndWait and Cancel move WaitingMode on. An empty place
 * has a null BattleMember, so check IsEmpty before using it.
 */
using Assets.Scripts.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Data.Skill;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Responses.Character;

namespace Solvane.Quorin.Areas.Battle.Scripts.Skill;

/// <summary>How the tutorial draws the eye to a skill's button.</summary>
public enum HighlightStatus
{
    None = 0,
    HighlightAll = 1,
    BlinkAll = 2,
    BlinkCost = 3,
}

public enum SkillButtonType
{
    Normal = 0,
    Special = 1,
    Hexagon = 2,
}

/// <summary>One skill of one member during a battle, or an empty place on the command panel.</summary>
public class CommandSkill : ReservableSkill
{
    public static readonly CommandSkill[] Empty = [];

    /// <summary>
    /// Kept as it was at creation: Grow and UpdateDisplayData write to other fields, so whatever
    /// reads from here stays fixed for the skill's lifetime.
    /// </summary>
    private readonly CommandSkillResponse original;
    private readonly ReactiveProperty<int> cost;
    private readonly ReactiveProperty<int> displayWaitTime;
    private readonly ReactiveProperty<int> displayRecastTime;
    private readonly ReactiveProperty<Dictionary<CommandSkillStatusType, CommandSkillStatus>> statusByType = new(new Dictionary<CommandSkillStatusType, CommandSkillStatus>());
    private readonly ReactiveProperty<StoneLockCommandSkillStatus?> stoneLockStatus = new((StoneLockCommandSkillStatus?)null);
    private readonly Subject<StatusEffectFeatureType> hindrances = new();
    private readonly Subject<Unit> stoneTaps = new();
    private readonly Subject<Unit> executions = new();
    private readonly Subject<CommandSkill> detailSelections = new();
    /// <summary>
    /// Holds one timer at a time: setting a new one disposes the old, so an earlier release can't
    /// end a later cool time early.
    /// </summary>
    private readonly SerialDisposable coolTime = new();
    /// <summary>
    /// Built on the first read of Viewable and dropped by Grow, so that the next read shows the new
    /// level.
    /// </summary>
    private ViewableCommandSkill? viewable;

    public CommandSkill(BattleMember battleMember, CommandSkillResponse response)
        : this(battleMember, response, isEmpty: false)
    {
        var field = battleMember.BattleField;
        // Must be set before UseTp is asked below, since UseTp only compares this value.
        CostTypes = CommandSkillMasterCache.ByCommandSkillId[CommandSkillId].CostTypes;
        VisualEffectIds = FindVisualEffectIds();
        MaxRawLevel = CharacterRankMasterCache.GetMaxRawSkillLevel(
            SourceCharacterId is { } id && CharacterMasterCache.ByCharacterId.TryGetValue(id, out var character) ? character.Rank : CharacterRank.SSR);

        // Recomputed when either the points or the cost change. With a cost of 30, 30 points are
        // enough and 29 are not. TP or MP is picked once, here.
        HasEnoughPoint = Latest((UseTp() ? battleMember.CurrentTp : battleMember.CurrentMp).CombineLatest(cost, static (points, price) => points >= price));
        // Looks at the flag of each status, whatever its type; with no statuses the skill can be
        // reserved.
        CanReserve = Latest(statusByType.Select(static statuses => !statuses.Values.Any(static status => status.IsInActive)));
        // IsReady picks up HasEnoughPoint when it is called, so it has to follow the assignment
        // above; earlier it would hold the base class's constant false.
        CanUse = Latest(IsReady());
        // Takes in CanUse and CanReserve, so it comes after both. The last flag lets a skill pass
        // while no id is awaited; if 7 is awaited, only a skill with id 7 passes.
        IsExecutable = Latest(FlagStreams.All(
            IsExecutableManually, CanUse, CanReserve, field.CanSkillReserve, field.TutorialModeSkillWaiting.Not(),
            field.TutorialWaitInputSkillId.Select(awaited => (awaited ?? CommandSkillId) == CommandSkillId)));
        IsViewCtReset = Latest(FlagStreams.All(IsCharging, Has(CommandSkillStatusType.CtReset)));
        IsInActive = Latest(Has(CommandSkillStatusType.InActive));

        On(statusByType, FollowStoneLock);
        var effects = battleMember.StatusEffect.StatusEffects;
        // Needs both the server's status and a matching effect on the member: a stone with history
        // id 12 locks only while effect 12 with the StoneLock feature is there. No stone gives
        // null, which equals no id. The current count is sent at once, so the result doesn't wait
        // for a change.
        IsStoneLock = Latest(stoneLockStatus.CombineLatest(effects.ObserveCountChanged(notifyCurrentCount: true), (stone, _) =>
            effects.Any(effect => effect.HistoryId == stone?.StatusEffectHistoryId && effect.HasFeature(StatusEffectFeatureType.StoneLock))));
    }

    /// <summary>An empty place: it has a type and a position, and no member.</summary>
    public CommandSkill(CommandSkillType type, int position, bool isEmpty)
        : this(null!, new CommandSkillResponse { CommandSkillType = type, Position = position }, isEmpty)
    {
    }

    /// <summary>
    /// Serves both kinds, so battleMember may be null here: pass it on, but don't read from it.
    /// </summary>
    private CommandSkill(BattleMember battleMember, CommandSkillResponse response, bool isEmpty)
        : base(battleMember, response.MemberSkillId)
    {
        (original, IsEmpty, RawLevel, GrewRawLevel) = (response, isEmpty, response.RawSkillLevel, response.GrewRawLevel);
        (cost, displayWaitTime, displayRecastTime) = (new(response.Cost), new(response.WaitTime), new(response.RecastTime));
        // One constant false for four flags. The constructor for real skills puts live ones in
        // their place; an empty place keeps this one.
        CanUse = IsViewCtReset = IsInActive = IsStoneLock = new ReactiveProperty<bool>(false);
        Own(coolTime);
    }

    public bool IsEmpty { get; }

    public override string Identifier => $"{Name}[ID={CommandSkillId}]";

    public int CommandSkillId => original.CommandSkillId;

    public override CommandSkillType CommandSkillType => original.CommandSkillType;

    public CommandSkillCategory Category => original.CommandSkillCategory;

    public Elements Element => original.Element;

    public string Name => original.Name;

    public string NameFormatted => original.NameFormatted;

    public int SkillNameDelay => original.SkillNameDelay;

    public int IconAssetId => original.IconAssetId;

    public int VoiceId => original.VoiceId;

    public int? SourceCharacterId => original.SourceCharacterId;

    public bool IsSpecialSkill => original.IsSpecial;

    /// <summary>The battle stands still while it plays.</summary>
    public bool IsSpecialEffect => original.IsSpecialEffect;

    public bool AlwaysHitStunSkill => original.AlwaysHitStunSkill;

    public CommandSkillLimitationType LimitationType => original.LimitationType;

    public CommandSkillEffectType CommandSkillEffectType => original.CommandSkillEffectType;

    public CommandSkillMotionResponse? MotionResponse => original.MotionResponse;

    public TimeSpan Duration => TimeSpan.FromMilliseconds(original.Duration);

    public int[] VisualEffectIds { get; } = [];

    public int RawLevel { get; private set; }

    /// <summary>By how much it has grown in this battle.</summary>
    public int GrewRawLevel { get; private set; }

    public int MaxRawLevel { get; }

    public int RawExtraLevel => original.RawExtraSkillLevel;

    public int Position => original.Position;

    public bool IsCommandPanelLayoutButton => Position is >= 1 and <= 10;

    public bool IsCenterLayoutButton => Position is >= 21 and <= 30;

    public bool ExistsButtonImage => IsCommandPanelLayoutButton || IsCenterLayoutButton;

    public SkillButtonType ButtonType => CommandSkillType switch
    {
        CommandSkillType.Normal => SkillButtonType.Normal,
        CommandSkillType.Spectacle => SkillButtonType.Special,
        _ => SkillButtonType.Hexagon,
    };

    public CostTypes CostTypes { get; }

    public IReadOnlyReactiveProperty<int> Cost => cost;

    public int WaitTime => original.WaitTime;

    public IReadOnlyReactiveProperty<int> DisplayWaitTime => displayWaitTime;

    public IReadOnlyReactiveProperty<int> DisplayRecastTime => displayRecastTime;

    /// <summary>The wind-up between the server's acceptance and the execution.</summary>
    public Timeout? Wait { get; private set; }

    /// <summary>
    /// Charge, points and member only. Statuses, tutorial and manual switch count in IsExecutable,
    /// so a skill can be usable and still not start on a tap.
    /// </summary>
    public IReadOnlyReactiveProperty<bool> CanUse { get; }

    public ReactiveProperty<bool> IsExecutableManually { get; } = new(true);

    public IReadOnlyReactiveProperty<Dictionary<CommandSkillStatusType, CommandSkillStatus>> StatusByType => statusByType;

    public IReadOnlyReactiveProperty<bool> IsViewCtReset { get; }

    public IReadOnlyReactiveProperty<bool> IsInActive { get; }

    public IReadOnlyReactiveProperty<bool> IsStoneLock { get; }

    public IReadOnlyReactiveProperty<StoneLockCommandSkillStatus?> StoneLockStatus => stoneLockStatus;

    /// <summary>Just freed from its stone, so that the taps that were meant for the stone don't reserve it.</summary>
    public bool IsCoolTime { get; private set; }

    public ReactiveProperty<HighlightStatus> IsHighlighted { get; } = new(HighlightStatus.None);

    public ReactiveProperty<bool> IgnoreInput { get; } = new(false);

    public IObservable<StatusEffectFeatureType> OnApplyStatusEffect => hindrances;

    public IObservable<Unit> OnTryStoneLockBreak => stoneTaps;

    public IObservable<CommandSkill> OnDetailSelectedAsObservable => detailSelections;

    public ViewableCommandSkill? Viewable => IsEmpty ? null : viewable ??= Own(CreateViewable());

    /// <summary>While a lesson waits for one skill, another would only stand in its way.</summary>
    protected override bool IsSealed => BattleMember.BattleField.TutorialModeSkillWaiting.Value
        || (BattleMember.BattleField.TutorialWaitInputSkillId.Value ?? CommandSkillId) != CommandSkillId;

    /// <summary>
    /// With 5, 30 and 12, a field that initialises charge times starts a charge of 5 seconds;
    /// otherwise the recast of 30 goes on with 12 left. A 0 for the first or last starts none.
    /// </summary>
    protected override (int Initial, int Recast, float Left) ChargeTimes => (original.InitialChargeTime, original.RecastTime, original.CurrentChargeTimeSeconds);

    /// <summary>
    /// Create skills through this: a Limitation skill needs its subclass, which tracks whether the
    /// situation allows it.
    /// </summary>
    public static CommandSkill CreateCommandSkill(BattleMember battleMember, CommandSkillResponse response) =>
        response.CommandSkillType == CommandSkillType.Limitation ? new LimitationCommandSkill(battleMember, response) : new CommandSkill(battleMember, response);

    /// <summary>
    /// The summon slots are tested first, so they win over the ranges. Otherwise 10 gives Normal,
    /// 11 and 12 give Job, and 13 upwards gives None.
    /// </summary>
    public static CommandSkill CreateEmptyCommandSkill(int position) => new(
        position switch
        {
            _ when DeckConstants.SummonSkillSlots.Contains(position) => CommandSkillType.Spectacle,
            < 11 => CommandSkillType.Normal,
            < 13 => CommandSkillType.Job,
            _ => CommandSkillType.None,
        },
        position,
        isEmpty: true);

    public bool UseMp() => !UseTp();

    public bool UseTp() => CostTypes == CostTypes.Tp;

    public IObservable<Unit> OnExecuted() => executions;

    /// <summary>Called once, when the field has all its members and its user.</summary>
    public virtual void Initialize()
    {
    }

    public override void PrepareOrReserve(CurrentPlayer player)
    {
        // The stone goes first, so a tap on a locked skill tries to break it and doesn't reach the
        // base class. During the cool time the tap is dropped.
        if (IsStoneLock.Value)
        {
            player.TryBreakStoneLock(MemberSkillId);
        }
        else if (!IsCoolTime)
        {
            base.PrepareOrReserve(player);
        }
    }

    public void SelectForDetail()
    {
        // IsEmpty has to be tested first, as an empty place has a null BattleMember.
        if (!IsEmpty && BattleMember.BattleField.CanOperateMenu.Value)
        {
            detailSelections.OnNext(this);
        }
    }

    public void StartWait(int waitTime)
    {
        // Ends a wait still running, whose timeout would otherwise be dropped undisposed.
        ClearWait();
        Wait = BattleMember.BattleField.InteractiveTimeCounter.CreateTimeout(waitTime);
        WaitingMode.Value = Skill.WaitingMode.Waiting;
        ReserveNo.Value = null;
    }

    public void ClearWait()
    {
        Wait?.Dispose();
        Wait = null;
    }

    /// <summary>The wind-up is over, one way or another. A reservation made for the next time stays.</summary>
    public void EndWait()
    {
        ClearWait();
        // Waiting and WaitingServer fall back to None; Reserved and TemporaryReserved are kept
        // along with their number.
        if (!WaitingMode.Value.IsReserve())
        {
            WaitingMode.Value = Skill.WaitingMode.None;
        }
    }

    /// <param name="withRecast">The recast runs on.</param>
    public void Cancel(bool withRecast)
    {
        ClearWait();
        // Unlike EndWait this drops a reservation too. OnReserveCanceled stays silent, as it
        // reports only cancelling taps.
        this.ReserveCancel();
        if (!withRecast)
        {
            ClearChargeTime();
        }
    }

    public void OnExecute() => executions.OnNext(Unit.Default);

    public override void ApplyStatusEffect(StatusEffectFeatureType featureType) => hindrances.OnNext(featureType);

    public void TryStoneLockBreak() => stoneTaps.OnNext(Unit.Default);

    public void UpdateDisplayData(CommandSkillParameterResponse response)
    {
        displayWaitTime.Value = response.WaitTime;
        displayRecastTime.Value = response.RecastTime;
        cost.Value = response.Cost;
        // A new dictionary differs by reference, so observers are told even if the statuses are
        // the same. Create throws on a status type it doesn't know, when the times and the cost
        // are already set.
        statusByType.Value = response.CommandSkillStatusByType.Values.Select(CommandSkillStatus.Create).ToDictionary(static status => status.StatusType);
    }

    public void UpdateStoneLockLevel(StoneLockReleaseLevelType level)
    {
        if (stoneLockStatus.Value is not { } stone)
        {
            return;
        }

        if (level == StoneLockReleaseLevelType.Release)
        {
            // FollowStoneLock finds the stone gone on the notification below and starts the cool
            // time from there.
            statusByType.Value.Remove(CommandSkillStatusType.StoneLock);
        }
        else
        {
            stone.ReleaseLevelType = level;
        }

        // The dictionary is the same object, so a plain assignment would count as no change and
        // tell nobody.
        statusByType.SetValueAndForceNotify(statusByType.Value);
    }

    public void Grow(CommandSkillResponse grown) => (RawLevel, GrewRawLevel, viewable) = (grown.RawSkillLevel, grown.GrewRawLevel, null);

    protected override void Dispose(bool disposing)
    {
        base.Dispose(disposing);
        ClearWait();
    }

    private IObservable<bool> Has(CommandSkillStatusType type) => statusByType.Select(statuses => statuses.ContainsKey(type));

    /// <summary>
    /// Reads the power-saving mode once, during construction; switching it later doesn't alter the
    /// list. An effect used by several timeline rows is listed once.
    /// </summary>
    private int[] FindVisualEffectIds() =>
    [
        .. CommandSkillfeatureEffectMasterCache.GetByCommandSkillIdAndEffectType(CommandSkillId, CommandSkillEffectType)
            .SelectMany(static effect => CommandSkillTimelineMasterCache.ByTimelineId[effect.TimelineId])
            .Where(static row => row.DisplayType.IsDisplay(ApplicationContext.Current.IsPowerSavingMode) && row.TimelineType.IsVisualEffect())
            .Select(static row => row.EffectId)
            .Distinct(),
    ];

    private void FollowStoneLock(Dictionary<CommandSkillStatusType, CommandSkillStatus> statuses)
    {
        var stone = statuses.GetValueOrDefault(CommandSkillStatusType.StoneLock) as StoneLockCommandSkillStatus;
        // Only the step from stone to no stone starts the cool time, so the old stone must be read
        // before it is overwritten below. With a ReleaseCoolTime of 1.5 seconds, taps are dropped
        // for that long; with null there is no cool time.
        if (stone is null && stoneLockStatus.Value?.ReleaseCoolTime is { } duration)
        {
            IsCoolTime = true;
            coolTime.Disposable = Observable.Timer(duration.TotalSeconds).Subscribe(_ => IsCoolTime = false);
        }

        // A changed release level leaves the same stone object in place, so the notification has
        // to be forced.
        stoneLockStatus.SetValueAndForceNotify(stone);
    }

    private ViewableCommandSkill CreateViewable()
    {
        var response = new ViewableCommandSkillResponse
        {
            CommandSkillId = CommandSkillId,
            CommandSkillType = CommandSkillType,
            SourceCharacterId = SourceCharacterId,
            Cost = cost.Value,
            Desc = CommandSkillMasterCache.ByCommandSkillId[CommandSkillId].Level1Desc,
            RawSkillLevel = RawLevel,
            RawExtraSkillLevel = RawExtraLevel,
            RecastTime = displayRecastTime.Value,
            WaitTime = displayWaitTime.Value,
            IsOwned = true,
        };
        var levels = new SkillLevelInfo(RawLevel, MaxRawLevel, RawExtraLevel, RawExtraLevel);
        return new ViewableCommandSkill(response, levels, ignoreRoleBonus: true, isSmall: CommandSkillType == CommandSkillType.Job) { FetchDescFlag = true };
    }
}
