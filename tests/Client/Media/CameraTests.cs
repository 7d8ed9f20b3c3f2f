/*
 * Checks the helpers around cameras: clearing depth between two cameras, choosing a camera for a
 * canvas, and zooming on focus. Add builds each object with its layer and depth below one shared
 * parent, which Dispose destroys with all its children. Show uses it to place a coloured sprite in
 * front of the cameras.
 */
using Solvane.Quorin.Features.Cameras;
using Solvane.Quorin.Features.Render;
using Layer = Solvane.Quorin.Layer;

namespace Client.Tests.Media;

public sealed class CameraTests : IDisposable
{
    private readonly SceneObject world = new("world");

    public void Dispose() => EngineObject.DestroyImmediate(world);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_a_depth_clear_later_cameras_cover_what_is_nearer(bool isCleared)
    {
        using var surface = Surface.OpenOffscreen();
        // Both cameras stand at -10 and see one layer each. The second draws later and clears
        // nothing, so it meets the depth left by the first: the red sprite at 0 hides the green
        // one at 5 unless the depth is cleared in between.
        var first = Add<Camera>("first", -10, Layer.Default);
        var second = Add<Camera>("second", -10, Layer.Default);
        (first.CullingMask, second.CullingMask) = (1 << (int)Layer.Field, 1 << (int)Layer.Effect);
        (second.Depth, second.ClearFlags) = (1, ClearFlags.Nothing);
        var picture = first.TargetTexture = second.TargetTexture = new(9, 9);
        Show("near", 0, Layer.Field, new(1, 0, 0));
        Show("far", 5, Layer.Effect, new(0, 1, 0));
        if (isCleared)
        {
            first.SceneObject.AddComponent<PostDepthClear>();
        }

        Player.Play(0.1f);

        // Pixel 40 is the centre of the 9 by 9 picture: 4 rows of 9 plus 4.
        Assert.Equal(isCleared ? new Color32(0, 255, 0) : new(255, 0, 0), picture.GetPixels()[40]);
    }

    [Fact]
    public void A_depth_clear_without_a_camera_removes_itself()
    {
        var alone = Add<PostDepthClear>("alone", 0, Layer.Default);
        Player.Play(0.1f);
        Assert.False(alone.IsAlive);
    }

    [Theory]
    [InlineData(Layer.UI, "MainUICamera")]
    [InlineData(Layer.Overlap, "OverlapCamera")]
    [InlineData(Layer.Field, null)]
    public void A_canvas_goes_to_the_first_shared_camera_that_sees_it(Layer layer, string? camera)
    {
        var canvas = Add<Canvas>("canvas", 0, layer);
        canvas.SceneObject.AddComponent<CanvasCameraSetter>();
        // None of the shared cameras sees the Field layer, so that canvas gets no camera and must
        // not be in camera mode.
        Assert.Equal(camera, canvas.WorldCamera?.Name);
        Assert.Equal(camera is not null, canvas.Mode == CanvasMode.Camera);
    }

    [Fact]
    public void A_camera_zooms_only_while_it_has_the_focus()
    {
        var camera = Add<Camera>("camera", 0, Layer.Default);
        camera.OrthographicSize = 8;
        var listener = camera.SceneObject.AddComponent<CameraEventListener>();
        using var zoom = listener.SetZoomEvent(rate: 2, duration: 1);

        // Without focus the passing time leaves the size at 8, although the zoom is already set.
        Player.Play(0.25f);
        Assert.Equal(8, camera.OrthographicSize);

        listener.isFocus = true;
        Player.Play(0.25f);
        // A rate of 2 halves the size from 8 to 4, and 6 is the middle of that way.
        Assert.Equal(6, camera.OrthographicSize, 0.3f);
        Player.Play(1);
        Assert.Equal(4, camera.OrthographicSize, 0.2f);

        listener.Reset();
        // Reset restores the size from before the zoom and drops the focus, even though the zoom
        // has not been disposed yet.
        Assert.Equal((8, false), (camera.OrthographicSize, listener.isFocus));
    }

    private T Add<T>(string name, float depth, Layer layer)
        where T : Component
    {
        var item = new SceneObject(name) { Layer = (int)layer };
        item.Transform.SetParent(world.Transform);
        item.Transform.Position = new(0, 0, depth);
        return item.AddComponent<T>();
    }

    private void Show(string name, float depth, Layer layer, Color color)
    {
        var sprite = Add<SpriteRenderer>(name, depth, layer);
        sprite.Sprite = new(Texture.White, new(0, 0, 100, 100), new(0.5f));
        sprite.Color = color;
        sprite.SharedMaterial = new(Shader.Find("Unlit/Solid")!);
    }
}
