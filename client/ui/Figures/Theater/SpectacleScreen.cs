namespace Solvane.Quorin.Features.Spectacle.Theater;

/// <summary>Shows the stage for characters as long as it is there, in the way its screen wants.</summary>
public sealed class SpectacleScreen : ScriptComponent
{
    /// <summary>The part of the screen that the stage fills.</summary>
    [Stored]
    public Rect CameraViewRect { get; set; } = new(0, 0, 1, 1);

    /// <summary>Moves the character.</summary>
    [Stored]
    public Vector3 CharacterCorrect { get; set; }

    /// <summary>Draws into <see cref="SpectacleScreenResources.RenderTexture"/>, which the screen shows somewhere.</summary>
    [Stored]
    public bool WithRenderTexture { get; set; }

    [Stored]
    public float CameraDepth { get; set; }

    [Stored]
    public float CameraFieldOfView { get; set; } = 60;

    protected override void OnEnabled()
    {
        var theater = SpectacleTheater.Current;
        theater.Activate();
        SpectacleTheater.SetParameters(theater.TheaterCamera, CameraViewRect, CharacterCorrect, WithRenderTexture, CameraDepth, CameraFieldOfView);
    }

    protected override void OnDisabled()
    {
        var theater = SpectacleTheater.Current;
        theater.CanAppeal.Value = theater.CanChangeCharacter.Value = true;
        theater.Disactivate();
    }
}

public static class SpectacleScreenResources
{
    /// <summary>What the stage is drawn into for screens that show it as a picture.</summary>
    public static RenderTexture RenderTexture => field = field.Alive() ?? new((int)Screen.Size.X, (int)Screen.Size.Y);

    public static Material Material => Resources.Load<Material>("Materials/SpectacleTheaterScreenMaterial")!;

    /// <summary>Shows characters as black shapes.</summary>
    public static Shader SpectacleBlackShader => Shader.Find("Sprites/Black")!;
}
