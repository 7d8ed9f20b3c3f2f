/*
 * Holds the quest battle together: its state, players, waves, user, music and visuals, and how
 * they are built and disposed. The order is Create, OnAfterStart with the join result, then
 * InitializeAsync, which runs InitializeCore; JoinResponse can't be read before OnAfterStart. Once
 * the field is created it reports itself prepared, and the server's messages drive it. The
 * constructor hangs side effects on state, so assigning state.Value anywhere in the class can also
 * stop a repeated answer, restart the long-sync timer or end an episode.
 */
using System.Collections;
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Data.Battle;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>A running quest battle. A starter creates and joins it; its scene builds it up and owns it.</summary>
public partial class QuestBattleField : BattleField<QuestBattleField, QuestBattleFrameResponse>
{
    private const double LongSyncSeconds = 5;
    private const float RateScale = 10000;

    private static readonly Logger logger = new(nameof(QuestBattleField));

    private readonly ReactiveProperty<QuestBattleFieldState> state = new(QuestBattleFieldState.Created);
    private readonly Subject<Unit> lastEnemyFalls = new();

    /// <summary>
    /// The subscriptions to state come before SubscribeHubs, so the first state from the server
    /// already meets them. Players, waves and user don't exist yet; InitializeCore makes them.
    /// </summary>
    public QuestBattleField(IQuestBattleServiceInvoker serviceInvoker)
        : base(serviceInvoker.BattleField)
    {
        ServiceInvoker = serviceInvoker;
        BattleEpisde = Own(new BattleEpisode());
        Rendezvous = Own(new QuestBattleRendezvous(state));
        CurrentQuestBattleBgmName = Latest(CurrentQuestBattleBgmNameSubject);
        // For a step into WaitingForSync the state before it counts, so an episode state followed
        // by WaitingForSync stays true, and the state after that decides anew. Pairwise gives
        // nothing until there are two states, hence the initial false.
        IsEpisodeTime = Latest(
            state.Pairwise().Select(static change => (change.Current == QuestBattleFieldState.WaitingForSync ? change.Previous : change.Current).IsEpisodeTime()), false);

        // False during episodes, and also while a wave change is being answered, which is the step
        // from WaveEnding to WaitingForSync that ChangeWave leads to.
        On(state.Pairwise(), change => CanSetTargetFieldState.Value =
            !change.Current.IsEpisodeTime() && change is not (QuestBattleFieldState.WaveEnding, QuestBattleFieldState.WaitingForSync));
        On(state, value => CommonState.Value = (int)value);
        On(state.Where(static value => value != QuestBattleFieldState.WaitingForSync), _ => StopSendSync());
        // Switch drops the timer of the former state. A sync that is over after three seconds
        // never counts as long; one of seven counts from the fifth second until a frame after the
        // state changes.
        On(state.Select(IsLongSyncingIn).Switch(), isLong => IsLongSyncing.Value = isLong);
        // Skip(1) leaves out the value that comes with subscribing; only a later false ends the
        // episode.
        On(IsEpisodeTime.Skip(1).Where(static isOn => !isOn), _ => EndEpisode());
        On(CurrentQuestBattleBgmName, PlayMusic);
        On(lastEnemyFalls.Take(1), _ => OfferStamps());
        SubscribeHubs();
        Own(serviceInvoker);
    }

    public IQuestBattleServiceInvoker ServiceInvoker { get; }

    public QuestBattleJoinResult JoinResult { get; private set; } = null!;

    /// <summary>The lobby room to which the party returns, if it came from one.</summary>
    public LobbyRoomInfo? RoomInfo { get; set; }

    public IReadOnlyReactiveProperty<QuestBattleFieldState> State => state;

    public QuestBattleInformation Information { get; private set; } = null!;

    public QuestDetailsModel QuestDetailsModel { get; private set; } = null!;

    public QuestBattleParameters QuestBattleParameters { get; private set; } = null!;

    public override BattleParameters Parameters => QuestBattleParameters;

    public QuestBattleVisual QuestVisual { get; private set; } = null!;

