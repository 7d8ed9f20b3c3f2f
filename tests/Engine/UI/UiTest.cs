using System.Numerics;

namespace Engine.Tests;

/// <summary>A canvas over the screen, and short ways to put things on it and to look at what it draws.</summary>
public abstract class UiTest : IDisposable
{
    protected UiTest() => Canvas = new SceneObject("canvas", typeof(Canvas)).GetComponent<Canvas>()!;

    protected Canvas Canvas { get; }

    public virtual void Dispose()
    {
        Input.Reset();
        EngineObject.DestroyImmediate(Canvas.SceneObject);
        GC.SuppressFinalize(this);
    }

    /// <summary>Adds an object whose lower left corner is at (x, y) of its parent.</summary>
    protected T Add<T>(float x, float y, float width, float height, Component? parent = null)
        where T : Component
    {
        var item = new SceneObject(typeof(T).Name, typeof(RectTransform));
        item.Transform.SetParent((parent ?? Canvas).Transform, keepWorldPlace: false);
        ((RectTransform)item.Transform).Place(default, default, default, new(x, y), new(width, height));
        return item.AddComponent<T>();
    }

    /// <summary>What the canvas draws, from back to front.</summary>
    protected DrawItem[] Draw(View? view = null)
    {
        var list = new DrawList();
        Canvas.Contents.Draw(view ?? View.Overlay, list);
        list.Sort();
        return [.. Enumerable.Range(0, list.Count).Select(place => list[place])];
    }

    protected static Vector2[] PlacesOf(Mesh mesh) => [.. mesh.Vertices.ToArray().Select(vertex => new Vector2(vertex.Position.X, vertex.Position.Y))];

    /// <summary>A sprite of 40 by 40 pixels in the lower left quarter of a texture.</summary>
    protected static Sprite NewSprite(float border = 0) => new(new Texture(80, 80), new(0, 0, 40, 40), new(0.5f), border: new(border));
}
