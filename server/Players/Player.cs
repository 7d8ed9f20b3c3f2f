using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>What the server remembers of a person or a resident. Each area keeps its own in a section.</summary>
public sealed class Player : IDocument
{
    public required uint Uid { get; init; }

    public long Id => Uid;

    /// <summary>Whether the computer plays them.</summary>
    public bool IsResident { get; init; }

    /// <summary>Whether a resident has stopped coming, and is met by nobody by chance.</summary>
    public bool IsAway { get; set; }

    public required DateTimeOffset Registered { get; init; }

    public DateTimeOffset LastLogin { get; set; }

    public required string Name { get; set; }

    public string Message { get; set; } = "";

    public long Exp { get; set; }

    public Stamina Ap { get; set; }

    public RoleType Role { get; set; }

    public UserSystemSettingsResponse Settings { get; set; } = new() { TalkNotificationEnabled = true, NotifyBeforeGuildBattle = true, NotifyNews = true };

    /// <summary>The set-ups that the player has been through. Those of a later version follow at the next login.</summary>
    public HashSet<string> SetUps { get; set; } = [];

    public Sections Sections { get; set; } = new();

    /// <summary>An area's part, new if the player has none yet. The name of its class is part of the saved state.</summary>
    public T Section<T>()
        where T : class, new() => Sections.Get<T>();
}
