/*
 * Gives both colosseum battles their common course, from building the field to leaving it.
 * InitializeAsync makes the visual and runs the subclass's InitializeCore, for which SetUp and
 * CreateMyParty are there; the join status is applied before updates start, and so needs the
 * party. Open plays the opening, WindDownAsync and BeginEnd close the fight, and Leave or Reload
 * takes the player away. IsClearOrGameOver, IsLeaving and the finished mark are shared by these
 * last steps and keep the end from happening twice.
 */
using System.Collections;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.BrokerEvents;
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Colosseum;

namespace Solvane.Quorin.Areas.Battle.Scripts.Colosseum;

/// <summary>What the colosseum's views ask of both its battles.</summary>
public interface IColosseumBattleField
{
    IReadOnlyReactiveProperty<TimeSpan> RemainTime { get; }

    ColosseumBattleVisual BattleVisual { get; }

    IReadOnlyReactiveProperty<bool> CanOperateMenu { get; }

    IReadOnlyReactiveProperty<string> MyName { get; }

    IReadOnlyReactiveProperty<string> OpponentName { get; }

    /// <summary>Of the user's own party.</summary>
    Dictionary<int, ColosseumBattleOperation> OperationTypeByMemberId { get; }

    /// <summary>
    /// Null while no switch is reserved.
    /// </summary>
    IReadOnlyReactiveProperty<int?> CurrentSwitchReserveMemberId { get; }

    CurrentPlayer CurrentPlayer { get; }

    /// <summary>Asks whether the user gives up, and tells the server.</summary>
    IObservable<Unit> Exit();

    IObservable<Unit> UpdateAutoOperationStrategyType(int memberId, AutoOperationStrategyType operationType);

    IObservable<Unit> ReserveSwitchOperationPlayer(int memberId);

    /// <summary>
    /// Null means that there is no wait to show.
    /// </summary>
    IObservable<int?> OnPlayerSwitchWaitRemainSecondsChanged();
}

