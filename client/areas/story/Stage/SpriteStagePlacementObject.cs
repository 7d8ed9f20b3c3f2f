namespace Solvane.Quorin.Features.Scripting.Implementation;

/// <summary>A picture on the stage, such as its background.</summary>
public sealed class SpriteStagePlacementObject : StagePlacementObject
{
    public SpriteRenderer SpriteRenderer => GetComponent<SpriteRenderer>()!;

    public override float Width => SpriteRenderer.Sprite?.Rect.Width ?? 0;

    public override float Height => SpriteRenderer.Sprite?.Rect.Height ?? 0;

    public override float Alpha
    {
        get => SpriteRenderer.Color.A;
        set => SpriteRenderer.Color = SpriteRenderer.Color.WithAlpha(value);
    }

    public static IObservable<SpriteStagePlacementObject> CreateAsync(StageLayer parentLayer, string name)
    {
        var placed = new SceneObject(name, typeof(SpriteRenderer)).AddComponent<SpriteStagePlacementObject>();
        placed.Initialize(parentLayer, name);
        return Observable.Return(placed);
    }

    public override void Initialize(StageLayer parentLayer, string name)
    {
        base.Initialize(parentLayer, name);
        BindLook(color => SpriteRenderer.Color = color);
    }

    /// <summary>Shows the picture when it comes.</summary>
    public void Show(IObservable<Sprite?> picture) => picture.Subscribe(sprite => SpriteRenderer.Sprite = sprite).AddTo(this);
}
