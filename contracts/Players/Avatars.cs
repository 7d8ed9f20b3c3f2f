using Solvane.Share.Responses.Asset;

namespace Solvane.Share.Responses.Avatar;

/// <summary>The avatar body and the per-motion and per-category masters.</summary>
[MessagePackObject]
public class AvatarBaseMasterResponse
{
    /// <summary>Asset of the avatar body.</summary>
    [Key(0)]
    public QuorinAssetSourceResponse AvatarBaseAsset { get; set; } = null!;

    /// <summary>One entry per weapon motion type.</summary>
    [Key(1)]
    public IList<AvatarMotionMasterResponse> MotionMasters { get; set; } = null!;

    [Key(2)]
    public IList<AvatarPartCategoryMasterResponse> PartCategoryMasters { get; set; } = null!;
}

[MessagePackObject]
public class AvatarColorMasterResponse
{
    /// <summary>Category the colour applies to.</summary>
    [Key(0)]
    public AvatarPartCategory PartCategory { get; set; }

    /// <summary>Id within the category.</summary>
    [Key(1)]
    public int ColorId { get; set; }

    [Key(2)]
    public string Name { get; set; } = null!;

    /// <summary>Red component, 0 to 255.</summary>
    [Key(3)]
    public int Red { get; set; }

    /// <summary>Green component, 0 to 255.</summary>
    [Key(4)]
    public int Green { get; set; }

    /// <summary>Blue component, 0 to 255.</summary>
    [Key(5)]
    public int Blue { get; set; }

    /// <summary>How the colour is obtained.</summary>
    [Key(6)]
    public AvatarPartAcquireType AcquireType { get; set; }
}

/// <summary>The looks of one avatar.</summary>
[MessagePackObject]
public class AvatarInfoResponse
{
    /// <summary>Sex of the avatar body.</summary>
    [Key(0)]
    public CharacterSex AvatarSex { get; set; } = CharacterSex.Female;

    [Key(1)]
    public int AvatarFaceId { get; set; }

    /// <summary>Colour id of the eyes.</summary>
    [Key(2)]
    public int AvatarEyeColorId { get; set; }

    [Key(3)]
    public int AvatarHairId { get; set; }

    /// <summary>Colour id of the hair.</summary>
    [Key(4)]
    public int AvatarHairColorId { get; set; }

    [Key(5)]
    public int AvatarHeaddressId { get; set; }

    /// <summary>Id of the player's own accessory worn on the head.</summary>
    [Key(6)]
    public long AvatarHeaddressUserAccessoryId { get; set; }

    [Key(7)]
    public int AvatarFaceAccessoryId { get; set; }

    /// <summary>Id of the player's own accessory worn on the face.</summary>
    [Key(8)]
    public long AvatarFaceUserAccessoryId { get; set; }

    [Key(9)]
    public int VoiceId { get; set; }

    /// <summary>Figure asset that replaces the composed avatar.</summary>
    [Key(10)]
    public QuorinAssetSourceResponse UniqueAvatarAsset { get; set; } = null!;

    [Key(11)]
    public int? UniqueAvatarAssertId { get; set; }

    [Key(12)]
    public int AvatarWeaponId { get; set; }

    /// <summary>Outfit per job.</summary>
    [Key(13)]
    public AvatarJobInfoResponse[]? AvatarJobInfos { get; set; } = [];

    public AvatarInfoResponse()
    {
    }

    /// <summary>Starts without the defaults of a new avatar, so that a short array reads as what it holds.</summary>
    [SerializationConstructor]
    public AvatarInfoResponse(CharacterSex avatarSex)
    {
        AvatarSex = avatarSex;
        AvatarJobInfos = null;
    }

    /// <summary>A working copy with its own list of outfits; leaves out the unique avatar and the weapon.</summary>
    public AvatarInfoResponse(AvatarInfoResponse source)
    {
        AvatarSex = source.AvatarSex;
        AvatarFaceId = source.AvatarFaceId;
        AvatarEyeColorId = source.AvatarEyeColorId;
        AvatarHairId = source.AvatarHairId;
        AvatarHairColorId = source.AvatarHairColorId;
        AvatarHeaddressId = source.AvatarHeaddressId;
        AvatarHeaddressUserAccessoryId = source.AvatarHeaddressUserAccessoryId;
        AvatarFaceAccessoryId = source.AvatarFaceAccessoryId;
        AvatarFaceUserAccessoryId = source.AvatarFaceUserAccessoryId;
        VoiceId = source.VoiceId;
        AvatarJobInfos = source.AvatarJobInfos?.ToArray();
    }
}

/// <summary>The outfit the avatar wears for one job.</summary>
[MessagePackObject]
public class AvatarJobInfoResponse
{
    [Key(0)]
    public int JobId { get; set; }

    [Key(1)]
    public int ClothId { get; set; }

    [Key(2)]
    public int WeaponId { get; set; }
}

