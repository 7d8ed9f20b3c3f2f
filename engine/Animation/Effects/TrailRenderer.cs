namespace Engine;

/// <summary>Draws a band along the way that its object has come, thinner and fainter with age.</summary>
public sealed class TrailRenderer : Renderer
{
    private readonly Ribbon ribbon = new();
    private readonly List<(Vector3 Place, float Age)> marks = [];
    private Vector3[] placed = new Vector3[32];

    /// <summary>Seconds after which a place of the way is forgotten.</summary>
    [Stored]
    public float Duration { get; set; } = 0.5f;

    /// <summary>At the object.</summary>
    [Stored]
    public float StartWidth { get; set; } = 0.2f;

    /// <summary>At the oldest place.</summary>
    [Stored]
    public float EndWidth { get; set; }

    [Stored]
    public Color StartColor { get; set; } = Color.White;

    [Stored]
    public Color EndColor { get; set; } = Color.White.WithAlpha(0);

    /// <summary>How far the object must have moved for a new place.</summary>
    [Stored]
    public float Step { get; set; } = 0.05f;

    /// <summary>What runs along the trail; none is plain colour.</summary>
    [Stored]
    public Sprite? Sprite { get; set; }

    public override Bounds LocalBounds
    {
        get
        {
            var bounds = default(Bounds);
            foreach (var (place, _) in marks)
            {
                var local = Transform.InverseTransformPoint(place);
                bounds = bounds.Union(new(local, local));
            }

            return bounds;
        }
    }

    /// <summary>Forgets the way so far.</summary>
    public void Clear() => marks.Clear();

    /// <summary>Notes where the object is after each frame's movement.</summary>
    internal void Follow()
    {
        for (var i = marks.Count - 1; i >= 0; i--)
        {
            marks[i] = marks[i] with { Age = marks[i].Age + Time.DeltaTime };
            if (marks[i].Age > Duration)
            {
                marks.RemoveRange(0, i + 1);
                break;
            }
        }

        if (marks.Count == 0 || Vector3.Distance(marks[^1].Place, Transform.Position) >= Step)
        {
            marks.Add((Transform.Position, 0));
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Movement.Trails.Add(this);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Movement.Trails.Remove(this);
        Clear();
    }

    protected override void Draw(View view, DrawList list)
    {
        if (marks.Count == 0)
        {
            return;
        }

        if (placed.Length <= marks.Count)
        {
            Array.Resize(ref placed, marks.Count * 2);
        }

        placed[0] = Transform.Position;
        for (var i = 0; i < marks.Count; i++)
        {
            placed[i + 1] = marks[^(i + 1)].Place;
        }

        ribbon.Build(view, placed.AsSpan(0, marks.Count + 1), (StartWidth, EndWidth), (StartColor, EndColor), Sprite.Alive()?.UvRect ?? new(0, 0, 1, 1));
        list.Add(ItemFor(ribbon.Mesh, view) with { World = Matrix4x4.Identity, Texture = Sprite.Alive()?.Texture ?? Texture.White });
    }
}
