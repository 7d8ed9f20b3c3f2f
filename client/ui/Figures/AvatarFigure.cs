using Solvane.Quorin.Data.Avatar;
using Solvane.Quorin.Features.Render;
using Solvane.Share.Responses.Avatar;

namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>A player's avatar. One skeleton carries everything; each category of parts has its slots and a material.</summary>
public class AvatarFigure : AvatarBase
{
    private const double LongestWait = 5;

    private static readonly Logger logger = new("AvatarFigure");

    /// <summary>Leaves a part in the greys in which it is painted.</summary>
    private static readonly Color middleGray = new(0.5f, 0.5f, 0.5f);

    private readonly Dictionary<AvatarPartCategory, Material> slotMaterials = [];
    private bool isInitialized;

    public AvatarAction AvatarAction { get; private set; } = null!;

    public override IPlayerBattleAction AvatarBaseAction => AvatarAction;

    public SkeletonColorSetter? ColorSetter => field = field.Alive() ?? SceneObject.GetComponentInChildren<SkeletonColorSetter>(true);

    /// <summary>Builds the figure in a look that somebody will change.</summary>
    public IObservable<Unit> Initialize(bool stencilMaskEnable) => Initialize(new(), 0, stencilMaskEnable, false);

    /// <summary>Builds the figure, and dresses it anew if it is there already.</summary>
    public virtual IObservable<Unit> Initialize(AvatarInfoResponse info, int jobId, bool stencilMaskEnable, bool isHighResolution) => isInitialized
        ? UpdateAllSlots(info, jobId, isHighResolution)
        : Assemble(info, jobId, stencilMaskEnable, (category, partId) => LoadTextures(category, partId, isHighResolution))
            .SelectMany(_ => UpdateBase(isHighResolution))
            .Do(_ => SpineInstance!.SetActive(true));

    /// <summary>Builds a figure that wears nothing, not even its skin, for somebody who will dress it.</summary>
    public IObservable<Unit> InitializeUndressed(int jobId, bool stencilMaskEnable) =>
        Assemble(new(), jobId, stencilMaskEnable, static (_, _) => Observable.Return(default(PartTextures))).Do(_ =>
        {
            Undress();
            SpineInstance!.SetActive(true);
        });

    /// <summary>Changes everything that the avatar wears.</summary>
    public IObservable<Unit> UpdateAllSlots(AvatarInfoResponse info, int jobId, bool isHighResolution)
    {
        var parts = PartsOf(info, jobId).Select(part => UpdateSlots(part.Category, info.AvatarSex, part.PartId, part.ColorId, isHighResolution));
        var motion = AvatarAction.ReplaceAnimatorController(jobId, info);
        return Observable.WhenAll(parts.Prepend(UpdateBase(isHighResolution)).ToArray())
            .Do(_ => UpdateSlotVisibility(info.AvatarHeaddressId, info.AvatarFaceAccessoryId))
            .SelectMany(_ => motion);
    }

    /// <summary>Takes everything off, even the skin, so that no texture is kept for an avatar that nobody sees.</summary>
    public void Undress()
    {
        foreach (var material in slotMaterials.Values.Append(BaseMaterial))
        {
            default(PartTextures).Apply(material);
        }
    }

    public IObservable<Unit> UpdateSlots(AvatarPartCategory category, CharacterSex sex, int partId, int? colorId, bool isHighResolution)
    {
        if (category.IsColorOverlay())
        {
            SetSlotMaterialColor(category, ColorOf(category, partId, colorId));
        }

        return SetSlotMaterialTexture(category, AvatarTextureAssetCache.GetActualPartId(category, sex, partId), isHighResolution);
    }

    public IObservable<Unit> SetSlotMaterialTexture(AvatarPartCategory category, int partId, bool isHighResolution) => isInitialized
        ? LoadTextures(category, partId, isHighResolution).Do(textures => textures.Apply(slotMaterials[category])).ToUnit()
        : Observable.ReturnUnit();

    /// <summary>Dyes hair or eyes.</summary>
    public void SetSlotMaterialColor(AvatarPartCategory category, Color color)
    {
        if (isInitialized && category.IsColorOverlay())
        {
            slotMaterials[category].SetColor("_OverlayColor", color);
        }
    }

