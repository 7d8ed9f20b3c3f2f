using System.Collections;
using Solvane.Share.HubResponses.Battle.Guild;

namespace Solvane.Server.Battles;

/// <summary>
/// What a guild's battles against another guild and against monsters have in common: a clock that waits for nobody, and fallen members
/// who rise again. Places without a person fight by themselves.
/// </summary>
/// <param name="book">The rules.</param>
/// <param name="seed">Of the fight's luck.</param>
/// <param name="waitMilliseconds">Until the fight begins. Below 0 it has begun already.</param>
/// <param name="lengthMilliseconds">How long the whole fight lasts.</param>
internal abstract class GuildFight(BattleBook book, int seed, int waitMilliseconds, int lengthMilliseconds)
    : Field(BattleFields.NewId(), new(book, seed, Arena.GuildBattle))
{
    protected const int RightPatternId = 1;

    private const int AnswerMilliseconds = 10_000;
    private const int RaiseMilliseconds = 10_000;
    private const int RaisedHpRate = 5000;
    private const int ClosingMilliseconds = 3000;

    /// <summary>A client's count-down may run ahead by so much.</summary>
    private const int Leeway = 1000;

    /// <summary>Those who lie there, and when they may rise in the field's time.</summary>
    private readonly Dictionary<BattlePlayer, long> risesAt = [];

    /// <summary>Where the battle stands, whatever the modes' states are called.</summary>
    protected enum Phase
    {
        WaitingForStart,
        Battle,
        WaveInterval,
        Finishing,
        Finished,
    }

    /// <summary>Nobody can join any more.</summary>
    public bool IsOver => IsClosed || State >= Phase.Finishing;

    protected Phase State { get; private set; } = waitMilliseconds > 0 ? Phase.WaitingForStart : Phase.Battle;

    /// <summary>Ends the fight before its time.</summary>
    protected bool IsCalledOff { get; set; }

    protected override bool StandsStill => false;

    protected int WaitingTime => (int)Math.Max(0, waitMilliseconds - Now);

    protected int TimeLeft => (int)Math.Clamp(waitMilliseconds + lengthMilliseconds - Now, 0, lengthMilliseconds);

    protected double Progress => 1 - ((double)TimeLeft / lengthMilliseconds);

    /// <summary>The mode's sync type for skills that take the whole screen.</summary>
    protected abstract int SpecialSkillSync { get; }

    /// <summary>Whether the end of what is being fought is the end of everything. Otherwise the members keep what they were preparing.</summary>
    protected virtual bool IsLastWave => true;

    /// <summary>The members' own side can raise them, with the button or by itself.</summary>
    public void Raise(Seat seat, int memberId)
    {
        if (Simulation.Find(memberId) is BattlePlayer player && player.Side == seat.Player.Side)
        {
            Raise(player, Leeway);
        }
    }

    public ResurrectReserveStatusResponse[] Reserves() => [.. risesAt.Keys.Where(static player => player.IsDown).Select(ReserveOf)];

    /// <summary>The person goes, and may come back. A last answer that is still under way doesn't count as that.</summary>
    public void Leave(Seat seat) => (seat.Presence, seat.HasMissedSomething) = (Presence.Away, true);

    protected override IEnumerable Script()
    {
        while (WaitingTime > 0 && !IsCalledOff)
        {
            yield return null;
        }

        yield return Fight();
        yield return Announce(Phase.Finishing);
        yield return Wait(ClosingMilliseconds);
        yield return Announce(Phase.Finished);
    }

    /// <summary>The course from the first blow to the end.</summary>
    protected abstract IEnumerable Fight();

    protected abstract void SendState(Seat seat);

    protected override void Brief(Seat seat)
    {
        SendState(seat);
        foreach (var other in Seats.Where(other => other != seat))
        {
            other.Send(GuildBattleFieldStreams.OnOthersJoin, seat.Player.ToRecord());
        }
    }

    /// <summary>
    /// Adds somebody. A person who hasn't come yet keeps nobody waiting; all others leave the skills that take the whole screen to people,
    /// as the clock runs on through them.
    /// </summary>
    protected BattlePlayer Enlist(Loadout loadout, BattleFieldSide side, int position)
    {
        var isPerson = loadout.Uid >= Players.UidBase;
        var skills = isPerson ? loadout.Skills : Array.FindAll(
            loadout.Skills, slot => Simulation.Book.Skills[slot.SkillId].CommandSkillType is not (CommandSkillType.Spectacle or CommandSkillType.JobOugi));
        var player = Simulation.Add(new BattlePlayer(Simulation, loadout with { Skills = skills }, side, position) { IsResident = !isPerson && loadout.Uid > 0 });
        if (isPerson)
        {
            AddSeat(loadout.Uid, player).Presence = Presence.Away;
        }

        return player;
    }

    protected IEnumerable Announce(Phase next)
    {
        State = next;
        foreach (var seat in Seats)
        {
            SendState(seat);
        }

        return Wait(Gap);
    }

    /// <summary>Plays on while the clock and the mode allow it, and lets the last skills be seen.</summary>
    protected IEnumerable PlayWhile(Func<bool> goesOn)
    {
        yield return Resume();
        Simulation.BeginWave();
        Simulation.ReportEverybody();
        while (TimeLeft > 0 && !IsCalledOff && goesOn())
        {
            yield return Step(mayAct: true);
            TendFallen();
        }

        if (IsLastWave || TimeLeft == 0)
        {
            Simulation.CallOff();
            yield return Step(mayAct: false);
        }

        while (TimeLeft > 0 && !IsCalledOff && Simulation.BusyFor > 0)
        {
            yield return Step(mayAct: false);
        }
    }

    private IEnumerable Step(bool mayAct)
    {
        // The battle's time runs on through skills that hold everything else.
        Simulation.TimeLeft = TimeLeft + Simulation.StepMilliseconds;
        return Play(SpecialSkillSync, Resume, mayAct, AnswerMilliseconds);
    }

    private IEnumerable Resume()
    {
        yield return Announce(Phase.Battle);

        // Only a frame lifts the pause that a special skill has put on a client.
        Simulation.Report.IsFrameWanted = true;
    }

    private void TendFallen()
    {
        foreach (var player in Simulation.Players)
        {
            if (!player.IsDown)
            {
                risesAt.Remove(player);
            }
            else if (risesAt.TryAdd(player, Now + RaiseMilliseconds))
            {
                Tell(GuildBattleFieldStreams.OnResurrectionReserved, ReserveOf(player));
            }
            else if (player.IsAuto)
            {
                Raise(player, leeway: 0);
            }
        }
    }

    private void Raise(BattlePlayer player, int leeway)
    {
        if (State == Phase.Battle && player.IsDown && risesAt.TryGetValue(player, out var due) && Now + leeway >= due)
        {
            risesAt.Remove(player);
            player.Revive(RaisedHpRate);
        }
    }

    private ResurrectReserveStatusResponse ReserveOf(BattlePlayer player) =>
        new() { MemberId = player.Id, Remain = TimeSpan.FromMilliseconds(Math.Max(0, risesAt[player] - Now)).Ticks };
}
