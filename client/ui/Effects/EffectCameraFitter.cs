namespace Solvane.Quorin.Features.Effect;

/// <summary>Keeps an effect in the picture of a camera, as large as its view.</summary>
public sealed class EffectCameraFitter : ScriptComponent
{
    [Stored]
    private float offsetY = 1.7f;

    [Stored]
    private float additionalScale = 1.2125f;

    /// <summary>The size of view that the effect was made for.</summary>
    [Stored]
    private float referenceOrthographicSize = 8;

    [Stored]
    public Camera? Camera { get; set; }

    protected override void OnLateUpdate()
    {
        if (Camera.Alive() is not { } camera)
        {
            return;
        }

        var scale = camera.OrthographicSize * additionalScale / referenceOrthographicSize;
        var place = camera.Transform.Position;
        Transform.Position = new(place.X, place.Y + (scale * offsetY), Transform.LocalPosition.Z);
        Transform.LocalScale = new(scale);
    }
}