    public override BattleVisual Visual => QuestVisual;

    public bool IsHostPlayer { get; private set; }

    public QuestBattleUser User { get; private set; } = null!;

    public Party<Player> Players { get; private set; } = null!;

    public QuestBattleRendezvous Rendezvous { get; }

    public QuestBattleTreasures Treasures { get; } = new();

    public BattleEpisode BattleEpisde { get; }

    /// <summary>Stays true while the end of an episode is being reported.</summary>
    public IReadOnlyReactiveProperty<bool> IsEpisodeTime { get; }

    /// <summary>Takes the name of the music to play; none or "mute" stops it.</summary>
    public Subject<string?> CurrentQuestBattleBgmNameSubject { get; } = new();

    public IReadOnlyReactiveProperty<string?> CurrentQuestBattleBgmName { get; }

    /// <summary>In ten-thousandths of the last boss's HP: below it, the music changes.</summary>
    public int BgmChangeBossHpRate => JoinResponse.Field.BgmChangeBossHpRate;

    public IObservable<Unit> OnDestroyLastEnemy => lastEnemyFalls;

    protected override UnknownErrorCode InitializeErrorCode => UnknownErrorCode.QuestBattleFieldEnableTransition;

    /// <summary>Another set than the quest's own.</summary>
    protected virtual int? OverrideBgmSetId => null;

    private QuestJoinResponse JoinResponse => JoinResult.JoinResponse;

    private IQuestBattleFieldService Service => ServiceInvoker.QuestBattleField;

    /// <summary>Makes a field on a channel the running battle.</summary>
    public static QuestBattleField Create(IQuestBattleServiceInvoker serviceInvoker) => Current = new(serviceInvoker);

    public void OnAfterStart(QuestBattleJoinResult result) => JoinResult = result;

    public IObservable<Unit> InitializeAsync(QuestBattleObjectReferences objectReferences)
    {
        QuestVisual = Own(new QuestBattleVisual(this, objectReferences));
        return BuildAsync(InitializeCore);
    }

    public override IBattleSide GetFriendSide() => Players;

    public override IBattleSide GetEnemySide() => currentWave.Value.Enemies;

    /// <summary>
    /// Usable at each stage of building: both sides once a wave is set, only the players before
    /// that, and an empty sequence before CreatePlayers.
    /// </summary>
    public override IEnumerable<BattleMember> AllMembers() =>
        currentWave.HasValue ? Players.Members.Concat<BattleMember>(currentWave.Value.Enemies.Members) : Players?.Members ?? Enumerable.Empty<BattleMember>();

    /// <summary>
    /// Kept in a static property, so it outlives this field: CreatePlayers reads it when the next
    /// battle, or a rebuilt one, makes its CurrentPlayer.
    /// </summary>
    public override void RememberAuto(bool isAuto) => QuestBattleUser.IsAuto = isAuto;

    /// <summary>The view says that the quest's last enemy is falling.</summary>
    public void DestroyLastEnemy() => lastEnemyFalls.OnNext(Unit.Default);

    public override IObservable<Unit> Emote(int emotionId) => ServiceInvoker.WaitingForStart.EmoteAsync(emotionId);

