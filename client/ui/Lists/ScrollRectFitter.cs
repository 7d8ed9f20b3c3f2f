using Talmet.Quorin;

namespace Solvane.Quorin.Features.UI;

/// <summary>Lets a scroll view come to rest only at whole blocks, as pages of a carousel do.</summary>
[RequiresComponent(typeof(ScrollRect))]
public class ScrollRectFitter : UIComponent, IBeginDragHandler, IEndDragHandler
{
    private Vector2 start;
    private Vector2 target;
    private float progress;

    public enum FitType
    {
        Liner,
        EaseIn,
        EaseOut,
    }

    /// <summary>The size of a block on the designed screen.</summary>
    [Stored]
    public Vector2 ScrollBlockSize { get; set; }

    /// <summary>Whole lengths of the content in a second.</summary>
    [Stored]
    public float Speed { get; set; } = 1;

    /// <summary>Where the first block stands, from 0 to 1.</summary>
    [Stored]
    public Vector2 Pivot { get; set; } = new(0, 1);

    [Stored]
    public FitType FitAnimationType { get; set; }

    /// <summary>The block to which the view moved last.</summary>
    public ReactiveProperty<int> CurrentHIndex { get; } = new(0);

    /// <inheritdoc cref="CurrentHIndex"/>
    public ReactiveProperty<int> CurrentVIndex { get; } = new(0);

    protected bool IsBeginFit { get; private set; }

    protected bool IsDragging { get; private set; }

    private ScrollRect Scroll => field ??= GetComponent<ScrollRect>()!;

    /// <summary>Glides to the nearest block, or so many further to the right and up.</summary>
    public void StartFitting(int shiftH, int shiftV)
    {
        (start, target, progress) = (Scroll.NormalizedPosition, FindTarget(shiftH, shiftV), 0);
        IsBeginFit = true;
    }

    public void FitImmediately(int shiftH, int shiftV)
    {
        IsBeginFit = false;
        Scroll.NormalizedPosition = FindTarget(shiftH, shiftV);
    }

    public void OnBeginDrag(PointerEventData data) => (IsBeginFit, IsDragging) = (false, true);

    public void OnEndDrag(PointerEventData data)
    {
        StartFitting(0, 0);
        IsDragging = false;
    }

    protected override void OnUpdate()
    {
        if (!IsBeginFit)
        {
            return;
        }

        // The coasting of the scroll view would pull against the glide.
        Scroll.StopMovement();
        var way = Vector2.Distance(start, target);
        progress = way > 0 ? Math.Min(1, progress + (Time.DeltaTime * Speed / way)) : 1;
        Scroll.NormalizedPosition = Vector2.Lerp(start, target, Ease(progress));
        IsBeginFit = progress < 1;
    }

    private Vector2 FindTarget(int shiftH, int shiftV)
    {
        var hidden = Scroll.Content!.Rect.Size - RectTransform.Rect.Size;
        var block = ScrollBlockSize * (GameScreen.Width / GameScreen.DefaultWidth);
        var (x, column) = Fit(block.X, hidden.X, Scroll.HorizontalNormalizedPosition, Pivot.X, shiftH);
        var (y, row) = Fit(block.Y, hidden.Y, Scroll.VerticalNormalizedPosition, Pivot.Y, shiftV);
        (CurrentHIndex.Value, CurrentVIndex.Value) = (column, row);
        return new(x, y);
    }

    private static (float Position, int Index) Fit(float block, float hidden, float current, float pivot, int shift)
    {
        if (hidden <= 0 || block <= 0)
        {
            return (current, 0);
        }

        var step = Math.Min(1, block / hidden);
        var index = (int)MathF.Round((current - pivot) / step) + shift;
        return (pivot + (step * index), index);
    }

    private float Ease(float time) => FitAnimationType switch
    {
        FitType.EaseIn => time * time * time,
        FitType.EaseOut => MathF.Cbrt(time),
        _ => time,
    };
}
