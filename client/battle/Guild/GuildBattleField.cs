/*
 * Holds the state of a guild battle on the client and ties it to the server's messages. The
 * constructor subscribes to frames, state changes and sync requests. ReadJoin and CreateOpponents
 * build parameters and parties from JoinResponse, which therefore has to be set first. After that,
 * ApplyParamters spreads a frame over players and parties, and changes in the two guilds' points
 * set the situation that the header and the sacrifice rule follow.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Share.HubResponses.Battle.Guild;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts.Guild;

/// <summary>One of the places where two guilds fight, on up to four at a time.</summary>
public sealed class GuildBattleField : GuildFieldBase<GuildBattleField, GuildBattleFrameResponse, GuildBattleFieldState>
{
    private const int LastBattleNo = 3;

    private readonly Subject<DeathPenaltyParameter> onDeathPenalty = new();
    /// <summary>
    /// Starts as Close and the other as None, until CreateOpponents combines the points of both
    /// guilds.
    /// </summary>
    private readonly ReactiveProperty<GuildBattleSituationState> situationStateForHeader = new(GuildBattleSituationState.Close);
    private readonly ReactiveProperty<GuildBattleSituationState> situationState = new(GuildBattleSituationState.None);

    public GuildBattleField(GuildBattleServiceInvoker serviceInvoker)
        : base(serviceInvoker.BattleField, serviceInvoker.PlayerOperation, serviceInvoker.GuildBattleField)
    {
        // Must be set before the subscriptions below, because Service reads from it.
        ServiceInvoker = serviceInvoker;
        On(Vital(Service.OnBattleFrameProcessed()), OnBattleFrameProcessed);
        On(Service.OnDebugBattleFrameProcessed(), OnBattleDebugFrameProcessed);
        On(Vital(Service.OnFieldStateChanged()), OnFieldStateChanged);
        // The sync type is reduced to one question, whether it is for a special skill, and the id
        // is passed on with it.
        On(Vital(Service.OnWaitingForClientSync()), request => OnWaitingForClientSync(request.SyncType == GuildBattleSyncType.SpecialSkill, request.SyncId));
        // A boost that arrives while the field isn't listening is dropped and not played later.
        On(Service.OnSpSkillRateBoost().Where(_ => IsListening), boost => Visual.PlaySpSkillRateBoost(boost));
        Own(serviceInvoker);
    }

    public GuildBattleServiceInvoker ServiceInvoker { get; }

    /// <summary>Set by the starter before the scene comes.</summary>
    public GuildBattleJoinResponse JoinResponse { get; set; } = null!;

    /// <summary>
    /// Null until ReadJoin has run. Parameters, the choice of positions and the situation threshold
    /// depend on it.
    /// </summary>
    public GuildBattleParameters GuildBattleParameters { get; private set; } = null!;

    public override BattleParameters Parameters => GuildBattleParameters;

    /// <summary>
    /// Null until CreateOpponents has run, which AllMembers allows for.
    /// </summary>
    public GuildBattleParty EnemyParty { get; private set; } = null!;

    /// <summary>A small lead doesn't count in it.</summary>
    public IReadOnlyReactiveProperty<GuildBattleSituationState> SituationStateForHeader => situationStateForHeader;

    public IReadOnlyReactiveProperty<GuildBattleSituationState> SituationState => situationState;

    /// <summary>
    /// Gives one value for each entry in a frame's list of penalties.
    /// </summary>
    public IObservable<DeathPenaltyParameter> OnDeathPenalty => onDeathPenalty;

    /// <summary>Not for a guild that is winning.</summary>
    public override IObservable<bool> AllowsSacrifice => situationState.Select(static situation => situation != GuildBattleSituationState.Winning);

    protected override UnknownErrorCode InitializeErrorCode => UnknownErrorCode.GuildBattleInitialError;

    /// <summary>
    /// The setting is kept in GuildBattleUser and not in this field.
    /// </summary>
    protected override bool IsAuto
    {
        get => GuildBattleUser.IsAuto;
        set => GuildBattleUser.IsAuto = value;
    }

    /// <summary>
    /// The five states have the same type and are told apart by position alone, so a swap would
    /// still compile.
    /// </summary>
    protected override FieldStates States { get; } = new(
        GuildBattleFieldState.WaitingForStart,
        GuildBattleFieldState.Battle,
        GuildBattleFieldState.Finishing,
        GuildBattleFieldState.Finished,
        GuildBattleFieldState.WaitingForSync);

    protected override (string Title, string Message) LostConnection => ("斷線", "因戰鬥進行時斷線，將返回標題頁面");

    protected override SolvaneSceneArgsBase SceneAfterEnd => new GuildBattleResultSceneArgs { IsFinalBattle = JoinResponse.Field.BattleNo == LastBattleNo };

    protected override SolvaneSceneArgsBase SceneAfterAway => new GuildBattleTopSceneArgs();

    private IGuildBattleFieldService Service => ServiceInvoker.GuildBattleField;

    /// <summary>Makes a field on a channel the running battle.</summary>
    public static GuildBattleField Create(GuildBattleServiceInvoker serviceInvoker) => Current = new(serviceInvoker);

    public override IBattleSide GetEnemySide() => EnemyParty;

    /// <summary>
    /// Gives nobody while the enemy party is missing, even if the player's own party exists by
    /// then.
    /// </summary>
    public override IEnumerable<BattleMember> AllMembers() => EnemyParty is null ? [] : MyParty.Members.Concat(EnemyParty.Members);

    /// <param name="forHeader">Leaves out a small lead.</param>
    public GuildBattleSituationState GetGuildBattleSituationState(long myPartyGp, long enemyPartyGp, bool forHeader) =>
        GuildBattleUtil.GetGuildBattleSituationState(myPartyGp, enemyPartyGp, forHeader ? RateUtil.ToDouble(GuildBattleParameters.SituationStateThreshold) : 0);

    /// <summary>Who has lost their guild in the meantime has no result to see.</summary>
    protected override IObservable<SolvaneSceneArgsBase> FindWayAsync(SolvaneSceneArgsBase next) => GuildModel.Instance().Initialize(withUnion: false)
        .Select(_ => GuildModel.Instance().IsIndependents.Value ? new IndependentTopSceneArgs(null) { LoadingDisplay = next.LoadingDisplay } : next);

    protected override GuildBattleVisual CreateVisual(GuildBattleObjectReferences objectReferences) => new(this, objectReferences);

    protected override JoinedField ReadJoin()
    {
        // Set here as a side effect, because CreateMyParty and CreateOpponents take their position
        // patterns from it.
        GuildBattleParameters = new(JoinResponse.Parameters, JoinResponse.GuildBattleParameters);
        var (field, guild) = (JoinResponse.Field, JoinResponse.MyGuildResponse);
        // The chat room is worked out per type when asked for, from the guild, the match and the
        // battle number.
        return new(field, field.Segment == GuildBattleSegment.First, guild.Players, type => ChatRoomId.GuildBattle(guild.GuildId, field.MatchId, field.BattleNo, type));
    }

    protected override GuildBattleParty CreateMyParty(IEnumerable<Player> players) =>
        new(this, FieldType, players, JoinResponse.MyGuildResponse, GuildBattleParameters.RightSidePositionPatternId);

    protected override void CreateOpponents()
    {
        var guild = JoinResponse.EnemyGuildResponse;
        // The enemy guild gets the left side and the player's own guild the right, each with its
        // own position pattern.
        EnemyParty = Own(new GuildBattleParty(this, FieldType, CreatePlayers(guild.Players, isFriendly: false), guild, GuildBattleParameters.LeftSidePositionPatternId));
        // Needs MyParty to exist. A change in either guild's points works out both situations
        // again, one with the threshold and one with 0, so the header can still show a balance
        // where the exact state already names a leader.
        On(MyParty.CurrentFieldGp.CombineLatest(EnemyParty.CurrentFieldGp), points =>
        {
            situationStateForHeader.Value = GetGuildBattleSituationState(points.First, points.Second, forHeader: true);
            situationState.Value = GetGuildBattleSituationState(points.First, points.Second, forHeader: false);
        });
    }

    /// <summary>
    /// A missing status is handed on as null together with null details.
    /// </summary>
    protected override IObservable<JoinStatus?> GetJoinStatusAsync() =>
        Service.GetOnJoinStatus().Select(static status => JoinStatus.Of(status, status?.DetailStatusById));

    /// <summary>
    /// Players come first, then the parties, the penalties and last the skill states. The force
    /// flag reaches the players alone.
    /// </summary>
    protected override void ApplyParamters(GuildBattleFrameResponse response, bool isForceApply)
    {
        var tick = response.BattleFrameResponse.Tick;
        ApplyPlayerParameters(response.BattleFrameResponse.Players, tick, isForceApply);
        foreach (var party in new[] { MyParty, EnemyParty })
        {
            // A guild without an entry in this frame keeps the situation it had.
            if (response.SituationsByGuildId?.GetValueOrDefault(party.GuildId) is { } situation)
            {
                party.UpdateSituation(situation, tick);
            }
        }

        // A frame without penalties may carry null here, which counts as an empty list.
        foreach (var (id, points) in response.DeathPenaltyByMemberId ?? [])
        {
            onDeathPenalty.OnNext(new(id, points));
        }

        ApplySkillStatusChanged(response);
    }
}
