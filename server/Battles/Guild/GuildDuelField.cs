/*
 * Runs the fight of two guilds on one field and turns what happens there into guild points. The
 * constructor enlists both lineups and carries over what was earned before. The script in
 * GuildFight then runs Fight, whose loop moves the simulation on, and Publish takes the resulting
 * reports to credit skills, judge kills and feats, and write totals to the GuildBoard. That board
 * is shared by the battle's fields, so points and announcements pass between them through it.
 * Results leave by HandOver when another field takes over, or by End, after which nothing more is
 * scored.
 */
using System.Collections;
using Solvane.Share.HubRequests.Battle.Guild;
using Solvane.Share.HubResponses.Battle.Guild;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Battle;

namespace Solvane.Server.Battles;

/// <summary>Who stands for a guild at one place, from position 0 on. Companions have no place of their own.</summary>
internal sealed record GuildLineup(GuildSide Guild, (Loadout Loadout, GuildPlace? Place)[] Members);

/// <summary>One of the fields on which two guilds meet. Each client sees its own guild on the right.</summary>
internal sealed class GuildDuelField : GuildFight
{
    private const int LeftPatternId = 60;
    /// <summary>
    /// Only told to the clients. SituationOf passes 0 in its place when the server judges for
    /// itself.
    /// </summary>
    private const int SituationThreshold = 500;
    /// <summary>
    /// Rates are parts of this: 15,000 / 10,000 makes the climax's blows 1.5 times as hard.
    /// </summary>
    private const int Whole = 10_000;

    /// <summary>
    /// Milliseconds left on the clock, not passed. Clients get it in minutes by whole division,
    /// 120,000 / 60,000 = 2, so it should stay a multiple of 60,000, as should ClimaxAt.
    /// </summary>
    private const int BoostAt = 120_000;
    private const int BoostRate = 2000;
    private const int ClimaxAt = 60_000;
    private const int ClimaxTp = 300;
    private const int ClimaxDamageRate = 15_000;
    private const int Streak = 2;

    private static readonly BattleFieldSide[] sides = [BattleFieldSide.A, BattleFieldSide.B];

    private readonly GuildFixture battle;
    private readonly GuildBattleFieldType type;
    private readonly GuildBoard board;
    private readonly Func<Task> end;
    private readonly List<Combatant> combatants = [];
    /// <summary>
    /// Sides whose complete fall has been rewarded. PraiseKill takes a side out again at a later
    /// death that leaves somebody standing.
    /// </summary>
    private readonly HashSet<BattleFieldSide> beaten = [];
    private readonly HashSet<BattleFieldSide> rampant = [];
    private BattleFieldSide underdog;
    /// <summary>
    /// A position in the board's common list, so announcements to either guild count, also those
    /// that were sent to nobody here.
    /// </summary>
    private int heardNews;
    private bool isBoosted;
    private bool isClimax;

