namespace Solvane.Quorin.Areas.Quest.Components;

/// <summary>Hears taps on the colliders of a map object. A finger that leaves them, or drags the map, doesn't tap.</summary>
public sealed class MapTap : ScriptComponent, IPointerDownHandler, IPointerUpHandler, IPointerExitHandler
{
    private const float Slack = 24;

    private bool isPress;

    public event Action? Tapped;

    /// <summary>The map follows a finger, so that one which drags it stays on the same object.</summary>
    public static bool HasStayed(PointerEventData pointer) => !pointer.IsCanceled && Vector2.Distance(pointer.Position, pointer.PressPosition) < Slack;

    public void OnPointerDown(PointerEventData data) => isPress = true;

    public void OnPointerExit(PointerEventData data) => isPress = false;

    public void OnPointerUp(PointerEventData data)
    {
        var isTap = isPress && HasStayed(data);
        isPress = false;
        if (isTap)
        {
            Tapped?.Invoke();
        }
    }
}
