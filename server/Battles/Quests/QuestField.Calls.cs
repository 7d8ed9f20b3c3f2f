/*
 * Answers the requests that people in a quest battle can make: a full picture of the field,
 * continuing after a fall, a longer or shorter wait for the start, emotes, pauses and speed. The
 * methods here mostly check who asks and which state the battle is in, then change a field and
 * tell the clients. The waiting itself happens in the battle's script, whose loops read
 * startWaitLeft, isSuspendReserved and suspension at each pass. Potion counts come in with
 * Snapshot and Continue, and later checks rely on the last count given.
 */
using Solvane.Share.HubRequests.Battle.Common;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.HubResponses.Objects;

namespace Solvane.Server.Battles;

// What people can ask of the field.
internal sealed partial class QuestField
{
    private const int ExtendedWaitMilliseconds = 30_000;
    private const int BossMusicHpRate = 5000;

    /// <summary>With what share the others stand up, in basis points, when a potion finds nobody standing.</summary>
    private const int HelpersHpRate = 5000;

    /// <summary>How many potions each person had when last counted.</summary>
    private readonly Dictionary<Seat, int> potions = [];
    /// <summary>
    /// Goes to On when the script starts a pause, to Timeout when that pause has run too long or
    /// the host is away, and to Off through EndSuspension.
    /// </summary>
    private BattleSuspendTimerStatus suspension;
    /// <summary>
    /// A wish that Fight looks at between plays. Suspend clears it once the pause begins, and the
    /// host can take it back until then.
    /// </summary>
    private bool isSuspendReserved;
    private bool isWaitExtended;

    /// <summary>None for one who has left.</summary>
    public Entrant? EntrantOf(Seat seat) => entrants.GetValueOrDefault(seat.Player);

    /// <summary>
    /// The caller's player is added even if the simulation no longer has them, and anyone else on
    /// the same position is left out, so a client gets one figure per position for itself. The wait
    /// for the start is cut at zero because its counter may run below that while newcomers are
    /// greeted.
    /// </summary>
    public QuestJoinResponse Snapshot(Seat seat, int potionCount, TipsResponse? tip, DateTime now)
    {
        potions[seat] = potionCount;

        // A client that comes back to somebody who lies there offers the whole time to continue.
        downSince.Remove(seat);
        var players = Simulation.Players.Append(seat.Player).Distinct().Where(player => player == seat.Player || player.Position != seat.Player.Position);
        return new()
        {
            Field = new()
            {
                BattleFieldId = Id,
                State = state,
                CreateTime = now.AddMilliseconds(-Now),
                WaitingStartMilliseconds = Math.Max(0, startWaitLeft),
                WaitingForStartExtended = isWaitExtended,
                CurrentWaveNumber = stage.WaveId,
                HostPlayerId = battle.HostUid,
                RamainTimeLimitSeconds = Simulation.TimeLeft / 1000,
                AcquiredDrops =
                [
                    .. battle.Defeats.SelectMany(static defeat => defeat.Drops)
                        .Select(static drop => new SolvaneObjectSimpleResponse { ObjectCategory = drop.Category, ObjectId = drop.Id, Num = drop.Count }),
                ],
                BattleMessageMasterResponses = Simulation.Book.Messages(),
                EnemyMessageConditionMasterResponses = Simulation.Book.MessageConditions(),
                IsReserveSuspendTimer = isSuspendReserved,
                SuspendTimerStatus = suspension,
                BgmChangeBossHpRate = BossMusicHpRate,
                BattleSpeedType = Simulation.Speed,
            },
            Players = [.. players.OrderBy(static player => player.Position).Select(static player => player.ToRecord())],
            Quest = stage.ToRecord(),
            Parameters = BattleBook.Parameters(),
            QuestParameters = new() { ContinueWaitSeconds = ContinueWaitSeconds },
            UserData = new()
            {
                LeftContinueCount = ContinuesLeft(seat),
                LeftContinueItemCount = potionCount,
                QuestBattleRole = IsHost(seat) ? QuestBattleRole.Master : QuestBattleRole.Member,
                IsUnlimited = Quest.HasUnlimitedContinues,
                IsImpossible = Quest.Terms.MaxContinueCount == 0,
                IsInitializeChargeTime = Simulation.Now == 0 && !arrivals.Contains(seat.Player),
                TipsResponse = tip!,
            },
            PlayerPositionPatternId = Quest.Terms.PlayerPositionPatternId,
        };
    }

    /// <summary>Whether a person is still to be greeted, and doesn't count as joined before.</summary>
    public bool IsArriving(Seat seat) => arrivals.Contains(seat.Player);

    /// <summary>
    /// TimeLimit goes out in milliseconds here, whereas Snapshot divides the same TimeLeft by 1000.
    /// </summary>
    public QuestBattleOnJoinStatusResponse JoinStatus(Seat seat) => new()
    {
        TimeLimit = Simulation.TimeLeft,
        ReserveMemberSkillIds = [.. seat.Player.Queue],
        PlayerBattleMemberParameterResponses = [.. Simulation.Players.Select(static player => player.ToParameters())],
        GoisuPoint = seat.Player.Tally.Goisu.Sum(static goisu => goisu.Point),
    };

