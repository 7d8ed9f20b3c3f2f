namespace Solvane.Quorin.Features.Input;

/// <summary>What Enter taps, as long as a finger could and no text field has the keys: the button, or the whole area, with which a screen, popup or message goes on.</summary>
public sealed class MainButton : ScriptComponent
{
    private static readonly List<RaycastResult> Hits = [];

    protected override void OnUpdate()
    {
        if (Engine.Input.WasPressed(Key.Enter) && Engine.Input.Touches.IsEmpty && EventSystem.Current is { Selected: null } system && FindPlace(system) is { } place)
        {
            Engine.Input.Consume(Key.Enter);
            Engine.Input.Tap(place, Touch.Keyboard);
        }
    }

    /// <summary>Its middle on the screen, unless something covers it.</summary>
    private Vector2? FindPlace(EventSystem system)
    {
        var middle = new Vector3(SceneObject.GetComponent<RectTransform>()!.GetCenterWorldPosition(), Transform.Position.Z);
        var place = GetComponentInParent<Canvas>()?.EventCamera?.WorldToScreenPoint(middle) ?? middle;
        var pointer = new PointerEventData(system) { Position = new(place.X, place.Y) };
        system.RaycastAll(pointer, Hits);
        var isFree = Hits is [{ SceneObject: { } first }, ..] && first.Transform.IsChildOf(Transform);
        Hits.Clear();
        return isFree ? pointer.Position : null;
    }
}
