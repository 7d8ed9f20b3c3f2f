namespace Solvane.Quorin;

/// <summary>Stretches a canvas over the object that holds it.</summary>
public class CanvasInCanvas : ScriptComponent
{
    protected override void OnAwake() => ((RectTransform)Transform).Place(Vector2.Zero, Vector2.One, ((RectTransform)Transform).Pivot, Vector2.Zero, Vector2.Zero);
}
