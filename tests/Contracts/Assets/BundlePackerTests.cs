/*
 * Checks the packed form of an asset folder and the digest that describes it. The constructor
 * fills a new temporary folder with two files for each test and Dispose deletes it, so a test may
 * rewrite or rename files without touching another.
 */
using System.Buffers.Binary;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Assets;

namespace Contracts.Tests.Assets;

public sealed class BundlePackerTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    public BundlePackerTests()
    {
        folder.CreateSubdirectory("Faces");
        Write("Faces/Smile.svg", "<svg/>");
        Write("Banner.xml", "<Banner/>");
    }

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public async Task A_bundle_is_its_list_and_the_bytes_of_its_files()
    {
        var stream = new MemoryStream();
        await BundlePacker.PackAsync(folder.FullName, "home/spring", stream);

        var bytes = stream.ToArray();
        // A little-endian Int32 opens the stream with the length of the list; its own 4 bytes are
        // added to reach the first file byte.
        var head = 4 + BinaryPrimitives.ReadInt32LittleEndian(bytes);
        var contents = MessagePackSerializer.Deserialize<BundleContents>(
            bytes.AsMemory(4..head), MessagePackSerializerOptions.Standard.WithResolver(Payload.Resolver));
        Assert.Equal("home/spring", contents.Name);
        // Banner.xml comes first though it was written last, and the joined bytes below must keep
        // the order of this list.
        Assert.Equal([("Banner.xml", 9), ("Faces/Smile.svg", 6)], contents.Files.Select(file => (file.Path, file.Length)));
        Assert.Equal("<Banner/><svg/>"u8, bytes.AsSpan(head));
    }

    [Fact]
    public void The_digest_changes_with_a_file_and_its_name()
    {
        var before = Digest();
        // Still 9 bytes long, so a digest over names and lengths alone would not change.
        Write("Banner.xml", "<banner/>");
        var changed = Digest();
        File.Move(Path.Combine(folder.FullName, "Banner.xml"), Path.Combine(folder.FullName, "Ribbon.xml"));

        Assert.Equal(16, before.Length);
        // Byte arrays compare by reference, so Distinct needs the hex text.
        Assert.Equal(3, new[] { before, changed, Digest() }.Select(Convert.ToHexString).Distinct().Count());
    }

    private byte[] Digest() => BundlePacker.Describe(folder.FullName, "any").Digest;

    private void Write(string path, string text) => File.WriteAllText(Path.Combine(folder.FullName, path), text);
}
