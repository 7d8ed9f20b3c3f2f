using Solvane.Share.Responses.Home;

namespace Assets.Scripts.Areas.Shared.Scripts;

/// <summary>The banners of one place on a screen, in the server's order.</summary>
/// <param name="sceneName">The server's name for the place.</param>
public sealed class BannersPlaceModel(string sceneName) : DisposableLogicBase
{
    private readonly ReactiveProperty<BannerPlaceData[]?> banners = new();

    public string SceneName { get; } = sceneName;

    /// <summary>None before the first fetch.</summary>
    public IReadOnlyReactiveProperty<BannerPlaceData[]?> BannerPlaceDatas => banners;

    /// <summary>Fetches the banners anew.</summary>
    public IObservable<Unit> UpdateBannersPlaceDataAsync() => new SolvaneClient().Home.GetBannerResponsesBySceneNameAsync(SceneName)
        .Do(Replace)
        .Select(static _ => Unit.Default);

    internal void Replace(BannerResponse[] reply) => banners.Value = Array.ConvertAll(reply, CreateBannerPlaceData);

    private BannerPlaceData CreateBannerPlaceData(BannerResponse response)
    {
        var texture = Decode(response.ImageBytes, $"BannerImage.{response.BannerId}");
        LifetimeDisposables.Add(Disposable.Create(() => EngineObject.Destroy(texture)));
        return new(response, texture);
    }

    /// <summary>A broken picture keeps its place and shows nothing, so that the others still come.</summary>
    private static Texture Decode(byte[] picture, string name)
    {
        try
        {
            return Texture.FromEncoded(picture, name);
        }
        catch (InvalidDataException)
        {
            return new(1, 1) { Name = name };
        }
    }
}
