namespace Solvane.Quorin.Features.UI.EngineUI;

/// <summary>A button that no finger can hit; what lies behind it takes the tap.</summary>
public class UIIgnoreHit : Button, IRaycastFilter
{
    public bool IsRaycastLocationValid(Vector2 screenPoint, Camera? camera) => false;
}
