/*
 * Builds a fixed scene and measures drawing it offscreen. Prepare makes the surface and the scene
 * once; each run turns the scene a little, draws it and presents. Scene.Draw adds its items to the
 * list in a set order: sprites, discs, masked panels, then labels. The two benchmarks differ only
 * in their sprites, five icons or 32 textures of their own.
 */
namespace Benchmarks;

/// <summary>The scene that drawing is measured with: sprites, outlined texts, meshes and masks in one order.</summary>
internal static class Drawing
{
    private const int SpriteCount = 2000;
    private const int LabelCount = 40;
    private const int MeshCount = 10;
    private const int PanelCount = 5;
    private const int ManyTextures = 32;

    private static readonly string[] Icons = ["Icons/Coin", "Icons/Gem", "Icons/Stamina", "Icons/ElementFire", "Icons/ElementWater"];

    [Benchmark("Drawing: 2000 sprites, 40 texts, meshes and masks")]
    private static Action FullScene() => Prepare([.. Icons.Select(path => Resources.Load<Sprite>(path)!)]);

    /// <summary>
    /// The icons repeat, 0, 5, 10 and so on showing the same one, but each is loaded into a
    /// separate texture.
    /// </summary>
    [Benchmark("Drawing: the same with 32 separate textures")]
    private static Action ManyTexturesScene() =>
        Prepare([.. Enumerable.Range(0, ManyTextures).Select(number => Alone(Icons[number % Icons.Length]))]);

    /// <summary>
    /// Reads the file directly rather than through Resources.Load, so each call makes a new
    /// texture, and the sprite covers all of it.
    /// </summary>
    private static Sprite Alone(string path)
    {
        var texture = Texture.FromFile(Path.Combine(Resources.ContentRoot, "resources", path + ".svg"));
        return new(texture, new(0, 0, texture.Width, texture.Height), new(0.5f));
    }

    private static Action Prepare(Sprite[] sprites)
    {
        var surface = Surface.OpenOffscreen();
        var scene = new Scene(sprites);
        // Waits after the scene is made, so that loading pictures does not fall into the first
        // measured runs.
        Rendering.WaitForPictures();
        var view = new View { Layers = LayerMask.Nothing, Projection = View.Overlay.Projection, Clear = ClearFlags.SolidColor };
        return () =>
        {
            scene.Turn(1 / 60f);
            // Added and removed within each run, so the scene is registered only while it is
            // drawn.
            Rendering.Add(scene);
            Rendering.Draw(view);
            Rendering.Remove(scene);
            surface.Present();
        };
    }

    private sealed class Scene : IDrawable
    {
        private static readonly Color Ink = Color.Parse("#43203F");

        private readonly Sprite[] sprites;
        private readonly Mesh[] quads;
        private readonly Mesh panel = new();
        private readonly Mesh disc = new();
        private readonly TextLayout[] labels = [.. Enumerable.Range(0, LabelCount).Select(_ => new TextLayout())];
        private readonly Material additive = new(Shader.Find("Sprites/Additive")!);
        private readonly Material gray = new(Shader.Find("UI/Gray")!);
        private readonly TextSettings settings = new() { FontSize = 22, OutlineWidth = 2.4f };
        private float angle;

        public Scene(Sprite[] sprites)
        {
            this.sprites = sprites;
            // Keeps the order of the sprites, so one index finds both a sprite's quad and its
            // texture.
            quads = Array.ConvertAll(sprites, sprite => Quad(sprite.Size * 0.75f, sprite));
            panel = Quad(new(200, 120), null);
            // The centre of the disc, vertex 0, which all its triangles share.
            disc.Add(new(default, new(255, 255, 255), default));
            for (var i = 0; i <= 200; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 200);
                disc.Add(new(new(cos * 50, sin * 50, 0), new(100, 120, 220), default));
                // Rim point i is vertex i + 1, so this joins the centre, the point before and the
                // new one. For i = 0 there is no point before, and 0, 0, 1 is an empty triangle.
                // Point 200 lies on point 0 and closes the circle.
                disc.AddTriangle(0, i, i == 0 ? 1 : i + 1);
            }
        }

