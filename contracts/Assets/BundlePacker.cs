/*
 * Describes a folder's files and streams them as one bundle. PackAsync first has the public
 * Describe build the sorted record, for which the private Describe hashes each file, then writes
 * length, record and file bytes.
 */
using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Solvane.Share.Assets;

/// <summary>Turns a folder into a bundle.</summary>
public static class BundlePacker
{
    /// <summary>Lists a folder's files, in an order that doesn't depend on the machine.</summary>
    /// <param name="folder">The bundle's folder.</param>
    /// <param name="name">The bundle's name.</param>
    public static BundleContents Describe(string folder, string name) => new()
    {
        Name = name,
        Files = [.. Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
            .Select(path => Describe(new FileInfo(path), Path.GetRelativePath(folder, path)))
            .OrderBy(file => file.Path, StringComparer.Ordinal)],
    };

    /// <summary>
    /// Writes at the target's current position and leaves it open for the caller.
    /// </summary>
    public static async Task PackAsync(string folder, string name, Stream target)
    {
        // Reads each file once for its hash; the copy below reads it again, so the folder must not
        // change in between.
        var contents = Describe(folder, name);
        var head = MessagePackSerializer.Serialize(contents, MessagePackSerializerOptions.Standard.WithResolver(Payload.Resolver));
        var length = new byte[sizeof(int)];
        BinaryPrimitives.WriteInt32LittleEndian(length, head.Length);
        await target.WriteAsync(length);
        await target.WriteAsync(head);
        foreach (var file in contents.Files)
        {
            // Follows the record's order, as nothing in the stream separates the files.
            await using var source = File.OpenRead(Path.Combine(folder, file.Path));
            await source.CopyToAsync(target);
        }
    }

    private static BundleFile Describe(FileInfo file, string path)
    {
        using var stream = file.OpenRead();
        // Slashes are set before the caller sorts, so the order is the same on each platform.
        return new() { Path = path.Replace(Path.DirectorySeparatorChar, '/'), Length = file.Length, Digest = SHA256.HashData(stream) };
    }
}
