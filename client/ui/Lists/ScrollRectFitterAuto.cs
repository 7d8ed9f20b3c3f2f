/*
 * Adds a timer to the block fitting of its base class: each update adds to the idle time, and once
 * the interval is reached, a glide by one block starts.
 */
namespace Solvane.Quorin.Features.UI;

/// <summary>Moves on by itself, block by block, while nobody touches it.</summary>
public class ScrollRectFitterAuto : ScrollRectFitter
{
    private float idleTime;

    public enum AutoSetting
    {
        None,
        Up,
        Down,
        Left,
        Right,
    }

    [Stored]
    public AutoSetting AutoScrollSetting { get; set; }

    /// <summary>Seconds between two movements.</summary>
    [Stored]
    public float AutoInterval { get; set; }

    protected override void OnUpdate()
    {
        // Runs first because it may end a glide, so that idle time counts from that same frame.
        base.OnUpdate();
        idleTime = IsBeginFit || IsDragging ? 0 : idleTime + Time.DeltaTime;
        // An interval of 0 or less turns the automatic movement off.
        if (AutoInterval > 0 && idleTime >= AutoInterval)
        {
            idleTime = 0;
            Move();
        }
    }

    private void Move()
    {
        var (right, up) = AutoScrollSetting switch
        {
            AutoSetting.Up => (0, 1),
            AutoSetting.Down => (0, -1),
            AutoSetting.Left => (-1, 0),
            AutoSetting.Right => (1, 0),
            _ => (0, 0),
        };
        if ((right, up) != (0, 0))
        {
            StartFitting(right, up);
        }
    }
}
