/*
 * Plays the growth show: lights fly from the materials to a meeting point while an animator runs
 * the pattern for the outcome. Initialize places the effects and must come before either start
 * method. Both start methods go through Play, which sets the sound strength, fires the lights,
 * triggers the animator and reports the end once. CharacterGrowSoundPlayer holds the sound methods
 * and picks the success sound by the strength that Play stored.
 */
using Solvane.Quorin.Areas.Character.Presenters.Grow.EffectScript;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Character.Presenters.Grow;

public sealed class CharacterGrowAnimationPresenterSceneArgs
{
    /// <summary>The places of the materials, in their order.</summary>
    public PanelBase[] MaterialPositionPanels { get; set; } = [];
}

/// <summary>The materials turn into lights, which fly to what they make grow.</summary>
public sealed class CharacterGrowAnimationPresenter : SolvanePresenterBase<CharacterGrowAnimationPresenterSceneArgs>
{
    /// <summary>
    /// A value of the animator's Pattern parameter, next to 1 and 2 for success.
    /// </summary>
    private const int FailurePattern = 3;
    private const double SecondsUntilJoy = 0.5;

    /// <summary>
    /// Effects are made on first use and replayed later. The key needs the strength as well as the
    /// place, since each strength has its own prefab.
    /// </summary>
    private readonly Dictionary<(HomingLightEffectType Type, PanelBase Place), EffectController> materialEffects = [];
    private PanelBase[] places = [];

    /// <summary>The show is over when this leaves its state machine.</summary>
    [Stored]
    public Animator GrowAnimator { get; set; } = null!;

    [Stored]
    public HomingCreater LightEffect { get; set; } = null!;

    /// <summary>Where the lights start, which the screen says.</summary>
    [Stored]
    public PanelBase? From { get; set; }

    /// <summary>Where they meet.</summary>
    [Stored]
    public PanelBase? To { get; set; }

    [Stored]
    public SceneObject HitTargetObject { get; set; } = null!;

    /// <summary>One for each strength.</summary>
    [Stored]
    public EffectController[] MaterialUseEffectsPrefab { get; set; } = [];

    [Stored]
    public SceneObject MaterialUseEffectsRoot { get; set; } = null!;

    [Stored]
    public Animator[] CharacterAnimators { get; set; } = [];

    [Stored]
    public CharacterGrowSoundPlayer SoundPlayer { get; set; } = null!;

    /// <summary>
    /// From and To must be set by now. Until this has run there are no places, so no material
    /// effect would play.
    /// </summary>
    public override void Initialize(CharacterGrowAnimationPresenterSceneArgs args, SceneSharedParameters sceneShared)
    {
        places = args.MaterialPositionPanels;
        LightEffect.SceneObject.FitTo(From!);
        GrowAnimator.SceneObject.FitTo(To!);
        GrowAnimator.GetComponent<HitEvent>()!.SetObject(HitTargetObject);
    }

    /// <summary>
    /// The show starts with this call, but its end is watched only from subscription on, so
    /// subscribe at once. The characters' cheer has its own timer, which the result doesn't wait
    /// for.
    /// </summary>
    public IObservable<Unit> StartAnimation(HomingLightEffectType effectType, int materialNum, bool isGreat)
    {
        Observable.Timer(SecondsUntilJoy)
            .Subscribe(_ => Array.ForEach(CharacterAnimators, animator => animator.SetTrigger(isGreat ? "Success02" : "Success01")))
            .AddTo(LifetimeDisposables);
        return Play(effectType, materialNum, isSuccess: true);
    }

    /// <summary>
    /// Hands the given outcome back when the show ends, so that a caller can chain the result
    /// display onto it.
    /// </summary>
    public IObservable<bool> StartAnimationSkill(HomingLightEffectType effectType, int materialNum, bool isSuccess) =>
        Play(effectType, materialNum, isSuccess).Select(_ => isSuccess);

    /// <summary>
    /// Type and Duration are set before Shot, because the creator reads them as it sends out
    /// lights. The enum's value is the index of the light, so that array has to be in the enum's
    /// order.
    /// </summary>
    public void PlayLightEffect(HomingLightEffectType effectType, int materialNum)
    {
        (LightEffect.Type, LightEffect.Duration) = ((int)effectType, effectType == HomingLightEffectType.High ? 0.55f : 0.4f);
        LightEffect.Shot();
        // With more materials than places, all places light up once; with 0 none does, though the
        // lights still fly.
        foreach (var place in places.Take(materialNum))
        {
            if (!materialEffects.TryGetValue((effectType, place), out var effect))
            {
                effect = materialEffects[(effectType, place)] = CreateMaterialEffect(place, effectType);
            }

            effect.Play();
        }
    }

    /// <summary>
    /// The strength is the index here too: the prefabs must stand in the order Low, Midium, High.
    /// </summary>
    private EffectController CreateMaterialEffect(PanelBase panel, HomingLightEffectType type) =>
        MaterialUseEffectsPrefab[(int)type].SceneObject.Copy(MaterialUseEffectsRoot.Transform).FitTo(panel).Controller;

    /// <summary>Ends at once on a screen that the player has left, where nothing moves.</summary>
    private IObservable<Unit> Play(HomingLightEffectType effectType, int materialNum, bool isSuccess)
    {
        if (!SceneObject.ActiveInHierarchy)
        {
            return Observable.ReturnUnit();
        }

        // Stored before the animator is triggered, because PlaySE_Success reads it during the
        // show.
        SoundPlayer.LightEffectType = effectType;
        PlayLightEffect(effectType, materialNum);
        // Failure gives 3 at any strength; success gives 2 for High and 1 for the others. It is
        // set before the trigger so that the animator finds the right pattern when it reacts.
        GrowAnimator.SetInteger("Pattern", !isSuccess ? FailurePattern : effectType == HomingLightEffectType.High ? 2 : 1);
        GrowAnimator.SetTrigger("Trigger");

        var watch = GrowAnimator.GetBehaviour<StateWatch>()!;
        // Whichever comes first ends the show: the animator leaving its state machine, or this
        // screen being hidden or destroyed. The second keeps callers from waiting forever. Take(1)
        // then drops both sources, which also removes the handler.
        return Observable.Create<Unit>(observer =>
        {
            watch.MachineExited += Tell;
            return () => watch.MachineExited -= Tell;

            void Tell(Animator animator, int machine) => observer.OnNext(Unit.Default);
        }).Merge(Observable.EveryUpdate().Where(_ => this.Alive() is not { SceneObject.ActiveInHierarchy: true }).Select(static _ => Unit.Default)).Take(1).ObserveOnMainThread();
    }
}

/// <summary>The sounds that the clips of a growth call for.</summary>
public sealed class CharacterGrowSoundPlayer : ScriptComponent
{
    public HomingLightEffectType LightEffectType { get; set; }

    public void PlaySE_LightBallMove() => SolvaneAudioPlayer.SE.Play("SE_0400");

    public void PlaySE_LightBallHit() => SolvaneAudioPlayer.SE.Play("SE_0401");

    public void PlaySE_Success() => SolvaneAudioPlayer.SE.Play(LightEffectType switch
    {
        HomingLightEffectType.Low => "SE_0402",
        HomingLightEffectType.Midium => "SE_0403",
        _ => "SE_0404",
    });

    public void PlaySE_Failure() => SolvaneAudioPlayer.SE.Play("SE_0004");
}