    public void SetSlotMaterialColor(AvatarPartCategory category, int colorId, bool isFixed)
    {
        if (category.IsColorOverlay())
        {
            SetSlotMaterialColor(category, isFixed ? middleGray : ColorOf(category, colorId));
        }
    }

    /// <summary>Hides the hair that accessories cover.</summary>
    public void UpdateSlotVisibility(int headdressId, int faceAccessoryId)
    {
        if (SpineInstance.Alive() is null)
        {
            return;
        }

        foreach (var (name, isHidden) in AvatarHelper.GetHideSlotSettingsByAccessoryRecipeIds(headdressId, faceAccessoryId))
        {
            if (Skeleton.FindSlot(name) is { } slot)
            {
                slot.Color = isHidden ? Color.Clear : Color.White;
            }
        }
    }

    public override IEnumerable<Material> GetMaterials() => base.GetMaterials().Concat(slotMaterials.Values);

    public override void SetStencilMaskEnabled(bool stencilMaskEnabled)
    {
        base.SetStencilMaskEnabled(stencilMaskEnabled);
        UpdateShaders();
    }

    public override void SetOverlayEffect(SpineFigureOverlayEffectType newOverlayEffectType)
    {
        base.SetOverlayEffect(newOverlayEffectType);
        UpdateShaders();
    }

    protected override IObservable<SceneObject> GetModelInstanceAsync() => AvatarBaseMasterCache.AvatarBaseAsset
        .Select(static template => template?.Copy() ?? throw new InvalidOperationException("The avatar has no template."));

