/*
 * Checks the renderer by the pixels it leaves: covering order, merged draw calls, clips, masks,
 * shaders, render textures and the handling of failures. Most tests put boxes on a Canvas, which
 * opens an offscreen surface, registers itself with Rendering and hands out its items when its own
 * view is drawn. Render draws twice, first to learn which pictures are needed and then with them
 * loaded, and At reads the result. Surface, screen and registered drawables are shared state, so a
 * canvas is disposed at the end of its test or round.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.Drawing;

namespace Engine.Tests.Drawing;

public class DrawingTests
{
    /// <summary>
    /// Reaches from 10 to 30 both ways, so (20, 20) is its middle and (40, 20) lies outside.
    /// </summary>
    private static readonly Rect Square = new(10, 10, 20, 20);

    [Fact]
    public void Items_cover_each_other_by_layer_then_order_then_nearness_then_sequence()
    {
        var popups = SortingLayers.IdOf("PopupUI");
        // Red must win in each of the four columns, for one reason at a time: its layer beats
        // order 5000, order 2 beats -1 although it is farther away, distance 3 beats 8 although it
        // was added first, and with all else equal the later one covers the earlier.
        using var canvas = new Canvas()
            .Add(Canvas.Box(new(0, 0, 10, 10), Canvas.Red) with { SortingLayer = popups })
            .Add(Canvas.Box(new(0, 0, 10, 10), Canvas.Green) with { SortingOrder = 5000 })
            .Add(Canvas.Box(new(10, 0, 10, 10), Canvas.Red) with { SortingOrder = 2, Distance = 9 })
            .Add(Canvas.Box(new(10, 0, 10, 10), Canvas.Green) with { SortingOrder = -1, Distance = 1 })
            .Add(Canvas.Box(new(20, 0, 10, 10), Canvas.Red) with { Distance = 3 })
            .Add(Canvas.Box(new(20, 0, 10, 10), Canvas.Green) with { Distance = 8 })
            .Add(Canvas.Box(new(30, 0, 10, 10), Canvas.Green))
            .Add(Canvas.Box(new(30, 0, 10, 10), Canvas.Red))
            .Render();

        Assert.All([5, 15, 25, 35], x => Assert.Equal(Canvas.Red, canvas.At(x, 5)));
    }

    [Fact]
    public void Merging_draw_calls_never_changes_what_covers_what()
    {
        using var canvas = new Canvas();
        var other = Canvas.Pixels(1, new Color32(255, 255, 255));
        var colors = new[] { Canvas.Red, Canvas.Green, Canvas.Blue };
        for (var i = 0; i < 60; i++)
        {
            // Boxes 20 wide start every 5 pixels, so each covers most of the one before. Their
            // textures alternate, which tempts a renderer to gather equal ones and so to break the
            // order.
            canvas.Add(Canvas.Box(new(i * 5, 0, 20, 20), colors[i % 3]) with { Texture = i % 2 == 0 ? other : null });
            // These are 8 wide and start every 10 pixels. They touch nothing, so they may be
            // gathered freely.
            canvas.Add(Canvas.Box(new(i * 10, 600, 8, 8), colors[i % 3]) with { Texture = i % 2 == 0 ? other : null });
        }

        canvas.Render();

        // The pixel at 5i + 2 lies in box i and up to three earlier ones, but not yet in box i +
        // 1, so it must have the colour of box i.
        Assert.All(Enumerable.Range(0, 60), i => Assert.Equal(colors[i % 3], canvas.At((i * 5) + 2, 10)));
        // Drawn one by one, the 120 boxes would need 120 batches. The upper bound demands real
        // merging, the lower one that the two textures stay apart.
        Assert.InRange(Rendering.BatchCount, 2, 70);
    }

    [Fact]
    public void Materials_with_equal_values_are_drawn_at_once()
    {
        using var canvas = new Canvas();
        // Four separate materials with two different values: equality has to be judged by value
        // and not by instance to arrive at two batches.
        foreach (var flash in new[] { 0, 0, 0.5f, 0.5f })
        {
            var material = new Material(Shader.Find("Talmet/Solvane/Bones-Default-AlphaMask")!);
            material.SetColor("_AdditiveColor", new(0, flash, 0));
            canvas.Add(Canvas.Box(Square, Canvas.Red) with { Material = material });
        }

        canvas.Render();

        Assert.Equal(2, Rendering.BatchCount);
        // The last pair lies on top: red plus half of green, where 0.5 × 255 rounds to 128.
        Assert.Equal(new Color32(255, 128, 0), canvas.At(20, 20));
    }

    [Fact]
    public void A_clip_cuts_turned_and_upright_items_at_the_same_edge()
    {
        // A clip is given in coordinates from -1 to 1 across the screen. This converts a right
        // edge at pixel 20 and an upper edge at pixel 100.
        var clip = Rect.FromMinMax(new(-1), (new Vector2(20, 100) / Screen.Size * 2) - Vector2.One);
        using var canvas = new Canvas();
        var turned = Canvas.Box(new(0, 0, 30, 30), Canvas.Green);
        // Centred on the origin before the turn, or it would swing around its corner. Turned by 45
        // degrees its half width is about 21, so without the clip it would reach well past x = 20.
        turned.World = Matrix4x4.CreateTranslation(-15, -15, 0) * Matrix4x4.CreateRotationZ(MathF.PI / 4) * Matrix4x4.CreateTranslation(20, 70, 0);
        canvas.Add(Canvas.Box(Square, Canvas.Red) with { Clip = clip }).Add(turned with { Clip = clip }).Render();

        // Pixel 19 is the last one inside and 20 the first one outside, for the upright box as for
        // the turned one.
        Assert.Equal((Canvas.Red, Canvas.Black), (canvas.At(19, 20), canvas.At(20, 20)));
        Assert.Equal((Canvas.Green, Canvas.Black), (canvas.At(19, 70), canvas.At(20, 70)));
    }

    [Fact]
    public void A_mask_shows_others_only_where_its_picture_is()
    {
        // The left pixel is opaque and the right one transparent, so only the left half of the
        // mask may mark anything.
        var half = Canvas.Pixels(2, new Color32(255, 255, 255), default);
        // The mask comes first because the red box compares with what is already in the stencil.
        // IsHidden keeps the blue itself from being seen.
        using var canvas = new Canvas()
            .Add(Canvas.Box(Square, Canvas.Blue) with { Texture = half, Stencil = new(1, StencilComparison.Always, StencilOperation.Replace) { IsHidden = true } })
            .Add(Canvas.Box(Square, Canvas.Red) with { Stencil = new(1, StencilComparison.Equal) })
            .Add(Canvas.Box(new(50, 10, 20, 20), Canvas.Red))
            .Render();

        Assert.Equal((Canvas.Red, Canvas.Black), (canvas.At(15, 20), canvas.At(25, 20)));
        // An item without stencil settings is drawn in full, even next to a mask.
        Assert.Equal(Canvas.Red, canvas.At(60, 20));
    }

    [Fact]
    public void Materials_can_be_masks_and_masked_by_their_stencil_values()
    {
        var mask = new Material(Shader.Find("Mask/StencilMask")!);
        var target = new Material(Shader.Find("Mask/StencilMaskTarget")!);
        // The mask writes the number that the target compares with, so both need the same one;
        // here it differs from that of the test for default values below.
        mask.SetFloat("_Stencil", 3);
        target.SetFloat("_Stencil", 3);
        target.SetFloat("_StencilComp", 3);
        using var canvas = new Canvas()
            .Add(Canvas.Box(Square, Canvas.Blue) with { Material = mask })
            .Add(Canvas.Box(new(0, 0, 100, 100), Canvas.Red) with { Material = target })
            .Render();

        Assert.Equal((Canvas.Red, Canvas.Black), (canvas.At(20, 20), canvas.At(40, 20)));
    }

    [Fact]
    public void A_figure_that_takes_part_in_masks_is_seen_only_inside_of_one()
    {
        // No stencil number is set here: the values that the two shaders bring along must already
        // fit each other.
        using var canvas = new Canvas()
            .Add(Canvas.Box(Square, Canvas.Blue) with { Material = new(Shader.Find("Mask/StencilMask")!) })
            .Add(Canvas.Box(new(0, 0, 100, 100), Canvas.Red) with { Material = new(Shader.Find("Talmet/Solvane/Bones-Stencil-AlphaMask")!) })
            .Render();

        Assert.Equal((Canvas.Red, Canvas.Black), (canvas.At(20, 20), canvas.At(40, 20)));
    }

    [Fact]
    public void Materials_keep_their_mask_numbers_inside_a_mask_of_the_canvas()
    {
        var mask = new Material(Shader.Find("Mask/StencilMask")!);
        var target = new Material(Shader.Find("Mask/StencilMaskTarget")!);
        target.SetFloat("_StencilComp", (int)StencilComparison.Equal);
        // The mask of the canvas occupies the bit 0x80, and the materials' own numbers must work
        // beside it without wiping it out.
        var inside = StencilBits.Inside(0x80);
        // The canvas mask is open for x below 60 and y below 20. The material's mask starts at x =
        // 40, so both together leave 40 to 60 for red, while green needs only the first.
        using var canvas = new Canvas()
            .Add(Canvas.Box(new(0, 0, 60, 20), Canvas.Blue) with { Stencil = StencilBits.Open(0, 0x80) })
            .Add(Canvas.Box(new(40, 0, 60, 40), Canvas.Blue) with { Material = mask, Stencil = inside })
            .Add(Canvas.Box(new(0, 0, 100, 100), Canvas.Red) with { Material = target, Stencil = inside })
            .Add(Canvas.Box(new(20, 0, 10, 100), Canvas.Green) with { Stencil = inside })
            .Render();

        Assert.Equal((Canvas.Red, Canvas.Green), (canvas.At(50, 10), canvas.At(25, 10)));
        // Three ways to be outside: (10, 10) is beyond the material's mask, (50, 30) above that of
        // the canvas and (70, 10) to the right of it.
        Assert.Equal((Canvas.Black, Canvas.Black, Canvas.Black), (canvas.At(10, 10), canvas.At(50, 30), canvas.At(70, 10)));
    }

    /// <summary>
    /// The shader, a value to set with its amount, and the colour expected when (100, 50, 40) is
    /// drawn over (0, 40, 100). Additive gives the sums 100, 90 and 140; Glow with 2 doubles the
    /// item's own colour; Gray weighs it to 0.299 × 100 + 0.587 × 50 + 0.114 × 40, about 64.
    /// </summary>
    public static TheoryData<string, string, float, Color32> Looks => new()
    {
        { "UI/Gray", "", 0, new(64, 64, 64) },
        { "Sprites/Additive", "", 0, new(100, 90, 140) },
        { "UI/Glow", "_Multiple", 2, new(200, 100, 80) },
        { "UI/Subtraction", "_Subtraction", 1, new(0, 40, 100) },
        { "Sprites/Black", "", 0, new(0, 0, 0) },
    };

    [Theory]
    [MemberData(nameof(Looks))]
    public void Shaders_change_colours(string shader, string value, float amount, Color32 expected)
    {
        var material = new Material(Shader.Find(shader)!);
        if (value.Length > 0)
        {
            material.SetFloat(value, amount);
        }

        using var canvas = new Canvas()
            .Add(Canvas.Box(Square, new(0, 40, 100)))
            .Add(Canvas.Box(Square, new(100, 50, 40)) with { Material = material })
            .Render();

        // One step of tolerance leaves room for rounding on the graphics card.
        AssertNear(expected, canvas.At(20, 20), 1);
    }

    [Fact]
    public void Every_shader_works_with_every_keyword()
    {
        using var canvas = new Canvas();
        // No pixel is compared: the test can only fail by an exception. It pairs the names that
        // Shader lists with each keyword, so a newly listed shader is covered without a change
        // here.
        foreach (var name in Shader.Names)
        {
            foreach (var keyword in new[] { "", "ENABLE_ALPHA_MASK_UV", "ENABLE_ALPHA_MASK_TEX" })
            {
                var material = new Material(Shader.Find(name)!);
                material.EnableKeyword(keyword);
                material.SetTexture("_AlphaTex", Texture.White);
                canvas.Add(Canvas.Box(Square, Canvas.Red) with { Material = material });
            }
        }

        canvas.Render();
    }

    [Fact]
    public void A_mask_from_the_same_texture_is_found_through_its_offsets()
    {
        // The left half is the picture, the right half the mask, whose upper row is empty.
        var white = new Color32(255, 255, 255);
        // Works on a copy, because keywords set on the default material itself would reach
        // whatever else uses it.
        var material = new Material(Material.Default);
        material.EnableKeyword("ENABLE_ALPHA_MASK_UV");
        material.SetVector("_MaskOffset0", new(0, 0, 1, 1));
        // Moves the lookup of the mask half a texture to the right of the picture's own place.
        material.SetVector("_MaskOffset1", new(0.5f, 0, 0, 0));
        var item = Canvas.Box(Square, white) with { Texture = Canvas.Pixels(2, Canvas.Red, white, Canvas.Red, default), Material = material };
        // The loop variable is a reference, so the vertices change in place. Halving U from 1 to
        // 0.5 keeps the box on the picture's half of the texture.
        foreach (ref var vertex in item.Mesh.Vertices)
        {
            vertex.Uv0 *= new Vector2(0.5f, 1);
        }

        using var canvas = new Canvas().Add(item).Render();

        // Both pixels have the same red in the picture; only the mask differs between the lower
        // row at y = 15 and the upper one at y = 25.
        Assert.Equal((Canvas.Red, Canvas.Black), (canvas.At(20, 15), canvas.At(20, 25)));
    }

    [Fact]
    public void Overrides_lie_over_the_material_for_one_item_only()
    {
        // Green times the texture's (255, 128, 0) leaves (0, 128, 0), so both overrides are seen
        // in one pixel. The second box has none and must stay as it is.
        var block = new MaterialPropertyBlock();
        block.SetColor("_Color", Color.Parse("#00FF00"));
        block.SetTexture("_MainTex", Canvas.Pixels(1, new Color32(255, 128, 0)));
        using var canvas = new Canvas()
            .Add(Canvas.Box(Square, new(255, 255, 255)) with { Overrides = block })
            .Add(Canvas.Box(new(50, 10, 20, 20), Canvas.Red))
            .Render();

        Assert.Equal((new Color32(0, 128, 0), Canvas.Red), (canvas.At(20, 20), canvas.At(60, 20)));
    }

    [Fact]
    public void A_frame_like_the_last_one_allocates_nothing()
    {
        // Needed only for the surface it opens: its own items belong to another view than the one
        // measured here.
        using var canvas = new Canvas();
        var layout = new TextLayout();
        var view = new View { Projection = View.Overlay.Projection, Clear = ClearFlags.SolidColor };
        var scene = new Unchanging(layout, view);
        Rendering.Add(scene);
        var allocated = Garbage.Of(() => Rendering.Draw(view));
        // Removed before the assertion, so that a failure doesn't leave the scene registered for
        // later tests.
        Rendering.Remove(scene);

        Assert.Equal(0, allocated);
    }

    [Fact]
    public void What_fails_to_draw_is_named_once_and_hides_nothing_else()
    {
        // Registered before the canvas, so the red box is seen only if drawing goes on after the
        // exception.
        Rendering.Add(new Broken());
        using var canvas = new Canvas().Add(Canvas.Box(Square, Canvas.Red));
        using var messages = new LoggedTexts();
        // Each Render draws twice, so the drawable fails four times and must still be named once.
        canvas.Render().Render();

        Assert.Contains("torn", Assert.Single(messages), StringComparison.Ordinal);
        Assert.Equal(Canvas.Red, canvas.At(20, 20));
    }

    [Fact]
    public void Without_a_surface_nothing_happens()
    {
        // No canvas is opened here. The texture still answers its 4 × 4 = 16 pixels, and no
        // picture may be left waiting for a card.
        var texture = new RenderTexture(4, 4);

        Rendering.DrawFrame();
        Rendering.Fill(View.Overlay, Material.Default);

        Assert.Equal(16, texture.GetPixels().Length);
        Assert.Equal(0, Rendering.PicturesInFlight);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_texture_shows_what_a_view_drew_into_it(float scale)
    {
        using var canvas = new Canvas(scale);
        var target = new RenderTexture(8, 4);
        // The last two digits are the alpha: 80 in hexadecimal is 128.
        Rendering.Draw(new View { Target = target, Clear = ClearFlags.SolidColor, Background = Color.Parse("#FF000080") });
        canvas.Add(Canvas.Box(Square, new(255, 255, 255)) with { Texture = target }).Render();

        // 31 is the last of the 8 × 4 pixels. Their number stays 32 at either scale, since
        // GetPixels answers in the texture's own size.
        AssertNear(new(255, 0, 0, 128), target.GetPixels()[31], 1);
        Assert.Equal(32, target.GetPixels().Length);
        // At counts real pixels, so the place grows with the scale. Half transparent red over the
        // black background gives about 128.
        AssertNear(new(128, 0, 0), canvas.At((int)(20 * scale), (int)(20 * scale)), 1);
    }

    [Fact]
    public void A_texture_keeps_its_drawing_when_the_window_grows_and_the_next_one_is_as_sharp_as_the_rest()
    {
        using var canvas = new Canvas();
        var view = new View { Target = new(8, 4), Clear = ClearFlags.SolidColor, Background = Color.Parse("#FF0000") };
        Rendering.Draw(view);
        // Changing the scale alone must not touch the texture: its framebuffer stays 8 wide and
        // keeps the red.
        Screen.PixelScale = 2;
        Assert.Equal(255, view.Target.GetPixels()[0].R);
        Assert.Equal(8, view.Target.FramebufferOn(GraphicsCard.Current!).Width);

        Rendering.Draw(view);
        Assert.Equal(255, view.Target.GetPixels()[31].R);
        // Only the new drawing brings the new sharpness: 8 × 2 = 16 real pixels, while index 31
        // above still counts in the texture's own size.
        Assert.Equal(16, view.Target.FramebufferOn(GraphicsCard.Current!).Width);
    }

    [Fact]
    public void A_smaller_view_leaves_nothing_of_a_larger_one_in_a_texture()
    {
        using var canvas = new Canvas();
        var view = new View { Target = new(8, 4), Clear = ClearFlags.SolidColor, Background = Color.Parse("#FF0000") };
        Rendering.Draw(view);
        (view.Viewport, view.Background) = (new(0, 0, 1, 0.5f), Color.Clear);
        // This view covers only half of the texture with a clear background. The red from before
        // must be gone from the other half too.
        Rendering.Draw(view);
        Assert.All(view.Target.GetPixels(), static pixel => Assert.Equal(0, pixel.A));
    }

    [Fact]
    public void A_texture_that_was_drawn_into_and_dropped_leaves_nothing_on_the_graphics_card()
    {
        using var canvas = new Canvas();
        // Only the handle comes back, so the texture itself can be collected.
        var framebuffer = DrawOnce();
        Assert.True(GraphicsCard.Current!.Gl.IsFramebuffer(framebuffer));

        GC.Collect();
        GC.WaitForPendingFinalizers();
        // The framebuffer is expected to be gone after the next frame has been drawn, not straight
        // after the finalizers, so this line can't be left out.
        canvas.RenderAtOnce();
        Assert.False(GraphicsCard.Current.Gl.IsFramebuffer(framebuffer));

        // Inlined, the texture could stay reachable from the test's own frame and outlive the
        // collection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static uint DrawOnce()
        {
            var target = new RenderTexture(8, 4);
            Rendering.Draw(new View { Target = target });
            return target.FramebufferOn(GraphicsCard.Current!).Handle;
        }
    }

    [Fact]
    public void What_was_drawn_before_survives_a_new_surface()
    {
        // The texture outlives the first canvas. The second round has a new surface, so what was
        // loaded for the old one can't simply be used again.
        var texture = Canvas.Pixels(1, Canvas.Green);
        for (var round = 0; round < 2; round++)
        {
            using var canvas = new Canvas().Add(Canvas.Box(Square, new(255, 255, 255)) with { Texture = texture }).Render();
            Assert.Equal(Canvas.Green, canvas.At(20, 20));
        }
    }

    private static void AssertNear(Color32 expected, Color32 actual, int tolerance)
    {
        // Bytes are subtracted as integers, so a difference may be negative and is compared by its
        // size, channel by channel.
        var difference = new[] { expected.R - actual.R, expected.G - actual.G, expected.B - actual.B, expected.A - actual.A };
        Assert.True(difference.All(part => Math.Abs(part) <= tolerance), $"{actual} should be {expected}");
    }

    private sealed class Broken : IDrawable
    {
        public void Draw(View view, DrawList list) => throw new InvalidOperationException("torn");
    }

    /// <summary>
    /// Hands out the same text and box whenever its own view is drawn and ignores other views, so
    /// repeated frames are alike.
    /// </summary>
    private sealed class Unchanging(TextLayout layout, View own) : IDrawable
    {
        /// <summary>
        /// Made once: a new mesh in each frame would itself allocate and spoil the measurement.
        /// </summary>
        private readonly Mesh box = Canvas.Box(Square, Canvas.Red).Mesh;

        public void Draw(View view, DrawList list)
        {
            if (view == own)
            {
                layout.Update("寶石燈籠", new TextSettings { OutlineWidth = 2 }, new(100, 100), default);
                list.Add(new(layout.Mesh, Matrix4x4.Identity) { Texture = layout.Texture });
                // The clip and the lower order bring clipping and sorting into the measured frame
                // as well.
                list.Add(new(box, Matrix4x4.Identity) { Clip = new(-1, -1, 0.04f, 0.02f), SortingOrder = -1 });
            }
        }
    }
}
