/*
 * Builds one mesh of the living particles anew at each Draw, in world space, and lists it as a
 * single item. Draw finds the directions of width and height for the render mode; Add turns and
 * sizes them for a particle and appends a quad or, through AddMesh, a copy of a mesh. The
 * ParticleSystem on the same object supplies the particles, the changes over life and the layout
 * of the sheet, and is only read here. Vertices are added in the order of the particles.
 */
namespace Engine;

/// <summary>Shows the particles of the same object.</summary>
public sealed class ParticleRenderer : Renderer
{
    private static readonly Vector2[] Corners = [new(-0.5f, -0.5f), new(-0.5f, 0.5f), new(0.5f, 0.5f), new(0.5f, -0.5f)];
    private readonly Mesh mesh = new();

    /// <summary>What each particle looks like; none is a white square.</summary>
    [Stored]
    public Sprite? Sprite { get; set; }

    [Stored]
    public ParticleRenderMode RenderMode { get; set; }

    /// <summary>For <see cref="ParticleRenderMode.Stretched"/>: how many times its width a particle is long, and what each unit of speed adds.</summary>
    [Stored]
    public Vector2 Stretch { get; set; } = new(1, 0.1f);

    /// <summary>For <see cref="ParticleRenderMode.Mesh"/>.</summary>
    public Mesh? Mesh { get; set; }

    public override Bounds LocalBounds
    {
        get
        {
            var bounds = default(Bounds);
            if (System is not { } system)
            {
                return bounds;
            }

            foreach (ref var particle in system.Particles)
            {
                // Bounds are in the object's space, so particles that live in the world are
                // brought back into it.
                var place = system.IsLocal ? particle.Position : Transform.InverseTransformPoint(particle.Position);
                var reach = new Vector3(particle.StartSize / 2);
                var around = new Bounds(place - reach, place + reach);
                // The default value means that no particle has been counted yet. Uniting with it
                // would draw the origin into the bounds.
                bounds = bounds == default ? around : bounds.Union(around);
            }

            return bounds;
        }
    }

    /// <summary>
    /// Keeps the component once found and looks it up again when Alive no longer returns it.
    /// </summary>
    private ParticleSystem? System => field = field.Alive() ?? GetComponent<ParticleSystem>();

    protected override void Draw(View view, DrawList list)
    {
        if (System is not { Count: > 0 } system)
        {
            return;
        }

        mesh.Clear();
        Matrix4x4.Invert(view.FromWorld, out var toWorld);
        // The first two rows of the inverted view matrix are the camera's right and up in the
        // world.
        var (right, up) = Axes(new(toWorld.M11, toWorld.M12, toWorld.M13), new(toWorld.M21, toWorld.M22, toWorld.M23));
        var place = system.IsLocal ? Transform.LocalToWorld : Matrix4x4.Identity;
        var scale = MathF.Abs(Transform.LossyScale.X);
        foreach (ref var particle in system.Particles)
        {
            Add(system, particle, Vector3.Transform(particle.Position, place), right * scale, up * scale);
        }

        list.Add(ItemFor(mesh, view) with { World = Matrix4x4.Identity, Texture = Sprite.Alive()?.Texture ?? Texture.White });
    }

    /// <summary>The directions in the world of a particle's width and height.</summary>
    private (Vector3 Right, Vector3 Up) Axes(Vector3 right, Vector3 up) => RenderMode switch
    {
        ParticleRenderMode.HorizontalBillboard => (Vector3.UnitX, Vector3.UnitZ),
        ParticleRenderMode.VerticalBillboard => (Vector3.Normalize(new(right.X, 0, right.Z)), Vector3.UnitY),
        _ => (right, up),
    };

