using Solvane.Share.Responses.InternalService;
using Solvane.Share.Responses.Mission;

namespace Solvane.Share.Responses.Menu;

/// <summary>The current state of the main menu.</summary>
[MessagePackObject]
public class MenuResponse
{
    /// <summary>Badge count of the gift box button.</summary>
    [Key(0)]
    public int GiftCount { get; set; }

    /// <summary>Badge count of the mission button.</summary>
    [Key(1)]
    public int MissionCount { get; set; }

    /// <summary>Badge count of the bazaar button.</summary>
    [Key(2)]
    public int BazaarCount { get; set; }

    /// <summary>Badge count of the collection book button.</summary>
    [Key(3)]
    public int BookCount { get; set; }

    /// <summary>The mission summary that the menu shows.</summary>
    [Key(4)]
    public HomeMissionResponse Mission { get; set; } = null!;

    /// <summary>Link to an outside theatre application.</summary>
    [Key(5)]
    public VRTheaterDeeplinkResponse VRTheaterDeeplink { get; set; } = null!;
}
