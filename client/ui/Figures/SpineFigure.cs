/*
 * Wraps a skeleton model that a subclass supplies and gives it scale, direction, shadow, sorting
 * and a material. InitializeCore waits for the model, then SetUp stores it, finds its
 * SkeletonAnimator, swaps the material and builds Positions and Action, in that order. Skeleton,
 * Renderer and the sorting properties go through SkeletonAnimator, so they work only from then on.
 * The shader follows from OverlayEffectType and StencilMaskEnabled, and GetShader chooses it again
 * when either changes.
 */
using Solvane.Quorin.Features.Utility;

namespace Solvane.Quorin.Features.SpineFigure;

public enum SpineFigureOverlayEffectType
{
    None = 0,

    /// <summary>A second self, as on a bad television.</summary>
    OtherSelf = 1,

    /// <summary>An aura.</summary>
    InMode = 2,
    /// <summary>
    /// Gets the same aura shaders as InMode, since both fall to the last arm of GetShader.
    /// </summary>
    ResurrectionBuff = 3,
}

/// <summary>
/// An animated figure of the game. The figure's object holds the model that a subclass provides, and gives it size, direction, colours
/// and a material of its own.
/// </summary>
public abstract partial class SpineFigure : ScriptComponent
{
    private static readonly Logger logger = new("SpineFigure");
    private static readonly ReactiveProperty<bool> preLoadResourcesCompleted = new(false);

    /// <summary>
    /// Positions holds this same property, so its offsets follow a new scale without being told.
    /// </summary>
    private readonly ReactiveProperty<float> scale = new(1);
    private readonly ReactiveProperty<bool> flip = new(false);
    /// <summary>
    /// The alpha each shadow slot had at setup, so that a hidden shadow comes back as strong as it
    /// was.
    /// </summary>
    private readonly Dictionary<Slot, float> shadowAlphas = [];
    private readonly MaterialPropertyBlock overrides = new();
    /// <summary>
    /// Stays null until LifetimeDisposables is first read.
    /// </summary>
    private CompositeDisposable? lifetimeDisposables;
    /// <summary>
    /// At most one effect is held; ReplaceOverlayEffect disposes the one before.
    /// </summary>
    private IDisposable? overlayEffect;

    /// <summary>True some time after <see cref="PreloadResources"/>.</summary>
    public static IReadOnlyReactiveProperty<bool> PreLoadResourcesCompleteted => preLoadResourcesCompleted;

    /// <summary>Objects below the figure that mark places around it.</summary>
    [Stored]
    private SceneObject? Front { get; set; }

    [Stored]
    private SceneObject? SkillName { get; set; }

    [Stored]
    private SceneObject? Message { get; set; }

    public float Scale => scale.Value;

    public bool Flip => flip.Value;

    /// <summary>The model; none before the figure is initialised.</summary>
    public SceneObject? SpineInstance { get; private set; }

    /// <summary>
    /// Null until SetUp has run, whatever its type says.
    /// </summary>
    public SkeletonAnimator SkeletonAnimator { get; private set; } = null!;

    public SpinePositions Positions { get; private set; } = null!;

    public IAnimatorAction Action { get; private set; } = null!;

    /// <summary>
    /// Null when the action is of another kind, and also before setup.
    /// </summary>
    public virtual IBattleAction? BattleAction => Action as IBattleAction;

    public SkeletonEvents? SkeletonEvents => Animator?.GetComponent<SkeletonEvents>();

    public SkeletonRenderer SkeletonRenderer => SkeletonAnimator.Renderer;

    public Renderer Renderer => SkeletonRenderer;

    public BoxCollider2D? Collider => SpineInstance?.GetComponent<BoxCollider2D>();

    public Skeleton Skeleton => SkeletonAnimator.Skeleton!;

    /// <summary>Whether masks of the stencil buffer cut the figure.</summary>
    public bool StencilMaskEnabled { get; private set; }

    public int SortingLayerID
    {
        get => Renderer.SortingLayerId;
        set => Renderer.SortingLayerId = value;
    }

    public int SortingOrder
    {
        get => Renderer.SortingOrder;
        set => Renderer.SortingOrder = value;
    }

