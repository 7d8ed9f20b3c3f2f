/*
 * Checks how a canvas places, orders, tints, clips and stencils what it draws. Each test builds a
 * small tree with Add, then reads the draw items that Draw returns, in drawing order. Pictures get
 * different widths where order matters, so that WidthOf can tell the items apart. ClipOf turns a
 * clip rectangle back into pixels for the mask tests. Cameras and other scene objects made outside
 * the canvas are destroyed at the end of the test that made them.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class CanvasTests : UiTest
{
    [Fact]
    public void One_canvas_unit_is_one_pixel_whatever_the_camera()
    {
        var image = Add<Image>(20, 30, 10, 10);
        Assert.Equal(Screen.Size, ((RectTransform)Canvas.Transform).Size);
        Assert.Equal(new(20, 30, 0), image.Transform.Position);

        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.Transform.Position = new(-5, 7, 2);
        camera.OrthographicSize = 3;
        (Canvas.Mode, Canvas.WorldCamera) = (CanvasMode.Camera, camera);

        // The camera is moved and its height changed beforehand, so these hold only if the canvas
        // fits itself to the camera's view.
        Assert.Equal(Screen.Size, ((RectTransform)Canvas.Transform).Size);
        var place = camera.WorldToScreenPoint(image.Transform.Position);
        Assert.Equal(20, place.X, 0.01);
        Assert.Equal(30, place.Y, 0.01);
        Assert.True(Canvas.IsSeenBy(camera.View));
        Assert.False(Canvas.IsSeenBy(View.Overlay));

        // A parent scaled by 1.5 must not move the picture on the screen. The canvas is taken out
        // again before the parent is destroyed, as it would otherwise go with it.
        var enlarged = new SceneObject("enlarged") { Transform = { LocalScale = new(1.5f) } };
        Canvas.Transform.SetParent(enlarged.Transform);
        Assert.Equal(place.X, camera.WorldToScreenPoint(image.Transform.Position).X, 0.01);

        Canvas.Transform.SetParent(null);
        EngineObject.DestroyImmediate(enlarged);
        EngineObject.DestroyImmediate(camera.SceneObject);
    }

    [Fact]
    public void Drawing_follows_the_tree_and_its_changes()
    {
        var red = Add<Image>(0, 0, 10, 10);
        var green = Add<Image>(0, 0, 20, 10);
        var inner = Add<Image>(0, 0, 30, 10, red);
        // Depth first: red (10), then its child (30), then its sibling green (20).
        Assert.Equal([10, 30, 20], Widths());

        green.Transform.SetAsFirstSibling();
        Assert.Equal([20, 10, 30], Widths());

        // Disabling the component drops only red's own picture. Its child of 30 stays, as the
        // scene object is still active.
        red.enabled = false;
        Assert.Equal([20, 30], Widths());

        inner.SceneObject.SetActive(false);
        Assert.Equal([20], Widths());
    }

    [Fact]
    public void A_canvas_inside_draws_in_its_place_until_it_overrides_the_order()
    {
        Add<Image>(0, 0, 10, 10);
        var inner = Add<Canvas>(0, 0, 100, 100);
        Add<Image>(0, 0, 20, 10, inner);
        Add<Image>(0, 0, 30, 10);
        // The order of 5 has no effect until OverrideSorting is set. Then the inner canvas moves
        // behind the picture of 30, which is drawn with the root.
        inner.SortingOrder = 5;
        Assert.Equal([10, 20, 30], Widths());

        inner.OverrideSorting = true;
        Assert.Equal([10, 30, 20], Widths());
        Assert.Same(Canvas, inner.RootCanvas);

        inner.enabled = false;
        Assert.Equal([10, 30], Widths());
    }

    [Fact]
    public void Renderer_colour_and_group_alpha_multiply_and_hidden_things_are_left_out()
    {
        var outer = Add<CanvasGroup>(0, 0, 100, 100);
        var inner = Add<CanvasGroup>(0, 0, 100, 100, outer);
        var image = Add<Image>(0, 0, 10, 10, inner);
        image.Color = new(1, 0, 0);
        image.CanvasRenderer!.Color = new(0.5f, 1, 1, 0.5f);
        (outer.Alpha, inner.Alpha) = (0.5f, 0.5f);

        var item = Draw()[0];
        // Alpha is 0.5 of the renderer times 0.5 and 0.5 of the two groups, 0.125. The picture's
        // own red stays in the vertices and is not part of the tint.
        Assert.Equal(new(0.5f, 1, 1, 0.125f), item.Tint);
        Assert.Equal(new Color32(255, 0, 0), item.Mesh.Vertices[0].Color);

        inner.IgnoreParentGroups = true;
        // Without the outer group only 0.5 of the renderer times 0.5 of the inner group is left.
        Assert.Equal(0.25f, Draw()[0].Tint.A);

        inner.Alpha = 0;
        Assert.Empty(Draw());
    }

    [Fact]
    public void A_rectangular_mask_cuts_what_is_below_it_and_tells_what_it_hides()
    {
        var mask = Add<RectMask2D>(10, 10, 50, 50);
        var image = Add<Image>(40, 0, 20, 20, mask);
        var told = new List<bool>();
        image.OnCullStateChanged.Add(told.Add);
        Assert.Equal(new Rect(10, 10, 50, 50), ClipOf(Draw()[0]));

        // The mask is 50 wide, so a picture that starts at 60 inside it lies wholly outside and
        // gives no draw item.
        image.RectTransform.AnchoredPosition = new(60, 0);
        Assert.Empty(Draw());

        image.Maskable = false;
        Assert.Null(Draw()[0].Clip);
        // The first drawing tells nothing, as the picture was visible from the start. Only the two
        // changes are told: hidden, then shown again.
        Assert.Equal([true, false], told);
    }

    /// <summary>
    /// Two turned orthographic views and one tilted perspective view must all give the mask's own
    /// pixels, 10 to 60 on both axes.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 90, true)]
    [InlineData(0, 0, 30, true)]
    [InlineData(20, -35, 10, false)]
    public void A_rectangular_mask_cuts_at_its_edges_however_the_camera_looks(float x, float y, float z, bool isOrthographic)
    {
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.Orthographic = isOrthographic;
        camera.Transform.EulerAngles = new(x, y, z);
        (Canvas.Mode, Canvas.WorldCamera) = (CanvasMode.Camera, camera);
        Add<Image>(0, 0, 50, 50, Add<RectMask2D>(10, 10, 50, 50));

        var clip = ClipOf(Assert.Single(Draw(camera.View)))!.Value;
        Assert.Equal(10, clip.X, 0.01);
        Assert.Equal(10, clip.Y, 0.01);
        Assert.Equal(50, clip.Width, 0.01);
        Assert.Equal(50, clip.Height, 0.01);
        EngineObject.DestroyImmediate(camera.SceneObject);
    }

    [Fact]
    public void A_shaped_mask_opens_and_closes_around_its_children_and_nests()
    {
        var outer = Add<Image>(0, 0, 50, 50);
        outer.AddComponent<Mask>().ShowMaskGraphic = false;
        var inner = Add<Image>(0, 0, 40, 40, outer);
        inner.AddComponent<Mask>();
        Add<Image>(0, 0, 10, 10, inner);

        var items = Draw();
        // The shapes open from the outside in and close in reverse, with the child of 10 between
        // them. Only the inner mask shows its graphic, so just one of the mask items is visible.
        Assert.Equal([50, 40, 40, 10, 40, 50], items.Select(WidthOf));
        Assert.Equal([true, false, true, false, true, true], items.Select(item => item.Stencil.IsHidden));

        // Plays the stencil buffer for one pixel that all the shapes cover. It starts with the two
        // lowest bits set, which the masks must leave as they were.
        byte pixel = 3;
        foreach (var item in items)
        {
            Assert.Equal(item.Stencil.Reference & item.Stencil.ReadMask, pixel & item.Stencil.ReadMask);
            // Replace changes only the bits in the write mask: writing 0x80 through a mask of 0x80
            // turns 3 into 0x83.
            pixel = item.Stencil.Operation == StencilOperation.Replace
                ? (byte)((pixel & ~item.Stencil.WriteMask) | (item.Stencil.Reference & item.Stencil.WriteMask))
                : pixel;
        }

        Assert.Equal(3, pixel);
        // The child tests the two highest bits, which the starting value of 3 leaves clear.
        Assert.Equal(0xC0, items[3].Stencil.ReadMask);
    }

    /// <summary>In pixels of the game, to the nearest thousandth.</summary>
    private static Rect? ClipOf(DrawItem item)
    {
        if (item.Clip is not { } clip)
        {
            return null;
        }

        // The clip runs from -1 to 1 across the screen, so a minimum of -1 becomes pixel 0 and a
        // size of 2 the whole screen.
        var (min, size) = ((clip.Min + Vector2.One) * Screen.Size / 2, clip.Size * Screen.Size / 2);
        return new(MathF.Round(min.X, 3), MathF.Round(min.Y, 3), MathF.Round(size.X, 3), MathF.Round(size.Y, 3));
    }

    private static float WidthOf(DrawItem item) => item.Mesh.Bounds.Size.X;

    private float[] Widths() => [.. Draw().Select(WidthOf)];
}