        public void Turn(float time) => angle += time;

        public void Draw(View view, DrawList list)
        {
            for (var i = 0; i < SpriteCount; i++)
            {
                // Rotating before moving turns each sprite about its own middle. The remainders
                // scatter them over 640 by 1136: sprite 20 lands at 100, 684.
                var place = Matrix4x4.CreateRotationZ(angle + i) * Matrix4x4.CreateTranslation(i * 37 % 640, i * 91 % 1136, 0);
                // Neighbours differ in texture as well as material: of every four, the second is
                // additive, the fourth gray and the other two have none. That keeps the drawing
                // from being one uniform run.
                list.Add(new(quads[i % quads.Length], place)
                {
                    Texture = sprites[i % sprites.Length].Texture,
                    Tint = new(1, 0.5f + (i % 50 / 100f), 1),
                    Material = (i % 4) switch { 1 => additive, 3 => gray, _ => null },
                });
            }

            for (var i = 0; i < MeshCount; i++)
            {
                // The discs are 57 apart but 100 wide, so they overlap.
                list.Add(new(disc, Matrix4x4.CreateRotationZ(angle) * Matrix4x4.CreateTranslation(60 + (i * 57), 900, 0)));
            }

            DrawPanels(list);
            for (var i = 0; i < LabelCount; i++)
            {
                // Updated in each frame with the same text, so the cost of an unchanged label is
                // part of the measurement.
                labels[i].Update("寶石燈籠升起茶山風鈴飄散", settings, new(300, 30), default);
                // Two columns of twenty: label 0 is at 20, 40 and label 39 at 330, 1066.
                list.Add(new(labels[i].Mesh, Matrix4x4.CreateTranslation(20 + (i % 2 * 310), 40 + (i / 2 * 54), 0)) { Texture = labels[i].Texture, Outline = Ink });
            }
        }

        /// <summary>
        /// Centred on the origin, so that rotation and scale act about the middle. Without a sprite
        /// the texture coordinates are all zero.
        /// </summary>
        private static Mesh Quad(Vector2 size, Sprite? sprite)
        {
            var mesh = new Mesh();
            var white = new Color32(255, 255, 255);
            var uv = sprite?.UvRect ?? default;
            mesh.AddQuad(
                new(new(-size / 2, 0), white, uv.Min),
                new(new(-size.X / 2, size.Y / 2, 0), white, new(uv.X, uv.Max.Y)),
                new(new(size / 2, 0), white, uv.Max),
                new(new(size.X / 2, -size.Y / 2, 0), white, new(uv.Max.X, uv.Y)));
            return mesh;
        }

        /// <summary>Each panel marks its pixels, shows something inside of them and clears the marks.</summary>
        private void DrawPanels(DrawList list)
        {
            for (var i = 0; i < PanelCount; i++)
            {
                // The disc, scaled to a radius of 150, is larger than the panel of 200 by 120 and
                // is cut to it. Clearing matters because the neighbours are close: the first panel
                // reaches up to 210, and the second disc begins at 200 and would show there too.
                var place = Matrix4x4.CreateTranslation(320, 150 + (i * 200), 0);
                list.Add(new(panel, place) { Stencil = new(1, StencilComparison.Always, StencilOperation.Replace) { IsHidden = true } });
                list.Add(new(disc, Matrix4x4.CreateScale(3) * place) { Stencil = new(1, StencilComparison.Equal), Tint = new(1, 1, 1, 0.5f) });
                list.Add(new(panel, place) { Stencil = new(0, StencilComparison.Always, StencilOperation.Replace) { IsHidden = true } });
            }
        }
    }
}