    /// <param name="battle">The battle of which this is a part.</param>
    /// <param name="type">Which part.</param>
    /// <param name="board">The whole battle's points.</param>
    /// <param name="lineups">In the order of the battle's sides.</param>
    /// <param name="book">The rules.</param>
    /// <param name="seed">Of the fight's luck.</param>
    /// <param name="now">By the same clock as the battle's times.</param>
    /// <param name="end">Has the battle decided when its time is up.</param>
    public GuildDuelField(GuildFixture battle, GuildBattleFieldType type, GuildBoard board, GuildLineup[] lineups, BattleBook book, int seed, DateTime now, Func<Task> end)
        : base(book, seed, (int)(battle.Start - now).TotalMilliseconds, (int)(battle.End - battle.Start).TotalMilliseconds)
    {
        (this.battle, this.type, this.board, this.end) = (battle, type, board, end);
        foreach (var (index, lineup) in lineups.Index())
        {
            foreach (var (position, (loadout, place)) in lineup.Members.Index())
            {
                // A member goes on from the deed kept by an earlier field, or else from the share
                // of the forecast that fits the time passed. A companion has no place to look up
                // and starts from nothing.
                var headStart = place is null ? null : board.DeedOf(place, Progress);
                combatants.Add(new(Enlist(loadout, index == 0 ? BattleFieldSide.A : BattleFieldSide.B, position), lineup.Guild.GuildId, place, headStart));
            }
        }

        // What was announced before this field opened is skipped, or the first report would send
        // all of it again.
        heardNews = board.NewsAfter(0).Length;
        // Has to be read before UpdateBoard, which overwrites this field's entry with the sum of
        // the new combatants' points.
        var points = PointsOfAll();
        UpdateBoard();

        // Companions begin without points, and the guild keeps those that they had before.
        foreach (var (side, lost) in battle.Sides.Zip(points.Zip(PointsOfAll(), static (before, now) => before - now)))
        {
            // If the board showed 9000 and the members bring 7000, UpdateBoard has just set 7000,
            // and the gift of 2000 brings the total back to 9000. Gifts are stored apart, so later
            // updates don't wipe them out.
            board.Give(side.GuildId, type, lost);
        }

        long[] PointsOfAll() => Array.ConvertAll(battle.Sides, side => board.PointsOf(side.GuildId, Progress)[type]);
    }

    protected override int SpecialSkillSync => (int)GuildBattleSyncType.SpecialSkill;

    /// <summary>
    /// Counts on from the first room by the field's number, so the rooms must follow
    /// GuildBattleFieldAll in the same order as the field types.
    /// </summary>
    private ChatRoomIdType Room => ChatRoomIdType.GuildBattleFieldAll + (int)type;

    /// <summary>What the members have done. Companions aren't counted.</summary>
    public GuildDeed[] Deeds() => [.. combatants.Where(static combatant => combatant.Place is not null).Select(static combatant => combatant.Deed)];

    /// <summary>Leaves everybody's points to the field that takes this one's place.</summary>
    public void HandOver() => board.Keep(Deeds());

    /// <summary>Nothing that happens from now on counts.</summary>
    public GuildDeed[] End()
    {
        // Ends the loop in PlayWhile and keeps Publish from scoring, so the deeds returned here
        // stay in step with the board.
        IsCalledOff = true;
        return Deeds();
    }

    public GuildBattleJoinResponse Snapshot(Seat seat)
    {
        var own = SideOf(seat);
        var parameters = BattleBook.Parameters();
        parameters.AvailableNumberAssetIds = BattleNumbers.WithPoints();
        return new()
        {
            Field = new()
            {
                MatchId = battle.MatchId,
                RivalId = battle.RivalId,
                FieldType = type,
                State = StateOf(State),
                StartTimeLimitMilliseconds = WaitingTime,
                RamainTimeLimitMilliseconds = TimeLeft,
                Segment = battle.BattleNo == 1 ? GuildBattleSegment.First : GuildBattleSegment.Last,
                BattleFieldId = Id,
                IsInitializeChargeTime = WaitingTime > 0,
                BattleNo = battle.BattleNo,
            },
            MyGuildResponse = ToRecord(own),
            EnemyGuildResponse = ToRecord(RivalOf(own)),
            Parameters = parameters,
            GuildBattleParameters = new() { RightSidePositionPatternId = RightPatternId, LeftSidePositionPatternId = LeftPatternId, SituationStateThreshold = SituationThreshold },
        };
    }

    /// <summary>
    /// Fighters whom nobody operates still show as connected if they are residents, which Enlist
    /// makes of those who are no persons but have a Uid above 0.
    /// </summary>
    public GuildBattleOnJoinStatusResponse JoinStatus(Seat seat) => new()
    {
        TimeLimit = TimeLeft,
        WaitingTime = WaitingTime,
        ReserveMemberSkillIds = [.. seat.Player.Queue],
        IsConnectById = [],
        DetailStatusById = Simulation.Players.ToDictionary(static player => player.Id, static player => new GuildBattleOnJoinStatusDetailResponse
        {
            IsConnected = player.IsOperated || player.IsResident,
            IsAuto = player.IsAuto,
            IsFriendMemberResurrect = player.CanBeRaisedByFriends,
            ParameterResponse = player.ToParameters(),
        }),
    };

