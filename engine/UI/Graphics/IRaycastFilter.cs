namespace Engine;

/// <summary>Can refuse hits on the graphics of its object and of all below it.</summary>
public interface IRaycastFilter
{
    /// <summary>Whether a point of the screen counts. The camera is none for canvases that lie over all cameras.</summary>
    bool IsRaycastLocationValid(Vector2 screenPoint, Camera? camera);
}
