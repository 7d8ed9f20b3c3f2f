namespace Engine;

/// <summary>Cuts sprites along their borders: the corners keep their size, the rest is stretched or repeated.</summary>
internal static class SpriteMesh
{
    /// <summary>Beyond this many a tile is no longer told from its neighbours.</summary>
    private const int MostTiles = 64;

    /// <summary>Adds nine quads, column by column from below; the middle one may be left out.</summary>
    public static void AddSlices(VertexHelper helper, Sprite sprite, Rect place, float pixelsPerUnit, Color32 color, bool fillCenter) =>
        Add(helper, sprite, place, pixelsPerUnit, color, fillCenter, isTiled: false);

    public static void AddTiles(VertexHelper helper, Sprite sprite, Rect place, float pixelsPerUnit, Color32 color, bool fillCenter) =>
        Add(helper, sprite, place, pixelsPerUnit, color, fillCenter, isTiled: true);

    /// <summary>Which place of the sprite, as a fraction of its size, shows at a point. Without a scale the sprite is stretched as a whole.</summary>
    public static Vector2 PlaceInSprite(Sprite sprite, Rect place, float pixelsPerUnit, Vector2 point)
    {
        var fraction = (point - place.Min) / place.Size;
        if (pixelsPerUnit <= 0)
        {
            return fraction;
        }

        pixelsPerUnit = Fit(sprite, place.Size, pixelsPerUnit, isTiled: false);
        var (low, high) = (new Vector2(sprite.Border.X, sprite.Border.Y), new Vector2(sprite.Border.Z, sprite.Border.W));
        var (fromLow, fromHigh) = ((point - place.Min) * pixelsPerUnit, (place.Max - point) * pixelsPerUnit);
        for (var axis = 0; axis < 2; axis++)
        {
            var (size, length) = (sprite.Size[axis], place.Size[axis] * pixelsPerUnit);
            var pixel = fromLow[axis] < low[axis] ? fromLow[axis]
                : fromHigh[axis] < high[axis] ? size - fromHigh[axis]
                : low[axis] + ((fromLow[axis] - low[axis]) * (size - low[axis] - high[axis]) / (length - low[axis] - high[axis]));
            fraction[axis] = pixel / size;
        }

        return fraction;
    }

    private static void Add(VertexHelper helper, Sprite sprite, Rect place, float pixelsPerUnit, Color32 color, bool fillCenter, bool isTiled)
    {
        if (place.Width <= 0 || place.Height <= 0)
        {
            return;
        }

        var (border, uv) = (sprite.Border, sprite.UvRect);
        pixelsPerUnit = Fit(sprite, place.Size, pixelsPerUnit, isTiled);
        using var columns = Scratch<Strip>.Rent();
        using var rows = Scratch<Strip>.Rent();
        Cut(columns.Items, new(place.X, place.Width, uv.X, uv.Width, border.X, border.Z, sprite.Size.X), pixelsPerUnit, isTiled);
        Cut(rows.Items, new(place.Y, place.Height, uv.Y, uv.Height, border.Y, border.W, sprite.Size.Y), pixelsPerUnit, isTiled);
        foreach (var column in columns.Items)
        {
            foreach (var row in rows.Items)
            {
                if (fillCenter || !column.IsInner || !row.IsInner)
                {
                    helper.AddRect(
                        new(column.Start, row.Start, column.Length, row.Length),
                        new(column.UvStart, row.UvStart, column.UvLength, row.UvLength),
                        color);
                }
            }
        }
    }

    /// <summary>
    /// How many pixels of a border make one unit, so that round corners stay round: a sprite with borders on one axis only is as large
    /// as the other axis makes it, and where there is no room for the borders, all of them shrink alike.
    /// </summary>
    private static float Fit(Sprite sprite, Vector2 place, float pixelsPerUnit, bool isTiled)
    {
        var borders = new Vector2(sprite.Border.X + sprite.Border.Z, sprite.Border.Y + sprite.Border.W);
        var wanted = isTiled ? pixelsPerUnit
            : borders.Y == 0 ? sprite.Size.Y / place.Y
            : borders.X == 0 ? sprite.Size.X / place.X
            : pixelsPerUnit;
        return Math.Max(wanted, Math.Max(borders.X / place.X, borders.Y / place.Y));
    }

    /// <summary>Cuts one axis: the low border, what lies between, the high border.</summary>
    private static void Cut(List<Strip> strips, Axis axis, float pixelsPerUnit, bool isTiled)
    {
        var uvPerPixel = axis.UvLength / axis.Pixels;
        var (low, high) = (axis.Low / pixelsPerUnit, axis.High / pixelsPerUnit);
        var inner = new Strip(
            axis.Start + low, axis.Length - low - high, axis.UvStart + (axis.Low * uvPerPixel), (axis.Pixels - axis.Low - axis.High) * uvPerPixel, IsInner: true);
        if (!isTiled || low > 0)
        {
            strips.Add(new(axis.Start, low, axis.UvStart, axis.Low * uvPerPixel));
        }

        if (isTiled)
        {
            Repeat(strips, inner, (axis.Pixels - axis.Low - axis.High) / pixelsPerUnit);
        }
        else
        {
            strips.Add(inner);
        }

        if (!isTiled || high > 0)
        {
            strips.Add(new(axis.Start + axis.Length - high, high, axis.UvStart + ((axis.Pixels - axis.High) * uvPerPixel), axis.High * uvPerPixel));
        }
    }

    /// <summary>Fills a strip with tiles; the last one is cut.</summary>
    private static void Repeat(List<Strip> strips, Strip room, float tile)
    {
        tile = Math.Max(tile, room.Length / MostTiles);
        for (var done = 0f; done < room.Length && tile > 0; done += tile)
        {
            var length = Math.Min(tile, room.Length - done);
            strips.Add(room with { Start = room.Start + done, Length = length, UvLength = room.UvLength * length / tile });
        }
    }

    private readonly record struct Axis(float Start, float Length, float UvStart, float UvLength, float Low, float High, float Pixels);

    private readonly record struct Strip(float Start, float Length, float UvStart, float UvLength, bool IsInner = false);
}
