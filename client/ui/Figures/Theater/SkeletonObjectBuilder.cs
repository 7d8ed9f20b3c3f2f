using Solvane.Quorin.Features.Spectacle.Data;
using Talmet.Quorin.Asset;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Features.Spectacle.Builder;

/// <summary>Builds the figures that stand on stage, with effects, further figures and a magic square.</summary>
public static class SkeletonObjectBuilder
{
    /// <summary>Far from everything that cameras see.</summary>
    internal static readonly Vector3 BuildPosition = new(0, -1500, 0);

    private static readonly Dictionary<int, LazyObservable<SkeletonObjectBuildData>> cachedData = [];
    private static readonly Dictionary<Elements, CacheableQuorinDynamicAsset<SceneObject>> magicSquares = new()
    {
        [Elements.Fire] = MagicSquare("Fire"),
        [Elements.Thunder] = MagicSquare("Lightning"),
        [Elements.Water] = MagicSquare("Water"),
        [Elements.Light] = MagicSquare("Shine"),
        [Elements.Dark] = MagicSquare("Dark"),
    };

    /// <summary>Gives the figure once everything is there. It is switched off and outlives scenes until it is destroyed.</summary>
    /// <param name="magicSquareInclination">How far the square leans back, in degrees.</param>
    /// <param name="isLocked">Shows the figure as a dark shape.</param>
    public static IObservable<SkeletonObject> BuildAsync(
        int characterId,
        bool withEffect,
        bool withMagicSquare,
        Layer layer,
        SortingLayer sortingLayer,
        int sortingOrder,
        float magicSquareInclination,
        bool isLocked) => LoadSpectacleDataAsync(characterId).SelectMany(data =>
        {
            var assembly = new SkeletonObjectAssembly(data, new(layer, sortingLayer, sortingOrder), isLocked);
            var figure = assembly.StandAsync().SelectMany(_ => assembly.AddChildrenAsync(withEffect));
            var whole = withMagicSquare
                ? figure.SelectMany(_ => magicSquares[data.Element].LoadAsync())
                    .Select(square => assembly.AddMagicSquare(square, magicSquareInclination))
                : figure;
            return whole.EnsureIfEmpty(assembly.Discard);
        });

    private static CacheableQuorinDynamicAsset<SceneObject> MagicSquare(string element) =>
        new(QuorinDynamicAsset.InBundle<SceneObject>(StageAssets.SharedEffects, $"Assets/ExternalResources/Effects/Spectacle/Share/VfxMagicSquare{element}.prefab"));

    private static LazyObservable<SkeletonObjectBuildData> LoadSpectacleDataAsync(int characterId) =>
        cachedData.GetOrAdd(characterId, static id => LazyObservable.Create(() => SpectacleMasterCache.GetByCharacterIdAsync(id)
            .Select(data => new SkeletonObjectBuildData(data ?? throw new KeyNotFoundException($"Character {id} has no stage data.")))));
}
