/*
 * Colours, shakes and highlights the figure by the member's state. The Observe methods subscribe
 * to that state; stun and flash run through While, and these and the shake step through EachFrame,
 * which restores the figure when its result is disposed. Stun and shake both move the local x, and
 * hurt, flash and the tutorial's blink all set the skeleton colour, so the latest write is the one
 * seen. ShowDamage uses the hurt field declared here.
 */
using Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SpineFigure;

namespace Solvane.Quorin.Areas.Battle.Presenters;

// What colours and shakes the figure itself.
public abstract partial class BattleMemberPresenter
{
    private const float AuraSafeSeconds = 1;
    private const int FlashFrames = 8;
    private const float FlashSeconds = 0.4f;
    private const float ShakeSeconds = 0.02f;
    private const float TremorFramesPerSecond = 30;
    private const int TremorFrames = 90;

    private static readonly Color stunTint = new Color32(220, 220, 3, 0);
    private static readonly Color flashDark = new(0.6f, 0.6f, 0.6f);
    private static readonly Color flashBright = new(0.3f, 0.3f, 0.3f, 0);

    /// <summary>A value a second; all but the first second repeat.</summary>
    private static readonly float[] stunStrengths = [1, 0, 0.5f, 0];

    private static readonly float[] tremorBeat = [0, -4, 0, 4];

    /// <summary>
    /// Holds the timer that turns the figure white again after a hit.
    /// </summary>
    private readonly SerialDisposable hurt = new();
    private readonly SerialDisposable shake = new();

    /// <summary>The pulse of the figure; only a tutorial battle has it.</summary>
    protected TutorialBattleObjectBlinkAnimation? BlinkAnimation { get; private set; }

    public void ShowHorizontalShake()
    {
        // A running shake goes on. Starting anew would take the shifted x for the place of rest,
        // and the figure would end up beside it.
        if (shake.Disposable is not null)
        {
            return;
        }

        var (x, reach, start) = (Transform.LocalPosition.X, Transform.LocalScale.X / 20, Time.Now);
        // ShakeSeconds is a quarter of a swing: the figure is at x - reach after 0.02 seconds,
        // back at x after 0.04, and at x + reach after 0.06.
        shake.Disposable = EachFrame(() => Transform.PositionLocal(x - (reach * MathF.Sin((float)(Time.Now - start) / ShakeSeconds * MathF.PI / 2))), () => Transform.PositionLocal(x));
    }

    /// <summary>
    /// Disposing the shake puts the figure back at x, and the empty field lets ShowHorizontalShake
    /// start again.
    /// </summary>
    public void EndShake() => shake.Disposable = null;

    /// <summary>How strongly a stunned figure is tinted.</summary>
    internal static float StunStrength(float seconds)
    {
        // Second 0 fades from 1 to 0; after that, odd seconds rise from 0 to 0.5 and even ones
        // fall back. At 1.5 seconds the step is 1 and the strength 0.25.
        var second = (int)seconds;
        var step = second == 0 ? 0 : ((second - 1) % 2) + 1;
        return float.Lerp(stunStrengths[step], stunStrengths[step + 1], seconds - second);
    }

    /// <summary>How far it is from its place.</summary>
    internal static float StunTremor(float seconds)
    {
        // The tremor repeats every 90 frames, or 3 seconds. At 0.05 seconds the frame is 1.5,
        // between the values 2 and 4, which gives 3 * 0.01 = 0.03.
        var frame = seconds * TremorFramesPerSecond % TremorFrames;
        return float.Lerp(At((int)frame), At((int)frame + 1), frame % 1) * 0.01f;

        // The tremor swells over 0, 2, 4, then repeats the beat, and closes with -4, -2, 0 to meet
        // the start of the next round. Frame 90 is asked for only as the neighbour of frame 89.
        static float At(int frame) => frame switch
        {
            < 3 => frame * 2,
            TremorFrames - 1 => -2,
            TremorFrames => 0,
            _ => tremorBeat[(frame - 3) % tremorBeat.Length],
        };
    }

    /// <summary>Steps until the result is disposed, and then tidies up unless the view is gone.</summary>
    private CompositeDisposable EachFrame(Action step, Action end) =>
    [
        Observable.EveryUpdate().Subscribe(_ => step()),
        Disposable.Create(() =>
        {
            if (!IsDisposed && !IsDestoyed && GetActor() != null)
            {
                end();
            }
        }),
    ];

    /// <summary>
    /// Waits for AuraSafeSeconds and for the figures' shared resources before it sets an aura. If
    /// several states hold, the mode wins over the resurrection, and that over the double.
    /// </summary>
    private void ObserveAura() => Observable.Timer(AuraSafeSeconds)
        .SelectMany(static _ => SpineFigure.PreLoadResourcesCompleteted.WhenTrue())
        .SelectMany(_ => Observable.CombineLatest(Member.IsOtherSelf, Member.IsInModeAura, Member.StatusEffect.IsResurrectionBuffMode, static (isDouble, isInMode, willRise) =>
            isInMode ? SpineFigureOverlayEffectType.InMode
            : willRise ? SpineFigureOverlayEffectType.ResurrectionBuff
            : isDouble ? SpineFigureOverlayEffectType.OtherSelf
            : SpineFigureOverlayEffectType.None))
        .DistinctUntilChanged()
        .Subscribe(aura => GetActor().Alive()?.SetOverlayEffect(aura)).AddTo(LifetimeDisposables);