    /// <summary>
    /// The order matters. The state is taken from the server before CreatePlayers, which asks
    /// whether the battle has already started. Information and Waves come before StartMusic, which
    /// looks for a boss in the last wave. The chat is opened first, and ObserveUser later checks
    /// whether there is one.
    /// </summary>
    protected virtual IEnumerator InitializeCore()
    {
        yield return OpenChatAsync(JoinResult.ChatRoomClient).ToWait();
        var (field, quest) = (JoinResponse.Field, JoinResponse.Quest);
        BattleFieldId = field.BattleFieldId;
        IsInitializeChargeTime = JoinResponse.UserData.IsInitializeChargeTime;
        IsHostPlayer = field.HostPlayerId == ApplicationContext.Current.Uid;
        BattleMessageMasterCache.RegisterCache(field.BattleMessageMasterResponses ?? []);
        EnemyMessageConditionMasterCache.RegisterCache(field.EnemyMessageConditionMasterResponses);
        QuestBattleParameters = new QuestBattleParameters(JoinResponse.Parameters, JoinResponse.QuestParameters);
        Information = new QuestBattleInformation(quest, OverrideBgmSetId);
        QuestDetailsModel = new QuestDetailsModel(quest.QuestId, quest.Difficulty);

        UpdateBattleSpeedType(field.BattleSpeedType);
        state.Value = field.State;
        Rendezvous.SetupForQuest(IsHostPlayer, JoinResponse, ServiceInvoker.WaitingForStart);
        SwitchSkillReserve(true);
        TakeOver(JoinResponse);

        CreatePlayers();
        Waves = [.. quest.Waves.Select(wave => Own(new QuestBattleWave(this, wave)))];
        currentWave.Value = Waves.First(wave => wave.WaveId == field.CurrentWaveNumber);
        User = Own(new QuestBattleUser(JoinResponse.UserData, this, ServiceInvoker.Continue));
        ObserveUser();
        StartMusic();
        UseSpecialSkillSync(Service);
        QuestVisual.SetupForQuest(JoinResponse);
    }

    protected override void BeginPreloadAsset()
    {
        MemoryCleaning.Clean(MemoryCleaningMethod.GC);
        base.BeginPreloadAsset();
    }

    protected override void OnFieldCreated()
    {
        // Without a required join sync the join is complete here; otherwise it stays open until
        // CompleteJoinCore has handled the user's own FriendlyJoin. |= keeps a true that is
        // already there.
        IsJoinCompleted.Value |= !JoinResult.RequireJoinSync;
        LetPartySpeak();
        // The way back after a lost connection ends with a report of its own.
        Run(ReportPreparedAsync().TakeUntil(IsInteractive.Not().WhenTrue()));
    }

    protected override void Dispose(bool disposing)
    {
        if (IsDisposed)
        {
            return;
        }

        base.Dispose(disposing);

        // A lobby room that nobody has taken over would stay registered for ever.
        RoomInfo?.Connectiong.Dispose();
        // Comes last, so that the cleaning can also take what the disposal above has let go.
        MemoryCleaning.Clean(MemoryCleaningMethod.All);
    }

    private static IObservable<bool> IsLongSyncingIn(QuestBattleFieldState state) => state == QuestBattleFieldState.WaitingForSync
        ? Observable.Timer(LongSyncSeconds).Select(static _ => true)
        : Observable.NextFrame().Select(static _ => false);

    private static void PlayMusic(string? name)
    {
        if (string.IsNullOrEmpty(name) || name.Equals("mute", StringComparison.OrdinalIgnoreCase))
        {
            SolvaneAudioPlayer.Music.Stop();
        }
        else
        {
            SolvaneAudioPlayer.Music.Play(name);
        }
    }

    private IObservable<Unit> ReportPreparedAsync() => Observable.FromRoutine(() => SendPreparedForGameStart(ServiceInvoker.BattleField));

    /// <summary>Leaves out the companion whose place the user is taking.</summary>
    private void CreatePlayers()
    {
        var own = JoinResponse.Players.First(static record => record.Uid == ApplicationContext.Current.Uid);
        // If the user stands at position 2, a companion also listed at 2 is left out. ToList makes
        // each Player just once, though the list is read by Party and again by the callback at the
        // end.
        var players = JoinResponse.Players.Where(record => record == own || record.Position != own.Position).Select(record =>
        {
            var player = new Player(this, record, isFriendlyMember: true, isHost: record.Uid == JoinResponse.Field.HostPlayerId) { IsCurrentPlayer = record == own };
            return (Player: player, record.Parameter);
        }).ToList();
        Players = Own(new Party<Player>(this, players.Select(static entry => entry.Player), JoinResponse.Quest.PlayerPositionPatternId));
        CurrentPlayer = Own(new CurrentPlayer(Players.FindCurrentPlayer()!, this, QuestBattleUser.IsAuto, ServiceInvoker.PlayerOperation));

        // Three other people beside the user make the party full; companions run by the CPU don't
        // count.
        var isFull = Players.Members.Count(static player => !player.IsCpuPlayer && !player.IsCurrentPlayer) >= 3;
        foreach (var player in Players.Members.Where(static player => !player.IsCurrentPlayer))
        {
            if (player.IsCpuPlayer)
            {
                player.StartWorkAutoSerifEngine();
            }

            // In a battle that is already running, the lines for its start come too late. CPU
            // companions drop them in any case, other people only if the party is full.
            if (state.Value.IsBattleStarted() && (isFull || player.IsCpuPlayer))
            {
                player.DiscardSerifOnBattleStart();
            }
        }

        // Their targets can only be found once the enemies are there.
        On(IsModelInitialized.WhenTrue(), _ => players.ForEach(static entry => entry.Player.ForceUpdate(entry.Parameter, updateBattleMemberParameters: false)));
    }