    /// <summary>
    /// Hides the shadow by setting the alpha of its slots to 0 and shows it with the stored alpha:
    /// 0.6 becomes 0, then 0.6 again. The setter needs a figure that is set up, as it reads
    /// Positions and Skeleton. The initial true goes straight to the backing field and doesn't run
    /// the setter.
    /// </summary>
    public bool IsShadowVisible
    {
        get;
        set
        {
            // Stored before the bone is looked up, so the getter gives the last request even if
            // there was no shadow to change.
            field = value;
            if (GetShadowBone() is not { } bone)
            {
                logger.Error($"Trying to set shadow visibility, but not found shadow bone for this skeleton[{Skeleton.Data.Name}].", this);
                return;
            }

            foreach (var slot in Skeleton.Slots.Where(slot => slot.Bone == bone))
            {
                slot.Color = slot.Color with { A = value ? shadowAlphas.GetValueOrDefault(slot, 1) : 0 };
            }
        }
    } = true;

    protected CompositeDisposable LifetimeDisposables => lifetimeDisposables ??= [];

    protected IReadOnlyReactiveProperty<bool> FlipReactiveProperty => flip;

    /// <summary>
    /// Kept once found, but searched again when the kept one is no longer alive.
    /// </summary>
    protected Animator? Animator => field = field.Alive() ?? SceneObject.GetComponentInChildren<Animator>(true);

    /// <summary>What all parts are drawn with that have no material of their own.</summary>
    protected Material BaseMaterial { get; private set; } = null!;

    protected SpineFigureOverlayEffectType OverlayEffectType { get; private set; }

    /// <summary>Readies what battles need of figures.</summary>
    public static IObservable<Unit> PreloadResources() => Observable.Defer(() =>
    {
        // The textures are read only for the effect of reading them. Because of Defer this happens
        // at each subscription, not when the method is called.
        _ = (BlackTransparentTexture, InterlaceNoiseTexture, AuraWaveTexture);
        // The flag is set as the delayed value passes, so it stays as it was if nobody subscribes
        // or the subscription ends sooner.
        return Observable.NextFrame().Delay(2).Do(static _ => preLoadResourcesCompleted.Value = true);
    });

    /// <summary>
    /// May be called before the model is there: the value is kept, and SetUp gives it to the model.
    /// </summary>
    public void SetScale(float value)
    {
        scale.Value = value;
        ApplyScaleAndFlip();
    }

    public void SetFlip(bool value)
    {
        flip.Value = value;
        ApplyScaleAndFlip();
    }

    public bool IsSkillNamePosition() => SkillName != null;

    public bool IsMessagePosition() => Message != null;

    /// <summary>
    /// The aura effect takes its direction and colour from this and not from Flip, so an override
    /// changes both.
    /// </summary>
    public virtual bool IsFacingRight() => !Flip;

    public virtual void SetLayer(Layer layer)
    {
        SceneObject.Layer = (int)layer;
        if (SpineInstance.Alive() is { } model)
        {
            model.Layer = (int)layer;
        }
    }

    public void SetSkeletonColor(Color color) => Skeleton.Color = color;

    public Color GetSkeletonColor() => Skeleton.Color;

    /// <summary>Adds light to the whole figure.</summary>
    public void SetAdditiveColor(Color color)
    {
        // The present block is fetched first because setting a block replaces the whole of it, and
        // other overrides on the renderer would be lost.
        Renderer.GetPropertyBlock(overrides);
        overrides.SetColor("_AdditiveColor", color);
        Renderer.SetPropertyBlock(overrides);
    }

    public Bone? FindBone(string boneName) => Skeleton.FindBone(boneName);

    public virtual void SetStencilMaskEnabled(bool stencilMaskEnabled)
    {
        if (StencilMaskEnabled != stencilMaskEnabled)
        {
            StencilMaskEnabled = stencilMaskEnabled;
            // Needs the material that setup makes. The first argument is false since BaseMaterial
            // serves the parts that aren't dyed.
            BaseMaterial.Shader = GetShader(false, stencilMaskEnabled);
        }
    }

    /// <summary>All materials of the figure.</summary>
    public virtual IEnumerable<Material> GetMaterials() => [BaseMaterial];

    public virtual void SetOverlayEffect(SpineFigureOverlayEffectType newOverlayEffectType)
    {
        // Asking for the running effect again leaves it alone instead of starting it anew.
        if (newOverlayEffectType == OverlayEffectType)
        {
            return;
        }

        // Must be stored before GetShader is called, which switches on it.
        OverlayEffectType = newOverlayEffectType;
        if (BaseMaterial.Alive() is { } material)
        {
            material.Shader = GetShader(false, StencilMaskEnabled);
        }

        // Only OtherSelf gets its effect object here. For the other types null ends the old
        // effect, and a subclass can put in its own through ReplaceOverlayEffect.
        ReplaceOverlayEffect(newOverlayEffectType == SpineFigureOverlayEffectType.OtherSelf
            ? new SpineFigureOverlayEffectOtherSelf(this, InterlaceNoiseTexture)
            : null);
    }

