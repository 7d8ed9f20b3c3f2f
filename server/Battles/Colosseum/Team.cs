using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Colosseum.PlayerBattle;

namespace Solvane.Server.Battles;

/// <summary>A copy of the four decks with which a player enters the colosseum.</summary>
/// <param name="Uid">Whose they are.</param>
/// <param name="Name">The owner's.</param>
/// <param name="IsPerson">Whether a client is expected.</param>
/// <param name="Role">The one that the person steers first.</param>
/// <param name="Members">In the order of their positions.</param>
internal sealed record Lineup(uint Uid, string Name, bool IsPerson, RoleType Role, (Loadout Loadout, AutoOperationStrategyType Strategy)[] Members);

/// <summary>A player's four figures on a colosseum field. A person steers one of them at a time.</summary>
internal sealed class Team(Simulation simulation, Lineup lineup, BattleFieldSide side, int raises)
{
    public Lineup Lineup => lineup;

    public BattleFieldSide Side => side;

    public BattlePlayer[] Players { get; } =
        [.. lineup.Members.Select((member, position) => simulation.Add(new BattlePlayer(simulation, member.Loadout, side, position) { Strategy = member.Strategy }))];

    /// <summary>None where the computer plays all four.</summary>
    public Seat? Seat { get; set; }

    public int RaisesLeft { get; set; } = raises;

    public int Kills { get; set; }

    /// <summary>When each of those who lie there has fallen, in the simulation's time.</summary>
    public Dictionary<BattlePlayer, int> DownSince { get; } = [];

    public bool IsSwitching { get; set; }

    /// <summary>What decides when the time is up, the weightiest first.</summary>
    public (int Kills, int Standing, int Hp) Score => (Kills, Players.Count(static player => !player.IsDead), Players.Sum(static player => player.Hp));

    public static bool IsOffered(AutoOperationStrategyType strategy) => Enum.IsDefined(strategy) && strategy != AutoOperationStrategyType.QuestDefault;

    public SideProgress Progress => new(Kills, RaisesLeft, Array.ConvertAll(Players, static player => new FighterProgress(player.Hp, player.Mp, player.Tp)));

    public BattlePlayer? Find(int memberId) => Array.Find(Players, player => player.Id == memberId);

    public void Restore(SideProgress progress)
    {
        (Kills, RaisesLeft) = (progress.Kills, progress.RaisesLeft);
        foreach (var (player, left) in Players.Zip(progress.Fighters))
        {
            player.Restore(left.Hp, left.Mp, left.Tp);
        }
    }

    /// <summary>Clients know the figure that they steer by its being the only one with their id.</summary>
    public PlayerResponse[] ToRecords() => Array.ConvertAll(Players, player =>
    {
        var record = player.ToRecord();
        record.Uid = player == Seat?.Player ? lineup.Uid : 0;
        return record;
    });

    public ColosseumPlayerSideParameterResponse ToSideRecord() => new() { Uid = lineup.Uid, RemainResurrectionCount = RaisesLeft, TotalKillCount = Kills };

    /// <param name="raiseWait">The milliseconds for which the fallen have to lie.</param>
    public IEnumerable<ColosseumPlayerParameterResponse> ToMemberRecords(int raiseWait) => Players.Select(player => new ColosseumPlayerParameterResponse
    {
        MemberId = player.Id,
        RemainResurrectionTimeout = DownSince.TryGetValue(player, out var since) ? TimeSpan.FromMilliseconds(Math.Max(0, since + raiseWait - simulation.Now)).Ticks : null,
        AutoOperationStrategyType = player.Strategy,
        IsPlayer = player == Seat?.Player,
    });
}