/// <summary>A battle of the user's four in the colosseum, whoever stands against them.</summary>
public abstract class ColosseumBattleField<TField, TFrameResponse> : BattleField<TField, TFrameResponse>, IColosseumBattleField
    where TField : ColosseumBattleField<TField, TFrameResponse>
    where TFrameResponse : class, IBattleFrameResponse
{
    protected const string BgmName = "bgm012";
    protected const double OutcomeSeconds = 10;

    private const double OpeningSeconds = 20;

    /// <summary>
    /// A static field of a generic class exists once for each closed type, so each kind of battle
    /// logs under its own name.
    /// </summary>
    private static readonly Logger logger = new(typeof(TField).Name);

    private readonly IBattleFieldService fieldService;
    private readonly IColosseumBattleFieldService colosseumService;
    private readonly ReactiveProperty<string> opponentName = new("");

    /// <summary>
    /// Set by Open and not reset: one opening for each field. The new field made for a reload
    /// starts with false.
    /// </summary>
    private bool isOpening;

    protected ColosseumBattleField(IBattleFieldService fieldService, IColosseumBattleFieldService colosseumService)
        : base(fieldService)
    {
        (this.fieldService, this.colosseumService) = (fieldService, colosseumService);
        // Subscribed before InitializeAsync has run, so BattleVisual and MyParty are still null at
        // this point.
        SubscribeHubInvoker(fieldService);
    }

    public ColosseumBattleVisual BattleVisual { get; private set; } = null!;

    public override BattleVisual Visual => BattleVisual;

    public int BackgroundAssetId { get; protected set; }

    /// <summary>The user's four.</summary>
    public Party<Player> MyParty { get; private set; } = null!;

    /// <summary>
    /// Copies the name when the field is made; a later change of the user's name doesn't show in
    /// this battle.
    /// </summary>
    public IReadOnlyReactiveProperty<string> MyName { get; } = new ReactiveProperty<string>(ApplicationContext.Current.User.UserInfo.Name.Value);

    public IReadOnlyReactiveProperty<string> OpponentName => opponentName;

    public Dictionary<int, ColosseumBattleOperation> OperationTypeByMemberId { get; private set; } = [];

    /// <summary>
    /// Stays null here. A battle that allows switching has to override this together with
    /// ReserveSwitchOperationPlayer and OnPlayerSwitchWaitRemainSecondsChanged.
    /// </summary>
    public virtual IReadOnlyReactiveProperty<int?> CurrentSwitchReserveMemberId { get; } = new ReactiveProperty<int?>((int?)null);

    /// <summary>Whether the opening is still to come.</summary>
    public abstract bool IsFresh { get; }

    public IObservable<Unit> InitializeAsync(ColosseumBattleObjectReferences objectReferences)
    {
        // Must be set before BuildAsync, since InitializeCore may call SetUp, which uses it.
        BattleVisual = Own(new ColosseumBattleVisual(this, objectReferences));
        return BuildAsync(InitializeCore);
    }

    public override IBattleSide GetFriendSide() => MyParty;

    /// <summary>
    /// After a yes, it ends at whichever comes first: the battle gets its outcome, or the server
    /// has answered the retirement and FarewellSeconds have passed. After a no, it gives its value
    /// at once and sends nothing.
    /// </summary>
    public IObservable<Unit> Exit() =>
        AskToGiveUpAsync(Term.Battle.ColosseumRetirePopupTitle.GetTerm(), Term.Battle.ColosseumRetirePopupBody.GetTerm(), Term.Battle.ColosseumRetirePopupOkButton.GetTerm())
        .SelectMany(givesUp => givesUp
            ? IsClearOrGameOver.WhenTrue().Merge(Quietly(colosseumService.RetireAsync(BattleLeaveReason.Retire)).Delay(FarewellSeconds)).Take(1)
            : Observable.ReturnUnit());

    /// <summary>
    /// OnStrategySent runs when the call has given its value, so a failed call doesn't reach the
    /// subclass.
    /// </summary>
    public IObservable<Unit> UpdateAutoOperationStrategyType(int memberId, AutoOperationStrategyType operationType) =>
        Quietly(colosseumService.UpdateAutoOperationStrategyTypeAsync(memberId, operationType).Do(_ => OnStrategySent(memberId, operationType)));

    public IObservable<Unit> ResurrectionCommandAsync(int memberId) => Quietly(colosseumService.ResurrectionCommandAsync(memberId).HandleBattleError(this));

    public virtual IObservable<Unit> ReserveSwitchOperationPlayer(int memberId) => Observable.ReturnUnit();

    public virtual IObservable<int?> OnPlayerSwitchWaitRemainSecondsChanged() => Observable.Return<int?>(null);

    /// <summary>
    /// Kept outside the field, so that CreateMyParty finds the choice again in the next field, such
    /// as the one after a reload.
    /// </summary>
    public override void RememberAuto(bool isAuto) => ColosseumBattleUser.IsAuto = isAuto;

    protected abstract IEnumerator InitializeCore();

    protected virtual void OnStrategySent(int memberId, AutoOperationStrategyType strategy)
    {
    }

    /// <summary>Takes over what both kinds of join have, and starts the music.</summary>
    protected void SetUp(string fieldId, string opponent, int backgroundAssetId, int totalSeconds, int remainSeconds)
    {
        (BattleFieldId, opponentName.Value, BackgroundAssetId, IsInitializeChargeTime) = (fieldId, opponent, backgroundAssetId, remainSeconds == totalSeconds);
        BattleVisual.Setup(backgroundAssetId);

        // More may be left later than is left now: the server can add time.
        UpdateTimeLimit(TimeSpan.FromSeconds(totalSeconds));
        // With 120 of 180 seconds left, the limit is set to 180 and then to 120. The unequal pair
        // also makes IsInitializeChargeTime false above; it is true when the full time is left.
        UpdateTimeLimit(TimeSpan.FromSeconds(remainSeconds));
        SolvaneAudioPlayer.Music.Play(BgmName);
    }

    protected void CreateMyParty(IEnumerable<PlayerResponse> records, int positionPatternId, IPlayerOperationService operationService)
    {
        // Comes first, because the current player and the operations are both taken from this
        // party.
        MyParty = CreateParty(records, positionPatternId, isFriendly: true);
        // CreateParty marks the record with the user's own uid as the current player, so the
        // records must contain it.
        CurrentPlayer = Own(new CurrentPlayer(MyParty.FindCurrentPlayer()!, this, ColosseumBattleUser.IsAuto, operationService));
        OperationTypeByMemberId = CreateOperations(MyParty);
        foreach (var player in MyParty.Members)
        {
            player.StartWorkAutoSerifEngine();
        }
    }

    /// <summary>All but the user's own figure are called by their roles.</summary>
    protected Party<Player> CreateParty(IEnumerable<PlayerResponse> records, int positionPatternId, bool isFriendly) => Own(new Party<Player>(
        this,
        records.Select(record =>
        {
            // Both conditions count: in a party that isn't friendly nobody is the user's own
            // figure, whatever the uid.
            var isOwn = isFriendly && record.Uid == ApplicationContext.Current.Uid;
            // Writes into the record itself, so whoever reads the record later finds the role's
            // name there too.
            record.Name = isOwn ? record.Name : record.RoleType.ToTermText();
            return new Player(this, record, isFriendly, isHost: isOwn) { IsCurrentPlayer = isOwn };
        }),
        positionPatternId));

    /// <summary>
    /// Members without a job get no operation, so a lookup by their id finds nothing. Ids must be
    /// unique within the party, or ToDictionary throws.
    /// </summary>
    protected Dictionary<int, ColosseumBattleOperation> CreateOperations(Party<Player> party) => party.Members.Where(static player => player.JobId is not null).ToDictionary(
        static player => player.Id,
        player => Own(new ColosseumBattleOperation(
            this, player.Id, player.RoleType, new(player.JobId!.Value, player.AvatarInfo), player.IsCurrentPlayer, player.AutoOperationStrategyType)));

    protected override void OnFieldCreated()
    {
        base.OnFieldCreated();
        Run(Observable.FromRoutine(() => SendPreparedForGameStart(fieldService)));
    }

    protected override IObservable<Unit> OnBeforeUpdateStart()
    {
        SwitchCanOperateTalk(false);
        // A null status is skipped and DefaultIfEmpty still gives one value, so the start goes
        // ahead without anything to restore.
        return colosseumService.GetOnJoinStatusAsync().Where(static status => status is not null).Do(ApplyJoinStatus).ToUnit().DefaultIfEmpty();
    }

    protected virtual void ApplyJoinStatus(ColosseumBattleOnJoinStatusResponse status)
    {
        CurrentPlayer.ResetReservedSkill(status.ReserveMemberSkillIds);
        ImmediateUpdate(status.PlayerBattleMemberParameterResponses);
        UpdateGoisuPointSum((uint)status.GoisuPoint);
        // Milliseconds here, unlike the seconds given to SetUp: 90000 makes a minute and a half.
        UpdateTimeLimit(TimeSpan.FromMilliseconds(status.TimeLimit));
    }

    /// <summary>Has the opening played, once however often the server asks.</summary>
    protected void Open(Action answer)
    {
        if (!isOpening)
        {
            // Set before the wait for CanTransition, so a request that comes during the wait is
            // dropped as well, and its answer with it. The first answer is given after the opening
            // has been presented.
            isOpening = true;
            On(CanTransition.WhenTrue().SelectMany(_ => PresentAsync(new BattleStartEventArgs(), OpeningSeconds)), _ => answer());
        }
    }

    /// <summary>Lets the skills that are playing come to their end.</summary>
    protected IObservable<Unit> WindDownAsync(double seconds)
    {
        // The player may still operate, but no skill can be reserved or prepared, so those already
        // playing are the last ones. BeginEnd stops operating too.
        Pause(stopOperate: false, stopSkillReserve: true, stopSkillPrepare: true);
        return WaitForTimelinesAsync(seconds).Do(_ => Visual.ResetPlayingTimeline());
    }

    /// <summary>False if the battle has its outcome already.</summary>
    protected bool BeginEnd(IEnumerable<BattleMember> winners)
    {
        if (IsClearOrGameOver.Value)
        {
            return false;
        }

        // Also releases an Exit that is waiting for the outcome. Set before the members are told,
        // so a second call from there on gives false.
        IsClearOrGameOver.Value = true;
        Pause(stopOperate: true, stopSkillReserve: true, stopSkillPrepare: true);
        // An empty list of winners is fine: nobody is told, and the battle ends all the same.
        Array.ForEach([.. winners], static member => member.OnFinishedBattle(sayWinAutoSerif: false));
        return true;
    }

    /// <summary>Leaves whether or not the server hears the farewell: the outcome is stored by now.</summary>
    protected void Leave(IObservable<Unit> farewell, SolvaneSceneArgsBase next) => DispatchTransitionAction(() =>
    {
        // Checked when the dispatched action runs and not when Leave is called, so of two calls
        // waiting in line the second does nothing.
        if (IsFinished)
        {
            return;
        }

        IsLeaving = IsClearOrGameOver.Value = true;
        MarkFinished();
        // Syncing stops before the farewell goes out, so no more of it is sent while the field
        // waits to leave.
        StopSendSync();
        On(Quietly(farewell), _ => LeaveFor(next));
    });

    /// <summary>Joins again with a new field and a new scene. That disposes this field, so the start can't belong to it.</summary>
    /// <param name="start">Gives false if the battle is over by now.</param>
    /// <param name="afterwards">Where the player goes then.</param>
    protected IObservable<Unit> Reload(Func<IObservable<bool>> start, SolvaneSceneArgsBase afterwards)
    {
        IsLeaving = true;
        // From here on, a Leave that is still waiting finds the field finished and doesn't
        // navigate against the reload.
        MarkFinished();
        Observable.NextFrame()
            .SelectMany(_ => start())
            .Subscribe(
                isBack =>
                {
                    // True needs nothing more, as the new scene is on its way. On false the player
                    // is told and then sent on; DefaultIfEmpty makes sure of that even if the
                    // popup closes without a value.
                    if (!isBack)
                    {
                        NavigationService.Current.ShowMessagePopUpAsync("連線中斷", "重新連線時，這場對戰已經結束了。").DefaultIfEmpty().Subscribe(_ => LeaveFor(afterwards));
                    }
                },
                static error =>
                {
                    logger.Warning(error);
                    NavigationService.Current.ShowCriticalErrorAsync(Term.Battle.FailToConnectPopupTitle.GetTerm(), Term.Battle.FailToConnectPopupBody.GetTerm()).Subscribe();
                });
        // Completes without a value, so what a caller has chained to a value doesn't run on the
        // field that is being replaced.
        return Observable.Empty<Unit>();
    }
}
