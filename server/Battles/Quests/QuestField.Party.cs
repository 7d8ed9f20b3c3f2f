using System.Collections;
using Solvane.Share.HubResponses.Battle;
using static Solvane.Share.Enums.QuestBattleSyncType;

namespace Solvane.Server.Battles;

// Who comes and goes. The party changes at once; clients are told at the next moment at which they can show it.
internal sealed partial class QuestField
{
    private const int GuestMilliseconds = 5000;
    private const int WavingEmotionId = 11;

    private readonly Dictionary<BattlePlayer, Entrant> entrants = [];
    private readonly Dictionary<Seat, int> downSince = [];
    private readonly List<BattlePlayer> arrivals = [];
    private readonly List<BattlePlayer> leavers = [];

    /// <summary>Everybody who has been here. A client may ask for one who has left again.</summary>
    private readonly List<BattlePlayer> figures = [];
    private bool isOpen;
    private int guestWaited;
    private int defeatsBeforeWave;

    /// <summary>How everybody stood when the wave began, or when they came during it.</summary>
    private Dictionary<Entrant, Entrant> partyBeforeWave = [];

    public bool IsWon { get; private set; }

    /// <summary>Whether nobody will ever join it again: it is won, or its people have lost it.</summary>
    public bool IsOver => IsWon || (battle.ListedAs == QuestStartType.None && !Seats.Any());

    /// <summary>Whether somebody could join now, given a place.</summary>
    public bool IsJoinable => isOpen && !IsClosed && !IsOver && battle.AllowsBreakIn && Quest.Has(BattleQuestFlags.CanDelayedJoin);

    public IEnumerable<CharacterRoleTypes> JoinableRoles =>
        JobConstants.AllRoleTypes.Where(role => PlaceFor(role) is not null).Select(static role => role.ToCharacterRoleTypes());

    /// <summary>The positions that are empty, or held by a mercenary who makes room.</summary>
    private IEnumerable<int> FreePlaces => Enumerable.Range(0, BattleQuest.Places)
        .Where(place => battle.Party.Find(entrant => entrant.Position == place) is null or { MercenaryId: not null, IsFixed: false });

    private bool IsPartyChanging => arrivals.Count + leavers.Count > 0;

    private int TimeUsed => (Quest.Terms.TimeLimit * 1000) - Simulation.TimeLeft;

    private int BossSpecialsOfWave => Simulation.Enemies.Sum(static enemy => enemy.Tally.SpecialSkills);

    /// <summary>An empty place first, then that of a mercenary of the same role. The healer goes last.</summary>
    public int? PlaceFor(RoleType role) => FreePlaces
        .Where(place => Quest.Allows(place, role))
        .OrderBy(place => battle.Party.Find(entrant => entrant.Position == place)?.Loadout.Role is not { } held ? 0 : held == role ? 1 : held == RoleType.Healer ? 3 : 2)
        .Cast<int?>()
        .FirstOrDefault();

    /// <summary>Puts a person or a resident on their position, in place of a mercenary who stands there. Only a person has a seat.</summary>
    public Seat? Admit(Entrant entrant)
    {
        if (entrants.Keys.FirstOrDefault(player => player.Position == entrant.Position) is { } mercenary)
        {
            Dismiss(mercenary);
        }

        battle.Party.Add(entrant);
        partyBeforeWave.Add(entrant, StateJson.Copy(entrant));
        var (player, seat) = Enlist(entrant);
        arrivals.Add(player);
        return seat;
    }

    public PlayerResponse? Describe(int memberId) => figures.Find(player => player.Id == memberId)?.ToRecord();

    /// <summary>Takes a person out of the fight and shows them the way to their result.</summary>
    /// <param name="seat">Who goes.</param>
    /// <param name="reason">What their screen says.</param>
    /// <param name="isForAll">Everybody goes for this reason, so nobody goes because of the host.</param>
    public void Depart(Seat seat, BattleLeaveReason reason, bool isForAll = false)
    {
        if (seat.IsLeaving || IsWon || IsClosed)
        {
            return;
        }

        var settled = ledger.SettleAsync(OutcomeFor([seat], reason));
        (seat.IsLeaving, seat.Question) = (true, null);
        Meanwhile(SeeOff(seat, reason, settled));
        if (!isForAll)
        {
            Withdraw(seat.Player);
        }
    }

    /// <summary>Takes out a person who has gone into another battle. They get nothing for this one.</summary>
    public void Abandon(uint uid)
    {
        if (Seats.FirstOrDefault(seat => seat.Uid == uid) is { } seat)
        {
            (seat.IsLeaving, seat.Question) = (true, null);
            Withdraw(seat.Player);
        }
    }

