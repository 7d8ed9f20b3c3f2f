namespace Engine;

/// <summary>Which arrow keys lead away from a control. A control without any isn't selected by a press either.</summary>
public enum NavigationMode
{
    None = 0,
    Horizontal = 1,
    Vertical = 2,

    /// <summary>All, to the nearest control in that direction.</summary>
    Automatic = 3,

    /// <summary>All, to the named controls.</summary>
    Explicit = 4,
}

/// <summary>Where arrow keys lead from a control.</summary>
public readonly record struct Navigation
{
    [Stored]
    public NavigationMode Mode { get; init; }

    [Stored]
    public Selectable? SelectOnUp { get; init; }

    [Stored]
    public Selectable? SelectOnDown { get; init; }

    [Stored]
    public Selectable? SelectOnLeft { get; init; }

    [Stored]
    public Selectable? SelectOnRight { get; init; }

    internal Selectable? Find(Selectable from, MoveDirection direction)
    {
        if (Mode == NavigationMode.Explicit)
        {
            return direction switch
            {
                MoveDirection.Up => SelectOnUp,
                MoveDirection.Down => SelectOnDown,
                MoveDirection.Left => SelectOnLeft,
                _ => SelectOnRight,
            };
        }

        var axis = direction is MoveDirection.Left or MoveDirection.Right ? NavigationMode.Horizontal : NavigationMode.Vertical;
        return (Mode & axis) != 0 ? FindNearest(from, direction) : null;
    }

    /// <summary>Near counts, and so does lying straight ahead.</summary>
    private static Selectable? FindNearest(Selectable from, MoveDirection direction)
    {
        var way = direction switch
        {
            MoveDirection.Up => Vector2.UnitY,
            MoveDirection.Down => -Vector2.UnitY,
            MoveDirection.Left => -Vector2.UnitX,
            _ => Vector2.UnitX,
        };
        var (best, highest) = (default(Selectable), 0f);
        foreach (var candidate in Selectable.All)
        {
            var path = candidate.RectTransform.WorldBox.Center - from.RectTransform.WorldBox.Center;
            var score = Vector2.Dot(path, way) / Math.Max(path.LengthSquared(), float.Epsilon);
            if (score > highest && candidate.Navigation.Mode != NavigationMode.None && candidate.IsInteractable())
            {
                (best, highest) = (candidate, score);
            }
        }

        return best;
    }
}
