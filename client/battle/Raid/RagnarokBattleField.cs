/*
 * Runs a guild raid on the client, applying the server's frames and wave changes to the guild's
 * party and to the current wave of enemies. JoinResponse has to be set first, because ReadJoin,
 * CreateMyParty and CreateOpponents read it, and ReadJoin has to precede CreateMyParty, which
 * needs RagnarokBattleParameters. CreateOpponents puts the first wave into currentWave, and
 * WaveChangeCore replaces it later. EnemyParty reads through currentWave, so whoever asks for it
 * gets the enemies of the moment.
 */
using System.Collections;
using Assets.Scripts.Areas.Battle.Scripts.Service;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Guild;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Share.HubResponses.Battle.Ragnarok;

namespace Assets.Scripts.Areas.Battle.Scripts.Ragnarok;

/// <summary>A place where members of one guild fight waves of enemies.</summary>
public sealed class RagnarokBattleField : GuildFieldBase<RagnarokBattleField, RagnarokBattleFrameResponse, RagnarokBattleFieldState>
{
    private const double TimelineWaitSeconds = 3;

    private readonly ReactiveProperty<RagnarokBattleWave> currentWave = new();
    private readonly WaitForSyncCounter waveChangeCounter = new();

    public RagnarokBattleField(RagnarokBattleServiceInvoker serviceInvoker)
        : base(serviceInvoker.BattleField, serviceInvoker.PlayerOperation, serviceInvoker.RagnarokBattleField)
    {
        ServiceInvoker = serviceInvoker;
        On(Vital(Service.OnBattleFrameProcessed()), OnBattleFrameProcessed);
        On(Service.OnDebugBattleFrameProcessed(), OnBattleDebugFrameProcessed);
        On(Vital(Service.OnFieldStateChanged()), OnFieldStateChanged);
        On(Vital(Service.OnWaitingForClientSync()), request => OnWaitingForClientSync(request.SyncType == RagnarokBattleSyncType.SpecialSkill, request.SyncId));
        // Wave messages that come before the join is completed are dropped; the wave to begin with
        // is taken from the join response.
        On(Service.OnWaveChange().Where(_ => IsJoinCompleted.Value), OnWaveChange);

        // Passed as a function, because the party changes with each wave and currentWave has none
        // yet while the constructor runs.
        FollowEnemies(serviceInvoker.EnemyBattleField, () => EnemyParty);
        Own(serviceInvoker);
    }

    public RagnarokBattleServiceInvoker ServiceInvoker { get; }

    /// <summary>Set by the starter before the scene comes.</summary>
    public RagnarokBattleJoinResponse JoinResponse { get; set; } = null!;

    /// <summary>
    /// Null until ReadJoin has run.
    /// </summary>
    public RagnarokBattleParameters RagnarokBattleParameters { get; private set; } = null!;

    public override BattleParameters Parameters => RagnarokBattleParameters;

    /// <summary>
    /// The cast relies on CreateVisual, which makes a RagnarokBattleVisual; change both together.
    /// </summary>
    public RagnarokBattleVisual RagnarokVisual => (RagnarokBattleVisual)GuildVisual;

    public IReadOnlyReactiveProperty<RagnarokBattleWave> CurrentWave => currentWave;

    /// <summary>The enemies of the current wave.</summary>
    public Party<Enemy> EnemyParty => currentWave.Value.Enemies;

    protected override UnknownErrorCode InitializeErrorCode => UnknownErrorCode.RagnarokBattleInitialError;

    /// <summary>
    /// Kept in the stored preference and not in the field, so the choice outlasts this battle and
    /// is sent with the next join.
    /// </summary>
    protected override bool IsAuto
    {
        get => RagnarokBattleUser.IsAuto;
        set => RagnarokBattleUser.IsAuto = value;
    }

    protected override FieldStates States { get; } = new(
        RagnarokBattleFieldState.WaitingForStart,
        RagnarokBattleFieldState.Battle,
        RagnarokBattleFieldState.Finishing,
        RagnarokBattleFieldState.Finished,
        RagnarokBattleFieldState.WaitingForSync);

    protected override (string Title, string Message) LostConnection => ("連線中斷", "戰鬥連線中斷，將返回標題畫面。");

    protected override SolvaneSceneArgsBase SceneAfterEnd => new HomeSceneArgs();

    protected override SolvaneSceneArgsBase SceneAfterAway => new HomeSceneArgs();

    private IRagnarokBattleFieldService Service => ServiceInvoker.RagnarokBattleField;

