/*
 * Turns the stored stage data of a character into what its figure is built from: hundredths become
 * units, and children are split by type into effects and options. Each asset path goes through
 * StageAssets.Find, which works out the bundle from the folders in the path, so moving an asset
 * changes where it is looked up.
 */
using Solvane.Quorin.Features.Spectacle.Data;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Features.Spectacle.Builder;

/// <summary>What a figure on stage is built from.</summary>
public sealed class SkeletonObjectBuildData(SpectacleData data)
{
    public int CharacterId { get; } = data.CharacterId;

    public QuorinDynamicAsset<SkeletonData> Asset { get; } = StageAssets.Find<SkeletonData>(data.AssetPath, "spine");

    /// <summary>
    /// The float divisor keeps the fraction: 85 gives 0.85, where whole numbers would give 0.
    /// </summary>
    public float Scale { get; } = data.Scale / 100f;

    public Vector3 Position { get; } = new(data.RootX / 100f, data.RootY / 100f, 0);

    public SkeletonChildBuildData<SceneObject>[] Effects { get; } =
        [.. data.Children.Where(static child => child.ChildType == SpectacleChildType.Effect).Select(static child => new SkeletonChildBuildData<SceneObject>(child))];

    public SkeletonChildBuildData<SkeletonData>[] Options { get; } =
        [.. data.Children.Where(static child => child.ChildType == SpectacleChildType.Option).Select(static child => new SkeletonChildBuildData<SkeletonData>(child))];

    public Elements Element { get; } = data.Element;

    public SpectacleSummonReversalType ReversalType { get; } = data.ReversalType;
}

/// <summary>What something that hangs on a figure is built from: a template for an effect, or another figure.</summary>
public sealed class SkeletonChildBuildData<T>(SpectacleChildData data)
    where T : class
{
    public QuorinDynamicAsset<T> Asset { get; } = StageAssets.Find<T>(data.AssetPath, data.ChildType == SpectacleChildType.Effect ? "effects" : "spine");

    public string FollowBoneName { get; } = data.FollowBoneName;

    public SpectacleLifeType LifeType { get; } = data.LifeType;

    public SpectacleAnimationType TargetAnimationType { get; } = data.TargetAnimationType;

    public int DepthOrder { get; } = data.DepthOrder;

    public bool IsReversal { get; } = data.IsReversal;
}

internal static class StageAssets
{
    public const string SharedEffects = "effects_spectacle_share";

    /// <summary>An asset ships with the game, or lies in a bundle that is named after the two folders around it.</summary>
    public static QuorinDynamicAsset<T> Find<T>(string path, string kind)
        where T : class
    {
        // The slash in front matters: "Assets/ExternalResources/" doesn't match, so such paths go
        // on to the bundle names below.
        if (path.Contains("/Resources/", StringComparison.Ordinal))
        {
            return new() { AssetType = QuorinDynamicAssetType.Resource, AssetPath = path, AssetName = Path.GetFileNameWithoutExtension(path) };
        }

        var parent = Path.GetDirectoryName(path)!;
        var (outer, inner) = (Path.GetFileName(Path.GetDirectoryName(parent))!, Path.GetFileName(parent));
        // Effects right under "Spectacle" share one bundle:
        // ".../Effects/Spectacle/Share/VfxMagicSquareFire.prefab" has outer "Spectacle" and inner
        // "Share" and gives "effects_spectacle_share". Otherwise both folders count in lower case:
        // an effect in ".../Chara/100/" gives "effects_spectacle_chara_100".
        var bundle = kind == "effects" && outer == "Spectacle" ? SharedEffects : $"{kind}_spectacle_{outer.ToLowerInvariant()}_{inner.ToLowerInvariant()}";
        return QuorinDynamicAsset.InBundle<T>(bundle, path);
    }
}
