namespace Solvane.Share.Assets;

/// <summary>The bundles that a client should fetch ahead of use. Others load when they are first asked for.</summary>
[MessagePackObject]
public sealed class BundleManifest
{
    [Key(0)]
    public BundleInfo[] Bundles { get; set; } = [];
}

[MessagePackObject]
public sealed class BundleInfo
{
    /// <summary>Its folder below the bundles' folder, with slashes.</summary>
    [Key(0)]
    public string Name { get; set; } = "";

    /// <summary>16 bytes that change with any file of the bundle.</summary>
    [Key(1)]
    public byte[] Digest { get; set; } = [];

    /// <summary>All bundles that it needs, directly or not.</summary>
    [Key(2)]
    public string[] Dependencies { get; set; } = [];

    /// <summary>Whether clients fetch it only when they need it.</summary>
    [Key(3)]
    public bool IsOnDemand { get; set; }
}
