/*
 * Finds the texture row of an avatar part, settles which part to draw when that row is missing,
 * and loads its textures. GetActualPartId tries the part itself, then the category's default for
 * the sex, then 0. The Load methods make no such substitution: they give null for a part without a
 * row, so a caller that wants the default look has to pass the id through GetActualPartId first.
 * Missing rows are logged as warnings, not thrown.
 */
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Avatar;

namespace Solvane.Quorin.Data.Avatar;

/// <summary>The textures of the avatar's parts. A part without any looks like the default one of its category.</summary>
public static class AvatarTextureAssetCache
{
    internal static readonly MasterTable<(AvatarPartCategory, int), AvatarTextureAssetResponse> Table =
        new(nameof(AvatarTextureAssetCache), data => data.AvatarTextureAssetResponses, texture => (texture.PartCategory, texture.PartId));

    private static readonly Logger logger = new(nameof(AvatarTextureAssetCache));

    /// <summary>
    /// Needs at most one default per category and sex, or ToDictionary throws. GetDefaultPartId
    /// looks weapons and head and face accessories up under the enum's zero value, so their default
    /// rows must carry that sex.
    /// </summary>
    private static readonly TableDigest<Dictionary<(AvatarPartCategory, CharacterSex), AvatarTextureAssetResponse>> defaults =
        Table.Digest(textures => textures.Where(texture => texture.IsCategoryDefault).ToDictionary(texture => (texture.PartCategory, texture.Sex)));

    public static IReadOnlyList<AvatarTextureAssetResponse> All => Table.All;

    public static IReadOnlyDictionary<(AvatarPartCategory PartCategory, int PartId), AvatarTextureAssetResponse> ByPartCategoryAndPartId => Table.Unique;

    public static IReadOnlyDictionary<(AvatarPartCategory PartCategory, CharacterSex Sex), AvatarTextureAssetResponse> DefaultsByPartCategoryAndCharacterSex => defaults.Value;

    public static AvatarTextureAssetResponse? GetOrNull(AvatarPartCategory category, int partId)
    {
        // Id 0 is looked up like any other, but a miss stays silent; GetDefaultPartId also returns
        // 0 when a category has no default.
        if (!Table.Unique.TryGetValue((category, partId), out var texture) && partId != 0)
        {
            logger.Warning($"Asset information not found for AvatarPartCategory [{category}] and PartId [{partId}]");
        }

        return texture;
    }

    public static AvatarTextureAssetResponse? GetCategoryDefaultOrNull(AvatarPartCategory category, CharacterSex sex)
    {
        if (!defaults.Value.TryGetValue((category, sex), out var texture))
        {
            logger.Warning($"Default asset information not found for AvatarPartCategory [{category}]");
        }

        return texture;
    }

    /// <summary>0 if the category has no default. Weapons and accessories are the same for everybody.</summary>
    public static int GetDefaultPartId(AvatarPartCategory category, CharacterSex sex) =>
        GetCategoryDefaultOrNull(
            category,
            category is AvatarPartCategory.Weapon or AvatarPartCategory.HeadAccessory or AvatarPartCategory.FaceAccessory ? default : sex)?.PartId ?? 0;

    /// <summary>The part that can be drawn for the one asked for.</summary>
    public static int GetActualPartId(AvatarPartCategory category, CharacterSex sex, int partId) =>
        GetOrNull(category, partId)?.PartId ?? GetDefaultPartId(category, sex);

    public static IObservable<Texture?> LoadMainTextureByCategoryAndPartId(AvatarPartCategory category, int partId, bool isHighResolution) =>
        Load(category, partId, texture => isHighResolution ? texture.MainHighResolutionTextureAsset : texture.MainTextureAsset);

    public static IObservable<Texture?> LoadAlphaTextureByCategoryAndPartId(AvatarPartCategory category, int partId, bool isHighResolution) =>
        Load(category, partId, texture => isHighResolution ? texture.AlphaHighResolutionTextureAsset : texture.AlphaTextureAsset);

    /// <summary>Few parts have one.</summary>
    public static IObservable<Texture?> LoadAuraAlphaTextureByCategoryAndPartId(AvatarPartCategory category, int partId) =>
        Load(category, partId, texture => texture.AuraAlphaTextureAsset, isOptional: true);

    private static IObservable<Texture?> Load(
        AvatarPartCategory category, int partId, Func<AvatarTextureAssetResponse, QuorinAssetSourceResponse?> assetOf, bool isOptional = false)
    {
        // Two misses end here: no row for the part, which GetOrNull has logged unless the id is 0,
        // and a row without this kind of asset, which is not logged.
        if (GetOrNull(category, partId) is not { } row || assetOf(row) is not { } asset)
        {
            // Emits one null and completes, so that subscribers still get an answer for a part
            // without a texture.
            return Observable.Return<Texture?>(null);
        }

        return asset.LoadAssetAsync<Texture>().Do(texture =>
        {
            // At this point isOptional silences the warning alone; the null goes on to the
            // subscriber either way.
            if (texture is null && !isOptional)
            {
                logger.Warning($"Fail to load texture for AvatarPartCategory [{category}] and PartId [{partId}]");
            }
        });
    }
}
