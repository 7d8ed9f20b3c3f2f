using Solvane.Quorin.Features.UI.Animations;
using Talmet.Quorin.Components.Imprex;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Features.UI.Buttons;

/// <summary>Lets a control shrink a little under the finger, but not when the finger only starts to scroll.</summary>
[Stylable]
[UnstyledMembers(nameof(Target), nameof(IsActive))]
public class ButtonReactivity : TalmetBehaviour, IPointerDownHandler, IPointerUpHandler
{
    private const string DefaultSettingsPrefab = "Prefabs/AnimationSettings/ButtonReactivitySettings";
    private const float PressedScale = 0.95f;

    /// <summary>After so many seconds a press is no scrolling.</summary>
    private const float DecisionTime = 0.1f;

    /// <summary>So many frames after its release a tap is no scrolling.</summary>
    private const int DecisionFrames = 3;

    private const float ShortestInterval = 0.5f;

    private static IAnimationSettings? _animationSettings;

    private readonly Subject<Unit> _onPointerDown = new();
    private readonly Subject<Unit> _onPointerUp = new();
    private bool _isSubscribed;

    /// <summary>For this control only.</summary>
    [Stored]
    public AnimationSettings? AnimationSettingsOverride { get; set; }

    /// <summary>What shrinks; the control's own object if none is set.</summary>
    [Stored]
    public SceneObject? Target { get; set; }

    public virtual void OnPointerDown(PointerEventData data)
    {
        SubscribeIfNeeded();
        _onPointerDown.OnNext(Unit.Default);
    }

    public virtual void OnPointerUp(PointerEventData data)
    {
        SubscribeIfNeeded();
        _onPointerUp.OnNext(Unit.Default);
    }

    protected virtual IAnimationSettings GetAnimationSettings() => AnimationSettingsOverride.Alive()
        ?? (_animationSettings ??= Resources.Load<AnimationSettings>(DefaultSettingsPrefab)
            ?? throw new FileNotFoundException($"The template '{DefaultSettingsPrefab}' is missing."));

    private void SubscribeIfNeeded()
    {
        if (_isSubscribed)
        {
            return;
        }

        var selectable = GetComponent<Selectable>() ?? throw new InvalidOperationException("SelectableがComponentに含まれていません");
        GetAnimationSettings();
        _onPointerDown.Where(_ => Counts())
            .SelectMany(_ =>
            {
                var release = new AsyncSubject<Unit>();
                _onPointerUp.Where(_ => Counts()).Take(1).Subscribe(release);
                return IsPress(selectable).Select(isPress => (isPress, release));
            })
            .ThrottleFirst(ShortestInterval)
            .Where(static press => press.isPress)
            .SelectMany(press => OnPointerDownAsync().SelectMany(press.release).SelectMany(_ => OnPointerUpAsync()))
            .Subscribe().AddTo(LifetimeDisposables);
        _isSubscribed = true;

        bool Counts() => enabled && selectable.IsInteractable();
    }

    /// <summary>Tells a press, true, from the start of scrolling, which moves the control.</summary>
    private IObservable<bool> IsPress(Selectable selectable)
    {
        var scrolling = Observable.EveryChange(() => selectable.Transform.Position.Y).Skip(1).Select(static _ => false);
        var release = _onPointerUp.DelayFrames(DecisionFrames).Select(static _ => true);
        var time = Observable.Timer(DecisionTime).Select(static _ => true);
        return Observable.Merge(scrolling, release, time).Take(1);
    }

    private IObservable<Unit> OnPointerDownAsync() => Scale(1, PressedScale);

    private IObservable<Unit> OnPointerUpAsync() => Scale(PressedScale, 1);

    private IObservable<Unit> Scale(float from, float to)
    {
        var settings = GetAnimationSettings();
        var tween = ScaleXYTween.Add(Target.Alive() ?? SceneObject, settings.Duration, new(to));
        tween.From = new(from);
        tween.Easing = settings.EasingSettings.ToEasing();
        tween.Delay = settings.Delay;
        tween.SkipFirstFrame = settings.SkipFirstFrame;
        tween.IgnoreTimeScale = settings.IgnoreTimeScale;
        return tween.OnCompleteAsObservable();
    }
}
