using Solvane.Quorin.Features.Spectacle;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

/// <summary>A companion on a small stage of their own, shown as a picture.</summary>
public sealed class ColosseumCompanionView : ScriptComponent
{
    private const int TextureHeight = 512;
    private const float HalfHeight = 4.4f;
    private const float StageDistance = 40;

    private static readonly Vector3 firstStage = new(-2000, 200, 0);
    private static readonly Vector3 feet = new(0, -3.9f, 1);

    private SpectacleCharacter? character;
    private Camera? camera;

    [Stored]
    public RawImage Picture { get; set; } = null!;

    /// <summary>The player's own companion looks to the left, where the others stand.</summary>
    [Stored]
    public bool IsFriendSide { get; set; }

    private Vector3 Stage => firstStage + new Vector3(0, IsFriendSide ? StageDistance : 0, 0);

    public IObservable<Unit> ShowAsync(int characterId)
    {
        character = new(characterId, withEffect: false);
        return character.BuildAsync(Layer.Default, SortingLayer.Default, 0, isLocked: false).Do(_ =>
        {
            if (this.Alive() is not null && character.SkeletonObject.Alive() is { } figure)
            {
                figure.RootPosition = Stage + feet;
                character.Wait(IsFriendSide);
                Film();
            }
        });
    }

    public IObservable<Unit> AppealAsync() => character?.AppealAsync(IsFriendSide) ?? Observable.ReturnUnit();

    protected override void OnAwake() => Picture.enabled = false;

    protected override void OnDestroyed()
    {
        character?.Dispose();
        Destroy(camera.Alive()?.TargetTexture);
        Destroy(camera.Alive()?.SceneObject);
    }

    private void Film()
    {
        camera = new SceneObject(nameof(ColosseumCompanionView)).AddComponent<Camera>();
        camera.Transform.Position = Stage;
        (camera.CullingMask, camera.OrthographicSize, camera.BackgroundColor, camera.Depth) = (1 << (int)Layer.Default, HalfHeight, Color.Clear, -60);
        Picture.Texture = camera.TargetTexture = new(TextureHeight, TextureHeight);
        Picture.enabled = true;
    }
}
