/*
 * Plays, dyes and retextures a skeleton that Initialize copies below the object, and turns clip
 * events into sounds and effect requests. Animations by name go through SkeletonAnimation, while
 * skeleton, colour and sorting go through Driver, which takes either kind of component. Dyeing
 * first gives the slots materials of their own, and ownsMaterials remembers this until
 * ResetSkeleton. ActorFigure reads effect names and bones from an event's text, finds the place on
 * itself or its target and publishes an EffectRequest.
 */
using Solvane.Quorin.Features.SpineUtilities;

namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>A figure that plays its animations by name, without an animator's states, and is dyed through materials of its own.</summary>
public abstract class SpineFigureOld : TalmetBehaviour
{
    public static readonly Color DefaultOverlayColor = new(0.5f, 0.5f, 0.5f);

    /// <summary>
    /// The state last asked for. It starts as Wait before anything has played, so a first Wait with
    /// ignoreSameAnimation set plays nothing.
    /// </summary>
    private AvatarActionState currentAnimation = AvatarActionState.Wait;
    private bool ownsMaterials;

    /// <summary>
    /// A found component is kept, while a null is searched again at the next read, so reading this
    /// before Initialize does no harm to later reads.
    /// </summary>
    public SkeletonAnimation? SkeletonAnimation => field ??= GetComponentInChildren<SkeletonAnimation>();

    public SkeletonAnimator? SkeletonAnimator => field ??= GetComponentInChildren<SkeletonAnimator>();

    public Animator? Animator => field ??= GetComponentInChildren<Animator>();

    public SkeletonEvents? SkeletonEvents => Animator?.GetComponent<SkeletonEvents>();

    public Skeleton Skeleton => Driver.Skeleton!;

    public int OrderInLayer
    {
        get => Driver.Renderer.SortingOrder;
        set => Driver.Renderer.SortingOrder = value;
    }

    /// <summary>
    /// The animator wins if both are there; with neither, this is null and its users throw.
    /// </summary>
    private SkeletonDriver Driver => SkeletonAnimator ?? (SkeletonDriver)SkeletonAnimation!;

    public virtual void Initialize(SceneObject spineModelPrefab) => spineModelPrefab.Copy(Transform);

    public abstract IObservable<Unit> Action(string actionName);

    /// <summary>Plays at once; the stream gives a value at the end of the next round.</summary>
    public IObservable<Unit> Action(AvatarActionState animation, bool loop)
    {
        SetAnimation(animation, loop, ignoreSameAnimation: false);
        // The handler is attached on subscription, so a late subscriber waits for the next end
        // after that. An end on any track counts.
        return SkeletonAnimation!.OnCompletedAsObservable().Take(1);
    }

    public virtual void SetAnimation(AvatarActionState anim, bool loop, bool ignoreSameAnimation)
    {
        // With Wait running, asking for Wait again starts it from the beginning, unless
        // ignoreSameAnimation is set.
        if (anim != currentAnimation || !ignoreSameAnimation)
        {
            currentAnimation = anim;
            SkeletonAnimation!.SetAnimation(0, anim.StateName(), loop);
        }
    }

    public virtual void ResetAnimation()
    {
        // A Wait already under way isn't restarted; only its speed goes back to 1.
        SetAnimation(AvatarActionState.Wait, loop: true, ignoreSameAnimation: true);
        SetTimeScale(1);
    }

    public bool HasAnimation(AvatarActionState anim) => Skeleton.Data.FindAnimation(anim.StateName()) is not null;

    public void SetTimeScale(float timeScale) => SkeletonAnimation!.Speed = timeScale;

    public void ResetSkeleton()
    {
        Driver.Renderer.Initialize(overwrite: true);
        // The rebuilt skeleton needs its copies made anew, so the next dyeing must not skip that
        // step. The earlier copies stay in LifetimeDisposables.
        ownsMaterials = false;
    }

    public Bone? FindBone(string boneName) => Skeleton.FindBone(boneName);

    public Color GetSkeletonColor() => Skeleton.Color;

    public void SetSkeletonColor(Color color) => Skeleton.Color = color;

    public void ResetOverlayColor() => SetOverlayColor(DefaultOverlayColor);

    public void SetOverlayColor(Color color) => SetOverlayColor(Skeleton.Slots, color);

