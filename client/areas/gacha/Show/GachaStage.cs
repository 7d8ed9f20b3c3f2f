/*
 * Loads the animators of a show and ties them to the camera's cues. LoadAsync must finish before
 * Direct, which passes the show's outline to the camera's animator and returns one disposable for
 * all the subscriptions. Load stores each copy in its property and leaves a part without a source
 * unset, so the nullable ones are used with null checks. KindOf reads variants from asset names,
 * and GateTypeToAnimatorValue gives the rank numbers used by the camera and, through
 * GachaEffectPresenter, the beam.
 */
using Solvane.Quorin.Areas.GachaEffect.Components;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Presenters.GachaEffect;

/// <summary>The things that the server has chosen for a show, and how they answer the camera.</summary>
internal sealed class GachaStage(GachaEffectResponse effect)
{
    /// <summary>
    /// A kind without an entry appears in silence, since Direct falls back to an empty list. That
    /// covers None, which KindOf gives for a missing source or a name that no label ends.
    /// </summary>
    private static readonly Dictionary<GachaEffectUnderViewObjectType, string[]> UnderViewSounds = new()
    {
        [GachaEffectUnderViewObjectType.SingleSpri] = ["SE_0903"],
        [GachaEffectUnderViewObjectType.TripleSpri] = ["SE_0903"],
        [GachaEffectUnderViewObjectType.SpriSwarm] = ["SE_0904"],
        [GachaEffectUnderViewObjectType.GiantSpri] = ["SE_0904", "SE_0905"],
    };

    private Animator magicSquare = null!;

    /// <summary>
    /// Unset until LoadAsync has stored it, as are Didezu, PushButton and magicSquare. These four
    /// are used without null checks, so the server must name a source for each.
    /// </summary>
    public Animator Camera { get; private set; } = null!;

    /// <summary>The one who opens the gate.</summary>
    public Animator Didezu { get; private set; } = null!;

    public Animator PushButton { get; private set; } = null!;

    public Animator? TopViewObject { get; private set; }

    /// <summary>Waits below the gate, and makes room before the camera comes near.</summary>
    public Animator? UnderViewObject { get; private set; }

    /// <summary>
    /// Made from the asset of the first GateEffect1 detail, if there is one; later details of that
    /// type trigger the same object.
    /// </summary>
    public Animator? GateEffect { get; private set; }

    /// <summary>Whether the button itself promises something.</summary>
    public bool IsButtonSpecial => KindOf(effect.WaitEffect.PushButtonAssetSource, GachaEffectPushButtonType.Normal) != GachaEffectPushButtonType.Normal;

    public bool IsDirectChange => effect.GateSteps.Length == 1;

    private IEnumerable<GachaEffectDetailResponse> Details =>
        effect.GateSteps.SelectMany(static step => step.EffectGroups).SelectMany(static group => group.EffectDetails);

    /// <summary>
    /// Counts in hundreds from zero: 100 gives 0, 200 gives 1, 300 gives 2. The division drops the
    /// remainder, so 250 also gives 1.
    /// </summary>
    public static int GateTypeToAnimatorValue(GachaEffectGateRank rank) => ((int)rank / 100) - 1;

    public IObservable<Unit> LoadAsync(Transform root, Transform gateEffectRoot)
    {
        var wait = effect.WaitEffect;
        var gateEffect = Details.FirstOrDefault(static detail => detail.EffectDetailType == GachaEffectDetailType.GateEffect1)?.AssetSource;
        // One failed load fails the whole, which makes the presenter skip the show. The clothes
        // are chained to Didezu's own load, since DressDidezuAsync needs the stored animator.
        return Observable.WhenAll(
            Load(wait.CameraAssetSource, root, made => Camera = made),
            Load(wait.DidezuAssetSource, root, made => Didezu = made).SelectMany(_ => DressDidezuAsync(wait)),
            Load(wait.MagicSquareAssetSource, root, made => magicSquare = made),
            Load(wait.PushButtonAssetSource, root, made => PushButton = made),
            Load(wait.TopViewObjectAssetSource, root, made => TopViewObject = made),
            Load(wait.UnderViewObjectAssetSource, root, made => UnderViewObject = made),
            Load(gateEffect, gateEffectRoot, made => GateEffect = made));
    }

