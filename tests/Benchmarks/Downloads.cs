/*
 * Measures a complete fetch through AssetManager from a file server in this process. The files and
 * their manifest are made once; each run fetches the manifest, then all it lists, and plays until
 * the sequence completes.
 */
using System.Security.Cryptography;
using Client.Tests.Assets;
using Solvane.Quorin;
using Solvane.Quorin.Core;

namespace Benchmarks;

/// <summary>What a player waits for while the game fetches its files.</summary>
internal static class Downloads
{
    private const int Files = 100;

    [Benchmark("Downloads: 100 files of 1 MB, each checked, from this machine")]
    public static Action Fetch()
    {
        var server = new FileServer();
        var manifest = new AssetManifest { CategoryName = "benchmark" };
        for (var i = 0; i < Files; i++)
        {
            var content = RandomNumberGenerator.GetBytes(1_000_000);
            server.Files[$"/{i}"] = content;
            // The hash must be of these very bytes, since the download is checked against it.
            manifest.FileInfoList.Add(new() { FileName = $"{i}", Hash = SHA1.HashData(content), DividedUnitCount = 1 });
        }

        server.Files["/list"] = StoredRecord.Write(manifest);
        var address = new Uri(server.Address + "/list");
        return () =>
        {
            var isDone = false;
            AssetManager.FetchManifestAsync(address, true).SelectMany(fetched => AssetManager.UpdateAssetAsync(fetched)).Subscribe(_ => { }, () => isDone = true);
            Player.Play(() => isDone);
            // Without this the next run would find the files already there.
            AssetManager.RemoveManifestAndAsset(address);
        };
    }
}
