using System.Collections;
using Solvane.Share.HubResponses.Battle.Colosseum;

namespace Solvane.Server.Battles;

/// <summary>What duels and battles against a rank's enemies share: teams of four, their strategies, and the raising of the fallen.</summary>
internal abstract class ColosseumField(string id, BattleBook book, int seed)
    : Field(id, new(book, seed, Arena.Colosseum) { TimeLeft = TimeLimitSeconds * 1000 })
{
    protected const int TimeLimitSeconds = 180;
    protected const int FirstBackgroundId = 100;

    private const int RaisedHpRate = 5000;

    public List<Team> Teams { get; } = [];

    /// <summary>Nobody can be kept waiting by one who has gone, and leaving saves nobody from a defeat.</summary>
    protected override bool StandsStill => Seats.Any(static seat => seat.Presence == Presence.Loading);

    /// <summary>The milliseconds for which the fallen have to lie.</summary>
    protected abstract int RaiseWait { get; }

    protected abstract bool IsFighting { get; }

    protected Team? Retired { get; private set; }

    public Team TeamOf(Seat seat) => Teams.First(team => team.Seat == seat);

    public void SetStrategy(Seat seat, int memberId, AutoOperationStrategyType strategy)
    {
        if (Team.IsOffered(strategy) && TeamOf(seat).Find(memberId) is { } player)
        {
            player.Strategy = strategy;
            Simulation.Report.IsFrameWanted = true;
        }
    }

    public void Raise(Seat seat, int memberId)
    {
        if (TeamOf(seat).Find(memberId) is { } player)
        {
            Raise(TeamOf(seat), player, leeway: 1000);
        }
    }

    /// <summary>Nobody waits any longer for one who hasn't come yet.</summary>
    public void Retire(Seat seat)
    {
        Retired ??= TeamOf(seat);
        foreach (var absent in Seats.Where(static other => other.Presence == Presence.Loading))
        {
            absent.Presence = Presence.Away;
        }
    }

    public ColosseumBattleOnJoinStatusResponse JoinStatus(Seat seat) => new()
    {
        TimeLimit = Simulation.TimeLeft,
        ReserveMemberSkillIds = [.. seat.Player.Queue],
        PlayerBattleMemberParameterResponses = [.. Simulation.Players.Select(static player => player.ToParameters())],
        MyPartyColosseumPlayerParameterResponses = [.. TeamOf(seat).ToMemberRecords(RaiseWait)],
        GoisuPoint = TeamOf(seat).Players.SelectMany(static player => player.Tally.Goisu).Sum(static goisu => goisu.Point),
    };

    protected Team Enlist(Lineup lineup, BattleFieldSide side, int raises)
    {
        var team = new Team(Simulation, lineup, side, raises);
        if (lineup.IsPerson)
        {
            team.Seat = AddSeat(lineup.Uid, team.Players.First(player => player.Loadout.Role == lineup.Role));
            team.Seat.Player.OperatorUid = lineup.Uid;
        }

        Teams.Add(team);
        return team;
    }

    /// <summary>Plays until somebody gives up or the mode sees an end, and lets the last skills be seen.</summary>
    /// <param name="pauseType">The mode's sync type for skills that take the whole screen.</param>
    /// <param name="announce">Tells everybody the fighting state.</param>
    /// <param name="goesOn">Is asked after each step.</param>
    protected IEnumerable Fight(int pauseType, Func<IEnumerable> announce, Func<bool> goesOn)
    {
        yield return Resume();
        Simulation.BeginWave();
        Simulation.ReportEverybody();
        while (Retired is null && goesOn())
        {
            yield return Play(pauseType, Resume);
            Teams.ForEach(TendFallen);
        }

        yield return EndFight(pauseType, Resume);

        // Only a frame lifts the pause that a special skill has put on a client.
        IEnumerable Resume()
        {
            yield return announce();
            Simulation.Report.IsFrameWanted = true;
        }
    }

    protected virtual bool CanBeRaised(Team team, BattlePlayer player) => true;

    protected virtual void OnRaised(Team team, BattlePlayer player)
    {
    }

    /// <summary>The computer raises its own, and those of a person on auto.</summary>
    private void TendFallen(Team team)
    {
        foreach (var player in team.Players)
        {
            if (!player.IsDown)
            {
                team.DownSince.Remove(player);
            }
            else if (!team.DownSince.TryAdd(player, Simulation.Now) && team.Seat?.Player.IsAuto != false)
            {
                Raise(team, player, leeway: 0);
            }
        }
    }

    /// <param name="team">Whose turn to raise is used.</param>
    /// <param name="player">Who is to stand up.</param>
    /// <param name="leeway">A client's count-down may run ahead by so many milliseconds.</param>
    private void Raise(Team team, BattlePlayer player, int leeway)
    {
        if (IsFighting && team.RaisesLeft > 0 && player.IsDown && CanBeRaised(team, player)
            && team.DownSince.TryGetValue(player, out var since) && Simulation.Now + leeway >= since + RaiseWait)
        {
            team.RaisesLeft--;
            team.DownSince.Remove(player);
            player.Revive(RaisedHpRate);
            OnRaised(team, player);
        }
    }
}
