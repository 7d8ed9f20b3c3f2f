namespace Solvane.Share.HubResponses.LoadBalancer;

/// <summary>The network address of one battle server.</summary>
[MessagePackObject]
public class PhotonEndPointInfo : IPhotonEndPointInfo
{
    /// <summary>Host name or address of the battle server.</summary>
    [Key(0)]
    public string Address { get; set; } = null!;

    /// <summary>Port of the battle server.</summary>
    [Key(1)]
    public int Port { get; set; }

    [Key(2)]
    public string ApplicationName { get; set; } = null!;

    public override string ToString() => $"{Address}:{Port}";
}
