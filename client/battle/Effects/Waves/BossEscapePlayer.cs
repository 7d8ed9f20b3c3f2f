/*
 * Stages the flight of a boss as a chain of coroutines: Roar and JumpOut on the old boss, then
 * MoveOn, Land and Chase on the new one. Initialize loads the effects beforehand, and Show and
 * Hide find them in a shared dictionary. Play needs JumpOutEnemy and JumpInEnemy to be set, while
 * PlayLeaving gets its boss as an argument and stops after the jump. However the show ends, the
 * header is brought back.
 */
using System.Collections;
using Solvane.Enums;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SpineFigure;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

/// <summary>A beaten boss roars, leaps out of the picture and lands in the next wave, and the party runs after it.</summary>
public sealed class BossEscapePlayer : ScriptComponent
{
    /// <summary>
    /// Durations below are written as frames over this rate, so 20 / Fps is about 0.67 seconds.
    /// </summary>
    public const float Fps = 30;

    /// <summary>How far the camera aims below what it looks at.</summary>
    public const float ZoomPointOffset = 1.7f;

    /// <summary>
    /// The orthographic size at a zoom rate of 1. At a rate of 1.2 it becomes about 6.67.
    /// </summary>
    private const float ViewSize = 8;
    /// <summary>
    /// How far the party is set back to the right in MoveOn. Chase runs it back to a local X of 0.
    /// </summary>
    private const float PartyLag = 4.5f;

    private static readonly Logger logger = new(nameof(BossEscapePlayer));
    /// <summary>
    /// Used in mirrored form: the old boss leaves 6 to the left and 4.5 up, and the new one comes
    /// from 6 to the right and 4.5 up.
    /// </summary>
    private static readonly Vector2 leap = new(6, 4.5f);
    private static readonly Vector3 landingScale = new(1.33f, 1.33f, 1);

    /// <summary>
    /// Gets its value in MoveOn alone, so PlayLeaving gives no signal. It doesn't replay, so
    /// subscribe before Play.
    /// </summary>
    private readonly Subject<Unit> scrolls = new();
    /// <summary>
    /// Filled as the loads finish, so an entry may be missing at any time. Show and Hide both allow
    /// for that.
    /// </summary>
    private readonly Dictionary<Sight, EffectController> effects = [];

    /// <summary>The bar at the top gives way while the camera is close.</summary>
    [Stored]
    private SceneObject[] _headerMenuToHide = [];

    /// <summary>
    /// The member names are part of the asset names, such as VfxEscapeRing, so renaming one changes
    /// what Initialize loads.
    /// </summary>
    private enum Sight
    {
        Concentrate,
        Jump,
        Landing,
        Ring,
        Screen,
        Smoke,
    }

    [Stored]
    public float ZoomRate { get; private set; } = 1.2f;

    /// <summary>The field itself, unless it is set.</summary>
    [Stored]
    public SceneObject? EscapeEffectRoot { get; set; }

    public QuestBattleFieldPresenter QuestBattleFieldPresenter => field ??= GetComponent<QuestBattleFieldPresenter>()!;

    public EnemyPresenter JumpOutEnemy { get; set; } = null!;

    public EnemyPresenter JumpInEnemy { get; set; } = null!;

    /// <summary>The moment, hidden from view, from which the old wave isn't needed any more.</summary>
    public IObservable<Unit> OnBackgroundScroll => scrolls;

    private Camera FieldCamera => QuestBattleFieldPresenter.FieldCamera;

    private PlayerPartyPresenter PlayerParty => QuestBattleFieldPresenter.PlayerParty;

    private CameraShake? Shaker => FieldCamera.GetComponent<CameraShake>();

    public void Initialize()
    {
        foreach (var sight in Enum.GetValues<Sight>())
        {
            BattleEffectAssets.BossEscape($"VfxEscape{sight}").LoadAsync().OfType<SceneObject>().Subscribe(template =>
            {
                var effect = effects[sight] = template.Copy((EscapeEffectRoot ?? SceneObject).Transform).GetComponent<EffectController>()!;
                effect.GetComponent<EffectCameraFitter>()?.Camera = FieldCamera;
                (effect.EndActionType, effect.SortingOrderOffset) = (EffectEndActionType.Deactivate, BattleOrderInLayers.FrontScreenEffects);
                effect.SetLayer((int)Layer.Field);
                // Stays inactive until Show plays it.
                effect.SceneObject.SetActive(false);
            }).AddTo(this);
        }
    }

