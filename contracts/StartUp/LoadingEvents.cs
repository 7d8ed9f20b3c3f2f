namespace Solvane.Shared.Responses.Loading;

[MessagePackObject]
public class LoadingEventsAndPickUpCharactersResponse
{
    /// <summary>Events for the schedule of the loading screen.</summary>
    [Key(0)]
    public LoadingEventScheduleResponse[] Events { get; set; } = null!;

    /// <summary>Featured characters.</summary>
    [Key(1)]
    public LoadingPickupCharacterResponse[] PickupCharacters { get; set; } = null!;
}

[MessagePackObject]
public class LoadingEventScheduleResponse
{
    [Key(0)]
    public EventType EventType;

    [Key(1)]
    public int Id;

    /// <summary>Optional icon asset.</summary>
    [Key(2)]
    public QuorinAssetSourceResponseNullable Icon;

    /// <summary>Text of the entry.</summary>
    [Key(3)]
    public string Text = null!;

    /// <summary>Start of the event.</summary>
    [Key(4)]
    public DateTime FromDateTime;
}

[MessagePackObject]
public class LoadingPickupCharacterResponse
{
    /// <summary>Character master id.</summary>
    [Key(0)]
    public int CharacterId { get; set; }

    [Key(1)]
    public GachaPickupCharacterRibbonType GachaPickupCharacterRibbonType { get; set; }
}
