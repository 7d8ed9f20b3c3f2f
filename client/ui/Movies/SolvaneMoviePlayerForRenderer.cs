/*
 * Plays movies on a Renderer: the base class calls CreateMovieMaterial when it needs a controller,
 * and this adds one to the target's scene object.
 */
namespace Solvane.Quorin.Features.Movies;

public sealed class SolvaneMoviePlayerForRenderer : SolvaneMoviePlayer
{
    private readonly Renderer _target;

    private SolvaneMoviePlayerForRenderer(Renderer target) => _target = target;

    /// <inheritdoc cref="SolvaneMoviePlayerForUI.Create"/>
    public static SolvaneMoviePlayerForRenderer Create(Renderer target, bool useOriginalMaterial)
    {
        // Only ever switches off: with true, a disabled target stays disabled.
        target.enabled &= useOriginalMaterial;
        return new(target) { UseOriginalMaterial = useOriginalMaterial };
    }

    protected override void CreateMovieMaterial()
    {
        if (_target.IsAlive)
        {
            MovieController = _target.SceneObject.AddComponent<MovieControllerForRenderer>();
            MovieController.UseOriginalMaterial = UseOriginalMaterial;
        }
    }
}
