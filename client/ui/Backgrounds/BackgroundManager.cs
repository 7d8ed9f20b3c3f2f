using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Features.Render;

/// <summary>
/// Paints what lies behind all screens, on a camera of its own that draws before every other. A new picture fades in over the
/// last one. Screens choose by a <see cref="BackgroundSetter"/>.
/// </summary>
[RequiresComponent(typeof(Camera))]
public class BackgroundManager : ScriptComponent, ICameraListener
{
    /// <summary>In parts of a second.</summary>
    private const float FadeSpeed = 4;

    private static BackgroundManager? instance;

    private readonly Material material = new(Shader.Find("Talmet/Solvane/FillBgTexture")!);
    private readonly Mesh mesh = new();
    private Mode mode = Mode.ColorBlack;
    private Texture? texture;
    private Texture? shown;
    private float blend;

    public enum Mode
    {
        ColorBlack,

        /// <summary>The standard picture.</summary>
        Application,

        /// <summary>The screen's own picture.</summary>
        Texture,

        /// <summary>Nothing is painted, not even black.</summary>
        None,
    }

    /// <summary>The standard picture.</summary>
    [Stored]
    public Texture ApplicationTexture { get; set; } = null!;

    /// <summary>How much is seen of the picture that the screen wants, from 0 to 1. It is 1 if it wants none.</summary>
    public static float Presence => instance.Alive() is not { Picture: { } picture } manager ? 1 : manager.shown == picture ? 1 - manager.blend : 0;

    private Texture? Picture => mode switch
    {
        Mode.Application => ApplicationTexture,
        Mode.Texture => texture.Alive(),
        _ => null,
    };

    public static void SetMode(Mode mode, Texture? texture)
    {
        if (instance.Alive() is { } manager)
        {
            (manager.mode, manager.texture) = (mode, texture);
        }
    }

    public static void ResetMode() => SetMode(Mode.Application, null);

    public static void SetActive(bool isActive) => instance.Alive()?.SceneObject.SetActive(isActive);

    public void OnBeforeCull() => GetComponent<Camera>()!.ClearFlags = mode == Mode.None ? ClearFlags.Depth : ClearFlags.SolidColor;

    public void OnAfterRender()
    {
        // Asking has it drawn, so that it is there at once when a screen comes to it.
        _ = ApplicationTexture.IsReady;
        if (Picture is not { } picture)
        {
            // The screen has scenery of its own, and no former picture shines through the next one.
            shown = null;
            return;
        }

        // Until the next picture is drawn, the last one stays. While time stands still, none could fade in.
        if (shown != picture && picture.IsReady)
        {
            blend = shown.Alive() is null || Time.UnscaledDeltaTime == 0 || SceneChangeLoadingDisplay.IsVisible ? 0 : 1;
            material.SetTexture("_PrevTex", blend == 0 ? picture : shown!);
            material.MainTexture = shown = picture;
            Cover(picture);
        }

        if (shown.Alive() is { IsReady: true })
        {
            material.SetFloat("_Blend", blend);
            GetComponent<Camera>()!.DrawNow(mesh, material);
        }
    }

    protected override void OnAwake()
    {
        instance = this;
        GetComponent<Camera>()!.CullingMask = default;
    }

    protected override void OnUpdate()
    {
        if (blend == 0)
        {
            return;
        }

        blend = MathF.Max(blend - (FadeSpeed * Time.DeltaTime), 0);
        if (blend == 0)
        {
            // The last picture can leave memory.
            material.SetTexture("_PrevTex", material.MainTexture);
        }
    }

    /// <summary>Lets the picture cover the screen, and cuts evenly off what is too wide or too high.</summary>
    private void Cover(Texture picture)
    {
        var ratio = picture.Width * Screen.Height / (float)(picture.Height * Screen.Width);
        var cut = new Vector2(MathF.Max(1 - (1 / ratio), 0), MathF.Max(1 - ratio, 0)) / 2;
        mesh.Clear();
        mesh.AddQuad(Corner(-1, -1), Corner(-1, 1), Corner(1, 1), Corner(1, -1));

        Vertex Corner(int x, int y) => new(new(x, y, 1), Color.White, new(x < 0 ? cut.X : 1 - cut.X, y < 0 ? cut.Y : 1 - cut.Y));
    }
}
