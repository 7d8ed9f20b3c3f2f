/*
 * Lets a recorder write numbered pictures into a temporary folder while the engine runs, then
 * checks the files, the fixed frame time and the enlarging of small pictures.
 */
using Solvane.Quorin.Core;

namespace Client.Tests.Media;

public sealed class ScreensRecoderTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_film_has_a_picture_for_every_frame_until_it_ends()
    {
        using var surface = Surface.OpenOffscreen(0.25f);
        var recorder = new SceneObject("film").AddComponent<ScreensRecoder>();
        (recorder.directory, recorder.baseFilename, recorder.endFrameno) = (folder, "film", 2);

        Player.Play(0.1f);

        Assert.Equal(["film_0000.png", "film_0001.png", "film_0002.png"], Directory.GetFiles(folder).Select(Path.GetFileName).Order());
        Assert.Equal(1 / 60f, Time.DeltaTime);
        var picture = Texture.FromFile(Path.Combine(folder, "film_0002.png"));
        Assert.Equal((640, 1136), (picture.Width, picture.Height));

        // Once the film has ended, neither R nor Shift+R starts it again.
        Input.Strike(Key.R);
        Input.Strike(Key.R, KeyModifiers.Shift);
        Player.Play(0.1f);
        Assert.Equal(3, recorder.frameno);

        EngineObject.DestroyImmediate(recorder.SceneObject);
        // Destroying the recorder must release the frame rate it forced on the shared loop.
        Assert.Equal(0, Loop.CaptureFrameRate);
    }

    [Theory]
    [InlineData(1080, 1920, 1)]
    [InlineData(320, 568, 2)]
    public void Small_pictures_are_enlarged(int width, int height, int scale) =>
        Assert.Equal(scale, ScreensRecoder.GetScale(640, 1136, width, height));
}