    public IObservable<Unit> Play() => Observable.FromRoutine(Escape, this).Ensure(() => ShowHeader(true));

    /// <summary>The first half alone, for a boss that isn't met again in the next wave.</summary>
    public IObservable<Unit> PlayLeaving(EnemyPresenter boss) => Observable.FromRoutine(() => Leave(boss), this).Ensure(() => ShowHeader(true));

    private static bool Flies(EnemyPresenter boss) => boss.Member.Traits.HasFlag(EnemyTrait.Flying);

    private static IEnumerator Until(Tween tween) => tween.OnCompleteAsObservable().ToWait();

    private static IObservable<int> RoarOf(EnemyPresenter boss) => boss.Action!.PlayActionAndObserveLoopCount(EnemyActionState.Support.StateName(), updateAction: true);

    private IEnumerator Escape()
    {
        // Read before the jump, because the old boss may be disposed of when the background
        // scrolls, and Land still needs the answer.
        var flies = Flies(JumpOutEnemy);
        yield return Leave(JumpOutEnemy);
        // Must be read before MoveOn, which moves the new boss away from its place.
        var home = JumpInEnemy.Transform.LocalPosition.AsVector2();
        yield return MoveOn(JumpInEnemy, home);
        yield return Land(JumpInEnemy, home, flies);
        yield return Chase(JumpInEnemy);
    }

    private IEnumerator Leave(EnemyPresenter boss)
    {
        yield return Roar(boss);
        yield return JumpOut(boss, Flies(boss));
    }

    private IEnumerator Roar(EnemyPresenter boss)
    {
        ShowHeader(false);
        var roar = RoarOf(boss);
        var focus = new Vector2(boss.Face.X, boss.Center.Y);
        // The offset shrinks with the view, 1.7 / 1.2 or about 1.42, so that it looks equally
        // large on the screen at any rate.
        yield return Until(Zoom(2 / Fps, ZoomRate, focus - new Vector2(0, ZoomPointOffset / ZoomRate)));
        yield return Wait.Seconds(20 / Fps);

        Show(Sight.Concentrate);
        if (boss.Member.Size == EnemySize.L)
        {
            // Halfway between the focus and a height of 2.2: a focus at 3 puts the ring at 2.6.
            Show(Sight.Ring, focus with { Y = (focus.Y + 2.2f) / 2 });
        }

        // Shakes on until the Stop below, after the first loop of the roar.
        Shake(boss, once: false);
        SolvaneAudioPlayer.SE.Play("SE_0210");
        boss.Member.PlayVoice(BattleVoice.BossEscape, ignoreAffect: false);
        yield return roar.Take(1).ToWait();

        Hide(Sight.Concentrate);
        Shaker?.Stop();
        yield return Until(Zoom(4 / Fps, 1, Vector2.Zero));
        ShowHeader(true);
    }

    private IEnumerator JumpOut(EnemyPresenter boss, bool flies)
    {
        boss.Action!.IsWaitingSkill = true;
        yield return Until(ScaleYTween.Add(boss.SceneObject, 5 / Fps, boss.Transform.LocalScale.Y * 0.98f));
        yield return Wait.Seconds(0.1f);
        // A flying boss doesn't push off from the ground, so it gets neither the jump effect nor
        // the shake.
        if (!flies)
        {
            Show(Sight.Jump, boss.Bottom);
            Shake(boss, once: true);
        }

        SolvaneAudioPlayer.SE.Play("SE_0211");
        yield return Until(LocalXYTween.Add(boss.SceneObject, 5 / Fps, boss.Transform.LocalPosition.AsVector2() + (leap with { X = -leap.X })));
    }

