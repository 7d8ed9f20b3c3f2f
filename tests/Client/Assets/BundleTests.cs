using System.Runtime.CompilerServices;
using MessagePack;
using Solvane.Quorin.Core;
using Solvane.Rpc;
using Solvane.Share.Assets;
using Talmet.Quorin.Asset;

namespace Client.Tests.Assets;

public sealed class BundleTests : IDisposable
{
    private const string Prefix = "/AssetBundle/Android/";

    private readonly FileServer server = new();
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    private readonly string formerCache = Application.TemporaryFolder;
    private int version = 1;

    public BundleTests()
    {
        Application.TemporaryFolder = folder.CreateSubdirectory("cache").FullName;
        ObservableAssetBundle.Source = new BundleDownloads();
        ObservableAssetBundle.AssetBundleBaseURL = server.Address;
        ObservableAssetBundle.AssetBundleVersionHandler = _ => version;
        Pack("Story/Scripts", ("One.txt", "once"), ("Deep/Two.txt", "twice"));
        List();
    }

    public void Dispose()
    {
        ObservableAssetBundle.UnloadAll();
        server.Dispose();
        Application.TemporaryFolder = formerCache;
        folder.Delete(recursive: true);
    }

    [Fact]
    public void An_asset_is_found_by_the_end_of_its_path()
    {
        Assert.Equal("once", Load("Story/Scripts", "Story/Scripts/One"));
        Assert.Equal("twice", Load("Story/Scripts", "Assets/Data/Scripts/Deep/Two.prefab"));
        Assert.Null(Load("Story/Scripts", "Assets/Data/Scripts/Three.prefab"));
        Assert.Equal([Prefix + "Android", Prefix + "Story/Scripts"], server.Requests);
    }

    [Fact]
    public void A_bundle_sees_those_that_it_depends_on_and_loads_them_first()
    {
        Pack("Cards", ("Card.xml", """<Template><Text with="TermSetter"><Use template="Parts/Label"/></Text></Template>"""));
        Pack("Parts", ("Label.xml", """<Template><Use template="Marks/Lamp"/></Template>"""));
        Pack("Marks", ("Lamp.xml", """<Template><Text text="燈"/></Template>"""));
        List(("Cards", ["Parts", "Marks"]), ("Parts", ["Marks"]), ("Marks", []));
        var card = new QuorinDynamicAsset<SceneObject> { AssetType = QuorinDynamicAssetType.AssetBundle, AssetBundleName = "Cards", AssetPath = "Cards/Card" }.LoadAsync().Await();
        Assert.Equal("燈", card!.Transform.GetChild(0).GetComponent<Text>()!.text);
    }

    [Fact]
    public void A_stored_version_is_used_again_unless_it_is_damaged()
    {
        Load("Story/Scripts", "One");
        Restart();
        Assert.Equal("once", Load("Story/Scripts", "One"));
        Assert.Single(server.Requests, Prefix + "Story/Scripts");

        Restart();
        var stored = StoredFile("One.txt");
        File.WriteAllText(stored, "ONCE");
        Assert.Equal("once", Load("Story/Scripts", "One"));

        Restart();
        Pack("Story/Scripts", ("One.txt", "anew"));
        version++;
        Assert.Equal("anew", Load("Story/Scripts", "One"));
        Assert.Equal("anew", File.ReadAllText(StoredFile("One.txt")));
    }

    [Fact]
    public void A_bundle_that_comes_on_demand_is_fetched_again_only_when_it_has_changed()
    {
        ListOnDemand("Story/Scripts");
        Load("Story/Scripts", "One");
        Assert.Equal(1, Fetches());

        Restart();
        version++;
        ListOnDemand("Story/Scripts");
        Assert.Equal("once", Load("Story/Scripts", "One"));
        Assert.Equal(1, Fetches());

        Restart();
        Pack("Story/Scripts", ("One.txt", "anew"));
        ListOnDemand("Story/Scripts");
        Assert.Equal("anew", Load("Story/Scripts", "One"));
        Assert.Equal("anew", File.ReadAllText(StoredFile("One.txt")));

        int Fetches() => server.Requests.Count(static request => request == Prefix + "Story/Scripts");
    }

    [Fact]
    public void A_cut_connection_is_tried_once_more_and_leaves_nothing_behind()
    {
        server.Cuts = 1;
        Load("Story/Scripts", "One");
        server.Cuts = 2;
        version++;
        ObservableAssetBundle.UnloadAll();
        var error = Assert.Throws<InvalidOperationException>(() => Load("Story/Scripts", "One"));
        Assert.StartsWith($"Could not download AssetBundle '{server.Address}{Prefix}Story/Scripts?", error.Message);
        Assert.Single(Directory.GetDirectories(Path.Combine(Application.TemporaryFolder, "Bundles", "Story%2FScripts")));

        Assert.Equal("once", Load("Story/Scripts", "One"));
    }

    [Fact]
    public void A_bundle_that_can_t_take_its_place_yet_does_so_as_soon_as_it_can()
    {
        Load("Story/Scripts", "One");
        var place = StoredFile("contents.bundle")[..^"/contents.bundle".Length];
        Directory.Delete(place, recursive: true);
        File.WriteAllText(place, "in the way");
        Restart();
        using var removal = new Timer(_ => File.Delete(place), null, 300, Timeout.Infinite);

        Assert.Equal("once", Load("Story/Scripts", "One"));
        Assert.Equal("once", File.ReadAllText(StoredFile("One.txt")));
    }

