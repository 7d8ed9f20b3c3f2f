namespace Solvane.Share.Responses.Auth;

[MessagePackObject]
public class MaintenanceStatusResponse
{
    /// <summary>None 0, Appointed 10, Emergency 20.</summary>
    [Key(0)]
    public MaintenanceType MaintenanceType { get; set; }

    [Key(1)]
    public DateTime StartTime { get; set; }

    /// <summary>Estimated end of the maintenance.</summary>
    [Key(2)]
    public DateTime EnestimatedEndTime { get; set; }
}

[MessagePackObject]
public class RegisiterNewResponse
{
    [Key(0)]
    public bool IsAlreadyRegistered { get; set; }

    /// <summary>The user id.</summary>
    [Key(1)]
    public uint Uid { get; set; }

    /// <summary>The user's token secret, with which later calls are signed.</summary>
    [Key(2)]
    public string Secret { get; set; } = null!;

    /// <summary>The user's token.</summary>
    [Key(3)]
    public string Token { get; set; } = null!;
}

[MessagePackObject]
public class ServiceStatusResponse
{
    /// <summary>State of the service.</summary>
    [Key(0)]
    public ServiceStatus ServiceStatus { get; set; }

    /// <summary>Base address of the game's web pages.</summary>
    [Key(1)]
    public string ApiEndPoint { get; set; } = null!;

    [Key(2)]
    public string ApplicationVersion { get; set; } = null!;

    [Key(3)]
    public string UserPolicyVersion { get; set; } = null!;
}