    protected override IEnumerable Fight()
    {
        yield return PlayWhile(() =>
        {
            // Checked before each step against flags of this field alone. A field that opens with
            // 50,000 ms left therefore gets the boost and the climax at its first check, in this
            // order.
            if (TimeLeft <= BoostAt && !isBoosted)
            {
                Boost();
            }

            if (TimeLeft <= ClimaxAt && !isClimax)
            {
                BeginClimax();
            }

            // The mode sets no end of its own: only the clock or IsCalledOff stops the loop.
            return true;
        });
        // Comes after the last step and before Script announces Phase.Finishing.
        yield return end();
    }

    protected override void SendState(Seat seat) => seat.Send(GuildBattleFieldStreams.OnFieldStateChanged, StateOf(State));

    protected override void SendQuestion(Seat seat, Question question) => seat.Send(
        GuildBattleFieldStreams.OnWaitingForClientSync, new GuildBattleSyncRequest { SyncType = (GuildBattleSyncType)question.Type, SyncId = question.Id });

    /// <summary>
    /// The order matters: kills are judged and the board is updated before PraiseFeats, which reads
    /// the board to see whether a lead has changed. Announcements made on the way are then sent in
    /// the same call.
    /// </summary>
    protected override void Publish(Report report)
    {
        if (!IsCalledOff)
        {
            foreach (var combatant in combatants)
            {
                // All that a combatant has earned since the last report goes to the last skill
                // they used in this one: after skills 11 and 12, to 12. Without a skill, null
                // makes Credit move its mark on and write the points to none.
                combatant.Credit(report.Skills.FindLast(skill => skill.ExecutorId == combatant.Player.Id)?.CommandSkillId);
            }

            report.Deaths.ForEach(death => PraiseKill(death.Victim, death.Killer));
            UpdateBoard();
            PraiseFeats();
        }

        // NewsAfter returns an array made once, so raising heardNews inside the loop skips
        // nothing. This also runs when the fight is called off, so news from other fields still
        // arrives.
        foreach (var (guildId, feed) in board.NewsAfter(heardNews))
        {
            heardNews++;
            foreach (var seat in Seats.Where(seat => SideOf(seat).GuildId == guildId))
            {
                seat.Send(GuildBattleFieldStreams.OnGuildBattleFeed, feed);
            }
        }

        base.Publish(report);
    }

    /// <summary>
    /// A victim listed twice gets one entry, as ToDictionary would throw on a repeated key. Deaths
    /// without a killer cost nothing, since nobody has earned KillPoints by them.
    /// </summary>
    protected override void SendFrame(Report report) => Tell(GuildBattleFieldStreams.OnBattleFrameProcessed, new GuildBattleFrameResponse
    {
        BattleFrameResponse = report.Frame!,
        SituationsByGuildId = battle.Sides.ToDictionary(
            static side => side.GuildId, side => new GuildBattleSituationResponse { GuildId = side.GuildId, GpByField = board.PointsOf(side.GuildId, Progress) }),
        DeathPenaltyByMemberId = report.Deaths.Where(static death => death.Killer is not null).DistinctBy(static death => death.Victim)
            .ToDictionary(static death => death.Victim.Id, static _ => (long)Combatant.KillPoints),
    });

    /// <summary>
    /// WaveInterval has no counterpart among the clients' states and falls under Battle.
    /// </summary>
    private static GuildBattleFieldState StateOf(Phase phase) => phase switch
    {
        Phase.WaitingForStart => GuildBattleFieldState.WaitingForStart,
        Phase.Finishing => GuildBattleFieldState.Finishing,
        Phase.Finished => GuildBattleFieldState.Finished,
        _ => GuildBattleFieldState.Battle,
    };

