/*
 * Checks effects that rewrite the mesh of a graphic, and components that change its sprite, tint
 * or alpha. The mesh tests fill a VertexHelper by hand, call ModifyMesh and compare rounded
 * positions; the others set values and look at the image. Each test gets a new item with a
 * RectTransform, and the graphic is added before the effect that works on it.
 */
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Foundation.Tests.Controls;

public sealed class EffectTests : IDisposable
{
    private readonly SceneObject item = new("item", typeof(RectTransform));

    public void Dispose() => EngineObject.DestroyImmediate(item);

    [Fact]
    public void A_flipped_graphic_is_mirrored_about_its_pivot()
    {
        item.AddComponent<Image>();
        var flip = item.AddComponent<Flip>();
        flip.Horizontal = true;
        var mesh = Quad();
        flip.ModifyMesh(mesh);
        // Each x changes its sign and y stays, so 100 becomes -100. The order of the vertices is
        // kept.
        Assert.Equal([new(0, 0), new(0, 50), new(-100, 50), new(-100, 0)], Places(mesh));
    }

    [Fact]
    public void A_cut_image_shows_a_part_in_its_place_wherever_its_picture_lies_in_the_texture()
    {
        item.AddComponent<Image>();
        var cut = item.AddComponent<ImageCut>();
        (cut.RectTransform.Pivot, cut.RectTransform.SizeDelta) = (Vector2.Zero, new(100, 50));
        (cut.Min, cut.Max) = (new(0.5f, 0), new(1, 0.5f));
        var mesh = new VertexHelper();
        // The picture covers 0.2 to 0.6 across and 0.4 to 0.6 up the texture. The cut keeps the
        // right half and the lower half, so the corner at (50, 25) gets 0.2 + 0.5 * 0.4 = 0.4 and
        // 0.4 + 0.5 * 0.2 = 0.5.
        mesh.AddRect(new(0, 0, 100, 50), new(0.2f, 0.4f, 0.4f, 0.2f), Color.White);
        cut.ModifyMesh(mesh);
        Assert.Equal([new(50, 0), new(50, 25), new(100, 25), new(100, 0)], Places(mesh));
        Assert.Equal((0.4f, 0.5f), (MathF.Round(mesh[1].Uv0.X, 4), MathF.Round(mesh[1].Uv0.Y, 4)));

        // Max.X now equals Min.X, so the part has no width and the mesh ends up empty instead of
        // holding flat quads.
        cut.Max = new(0.5f, 1);
        cut.ModifyMesh(mesh);
        Assert.Equal(0, mesh.VertexCount);
    }

    /// <summary>
    /// The numbers are the left edges of the four letters. For left alignment, letter n of a line
    /// starts at n * (10 * space + 2): a space of 2 gives 0, 22 and 44. Centred with 0, all letters
    /// lie on top of each other around zero, and the right-aligned row leaves them where they were.
    /// The lone letter below is counted from the start of its own line.
    /// </summary>
    [Theory]
    [InlineData(TextAnchor.MiddleLeft, 2, new[] { 0f, 22, 44, 0 })]
    [InlineData(TextAnchor.UpperLeft, 0, new[] { 0f, 2, 4, 0 })]
    [InlineData(TextAnchor.MiddleCenter, 0, new[] { -5f, -5, -5, -5 })]
    [InlineData(TextAnchor.LowerRight, 3, new[] { 0f, 12, 24, 0 })]
    public void Letters_spread_by_the_texts_alignment_line_by_line(TextAnchor alignment, float space, float[] expected)
    {
        item.AddComponent<Text>().Alignment = alignment;
        var spacing = item.AddComponent<TextSpacing>();
        Loop.Step(0.03f);
        spacing.Space = space;

        // Three letters in a line and one below, each 10 wide and 2 apart.
        var mesh = new VertexHelper();
        foreach (var (x, y) in new[] { (0, 0), (12, 0), (24, 0), (0, -20) })
        {
            mesh.AddQuad(Corner(x, y + 10), Corner(x + 10, y + 10), Corner(x + 10, y), Corner(x, y));
        }

        spacing.ModifyMesh(mesh);
        var corners = Places(mesh);
        for (var letter = 0; letter < expected.Length; letter++)
        {
            // Each letter goes in as four corners and comes out as two triangles, so six vertices
            // belong to it: top left, top right, bottom right, then bottom right, bottom left, top
            // left.
            var places = corners[(letter * 6)..((letter + 1) * 6)];
            var (left, right) = (expected[letter], expected[letter] + 10);
            Assert.Equal([left, right, right, right, left, left], places.Select(place => place.X));
            // Adding 20 lifts the letter of the second line, so one list of heights serves all
            // four.
            Assert.Equal([10, 10, 0, 0, 0, 10], places.Select(place => place.Y + (letter == 3 ? 20 : 0)));
        }
    }

