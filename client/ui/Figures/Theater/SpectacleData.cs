using Talmet.Quorin.Asset;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Features.Spectacle.Data;

/// <summary>How a character looks on stage.</summary>
public sealed class SpectacleData : DataAsset
{
    public int CharacterId;

    /// <summary>The figure.</summary>
    public string AssetPath = "";

    /// <summary>In hundredths, as the place.</summary>
    public int Scale = 100;
    public int RootX;
    public int RootY;
    public Elements Element;
    public SpectacleSummonReversalType ReversalType;

    /// <summary>What moves with the figure.</summary>
    public SpectacleChildData[] Children = [];
}

/// <summary>Something that hangs on a bone of a figure on stage.</summary>
public sealed class SpectacleChildData
{
    public string AssetPath = "";
    public string FollowBoneName = "root";
    public SpectacleChildType ChildType;
    public SpectacleLifeType LifeType;

    /// <summary>The animations during which it is shown.</summary>
    public SpectacleAnimationType TargetAnimationType;

    /// <summary>Negative numbers lie behind the figure.</summary>
    public int DepthOrder;

    /// <summary>Shows it the other way round.</summary>
    public bool IsReversal;
}

/// <summary>The stage data of characters, each loaded when it is first needed.</summary>
public static class SpectacleMasterCache
{
    private static readonly Dictionary<int, LazyObservable<SpectacleData?>> cache = [];

    public static IObservable<SpectacleData?> GetByCharacterIdAsync(int characterId) =>
        cache.GetOrAdd(characterId, static id => LazyObservable.Create(() =>
            QuorinDynamicAsset.InBundle<SpectacleData>("data_spectacle", $"Assets/ExternalResources/Data/Spectacle/{id}/spectacle_master.asset").LoadAsync()));
}
