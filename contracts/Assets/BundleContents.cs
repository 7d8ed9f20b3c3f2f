using System.Security.Cryptography;
using System.Text;

namespace Solvane.Share.Assets;

/// <summary>
/// What a packed bundle holds. A bundle on its way is the length of this record (four bytes, low byte first),
/// the record, and the bytes of its files in the record's order.
/// </summary>
[MessagePackObject]
public sealed class BundleContents
{
    [Key(0)]
    public string Name { get; set; } = "";

    [Key(1)]
    public BundleFile[] Files { get; set; } = [];

    /// <summary>16 bytes that change with any file.</summary>
    [IgnoreMember]
    public byte[] Digest => SHA256.HashData([.. Files.SelectMany(file => (byte[])[.. Encoding.UTF8.GetBytes(file.Path), 0, .. file.Digest])])[..16];
}

[MessagePackObject]
public sealed class BundleFile
{
    /// <summary>Path in the bundle, with slashes and ending. Never leads out of the bundle.</summary>
    [Key(0)]
    public string Path { get; set; } = "";

    [Key(1)]
    public long Length { get; set; }

    /// <summary>SHA-256 of its bytes.</summary>
    [Key(2)]
    public byte[] Digest { get; set; } = [];
}
