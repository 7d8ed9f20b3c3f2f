namespace Solvane.Share.Responses.Feed;

/// <summary>The parsed message of one feed line.</summary>
[MessagePackObject]
public class FeedInfo
{
    /// <summary>Uid of the player named by the first user tag.</summary>
    [Key(0)]
    public uint Uid { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>The message with its user tag replaced by Name.</summary>
    [Key(2)]
    public string ReplacedMessage { get; set; } = null!;
}

/// <summary>One line of a guild's feed.</summary>
[MessagePackObject]
public class FeedResponse
{
    /// <summary>When the line was added.</summary>
    [Key(0)]
    public DateTime AddTime { get; set; }

    /// <summary>The guild the line belongs to.</summary>
    [Key(1)]
    public long GuildId { get; set; }

    /// <summary>Id of the line.</summary>
    [Key(2)]
    public long Id { get; set; }

    /// <summary>Whether the line can be liked.</summary>
    [Key(3)]
    public bool IsPositive { get; set; }

    /// <summary>Number of likes of the line.</summary>
    [Key(4)]
    public int Like { get; set; }

    /// <summary>Text of the line, possibly holding user tags.</summary>
    [Key(5)]
    public string Message { get; set; } = null!;

    /// <summary>First free value of the line.</summary>
    [Key(6)]
    public string Value1 { get; set; } = null!;

    /// <summary>Second free value.</summary>
    [Key(7)]
    public string Value2 { get; set; } = null!;

    /// <summary>Third free value.</summary>
    [Key(8)]
    public string Value3 { get; set; } = null!;

    /// <summary>Fourth free value.</summary>
    [Key(9)]
    public string Value4 { get; set; } = null!;

    /// <summary>Fifth free value.</summary>
    [Key(10)]
    public string Value5 { get; set; } = null!;
}
