/*
 * Runs a timed colosseum fight of one team against computer enemies, as a script that the base
 * field advances step by step. The script alternates between announcing a state and asking clients
 * to confirm what they have played, then takes the winning or the losing end. Announce sets the
 * shared state, which Snapshot, Brief and IsFighting read.
 */
using System.Collections;
using Solvane.Share.HubRequests.Battle.Colosseum.EnemyBattle;
using Solvane.Share.HubResponses.Battle.Colosseum.EnemyBattle;
using Solvane.Shared.HubResponses.Battle.Colosseum.EnemyBattle;
using static Solvane.Share.Enums.ColosseumEnemyBattleSyncType;

namespace Solvane.Server.Battles;

/// <summary>A player's four against the enemies who guard a rank. Nothing is won or lost by it.</summary>
internal sealed class PromotionField : ColosseumField
{
    private const int EnemyPatternId = 2;

    private readonly int rank;
    private readonly Team party;

    private ColosseumEnemyBattleFieldState state;

    public PromotionField(Lineup lineup, int rank, IEnumerable<EnemySpawn> enemies, BattleBook book, int seed)
        : base(BattleFields.NewId(), book, seed)
    {
        (this.rank, party) = (rank, Enlist(lineup, BattleFieldSide.A, raises: 1));
        foreach (var spawn in enemies)
        {
            Simulation.Add(new BattleEnemy(Simulation, spawn));
        }
    }

    protected override int RaiseWait => 0;

    protected override bool IsFighting => state == ColosseumEnemyBattleFieldState.Battle;

    public ColosseumEnemyBattleJoinResponse Snapshot(DateTime now)
    {
        // Needs a seat on the party. ToRecords gives the owner's uid to the steered figure alone
        // and 0 to the other three, which is how Player and CpuPlayers are told apart below.
        var records = party.ToRecords();
        Dictionary<int, int> raises = new() { [party.Seat!.Player.Id] = party.RaisesLeft };
        return new()
        {
            Field = new()
            {
                State = state,
                CreateTime = now.AddMilliseconds(-Now),
                RamainTimeLimitSeconds = Simulation.TimeLeft / 1000,
                BattleMessageMasterResponses = Simulation.Book.Messages(),
                EnemyMessageConditionMasterResponses = Simulation.Book.MessageConditions(),
                RemainResurrectionCountById = raises,
            },
            Player = records.First(static record => record.Uid != 0),
            CpuPlayers = Array.FindAll(records, static record => record.Uid == 0),
            RankInfo = new()
            {
                Rank = rank,
                BackgroundAssetId = FirstBackgroundId,
                TimeLimitSeconds = TimeLimitSeconds,
                PositionPatternId = EnemyPatternId,
                Enemies = [.. Simulation.Enemies.Select(static enemy => enemy.ToRecord())],
            },
            Parameters = BattleBook.Parameters(),
            RemainResurrectionCountById = raises,
        };
    }

    protected override IEnumerable Script()
    {
        yield return Announce(ColosseumEnemyBattleFieldState.WaitingForSync);
        yield return Ask(new((int)BattleStart, 0));
        // The announcement is passed as a function because Announce tells the clients as soon as
        // it is called, not when its result is run.
        yield return Fight(
            (int)SpecialSkill,
            () => Announce(ColosseumEnemyBattleFieldState.Battle),
            () => Simulation.TimeLeft > 0 && !Simulation.IsDown(BattleFieldSide.A) && !Simulation.IsDown(BattleFieldSide.B));

        yield return Announce(ColosseumEnemyBattleFieldState.WaitingForSync);
        // Retiring outweighs a beaten side B. Without it, B being down wins even if side A is down
        // too or the time is up.
        if (Retired is null && Simulation.IsDown(BattleFieldSide.B))
        {
            yield return Ask(new((int)BattleAfter, 0));
            yield return Announce(ColosseumEnemyBattleFieldState.Winning);
            yield return Ask(new((int)Winning, 0));
            yield return Ask(new((int)Won, 0));
            yield break;
        }

        // The order matters: retiring comes before an expired clock, and side A down with 12000 ms
        // left gives ContinueTimedOut. The reason travels as the question's id, so a client's
        // answer must carry it back to count.
        var reason = Retired is not null ? BattleLeaveReason.Retire : Simulation.TimeLeft == 0 ? BattleLeaveReason.BattleTimedOut : BattleLeaveReason.ContinueTimedOut;
        yield return Ask(new((int)Losing, (int)reason));
        yield return Ask(new((int)Lost, 0));
    }

    protected override void Brief(Seat seat)
    {
        // Seats are briefed before the script advances, so a client may be ready before anything
        // was announced. The script's first Announce then tells it the state.
        if (state != ColosseumEnemyBattleFieldState.Created)
        {
            seat.Send(ColosseumEnemyBattleFieldStreams.OnFieldStateChanged, state);
        }
    }

    protected override void SendQuestion(Seat seat, Question question) => seat.Send(
        ColosseumEnemyBattleFieldStreams.OnWaitingForClientSync,
        new ColosseumEnemyBattleSyncRequest { SyncType = (ColosseumEnemyBattleSyncType)question.Type, SyncId = question.Id });

    /// <summary>
    /// Publish calls this only when the report has a frame.
    /// </summary>
    protected override void SendFrame(Report report) =>
        Tell(ColosseumEnemyBattleFieldStreams.OnBattleFrameProcessed, new ColosseumEnemyBattleFrameResponse { BattleFrameResponse = report.Frame!, Enemies = report.Enemies });

    /// <summary>
    /// Compared at each call, so the right moves along when the person steers another figure.
    /// </summary>
    protected override bool CanBeRaised(Team team, BattlePlayer player) => player == team.Seat!.Player;

    protected override void OnRaised(Team team, BattlePlayer player) => Tell(
        ColosseumEnemyBattleFieldStreams.OnResurrectionReserved,
        new ColosseumEnemyBattleResurrectionReservedResponse { Id = player.Id, RemainResurrectionCount = team.RaisesLeft });

    private IEnumerable Announce(ColosseumEnemyBattleFieldState next)
    {
        // The state is set before the message goes out, and the returned wait of two steps keeps a
        // following question from overtaking it.
        Tell(ColosseumEnemyBattleFieldStreams.OnFieldStateChanged, state = next);
        return Wait(Gap);
    }
}
