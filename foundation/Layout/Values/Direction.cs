namespace Talmet.Quorin.Components.UI;

public enum Direction
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,
}

public static class DirectionExtensions
{
    public static Direction Inverse(this Direction direction) => direction switch
    {
        Direction.LeftToRight => Direction.RightToLeft,
        Direction.RightToLeft => Direction.LeftToRight,
        Direction.BottomToTop => Direction.TopToBottom,
        Direction.TopToBottom => Direction.BottomToTop,
        _ => throw new InvalidOperationException("Unknown value of 'Direction'."),
    };
}
