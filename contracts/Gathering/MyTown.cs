using Solvane.Share.Responses.Gather;

namespace Solvane.Share.Responses.MyTown;

/// <summary>The state of the player's town.</summary>
[MessagePackObject]
public class MyTownStatusResponse
{
    /// <summary>The gathering state.</summary>
    [Key(0)]
    public GatherResponse GatherResponse { get; set; } = null!;

    /// <summary>The badges to show in the town.</summary>
    [Key(1)]
    public MyTownBadgeType[] MyTownBadges { get; set; } = null!;
}
