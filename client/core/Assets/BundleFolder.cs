/*
 * Checks and unpacks one version of a bundle for BundleDownloads, which asks IsWhole first and
 * calls UnpackAsync when the answer is false. What arrives is one stream: a four-byte length, a
 * list of that length, then the bytes of the files in the order of the list. UnpackAsync writes
 * them to a draft folder beside Path, compares each digest on the way and moves the draft to Path
 * at the end. Stored and arriving lists both pass through Check, so they obey the same rule.
 */
using System.Buffers;
using System.Buffers.Binary;
using System.Security.Cryptography;
using MessagePack;
using Solvane.Share.Assets;

namespace Solvane.Quorin.Core;

/// <summary>
/// One version of a bundle on this machine: its files below its name, and the list that came with them.
/// The folder exists only once everything is in it.
/// </summary>
/// <param name="digest">What the bundle's digest must be, if that is known.</param>
internal sealed class BundleFolder(string path, string name, byte[]? digest)
{
    private const string ListName = "contents.bundle";
    /// <summary>
    /// 16 &lt;&lt; 20 is 16,777,216 bytes; a list of exactly that length is still read.
    /// </summary>
    private const int ListLimit = 16 << 20;
    /// <summary>
    /// With 0.1 seconds after each failed try but the last, 20 tries wait 19 times, about 1.9
    /// seconds in all.
    /// </summary>
    private const int MostTries = 20;

    /// <summary>
    /// Hides System.IO.Path inside this class, hence the full name wherever that one is meant.
    /// </summary>
    public string Path { get; } = path;

    /// <summary>Whether every file is there as it came.</summary>
    public bool IsWhole()
    {
        try
        {
            // A missing file throws an IOException, which the catch below turns into false, so the
            // caller fetches the bundle again.
            return Directory.Exists(Path) && Check(StoredRecord.Read<BundleContents>(File.ReadAllBytes(ListPath(Path))))
                .Files.All(file => IsWhole(file, PathOf(Path, file)));
        }
        catch (Exception fault) when (fault is IOException or MessagePackSerializationException or InvalidDataException or ArgumentException)
        {
            Log.Warning($"The stored bundle '{name}' is damaged and is fetched anew: {fault.Message}");
            return false;
        }
    }

    public async Task<Unit> UnpackAsync(HttpContent content, CancellationToken cancellation)
    {
        // Lies beside Path, so that the move is only a rename, and the new Guid keeps two
        // unpackings apart. FindStored deletes drafts that a killed run left behind.
        var draft = $"{Path}.{Guid.NewGuid():N}";
        try
        {
            await using var source = await content.ReadAsStreamAsync(cancellation).ConfigureAwait(false);
            await UnpackAsync(source, draft, cancellation).ConfigureAwait(false);
            await PutInPlaceAsync(draft, cancellation).ConfigureAwait(false);
            return Unit.Default;
        }
        finally
        {
            // After a successful move the draft is gone and this does nothing; after a fault or a
            // cancellation it removes the half-filled folder.
            Delete(draft);
        }
    }

    private static string ListPath(string folder) => System.IO.Path.Combine(folder, ListName);

    private static void Delete(string folder)
    {
        if (Directory.Exists(folder))
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static bool IsWhole(BundleFile file, string path)
    {
        using var stream = File.OpenRead(path);
        // Comparing the lengths first spares hashing a file that was cut short.
        return stream.Length == file.Length && SHA256.HashData(stream).AsSpan().SequenceEqual(file.Digest);
    }

    private static async Task<byte[]> ReadListAsync(Stream source, CancellationToken cancellation)
    {
        var head = new byte[sizeof(int)];
        await source.ReadExactlyAsync(head, cancellation).ConfigureAwait(false);
        var length = BinaryPrimitives.ReadInt32LittleEndian(head);
        // Tested before the array is allocated, because the length comes straight from the stream.
        if (length is < 0 or > ListLimit)
        {
            throw new InvalidDataException($"A list of {length} bytes can't be right.");
        }

        var list = new byte[length];
        await source.ReadExactlyAsync(list, cancellation).ConfigureAwait(false);
        return list;
    }

    private static async Task ReadFileAsync(Stream source, BundleFile file, string path, CancellationToken cancellation)
    {
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(path)!);
        var buffer = ArrayPool<byte>.Shared.Rent(1 << 16);
        try
        {
            using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
            await using var target = File.Create(path);
            for (var left = file.Length; left > 0;)
            {
                // Takes no more than the file has left, as the byte after it belongs to the next
                // file. With a buffer of 65,536 bytes, a file of 150,000 is read as 65,536, 65,536
                // and 18,928.
                var part = buffer.AsMemory(0, (int)Math.Min(buffer.Length, left));
                await source.ReadExactlyAsync(part, cancellation).ConfigureAwait(false);
                hash.AppendData(part.Span);
                await target.WriteAsync(part, cancellation).ConfigureAwait(false);
                left -= part.Length;
            }

            if (!hash.GetHashAndReset().AsSpan().SequenceEqual(file.Digest))
            {
                throw new InvalidDataException($"'{file.Path}' arrived damaged.");
            }
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(buffer);
        }
    }

    /// <summary>Windows refuses as long as a virus scanner looks into either folder, which is over soon.</summary>
    private async Task PutInPlaceAsync(string draft, CancellationToken cancellation)
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                // Directory.Move refuses a target that exists, so the old folder goes first. If
                // only the move failed, the next try finds nothing to delete and moves again.
                Delete(Path);
                Directory.Move(draft, Path);
                return;
            }
            catch (Exception fault) when (tries < MostTries && fault is IOException or UnauthorizedAccessException)
            {
                await Task.Delay(TimeSpan.FromSeconds(0.1), TimeProvider.System, cancellation).ConfigureAwait(false);
            }
        }
    }

    private async Task UnpackAsync(Stream source, string folder, CancellationToken cancellation)
    {
        var list = await ReadListAsync(source, cancellation).ConfigureAwait(false);
        foreach (var file in Check(StoredRecord.Read<BundleContents>(list)).Files)
        {
            await ReadFileAsync(source, file, PathOf(folder, file), cancellation).ConfigureAwait(false);
        }

        // ReadFileAsync creates folders only for files, so a list without files would leave none
        // to write to.
        Directory.CreateDirectory(folder);
        await File.WriteAllBytesAsync(ListPath(folder), list, cancellation).ConfigureAwait(false);
    }

    /// <summary>The list, if it is that of this bundle in the expected state.</summary>
    private BundleContents Check(BundleContents contents) =>
        contents.Name == name && (digest is null || contents.Digest.AsSpan().SequenceEqual(digest))
            ? contents
            : throw new InvalidDataException($"This is another state of the bundle, or another bundle: '{contents.Name}'.");

    /// <summary>
    /// Files go one level down, below the bundle's name, while the list lies directly in the
    /// folder.
    /// </summary>
    private string PathOf(string folder, BundleFile file) => LocalPath.Below(System.IO.Path.Combine(folder, name), file.Path);
}
