/*
 * Drives a quest battle from its first greeting to the victory screen as a script of nested steps,
 * where yielding null lets one simulation step pass. The constructor restores the party and enters
 * the saved wave; Script then gathers the people, and opens, fights and closes each wave until the
 * last is won. The steps share the state, the stage and the battle record with the handlers of
 * people's requests, so the loops look at those fields again on each pass. EnterWave must run
 * before Checkpoint, which rolls the record back to what EnterWave noted.
 */
using System.Collections;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Battle.Quest;
using static Solvane.Share.Enums.QuestBattleSyncType;

namespace Solvane.Server.Battles;

/// <summary>A running quest battle. This file has its course; the others beside it have who comes and goes, and what people can ask of it.</summary>
internal sealed partial class QuestField : Field
{
    private const int StartWaitMilliseconds = 20_000;
    private const int SuspendMilliseconds = 60_000;
    private const int EpisodeMilliseconds = 60_000;
    /// <summary>
    /// Sent to clients in whole seconds. Judge grants one second more before it sends anybody away.
    /// </summary>
    private const int ContinueWaitSeconds = 30;

    private readonly QuestBattle battle;
    private readonly QuestStage stage;
    private readonly QuestLedger ledger;
    private QuestBattleFieldState state;
    /// <summary>
    /// Counted down in Gather and changed by ExtendWait and StartNow. It can fall below zero while
    /// the party is changing, so whoever sends it cuts it at zero.
    /// </summary>
    private int startWaitLeft = StartWaitMilliseconds;

    /// <summary>
    /// A battle taken up again gets the time it had left: with a limit of 300 seconds and 120,000
    /// ms used, 180,000 ms remain. Adding the wave index to the seed gives each wave its own start,
    /// and the same one whenever that wave is taken up again.
    /// </summary>
    public QuestField(QuestBattle battle, BattleQuest quest, BattleBook book, BattleTables tables, QuestLedger ledger)
        : base(battle.Id, new(book, battle.Seed + battle.WaveIndex) { GlobalNow = battle.TimeUsed, TimeLeft = (quest.Terms.TimeLimit * 1000) - battle.TimeUsed })
    {
        this.battle = battle;
        this.ledger = ledger;
        Quest = quest;
        battle.Party.ForEach(entrant => Enlist(entrant));
        stage = new(Simulation, quest, tables, battle.Seed);
        // Needs Quest, the enlisted party and the stage, so it comes after all of them.
        EnterWave(battle.WaveIndex);
        // A listed battle that has not begun starts right in the fight: Script then skips both
        // Gather and the opening of its first wave, and people may join at once.
        if (battle is { ListedAs: not QuestStartType.None, HasBegun: false })
        {
            (state, isOpen) = (QuestBattleFieldState.Battle, true);
        }
    }

    public BattleQuest Quest { get; }

    /// <summary>To read within <see cref="Field.Do{T}"/>.</summary>
    public QuestBattle Battle => battle;

    /// <summary>Clients show a wave's talk once for each person who is named, so it is always the same one.</summary>
    private uint Narrator => (Seats.FirstOrDefault(seat => seat.Uid == battle.HostUid && seat.Presence == Presence.Present)
        ?? Seats.First(static seat => seat.Presence == Presence.Present)).Uid;

    /// <summary>The battle as it stands now, to be taken up again at the start of this wave.</summary>
    public QuestBattle Checkpoint()
    {
        // Wave index, time used and boss specials need no rollback, as EnterWave is where they are
        // written.
        var copy = StateJson.Copy(battle);
        // With 5 defeats before the wave and 8 now, the last 3 go, so their drops cannot be earned
        // twice.
        copy.Defeats.RemoveRange(defeatsBeforeWave, copy.Defeats.Count - defeatsBeforeWave);
        foreach (var (index, entrant) in battle.Party.Index())
        {
            // The copy has the same order as the party, so the index fits both. Each entrant must
            // have an entry here, which EnterWave and Admit see to.
            copy.Party[index] = StateJson.Copy(partyBeforeWave[entrant]);
        }

        (copy.HasBegun, copy.Guest) = (true, null);
        return copy;
    }

    protected override IEnumerable Script()
    {
        if (!battle.HasBegun && state == QuestBattleFieldState.Created)
        {
            yield return Gather();
        }

        while (true)
        {
            // Later waves arrive here as WaveChanging, so this skips the opening just for a battle
            // that the constructor put into the fight.
            if (state != QuestBattleFieldState.Battle)
            {
                yield return OpenWave();
            }

            yield return Fight();
            // Started before the closing scenes, so that the win counts and the rewards are being
            // settled while people still watch. The result is awaited between the two last
            // questions.
            var settled = stage.IsLastWave ? SettleVictory() : Task.CompletedTask;
            yield return CloseWave();
            if (stage.IsLastWave)
            {
                yield return Announce(QuestBattleFieldState.Winning);
                yield return Ask(Winning, 0);
                yield return settled;
                yield return Ask(Won, 0);
                yield break;
            }

            // Comes before the save, so that the checkpoint holds the start of the new wave and
            // not that of the one just won.
            EnterWave(stage.Index + 1);
            yield return Announce(QuestBattleFieldState.WaveChanging);
            yield return ledger.SaveAsync(Checkpoint());
        }
    }

