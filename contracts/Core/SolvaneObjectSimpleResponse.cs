namespace Solvane.Share.HubResponses.Objects;

/// <summary>One object that an enemy drops or that the party has acquired in a quest battle.</summary>
[MessagePackObject]
public class SolvaneObjectSimpleResponse
{
    [Key(0)]
    public ObjectCategory ObjectCategory { get; set; }

    /// <summary>The object within its category.</summary>
    [Key(1)]
    public int ObjectId { get; set; }

    [Key(2)]
    public int Num { get; set; }
}