    [Fact]
    public void A_rich_outline_draws_copies_in_a_ring_and_the_letters_on_top()
    {
        item.AddComponent<Image>();
        var outline = item.AddComponent<RichOutline>();
        (outline.CopyCount, outline.EffectDistance, outline.EffectColor) = (4, new(2, 2), Color.Black);
        var mesh = Quad();
        outline.ModifyMesh(mesh);
        // Four copies stand a quarter turn apart at distance 2, starting at the top. The untouched
        // original comes last, since later vertices are drawn over earlier ones.
        Assert.Equal([new(0, 2), new(2, 0), new(0, -2), new(-2, 0), new(0, 0)], FirstCorners(mesh));
        Assert.Equal((new Color32(0, 0, 0), new Color32(255, 255, 255)), (mesh[0].Color, mesh[mesh.VertexCount - 1].Color));
    }

    [Fact]
    public void A_drop_shadow_has_faint_copies_around_a_solid_one()
    {
        item.AddComponent<Image>();
        var shadow = item.AddComponent<DropShadow>();
        (shadow.EffectDistance, shadow.EffectColor) = (new(1, -1), Color.Black);
        var mesh = Quad();
        shadow.ModifyMesh(mesh);
        var corners = FirstCorners(mesh);
        Assert.Equal(14, corners.Length);
        // Twelve faint copies form a ring of radius 1 around (1, -1.5), starting below it, so the
        // fourth lies to its right. The thirteenth is the stronger one at the centre, and the last
        // is the graphic itself.
        Assert.Equal([new(1, -2.5f), new(2, -1.5f), new(1, -1.5f), new(0, 0)], [corners[0], corners[3], corners[12], corners[13]]);
        Assert.Equal([43, 115, 255], [mesh[0].Color.A, mesh[12 * 6].Color.A, mesh[13 * 6].Color.A]);

        shadow.enabled = false;
        mesh = Quad();
        shadow.ModifyMesh(mesh);
        // A disabled effect leaves the mesh alone: still four corners, not even split into
        // triangles.
        Assert.Equal(4, mesh.VertexCount);
    }

    [Fact]
    public void An_image_follows_its_toggle_and_its_tint()
    {
        var image = item.AddComponent<Image>();
        var (first, second) = (NewSprite(), NewSprite());
        // The sprite is set before the toggle is added, because the toggle shows it again as the
        // picture for the enabled state.
        image.Sprite = first;
        var toggle = item.AddComponent<ToggleSprite>();
        toggle.DisabledSprite = second;
        var tint = item.AddComponent<ValueColorTint>();
        (tint.Graphics, tint.DisableValue) = ([null, image], 1.7f);
        tint.EnableValue = 0.25f;
        var warnings = new List<string>();
        using var log = ObservableLogger.Listener.Subscribe(entry => warnings.Add(entry.Message));
        Loop.Step(0.03f);
        Assert.Equal((first, 0.25f), (image.Sprite, image.CanvasRenderer!.Color.R));
        // The null among the graphics is passed over with a single warning, and the image after it
        // is still tinted.
        Assert.Single(warnings, "Missing canvasRenderer of graphics :");

        toggle.Enabled.Value = false;
        tint.Enable.Value = false;
        // Both changes show without another step. The 1.7 arrives as 1, so the tint is held to
        // that upper limit.
        Assert.Equal((second, 1f), (image.Sprite, image.CanvasRenderer.Color.R));
    }

    [Fact]
    public void A_veil_lies_over_what_cannot_be_used()
    {
        var image = item.AddComponent<Image>();
        var button = item.AddComponent<Button>();
        var veil = item.AddComponent<InteractivityOverlay>();
        veil.IsSyncInteractable = true;
        Loop.Step(0.03f);
        Assert.Equal((0, true), (image.Color.A, button.Interactable));
        veil.Interactable.Value = false;
        // The alpha goes from 0 to 0.5 when the flag turns false. The button follows because
        // IsSyncInteractable is on.
        Assert.Equal((0.5f, false), (image.Color.A, button.Interactable));
    }

    private static VertexHelper Quad()
    {
        var mesh = new VertexHelper();
        mesh.AddRect(new(0, 0, 100, 50), new(0, 0, 1, 1), Color.White);
        return mesh;
    }

    private static Vertex Corner(float x, float y) => new(new(x, y, 0), new(255, 255, 255), default);

    /// <summary>
    /// Rounding hides float noise from the sines and scalings, and adding 0f turns a negative zero
    /// into a plain one.
    /// </summary>
    private static Vector2[] Places(VertexHelper mesh) =>
        [.. Enumerable.Range(0, mesh.VertexCount).Select(i => new Vector2(MathF.Round(mesh[i].Position.X, 3) + 0f, MathF.Round(mesh[i].Position.Y, 3) + 0f))];

    /// <summary>
    /// Takes the first vertex of each copy, which works just for meshes already split into six
    /// vertices for each quad.
    /// </summary>
    private static Vector2[] FirstCorners(VertexHelper mesh) => [.. Places(mesh).Where((_, i) => i % 6 == 0)];

    private static Sprite NewSprite() => new(new Texture(8, 8), new(0, 0, 8, 8), new(0.5f));
}
