using System.Collections;

namespace Solvane.Quorin.Features.UI;

/// <summary>Lets the scrollbars of a list glide until a certain entry stands at its beginning.</summary>
public class ScrollJumper : UIComponent
{
    /// <summary>The share of the way that a scrollbar goes in each frame.</summary>
    private const float Step = 0.85f;

    private const float Near = 0.001f;

    private readonly SerialDisposable _subscriptions = new();

    [Stored]
    public Scrollbar[] Scrollbars { get; set; } = [];

    /// <summary>The frame behind which the content moves.</summary>
    [Stored]
    public RectTransform ScrollRect { get; set; } = null!;

    [Stored]
    public RectTransform ContentsParent { get; set; } = null!;

    /// <summary>Brings what a row of a list folds out into sight.</summary>
    public static void JumpWhenOpened(Component row, IObservable<bool> isOpened) => isOpened
        .Where(static isOpened => isOpened)
        .DelayFrames(2) // The list has to grow first.
        .Subscribe(_ => row.GetComponentInParent<ScrollJumper>()?.Jump(row.GetComponent<RectTransform>()!))
        .AddTo(row);

    public void Jump(RectTransform target)
    {
        var glides = new CompositeDisposable();
        _subscriptions.Disposable = glides;
        var (content, entry) = (ContentsParent.Rect, target.RelativeTo(ContentsParent));
        var hidden = content.Size - ScrollRect.Rect.Size;
        var x = hidden.X > 0 ? Math.Min(1, (entry.X - content.X) / hidden.X) : 0;
        var y = hidden.Y > 0 ? Math.Min(1, (content.Max.Y - entry.Max.Y) / hidden.Y) : 0;
        foreach (var bar in Scrollbars)
        {
            float? goal = bar.Direction switch
            {
                TrackDirection.TopToBottom when hidden.Y > 0 => y,
                TrackDirection.BottomToTop when hidden.Y > 0 => 1 - y,
                TrackDirection.LeftToRight when hidden.X > 0 => x,
                TrackDirection.RightToLeft when hidden.X > 0 => 1 - x,
                _ => null,
            };
            if (goal is { } value)
            {
                glides.Add(StartRoutine(Glide(bar, value)));
            }
        }
    }

    protected override void OnDestroyed() => _subscriptions.Dispose();

    private static IEnumerator Glide(Scrollbar bar, float value)
    {
        while (bar.IsAlive)
        {
            bar.Value += (value - bar.Value) * Step;
            if (Math.Abs(value - bar.Value) < Near)
            {
                bar.Value = value;
                yield break;
            }

            yield return null;
        }
    }
}
