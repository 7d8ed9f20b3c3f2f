namespace Solvane.Server;

/// <summary>What a player has drawn.</summary>
internal sealed class Summons
{
    public Dictionary<int, DrawCount> Counts { get; set; } = [];

    /// <summary>The latest first.</summary>
    public List<Drawn> History { get; set; } = [];

    /// <summary>Those that are earned and not yet opened.</summary>
    public int Lotteries { get; set; }

    /// <summary>Who came with the tutorial's free draw; 0 before it.</summary>
    public int FirstCharacterId { get; set; }
}

/// <param name="Times">How often a gacha was drawn.</param>
/// <param name="Day">When it was last.</param>
internal sealed record DrawCount(int Times, DateOnly Day);

internal sealed record Drawn(int GachaId, DateTimeOffset At, Reward Reward, CharacterRank Rank);

/// <summary>The latest draws of the rarest characters, of all players.</summary>
internal sealed class RareDraws : IDocument
{
    public const int MostPerTab = 15;

    public long Id { get; set; }

    /// <summary>The latest first.</summary>
    public List<RareDraw> Draws { get; set; } = [];

    public void Add(RareDraw draw) =>
        Draws = [.. Draws.Prepend(draw).GroupBy(static entry => entry.Place).SelectMany(static tab => tab.Take(MostPerTab))];
}

internal sealed record RareDraw(GachaPlace Place, uint Uid, int GachaId, int CharacterId, DateTimeOffset At);

internal static class PlayerSummons
{
    extension(Player player)
    {
        public Summons Summons => player.Section<Summons>();
    }
}