    protected override void Brief(Seat seat)
    {
        // One who joins hears the state when they have been greeted.
        if (state != QuestBattleFieldState.Created && !seat.IsLeaving && !arrivals.Contains(seat.Player))
        {
            SendState(seat);
        }
    }

    protected override void SendQuestion(Seat seat, Question question) =>
        seat.Send(QuestBattleFieldStreams.OnWaitingForClientSync, new QuestBattleSyncRequest { SyncType = (QuestBattleSyncType)question.Type, SyncId = question.Id });

    protected override void SendFrame(Report report) =>
        Tell(QuestBattleFieldStreams.OnBattleFrameProcessed, new QuestBattleFrameResponse { BattleFrameResponse = report.Frame!, Enemies = report.Enemies });

    protected override void Publish(Report report)
    {
        base.Publish(report);
        // An enemy that escapes is no defeat and leaves no drops. What is added here feeds the
        // drops in Snapshot and the outcome for the ledger.
        foreach (var enemy in report.Deaths.Select(static death => death.Victim).OfType<BattleEnemy>().Where(static enemy => enemy.Spawn.Destruction != EnemyDestructionType.Escape))
        {
            Reward[] drops = [.. enemy.Spawn.Drops.Select(static drop => new Reward(drop.ObjectCategory, drop.ObjectId, drop.Num))];
            battle.Defeats.Add(new(enemy.Spawn.EnemyId, enemy.Spawn.Level, enemy.IsBoss, drops));
        }
    }

    private IEnumerable Gather()
    {
        // Each person is asked about their own arrival, and the battle waits for all these
        // answers.
        yield return AwaitAnswers([.. Seats.ToArray().SelectMany(seat => Put(new((int)FriendlyJoin, seat.Player.Id), seat))]);
        if (battle.WaitsForStart)
        {
            isOpen = true;
            yield return Announce(QuestBattleFieldState.WaitingForStart);
            // A pass that changes the party takes off a single step, however long the greeting
            // lasts. The loop also goes on past zero until nobody is left to be announced.
            for (; startWaitLeft > 0 || IsPartyChanging; startWaitLeft -= Simulation.StepMilliseconds)
            {
                InviteGuest();
                yield return IsPartyChanging ? ChangeParty(() => Announce(QuestBattleFieldState.WaitingForStart)) : null;
            }

            (isOpen, state) = (false, QuestBattleFieldState.Created);
        }

        // From here on a host who leaves hands the battle on instead of disbanding it.
        battle.HasBegun = true;
    }

    private void EnterWave(int index)
    {
        // Read before the stage moves on, because the sum is taken over the enemies now in the
        // simulation. The constructor enters the index already saved, so nothing is added twice
        // when a battle is taken up again.
        battle.BossSpecials += index > battle.WaveIndex ? BossSpecialsOfWave : 0;
        stage.Enter(index);
        (battle.WaveIndex, battle.TimeUsed, defeatsBeforeWave) = (index, TimeUsed, battle.Defeats.Count);
        // Entering the first wave leaves the entrants' vitals as they came.
        foreach (var (player, entrant) in entrants.Where(_ => index > 0))
        {
            (entrant.Vitals, entrant.IsAuto) = (new(player.Hp, player.Mp, player.Tp), player.IsManuallyAuto);
        }

        // Has to follow the loop above, or the copies would hold the health of an earlier wave.
        partyBeforeWave = battle.Party.ToDictionary(static entrant => entrant, StateJson.Copy);
        Simulation.Speed = stage.Script.ForbidsSpeedUp ? BattleSpeedType.x1 : battle.Speed;
    }

    private IEnumerable OpenWave()
    {
        yield return Ask(WaveStart, stage.WaveId);
        if (stage.Script.BeforeEpisodeId is not null)
        {
            yield return Episode(QuestBattleFieldState.WaveBeforeEpisode, WaveBeforeEpisodeEnd);
        }

        // After an episode the enemies are presented even if the wave has no entrance of its own.
        if (stage.Script.BeforeEpisodeId is not null || stage.HasEntrance)
        {
            yield return Announce(QuestBattleFieldState.EnemyReady);
            yield return Ask(EnemyReadyEnd, stage.WaveId);
        }

        yield return Resume();
    }

    private IEnumerable Fight()
    {
        isOpen = true;
        Simulation.BeginWave();
        Simulation.ReportEverybody();
        // A wave that is won still waits for pending arrivals and departures, so that clients hear
        // of them before it closes.
        while (IsPartyChanging || !stage.IsWaveWon)
        {
            // Party changes come before a pause, and a pause before further play. One of them is
            // done per pass, then the conditions are read again.
            if (IsPartyChanging)
            {
                yield return ChangeParty(Resume);
            }
            else if (isSuspendReserved)
            {
                yield return Suspend();
            }
            else
            {
                yield return Play((int)SpecialSkill, Resume);
                InviteGuest();
                Judge();
            }
        }

        isOpen = false;

        // Before another wave, clients put what waits back into their queue.
        yield return stage.IsLastWave ? EndFight((int)SpecialSkill, Resume) : LetSkillsEnd();
    }

