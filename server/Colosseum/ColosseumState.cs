using Solvane.Share.Responses.Colosseum;
using Solvane.Shared.Enums;

namespace Solvane.Server;

/// <summary>What a player has chosen and achieved in the colosseum.</summary>
internal sealed class ColosseumState
{
    public string DeckName { get; set; } = "";

    /// <summary>None follows the player's present role.</summary>
    public RoleType Role { get; set; }

    public Dictionary<RoleType, AutoOperationStrategyType> Strategies { get; set; } = [];

    public int Point { get; set; }

    public int BestRank { get; set; } = 1;

    public int TutorialWins { get; set; }

    public int LeagueWins { get; set; }

    public int LeagueLosses { get; set; }

    public int FriendWins { get; set; }

    public int FriendLosses { get; set; }

    /// <summary>Since the last reward for losing.</summary>
    public int UnrewardedLosses { get; set; }

    public ColosseumSeason Season { get; set; } = new();

    public ColosseumDay Day { get; set; } = new();

    /// <summary>The computer's side that matching has promised, until the duel is created.</summary>
    public Pairing? Pairing { get; set; }

    /// <summary>Is there until it is settled.</summary>
    public Duel? Duel { get; set; }

    /// <summary>The newest first.</summary>
    public List<ColosseumRecentBattleHistoryResponse> History { get; set; } = [];

    public DuelResult? LastResult { get; set; }

    /// <summary>The end of a season that the player hasn't been shown yet. Its rewards are paid.</summary>
    public SeasonClosing? Closing { get; set; }

    public AutoOperationStrategyType StrategyOf(RoleType role) => Strategies.GetValueOrDefault(
        role, role == RoleType.Healer ? AutoOperationStrategyType.ColosseumDefensive : AutoOperationStrategyType.ColosseumOffensive);
}

internal sealed class ColosseumSeason
{
    public int Number { get; set; }

    public int Battles { get; set; }

    public int WinsInARow { get; set; }

    /// <summary>Towards the next reward for a run of wins.</summary>
    public int RunWins { get; set; }

    public int RunLosses { get; set; }

    public int RunRewards { get; set; }
}

internal sealed class ColosseumDay
{
    public DateOnly Date { get; set; }

    public int Battles { get; set; }

    public int Purchases { get; set; }

    public bool IsPurchaseReserved { get; set; }

    public int Wins { get; set; }

    /// <summary>The people with whom the player was paired.</summary>
    public HashSet<uint> Met { get; set; } = [];
}

/// <summary>The places that people had when a season ended.</summary>
/// <param name="Id">The season's number.</param>
/// <param name="Places">By the player's uid, from 1.</param>
internal sealed record FinalStandings(long Id, Dictionary<uint, int> Places) : IDocument;

internal sealed record Pairing(uint Opponent, ColosseumPlayerBattleFieldType Type);

/// <summary>A duel as both sides' records keep it, so that it outlasts the server's memory.</summary>
internal sealed record Duel(string Id, ColosseumPlayerBattleFieldType Type, uint One, uint Other, int? PowerLimit)
{
    /// <summary>None before the fight.</summary>
    public DuelProgress? Progress { get; init; }

    public uint OpponentOf(uint uid) => uid == One ? Other : One;
}

/// <summary>From where a duel goes on after the server has stopped. Status effects and recasts are forgotten.</summary>
/// <param name="TimeLeft">In milliseconds.</param>
/// <param name="IsExtended">It has had its extra time.</param>
/// <param name="Sides">The host's first.</param>
internal sealed record DuelProgress(int TimeLeft, bool IsExtended, SideProgress[] Sides);

/// <param name="Kills">So far.</param>
/// <param name="RaisesLeft">For the fallen.</param>
/// <param name="Fighters">In the order of their positions.</param>
internal sealed record SideProgress(int Kills, int RaisesLeft, FighterProgress[] Fighters);

internal sealed record FighterProgress(int Hp, float Mp, int Tp);

internal sealed record SeasonClosing(int Season, bool IsRewarded, int Rank, int Place, Reward[] RankRewards, Reward[] PlaceRewards);

/// <summary>What a duel has brought. All of it is paid when it is stored.</summary>
internal sealed class DuelResult
{
    public ColosseumPlayerBattleFieldType Type { get; set; }

    public bool IsWon { get; set; }

    public int PointBefore { get; set; }

    public int PointAfter { get; set; }

    public int[] NewRanks { get; set; } = [];

    public ColosseumBattleRewardBoxType BoxType { get; set; }

    public Reward? Box { get; set; }

    public Reward? RunReward { get; set; }

    public Reward? LossReward { get; set; }

    public Reward? DailyReward { get; set; }

    public Share.Responses.Battle.GoisuResultResponse[] Goisu { get; set; } = [];
}

internal static class PlayerColosseum
{
    extension(Player player)
    {
        public ColosseumState Colosseum => player.Section<ColosseumState>();

        /// <summary>The role that the player steers in duels.</summary>
        public RoleType ColosseumRole => player.Colosseum.Role is RoleType.None ? player.Role : player.Colosseum.Role;

        public Deck ColosseumDeck(RoleType role) => player.GetDeck(role, player.ColosseumDeckId(role));
    }
}