    /// <param name="seat">Who pays.</param>
    /// <param name="memberId">Who is to stand up.</param>
    /// <param name="potionCount">How many the payer has.</param>
    /// <param name="pay">Takes one of them.</param>
    public void Continue(Seat seat, int memberId, int potionCount, Action pay)
    {
        // Must come before the check below, as CanContinue reads the count from here.
        potions[seat] = potionCount;
        // The payer has to be down themselves, but the one who is raised may be another member who
        // is down. Any condition that fails leaves null, and the request is refused without a
        // payment.
        var fallen = state == QuestBattleFieldState.Battle && !IsWon && CanContinue(seat) && Simulation.Find(memberId) is BattlePlayer { IsDown: true } player ? player : null;
        if (fallen is not null)
        {
            // Runs before the counts change, so if it throws, no continue is used up and nobody is
            // raised.
            pay();
            potions[seat]--;
            entrants[seat.Player].Continues++;

            // Whoever stood up alone would only fall again.
            var helpers = Simulation.IsDown(BattleFieldSide.A) ? Simulation.Players.Where(player => player != fallen).ToArray() : [];
            // Full health, in basis points. The helpers had to be picked before this, because once
            // this player stands the side no longer counts as down and nobody else would be
            // raised.
            fallen.Revive(10_000);
            Array.ForEach(helpers, static helper => helper.Revive(HelpersHpRate));
            // Restarts the payer's own time to continue, which matters when they raised somebody
            // else and still lie there.
            downSince.Remove(seat);
        }

        // Goes out after a refusal too, with the current counts, so that the client can correct
        // what it shows.
        seat.Send(ContinueStreams.OnContinue, new ContinueResponse
        {
            MemberId = memberId,
            Uid = seat.Uid,
            IsSuccess = fallen is not null,
            ContinueType = QuestBattleContinueType.ContinueItem,
            LeftContinueCount = ContinuesLeft(seat),
            LeftContinueItemCount = potions[seat],
        });
    }

    /// <summary>
    /// Works once per battle, for the host. It sets the time left rather than adding to it: with
    /// 4,000 ms left, the wait becomes 30,000 ms, not 34,000.
    /// </summary>
    public void ExtendWait(Seat seat)
    {
        if (IsHost(seat) && state == QuestBattleFieldState.WaitingForStart && !isWaitExtended)
        {
            (isWaitExtended, startWaitLeft) = (true, ExtendedWaitMilliseconds);
            Tell(WaitingForStartStreams.OnWaitForStartExtended, startWaitLeft);
        }
    }

    public void StartNow(Seat seat)
    {
        if (IsHost(seat) && state == QuestBattleFieldState.WaitingForStart)
        {
            // The loop in Gather sees this at its next check, but still finishes greeting or
            // seeing off whoever is pending before it ends.
            startWaitLeft = 0;
        }
    }

    /// <summary>
    /// Also used by ChangeParty to let a resident wave, which can happen in the middle of a fight.
    /// </summary>
    public void Emote(BattlePlayer player, int emotionId) => Tell(WaitingForStartStreams.OnEmote, new EmoteResponse { MemberId = player.Id, EmotionId = emotionId });

    /// <summary>Tells whether a pause is reserved now.</summary>
    public bool ReserveSuspension(Seat seat, bool isReserved) => isSuspendReserved = IsHost(seat) && !suspension.IsSuspend() ? isReserved : isSuspendReserved;

    /// <summary>When a pause has lasted too long, anybody may end it.</summary>
    public void EndSuspension(Seat seat)
    {
        if (suspension == BattleSuspendTimerStatus.Timeout || (suspension == BattleSuspendTimerStatus.On && IsHost(seat)))
        {
            // Leaving the suspended status is what ends the loop in Suspend.
            SetSuspension(BattleSuspendTimerStatus.Off);
        }
    }

    public void SwitchSpeed(Seat seat)
    {
        if (!stage.Script.ForbidsSpeedUp && !seat.IsLeaving)
        {
            // The choice is kept in the battle as well, since EnterWave sets the simulation's
            // speed anew from it at each wave.
            battle.Speed = Simulation.Speed = Simulation.Speed == BattleSpeedType.x1 ? BattleSpeedType.x2 : BattleSpeedType.x1;
            Simulation.Report.IsFrameWanted = true;
            Tell(QuestBattleFieldStreams.OnBattleSpeedChanged, battle.Speed);
        }
    }

    private bool IsHost(Seat seat) => seat.Uid == battle.HostUid && !seat.IsLeaving;

    /// <summary>
    /// With 3 allowed and 1 used, 2 are left. Somebody without an entrant counts as having used
    /// int.MaxValue, which comes out as 0. Unlimited quests give a constant 1, enough for the test
    /// in CanContinue.
    /// </summary>
    private int ContinuesLeft(Seat seat) => Quest.HasUnlimitedContinues ? 1 : Math.Max(0, Quest.Terms.MaxContinueCount - (EntrantOf(seat)?.Continues ?? int.MaxValue));

    /// <summary>
    /// A seat whose potions were not counted yet has none. Judge also uses this to find out whether
    /// a fallen party has any hope left.
    /// </summary>
    private bool CanContinue(Seat seat) => !seat.IsLeaving && seat.Player.IsDown && ContinuesLeft(seat) > 0 && potions.GetValueOrDefault(seat) > 0;

    private void SetSuspension(BattleSuspendTimerStatus status) => Tell(SuspendTimerStreams.OnUpdateSuspendTimerStatus, suspension = status);
}
