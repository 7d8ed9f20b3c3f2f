namespace Solvane.Quorin.Features.Movies;

/// <summary>Shows a movie on something of the same object. The movie ends with the component.</summary>
public abstract class MovieController : ScriptComponent
{
    private bool isShown;

    public MoviePlayback Player { get; } = new();

    /// <summary>Shows the movie with the target's own material; the target is then visible before and afterwards too.</summary>
    public bool UseOriginalMaterial { get; set; }

    protected abstract void Show(RenderTexture picture);

    /// <summary>Gives the target back its own look.</summary>
    protected abstract void Hide();

    protected override void OnLateUpdate()
    {
        Player.Advance();
        if (!isShown && Player.Picture is { } picture)
        {
            isShown = true;
            Show(picture);
        }
    }

    protected override void OnDestroyed()
    {
        Player.Dispose();
        if (isShown)
        {
            Hide();
        }
    }
}
