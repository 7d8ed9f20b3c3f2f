/*
 * Plays one appeal of an already built character on a stage of its own, made when first needed and
 * again once destroyed. The figure is moved under that stage and stays there, switched off, after
 * the appeal.
 */
namespace Solvane.Quorin.Features.Spectacle.Theater;

/// <summary>A second stage, over whatever is on the screen, on which a character shows off once.</summary>
public static class SpectacleCutIn
{
    private static readonly Vector3 stagePosition = new(1500, 0, 0);
    private static readonly Vector3 characterPosition = new(0, -2.36f, 9.48f);

    private static SceneObject? stage;

    public static IObservable<Unit> PlayAsync(SpectacleCharacter actor)
    {
        var figure = actor.SkeletonObject!;
        figure.SceneObject.SetActive(true);
        figure.Transform.SetParent((stage.Alive() ?? CreateNew()).Transform, keepWorldPlace: false);
        (figure.Transform.LocalPosition, figure.Transform.LocalRotation, figure.Transform.LocalScale) = (characterPosition, Quaternion.Identity, Vector3.One);
        // A locked character gives its value at once, so its figure is hidden again immediately.
        return actor.AppealAsync().Take(1).Do(_ => figure.SceneObject.SetActive(false));
    }

    public static SceneObject CreateNew()
    {
        stage = new("SpectacleCutIn");
        stage.Transform.Position = stagePosition;
        var camera = stage.AddComponent<Camera>();
        (camera.Orthographic, camera.NearClipPlane, camera.FarClipPlane, camera.ClearFlags, camera.Depth) = (false, 2, 15, ClearFlags.Depth, 3);
        return stage;
    }
}
