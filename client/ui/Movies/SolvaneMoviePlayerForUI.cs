/*
 * Plays movies on a Graphic by adding a controller to its scene object whenever the base class
 * finds none alive.
 */
namespace Solvane.Quorin.Features.Movies;

public sealed class SolvaneMoviePlayerForUI : SolvaneMoviePlayer
{
    private readonly Graphic _target;

    private SolvaneMoviePlayerForUI(Graphic target) => _target = target;

    /// <param name="useOriginalMaterial">Without it, the target is only visible while it shows a movie.</param>
    public static SolvaneMoviePlayerForUI Create(Graphic target, bool useOriginalMaterial)
    {
        target.enabled &= useOriginalMaterial;
        return new(target) { UseOriginalMaterial = useOriginalMaterial };
    }

    protected override void CreateMovieMaterial()
    {
        // With a dead target no controller is set, so the base class's SetUp returns null and Play
        // does nothing.
        if (_target.IsAlive)
        {
            MovieController = _target.SceneObject.AddComponent<MovieControllerForUI>();
            MovieController.UseOriginalMaterial = UseOriginalMaterial;
        }
    }
}