    private void ObserveTints()
    {
        hurt.AddTo(LifetimeDisposables);
        shake.AddTo(LifetimeDisposables);
        While(Member.StatusEffect.IsStunned, Stun);
        While(Member.StatusEffect.IsFlashing, Flash);

        void While(IObservable<bool> condition, Func<IDisposable> start)
        {
            var running = new SerialDisposable().AddTo(LifetimeDisposables);
            condition.Subscribe(holds =>
            {
                // The old run must end before start is called. Otherwise start would read a
                // shifted x as the place of rest, and the late tidying of the old run would undo
                // what the new one has begun.
                running.Disposable = null;
                running.Disposable = holds ? start() : null;
            }).AddTo(LifetimeDisposables);
        }
    }

    private IDisposable Stun()
    {
        // The tremor is measured from this x, not from the current one, so the shifts do not pile
        // up.
        var (x, seconds) = (Transform.LocalPosition.X, 0f);
        Actor.BattleAction?.StartStunned();
        return EachFrame(
            () =>
            {
                Actor.SetAdditiveColor(Color.Lerp(Color.Clear, stunTint, StunStrength(seconds)));
                seconds += Time.DeltaTime;
                Transform.PositionLocal(x - (StunTremor(seconds) * Facing));
            },
            () =>
            {
                Actor.SetAdditiveColor(Color.Clear);
                Transform.PositionLocal(x);
                Actor.BattleAction?.EndStunned();
            });
    }

    /// <summary>Two bright frames and a dark one, by turns.</summary>
    private IDisposable Flash()
    {
        var (frame, seconds) = (0, 0f);
        return EachFrame(
            () =>
            {
                // Whichever limit comes first ends the flash: 8 frames at 60 a second, but 0.4
                // seconds, or 2 frames, at 5 a second. The colours are put back by the end action
                // once IsFlashing no longer holds.
                if (frame >= FlashFrames || seconds >= FlashSeconds)
                {
                    Member.StatusEffect.EndFlashing();
                    return;
                }

                // Counts from 0, so frames 2 and 5 are dark and the other six are bright.
                var isDark = frame++ % 3 == 2;
                Tint(isDark ? flashDark : Color.White, isDark ? Color.Clear : flashBright);
                seconds += Time.DeltaTime;
            },
            () => Tint(Color.White, Color.Clear));

        void Tint(Color color, Color additive)
        {
            Actor.SetSkeletonColor(color);
            Actor.SetAdditiveColor(additive);
        }
    }

    private void ObserveHighlights()
    {
        var field = Member.BattleField;
        var blink = BlinkAnimation = new TutorialBattleObjectBlinkAnimation(Actor.GetSkeletonColor(), 1, 1.5f).AddTo(LifetimeDisposables);
        blink.CurrentColor.Subscribe(Actor.SetSkeletonColor).AddTo(LifetimeDisposables);
        // The first value is passed over, so the field is asked to highlight or release the model
        // only from the second one on.
        Member.IsModelHighlighted.Skip(1).Subscribe(highlight =>
        {
            field.HighlightWithChildren(Actor.SpineInstance!, highlight.Item1, TutorialQuestEventMarkerTargetDetailCategory.memberModel, highlight.Item2);
            blink.Enabled.Value = highlight.Item1;
        }).AddTo(LifetimeDisposables);

        var highlighted = new SerialDisposable().AddTo(LifetimeDisposables);
        Member.IsVfxHighlighted.Skip(1).Subscribe(id =>
        {
            // The old highlight is lifted first. If the same effect is chosen again, Highlight
            // then reads its normal scale and not one from the middle of a pulse.
            highlighted.Disposable = null;
            // An effect that is not held or has not loaded yet has no controller, so the old
            // highlight ends and no new one begins.
            highlighted.Disposable = lastingEffects.GetValueOrDefault(id ?? 0)?.Controller is { } effect ? Highlight(effect) : null;
        }).AddTo(LifetimeDisposables);
    }

    private CompositeDisposable Highlight(EffectController effect)
    {
        const TutorialQuestEventMarkerTargetDetailCategory Category = TutorialQuestEventMarkerTargetDetailCategory.memberEffect;
        // The pulse multiplies this starting scale each time, so two factors of 1.2 in a row give
        // 1.2 and not 1.44. It is also what the effect gets back at the end.
        var (blink, scale) = (new TutorialBattleObjectBlinkAnimation(Color.Clear, 1, 1.5f), effect.Transform.LocalScale);
        Member.BattleField.HighlightWithChildren(effect.SceneObject, true, Category);
        blink.Enabled.Value = true;
        return
        [
            blink,
            blink.CurrentScale.Subscribe(factor => effect.Transform.LocalScale = scale * factor),
            Disposable.Create(() =>
            {
                // The effect may be gone before its highlight is lifted; then there is no layer or
                // scale to restore.
                if (effect.IsAlive)
                {
                    Member.BattleField.HighlightWithChildren(effect.SceneObject, false, Category);
                    effect.Transform.LocalScale = scale;
                }
            }),
        ];
    }
}
