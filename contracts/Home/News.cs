namespace Solvane.Share.Responses.News;

/// <summary>The news badge values.</summary>
[MessagePackObject]
public class NewsResponse
{
    /// <summary>Number of unread announcements.</summary>
    [Key(0)]
    public int Count { get; set; }

    /// <summary>A movie reward can be received.</summary>
    [Key(1)]
    public bool ReceivableMovieReward { get; set; }
}

/// <summary>One reward of an announcement.</summary>
[MessagePackObject]
public class NewsRewardMasterResponse
{
    /// <summary>Reward set that the row belongs to.</summary>
    [Key(0)]
    public int NewsRewardItemSetId { get; set; }

    [Key(1)]
    public ObjectCategory ObjectCategory { get; set; }

    /// <summary>Id of the rewarded object within its category.</summary>
    [Key(2)]
    public int ObjectId { get; set; }

    /// <summary>Number of objects given.</summary>
    [Key(3)]
    public int Num { get; set; }
}
