using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Features.Audio;

/// <summary>
/// Gives a button its sound: when a press ends as a tap, but not when it turns out to scroll the list around the button.
/// A button that is off refuses audibly.
/// </summary>
[Stylable]
[UnstyledMembers(nameof(IsActive))]
public sealed class ButtonSound : TalmetBehaviour, IPointerDownHandler, IPointerUpHandler
{
    /// <summary>How long a press may still turn into a scroll.</summary>
    private const double DecisionTime = 0.1;
    private const int FramesAfterRelease = 5;
    private const double QuietTime = 0.5;

    private Subject<Unit>? presses;
    private Subject<Unit>? releases;

    [Stored]
    public UISoundEffect Sound { get; set; } = UISoundEffect.Tap;

    public void OnPointerDown(PointerEventData data)
    {
        Subscribe();
        presses!.OnNext(Unit.Default);
    }

    public void OnPointerUp(PointerEventData data)
    {
        Subscribe();
        releases!.OnNext(Unit.Default);
    }

    public void PlaySound()
    {
        if (enabled && Sound.ToCueName() is { } cue)
        {
            SolvaneAudioPlayer.SE.Play(cue);
        }
    }

    private void Subscribe()
    {
        if (presses is not null)
        {
            return;
        }

        var control = GetComponent<Selectable>() ?? throw new InvalidOperationException("SelectableがComponentに含まれていません");
        presses = new();
        releases = new();

        presses.Where(_ => control.IsInteractable() && enabled)
            .SelectMany(_ => DecideTap())
            .ThrottleFirst(QuietTime)
            .ZipLatest(releases.Where(_ => control.IsInteractable() && enabled), static (isTap, _) => isTap)
            .Where(static isTap => isTap)
            .Subscribe(_ => PlaySound())
            .AddTo(LifetimeDisposables);

        presses.Where(_ => !control.IsInteractable() && enabled)
            .ThrottleFirst(QuietTime)
            .Subscribe(static _ => SolvaneAudioPlayer.SE.Play(UISoundEffect.Error2.ToCueName()!))
            .AddTo(LifetimeDisposables);
    }

    /// <summary>False as soon as the button moves up or down, else true once the release or some time has passed.</summary>
    private IObservable<bool> DecideTap() => Observable.EveryChange(() => Transform.Position.Y).Skip(1).DelayFrames(1).Select(static _ => false)
        .Merge(releases!.DelayFrames(FramesAfterRelease).Select(static _ => true))
        .Merge(Observable.Timer(DecisionTime).Select(static _ => true))
        .Take(1);
}