    private GuildSide SideOf(Seat seat) => SideOf(seat.Player.Side);

    /// <summary>
    /// Must match the constructor, which enlists the first lineup on side A and the second on B.
    /// </summary>
    private GuildSide SideOf(BattleFieldSide side) => battle.Sides[side == BattleFieldSide.A ? 0 : 1];

    private GuildSide RivalOf(GuildSide side) => battle.Sides.First(other => other != side);

    private GuildBattleGuildResponse ToRecord(GuildSide side) => new()
    {
        GuildId = side.GuildId,
        GuildName = side.Name,
        GpByField = board.PointsOf(side.GuildId, Progress),
        Players = [.. combatants.Where(combatant => combatant.GuildId == side.GuildId).Select(static combatant => combatant.Player.ToRecord())],
    };

    /// <summary>
    /// Sets whole sums, companions included, and adds nothing to the former value, so it may be
    /// called as often as needed.
    /// </summary>
    private void UpdateBoard()
    {
        foreach (var guild in combatants.GroupBy(static combatant => combatant.GuildId))
        {
            board.Set(guild.Key, type, guild.Sum(static combatant => combatant.Points));
        }
    }

    /// <summary>For the last two minutes all support skills come more often.</summary>
    private void Boost()
    {
        isBoosted = true;
        Simulation.SupportBoost += BoostRate;
        Tell(GuildBattleFieldStreams.OnSpSkillRateBoost, new GuildBattleSpSkillRateBoostResponse { BoostMinutes = BoostAt / 60_000, BoostRate = BoostRate });
    }

    /// <summary>For the last minute everybody gets TP, and all blows are harder.</summary>
    private void BeginClimax()
    {
        isClimax = true;
        // Array.Find gives the enum's default when neither side is losing, and PraiseFeats takes
        // None for that case, so None has to remain the default.
        underdog = Array.Find(sides, side => SituationOf(SideOf(side)) == GuildBattleSituationState.Losing);
        Simulation.DamageRate = ClimaxDamageRate;
        var heals = combatants.ConvertAll(combatant =>
        {
            var player = combatant.Player;
            var before = player.Tp;
            player.Tp += ClimaxTp;
            // HealTp below is measured, not copied from ClimaxTp, so a client hears of the TP that
            // was really gained.
            player.MarkChanged();
            return new GuildBattleClimaxResponse
            {
                MemberId = player.Id,
                HealTp = player.Tp - before,
                DamageMultipleRate = (double)ClimaxDamageRate / Whole,
                SituationState = SituationOf(SideOf(player.Side)),
                RemainMinutes = ClimaxAt / 60_000,
            };
        });
        Tell(GuildBattleFieldStreams.OnClimaxHeal, heals.ToArray());
    }

    /// <summary>
    /// Judged by this field's points alone, gifts included. A guild can be losing here and lead in
    /// the whole battle.
    /// </summary>
    private GuildBattleSituationState SituationOf(GuildSide side) => GuildBattleUtil.GetGuildBattleSituationState(
        board.PointsOf(side.GuildId, Progress)[type], board.PointsOf(RivalOf(side).GuildId, Progress)[type], 0);