/// <summary>The animation set of one weapon motion type.</summary>
[MessagePackObject]
public class AvatarMotionMasterResponse
{
    /// <summary>Weapon motion type.</summary>
    [Key(0)]
    public AvatarMotionType MotionType { get; set; }

    [Key(1)]
    public QuorinAssetSourceResponse OverrideControllerAsset { get; set; } = null!;
}

[MessagePackObject]
public class AvatarPartCategoryMasterResponse
{
    [Key(0)]
    public AvatarPartCategory PartCategory { get; set; }

    [Key(1)]
    public QuorinAssetSourceResponse SkeletonDataAsset { get; set; } = null!;
}

[MessagePackObject]
public class AvatarPartMasterResponse : IIconResource
{
    [Key(0)]
    public AvatarPartCategory PartCategory { get; set; }

    /// <summary>Id within the category.</summary>
    [Key(1)]
    public int PartId { get; set; }

    [Key(2)]
    public CharacterSex Sex { get; set; }

    [Key(3)]
    public string Name { get; set; } = null!;

    [Key(4)]
    public AvatarPartAcquireType AcquireType { get; set; }

    [Key(5)]
    public QuorinAssetSourceResponse IconFront { get; set; } = null!;

    [Key(6)]
    public QuorinAssetSourceResponse IconMiddle { get; set; } = null!;

    [Key(7)]
    public QuorinAssetSourceResponse IconBack { get; set; } = null!;

    [Key(8)]
    public QuorinAssetSourceResponse Icon { get; set; } = null!;

    [Key(9)]
    public ConfigurableJobResponse[] ConfigurableJobIds { get; set; } = null!;

    [Key(10)]
    public AvatarMotionType? MotionType { get; set; }

    [Key(11)]
    public string Desc { get; set; } = null!;

    [Key(12)]
    public bool FixedColor { get; set; }
}

/// <summary>A pattern of figure slots that a worn head or face accessory hides.</summary>
[MessagePackObject]
public class AvatarPartSlotPatternMasterResponse
{
    [Key(0)]
    public int PatternId { get; set; }

    /// <summary>Hide the centre front hair.</summary>
    [Key(1)]
    public bool HideFrontHairC { get; set; }

    /// <summary>Hide the right front hair.</summary>
    [Key(2)]
    public bool HideFrontHairR { get; set; }

    /// <summary>Hide the left front hair.</summary>
    [Key(3)]
    public bool HideFrontHairL { get; set; }

    [Key(4)]
    public bool HideBackOfHead { get; set; }

    /// <summary>Hide the right side hair.</summary>
    [Key(5)]
    public bool HideSideHairR { get; set; }

    /// <summary>Hide the left side hair.</summary>
    [Key(6)]
    public bool HideSideHairL { get; set; }

    [Key(7)]
    public bool HideTopOfHead { get; set; }

    /// <summary>Hide the underside of the head.</summary>
    [Key(8)]
    public bool HideUnderOfHead { get; set; }

    /// <summary>Hide the hair decoration.</summary>
    [Key(9)]
    public bool HideDecorateHair { get; set; }
}

[MessagePackObject]
public class AvatarTextureAssetResponse
{
    [Key(0)]
    public AvatarPartCategory PartCategory { get; set; }

    /// <summary>Body sex.</summary>
    [Key(1)]
    public CharacterSex Sex { get; set; }

    [Key(2)]
    public int PartId { get; set; }

    /// <summary>This is the default texture set of its category and sex.</summary>
    [Key(3)]
    public bool IsCategoryDefault { get; set; }

    [Key(4)]
    public QuorinAssetSourceResponse MainTextureAsset { get; set; } = null!;

    [Key(5)]
    public QuorinAssetSourceResponse AlphaTextureAsset { get; set; } = null!;

    [Key(6)]
    public QuorinAssetSourceResponse MainHighResolutionTextureAsset { get; set; } = null!;

    [Key(7)]
    public QuorinAssetSourceResponse AlphaHighResolutionTextureAsset { get; set; } = null!;

    [Key(8)]
    public QuorinAssetSourceResponse AuraAlphaTextureAsset { get; set; } = null!;
}

[MessagePackObject]
public class ConfigurableJobResponse
{
    [Key(0)]
    public int JobId { get; set; }

    [Key(1)]
    public AvatarMotionType? MotionType { get; set; }
}

/// <summary>One avatar voice.</summary>
[MessagePackObject]
public class VoiceMasterResponse
{
    [Key(0)]
    public int VoiceId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>Body sex the voice belongs to.</summary>
    [Key(2)]
    public CharacterSex Sex { get; set; }

    /// <summary>How the voice is obtained.</summary>
    [Key(3)]
    public VoiceAcquireType AcquireType { get; set; }

    /// <summary>The voice's sound asset.</summary>
    [Key(4)]
    public QuorinAssetSourceResponse VoiceAsset { get; set; } = null!;

    /// <summary>Sort key of the voice list.</summary>
    [Key(5)]
    public int Order { get; set; }
}
