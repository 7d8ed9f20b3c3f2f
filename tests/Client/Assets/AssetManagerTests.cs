using System.Security.Cryptography;
using System.Text;
using Solvane.Quorin;
using Solvane.Quorin.Core;

namespace Client.Tests.Assets;

public sealed class AssetManagerTests : IDisposable
{
    private readonly FileServer server = new();
    private readonly Uri manifestUri;
    private readonly List<AssetFileInfo> files = [];

    public AssetManagerTests() => manifestUri = new($"{server.Address}/sounds/v1/list");

    private static string CachedManifest => Path.Combine(Application.PersistentFolder, "AssetManifestCache2", "list");

    public void Dispose()
    {
        AssetManager.RemoveManifestAndAssetAll();
        server.Dispose();
    }

    [Fact]
    public void Files_are_fetched_once_and_found_by_name()
    {
        Offer("Bgm/Home.ogg", "home");
        Offer("Bgm/#1 100%41.ogg", "odd");
        Offer("Voice.ogg", "hello", pieces: 3);
        files.Add(new() { FileName = "Tap.ogg", IsBuiltin = true });

        var fetched = Fetch();
        Assert.Equal(4, fetched.UpdatableAssetFiles.Length);
        Assert.Equal([1, 2, 3, 4, 5, 6], Update(fetched));
        AssetManager.UpdateManifestFromFetchResult(fetched);

        Assert.Equal("home", File.ReadAllText(AssetManager.GetAssetPath("Bgm/Home.ogg")));
        Assert.Equal("odd", File.ReadAllText(AssetManager.GetAssetPath("Bgm/#1 100%41.ogg")));
        Assert.Equal("hello", File.ReadAllText(AssetManager.GetAssetPath("Voice.ogg")));
        Assert.True(AssetManager.VerifyAsset("Voice.ogg"));
        Assert.Equal(["/sounds/v1/Voice.ogg.0", "/sounds/v1/Voice.ogg.1", "/sounds/v1/Voice.ogg.2"], server.Requests.Where(path => path.Contains("Voice")));
        Assert.Equal((Path.Combine(Resources.Folder.Root, "Tap.ogg"), true, false), (AssetManager.GetAssetPath("Tap.ogg"), AssetManager.IsBuiltinAsset("Tap.ogg"), AssetManager.IsBuiltinAsset("Voice.ogg")));
        Assert.Equal(("", false), (AssetManager.GetAssetPath("Other.ogg"), AssetManager.IsManagedAsset("Other.ogg")));
        Assert.Equal(["Bgm/Home.ogg", "Bgm/#1 100%41.ogg", "Voice.ogg", "Tap.ogg"], AssetManager.GetAssetFileList(manifestUri));
        Assert.False(Fetch().NeedUpdate);
    }

    [Fact]
    public void New_changed_and_lost_files_are_fetched_again()
    {
        Offer("Same", "1");
        Offer("Changed", "1");
        Offer("Lost", "1");
        AssetManager.UpdateManifestFromFetchResult(UpdateAll());

        File.Delete(AssetManager.GetAssetPath("Lost"));
        files.Clear();
        Offer("Same", "1");
        Offer("Changed", "2");
        Offer("Lost", "1");
        Offer("New", "1");
        Assert.Equal(["Changed", "Lost", "New"], Fetch().UpdatableAssetFiles.Select(file => file.FileName));
    }