    public void SetOverlayColor(IEnumerable<Slot> slots, Color color) =>
        OwnMaterialsOf(slots).ForEach(material => (material.Name, material.Color) = ($"CustomColor:{color}", color));

    public void SetTextureToSlots(IEnumerable<Slot> slots, Texture texture) => OwnMaterialsOf(slots).ForEach(material => material.MainTexture = texture);

    /// <summary>Gives each slot a copy of its material, once, so that other figures of the same art keep their look.</summary>
    public void ResetAllSlotMaterials()
    {
        if (ownsMaterials)
        {
            return;
        }

        ownsMaterials = true;
        foreach (var slot in Skeleton.Slots)
        {
            // The first picture in the skin lends its material to the whole slot. A slot without
            // pictures is passed over.
            if (ToAtlasPages([slot]).FirstOrDefault()?.Material is { } shared)
            {
                var own = new Material(shared) { Color = DefaultOverlayColor };
                SpineHelper.ReplaceAttachment(Driver, own, other => other == slot);
                // The copy belongs to this figure, so it is destroyed with the figure's other
                // disposables.
                LifetimeDisposables.Add(Disposable.Create(() => Destroy(own)));
            }
        }
    }

    /// <summary>
    /// Looks through the skin and not only at what is shown, so hidden pictures of a slot are dyed
    /// too. Gives one page per picture, so a material can come up more than once.
    /// </summary>
    public IEnumerable<AtlasPage> ToAtlasPages(IEnumerable<Slot> slots) =>
        slots.SelectMany(slot => Skeleton.Skin.FindAll(slot.Data.Index)).OfType<PictureAttachment>().Select(static picture => picture.Region.Page);

    private List<Material> OwnMaterialsOf(IEnumerable<Slot> slots)
    {
        // Must come before the pages are read, or the callers would change materials shared with
        // other figures.
        ResetAllSlotMaterials();
        return [.. ToAtlasPages(slots).Select(static page => page.Material!)];
    }
}

/// <summary>An effect that a figure's clip asks for, in the space of the figure's parent.</summary>
public sealed record EffectRequest(string EffectName, Vector2 Position, Vector2 Scale);

/// <summary>Such a figure whose clips ask for effects on itself or on its target, and for sounds.</summary>
public abstract class ActorFigure : SpineFigureOld
{
    private static readonly Logger logger = new(nameof(ActorFigure));

    private readonly Subject<EffectRequest> requests = new();
    private SpineFigureOld? targetFigure;

    public IObservable<EffectRequest> OnEffect => requests;

    public static void SoundEffectEvent(ClipEvent ev) => Audio.SolvaneAudioPlayer.SE.Play(ev.Text);

    public void SetTarget(SpineFigureOld? target) => targetFigure = target;

    public void SelfEffectEvent(ClipEvent ev) => ShowEffectByEffectText(this, ev.Text);

    public void EnemyEffectEvent(ClipEvent ev)
    {
        // Without a living target the event is dropped.
        if (targetFigure.Alive() is { } target)
        {
            ShowEffectByEffectText(target, ev.Text);
        }
    }

    /// <param name="str">Such as "Spark:hand,Dust:foot".</param>
    public void ShowEffectByEffectText(SpineFigureOld target, string str)
    {
        foreach (var entry in str.Split(','))
        {
            // Entries without exactly one colon are skipped: "Spark:hand,Dust" asks only for
            // Spark. Blanks aren't trimmed and become part of the name.
            if (entry.Split(':') is [var effectName, var boneName])
            {
                ShowEffectsTargetBone(target, boneName, effectName);
            }
        }
    }

    public void ShowEffectsTargetBone(SpineFigureOld target, string boneName, string effectName)
    {
        logger.LogFormat("ShowEffectsTargetBone: {0}", effectName);
        var scale = target.Transform.LocalScale.AsVector2();
        // An unknown bone gives no offset, so the effect stands at the target's own position.
        // Otherwise a target at (3, 1) with scale (2, 2) and a bone at (0.5, 1) gives (4, 3).
        var offset = target.FindBone(boneName) is { } bone ? new Vector2(bone.X, bone.Y) * scale : Vector2.Zero;
        requests.OnNext(new(effectName, target.Transform.LocalPosition.AsVector2() + offset, scale));
    }
}