    /// <summary>Changes the stage behind a curtain, which ends by itself if the show doesn't get so far.</summary>
    private IEnumerator MoveOn(EnemyPresenter boss, Vector2 home)
    {
        // The curtain gets 22 frames to close before anything behind it is moved.
        Show(Sight.Screen);
        SolvaneAudioPlayer.SE.Play("SE_0213");
        yield return Wait.Seconds(22 / Fps);

        var (background, enemies) = (QuestBattleFieldPresenter.Background, QuestBattleFieldPresenter.EnemyParty);
        background.ScrollImmediate();
        // Subscribers run within this call, so the old enemies can be gone before the parties are
        // moved.
        scrolls.OnNext(Unit.Default);
        PlayerParty.Transform.LocalPosition += new Vector3(PartyLag, 0, 0);
        // Gives back the shift that WaveTransition took from the enemy party when it built the
        // wave out of sight.
        enemies.Transform.LocalPosition += new Vector3(background.GetMiddleScrollSize(), 0, 0);
        // These stay inactive until WaveEnemyReady finds them and plays their entrances.
        foreach (var late in enemies.MemberPresenters.Where(static view => view.IsAlive && view.Member is { EnemyType: not EnemyType.Boss, EnemyEntranceType: not EnemyEntranceType.Stay }))
        {
            late.SceneObject.SetActive(false);
        }

        boss.Transform.LocalPosition = new(home + leap, 0);
        yield return null;
        effects.GetValueOrDefault(Sight.Screen)?.SetParameters(new TriggerAnimatorParameter("End"));
        yield return Wait.Frames(3);
    }

    private IEnumerator Land(EnemyPresenter boss, Vector2 home, bool flies)
    {
        // Comes down 2 units short of home in 7 frames. The tween after the impact covers the rest
        // in 16.
        yield return Until(LocalXYTween.Add(boss.SceneObject, 7 / Fps, home with { X = home.X + 2 }));
        if (!flies)
        {
            var place = boss.Transform.LocalPosition.AsVector2() + boss.Actor!.Positions.BottomBoneOffset + new Vector2(1, -0.5f);
            Show(Sight.Landing, place, landingScale);
            Show(Sight.Smoke, place, landingScale);
            Shake(boss, once: true);
        }

        SolvaneAudioPlayer.SE.Play(flies ? "SE_0219" : "SE_0214");
        yield return Until(LocalXYTween.Add(boss.SceneObject, 16 / Fps, home));
        yield return null;
        Hide(Sight.Screen);
    }

    private IEnumerator Chase(EnemyPresenter boss)
    {
        // Not waited for: the boss goes back to its normal action after one loop, while the chase
        // runs on.
        RoarOf(boss).Take(1).Subscribe(_ => boss.Action!.Reset()).AddTo(boss);
        Shake(boss, once: false);
        yield return Wait.Seconds(10 / Fps);

        PlayerParty.DashAll();
        var running = LocalXTween.Add(PlayerParty.SceneObject, 0.65f, 0);
        yield return Wait.Seconds(0.5f);
        Shaker?.Stop();
        SolvaneAudioPlayer.SE.Play("SE_0215");
        // Asks for the state of the tween instead of its completion, so an end during the half
        // second above isn't missed.
        yield return Wait.Until(() => !running.enabled);
        PlayerParty.ActionAll(static action => action.Default(true));
        yield return Wait.Seconds(5 / Fps);
    }

    /// <summary>
    /// Both tweens take the same time, so it is enough to wait for the returned one.
    /// </summary>
    private LocalXYTween Zoom(float seconds, float rate, Vector2 aim)
    {
        TweenOrthographicSize.Add(FieldCamera.SceneObject, seconds, ViewSize / rate);
        return LocalXYTween.Add(QuestBattleFieldPresenter.FieldCameraOffset.SceneObject, seconds, aim);
    }

    private void Shake(EnemyPresenter boss, bool once)
    {
        // The distance from size S is the strength, so S gives 0. A size outside 0 to 2 doesn't
        // shake, nor does a camera without a shaker.
        if (boss.Member.Size - EnemySize.S is >= 0 and <= 2 and var strength && Shaker is { } shaker)
        {
            (once ? shaker.PlayOnce : (Action<int>)shaker.Play)(strength);
        }
    }

    private void Show(Sight sight, Vector2 place = default, Vector3? scale = null)
    {
        // An effect that isn't loaded is left out with a warning, and the show goes on.
        if (!effects.TryGetValue(sight, out var effect))
        {
            logger.Warning($"VfxEscape{sight} isn't loaded.");
            return;
        }

        (effect.Transform.LocalPosition, effect.Transform.LocalScale) = (new(place, 0), scale ?? Vector3.One);
        effect.Play();
    }

    private void Hide(Sight sight) => effects.GetValueOrDefault(sight)?.SceneObject.SetActive(false);

    /// <summary>
    /// Parts that have been destroyed in the meantime are skipped.
    /// </summary>
    private void ShowHeader(bool isShown) => Array.ForEach(_headerMenuToHide, part => part.Alive()?.SetActive(isShown));
}