    /// <summary>A client plays no frames in another state, so the last blow must have been seen before the next one is announced.</summary>
    private IEnumerable LetSkillsEnd() => LetSkillsEnd((int)SpecialSkill, Resume);

    private IEnumerable CloseWave()
    {
        Tell(QuestBattleFieldStreams.OnWaveResult, new WaveResultResponse { Players = [.. Simulation.Players.Select(static player => player.ToParameters())] });
        yield return Announce(QuestBattleFieldState.WaveEnding);
        yield return Ask(WaveAfter, stage.WaveId);
        if (stage.Script.AfterEpisodeId is not null)
        {
            yield return Episode(QuestBattleFieldState.WaveAfterEpisode, WaveAfterEpisodeEnd);
        }
    }

    private IEnumerable Episode(QuestBattleFieldState during, QuestBattleSyncType end)
    {
        yield return Announce(during);
        // The narrator is picked after the announcement's wait, so it depends on who is host and
        // present at that moment.
        yield return Ask(new((int)end, Narrator) { Patience = EpisodeMilliseconds });
    }

    private IEnumerable Suspend()
    {
        isOpen = false;
        yield return LetSkillsEnd();
        // The host may have withdrawn the wish while the skills ran out. Then no pause starts and
        // the loop below ends at once.
        if (isSuspendReserved)
        {
            isSuspendReserved = false;
            SetSuspension(BattleSuspendTimerStatus.On);
        }

        for (var waited = 0; suspension.IsSuspend(); waited += Simulation.StepMilliseconds)
        {
            // Timeout does not resume the fight by itself; it lets anybody call EndSuspension,
            // where On lets the host alone.
            if (suspension == BattleSuspendTimerStatus.On && (waited >= SuspendMilliseconds || SeatOf(battle.HostUid) is { Presence: Presence.Away }))
            {
                SetSuspension(BattleSuspendTimerStatus.Timeout);
            }

            // Whoever is raised meanwhile is seen to stand up.
            Publish(Simulation.TakeReport(isRunning: false));
            yield return null;
        }

        (isOpen, Simulation.Report.IsFrameWanted) = (true, true);
    }

    /// <summary>Sends those away whose time, or whose time to continue, is over.</summary>
    private void Judge()
    {
        // A wave won in the same step counts, even if time ran out or everybody fell.
        if (stage.IsWaveWon)
        {
            return;
        }

        var isHopeless = Simulation.IsDown(BattleFieldSide.A) && !Seats.Any(CanContinue);
        // Depart can send others off as well when the host goes, hence the copy.
        foreach (var seat in Seats.ToArray())
        {
            if (!seat.Player.IsDown)
            {
                downSince.Remove(seat);
            }

            // The first step on the ground stores the time and gives 0. Somebody down since 40,000
            // is at 31,000 when the clock shows 71,000, which is not yet over the limit; the next
            // step sends them away.
            var downFor = seat.Player.IsDown && !downSince.TryAdd(seat, Simulation.Now) ? Simulation.Now - downSince[seat] : 0;
            if (Simulation.TimeLeft == 0 || (isHopeless && Simulation.BusyFor == 0) || downFor > (ContinueWaitSeconds + 1) * 1000)
            {
                // Running out of time takes precedence as the reason. When everybody goes, Depart
                // leaves the players in the simulation and no new host is sought.
                Depart(seat, Simulation.TimeLeft == 0 ? BattleLeaveReason.BattleTimedOut : BattleLeaveReason.ContinueTimedOut, isForAll: isHopeless || Simulation.TimeLeft == 0);
            }
        }
    }

    /// <summary>Only a frame lifts the pause that the end of a wave has put on a client.</summary>
    private IEnumerable Resume()
    {
        yield return Announce(QuestBattleFieldState.Battle);
        // Set after the announcement's wait, so the frame follows the state it belongs to.
        Simulation.Report.IsFrameWanted = true;
    }

    /// <summary>
    /// Not an iterator: the state changes and is sent as soon as this is called, and what it
    /// returns is just the wait. Those not yet greeted are left out and hear the state when
    /// ChangeParty resumes.
    /// </summary>
    private IEnumerable Announce(QuestBattleFieldState next)
    {
        state = next;
        foreach (var seat in Seats.Where(seat => !arrivals.Contains(seat.Player)))
        {
            SendState(seat);
        }

        return Wait(Gap);
    }

    private void SendState(Seat seat)
    {
        // This state has a message of its own, which carries the time left.
        if (state == QuestBattleFieldState.WaitingForStart)
        {
            seat.Send(WaitingForStartStreams.OnWaitingForStart, Math.Max(0, startWaitLeft));
        }
        else
        {
            seat.Send(QuestBattleFieldStreams.OnFieldStateChanged, state);
        }
    }

    private IEnumerable Ask(QuestBattleSyncType type, long id) => Ask(new((int)type, id));
}