    protected override IAnimatorAction CreateAction() => AvatarAction = new(Animator!, SkeletonEvents!, Positions, Transform);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (var material in slotMaterials.Values)
        {
            Destroy(material);
        }
    }

    /// <summary>What the avatar wears in a job. Eyes go with the face.</summary>
    private static IEnumerable<Part> PartsOf(AvatarInfoResponse info, int jobId) =>
    [
        new(AvatarPartCategory.Cloth, AvatarHelper.GetClothPartId(jobId, info, false)),
        new(AvatarPartCategory.Weapon, AvatarHelper.GetWeaponPartId(jobId, info, false)),
        new(AvatarPartCategory.Hair, info.AvatarHairId, info.AvatarHairColorId),
        new(AvatarPartCategory.Face, info.AvatarFaceId),
        new(AvatarPartCategory.Eye, info.AvatarFaceId, info.AvatarEyeColorId),
        new(AvatarPartCategory.HeadAccessory, info.AvatarHeaddressId),
        new(AvatarPartCategory.FaceAccessory, info.AvatarFaceAccessoryId),
    ];

    private static IObservable<PartTextures> LoadTextures(AvatarPartCategory category, int partId, bool isHighResolution) => Together(
        AvatarHelper.GetMainTextureByCategoryAndId(category, partId, isHighResolution),
        AvatarHelper.GetAlphaTextureByCategoryAndId(category, partId, isHighResolution),
        category.ExistsAuraTexture() ? AvatarHelper.GetAuraAlphaTextureByCategoryAndId(category, partId) : Observable.Return<Texture?>(null));

    private static IObservable<PartTextures> LoadBaseTextures(bool isHighResolution) => Together(
        AvatarHelper.GetBaseMainTexture(isHighResolution), AvatarHelper.GetBaseAlphaTexture(isHighResolution), AvatarHelper.GetBaseAuraAlphaTexture());

    /// <summary>Gives them once they can be drawn, so that nobody is seen half dressed.</summary>
    private static IObservable<PartTextures> Together(IObservable<Texture?> main, IObservable<Texture?> alpha, IObservable<Texture?> aura) =>
        Observable.WhenAll(main, alpha, aura).SelectMany(static textures => PictureWait
            .UntilAsync(() => Array.TrueForAll(textures, static texture => texture?.IsReady != false), LongestWait)
            .Select(_ => new PartTextures(textures[0], textures[1], textures[2])));

    private static Color ColorOf(AvatarPartCategory category, int partId, int? colorId) =>
        AvatarPartMasterCache.PartsByPartCategoryAndPartId.TryGetValue((category, partId), out var part) && part.FixedColor
            ? middleGray
            : ColorOf(category, colorId);

    private static Color ColorOf(AvatarPartCategory category, int? colorId) =>
        AvatarColorMasterCache.ByPartCategoryAndNullableColorId(category, colorId).Color();

    private IObservable<Unit> Assemble(
        AvatarInfoResponse info, int jobId, bool stencilMaskEnable, Func<AvatarPartCategory, int, IObservable<PartTextures>> loadTextures) =>
        InitializeCore(stencilMaskEnable)
            .Do(_ => SpineInstance!.SetActive(false))
            .SelectMany(_ => Observable.WhenAll(PartsOf(info, jobId).Select(part => InitializeSlots(part, info.AvatarSex, loadTextures))))
            .SelectMany(_ => AvatarAction.ReplaceAnimatorController(jobId, info))
            .Do(_ =>
            {
                UpdateSlotVisibility(info.AvatarHeaddressId, info.AvatarFaceAccessoryId);
                ApplyScaleAndFlip();
                isInitialized = true;
            });

    /// <summary>Brings the slots of a category into the figure, with the material that they keep from now on.</summary>
    private IObservable<Unit> InitializeSlots(Part part, CharacterSex sex, Func<AvatarPartCategory, int, IObservable<PartTextures>> loadTextures)
    {
        var (category, partId) = (part.Category, AvatarTextureAssetCache.GetActualPartId(part.Category, sex, part.PartId));
        return AvatarHelper.GetAvatarSkeletonData(category)
            .Do(data => ReplaceSkeletonData(data ?? throw new InvalidOperationException($"There is no figure for {category}."), slot => slot.IsContentCategory(category)))
            .SelectMany(_ => loadTextures(category, partId))
            .Do(textures =>
            {
                var material = CreateMaterial(category, partId, part.ColorId);
                textures.Apply(material);
                slotMaterials.Add(category, material);
                SpineHelper.ReplaceAttachment(SkeletonAnimator, material, slot => slot.IsContentCategory(category));
            })
            .ToUnit();
    }

    /// <summary>Shows in some slots what another figure has there.</summary>
    private void ReplaceSkeletonData(SkeletonData source, Func<Slot, bool> slotSelector)
    {
        foreach (var slot in Skeleton.Slots.Where(slotSelector))
        {
            var sourceIndex = source.FindSlotIndex(slot.Data.Name);
            foreach (var attachment in Skeleton.Skin.FindAll(slot.Data.Index).ToArray())
            {
                if (source.DefaultSkin.Find(sourceIndex, attachment.Name) is { } replacement)
                {
                    Skeleton.Skin.Add(slot.Data.Index, attachment.Name, replacement);
                }
                else
                {
                    logger.Error($"replaceData has not attachment : {attachment.Name}");
                }
            }
        }
    }

    private Material CreateMaterial(AvatarPartCategory category, int partId, int? colorId)
    {
        var isDyed = category.IsColorOverlay();
        var material = new Material(GetShader(isDyed, StencilMaskEnabled))
        {
            Name = $"{(isDyed ? "Avatar_Overlay" : "Avatar")}_{(int)category}_{partId}_{StencilMaskEnabled}",
        };
        if (isDyed)
        {
            material.SetColor("_OverlayColor", ColorOf(category, partId, colorId));
        }

        return material;
    }

    private IObservable<Unit> UpdateBase(bool isHighResolution) => isInitialized
        ? LoadBaseTextures(isHighResolution).Do(textures => textures.Apply(BaseMaterial)).ToUnit()
        : Observable.ReturnUnit();

    private void UpdateShaders()
    {
        foreach (var (category, material) in slotMaterials)
        {
            material.Shader = GetShader(category.IsColorOverlay(), StencilMaskEnabled);
        }
    }

    private readonly record struct Part(AvatarPartCategory Category, int PartId, int? ColorId = null);

    private readonly record struct PartTextures(Texture? Main, Texture? Alpha, Texture? Aura)
    {
        /// <summary>What an avatar doesn't wear has no texture.</summary>
        public void Apply(Material material)
        {
            material.MainTexture = Main ?? BlackTransparentTexture;
            material.SetTexture("_AlphaTex", Alpha);
            material.SetTexture("_AuraTex", Aura);
        }
    }
}
