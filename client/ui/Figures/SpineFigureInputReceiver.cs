/*
 * Turns pointer callbacks into streams of downs, ups and moves, each value carrying the figure
 * found among the parents. A down sets isPressed, and ups and moves are passed on only while it is
 * set.
 */
namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>Tells of fingers on a figure.</summary>
public sealed class SpineFigureInputReceiver : ScriptComponent, IPointerDownHandler, IPointerUpHandler, IDragHandler
{
    private static readonly Logger logger = new("SpineFigureInputReceiver");

    private readonly Subject<SpineFigureInputInfo> downs = new();
    private readonly Subject<SpineFigureInputInfo> ups = new();
    private readonly Subject<SpineFigureInputInfo> holds = new();
    /// <summary>
    /// One flag for all fingers: with two down, the first to lift clears it, and the other's moves
    /// and lift then give nothing.
    /// </summary>
    private bool isPressed;

    /// <summary>
    /// Looked up at first use and kept; a SpineFigure must be on this object or above it.
    /// </summary>
    private SpineFigure Figure => field ??= GetComponentInParent<SpineFigure>()!;

    public IObservable<SpineFigureInputInfo> OnGestureDownAsObservable() => downs;

    public IObservable<SpineFigureInputInfo> OnGestureUpAsObservable() => ups;

    /// <summary>Each move of a finger that went down on the figure.</summary>
    public IObservable<SpineFigureInputInfo> OnGestureHoldAsObservable() => holds;

    public void OnPointerDown(PointerEventData data)
    {
        isPressed = true;
        downs.OnNext(new(data, Figure));
    }

    public void OnPointerUp(PointerEventData data)
    {
        if (isPressed)
        {
            // Cleared before subscribers are told, so they already find the press ended.
            isPressed = false;
            logger.LogFormat("SpineInputFigure gesutureUp {0}", Figure.SortingOrder);
            ups.OnNext(new(data, Figure));
        }
    }

    public void OnDrag(PointerEventData data)
    {
        if (isPressed)
        {
            holds.OnNext(new(data, Figure));
        }
    }

    public sealed record SpineFigureInputInfo(PointerEventData pointerEventData, SpineFigure spineFigure);
}
