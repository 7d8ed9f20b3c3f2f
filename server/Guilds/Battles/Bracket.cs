using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Server;

/// <summary>Who meets whom. Every guild fights all three battles: winners go on against winners, and losers on a side of their own.</summary>
internal static class Bracket
{
    /// <summary>How many of a battle's duels, from the first, are on the winners' side.</summary>
    private static readonly int[] winningDuels = [4, 2, 1];

    /// <param name="guilds">Neighbours in the list meet each other.</param>
    public static IEnumerable<GuildDuel> First(IReadOnlyList<long> guilds) => guilds.Chunk(2).Select(static (pair, rival) => Pair(1, rival, pair[0], pair[1]));

    /// <summary>The battle after the last one, which is decided.</summary>
    public static IEnumerable<GuildDuel> Next(IReadOnlyList<GuildDuel> duels)
    {
        var number = duels[^1].BattleNo + 1;
        GuildDuel[] last = [.. duels.Where(duel => duel.BattleNo == number - 1).OrderBy(static duel => duel.RivalId)];
        return number == 2
            ?
            [
                Pair(number, 0, last[0].Winner, last[1].Winner),
                Pair(number, 1, last[2].Winner, last[3].Winner),
                Pair(number, 2, last[0].Loser, last[1].Loser),
                Pair(number, 3, last[2].Loser, last[3].Loser),
            ]
            :
            [
                Pair(number, 0, last[0].Winner, last[1].Winner),
                Pair(number, 1, last[2].Winner, last[1].Loser),
                Pair(number, 2, last[3].Winner, last[0].Loser),
                Pair(number, 3, last[2].Loser, last[3].Loser),
            ];
    }

    public static bool IsWinSide(GuildDuel duel) => duel.RivalId < winningDuels[duel.BattleNo - 1];

    /// <summary>The guilds from the first place to the last. Those who have come as far are told apart by their points.</summary>
    public static List<long> Places(IReadOnlyList<GuildDuel> duels)
    {
        GuildDuel[] last = [.. duels.Where(static duel => duel.BattleNo == Tournament.BattleCount).OrderBy(static duel => duel.RivalId)];
        return
        [
            last[0].Winner,
            last[0].Loser,
            .. ByPoints(last[1].Winner, last[2].Winner),
            .. ByPoints(last[1].Loser, last[2].Loser),
            last[3].Winner,
            last[3].Loser,
        ];

        IEnumerable<long> ByPoints(params long[] guilds) => guilds.OrderByDescending(guild => duels.Where(duel => duel.Has(guild)).Sum(duel => duel.SideOf(guild).Gp));
    }

    /// <summary>The rounds of one side as clients draw them.</summary>
    public static GuildBattleTournamentPairResponse[][] RoundsOf(IEnumerable<GuildDuel> duels, bool isWinSide) =>
    [
        .. duels.Where(duel => IsWinSide(duel) == isWinSide).GroupBy(static duel => duel.BattleNo).OrderBy(static round => round.Key)
            .Select(static round => round.Select(static duel => new GuildBattleTournamentPairResponse
            {
                RivalId = duel.RivalId,
                Left = duel.Left,
                Right = duel.Right,
                LeftGuildResult = duel.ResultOf(duel.Left),
            }).ToArray()),
    ];

    private static GuildDuel Pair(int number, int rival, long left, long right) => new() { BattleNo = number, RivalId = rival, Left = left, Right = right };
}
