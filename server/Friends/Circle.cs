namespace Solvane.Server;

/// <summary>How a player stands with others. A friendship and a request are noted on both sides.</summary>
internal sealed class FriendCircle
{
    public List<uint> Friends { get; set; } = [];

    public List<uint> Asked { get; set; } = [];

    public List<uint> AskedBy { get; set; } = [];

    /// <summary>The latest first.</summary>
    public List<uint> Former { get; set; } = [];

    public List<uint> Blocked { get; set; } = [];

    public Dictionary<uint, MeterState> Meters { get; set; } = [];
}

/// <summary>How much the player has played with one other.</summary>
internal sealed class MeterState
{
    /// <summary>Since the meter was last full.</summary>
    public int Points { get; set; }

    public int Completions { get; set; }

    public DateOnly Day { get; set; }

    public int QuestsOfDay { get; set; }
}

internal static class PlayerCircle
{
    extension(Player player)
    {
        public FriendCircle Circle => player.Section<FriendCircle>();
    }
}

internal sealed record FriendRequested(Player From, Player To);
