/*
 * Serves the figure's template, the motions and the part categories out of
 * AvatarBaseMasterResponse. Motions and categories are plain lookups by their type, while the
 * template passes from a table through a digest to a LazyObservable, which holds the call that
 * loads it.
 */
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Avatar;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Data.Avatar;

/// <summary>What every avatar's figure is built from.</summary>
public static class AvatarBaseMasterCache
{
    /// <summary>
    /// The response has a single asset here, so it is wrapped in a collection of one to fit a
    /// table; the digest below counts on finding it at index 0.
    /// </summary>
    internal static readonly MasterTable<string, QuorinAssetSourceResponse> BaseTable =
        new("AvatarBaseMasterCache.AvatarBaseAsset", data => [data.AvatarBaseMasterResponse.AvatarBaseAsset], asset => asset.AssetPath);

    internal static readonly MasterTable<AvatarMotionType, AvatarMotionMasterResponse> MotionTable =
        new("AvatarBaseMasterCache.MotionMasters", data => data.AvatarBaseMasterResponse.MotionMasters, motion => motion.MotionType);

    internal static readonly MasterTable<AvatarPartCategory, AvatarPartCategoryMasterResponse> PartCategoryTable =
        new("AvatarBaseMasterCache.PartCategoryMasters", data => data.AvatarBaseMasterResponse.PartCategoryMasters, category => category.PartCategory);

    private static readonly TableDigest<LazyObservable<SceneObject?>> template =
        BaseTable.Digest(assets => new LazyObservable<SceneObject?>(() => assets[0].LoadAssetAsync<SceneObject>()));

    /// <summary>The figure's template, loaded once.</summary>
    public static LazyObservable<SceneObject?> AvatarBaseAsset => template.Value;

    public static IReadOnlyDictionary<AvatarMotionType, AvatarMotionMasterResponse> MotionsByMotionType => MotionTable.Unique;

    public static IReadOnlyDictionary<AvatarPartCategory, AvatarPartCategoryMasterResponse> PartCategoriesByPartCategory => PartCategoryTable.Unique;
}
