/*
 * Runs one duel from the first sync to the stored outcome. Script is the path through it: it waits
 * for the clients, lets the base's Fight play while GoesOn agrees, has Decide name the winner,
 * hands the outcomes to settle and leads the clients through the ending. Beside it, Keep stores
 * the progress from time to time until the duel is decided, which is what a later field is
 * restored from. Announcements and switched seats gather in lists until SendFrame sends them with
 * the next frame.
 */
using System.Collections;
using Solvane.Share.HubResponses.Battle.Colosseum.PlayerBattle;
using Solvane.Share.Responses.Battle;
using Solvane.Shared.Enums;
using Solvane.Shared.HubRequests.Battle.Colosseum.PlayerBattle;
using Solvane.Shared.HubResponses.Battle.Colosseum.PlayerBattle;
using static Solvane.Shared.Enums.ColosseumPlayerBattleSyncType;

namespace Solvane.Server.Battles;

/// <summary>How a duel has ended for one of the people in it.</summary>
internal sealed record DuelOutcome(uint Uid, uint Opponent, bool IsWon, GoisuResultResponse[] Goisu, bool IsFought);

/// <summary>Four against four. Each client sees its own side on the right.</summary>
internal sealed class DuelField : ColosseumField
{
    private const int Raises = 3;
    private const int SwitchSeconds = 3;
    private const int RightPatternId = 1;
    private const int LeftPatternId = 60;
    /// <summary>
    /// This and the other thresholds of the clock are milliseconds that are left, not milliseconds
    /// that have passed.
    /// </summary>
    private const int DamageUpAt = 60_000;
    /// <summary>
    /// In ten-thousandths: 15,000 is sent to clients as a rate of 1.5.
    /// </summary>
    private const int RaisedDamageRate = 15_000;
    private const int LastCallAt = 30_000;
    private const int ExtraMilliseconds = 30_000;

    /// <summary>Clients drop what is announced after their clock has run out.</summary>
    private const int ExtendAt = 1000;

    private const int KeepMilliseconds = 5000;

    private readonly Func<DuelProgress, Task> keep;
    private readonly Func<DuelOutcome[], Task> settle;
    private readonly List<IBattleFrontEffectResponse> announcements = [];
    private readonly List<Seat> switched = [];

    private ColosseumPlayerBattleFieldState state;
    /// <summary>
    /// Stays null when one side simply falls; Decide fills it in after a retirement or when the
    /// score has to decide.
    /// </summary>
    private ColosseumPlayerBattleIrregularResultResponse? irregular;
    /// <summary>
    /// False only for a new duel that somebody retired from before the fight began. It goes into
    /// each outcome.
    /// </summary>
    private bool isFought;
    private bool isDecided;
    private bool isExtended;
    private bool isTakenUp;
    private bool hasCalledLast;

    /// <param name="duel">Goes on from its progress, if it has any.</param>
    /// <param name="one">The host's side.</param>
    /// <param name="other">Its opponent, who wins what is level in all.</param>
    /// <param name="book">The rules.</param>
    /// <param name="seed">Of the fight's luck.</param>
    /// <param name="keep">Stores how far it has come, every few seconds.</param>
    /// <param name="settle">Stores the outcome. It is called once.</param>
    public DuelField(Duel duel, Lineup one, Lineup other, BattleBook book, int seed, Func<DuelProgress, Task> keep, Func<DuelOutcome[], Task> settle)
        : base(duel.Id, book, seed)
    {
        (Type, this.keep, this.settle) = (duel.Type, keep, settle);
        // The order counts: the host is Teams[0] and the opponent Teams[1]. The stored sides
        // follow the same order, and a level score goes to Teams[1].
        Enlist(one, BattleFieldSide.A, Raises);
        Enlist(other, BattleFieldSide.B, Raises);
        // Restoring needs the teams to be enlisted already, since each stored side is paired with
        // the team at the same place.
        if (duel.Progress is { } progress)
        {
            (isTakenUp, isExtended, Simulation.TimeLeft) = (true, progress.IsExtended, progress.TimeLeft);
            Teams.Zip(progress.Sides).ToList().ForEach(static side => side.First.Restore(side.Second));
        }
    }

    public ColosseumPlayerBattleFieldType Type { get; }

    /// <summary>Whether there is still a fight to come back to.</summary>
    public bool IsOpen => !isDecided && !IsClosed && Retired is null;

    /// <summary>
    /// The computer raises after the full 5000 milliseconds, but a client's request has a leeway of
    /// 1000 and so counts from 4000 on.
    /// </summary>
    protected override int RaiseWait => 5000;

    /// <summary>
    /// The state alone isn't enough: it is still Battle for a while after Decide, and nobody may be
    /// raised or switched then.
    /// </summary>
    protected override bool IsFighting => state == ColosseumPlayerBattleFieldState.Battle && !isDecided;

    public Team OpponentOf(Team team) => Teams.First(other => other != team);

