namespace Engine.Drawing;

/// <summary>
/// A texture that many small pictures share, or one large one has for itself. Its size and all places are in pixels of the game;
/// how many real pixels it has follows the window, so places stay as they are.
/// </summary>
internal sealed class PictureSheet : Texture
{
    /// <summary>Places start at multiples of this, so that they fall on whole pixels at every scale that pictures are drawn at.</summary>
    public const int Step = 8;

    /// <summary>The size of a sheet that pictures share.</summary>
    private const int SharedSize = SheetSpace.Side * Step;

    /// <summary>Between pictures, so that none shows the edge of another.</summary>
    private const int Gap = 4;

    /// <summary>Here the gap is two real pixels wide, just enough for the edges that two neighbours have outside of their places.</summary>
    public const float SmallestScale = 2f / Gap;

    /// <summary>A picture that is also shown this much smaller gets a copy for that.</summary>
    private const float MuchSmaller = 0.75f;

    /// <summary>One that shrinks no further than this isn't drawn again, so that none is that breathes.</summary>
    private const float LittleSmaller = 0.9f;

    private readonly List<Picture> pictures = [];
    private readonly SheetSpace? space;
    private SheetStorage? shown;
    private SheetStorage? next;
    private bool hasPostponed;
    private float? size;
    private float largest;
    private float largestBefore;
    private int frame;
    private int calmFrames;

    /// <summary>An empty sheet for many pictures.</summary>
    public PictureSheet()
        : base(SharedSize, SharedSize)
    {
        space = new();

        // Pictures keep off the lower and left edge, as a little of them lies outside of their places.
        space.TryTake(SheetSpace.Side, 1, out _, out _);
        space.TryTake(1, SheetSpace.Side - 1, out _, out _);
    }

    /// <summary>A sheet for one large picture.</summary>
    public PictureSheet(Picture picture)
        : base((int)MathF.Ceiling(picture.Size.X), (int)MathF.Ceiling(picture.Size.Y))
    {
        Name = picture.Name;
        Put(picture, Vector2.Zero);
    }

    public override bool IsReady
    {
        get
        {
            WantAll();
            return GraphicsCard.Current is null || pictures.TrueForAll(Shows);
        }
    }

    public bool IsShared => space is not null;

    public IReadOnlyList<Picture> Pictures => pictures;

    /// <summary>Real pixels for each pixel of the sheet.</summary>
    public float Scale => Drawing.Pictures.Scale * (size ?? 1);

    /// <summary>The picture that holds this part, given as fractions of the sheet.</summary>
    public Picture? Find(Vector2 min, Vector2 max)
    {
        const float rounding = 0.01f;
        var size = new Vector2(Width, Height);
        var (from, to) = ((min * size) + new Vector2(rounding), (max * size) - new Vector2(rounding));
        foreach (var picture in pictures)
        {
            if (picture.Place.Contains(from) && picture.Place.Contains(to))
            {
                return picture;
            }
        }

        return null;
    }

    /// <summary>
    /// Notes that the one picture of this sheet is shown at this size, and has it drawn for the largest that lasts.
    /// False if that is so much larger that the picture would look rough.
    /// </summary>
    public bool IsSharpAt(float shownSize)
    {
        var now = Time.FrameCount;
        if (frame != now)
        {
            calmFrames = frame == now - 1 && largest == largestBefore ? calmFrames + 1 : 0;
            (largestBefore, largest, frame) = (frame == now - 1 ? largest : 0, 0, now);
            if (calmFrames >= SizedPictures.FramesToWait && (largestBefore > size || largestBefore < size * LittleSmaller))
            {
                DrawAt(largestBefore);
            }
        }

        // The first size is taken for the lasting one, and so is any while time stands still.
        largest = Math.Max(largest, shownSize);
        if (size is null || Time.UnscaledDeltaTime == 0)
        {
            DrawAt(Math.Max(largest, largestBefore));
        }

        return shownSize > largestBefore * MuchSmaller;
    }

    /// <summary>Leaves a picture undrawn until it is wanted.</summary>
    public void Postpone(Picture picture) => hasPostponed = picture.IsPostponed = true;

    /// <summary>Has a picture drawn that was postponed.</summary>
    public void Want(Picture picture)
    {
        BringTo(GraphicsCard.Current);
        if (picture.IsPostponed)
        {
            Drawing.Pictures.Start(picture);
        }
    }

