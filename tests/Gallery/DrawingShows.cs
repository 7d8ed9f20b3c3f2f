/*
 * Shows for the gallery that draw sprites straight into the world, one for shaders and one for
 * depth. Both begin with Stage, which makes the camera, then place figures with Put. The shader
 * show also captions its figures with Write, whose Label lays out text in pixels. Unit, the pixels
 * to one unit of the world, ties the camera's size to the scale of the labels.
 */
namespace Gallery;

internal static class DrawingShows
{
    private const float Unit = 100;

    /// <summary>
    /// An empty Value means that the shader is shown as it is. Amount is passed as a colour but
    /// also carries plain numbers, so its parts may exceed 1, as the 16 does.
    /// </summary>
    private static readonly (string Shader, string Value, Color Amount)[] Looks =
    [
        ("Sprites/Default", "", default),
        ("UI/Gray", "", default),
        ("Sprites/Additive", "", default),
        ("UI/Silhouette", "", default),
        ("UI/ColorOverlay", "_OverlayColor", new(0.2f, 0.4f, 0.9f)),
        ("UI/Glow", "_Multiple", new(1.6f, 0, 0, 0)),
        ("UI/Subtraction", "_Subtraction", new(0.5f, 0, 0, 0)),
        ("Sprites/Opaque", "", default),
        ("Sprites/Black", "", default),
        ("Talmet/Solvane/Bones-Default-AlphaMask", "_AdditiveColor", new(0.5f, 0.1f, 0)),
        ("Talmet/Solvane/Bones-TvDistortion-AlphaMask", "_Params", new(0.3f, 16, 2, 0)),
        ("Talmet/Solvane/Bones-Aura-AlphaMask", "_AuraColor", new(1.2f, 0.2f, 0.3f)),
    ];

    [Show("Drawing/Shaders")]
    private static void Shaders()
    {
        Stage();
        for (var i = 0; i < Looks.Length; i++)
        {
            var (name, value, amount) = Looks[i];
            // Three columns stand 2 apart and rows go down by 2.6. The whole-number division gives
            // the row: i = 4 is column 1, row 1, at (0, 1.8).
            var place = new Vector3((i % 3 * 2) - 2, 4.4f - (i / 3 * 2.6f), 0);
            var figure = Put("Figures/Warrior", place, 0.45f);
            // A new material for each figure keeps the value set below from reaching the others.
            figure.SharedMaterial = new(Shader.Find(name)!);
            if (value.Length > 0)
            {
                figure.Material.SetColor(value, amount);
            }

            // "Talmet/Solvane/Bones-Aura-AlphaMask" is captioned "Bones-Aura".
            Write(name[(name.LastIndexOf('/') + 1)..].Replace("-AlphaMask", "", StringComparison.Ordinal), place - new Vector3(0, 1.25f, 0));
        }
    }

    [Show("Drawing/Depth")]
    private static void Depth()
    {
        var camera = Stage();
        // With perspective the size set by Stage no longer matters. The figures stand left and
        // right in turn, from Z 0 to 27.5, and shrink with distance.
        camera.Orthographic = false;
        for (var i = 0; i < 12; i++)
        {
            Put("Figures/Healer", new(i % 2 == 0 ? -1.5f : 1.5f, -1, i * 2.5f), 1);
        }
    }

    private static Camera Stage()
    {
        var camera = new SceneObject("camera").AddComponent<Camera>();
        // The orthographic size is half the visible height in units, so a screen 1000 pixels high
        // gives 5.
        camera.OrthographicSize = Screen.Height / 2 / Unit;
        camera.BackgroundColor = Color.Parse("#4A45A0");
        camera.Transform.LocalPosition = new(0, 0, -10);
        return camera;
    }

    private static SpriteRenderer Put(string path, Vector3 place, float scale)
    {
        var renderer = new SceneObject(path).AddComponent<SpriteRenderer>();
        renderer.Sprite = Resources.Load<Sprite>(path);
        renderer.Transform.LocalPosition = place;
        renderer.Transform.LocalScale = new(scale);
        return renderer;
    }

    private static void Write(string text, Vector3 place)
    {
        var label = new SceneObject(text).AddComponent<Label>();
        label.Text = text;
        label.Transform.LocalPosition = place;
        // Brings pixels down to units: the label's box of 200 by 20 becomes 2 by 0.2.
        label.Transform.LocalScale = new(1 / Unit);
    }

    /// <summary>A text in the world.</summary>
    private sealed class Label : Renderer
    {
        private readonly TextLayout layout = new();

        public string Text { get; set; } = "";

        public override Bounds LocalBounds => layout.Mesh.Bounds;

        protected override void Draw(View view, DrawList list)
        {
            // Must come before ItemFor, since both the mesh and the texture are taken from the
            // updated layout.
            layout.Update(Text, new TextSettings { FontSize = 16, Alignment = TextAnchor.MiddleCenter }, new(200, 20), new(0.5f));
            list.Add(ItemFor(layout.Mesh, view) with { Texture = layout.Texture, IsOnPixels = true });
        }
    }
}
