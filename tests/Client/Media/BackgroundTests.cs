/*
 * Checks which picture the background shows by rendering into a texture of 4 by 4 pixels and
 * reading one back. Red is the application's standard picture, and tests add setters or sprites
 * with green or blue ones over it. Look lets the fade finish before it reads, while tests of the
 * fade itself move the clock on their own. Screens and sprites hang below one root object, so that
 * Dispose removes them together.
 */
using Solvane.Quorin.Features.Render;

namespace Client.Tests.Media;

public sealed class BackgroundTests : IDisposable
{
    private static readonly Color32 red = new(255, 0, 0);
    private static readonly Color32 green = new(0, 255, 0);
    private static readonly Color32 blue = new(0, 0, 255);

    private readonly Surface surface = Surface.OpenOffscreen();
    private readonly SceneObject root = new("backgrounds");
    private readonly RenderTexture picture = new(4, 4);

    public BackgroundTests()
    {
        var camera = root.AddComponent<Camera>();
        (camera.TargetTexture, camera.BackgroundColor) = (picture, Color.Black);
        root.AddComponent<BackgroundManager>().ApplicationTexture = Fill(red);
    }

    public void Dispose()
    {
        // The root goes first because its camera still draws into the picture.
        EngineObject.DestroyImmediate(root);
        EngineObject.DestroyImmediate(picture);
        surface.Dispose();
    }

    [Fact]
    public void The_newest_screen_that_wants_one_decides_on_the_background()
    {
        // No setter exists yet, so only the camera's black shows, although the standard texture is
        // already set.
        Assert.Equal(new(0, 0, 0), Look());
        var lower = AddSetter(BackgroundManager.Mode.Application);
        Assert.Equal(red, Look());

        var upper = AddSetter(BackgroundManager.Mode.Texture, Fill(green));
        Assert.Equal(green, Look());
        // Disabling the upper setter uncovers the lower one, and enabling it again gives it back
        // its precedence.
        upper.enabled = false;
        Assert.Equal(red, Look());
        upper.enabled = true;
        upper.Texture = Fill(blue);
        Assert.Equal(blue, Look());

        EngineObject.DestroyImmediate(upper.SceneObject);
        Assert.Equal(red, Look());
        EngineObject.DestroyImmediate(lower.SceneObject);
        // With the last setter gone the picture stays red and does not fall back to black.
        Assert.Equal(red, Look());
    }

    [Fact]
    public void A_new_picture_fades_in()
    {
        var setter = AddSetter(BackgroundManager.Mode.Application);
        Look();
        (setter.Texture, setter.Mode) = (Fill(green), BackgroundManager.Mode.Texture);
        // 0.13 s lies inside the fade. Red and green both have to be between 60 and 200, which
        // neither pure picture would satisfy.
        Player.Play(0.13f);

        var half = picture.GetPixels()[5];
        Assert.InRange(half.R, 60, 200);
        Assert.InRange(half.G, 60, 200);
    }

    [Fact]
    public void The_last_picture_stays_until_the_next_one_is_drawn()
    {
        var setter = AddSetter(BackgroundManager.Mode.Application);
        Look();
        var next = new LatePicture();
        (setter.Texture, setter.Mode) = (next, BackgroundManager.Mode.Texture);
        // The new texture is not ready, so red has to stay even after the time a fade would need.
        Assert.Equal(red, Look());

        next.HasCome = true;
        Assert.Equal(green, Look());
    }

    [Fact]
    public void A_screen_can_wait_for_its_own_picture()
    {
        var next = new LatePicture();
        var isDrawn = false;
        // The result comes only once the texture is ready: 0.2 s without it bring nothing, and 0.1
        // s after it has come are enough.
        BackgroundSetter.WaitAsync([AddSetter(BackgroundManager.Mode.Texture, next)]).Subscribe(_ => isDrawn = true);
        Player.Play(0.2f);
        Assert.False(isDrawn);

        next.HasCome = true;
        Player.Play(0.1f);
        Assert.True(isDrawn);
    }

    [Fact]
    public void A_sprite_can_become_the_background_and_leaves_the_standard_one_behind()
    {
        var item = new SceneObject("sprite");
        item.Transform.SetParent(root.Transform);
        item.AddComponent<SpriteRenderer>().Sprite = new(Fill(blue), new(0, 0, 2, 2), default);
        item.AddComponent<RendererToBackground>();
        Assert.Equal(blue, Look());

        EngineObject.DestroyImmediate(item);
        // No setter was ever added for red here. It shows because the sprite's removal leaves the
        // application's texture as the background.
        Assert.Equal(red, Look());
    }

    private static Texture Fill(Color32 color)
    {
        // Two by two pixels need exactly the four colours given below.
        var texture = new Texture(2, 2);
        texture.SetPixels([color, color, color, color]);
        return texture;
    }

    /// <summary>The colour in the middle once nothing fades any more.</summary>
    private Color32 Look()
    {
        Player.Play(0.4f);
        // Index 5 is the second pixel of the second row, away from the edge of the picture.
        return picture.GetPixels()[5];
    }

    private BackgroundSetter AddSetter(BackgroundManager.Mode mode, Texture? texture = null)
    {
        var screen = new SceneObject("screen");
        screen.Transform.SetParent(root.Transform);
        var setter = screen.AddComponent<BackgroundSetter>();
        (setter.Texture, setter.Mode) = (texture, mode);
        return setter;
    }

    /// <summary>Green, once another thread has drawn it.</summary>
    private sealed class LatePicture : Texture
    {
        public LatePicture()
            : base(1, 1) => SetPixels([green]);

        public bool HasCome { get; set; }

        /// <summary>
        /// Readiness follows HasCome, so a test decides at which moment the texture may be used.
        /// </summary>
        public override bool IsReady => HasCome;
    }
}