    /// <summary>Builds the figure around its model.</summary>
    protected IObservable<Unit> InitializeCore(bool stencilMaskEnabled) =>
        GetModelInstanceAsync().Do(model => SetUp(model, stencilMaskEnabled)).ToUnit();

    /// <summary>
    /// Should give a single model: SetUp runs for each value, and a second run would put a new
    /// BaseMaterial in place of the first without destroying that.
    /// </summary>
    protected abstract IObservable<SceneObject> GetModelInstanceAsync();

    /// <summary>
    /// Called late in SetUp, when the model already hangs below the figure, so that Animator can
    /// find it there.
    /// </summary>
    protected virtual IAnimatorAction CreateAction() => new SpineAction(Animator!);

    /// <summary>
    /// Null means that there is no shadow to darken or hide.
    /// </summary>
    protected virtual Bone? GetShadowBone() => Positions.BottomBone;

    /// <summary>Gives the figure a material of its own.</summary>
    protected virtual void ReplaceSkinAndAttackments()
    {
        // The first slot that shows a picture lends its page's material as the pattern. First
        // throws if no slot shows one, so the skeleton must show a picture at setup.
        var source = Skeleton.Slots.Select(static slot => slot.Attachment).OfType<PictureAttachment>().First().Region.Page.Material!;
        BaseMaterial = new(source) { Name = "SpineFigure_Base", Shader = GetShader(false, StencilMaskEnabled) };
        SpineHelper.ReplaceAttachment(SkeletonAnimator, BaseMaterial, static _ => true);
    }

    /// <param name="isColorOverlay">For parts that are dyed.</param>
    protected virtual Shader GetShader(bool isColorOverlay, bool stencilMaskEnabled) => OverlayEffectType switch
    {
        SpineFigureOverlayEffectType.None => (isColorOverlay, stencilMaskEnabled) switch
        {
            (false, false) => DefaultShader,
            (false, true) => StencilMaskShader,
            (true, false) => ColorOverlayShader,
            (true, true) => StencilMaskColorOverlayShader,
        },
        SpineFigureOverlayEffectType.OtherSelf => TvDistortionShader,
        _ => isColorOverlay ? AuraOverlayShader : AuraShader,
    };

    protected void ApplyScaleAndFlip()
    {
        if (SpineInstance.Alive() is { } model)
        {
            // A negative x mirrors the model: scale 1.5 gives x -1.5 when flipped, and y stays
            // 1.5.
            model.Transform.LocalScale = new(Flip ? -Scale : Scale, Scale, 0);
        }
    }

    protected void ReplaceOverlayEffect(IDisposable? effect)
    {
        overlayEffect?.Dispose();
        overlayEffect = effect;
    }

    protected override void OnDestroyed()
    {
        // Comes first because a running effect writes to the materials in each late update, and
        // BaseMaterial is destroyed below.
        SetOverlayEffect(SpineFigureOverlayEffectType.None);
        lifetimeDisposables?.Dispose();
        Destroy(BaseMaterial);
    }

    private void SetUp(SceneObject model, bool stencilMaskEnabled)
    {
        SpineInstance = model;
        model.Transform.SetParent(Transform, keepWorldPlace: false);
        model.Transform.LocalPosition = Vector3.Zero;
        model.Transform.LocalScale = new(Scale);
        SkeletonAnimator = model.GetComponent<SkeletonAnimator>()!;
        // Sorting goes through the renderer, so this has to wait for SkeletonAnimator.
        if (GetComponent<SortingLayerSetter>() is { } sorting)
        {
            (SortingLayerID, SortingOrder) = (sorting.SortingLayer, sorting.SortingOrder);
        }

        // Set directly, since SetStencilMaskEnabled would write to a material that isn't made yet.
        // It must precede the next call, which picks the shader by it.
        StencilMaskEnabled = stencilMaskEnabled;
        ReplaceSkinAndAttackments();
        // Must come before DarkenShadow, as GetShadowBone looks into Positions by default.
        Positions = new SpinePositions(Skeleton, scale, Front, SkillName, Message).AddTo(LifetimeDisposables);
        Action = CreateAction().AddTo(LifetimeDisposables);
        DarkenShadow();
    }

    private void DarkenShadow()
    {
        if (GetShadowBone() is { } bone)
        {
            foreach (var slot in Skeleton.Slots.Where(slot => slot.Bone == bone))
            {
                // The alpha is noted before the slot is blackened; IsShadowVisible later reads it
                // from here.
                shadowAlphas[slot] = slot.Color.A;
                slot.Color = new(0, 0, 0, slot.Color.A);
            }
        }
    }
}