    [Fact]
    public void A_damaged_or_broken_download_leaves_the_old_file_and_is_repeated_next_time()
    {
        Offer("File", "old");
        AssetManager.UpdateManifestFromFetchResult(UpdateAll());
        files.Clear();
        Offer("File", "new");
        server.Files["/sounds/v1/File"] = "net"u8.ToArray();

        var fetched = Fetch();
        Assert.Equal("アセットファイル [File] が破損しています", Assert.Throws<AssetFileBrokenException>(() => AssetManager.UpdateAssetAsync(fetched).Await()).Message);
        server.Cuts = 1;
        Assert.Equal(150, DownloadErrors.Find(Assert.ThrowsAny<IOException>(() => AssetManager.UpdateAssetAsync(fetched).Await())));
        Assert.Equal("old", File.ReadAllText(AssetManager.GetAssetPath("File")));
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(AssetManager.GetAssetPath("File"))!));

        server.Files["/sounds/v1/File"] = "new"u8.ToArray();
        UpdateAll();
        Assert.Equal("new", File.ReadAllText(AssetManager.GetAssetPath("File")));
    }

    [Fact]
    public void A_full_disk_leaves_the_old_file_and_is_told()
    {
        Offer("File", "old");
        AssetManager.UpdateManifestFromFetchResult(UpdateAll());
        files.Clear();
        Offer("File", "new");
        var path = AssetManager.GetAssetPath("File");

        var fetched = Fetch();
        var linker = new AssetFileLinker(files[0], fetched.FetchedManifest, new FullDisk(), new StandardAssetFileSystem());
        var failure = Assert.ThrowsAny<IOException>(() => linker.DoLink().Await());

        Assert.Equal(600, DownloadErrors.Find(failure));
        Assert.Equal("old", File.ReadAllText(path));
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(path)!));
    }

    [Fact]
    public void A_damaged_manifest_on_this_machine_counts_as_none()
    {
        Offer("File", "1");
        AssetManager.UpdateManifestFromFetchResult(UpdateAll());
        File.WriteAllText(CachedManifest, "damaged");
        Offer("Other", "1");
        AssetManager.UpdateManifestFromFetchResult(new("other", new() { CategoryName = "other" }, []));

        Assert.False(AssetManager.IsManagedAsset("File"));
        Assert.Equal(2, Fetch().UpdatableAssetFiles.Length);
    }

    [Theory]
    [InlineData("../File", "sounds")]
    [InlineData("/etc/File", "sounds")]
    [InlineData("File", "..")]
    [InlineData("File", ".,.")]
    [InlineData("File", "")]
    [InlineData("File", "/tmp")]
    public void Names_that_lead_elsewhere_are_refused(string fileName, string category)
    {
        Offer(fileName, "1");
        var fetched = Fetch(category);
        Assert.Throws<ArgumentException>(() => AssetManager.UpdateAssetAsync(fetched).Await());
    }

    [Fact]
    public void Ten_files_come_at_a_time_and_a_filter_leaves_some_out()
    {
        for (var i = 0; i < 30; i++)
        {
            Offer($"File{i}", $"{i}");
        }

        var fetched = Fetch();
        server.Crowd = 10;
        var reports = new Reports();
        AssetManager.UpdateAssetAsync(fetched, reports, file => file.FileName != "File7").Await();
        Assert.Equal(Enumerable.Range(1, 29), reports);
        Assert.Equal(10, server.MostAtOnce);
        Assert.DoesNotContain("/sounds/v1/File7", server.Requests);
    }

    [Fact]
    public void A_manifest_may_lie_in_a_local_folder()
    {
        var folder = Directory.CreateTempSubdirectory();
        File.WriteAllText(Path.Combine(folder.FullName, "File"), "local");
        files.Add(new() { FileName = "File", Hash = SHA1.HashData("local"u8), DividedUnitCount = 1 });
        File.WriteAllBytes(Path.Combine(folder.FullName, "list"), StoredRecord.Write(new AssetManifest { CategoryName = "local", FileInfoList = files }));

        var fetched = AssetManager.FetchManifestAsync(new(Path.Combine(folder.FullName, "list")), true).Await();
        AssetManager.UpdateAssetAsync(fetched).Await();
        Assert.Equal("local", File.ReadAllText(AssetManager.GetAssetPath("File")));
        Assert.Throws<NotSupportedException>(() => AssetManager.FetchManifestAsync(new("ftp://localhost/list"), false));
    }

    private static Reports Update(FetchResult fetched)
    {
        var reports = new Reports();
        AssetManager.UpdateAssetAsync(fetched, reports).Await();
        return reports;
    }

    private FetchResult UpdateAll()
    {
        var fetched = Fetch();
        Update(fetched);
        return fetched;
    }

    private FetchResult Fetch(string category = "sounds")
    {
        server.Files[manifestUri.AbsolutePath] = StoredRecord.Write(new AssetManifest { CategoryName = category, FileInfoList = files });
        return AssetManager.FetchManifestAsync(manifestUri, false).Await();
    }

    private void Offer(string name, string content, int pieces = 1)
    {
        var bytes = Encoding.UTF8.GetBytes(content);
        files.Add(new() { FileName = name, Hash = SHA1.HashData(bytes), DividedUnitCount = pieces });
        foreach (var (index, part) in bytes.Chunk((bytes.Length + pieces - 1) / pieces).Index())
        {
            server.Files[$"/sounds/v1/{name}{(pieces > 1 ? $".{index}" : "")}"] = part;
        }
    }

    /// <summary>Has room for half a file.</summary>
    private sealed class FullDisk : IAssetDownloader
    {
        public IObservable<AssetDownloadResult> Download(string savePath, AssetManifest manifest, string fileName)
        {
            File.WriteAllText(savePath, "ne");
            return Observable.Throw<AssetDownloadResult>(new IOException($"No space left on device : '{savePath}'"));
        }
    }
}
