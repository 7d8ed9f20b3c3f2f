namespace Engine;

/// <summary>A frame and the content behind it, both in the space of the frame.</summary>
internal readonly record struct ScrollSpace(Rect Frame, Rect Content)
{
    /// <summary>Content smaller than the frame counts as large as it, and stays where its pivot holds it.</summary>
    public static ScrollSpace Between(RectTransform frame, RectTransform content)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        content.GetLocalCorners(corners);
        var toFrame = WayUp(content, frame);
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var corner in corners)
        {
            var local = Vector3.Transform(corner, toFrame);
            min = Vector2.Min(min, new(local.X, local.Y));
            max = Vector2.Max(max, new(local.X, local.Y));
        }

        var room = frame.Rect;
        var missing = Vector2.Max(room.Size - (max - min), Vector2.Zero);
        return new(room, Rect.FromMinMax(min - (missing * content.Pivot), max + (missing * (Vector2.One - content.Pivot))));
    }

    /// <summary>From (0, 0), where the lower left of the content is seen, to (1, 1).</summary>
    public Vector2 Position
    {
        get
        {
            var hidden = Hidden;
            var passed = Frame.Min - Content.Min;
            return new(hidden.X > 0.01f ? passed.X / hidden.X : 0, hidden.Y > 0.01f ? passed.Y / hidden.Y : 0);
        }
    }

    /// <summary>How much more content there is than room.</summary>
    public Vector2 Hidden => Content.Size - Frame.Size;

    /// <summary>How far content that is moved this much would have to come back to cover the frame.</summary>
    public Vector2 WayBack(Vector2 move) => new(
        WayBack(Frame.X, Frame.Max.X, Content.X + move.X, Content.Max.X + move.X),
        WayBack(Frame.Y, Frame.Max.Y, Content.Y + move.Y, Content.Max.Y + move.Y));

    /// <summary>From the space of something to that of a frame around it, however small both are folded at the moment.</summary>
    private static Matrix4x4 WayUp(Transform content, RectTransform frame)
    {
        var way = Matrix4x4.Identity;
        for (var level = content; level is not null && level != frame; level = level.Parent)
        {
            way *= level.LocalMatrix();
        }

        return way;
    }

    private static float WayBack(float frameLow, float frameHigh, float low, float high) =>
        low > frameLow ? frameLow - low : high < frameHigh ? frameHigh - high : 0;
}
