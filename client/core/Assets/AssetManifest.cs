using MessagePack;

namespace Solvane.Quorin.Core;

/// <summary>The files of one category that the server keeps for download, such as sounds or movies.</summary>
[MessagePackObject]
public sealed class AssetManifest : IMessagePackSerializationCallbackReceiver
{
    [Key(0)]
    public DateTime LastUpdate { get; set; }

    [Key(1)]
    public List<AssetFileInfo> FileInfoList { get; set; } = [];

    /// <summary>Where the files lie: the folder from which the manifest came.</summary>
    [Key(2)]
    public string? BaseUri { get; set; }

    /// <summary>The name of the folder that holds the files on this machine.</summary>
    [Key(3)]
    public string? CategoryName { get; set; }

    [IgnoreMember]
    public IReadOnlyDictionary<string, AssetFileInfo> FileInfoByFileName { get; private set; } = new Dictionary<string, AssetFileInfo>();

    public void OnBeforeSerialize()
    {
    }

    public void OnAfterDeserialize() => FileInfoByFileName = FileInfoList.ToDictionary(file => file.FileName);

    internal Uri AddressOf(string fileName) => new(BaseUri + string.Join('/', fileName.Split('/').Select(Uri.EscapeDataString)));
}

/// <summary>One file of a category.</summary>
[MessagePackObject]
public sealed class AssetFileInfo
{
    /// <summary>Its path below the category's folder.</summary>
    [Key(0)]
    public string FileName { get; set; } = "";

    /// <summary>SHA-1 of its bytes.</summary>
    [Key(1)]
    public byte[]? Hash { get; set; }

    /// <summary>It ships with the game and is never fetched.</summary>
    [Key(2)]
    public bool IsBuiltin { get; set; }

    /// <summary>In how many pieces the server keeps it.</summary>
    [Key(3)]
    public int DividedUnitCount { get; set; }
}
