using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Data.Avatar;
using Solvane.Quorin.Data.Job;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.Job;

namespace Solvane.Quorin.Areas.Avatar.Scripts;

/// <summary>One choice of an avatar's editor: a part, a colour, an accessory, or none.</summary>
/// <param name="id">Of an accessory, that of its recipe.</param>
public sealed class AvatarPartThumbnail(AvatarEditManagerBase manager, AvatarEditCategory category, int id, long uniqueId)
{
    public AvatarEditManagerBase Manager => manager;

    public AvatarEditCategory Category => category;

    public int Id => id;

    public long UniqueId => uniqueId;

    public bool IsEmpty => id == 0;

    public bool IsOutfit => category is AvatarEditCategory.Costume or AvatarEditCategory.Weapon;

    public IObservable<bool> IsSelected => manager.IntPropertys[category].Select(worn => worn == (id, uniqueId));

    public string Name => IsEmpty ? IsOutfit ? "職業預設" : "不戴" : Accessory?.Name ?? Part?.Name ?? "";

    /// <summary>Of an outfit or an accessory. Hair and faces are shown on the avatar itself.</summary>
    public IObservable<Sprite?>? Icon => IsOutfit ? Part?.Icon.LoadSpriteAsync() : Accessory?.Icon;

    /// <summary>None if every job may wear it.</summary>
    public JobMasterResponse[] ConfigurableJobs => IsOutfit ? [.. (Part?.ConfigurableJobIds ?? []).Select(static job => JobMasterCache.ByJobId[job.JobId])] : [];

    public bool IsConfigratable => ConfigurableJobs is var jobs && (jobs.Length == 0 || Array.Exists(jobs, job => job.JobId == manager.JobId));

    private AvatarPartMasterResponse? Part => AvatarPartMasterCache.PartsByPartCategoryAndPartId.GetValueOrDefault((category.ToPartCategory(), id));

    private AccessoryMaster? Accessory =>
        category is AvatarEditCategory.HeadAccessory or AvatarEditCategory.FaceAccessory ? AccessoryMasterCache.ByRecipeId[id].FirstOrDefault() : null;

    public void Select() => manager.IntPropertys[category].Value = (id, uniqueId);

    /// <summary>The present look with this hair or face, and nothing that covers it.</summary>
    public AvatarInfoResponse TryOn()
    {
        var look = manager.GetResponse();
        (look.AvatarHeaddressId, look.AvatarFaceAccessoryId) = (0, 0);
        (look.AvatarHairId, look.AvatarFaceId) = category == AvatarEditCategory.Hairstyle ? (id, look.AvatarFaceId) : (look.AvatarHairId, id);
        return look;
    }
}
