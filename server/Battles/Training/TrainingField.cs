/*
 * Runs one training battle as a script: greet the client, wait for Start, fight, settle, then show
 * the ending. Script yields its steps to the base Field, while Start and Retire only set flags
 * that its loops check on their next pass. The simulation holds the fight itself; state,
 * isSuspended and result hold what clients are told about it. The outcome is settled once and goes
 * out with the last question.
 */
using System.Collections;
using Solvane.Share.HubRequests.Battle.Training;
using Solvane.Share.HubResponses.Battle.Training;
using Solvane.Share.Responses.TrainingBattle;
using static Solvane.Share.Enums.TrainingBattleSyncType;

namespace Solvane.Server.Battles;

/// <summary>One player and their companions against the enemies of a lesson. It stands still until the player has looked around and starts it.</summary>
internal sealed class TrainingField : Field
{
    /// <summary>
    /// Formations that Snapshot names to the client. The enemies' one depends on whether the first
    /// of them is a boss.
    /// </summary>
    private const int PlayerPatternId = 1;
    private const int CrowdPatternId = 2;
    private const int BossPatternId = 3;

    private readonly TrainingSetUp setUp;
    private readonly Func<bool, Task<TrainingBattleResultResponse>> settle;
    private readonly Seat seat;

    private TrainingBattleFieldState state;
    /// <summary>
    /// Null until the outcome is stored; questions asked before then carry no result.
    /// </summary>
    private TrainingBattleResultResponse? result;
    private bool isSuspended = true;
    private bool isRetired;

    /// <param name="setUp">The lesson.</param>
    /// <param name="party">The player comes last.</param>
    /// <param name="book">The rules.</param>
    /// <param name="seed">Of the fight's luck.</param>
    /// <param name="settle">Stores whether it was won. It is called once.</param>
    public TrainingField(TrainingSetUp setUp, Loadout[] party, BattleBook book, int seed, Func<bool, Task<TrainingBattleResultResponse>> settle)
        : base(BattleFields.NewId(), CreateSimulation(setUp, party, book, seed))
    {
        (this.setUp, this.settle) = (setUp, settle);
        // Players are added in the order of the party, so the last loadout and the last player are
        // the same person.
        seat = AddSeat(party[^1].Uid, Simulation.Players.Last());
    }

    public Seat Seat => seat;

    /// <summary>
    /// Static, because the base constructor needs the simulation before this object's fields are
    /// set. The limit goes from seconds to milliseconds: 90 becomes 90,000. A player's position is
    /// their index in the party, from 0.
    /// </summary>
    public static Simulation CreateSimulation(TrainingSetUp setUp, Loadout[] party, BattleBook book, int seed)
    {
        var simulation = new Simulation(book, seed) { TimeLeft = setUp.Lesson.TimeLimit * 1000 };
        foreach (var (position, loadout) in party.Index())
        {
            simulation.Add(new BattlePlayer(simulation, loadout, BattleFieldSide.A, position));
        }

        Array.ForEach(setUp.Enemies, enemy => simulation.Add(new BattleEnemy(simulation, enemy)));
        return simulation;
    }

    /// <summary>
    /// What a client needs to draw the battle at any point. The creation time is counted back from
    /// the simulation's clock, and the time left is cut to whole seconds. The setup must have at
    /// least one enemy.
    /// </summary>
    public TrainingBattleJoinResponse Snapshot(DateTime now) => new()
    {
        Field = new()
        {
            State = state,
            CreateTime = now.AddMilliseconds(-Now),
            RamainTimeLimitSeconds = Simulation.TimeLeft / 1000,
            BattleMessageMasterResponses = Simulation.Book.Messages(),
            EnemyMessageConditionMasterResponses = Simulation.Book.MessageConditions(),
        },
        Player = seat.Player.ToRecord(),
        CpuPlayers = [.. Simulation.Players.Where(player => player != seat.Player).Select(static player => player.ToRecord())],
        TrainingBattleInfo = new()
        {
            TrainingBattleId = setUp.Lesson.TrainingBattleId,
            TrainingBattleGroupName = setUp.GroupName,
            TrainingBattleName = setUp.Name,
            HintDesc = setUp.Lesson.Hint,
            BackgroundAssetId = setUp.Lesson.BackgroundAssetId,
            TimeLimitSeconds = setUp.Lesson.TimeLimit,
            PlayerPositionPatternId = PlayerPatternId,
            EnemyPositionPatternId = setUp.Enemies[0].Type.IsBoss() ? BossPatternId : CrowdPatternId,
            Enemies = [.. Simulation.Enemies.Select(static enemy => enemy.ToRecord())],
            ClearDesc = setUp.Lesson.ClearDesc,
            FailedDesc = setUp.Lesson.FailedDesc,
        },
        Parameters = BattleBook.Parameters(),
    };

