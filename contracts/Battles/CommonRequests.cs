namespace Solvane.Share.HubRequests.Battle.Common;

/// <summary>A tip that the server attaches to the quest battle user record.</summary>
[MessagePackObject]
public class TipsResponse
{
    /// <summary>Title of the tips panel.</summary>
    [Key(0)]
    public string Title { get; set; } = null!;

    /// <summary>Body of the tips panel.</summary>
    [Key(1)]
    public string Message { get; set; } = null!;
}
