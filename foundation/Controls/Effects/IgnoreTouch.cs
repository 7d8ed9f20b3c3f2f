namespace Talmet.Quorin.Components.UI;

/// <summary>A button that lets all touches through, to itself and to everything below its object.</summary>
public sealed class IgnoreTouch : Button, IRaycastFilter
{
    public bool IsRaycastLocationValid(Vector2 screenPoint, Camera? camera) => false;
}