    /// <summary>Of those who strike down one after the other, or the strongest, and when nobody is left standing.</summary>
    private void PraiseKill(Member victim, Member? killer)
    {
        combatants.Find(combatant => combatant.Player == victim)?.Streak = 0;
        // A null killer matches no combatant, so such a death ends the victim's streak and praises
        // nobody.
        if (combatants.Find(combatant => combatant.Player == killer) is { } hero)
        {
            // The first kill passes silently, the second is praised with 2, the third with 3, and
            // so on until the hero falls. No time limit breaks the chain.
            if (++hero.Streak >= Streak)
            {
                Praise(GoisuId.ChainKill, hero, hero.Streak);
            }

            if (type == GuildBattleFieldType.Ace && victim == AceOf(victim.Side))
            {
                Praise(GoisuId.AceKiller, hero);
            }
        }

        // Rewards a complete fall once. If all four lie there and one rises and falls again alone,
        // the side is still in the set and nothing is given. Several deaths in one report also
        // count once, since the first one already finds everybody dead.
        if (Simulation.On(victim.Side).Any(static member => !member.IsDead))
        {
            beaten.Remove(victim.Side);
        }
        else if (beaten.Add(victim.Side) && board.Fields.Length > 1)
        {
            var winner = victim.Side == BattleFieldSide.A ? BattleFieldSide.B : BattleFieldSide.A;
            // The points go to the winner's other fields and not to this one, which is why a
            // battle with a single field is left out above.
            board.Encourage(SideOf(winner).GuildId, type, Combatant.KillPoints);
            Praise(GoisuId.TeamKill, winner);
            Announce(GoisuId.TeamKill, victim.Side, "", argument: 1);
        }
    }

    /// <summary>Of great blows, of modes that are used well or together, and of a lead that was won back in the last minute.</summary>
    private void PraiseFeats()
    {
        foreach (var combatant in combatants)
        {
            // NewFeats does its work only while it is enumerated, and also notes there how many
            // skills came before the mode. It has to run through for everybody at each report,
            // even if no feat is due.
            foreach (var feat in combatant.NewFeats(combatant.Player.Opponents.Max(static opponent => opponent.Status.MaxHp)))
            {
                Praise(feat, combatant);
            }
        }

        foreach (var side in sides)
        {
            // Praised when the last member of a side enters a mode, and again only after at least
            // one has left it.
            if (!Simulation.On(side).All(static member => member.IsInMode))
            {
                rampant.Remove(side);
            }
            else if (rampant.Add(side))
            {
                Praise(GoisuId.AllRampage, side);
            }
        }

        // Clearing the underdog makes this happen once at most, even if the lead changes hands
        // again. The pattern keeps the side in risen, as the field is overwritten before the
        // praise.
        if (underdog is not BattleFieldSide.None and var risen && SituationOf(SideOf(risen)) == GuildBattleSituationState.Winning)
        {
            underdog = BattleFieldSide.None;
            Praise(GoisuId.GreatComeback, risen);
        }
    }

    private void Praise(GoisuId deed, Combatant hero, int argument = 0)
    {
        hero.Player.Note(deed);
        Announce(deed, hero.Player.Side, hero.Player.Name, argument);
    }

    /// <summary>All on the field have a part in what their side has done.</summary>
    private void Praise(GoisuId deed, BattleFieldSide side)
    {
        combatants.FindAll(combatant => combatant.Player.Side == side).ForEach(combatant => combatant.Player.Note(deed));
        Announce(deed, side, SideOf(side).Name);
    }

    /// <summary>
    /// Goes through the board, so the guild's people on other fields hear it too. Row.Point is only
    /// shown in the feed: nothing is added to the guild's points here.
    /// </summary>
    private void Announce(GoisuId deed, BattleFieldSide side, string subject, int argument = 0)
    {
        var row = Simulation.Book.Goisu[deed];
        board.Announce(SideOf(side).GuildId, new() { GoisuId = deed, GoisuGrade = row.Grade, Point = row.Point, Field = Room, Args = [argument], Subject = subject });
    }

    /// <summary>
    /// The strongest member by present total power, companions left out. A side without members has
    /// no ace, and null never equals a victim.
    /// </summary>
    private BattlePlayer? AceOf(BattleFieldSide side) => combatants
        .Where(combatant => combatant.Place is not null && combatant.Player.Side == side).MaxBy(static combatant => combatant.Player.Status.TotalPower())?.Player;
}