    /// <summary>Tells the camera what is to come, and lets the others follow its cues.</summary>
    public IDisposable Direct(GachaBeam beam)
    {
        TopViewObject?.GetComponent<Billboard>()?.TargetCamera = Camera.GetComponent<Camera>();
        UnderViewObject?.GetComponent<GachaShakeCamera>()?.CameraAnim = Camera;
        Camera.SetInteger("StartGateType", GateTypeToAnimatorValue(effect.InitialGateRank));
        // The highest rank of the steps, which need not be the last one's. Max throws on an empty
        // list, so a show needs at least one step.
        Camera.SetInteger("ResultGateType", GateTypeToAnimatorValue(effect.GateSteps.Max(static step => step.GateRank)));
        Camera.SetBool("DirectChange", IsDirectChange);
        Camera.SetBool("Cutin", Details.Any(static detail => detail.EffectDetailType.IsSlowMotionCutin()));
        Camera.SetBool("Resurrection", effect.GateSteps.Any(static step => step.GateStepType == GachaEffectGateStepType.SuddenChange));

        var cues = Camera.GetComponent<GachaCameraController>()!;
        var underView = KindOf(effect.WaitEffect.UnderViewObjectAssetSource, GachaEffectUnderViewObjectType.None);
        // The caller has to dispose of this, or Didezu is still turned on each frame after the
        // stage has gone. The cues for the top object, under object and magic square come at most
        // once; the others come as often as the clips raise them.
        return new CompositeDisposable(
            Observable.EveryUpdate().Subscribe(_ => Didezu.Transform.Rotation = Camera.Transform.Rotation),
            cues.OnHideTopObject.Subscribe(_ => TopViewObject?.SceneObject.SetActive(false)),
            cues.OnViewUnderObject.Subscribe(_ => Reveal(UnderViewObject, UnderViewSounds.GetValueOrDefault(underView) ?? [])),
            cues.OnViewMagicSquare.Subscribe(_ => Reveal(magicSquare, ["SE_0908"])),
            cues.OnPlayDidezuAction.Subscribe(_ => Didezu.SetTrigger("Action")),
            cues.OnPlayDidezuImpact.Subscribe(_ => Didezu.SetTrigger("ReAction_Impact")),
            cues.OnPauseDidezuAction.Subscribe(_ => Didezu.SetTrigger("Draw")),
            cues.OnResumeDidezuAction.Subscribe(_ => Didezu.SetTrigger("ReAction")),
            cues.OnPauseGachaBeam.Subscribe(_ => beam.Stop()),
            cues.OnResumeGachaBeam.Subscribe(_ => beam.Play()));
    }

    /// <summary>
    /// Without a source it completes at once and keep is not called. Otherwise a copy goes under
    /// the parent and its first Animator is kept, inactive objects included; a missing asset or
    /// Animator raises the exception that ends the loading.
    /// </summary>
    private static IObservable<Unit> Load(QuorinAssetSourceResponse? source, Transform parent, Action<Animator> keep) => source is null
        ? Observable.ReturnUnit()
        : source.LoadAssetAsync<SceneObject>()
            .Do(template => keep(template?.Copy(parent).GetComponentInChildren<Animator>(true) ?? throw new FileNotFoundException($"The show lacks '{source.AssetName}'.")))
            .ToUnit();

    /// <summary>The kind whose label ends the asset's name.</summary>
    private static T KindOf<T>(QuorinAssetSourceResponse? source, T otherwise)
        where T : struct, Enum => Enum.GetValues<T>()
        .FirstOrDefault(kind => kind.ToLabelName() is { Length: > 0 } label && source?.AssetName.EndsWith(label, StringComparison.Ordinal) == true, otherwise);

    private static void Reveal(Animator? thing, string[] sounds)
    {
        thing?.SetTrigger("Appear");
        Array.ForEach(sounds, static sound => SolvaneAudioPlayer.SE.Play(sound));
    }

    /// <summary>
    /// Colour and alpha are only used as a pair; if either source is missing, the model keeps its
    /// own look.
    /// </summary>
    private IObservable<Unit> DressDidezuAsync(GachaEffectWaitPatternResponse wait) => wait is { DidezuTextureAssetSource: { } color, DidezuAlphaTextureAssetSource: { } alpha }
        ? Observable.WhenAll(color.LoadSpriteAsync(), alpha.LoadSpriteAsync()).Do(pictures =>
        {
            var clothes = new MaterialPropertyBlock();
            clothes.SetTexture("_MainTex", pictures[0]?.Texture);
            clothes.SetTexture("_AlphaTex", pictures[1]?.Texture);
            // A property block changes this one renderer and leaves the material it may share with
            // others as it is.
            Didezu.GetComponentInChildren<Renderer>(true)!.SetPropertyBlock(clothes);
        }).ToUnit()
        : Observable.ReturnUnit();
}
