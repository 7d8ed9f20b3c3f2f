namespace Solvane.Quorin.Features.Scripting.Implementation;

/// <summary>The area that something covers on the stage.</summary>
/// <param name="RefPosition">Its local position.</param>
public readonly record struct StageObjectRectangle(Vector3 LeftTop, Vector3 RightBottom, Vector3 Size, Vector3 RefPosition)
{
    public Vector3 Center => new(LeftTop.X + (Size.X / 2), RightBottom.Y + (Size.Y / 2), 0);

    public static StageObjectRectangle CreateFromRenderer(Renderer renderer) => Between(renderer.Bounds.Min, renderer.Bounds.Max, renderer.Transform.LocalPosition);

    /// <summary>What a camera sees of the world.</summary>
    public static StageObjectRectangle CreateScreenWorldPoint(Camera camera) =>
        Between(camera.ScreenToWorldPoint(Vector3.Zero), camera.ScreenToWorldPoint(new(Screen.Size, 0)), Vector3.Zero);

    public static StageObjectRectangle Between(Vector3 min, Vector3 max, Vector3 position) => new(new(min.X, max.Y, 0), new(max.X, min.Y, 0), max - min, position);

    public override string ToString() => $"StageObjectRectangle: LeftTop={LeftTop}; RightBottom={RightBottom}; Center={Center}; RefPosition={RefPosition}; Size={Size}";
}