    /// <summary>
    /// Everything is told from the seat's own point of view, so both people find themselves under
    /// "my party". The remaining time is cut to whole seconds: 1999 milliseconds become 1.
    /// </summary>
    public ColosseumPlayerBattleJoinResponse Snapshot(Seat seat)
    {
        var own = TeamOf(seat);
        var other = OpponentOf(own);
        return new()
        {
            State = state,
            OpponentName = other.Lineup.Name,
            MyPartyMembers = own.ToRecords(),
            EnemyPartyMembers = other.ToRecords(),
            TimeLimitSeconds = TimeLimitSeconds,
            RemainTimeLimitSeconds = Simulation.TimeLeft / 1000,
            BackgroundAssetId = Type.IsRankingBattle() ? FirstBackgroundId : FirstBackgroundId + 1,
            RightSidePositionPatternId = RightPatternId,
            LeftSidePositionPatternId = LeftPatternId,
            Parameters = BattleBook.Parameters(),
            PlayerBattleType = Type,
            ResurrectionTimeoutSeconds = RaiseWait / 1000,
            MyPartyParameters = [.. own.ToMemberRecords(RaiseWait)],
            MySideParameter = own.ToSideRecord(),
            EnemySideParameter = other.ToSideRecord(),
            EnableGoisu = Type != ColosseumPlayerBattleFieldType.FriendBattle,
        };
    }

    /// <summary>The seconds until the person steers the other figure. None if they won't.</summary>
    public int? Switch(Seat seat, int memberId)
    {
        var team = TeamOf(seat);
        // A second request is refused while one is pending, as is one for a figure that isn't in
        // the team or is steered already.
        if (!IsFighting || team.IsSwitching || team.Find(memberId) is not { } next || next == seat.Player)
        {
            return null;
        }

        team.IsSwitching = true;
        // The change happens in simulated time, three seconds on. The new figure takes over the
        // auto setting that the former one has at that moment, not at the request.
        Simulation.Later(SwitchSeconds * 1000, () =>
        {
            var former = seat.Player;
            (former.OperatorUid, next.OperatorUid, next.IsManuallyAuto) = (null, seat.Uid, former.IsManuallyAuto);
            (seat.Player, team.IsSwitching) = (next, false);
            // The client gets the new figure's panel with the next frame.
            switched.Add(seat);
        });
        return SwitchSeconds;
    }

    /// <summary>The person has gone into another duel. This one is lost, and waits for them no longer.</summary>
    public void Forfeit(uint uid)
    {
        // Once the duel is decided, leaving changes nothing about its outcome.
        if (IsOpen && SeatOf(uid) is { } seat)
        {
            // Retire ends the fight loop and makes this side the loser. Clearing the question as
            // well keeps the script from waiting for an answer that won't come.
            Retire(seat);
            (seat.Presence, seat.Question) = (Presence.Away, null);
        }
    }

    protected override IEnumerable Script()
    {
        yield return Announce(ColosseumPlayerBattleFieldState.WaitingForSync);
        // A duel that is taken up goes straight back into the fight, and one that is already given
        // up needs no start.
        if (!isTakenUp && Retired is null)
        {
            yield return Ask(new((int)BattleStart, 0));
        }

        // Read after the start question, so that a retirement while people were still loading
        // counts as not fought.
        isFought = isTakenUp || Retired is null;
        Meanwhile(Keep());
        yield return Fight((int)SpecialSkill, () => Announce(ColosseumPlayerBattleFieldState.Battle), GoesOn);

        // Has to come before settling: it sets isDecided, which ends Keep and closes the field to
        // raising and switching.
        var winner = Decide();
        // Only people have outcomes to store. Storing begins here, but its task is yielded only
        // before the last question, so the ending can be shown in the meantime.
        var settled = settle([.. Teams.Where(static team => team.Lineup.IsPerson).Select(team => OutcomeOf(team, team == winner))]);
        yield return Announce(ColosseumPlayerBattleFieldState.WaitingForSync);
        yield return Ask(new((int)BattleAfter, 0));
        yield return Announce(ColosseumPlayerBattleFieldState.BattleEnding);
        yield return Ask(new((int)Ending, winner.Lineup.Uid));
        yield return settled;
        yield return Ask(new((int)End, 0));
    }

    protected override void Brief(Seat seat)
    {
        if (state != ColosseumPlayerBattleFieldState.Created)
        {
            seat.Send(ColosseumPlayerBattleFieldStreams.OnFieldStateChanged, state);
        }
    }

    /// <summary>
    /// The id carries the winner's uid with the Ending question and is 0 with the others. The
    /// irregular result is null until Decide has set one.
    /// </summary>
    protected override void SendQuestion(Seat seat, Question question) => seat.Send(
        ColosseumPlayerBattleFieldStreams.OnWaitingForClientSync,
        new ColosseumPlayerBattleSyncRequest { SyncType = (ColosseumPlayerBattleSyncType)question.Type, SyncId = question.Id, IrregularResult = irregular! });

    protected override void Publish(Report report)
    {
        // A death counts for the other side whatever caused it, and one who is raised and falls
        // again counts again. This precedes the base call, so that what it sends has the new
        // counts.
        foreach (var (victim, _) in report.Deaths)
        {
            Teams.First(team => team.Side != victim.Side).Kills++;
        }

        base.Publish(report);
    }

