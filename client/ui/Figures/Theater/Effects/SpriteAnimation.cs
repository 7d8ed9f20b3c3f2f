using System.Collections;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Features.Spectacle.Creation;

/// <summary>Leafs through pictures. The renderer's own stands for the first.</summary>
[RequiresComponent(typeof(SpriteRenderer))]
public sealed class SpriteAnimation : ScriptComponent
{
    public event Action? onFinished;

    [Stored]
    public Sprite[] clip { get; set; } = [];

    [Stored]
    public float interval { get; set; }

    [Stored]
    public bool isLoop { get; set; }

    [Stored]
    public bool destroyOnFinished { get; set; }

    protected override void OnStart() => StartRoutine(Leaf(GetComponent<SpriteRenderer>()!));

    private IEnumerator Leaf(SpriteRenderer picture)
    {
        yield return Wait.Seconds(interval);
        for (var page = 1; page < clip.Length || (isLoop && clip.Length > 0); page++)
        {
            picture.Sprite = clip[page % clip.Length];
            yield return Wait.Seconds(interval);
        }

        onFinished?.Invoke();
        if (destroyOnFinished)
        {
            Destroy(SceneObject);
        }
    }
}

/// <summary>Gives a sprite the tint of the sprite around it.</summary>
public sealed class ColorSync : ScriptComponent
{
    protected override void OnStart()
    {
        if (GetComponent<SpriteRenderer>() is { } sprite && MaterialColorSync.AncestorSprite(SceneObject) is { } source)
        {
            Observable.EveryChange(() => source.Color).Subscribe(color => sprite.Color = color).AddTo(this);
        }
    }
}

/// <summary>Turns its object by so many degrees a step.</summary>
public sealed class RotateObject : ScriptComponent
{
    [Stored]
    public float rotationX { get; set; }

    [Stored]
    public float rotationY { get; set; }

    [Stored]
    public float rotationZ { get; set; }

    protected override void OnUpdate() => Transform.LocalRotation *= Angles.ToRotation(new Vector3(rotationX, rotationY, rotationZ) * Time.DeltaSteps);
}

/// <summary>Marks an effect that may be moved to another sorting layer.</summary>
public sealed class SortingLayerModifier : ScriptComponent;