    /// <summary>Takes somebody out of the party. A host's battle goes on with another host, if it can.</summary>
    public void Withdraw(BattlePlayer player)
    {
        Dismiss(player);
        if (!arrivals.Remove(player))
        {
            leavers.Add(player);
        }

        if (player.Uid != battle.HostUid)
        {
            return;
        }

        // Those whose battle falls with its host go first, so that none of them inherits it.
        battle.HostUid = 0;
        foreach (var seat in Seats.Where(seat => !battle.HasBegun && battle.WaitsForStart || entrants[seat.Player].Fare!.StartType == QuestStartType.FromFriendJoining).ToArray())
        {
            Depart(seat, !battle.HasBegun && battle.WaitsForStart ? BattleLeaveReason.Disband : BattleLeaveReason.HostLeaveGameOver);
        }

        if (Seats.OrderBy(static seat => seat.Presence == Presence.Away).FirstOrDefault() is { } heir)
        {
            battle.HostUid = heir.Uid;
            Tell(QuestBattleFieldStreams.OnGradeUpMasterPlayer, (uint)heir.Player.Id);
        }
    }

    private (BattlePlayer Player, Seat? Seat) Enlist(Entrant entrant)
    {
        var isPerson = entrant.Fare is not null;
        var player = Simulation.Add(new BattlePlayer(Simulation, entrant.Loadout, BattleFieldSide.A, entrant.Position)
        {
            Tally = entrant.Tally,
            IsManuallyAuto = entrant.IsAuto,
            IsResident = !isPerson && entrant.Uid != 0,
            CanGrow = isPerson,
        });
        if (entrant.Vitals is var (hp, mp, tp))
        {
            player.Restore(hp, mp, tp);
        }

        entrants.Add(player, entrant);
        figures.Add(player);
        return (player, isPerson ? AddSeat(entrant.Uid, player) : null);
    }

    private void Dismiss(BattlePlayer player)
    {
        battle.Party.Remove(entrants[player]);
        entrants.Remove(player);
        Simulation.Remove(player);
    }

    private IEnumerable SeeOff(Seat seat, BattleLeaveReason reason, Task settled)
    {
        yield return AwaitAnswers(Put(new((int)Losing, (int)reason), seat));
        yield return settled;
        yield return AwaitAnswers(Put(new((int)Lost, 0), seat));
    }

    /// <param name="resume">Announces the state anew, which ends the pause that clients take for this.</param>
    private IEnumerable ChangeParty(Func<IEnumerable> resume)
    {
        List<BattlePlayer> greeted = [];
        while (IsPartyChanging)
        {
            if (leavers is [var leaver, ..])
            {
                leavers.RemoveAt(0);
                yield return AwaitAnswers(Put(new((int)FriendlyLeave, leaver.Id), Seats.Where(seat => !arrivals.Contains(seat.Player))));
                continue;
            }

            var joiner = arrivals[0];
            var witnesses = Seats.Where(seat => !arrivals.Contains(seat.Player)).ToArray();
            Array.ForEach(witnesses, seat => seat.Send(QuestBattleFieldStreams.OnOthersJoin, joiner.ToRecord()));
            yield return Wait(Gap);
            if (arrivals.Remove(joiner))
            {
                greeted.Add(joiner);
                yield return AwaitAnswers(Put(new((int)FriendlyJoin, joiner.Id), Seats.Where(seat => !arrivals.Contains(seat.Player))));
            }
        }

        yield return resume();
        Simulation.ReportEverybody();
        foreach (var resident in greeted.Where(static player => player.IsResident))
        {
            Emote(resident, WavingEmotionId);
            Meanwhile(Chat(resident.Uid));
        }
    }

    /// <summary>Is called once in each step in which somebody could come.</summary>
    private void InviteGuest()
    {
        if (battle.Guest is not { } guest || (guestWaited += Simulation.StepMilliseconds) < GuestMilliseconds || stage.IsWaveWon)
        {
            return;
        }

        battle.Guest = null;
        if (PlaceFor(guest.Loadout.Role) is { } place)
        {
            guest.Position = place;
            Admit(guest);
        }
    }

    private IEnumerable Chat(uint resident)
    {
        yield return Wait(1000);
        yield return ledger.GreetAsync(battle.ChatRoomId, resident);
        yield return Wait(4000);
        yield return Seats.Any() ? ledger.CheerAsync(battle.ChatRoomId, resident) : null;
    }

    /// <summary>The rewards are safe from here on, whatever becomes of the connections.</summary>
    private Task SettleVictory()
    {
        IsWon = true;
        return ledger.SettleAsync(OutcomeFor(Seats, reason: null));
    }

    private QuestOutcome OutcomeFor(IEnumerable<Seat> seats, BattleLeaveReason? reason)
    {
        var copy = StateJson.Copy(battle);
        (copy.TimeUsed, copy.BossSpecials) = (TimeUsed, battle.BossSpecials + BossSpecialsOfWave);
        return new(copy, [.. seats.Select(static seat => seat.Uid)], reason, reason is null ? stage.Boss?.Chain ?? 0 : 0);
    }
}
