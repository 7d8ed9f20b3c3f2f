/*
 * Checks how an asset path becomes a resource path, how a missing resource ends, and how requests
 * pass through a chain of handlers. The handlers sit in a static list on AssetLoader, so the chain
 * test takes out in a finally block what it put in, and then checks that the former first handler
 * is back at index 0.
 */
using Talmet.Quorin.Asset;

namespace Foundation.Tests;

public sealed class AssetLoaderTests
{
    /// <summary>
    /// The last Resources folder counts, and just the last extension is cut:
    /// Pack/Resources/Sub/x.y.png gives Sub/x.y. A file directly under Assets/Resources, or a path
    /// without such a folder, comes back whole.
    /// </summary>
    [Theory]
    [InlineData("Assets/Game/Resources/UI/Icons/star.png", "UI/Icons/star")]
    [InlineData("Assets/Art/Resources/Pack/Resources/Sub/x.y.png", "Sub/x.y")]
    [InlineData("Assets/Resources/star.png", "Assets/Resources/star.png")]
    [InlineData("Ui/Panel", "Ui/Panel")]
    public void A_project_path_tells_the_path_among_the_resources(string path, string expected) =>
        Assert.Equal(expected, new QuorinDynamicAsset<Sprite> { AssetPath = path }.ResourcePath);

    [Fact]
    public void A_missing_resource_gives_nothing_and_is_reported()
    {
        var log = new List<string>();
        using var listening = ObservableLogger.Listener.Subscribe(entry => log.Add(entry.Message));
        // A null value turns into "/" here, so "/ end" means one null and then a normal
        // completion, not an error.
        Assert.Equal("/ end", new QuorinDynamicAsset<string> { AssetPath = "Assets/Resources/Term/Nowhere.json" }.LoadAsync().Select(text => text + "/").Record().ToString());
        Assert.Equal(["Can't load a resource: AssetBundle=; AssetPath=Assets/Resources/Term/Nowhere.json"], log);
    }

    [Fact]
    public void Handlers_stand_where_they_are_put_and_pass_requests_inward()
    {
        var (first, outer, inner) = (AssetLoader.Handlers[0], new Shout("outer "), new Shout("inner "));
        AssetLoader.AddHandler(outer);
        // The list runs from the outside in: inner lands behind outer and ahead of the former
        // first handler.
        AssetLoader.InsertHandlerBefore(inner, outer);
        try
        {
            Assert.Equal([outer, inner, first], AssetLoader.Handlers.Take(3));
            Assert.Equal("outer inner x end", AssetLoader.LoadAsync<string>(new QuorinDynamicAsset<string> { AssetPath = "x" }).Record().ToString());
        }
        finally
        {
            AssetLoader.RemoveHandler(outer);
            AssetLoader.RemoveHandler(inner);
        }

        Assert.Same(first, AssetLoader.Handlers[0]);
    }

    private sealed class Shout(string word) : AssetLoaderHandler
    {
        /// <summary>
        /// Only outer has a Shout within and passes the request on; inner answers with the path
        /// itself. So "x" becomes "inner x" and then "outer inner x". The casts through object hold
        /// just for T = string.
        /// </summary>
        public override IObservable<T?> LoadAsync<T>(IQuorinDynamicAsset info, bool autoUnload)
            where T : class => (InnerHandler is Shout ? base.LoadAsync<T>(info, autoUnload) : Observable.Return((T?)(object)info.AssetPath))
                .Select(text => (T?)(object)(word + text));
    }
}
