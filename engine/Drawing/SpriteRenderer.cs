/*
 * Turns a sprite into a tinted quad whose mesh is kept between calls. Draw compares the current
 * sprite and flips with those the mesh was built from, calls Build when they differ, and adds the
 * item; without a living sprite it adds nothing.
 */
namespace Engine;

/// <summary>Shows a sprite in the world, its pivot on the object's position.</summary>
public sealed class SpriteRenderer : Renderer
{
    private readonly Mesh mesh = new();
    private Sprite? shown;
    private (bool X, bool Y) shownFlip;

    [Stored]
    public Sprite? Sprite { get; set; }

    [Stored]
    public Color Color { get; set; } = Color.White;

    [Stored]
    public bool FlipX { get; set; }

    [Stored]
    public bool FlipY { get; set; }

    public override Bounds LocalBounds
    {
        get
        {
            if (Sprite.Alive() is not { } sprite)
            {
                return default;
            }

            // Flipping mirrors around the pivot, so minimum and maximum can swap and are sorted
            // again: -1 to 3 becomes 1 to -3, then -3 to 1.
            var flip = new Vector3(FlipX ? -1 : 1, FlipY ? -1 : 1, 1);
            var (first, second) = (sprite.Bounds.Min * flip, sprite.Bounds.Max * flip);
            return new(Vector3.Min(first, second), Vector3.Max(first, second));
        }
    }

    protected override void Draw(View view, DrawList list)
    {
        if (Sprite.Alive() is not { } sprite)
        {
            return;
        }

        if (!ReferenceEquals(shown, sprite) || shownFlip != (FlipX, FlipY))
        {
            Build(sprite);
        }

        list.Add(ItemFor(mesh, view) with { Texture = sprite.Texture, Tint = Color });
    }

    private void Build(Sprite sprite)
    {
        (shown, shownFlip) = (sprite, (FlipX, FlipY));
        var white = new Color32(255, 255, 255);
        var flip = new Vector3(FlipX ? -1 : 1, FlipY ? -1 : 1, 1);
        // The corners stay swapped after a flip while the texture coordinates keep their order,
        // which mirrors the picture.
        var (min, max) = (sprite.Bounds.Min * flip, sprite.Bounds.Max * flip);
        mesh.Clear();
        mesh.AddQuad(
            new(min, white, sprite.Uv[0]),
            new(new(min.X, max.Y, 0), white, sprite.Uv[1]),
            new(max, white, sprite.Uv[2]),
            new(new(max.X, min.Y, 0), white, sprite.Uv[3]));
    }
}
