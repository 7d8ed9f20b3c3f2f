/*
 * Plays the part of a battle for a single enemy, turning the events in its clips into numbers, hit
 * effects, motions, fades and camera changes. OnInitialize fills one pool per hit effect and
 * subscribes to the enemy's controller and model. A clip event is matched to the animator's
 * current state, which decides the targets, and is then staged on each of them. Pools and
 * subscriptions live until LifetimeDisposables is cleared. The conversion to canvas pixels and the
 * sorting rule are public for use by others.
 */
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.EnemyCreaation;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Quorin.Features.SpineUtilities;
using Solvane.Quorin.Features.UI;
using Figure = Solvane.Quorin.Features.SpineFigure.SpineFigure;

namespace Solvane.Quorin.Features.EnemyPlayer;

/// <summary>A state of an enemy's animator, and what those whom it reaches are hit with.</summary>
public sealed class EnemyAnimatorStateInfo
{
    public string StateName = "";
    public SceneObject? HitEffectPrefab;

    /// <summary>
    /// Worked out from the name at each read and compared with the animator's short name hash, so
    /// StateName must be the state's own name without its layer.
    /// </summary>
    public int StateHash => NameHash.Of(StateName);

    /// <summary>
    /// Goes by the name alone: "Support01" counts as friendly, and its events land on the enemy
    /// itself.
    /// </summary>
    public bool IsFriendlySkill => StateName.Contains("support", StringComparison.InvariantCultureIgnoreCase);
}

/// <summary>
/// New instances are copies of the template, which also serves as the key; an EffectController is
/// added if the copy has none, since the pool hands out that component.
/// </summary>
public sealed class HitEffectPoolEntry(SceneObject root, SceneObject template)
    : EffectPoolEntryBase<SceneObject>(template, root, static key => Observable.Return(key.Copy().GetOrAddComponent<EffectController>()));

public sealed class ImageNumberReference
{
    public int NumberAssetId;
    public BattleImageNumber BattleImageNumbers = null!;
}

public sealed class ImageNumberStore : ScriptComponent
{
    [Stored]
    public ImageNumberReference[] ImageNumbers { get; set; } = [];

    /// <summary>
    /// Built at the first read and then kept, so later changes to ImageNumbers are not seen. Two
    /// entries with the same id make the building throw.
    /// </summary>
    public IReadOnlyDictionary<int, BattleImageNumber> BattleImageNumberByNumberAssetId =>
        field ??= ImageNumbers.ToDictionary(static style => style.NumberAssetId, static style => style.BattleImageNumbers);
}

/// <summary>Stages all that an enemy's clips ask for, without a battle: every avatar is hit, and the numbers are made up.</summary>
public sealed class EnemyPlayer : TalmetBehaviour
{
    public const int BehindOrder = 1500;
    public const int FrontOrder = 3500;
    public const int ForegroundOrder = 5500;

    /// <summary>
    /// Ids of number styles; the store must hold both, as ShowImageNumber looks them up directly.
    /// </summary>
    private const int HealNumbers = 7;
    private const int DamageNumbers = 9;

    private readonly Dictionary<SceneObject, HitEffectPoolEntry> hitEffects = [];

    [Stored]
    public Camera FieldCamera { get; set; } = null!;

    [Stored]
    public EnemyFigure Enemy { get; set; } = null!;

    [Stored]
    public FadeOutEffect Fader { get; set; } = null!;

    [Stored]
    public SpectacleTextEffect TextEffect { get; set; } = null!;

    [Stored]
    public ImageNumberStore ImageNumberStore { get; set; } = null!;

    [Stored]
    public ImageNumber ImageNumberPrefab { get; set; } = null!;

    [Stored]
    public AvatarFigure[] Avatars { get; set; } = [];

    [Stored]
    public List<EnemyAnimatorStateInfo> EnemyAnimatorStates { get; private set; } = [];

    public Animator EnemyAnimator => Enemy.SpineModel.GetComponent<Animator>()!;

    /// <summary>
    /// The camera's view in world units. With orthographic size 5 on a screen of 1600 by 900 it is
    /// about 17.8 by 10.
    /// </summary>
    public Vector2 WorldSize => Screen.Size * (2 * FieldCamera.OrthographicSize / Screen.Height);

    private EnemyActionController Controller => Enemy.SpineModel.GetComponent<EnemyActionController>()!;

    /// <summary>
    /// Named priorities have fixed places whatever the target; any other takes the target's own
    /// order, so an effect on an avatar at 100 gets 100.
    /// </summary>
    public static int GetEffectSortingOrderOffset(Priority priority, int targetSortingOrder) => priority switch
    {
        Priority.Front => FrontOrder,
        Priority.Foreground => ForegroundOrder,
        Priority.Behind => BehindOrder,
        _ => targetSortingOrder,
    };

    /// <summary>Pixels from the middle of the picture.</summary>
    public Vector2 ConvertWorldPositionForFieldUICanvas(Vector2 worldPosition) => (worldPosition - FieldCamera.Transform.Position.AsVector2()) * Screen.Size / WorldSize;

    public void ShowImageNumber(int value, NumberPresentationType presentationType, Vector2 worldPosition, int numberAssetId)
    {
        var number = ImageNumberPrefab.SceneObject.Copy(Transform).GetComponent<ImageNumber>()!;
        number.Transform.Position = new(worldPosition, 0);
        // Numbers are copied afresh and not pooled, so each has to destroy itself at its end or
        // they would pile up.
        number.Effect.EndActionType = EffectEndActionType.Destroy;
        number.Show(value, presentationType, ImageNumberStore.BattleImageNumberByNumberAssetId[numberAssetId]);
    }

