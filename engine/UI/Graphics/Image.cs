namespace Engine;

/// <summary>How an image fills its rectangle with the sprite.</summary>
public enum ImageType
{
    /// <summary>Stretched as a whole.</summary>
    Simple = 0,

    /// <summary>Stretched between the borders, which keep their size.</summary>
    Sliced = 1,

    /// <summary>Repeated between the borders.</summary>
    Tiled = 2,

    /// <summary>Stretched, and shown only up to the fill amount.</summary>
    Filled = 3,
}

/// <summary>Shows a sprite, or a plain colour without one.</summary>
public class Image : MaskableGraphic, ILayoutElement, IRaycastFilter
{
    [Stored]
    private Sprite? sprite;
    private Sprite? overrideSprite;

    public Sprite? Sprite
    {
        get => sprite.Alive();
        set
        {
            if (sprite != value)
            {
                sprite = value;
                SetAllDirty();
            }
        }
    }

    /// <summary>Shown in place of the sprite while it is set; reads as the sprite while it isn't.</summary>
    public Sprite? OverrideSprite
    {
        get => overrideSprite.Alive() ?? Sprite;
        set
        {
            if (overrideSprite != value)
            {
                overrideSprite = value;
                SetAllDirty();
            }
        }
    }

    [Stored]
    public ImageType Type { get; set => Set(ref field, value); }

    /// <summary>Fits the sprite into the rectangle instead of bending it.</summary>
    [Stored]
    public bool PreserveAspect { get; set => Set(ref field, value); }

    /// <summary>Whether the middle of a sliced or tiled sprite is drawn.</summary>
    [Stored]
    public bool FillCenter { get; set => Set(ref field, value); } = true;

    [Stored]
    public FillMethod FillMethod { get; set => Set(ref field, value); }

    /// <summary>From 0, nothing, to 1, the whole image.</summary>
    [Stored]
    public float FillAmount { get; set => Set(ref field, Math.Clamp(value, 0, 1)); } = 1;

    [Stored]
    public bool FillClockwise { get; set => Set(ref field, value); } = true;

    /// <summary>Where filling starts: the number of an edge or corner, as <see cref="Engine.FillMethod"/> counts them.</summary>
    [Stored]
    public int FillOrigin { get; set => Set(ref field, value); }

    /// <summary>Hits count only where the sprite is at least as opaque as this.</summary>
    [Stored]
    public float EventAlphaThreshold { get; set; }

    public override Texture? MainTexture => OverrideSprite?.Texture;

    public float PreferredWidth => PreferredSize.X;

    public float PreferredHeight => PreferredSize.Y;

    /// <summary>Pixels of the sprite for one canvas unit.</summary>
    private float PixelsPerUnit => (OverrideSprite?.PixelsPerUnit ?? 100) / (Canvas?.ReferencePixelsPerUnit ?? 100);

    private Vector2 PreferredSize => OverrideSprite is not { } shown ? Vector2.Zero
        : Type is ImageType.Sliced or ImageType.Tiled ? new Vector2(shown.Border.X + shown.Border.Z, shown.Border.Y + shown.Border.W) / PixelsPerUnit
        : shown.Size / PixelsPerUnit;

    public override void SetNativeSize()
    {
        if (OverrideSprite is { } shown)
        {
            RectTransform.AnchorMax = RectTransform.AnchorMin;
            RectTransform.SizeDelta = shown.Size / PixelsPerUnit;
        }
    }

    /// <summary>Refuses hits where the sprite is too transparent.</summary>
    public bool IsRaycastLocationValid(Vector2 screenPoint, Camera? camera)
    {
        if (EventAlphaThreshold <= 0 || OverrideSprite is not { } shown)
        {
            return true;
        }

        var place = PreserveAspect ? Fit(RectTransform.Rect, shown.Size) : RectTransform.Rect;
        return RectTransform.TryGetLocalPoint(screenPoint, camera, out var point) && place.Contains(point)
            && shown.AlphaAt(SpriteMesh.PlaceInSprite(shown, place, Type == ImageType.Sliced ? PixelsPerUnit : 0, point)) >= EventAlphaThreshold;
    }

    protected override void FillMesh(VertexHelper helper)
    {
        if (OverrideSprite is not { } shown)
        {
            base.FillMesh(helper);
            return;
        }

        var place = PreserveAspect ? Fit(RectTransform.Rect, shown.Size) : RectTransform.Rect;
        switch (Type)
        {
            case ImageType.Sliced when shown.Border != Vector4.Zero:
                SpriteMesh.AddSlices(helper, shown, RectTransform.Rect, PixelsPerUnit, Color, FillCenter);
                break;
            case ImageType.Tiled:
                SpriteMesh.AddTiles(helper, shown, RectTransform.Rect, PixelsPerUnit, Color, FillCenter);
                break;
            case ImageType.Filled when FillAmount < 1:
                FillShape.Add(helper, place, shown.UvRect, Color, new(FillMethod, FillOrigin, FillAmount, FillClockwise));
                break;
            default:
                helper.AddRect(place, shown.UvRect, Color);
                break;
        }
    }

    /// <summary>Somebody may still refer to the image, and the picture shall not stay in memory for that.</summary>
    protected override void Release()
    {
        (sprite, overrideSprite) = (null, null);
        base.Release();
    }

    /// <summary>The largest rectangle of the sprite's proportions, at the place that the pivot gives it.</summary>
    private Rect Fit(Rect room, Vector2 size)
    {
        var fitted = size * Math.Min(room.Width / size.X, room.Height / size.Y);
        var corner = room.Min + ((room.Size - fitted) * RectTransform.Pivot);
        return new(corner.X, corner.Y, fitted.X, fitted.Y);
    }

    private void Set<T>(ref T member, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(member, value))
        {
            member = value;
            SetVerticesDirty();
        }
    }
}
