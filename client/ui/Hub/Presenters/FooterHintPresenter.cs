/*
 * Runs the footer's hints as an endless round while the presenter is enabled. Initialize combines
 * the enabled state with the model's hints and starts a new round when either changes, dropping
 * the old one. StartAnimation chains one Display routine for each hint, and Display handles the
 * pauses, the slide in and the scrolling.
 */
using System.Collections;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Features.UI.Animations;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>Shows the screen's hints one after the other: each comes in, stands, and scrolls away.</summary>
public sealed class FooterHintPresenter : SolvanePresenterBase<Footer>
{
    [Stored]
    public TextElement Target { get; set; } = null!;

    [Stored]
    public AggregateAnimation SlideInAnimation { get; set; } = null!;

    /// <summary>Units of the layout in a second.</summary>
    [Stored]
    public float FlowSpeed { get; set; } = 80;

    /// <summary>Seconds between two hints.</summary>
    [Stored]
    public float DelayForNext { get; set; } = 1;

    /// <summary>How long a hint stands before it scrolls away.</summary>
    [Stored]
    public float DelayForBeginingSlideOut { get; set; } = 1;

    /// <summary>
    /// Null or no hints become one blank text, which clears the line and gives Repeat something
    /// that takes time. Lists are compared by their joined text, so a new array with the same hints
    /// does not start the round again. Switch ends the running routine, also when the presenter is
    /// disabled.
    /// </summary>
    public override void Initialize(Footer footer, SceneSharedParameters sceneShared) =>
        OnEnableChanged()
            .CombineLatest(footer.Hints.Select(static hints => hints is { Length: > 0 } ? hints : [""]).DistinctUntilChanged(static hints => string.Concat(hints)))
            .Select(state => state.First ? StartAnimation(state.Second) : Observable.Empty<Unit>())
            .Switch()
            .Subscribe()
            .AddTo(LifetimeDisposables);

    /// <summary>Shows the hints round and round.</summary>
    public IObservable<Unit> StartAnimation(string[] hints) => hints.Select(DisplayTextAsync).Concat().Repeat();

    public IObservable<Unit> DisplayTextAsync(string text) => Observable.FromRoutine(() => Display(text));

    private IEnumerator Display(string text)
    {
        // The old text is hidden before it is replaced, and the new one stays hidden through the
        // end of the frame and the first pause.
        Target.Visibility.Value = Visibility.Hidden;
        Target.Text = text;
        Target.InvalidateConvert();
        yield return Wait.EndOfFrame;
        // Half the delay comes before a hint and half after it. With a delay of 1, two halves of
        // 0.5 seconds make up the second between two hints.
        yield return Wait.Seconds(DelayForNext / 2);

        Target.Visibility.Value = Visibility.Visible;
        yield return SlideInAnimation.Play(Target).ToWait();
        yield return Wait.Seconds(DelayForBeginingSlideOut);

        var place = Target.Transform;
        // Read only after the slide in, so that scrolling starts from where the animation left the
        // text, and with the new text's width.
        var (start, width) = (place.LocalPosition, Target.RectTransform.Rect.Width);
        // Moves left by time rather than by frames: at speed 80 a text 160 wide takes about two
        // seconds. The place is counted from the start each time. FlowSpeed must be above zero, or
        // the loop does not end.
        for (var offset = 0f; (offset += FlowSpeed * Time.DeltaTime) <= width;)
        {
            place.LocalPosition = start with { X = start.X - offset };
            yield return null;
        }

        Target.Visibility.Value = Visibility.Hidden;
        yield return Wait.Seconds(DelayForNext / 2);
    }
}
