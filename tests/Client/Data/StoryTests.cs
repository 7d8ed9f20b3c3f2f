using Solvane.Quorin.Data.Scenario;
using Talmet.Quorin.Asset;

namespace Client.Tests.Data;

public sealed class StoryTests : IDisposable
{
    private readonly Faces faces = new();

    public StoryTests() => AssetLoader.AddHandler(faces);

    public void Dispose() => AssetLoader.RemoveHandler(faces);

    [Fact]
    public void Faces_are_fetched_once_and_again_after_a_failure()
    {
        Assert.ThrowsAny<Exception>(() => FaceTypeMasterCache.FetchAsync().Await());
        Assert.Null(FaceTypeMasterCache.All);

        faces.Text = File.ReadAllText(Path.Combine(Resources.ContentRoot, "bundles", "scenarioscripts", "FaceTypeMaster.json"));
        FaceTypeMasterCache.FetchAsync().Await();
        FaceTypeMasterCache.FetchAsync().Await();

        Assert.Equal(2, faces.Count);
        Assert.Equal(FaceTypeMasterCache.All![1], FaceTypeMasterCache.ByFriendlyName!["Smile"]);
        Assert.True(FaceTypeMasterCache.All[1] is { EyePattern: > 0, MouthPattern: > 0 });
    }

    [Fact]
    public void Things_in_stories_are_found_by_their_names()
    {
        Assert.True(ScenarioItemMasterCache.ById.ContainsKey("Lantern"));
        Assert.True(ScenarioItemMasterCache.ById.TryGetValue("Lantern", out var item));
        Assert.Same(item, ScenarioItemMasterCache.ById["Lantern"]);
        Assert.Equal("Assets/ExternalResources/Textures/Scenario/ScenarioItems/Lantern.tga", item.Asset.AssetPath);
    }

    private sealed class Faces : AssetLoaderHandler
    {
        public string? Text { get; set; }

        public int Count { get; private set; }

        public override IObservable<T?> LoadAsync<T>(IQuorinDynamicAsset info, bool autoUnload)
            where T : class
        {
            Count++;
            return Observable.Return(Text as T);
        }
    }
}