    protected override void SendFrame(Report report)
    {
        // Both lists are copied into the frame before they are cleared, so nothing is sent twice.
        var frame = report.Frame!;
        (frame.FrontEffects, frame.DisplayParameters) = ([.. announcements], [.. switched.Select(static seat => seat.Player.ToPanel(seat.Uid))]);
        announcements.Clear();
        switched.Clear();
        Tell(ColosseumPlayerBattleFieldStreams.OnBattleFrameProcessed, new ColosseumPlayerBattleFrameResponse
        {
            BattleFrameResponse = frame,
            ColosseumPlayerParameters = [.. Teams.SelectMany(team => team.ToMemberRecords(RaiseWait))],
            ColosseumPlayerSideParameters = [.. Teams.Select(static team => team.ToSideRecord())],
        });
    }

    /// <summary>
    /// Only the person of the raised figure's team is told. RaisesLeft has already been lowered:
    /// the first raise of three reports 2.
    /// </summary>
    protected override void OnRaised(Team team, BattlePlayer player) => team.Seat?.Send(
        ColosseumPlayerBattleFieldStreams.OnResurrectionReserved,
        new ColosseumPlayerBattleResurrectionReservedResponse { Id = player.Id, RemainResurrectionCount = team.RaisesLeft });

    private IEnumerable Keep()
    {
        // If the server stops, what is lost is roughly the play since the last store, about five
        // seconds.
        while (!isDecided)
        {
            yield return keep(new(Simulation.TimeLeft, isExtended, [.. Teams.Select(static team => team.Progress)]));
            yield return Wait(KeepMilliseconds);
        }
    }

    private bool GoesOn()
    {
        var left = Simulation.TimeLeft;
        // At most one branch runs per step, the earliest threshold first. A duel taken up with 20
        // seconds left raises the damage in one step and makes the last call in the next. The rate
        // isn't part of the progress, so comparing with the simulation's own rate sets it again
        // after a restore.
        if (left <= DamageUpAt && Simulation.DamageRate != RaisedDamageRate)
        {
            Simulation.DamageRate = RaisedDamageRate;
            Proclaim(new DamageUpFrontEffectResponse { DamageUpRate = RaisedDamageRate / 10_000f });
        }
        else if (left <= LastCallAt && !hasCalledLast)
        {
            hasCalledLast = true;
            Proclaim(new RemainTimeFrontEffectResponse { RemainTimeSeconds = LastCallAt / 1000 });
        }
        else if (left <= ExtendAt && !isExtended && Teams[0].Kills == Teams[1].Kills)
        {
            (isExtended, Simulation.TimeLeft) = (true, left + ExtraMilliseconds);
            Proclaim(new ExtraTimeFrontEffectResponse { ExtraTimeSeconds = ExtraMilliseconds / 1000 });
        }

        // The clock is read anew because the extension may just have moved it: with 900
        // milliseconds left and level kills, it now stands at 30,900. This happens once per duel,
        // as isExtended is stored too.
        return Simulation.TimeLeft > 0 && !Teams.Exists(team => Simulation.IsDown(team.Side));
    }

    private void Proclaim(IBattleFrontEffectResponse announcement)
    {
        announcements.Add(announcement);
        Simulation.Report.IsFrameWanted = true;
    }

    private Team Decide()
    {
        isDecided = true;
        // A retirement goes before everything else, even if the other side has fallen.
        if (Retired is { } retired)
        {
            irregular = new() { RetireUid = retired.Lineup.Uid, TimeoutResultByUid = [] };
            return OpponentOf(retired);
        }

        // Matches just when one side stands. If both have fallen, or both still stand when time is
        // up, the score decides.
        if (Teams.FindAll(team => !Simulation.IsDown(team.Side)) is [var survivor])
        {
            return survivor;
        }

        // A comparison of 0 gives the duel to Teams[1], the host's opponent.
        var winner = Teams[0].Score.CompareTo(Teams[1].Score) > 0 ? Teams[0] : Teams[1];
        irregular = new()
        {
            TimeoutResultByUid = Teams.ToDictionary(static team => team.Lineup.Uid, team => new ColosseumPlayerBattleSideTimeoutResultResponse
            {
                Uid = team.Lineup.Uid,
                KillCount = team.Kills,
                AliveMemberCount = team.Score.Standing,
                TotalHp = team.Score.Hp,
                IsWin = team == winner,
            }),
        };
        return winner;
    }

    private DuelOutcome OutcomeOf(Team team, bool isWon) =>
        new(team.Lineup.Uid, OpponentOf(team).Lineup.Uid, isWon, [.. team.Players.SelectMany(static player => player.Tally.Goisu)], isFought);

    /// <summary>
    /// No iterator: the state changes and clients are told as soon as this is called, and only the
    /// pause is left to whoever yields the result.
    /// </summary>
    private IEnumerable Announce(ColosseumPlayerBattleFieldState next)
    {
        Tell(ColosseumPlayerBattleFieldStreams.OnFieldStateChanged, state = next);
        return Wait(Gap);
    }
}
