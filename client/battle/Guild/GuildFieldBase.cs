/*
 * Builds and holds the shared state of a guild battle on the client. The constructor subscribes to
 * the hubs before any view exists; InitializeAsync then creates the visual and runs
 * InitializeCore, which reads the join, opens the chat and creates the players and opponents.
 * OpenFieldAsync finally tells the server that the client is ready, applies the last state
 * received and takes over the skills' recharge times. Subclasses supply the join data, the party,
 * the opponents and the meaning of the states.
 */
using System.Collections;
using Solvane.Quorin.Areas.Battle.Scripts.Message;
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Guild;
using Solvane.Share.Logics;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Battle.Scripts.Guild;

/// <summary>What a guild's battles against another guild and against monsters have in common. A starter joins it; its scene builds it up and owns it.</summary>
/// <typeparam name="TState">The server's states, whose numbers differ from one kind to the other.</typeparam>
public abstract partial class GuildFieldBase<TField, TFrameResponse, TState>
    : BattleField<TField, TFrameResponse>, IGuildField, IManualResurrectionField, IGoisuPointField
    where TField : GuildFieldBase<TField, TFrameResponse, TState>
    where TFrameResponse : class, IBattleFrameResponse
    where TState : struct, Enum
{
    /// <summary>
    /// Only a placeholder length for both clocks, which InitializeCore overwrites with the join's
    /// remaining times.
    /// </summary>
    private const float LongestSeconds = 3000;

    private readonly IBattleFieldService fieldService;
    private readonly IPlayerOperationService operationService;
    private readonly IGuildFieldService guildService;
    /// <summary>
    /// The state that the views follow, which can lag behind latestState while the field is being
    /// built or the outcome shown.
    /// </summary>
    private readonly ReactiveProperty<TState> state = new(default(TState));
    private readonly ReactiveProperty<bool> isFirstSegment = new(true);
    private readonly ReactiveProperty<uint> derivedGoisuP = new(0u);

    protected GuildFieldBase(IBattleFieldService fieldService, IPlayerOperationService operationService, IGuildFieldService guildService)
        : base(fieldService)
    {
        (this.fieldService, this.operationService, this.guildService) = (fieldService, operationService, guildService);
        WaitingTime = Own(GlobalTimeCounter.CreateTimeout(LongestSeconds));
        base.TimeLimit = Own(GlobalTimeCounter.CreateTimeout(LongestSeconds));
        // Subscribing already here lets states that arrive before the views stand reach
        // latestState.
        SubscribeHubInvoker(fieldService);
        SubscribeGuildHub();
        // Mirrors the state as a number for code that doesn't know TState. The property emits its
        // current value on subscription, so CommonState is set at once.
        On(state, value => CommonState.Value = value.AsInt());
        // The leading false values, from before the first connection, are skipped. Of false, true,
        // false only the last forces the user out.
        On(guildService.IsConnected.SkipWhile(static isOn => !isOn).Where(static isOn => !isOn), _ => ForceLeave(LostConnection.Title, LostConnection.Message));
    }

    public IReadOnlyReactiveProperty<TState> State => state;

    public GuildBattleFieldType FieldType { get; private set; }

    public Timeout WaitingTime { get; }

    /// <summary>
    /// Hides the base's nullable property; the constructor has filled it, so callers need no null
    /// check.
    /// </summary>
    public new Timeout TimeLimit => base.TimeLimit!;

    public IReadOnlyReactiveProperty<bool> IsFirstSegment => isFirstSegment;

    public IReadOnlyReactiveProperty<uint> DerivedGoisuP => derivedGoisuP;

    /// <summary>
    /// Constant here: resurrection is always offered, and the remaining count below stays at 0, so
    /// that count mustn't be read as a limit.
    /// </summary>
    public IReadOnlyReactiveProperty<bool> CanResurrection { get; } = new ReactiveProperty<bool>(true);

    public IReadOnlyReactiveProperty<int> RemainResurrectCount { get; } = new ReactiveProperty<int>(0);

    /// <summary>
    /// Null until InitializeAsync runs, and Visual returns the same object, so neither may be used
    /// earlier.
    /// </summary>
    public GuildBattleVisual GuildVisual { get; private set; } = null!;

    public override BattleVisual Visual => GuildVisual;

    /// <summary>
    /// Null until InitializeCore has created the players; GetFriendSide and the guild's name depend
    /// on it.
    /// </summary>
    public GuildBattleParty MyParty { get; private set; } = null!;

    public ShoutModel Feed { get; private set; } = null!;

    public override bool IsIgnoreWaitingSpecialEffect => true;

    /// <summary>The user's choice, which the mode keeps.</summary>
    protected abstract bool IsAuto { get; set; }

    BattleField IGuildField.Field => this;

    Party<Player> IGuildField.MyParty => MyParty;

    string IGuildField.GuildName => MyParty.GuildName;

    QuorinDynamicAsset<SceneObject> IGuildField.Background => GuildVisual.Background;

    /// <summary>The room of this place; the guild's other places have rooms of their own.</summary>
    private ChatRoomIdType RoomType => ChatRoomIdType.GuildBattleFieldAll + (int)FieldType;

    /// <summary>
    /// Runs once the join has been answered. The order matters: InitializeCore uses GuildVisual, so
    /// the visual has to exist before BuildAsync starts it.
    /// </summary>
    public IObservable<Unit> InitializeAsync(GuildBattleObjectReferences objectReferences)
    {
        UseSpecialSkillSync(guildService);
        GuildVisual = Own(CreateVisual(objectReferences));
        return BuildAsync(InitializeCore);
    }

    /// <summary>
    /// Passes the choice to the mode's own store; InitializeCore reads it back when it creates the
    /// current player.
    /// </summary>
    public override void RememberAuto(bool isAuto) => IsAuto = isAuto;

    public override IBattleSide GetFriendSide() => MyParty;

    protected abstract GuildBattleVisual CreateVisual(GuildBattleObjectReferences objectReferences);

    /// <summary>Reads the mode's settings, which come before its members.</summary>
    protected abstract JoinedField ReadJoin();

    protected abstract GuildBattleParty CreateMyParty(IEnumerable<Player> players);

    /// <summary>Whoever stands against the guild.</summary>
    protected abstract void CreateOpponents();

    /// <summary>
    /// Only a friendly record with the user's Uid is marked as the current player, so no opponent
    /// can be.
    /// </summary>
    protected Player[] CreatePlayers(PlayerResponse[] records, bool isFriendly) => Array.ConvertAll(records, record => new Player(this, record, isFriendly, isHost: false)
    {
        IsCurrentPlayer = isFriendly && record.Uid == ApplicationContext.Current.Uid,
    });

    /// <summary>The server hears that the views stand, and has gone on since the join. Skills that auto has used meanwhile recharge.</summary>
    protected override IObservable<Unit> OpenFieldAsync() => base.OpenFieldAsync()
        .SelectMany(_ => fieldService.PreparedForGameStartAsync())
        .Do(_ => OnFieldStateChanged(latestState))
        .SelectMany(_ => guildService.RequestPlayerResponse(CurrentPlayer.CurrentMemberId))
        .Do(CurrentPlayer.TakeOverRecasts)
        .ToUnit();

    /// <summary>
    /// Builds the field in an order in which each step uses earlier ones: the join gives the place,
    /// the place gives the chat room, and the players give the party and then the current player.
    /// </summary>
    private IEnumerator InitializeCore()
    {
        // Has to come first, as it also reads the mode's settings and everything below draws on
        // its result.
        var join = ReadJoin();
        (BattleFieldId, IsInitializeChargeTime, FieldType) = (join.Field.BattleFieldId, join.Field.IsInitializeChargeTime, join.Field.FieldType);
        // Both start from the join's state. While the rest is built, a hub message changes only
        // latestState, and OpenFieldAsync applies the difference later.
        latestState = state.Value = join.Field.State;
        isFirstSegment.Value = join.IsFirstSegment;
        WaitingTime.ForceUpdateRemainTimeMilliseconds(join.Field.StartTimeLimitMilliseconds);
        UpdateTimeLimit(TimeSpan.FromMilliseconds(join.Field.RamainTimeLimitMilliseconds));

        // RoomType is computed from FieldType, so it is right only after the assignment above. The
        // coroutine waits here because the next steps need the opened chat.
        yield return CreateChatRoomClientAsync(join.RoomOf(RoomType)).SelectMany(OpenChatAsync).ToWait();
        // Deeds from other places are marked by comparing their room with RoomType, which is
        // settled by now.
        Feed = Own(new ShoutModel(GetFeedObservable()));
        GuildVisual.SetupForGuild(Chat!);

        var players = CreatePlayers(join.Players, isFriendly: true);
        MyParty = Own(CreateMyParty(players));
        // Looks for the player whom CreatePlayers marked, so the own records must include the
        // user's Uid.
        CurrentPlayer = Own(new CurrentPlayer(MyParty.FindCurrentPlayer()!, this, IsAuto, operationService));
        Array.ForEach(players, static player => player.StartWorkAutoSerifEngine());
        // Found by member id, not by position; First throws if the join lacks the current member.
        derivedGoisuP.Value = (uint)join.Players.First(record => record.Id == CurrentPlayer.CurrentMemberId).GoisuP;
        // Called after the own side is complete, so an implementation may rely on MyParty and
        // CurrentPlayer.
        CreateOpponents();

        ObserveChatRequests();
        // Take(1) reports only the first emphatic message sent from this field; later ones don't
        // call UseShoutAsync.
        Run(Chat!.OnSendEmphaticMessageAsObservable.Take(1).SelectMany(_ => guildService.UseShoutAsync()));
        ObserveReturns();
    }

    private IObservable<ChatRoomClient> CreateChatRoomClientAsync(ChatRoomId chatRoomId)
    {
        // Handed to Own before the switch begins, so the field holds the client even if entering
        // the room fails.
        var client = Own(new ChatRoomClient(StampEffectType.Show | StampEffectType.Tapped));
        // The client is passed on only after the switch has answered, so OpenChatAsync never
        // receives one without a room.
        return client.SwitchRoomAsync(chatRoomId, withMember: false, forceLatest: false).Select(_ => client);
    }

    /// <summary>What both kinds of join tell.</summary>
    /// <param name="Field">The place.</param>
    /// <param name="IsFirstSegment">Whether it is the tournament's first battle.</param>
    /// <param name="Players">Those of the own guild.</param>
    /// <param name="RoomOf">The guild's chat room of a place.</param>
    protected sealed record JoinedField(IGuildFieldResponse<TState> Field, bool IsFirstSegment, PlayerResponse[] Players, Func<ChatRoomIdType, ChatRoomId> RoomOf);
}