    protected override void OnInitialize()
    {
        Fader.Initialize(FieldCamera.OrthographicSize);
        TextEffect.SetText("必殺技名稱");
        // States without a hit effect are left out, and states that share a template share one
        // pool. Hit effects are looked up here later, so a template added to the states afterwards
        // has no pool.
        foreach (var template in EnemyAnimatorStates.Select(static state => state.HitEffectPrefab).OfType<SceneObject>().Distinct())
        {
            var root = new SceneObject(template.Name);
            root.Transform.SetParent(Transform, keepWorldPlace: false);
            hitEffects[template] = new HitEffectPoolEntry(root, template).AddTo(LifetimeDisposables);
            // A hit reaches all avatars at once, so one instance for each is prepared.
            hitEffects[template].Preload(Avatars.Length, int.MaxValue, 0).Subscribe().AddTo(LifetimeDisposables);
        }

        Controller.OnUniqueCameraActiveChangedAsObservable.Subscribe(SwitchCamera).AddTo(LifetimeDisposables);
        Controller.OnBeforeUniqueEffectPlayAsObservable.Subscribe(effect => Sort(effect, Enemy)).AddTo(LifetimeDisposables);
        Controller.OnFadeOutAsObservable.Subscribe(fade => Fader.FadeOut(fade.Color, (float)fade.Duration.TotalSeconds)).AddTo(LifetimeDisposables);
        Controller.OnFadeInAsObservable.Subscribe(fade => Fader.FadeIn((float)fade.Duration.TotalSeconds)).AddTo(LifetimeDisposables);
        Enemy.SpineModel.AnimationEventAsObservable().Subscribe(Stage).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// An effect without ActorEffectSettings is treated as lying on its target.
    /// </summary>
    private static void Sort(EffectController effect, Figure target) =>
        effect.SortingOrderOffset = GetEffectSortingOrderOffset(effect.GetComponent<ActorEffectSettings>()?.Priority ?? Priority.OnActor, target.SortingOrder);

    /// <summary>
    /// Bone offsets are given for an unflipped figure, so x is mirrored first: (0.5, 1) becomes
    /// (-0.5, 1) on a flipped one. Only then is the point taken from local to world space.
    /// </summary>
    private static Vector2 PlaceOn(Figure target, GeneratePosition position) =>
        target.Transform.TransformPoint(new(target.Positions.GetBoneOffset(position, PositionTiming.Current) * new Vector2(target.Flip ? -1 : 1, 1), 0)).AsVector2();

    private void SwitchCamera(bool isUnique)
    {
        // The two views exclude each other: the field camera is off as long as the enemy's own
        // camera is on. The skill's name plays only on the way in.
        FieldCamera.enabled = !isUnique;
        if (isUnique)
        {
            TextEffect.GetComponent<EffectController>()!.Play();
        }
    }

    private void Stage(ClipEvent moment)
    {
        // Needs no target and no known state, so it is handled before the state is looked up.
        if (moment.Name == "PlayHitCameraAnimation")
        {
            Controller.PlayCameraAnimationCore(moment.Int);
        }
        else if (EnemyAnimatorStates.FindLast(known => known.StateHash == EnemyAnimator.GetCurrentState().ShortNameHash) is { } state)
        {
            foreach (var target in state.IsFriendlySkill ? [Enemy] : (Figure[])Avatars)
            {
                Stage(moment.Name, state, target);
            }
        }
    }

    private void Stage(string moment, EnemyAnimatorStateInfo state, Figure target)
    {
        // Null when the enemy is its own target, so the motions below are skipped for it.
        var avatar = (target as AvatarFigure)?.AvatarAction;
        switch (moment)
        {
            case "PlayNumber":
                var (type, style) = state.IsFriendlySkill ? (NumberPresentationType.Heal, HealNumbers) : (NumberPresentationType.DamageNormal, DamageNumbers);
                ShowImageNumber(Chance.Range(1000, 9999), type, PlaceOn(target, GeneratePosition.Center), style);
                break;
            // Without a prefab the case does not match and nothing is shown; the pattern also
            // gives the key of the pool.
            case "PlayHitEffect" when state.HitEffectPrefab is { } template:
                Hit(hitEffects[template], target);
                break;
            case "PlayDamageMotion":
                avatar?.PlayAction(AvatarActionState.DamageNormal, updateAction: true);
                break;
            case "BeginContinualDamageMotion":
                avatar?.StartLongDamage();
                break;
            case "EndContinualDamageMotion":
                avatar?.EndLongDamage();
                break;
        }
    }

    private void Hit(HitEffectPoolEntry pool, Figure target) => pool.GetPooledObject().Subscribe(lent =>
    {
        var effect = lent.Value;
        // Subscribed before Play, so that even an effect that ends at once goes back to its pool.
        effect.EndAsync().Subscribe(_ => lent.ReturnToPool());
        // Order and place are set anew each time, as a pooled effect may still carry those of its
        // last target.
        Sort(effect, target);
        effect.Transform.Position = new(PlaceOn(target, effect.GetComponent<ActorEffectSettings>()?.GeneratePosition ?? GeneratePosition.Center), 0);
        effect.Play();
    }).AddTo(LifetimeDisposables);
}
