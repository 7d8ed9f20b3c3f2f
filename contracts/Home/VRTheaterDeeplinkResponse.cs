namespace Solvane.Share.Responses.InternalService;

[MessagePackObject]
public class VRTheaterDeeplinkResponse
{
    /// <summary>Link into the VR theater application.</summary>
    [Key(0)]
    public string Deeplink { get; set; } = null!;

    /// <summary>Application id in the iOS App Store.</summary>
    [Key(1)]
    public string ApplicationIdiTunes { get; set; } = null!;

    [Key(2)]
    public string ApplicationIdGooglePlay { get; set; } = null!;

    /// <summary>Whether the menu shows its VR button.</summary>
    [Key(3)]
    public bool IsVRTheaterButtonVisible { get; set; }
}
