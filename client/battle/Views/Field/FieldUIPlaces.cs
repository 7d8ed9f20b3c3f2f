using Solvane.Tools;
using Talmet.Quorin;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>Keeps things of the field's canvases on the screen.</summary>
internal static class FieldUIPlaces
{
    /// <summary>The nearest place at which a box of the size is seen whole. Places are measured from the middle of the screen.</summary>
    public static Vector2 KeepInside(Vector2 middle, Vector2 size)
    {
        var room = Vector2.Max((new Vector2(GameScreen.DefaultWidth, GameScreen.DefaultHeight) - size) / 2, Vector2.Zero);
        return Vector2.Clamp(middle, -room, room);
    }

    /// <summary>Moves a part of a member's gauges to another canvas. It still goes when its owner does.</summary>
    public static void MoveTo(this Component part, Canvas canvas, ICollection<IDisposable> owner)
    {
        var moved = part.SceneObject;
        moved.Transform.SetParent(canvas.Transform, false);
        QuorinUtility.SetLayer(canvas.SceneObject, moved, true);
        owner.Add(Disposable.Create(() => EngineObject.Destroy(moved)));
    }
}
