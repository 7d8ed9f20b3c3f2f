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

    /// <summary>The former pictures go when no screen shows them any more.</summary>
    internal void Replace(BannerResponse[] reply)
    {
        var isFirst = banners.Value is null;
        banners.Value = Array.ConvertAll(reply, static response => new BannerPlaceData(response, Decode(response.ImageBytes, $"BannerImage.{response.BannerId}")));
        if (isFirst)
        {
            LifetimeDisposables.Add(Disposable.Create(() => Array.ForEach(banners.Value!, static banner => EngineObject.Destroy(banner.Texture))));
        }
    }

    /// <summary>A broken picture keeps its place and shows nothing, so that the others still come.</summary>
    internal static Texture Decode(byte[] picture, string name)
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