    private void Add(ParticleSystem system, in Particle particle, Vector3 center, Vector3 right, Vector3 up)
    {
        // A size curve without keys counts as 1; the gradient needs no such check, being white
        // without keys.
        var size = particle.StartSize * (system.SizeOverLife.Keys.Length == 0 ? 1 : system.SizeOverLife.Evaluate(particle.Share));
        var color = particle.StartColor * system.ColorOverLife.Evaluate(particle.Share);
        if (size <= 0 || color.A <= 0)
        {
            return;
        }

        var (width, height) = (size, size);
        // Negated because Rotation runs clockwise and these formulas turn the other way. At a
        // quarter turn the sine is -1 and the cosine 0, so the width points down and the height to
        // the right.
        var (sine, cosine) = MathF.SinCos(-particle.Rotation);
        if (RenderMode == ParticleRenderMode.Stretched && particle.Velocity.LengthSquared() > 0)
        {
            (sine, cosine) = MathF.SinCos(MathF.Atan2(Vector3.Dot(particle.Velocity, up), Vector3.Dot(particle.Velocity, right)));
            // With a size of 0.2, a Stretch of (1, 0.1) and a speed of 5, the width is 0.2 + 0.5 =
            // 0.7, while the height stays 0.2.
            width = (size * Stretch.X) + (particle.Velocity.Length() * Stretch.Y);
        }
        else if (Sprite.Alive() is { } sprite)
        {
            // Keeps the proportions of one picture, not of the whole sheet: a sprite of 400 by 200
            // with 4 columns and 1 row has pictures of 100 by 200, so the height is twice the
            // size.
            height = size * sprite.Size.Y / system.Sheet.Y / (sprite.Size.X / system.Sheet.X);
        }

        var (across, along) = (((right * cosine) + (up * sine)) * width, ((up * cosine) - (right * sine)) * height);
        if (RenderMode == ParticleRenderMode.Mesh)
        {
            AddMesh(center, across, along, color);
            return;
        }

        var uv = UvOf(system, particle);
        // Taken before the corners are added, since the triangles below refer to this quad's four
        // vertices by their index in the shared mesh.
        var first = mesh.VertexCount;
        foreach (var corner in Corners)
        {
            mesh.Add(new(center + (across * corner.X) + (along * corner.Y), color, uv.Min + (uv.Size * (corner + new Vector2(0.5f)))));
        }

        mesh.AddTriangle(first, first + 1, first + 2);
        mesh.AddTriangle(first + 2, first + 3, first);
    }

    private void AddMesh(Vector3 center, Vector3 across, Vector3 along, Color32 color)
    {
        if (Mesh.Alive() is not { } shape)
        {
            return;
        }

        var first = mesh.VertexCount;
        // The cross product is as long as width times height; dividing by the height leaves the
        // width as the scale for depth. The lower limit prevents a division by zero.
        var away = Vector3.Cross(across, along) / MathF.Max(along.Length(), 0.0001f);
        foreach (ref var vertex in shape.Vertices)
        {
            mesh.Add(vertex with
            {
                Position = center + (across * vertex.Position.X) + (along * vertex.Position.Y) + (away * vertex.Position.Z),
                Color = (Color)vertex.Color * (Color)color,
            });
        }

        mesh.AddTriangles(shape.Triangles, first);
    }

    /// <summary>The place in the texture of the picture that the particle shows now.</summary>
    private Rect UvOf(ParticleSystem system, in Particle particle)
    {
        var all = Sprite.Alive()?.UvRect ?? new(0, 0, 1, 1);
        var (columns, rows) = ((int)system.Sheet.X, (int)system.Sheet.Y);
        if (columns * rows <= 1)
        {
            return all;
        }

        // The factor just below 1 keeps a finished life on the last picture: with 4 pictures and
        // one round, 3.9996 is cut to 3, whereas 4 would wrap to picture 0. With no rounds, only
        // Frame counts.
        var frame = (particle.Frame + (int)(particle.Share * 0.9999f * system.SheetRounds * columns * rows)) % (columns * rows);
        var size = all.Size / new Vector2(columns, rows);
        // Pictures count from the upper left, but a Rect starts at its lowest Y. With 4 columns,
        // picture 5 is in column 1 of the second row, so its Y lies two picture heights below the
        // top.
        return new(all.X + (frame % columns * size.X), all.Max.Y - ((frame / columns + 1) * size.Y), size.X, size.Y);
    }
}
