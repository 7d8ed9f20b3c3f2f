/*
 * Checks what cameras show: the conversion between world and screen, the order of several cameras,
 * kept pictures, the bounds of sprites and painting after a camera. Add hangs objects under one
 * stage, which Dispose destroys, so no camera of one test draws in the next. Tests that look at
 * colours open an offscreen surface, run frames with Loop.Step and read the pixels back.
 */
using System.Numerics;

namespace Engine.Tests.Drawing;

public class CameraTests : IDisposable
{
    private readonly SceneObject stage = new("stage");

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Places_convert_between_world_and_screen_and_back(bool orthographic)
    {
        var camera = Add<Camera>("camera", new(3, -2, -10));
        camera.Orthographic = orthographic;
        // The camera fills only the right half of the screen and is turned about its line of
        // sight, so an error in either step would move the point.
        camera.Rect = new(0.5f, 0, 0.5f, 1);
        camera.Transform.EulerAngles = new(0, 0, 30);
        var point = new Vector3(4, 1, 6);

        var seen = camera.WorldToScreenPoint(point);

        // Z is the distance along the line of sight: from -10 to 6 makes 16.
        Assert.Equal(16, seen.Z, 0.001f);
        Assert.Equal(0, Vector3.Distance(point, camera.ScreenToWorldPoint(seen)), 0.001f);
        // A point straight ahead of the camera lands in the middle of its view: 480 is three
        // quarters of a width of 640, and 568 is half of a height of 1136.
        var middle = camera.WorldToScreenPoint(new(3, -2, 0));
        Assert.Equal((480f, 568f), (MathF.Round(middle.X), MathF.Round(middle.Y)));
    }

    [Fact]
    public void Cameras_draw_by_depth_what_their_layers_hold()
    {
        using var surface = Surface.OpenOffscreen();
        var back = Add<Camera>("back", new(0, 0, -10));
        var front = Add<Camera>("front", new(0, 0, -10));
        // It must not clear the colours, or the picture of the camera behind it would be lost.
        front.ClearFlags = ClearFlags.Depth;
        front.Depth = 1;
        front.CullingMask = LayerMask.Parse("Effect");
        back.CullingMask = LayerMask.Parse("Default, Field");
        // The lowest sorting order of the three still ends up on top, because the camera that sees
        // this layer draws last. The highest order, on layer 5, is in neither mask and must not
        // show.
        Show("effect", 9, Canvas.Red).SortingOrder = -100;
        Show("field", 8, Canvas.Green);
        Show("unseen", 5, Canvas.Blue).SortingOrder = 100;

        Loop.Step(0.1f);

        var pixels = surface.ReadPixels(out var width, out _);
        // The pixel in the middle of the screen, where the three sprites lie over each other.
        Assert.Equal(Canvas.Red, pixels[(568 * width) + 320]);
        Assert.Equal([back, front], Camera.All);
    }

    [Fact]
    public void A_kept_picture_goes_when_it_is_let_go_or_has_stayed_too_long()
    {
        using var surface = Surface.OpenOffscreen(0.1f);
        var camera = Add<Camera>("camera", default);
        Assert.Equal(Canvas.Red, Look(Canvas.Red));
        var kept = Rendering.KeepPicture();
        // While the picture is held, the frame drawn with a green background must not be seen.
        Assert.Equal(Canvas.Red, Look(Canvas.Green));
        kept.Dispose();
        Assert.Equal(Canvas.Green, Look(Canvas.Green));

        // Nobody keeps the result, so this picture can only go by its age. The ten steps of 0.1
        // below add up to a second.
        Rendering.KeepPicture();
        Assert.Equal(Canvas.Green, Look(Canvas.Blue));
        Enumerable.Repeat(0.1f, 10).ToList().ForEach(Loop.Step);
        Assert.Equal(Canvas.Blue, Look(Canvas.Blue));

        // Whoever wanted an earlier one doesn't let go of it.
        kept = Rendering.KeepPicture();
        Assert.Equal(Canvas.Blue, Look(Canvas.Red));
        // A newer picture is kept while the older is still held. Letting go of the older one
        // inside must leave the newer one on the screen.
        using (Rendering.KeepPicture())
        {
            kept.Dispose();
            Assert.Equal(Canvas.Blue, Look(Canvas.Red));
        }

        // Draws one short frame with the given background and answers what the first pixel really
        // shows.
        Color32 Look(Color32 background)
        {
            camera.BackgroundColor = background;
            Loop.Step(0.01f);
            return surface.ReadPixels(out _, out _)[0];
        }
    }

    [Fact]
    public void A_sprite_stands_on_its_pivot_and_turns_over_it()
    {
        var renderer = Show("sprite", 0, Canvas.Red);
        // 100 by 200 pixels make 1 by 2 units. A pivot at a quarter of the width leaves 0.25 to
        // its left and 0.75 to its right; flipping swaps the two.
        renderer.Sprite = new Sprite(Texture.White, new(0, 0, 100, 200), new(0.25f, 0));

        Assert.Equal(new Bounds(new(-0.25f, 0, 0), new(0.75f, 2, 0)), renderer.Bounds);
        renderer.FlipX = true;
        Assert.Equal(new Bounds(new(-0.75f, 0, 0), new(0.25f, 2, 0)), renderer.Bounds);
    }

    [Fact]
    public void Listeners_paint_over_what_their_camera_drew()
    {
        using var surface = Surface.OpenOffscreen();
        Add<Camera>("camera", default).AddComponent<Painter>();

        Loop.Step(0.1f);

        Assert.All(surface.ReadPixels(out _, out _), pixel => Assert.Equal(Canvas.Green, pixel));
    }

    /// <summary>
    /// Destroying the stage takes its children along, and with them what Add created.
    /// </summary>
    public void Dispose() => EngineObject.DestroyImmediate(stage);

    private T Add<T>(string name, Vector3 place)
        where T : Component
    {
        var added = new SceneObject(name);
        added.Transform.SetParent(stage.Transform);
        added.Transform.LocalPosition = place;
        return added.AddComponent<T>();
    }

    private SpriteRenderer Show(string name, int layer, Color32 color)
    {
        var renderer = Add<SpriteRenderer>(name, default);
        renderer.SceneObject.Layer = layer;
        renderer.Color = color;
        // One pixel at one pixel per unit, with the pivot in its middle, covers one unit around
        // the origin. It is white so that the renderer's colour comes out unchanged.
        renderer.Sprite = new Sprite(Canvas.Pixels(1, new Color32(255, 255, 255)), new(0, 0, 1, 1), new(0.5f), pixelsPerUnit: 1);
        return renderer;
    }

    private sealed class Painter : Behaviour, ICameraListener
    {
        /// <summary>
        /// Runs after the camera has drawn, so the fill covers its picture. Run earlier, it would
        /// be wiped by the camera's own clearing.
        /// </summary>
        public void OnAfterRender()
        {
            var material = new Material(Shader.Find("Talmet/Solvane/FillBgColor")!);
            material.SetColor("_FillColor", Canvas.Green);
            GetComponent<Camera>()!.Fill(material);
        }
    }
}