    public void Start()
    {
        // Ignored until the battle state has been announced, so a start sent too early doesn't
        // skip the look around.
        if (state == TrainingBattleFieldState.Battle)
        {
            isSuspended = false;
        }
    }

    /// <summary>
    /// Ends the wait or the fight at the next check. Once the outcome has been decided it changes
    /// nothing.
    /// </summary>
    public void Retire() => isRetired = true;

    protected override IEnumerable Script()
    {
        yield return Ask(new((int)BattleStart, 0));
        yield return Announce(TrainingBattleFieldState.Battle);
        yield return AwaitStart();
        yield return Fight();

        // Retiring counts as a loss even if the last enemy is down. Enemies felled as the time
        // runs out still make a win.
        var isWon = !isRetired && Simulation.IsDown(BattleFieldSide.B);
        // Storing begins here and goes on while the ending plays; the script waits for it only
        // further down.
        var settled = settle(isWon);
        if (isWon)
        {
            yield return Announce(TrainingBattleFieldState.BattleEnding);
            yield return Ask(new((int)BattleAfter, 0));
            yield return Ask(new((int)Winning, 0));
        }
        else
        {
            // With both the time gone and the party down, the time is given as the reason. The
            // last case is left for a party that fell in time.
            var reason = isRetired ? BattleLeaveReason.Retire : Simulation.TimeLeft == 0 ? BattleLeaveReason.BattleTimedOut : BattleLeaveReason.ContinueTimedOut;
            yield return Ask(new((int)Losing, (int)reason));
        }

        // The task has to be finished before Result is read, which would otherwise block. The
        // final question then carries the result.
        yield return settled;
        result = settled.Result;
        yield return Ask(new((int)(isWon ? Won : Lost), 0));
    }

    protected override void Brief(Seat seat)
    {
        // Before the first announcement there is no state to pass on. Afterwards a seat briefed
        // late learns the current one.
        if (state != TrainingBattleFieldState.Created)
        {
            seat.Send(TrainingBattleFieldStreams.OnFieldStateChanged, state);
        }
    }

    protected override void SendQuestion(Seat seat, Question question) => seat.Send(
        TrainingBattleFieldStreams.OnWaitingForClientSync,
        new TrainingBattleSyncRequest { SyncType = (TrainingBattleSyncType)question.Type, SyncId = question.Id, ResultResponse = result! });

    protected override void SendFrame(Report report)
    {
        // The client's clock stands still for as long as the player hasn't started.
        report.Frame!.Field.IsGlobalTimerRunning = !isSuspended;
        Tell(TrainingBattleFieldStreams.OnBattleFrameProcessed, new TrainingBattleFrameResponse { BattleFrameResponse = report.Frame, Enemies = report.Enemies, IsSuspend = isSuspended });
    }

    /// <summary>Skills can be reserved and targets chosen meanwhile.</summary>
    private IEnumerable AwaitStart()
    {
        // Puts every member into the first frame, as reports are otherwise taken step by step.
        Simulation.ReportEverybody();
        while (isSuspended && !isRetired)
        {
            Publish(Simulation.TakeReport(isRunning: false));
            yield return null;
        }

        // Retiring leaves the loop as well, so the flag is cleared here for both ways out.
        isSuspended = false;
    }

    private IEnumerable Fight()
    {
        // The wave begins only after the wait, and everybody is reported again for the first
        // running frame.
        Simulation.BeginWave();
        Simulation.ReportEverybody();
        // Checked between plays. Any one of the four ends the fight, and Script works out
        // afterwards which it was.
        while (!isRetired && Simulation.TimeLeft > 0 && !Simulation.IsDown(BattleFieldSide.A) && !Simulation.IsDown(BattleFieldSide.B))
        {
            yield return Play((int)SpecialSkill, Resume);
        }

        yield return EndFight((int)SpecialSkill, Resume);

        // Only a frame lifts the pause that a special skill has put on a client.
        IEnumerable Resume()
        {
            yield return Announce(TrainingBattleFieldState.Battle);
            Simulation.Report.IsFrameWanted = true;
        }
    }

    private IEnumerable Announce(TrainingBattleFieldState next)
    {
        // The state is stored and told as soon as this is called; only the gap after it is left to
        // the script. Snapshot and Brief thus agree with what clients last heard.
        Tell(TrainingBattleFieldStreams.OnFieldStateChanged, state = next);
        return Wait(Gap);
    }
}