    [Theory]
    [InlineData("../../One.txt")]
    [InlineData("/tmp/One.txt")]
    [InlineData("Deep/../../../One.txt")]
    public void A_name_that_leads_out_of_the_bundle_is_refused(string path)
    {
        var contents = new BundleContents { Name = "Bad", Files = [new() { Path = path, Length = 0 }] };
        var head = MessagePackSerializer.Serialize(contents, MessagePackSerializerOptions.Standard.WithResolver(Payload.Resolver));
        server.Files[Prefix + "Bad"] = [.. BitConverter.GetBytes(head.Length), .. head];
        Assert.IsType<ArgumentException>(Assert.Throws<InvalidOperationException>(() => Load("Bad", "One")).InnerException);
    }

    [Fact]
    public void A_bundle_that_differs_from_the_manifest_is_refused()
    {
        List(("Story/Scripts", []));
        Pack("Story/Scripts", ("One.txt", "forged"));
        Assert.Throws<InvalidOperationException>(() => Load("Story/Scripts", "One"));
    }

    [Fact]
    public void An_update_fetches_ten_at_a_time_and_leaves_held_bundles_alone()
    {
        var names = Enumerable.Range(0, 25).Select(i => $"Bundle{i}").ToArray();
        foreach (var name in names)
        {
            Pack(name, ("One.txt", name));
        }

        using (ObservableAssetBundle.ReserveAssetBundle("Bundle3"))
        {
            Assert.Equal("Bundle3", Load("Bundle3", "One"));
            Pack("Bundle3", ("One.txt", "new"));
            version++;
            server.Crowd = 10;
            var progress = new Reports();
            ObservableAssetBundle.UpdateAssetBundles(names, progress).Await();
            Assert.Equal(Enumerable.Range(1, 25), progress);
            Assert.Equal(10, server.MostAtOnce);
            Assert.Equal("Bundle3", Load("Bundle3", "One"));
        }

        ObservableAssetBundle.UnloadAll();
        var requests = server.Requests.Count;
        Assert.Equal("new", Load("Bundle3", "One"));
        Assert.Equal(requests, server.Requests.Count);
    }

    [Fact]
    public void A_bundle_that_is_unloaded_keeps_nothing_but_what_is_in_use()
    {
        const string clip = """<Clip><Set LocalScale="0: 1"/></Clip>""";
        Pack("Moves", ("Wave.xml", clip), ("Bow.xml", clip));
        List(("Moves", []));
        var used = Load<AnimationClip>("Moves", "Wave");
        var unused = LoadForAMoment("Moves", "Bow");

        ObservableAssetBundle.UnloadAll();
        GC.Collect();

        Assert.False(unused.IsAlive);
        Assert.NotNull(used);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference LoadForAMoment(string bundle, string path) => new(Load<AnimationClip>(bundle, path));

    private static string? Load(string bundle, string path) => Load<string>(bundle, path);

    private static T? Load<T>(string bundle, string path)
        where T : class =>
        new QuorinDynamicAsset<T> { AssetType = QuorinDynamicAssetType.AssetBundle, AssetBundleName = bundle, AssetPath = path }.LoadAsync().Await();

    private static string StoredFile(string name) => Assert.Single(Directory.GetFiles(Application.TemporaryFolder, name, SearchOption.AllDirectories));

    /// <summary>Forgets what a running game knows, but not what it has stored.</summary>
    private static void Restart()
    {
        ObservableAssetBundle.UnloadAll();
        ObservableAssetBundle.Source = new BundleDownloads();
    }

    private void Pack(string name, params (string Path, string Text)[] files)
    {
        var source = folder.CreateSubdirectory("source/" + Guid.NewGuid());
        foreach (var (path, text) in files)
        {
            var file = Path.Combine(source.FullName, path);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text);
        }

        var stream = new MemoryStream();
        BundlePacker.PackAsync(source.FullName, name, stream).Wait();
        server.Files[Prefix + name] = stream.ToArray();
    }

    private void List(params (string Name, string[] Dependencies)[] bundles) =>
        Publish([.. bundles.Select(bundle => new BundleInfo { Name = bundle.Name, Digest = DigestOf(bundle.Name), Dependencies = bundle.Dependencies })]);

    private void ListOnDemand(string name) => Assert.Empty(Publish([new() { Name = name, Digest = DigestOf(name), IsOnDemand = true }]).Bundles);

    private BundleCatalog Publish(BundleInfo[] bundles)
    {
        var manifest = new BundleManifest { Bundles = bundles };
        server.Files[Prefix + "Android"] = MessagePackSerializer.Serialize(manifest, MessagePackSerializerOptions.Standard.WithResolver(Payload.Resolver));
        return ObservableAssetBundle.UpdateBundleManifest(true).Await();
    }

    private byte[] DigestOf(string name)
    {
        var packed = server.Files[Prefix + name];
        return MessagePackSerializer.Deserialize<BundleContents>(
            packed.AsMemory(4, BitConverter.ToInt32(packed)), MessagePackSerializerOptions.Standard.WithResolver(Payload.Resolver)).Digest;
    }
}
