using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Data.Avatar;
using Solvane.Quorin.Data.Job;
using Solvane.Share.Logics.Job;
using Solvane.Share.Responses.Avatar;

namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>What an avatar wears, and where it comes from.</summary>
public static class AvatarHelper
{
    /// <param name="ifDefaultGetZero">Answers 0 instead of the job's own outfit if the player chose none.</param>
    public static int GetClothPartId(int jobId, AvatarInfoResponse info, bool ifDefaultGetZero) =>
        Choose(OutfitOf(jobId, info)?.ClothId) ?? (ifDefaultGetZero ? 0 : GetDefaultClothPartId(jobId, info.AvatarSex));

    /// <inheritdoc cref="GetClothPartId"/>
    public static int GetWeaponPartId(int jobId, AvatarInfoResponse info, bool ifDefaultGetZero) =>
        Choose(OutfitOf(jobId, info)?.WeaponId) ?? (ifDefaultGetZero ? 0 : GetDefaultWeaponPartId(jobId, info.AvatarSex));

    public static int GetDefaultClothPartId(int jobId, CharacterSex avatarSex) => JobMasterCache.ByJobId.TryGetValue(jobId, out var job)
        ? AvatarTextureAssetCache.GetActualPartId(AvatarPartCategory.Cloth, avatarSex, job.GetAvatarPartId(avatarSex))
        : AvatarTextureAssetCache.GetDefaultPartId(AvatarPartCategory.Cloth, avatarSex);

    public static int GetDefaultWeaponPartId(int jobId, CharacterSex avatarSex) => JobMasterCache.ByJobId.TryGetValue(jobId, out var job)
        ? AvatarTextureAssetCache.GetActualPartId(AvatarPartCategory.Weapon, avatarSex, job.GetAvatarWeaponPartId())
        : AvatarTextureAssetCache.GetDefaultPartId(AvatarPartCategory.Weapon, avatarSex);

    /// <summary>The figure whose slots hold the parts of a category; none if there is no such category.</summary>
    public static IObservable<SkeletonData?> GetAvatarSkeletonData(AvatarPartCategory skeletonType) =>
        AvatarBaseMasterCache.PartCategoriesByPartCategory.TryGetValue(skeletonType, out var row)
            ? row.SkeletonDataAsset.LoadAssetAsync<SkeletonData>()
            : Observable.Return<SkeletonData?>(null);

    /// <summary>How a weapon lets its owner move; none if that isn't known.</summary>
    public static IObservable<AnimatorController?> GetAnimatorOverrideController(AvatarMotionType motionType) =>
        AvatarBaseMasterCache.MotionsByMotionType.TryGetValue(motionType, out var row)
            ? row.OverrideControllerAsset.LoadAssetAsync<AnimatorController>()
            : Observable.Return<AnimatorController?>(null);

    /// <summary>Starts to load what every avatar is made of. A failure is left to whoever needs the piece and asks again.</summary>
    public static void FetchAhead() => AvatarBaseMasterCache.PartCategoriesByPartCategory.Keys.Select(static category => GetAvatarSkeletonData(category).ToUnit())
        .Append(AvatarBaseMasterCache.AvatarBaseAsset.ToUnit())
        .Append(GetAnimatorOverrideController(JobMasterCache.All[0].MotionType).ToUnit())
        .Merge()
        .Subscribe(static _ => { }, static error => Log.Warning($"The avatars' figures can't be fetched ahead: {error.Message}"));

    /// <summary>The skin below all parts.</summary>
    public static IObservable<Texture?> GetBaseMainTexture(bool isHighResolution) =>
        GetMainTextureByCategoryAndId(AvatarPartCategory.Base, 0, isHighResolution);

    public static IObservable<Texture?> GetBaseAlphaTexture(bool isHighResolution) =>
        GetAlphaTextureByCategoryAndId(AvatarPartCategory.Base, 0, isHighResolution);

    public static IObservable<Texture?> GetBaseAuraAlphaTexture() => GetAuraAlphaTextureByCategoryAndId(AvatarPartCategory.Base, 0);

    public static IObservable<Texture?> GetMainTextureByCategoryAndId(AvatarPartCategory category, int partId, bool isHighResolution) =>
        AvatarTextureAssetCache.LoadMainTextureByCategoryAndPartId(category, partId, isHighResolution);

    public static IObservable<Texture?> GetAlphaTextureByCategoryAndId(AvatarPartCategory category, int partId, bool isHighResolution) =>
        AvatarTextureAssetCache.LoadAlphaTextureByCategoryAndPartId(category, partId, isHighResolution);

    public static IObservable<Texture?> GetAuraAlphaTextureByCategoryAndId(AvatarPartCategory category, int partId) =>
        AvatarTextureAssetCache.LoadAuraAlphaTextureByCategoryAndPartId(category, partId);

    /// <summary>Slots for hair by name, and whether one of the worn accessories hides them.</summary>
    public static IReadOnlyDictionary<string, bool> GetHideSlotSettingsByAccessoryRecipeIds(params int[] recipeIds) =>
        GetHideSlotSettings([.. recipeIds.Select(static id => AccessoryMasterCache.ByRecipeId[id].FirstOrDefault()?.AvatarPartSlotPatternId ?? 0).Distinct()]);

    public static IReadOnlyDictionary<string, bool> GetHideSlotSettings(params int[] patternIds)
    {
        var patterns = Array.ConvertAll(patternIds, static id => AvatarPartSlotPatternMasterCache.ByPatternId[id]);
        return patterns.Length == 0 ? new Dictionary<string, bool>() : new()
        {
            ["hair_C_01_C"] = Array.Exists(patterns, static pattern => pattern.HideFrontHairC),
            ["hair_C_01_R"] = Array.Exists(patterns, static pattern => pattern.HideFrontHairR),
            ["hair_C_01_L"] = Array.Exists(patterns, static pattern => pattern.HideFrontHairL),
            ["hair_C_02"] = Array.Exists(patterns, static pattern => pattern.HideBackOfHead),
            ["hair_R_01"] = Array.Exists(patterns, static pattern => pattern.HideSideHairR),
            ["hair_L_01"] = Array.Exists(patterns, static pattern => pattern.HideSideHairL),
            ["hair_C_03_top"] = Array.Exists(patterns, static pattern => pattern.HideTopOfHead),
            ["hair_C_04_under"] = Array.Exists(patterns, static pattern => pattern.HideUnderOfHead),
            ["hair_C_05"] = Array.Exists(patterns, static pattern => pattern.HideDecorateHair),
        };
    }

    private static AvatarJobInfoResponse? OutfitOf(int jobId, AvatarInfoResponse info) =>
        info.AvatarJobInfos?.FirstOrDefault(outfit => outfit.JobId == jobId);

    private static int? Choose(int? partId) => partId > 0 ? partId : null;
}