    /// <summary>Makes a field on a channel the running battle.</summary>
    public static RagnarokBattleField Create(RagnarokBattleServiceInvoker serviceInvoker) => Current = new(serviceInvoker);

    public override IBattleSide GetEnemySide() => EnemyParty;

    /// <summary>
    /// Empty while there is no wave, as EnemyParty would then fail on a null one.
    /// </summary>
    public override IEnumerable<BattleMember> AllMembers() => currentWave.HasValue ? MyParty.Members.Concat<BattleMember>(EnemyParty.Members) : [];

    protected override GuildBattleVisual CreateVisual(GuildBattleObjectReferences objectReferences) => new RagnarokBattleVisual(this, objectReferences);

    protected override JoinedField ReadJoin()
    {
        RagnarokBattleParameters = new(JoinResponse.Parameters, JoinResponse.RagnarokBattleParameters);
        var (field, guild) = (JoinResponse.Field, JoinResponse.MyGuildResponse);
        return new(field, field.Segment == RagnarokBattleSegment.First, guild.Players, type => new(guild.GuildId, field.MatchId, type));
    }

    protected override GuildBattleParty CreateMyParty(IEnumerable<Player> players) =>
        new RagnarokBattleParty(this, FieldType, players, JoinResponse.MyGuildResponse, RagnarokBattleParameters.RightSidePositionPatternId);

    /// <summary>
    /// The first wave goes straight in, without the waiting and clearing of WaveChangeCore, since
    /// there are no earlier enemies to remove.
    /// </summary>
    protected override void CreateOpponents() => currentWave.Value = Own(new RagnarokBattleWave(this, JoinResponse.CurrentWaveResponse));

    /// <summary>
    /// A null status is passed on to JoinStatus.Of with null details, and isn't filtered out.
    /// </summary>
    protected override IObservable<JoinStatus?> GetJoinStatusAsync() =>
        Service.GetOnJoinStatus().Select(static status => JoinStatus.Of(status, status?.DetailStatusById));

    /// <summary>
    /// The tick comes from the inner frame, but the enemies from the outer response. Both sides get
    /// the same tick and the same isForceApply, so that they stay in step.
    /// </summary>
    protected override void ApplyParamters(RagnarokBattleFrameResponse response, bool isForceApply)
    {
        var frame = response.BattleFrameResponse;
        ApplyPlayerParameters(frame.Players, frame.Tick, isForceApply);
        ApplyEnemyParameters(response.Enemies, frame.Tick, isForceApply);
        ApplySkillStatusChanged(response);
    }

    private void OnWaveChange(RagnarokBattleWaveResponse nextWave)
    {
        // Only the call for which Increment returns 1 starts the routine. A WaveNo that has been
        // counted before gives a higher number and is ignored, so the same change isn't run twice.
        if (waveChangeCounter.Increment(nextWave.WaveNo) == 1)
        {
            Run(Observable.FromRoutine(() => WaveChangeCore(nextWave)));
        }
    }

    /// <summary>
    /// Both waves exist until the end of this routine. What refers to the old enemies is let go
    /// first, then the new wave becomes current, and the old one is disposed last.
    /// </summary>
    private IEnumerator WaveChangeCore(RagnarokBattleWaveResponse nextWaveResponse)
    {
        // The next wave is built before the wait, but EnemyParty goes on giving the old enemies
        // until currentWave is set below.
        var (previous, next) = (currentWave.Value, Own(new RagnarokBattleWave(this, nextWaveResponse)));
        // Set before the first yield, so that code which runs during the wait can see that this
        // wave is over.
        previous.IsEnd = true;
        yield return WaitForTimelinesAsync(TimelineWaitSeconds).ToWait();
        Visual.ResetPlayingTimeline();
        // A target kept from here on would point to an enemy of a wave that is about to be
        // disposed.
        Array.ForEach([.. MyParty.Members], static player => player.ClearEnemyTarget());
        // Needs the old party, so it comes before the wipe and the disposal.
        Visual.ReleasePooledResources(previous.Enemies);
        previous.Enemies.RequestWipe();
        // Cleaned between the two waves: after the old resources are released, and before the new
        // enemies are shown.
        MemoryCleaning.Clean(MemoryCleaningMethod.All);

        currentWave.Value = next;
        // Set ahead of the event, so that its handlers already find the flag and the new wave in
        // place.
        next.IsEnemyVisualized = true;
        yield return MessageBroker.Publish(new RagnarokBattleEnemyReadyEventArgs()).ToWait();
        // Left until the handlers of the event have finished, as views may still hold the old
        // enemies up to then.
        previous.Dispose();
    }
}