    private void ObserveUser()
    {
        ObserveChatRequests();
        if (Chat is not null)
        {
            // Take(1) reports only the first message, and below only the first stamp, for this
            // field. A failed report is swallowed, so it doesn't reach Run as an error.
            Run(Chat.OnSendMessageAsObservable.Take(1).SelectMany(_ => Service.UseTalkAsync().Catch(Observable.Empty<Unit>())));
            Run(Chat.OnSendStampAsObservable.Take(1).SelectMany(_ => Service.UseStampAsync().Catch(Observable.Empty<Unit>())));
        }
    }

    private void StartMusic()
    {
        // With a lobby room no waiting music is asked for here; OnFight names the music when the
        // battle begins.
        if (RoomInfo is null)
        {
            CurrentQuestBattleBgmNameSubject.OnNext(Information.WaitingBgmName);
        }

        // A quest without second-half music, or without a boss in its last wave, has nothing to
        // watch.
        if (string.IsNullOrEmpty(Information.LastHalfFinalBossWaveBgmName) || Waves[^1].Bosses.FirstOrDefault() is not { } boss)
        {
            return;
        }

        // A blow that fells the boss from above the mark leaves no second half.
        var mark = boss.MaxHp.Value * (BgmChangeBossHpRate / RateScale);
        // With 100000 HP and a rate of 3000 the mark is 30000. From 35000 to 28000 the music
        // changes; from 35000 to 0 it doesn't. If the boss is already at 28000 when the field is
        // built, the next step below the mark changes it, even one to 0. Take(1) lets it happen
        // once.
        On(
            boss.CurrentHp.Pairwise().Where(hp => hp.Current < mark && (hp.Previous < mark || hp.Current != 0)).Take(1),
            _ => CurrentQuestBattleBgmNameSubject.OnNext(Information.LastHalfFinalBossWaveBgmName));
    }

    protected override void OnFight()
    {
        foreach (var player in Players.Members)
        {
            player.RequestSerifOnBattleStart();
        }

        // Checked before base.OnFight runs. Sound, music and telemetry belong to the start of the
        // battle, while the lines above are requested at each fight.
        if (!IsBattleStarted.Value)
        {
            SolvaneAudioPlayer.SE.Play("SE_0209");
            CurrentQuestBattleBgmNameSubject.OnNext(
                currentWave.Value.QuestWaveBattleType == QuestWaveBattleType.Boss ? Information.BossWaveBgmName : Information.NormalWaveBgmName);
            TelemetryRecorder.Current.AddEvent(TelemetryEventType.BattleBegin, null);
        }

        base.OnFight();
    }

    /// <summary>After a fight side by side, people want to say thanks.</summary>
    private void OfferStamps()
    {
        // CPU companions and people who have lost their connection don't count, so a user left
        // alone with them isn't shown the stamps. The constructor's Take(1) lets this run once at
        // most.
        if (!IsTutorial && Players.Members.Any(static player => !player.IsCurrentPlayer && !player.IsCpuPlayer && player.IsConnected.Value))
        {
            Chat?.SetCurrentPanel(BattleChatPanelType.Stamp);
            Chat?.Show();
        }
    }
}