    /// <summary>Has every picture drawn that was postponed.</summary>
    public void WantAll()
    {
        BringTo(GraphicsCard.Current);
        if (hasPostponed)
        {
            pictures.ForEach(Want);
            hasPostponed = false;
        }
    }

    /// <summary>Has those drawn that a mesh shows.</summary>
    /// <param name="card">Where it is shown.</param>
    /// <param name="placement">Moves the mesh's places on the sheet.</param>
    public void Want(GraphicsCard card, Mesh mesh, Vector4 placement)
    {
        BringTo(card);
        if (hasPostponed)
        {
            WantAround(mesh, placement);
        }
    }

    /// <summary>Finds room for a picture; false when the sheet is full.</summary>
    public bool TryPlace(Picture picture)
    {
        var (width, height) = RoomFor(picture);
        if (space is null || !space.TryTake(width, height, out var x, out var y))
        {
            return false;
        }

        Put(picture, new(x * Step, y * Step));
        shown?.Clear(picture.Place);
        return true;
    }

    public void Free(Picture picture)
    {
        if (pictures.Remove(picture))
        {
            var (width, height) = RoomFor(picture);
            space?.Give((int)picture.Place.X / Step, (int)picture.Place.Y / Step, width, height);
            ShowWhenComplete();
        }

        if (pictures.Count == 0)
        {
            MarkDestroyed();
        }
    }

    /// <summary>Makes room for all pictures at the present scale. What is shown stays until they have all come.</summary>
    public void Prepare(GraphicsCard card)
    {
        var scale = Scale;
        if (next != shown)
        {
            next?.Drop();
        }

        next = new(card, (int)MathF.Ceiling(Width * scale), (int)MathF.Ceiling(Height * scale), scale);
        if (!IsOn(card))
        {
            shown = next;
        }
    }

    public bool IsOn(GraphicsCard card) => shown?.Card == card;

    /// <summary>Whether the picture has come for what is shown now.</summary>
    public bool Shows(Picture picture) => shown is not null && picture.Storage == shown;

    public void Receive(Picture picture, float scale, PixelBlock block)
    {
        if (next?.Scale != scale || next.Card != GraphicsCard.Current || !pictures.Contains(picture))
        {
            return;
        }

        next.Put(picture.Place.Min, block);
        picture.Storage = next;
        ShowWhenComplete();
    }

    internal override uint HandleOn(GraphicsCard current)
    {
        BringTo(current);
        return shown!.HandleFor(Filter, Wrap);
    }

    protected override void Release()
    {
        Drawing.Pictures.Forget(this);
        DropStorage();
        base.Release();
    }

    private protected override void Abandon()
    {
        DropStorage();
        pictures.ForEach(static picture => picture.AbandonCopies());
    }

    /// <summary>What an earlier surface had is drawn anew for the next.</summary>
    private void BringTo(GraphicsCard? card)
    {
        if (card is not null && !IsOn(card))
        {
            Drawing.Pictures.Fill(this, card);
        }
    }

    private void DrawAt(float shownSize)
    {
        var isOther = shownSize != (size ?? 1);
        size = shownSize;
        if (isOther && shown is not null)
        {
            Drawing.Pictures.Fill(this, shown.Card);
        }
    }

    private void WantAround(Mesh mesh, Vector4 placement)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (ref var vertex in mesh.Vertices)
        {
            var place = ((vertex.Uv0 * new Vector2(placement.X, placement.Y)) + new Vector2(placement.Z, placement.W)) * new Vector2(Width, Height);
            min = Vector2.Min(min, place);
            max = Vector2.Max(max, place);
        }

        pictures.FindAll(picture => !IsShared || picture.Place.Overlaps(Rect.FromMinMax(min, max))).ForEach(Want);
        hasPostponed = pictures.Exists(static picture => picture.IsPostponed);
    }

    /// <summary>In steps.</summary>
    private static (int Width, int Height) RoomFor(Picture picture) =>
        ((int)MathF.Ceiling((picture.Size.X + Gap) / Step), (int)MathF.Ceiling((picture.Size.Y + Gap) / Step));

    private void Put(Picture picture, Vector2 place)
    {
        pictures.Add(picture);
        picture.Texture = this;
        picture.Place = new(place.X, place.Y, picture.Size.X, picture.Size.Y);
    }

    private void DropStorage()
    {
        next?.Drop();
        shown?.Drop();
        shown = next = null;
    }

    private void ShowWhenComplete()
    {
        if (next != shown && pictures.TrueForAll(picture => picture.Storage == next || picture.IsPostponed))
        {
            shown?.Drop();
            shown = next;
        }
    }
}
