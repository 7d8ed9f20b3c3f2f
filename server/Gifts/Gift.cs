namespace Solvane.Server;

public sealed class Gift
{
    public required long Id { get; init; }

    public required string Message { get; init; }

    public required Reward Reward { get; init; }

    public required DateTimeOffset Received { get; init; }

    /// <summary>None while it waits.</summary>
    public DateTimeOffset? Opened { get; set; }
}

/// <summary>A player's gifts: those that wait, and the latest that were opened.</summary>
internal sealed class GiftBox
{
    public List<Gift> Gifts { get; set; } = [];

    public long LastId { get; set; }

    /// <summary>The latest first.</summary>
    public IEnumerable<Gift> Opened => Gifts.Where(static gift => gift.Opened is not null).OrderByDescending(static gift => gift.Opened);
}

internal static class PlayerGifts
{
    extension(Player player)
    {
        public GiftBox GiftBox => player.Section<GiftBox>();
    }
}
