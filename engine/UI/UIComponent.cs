namespace Engine;

/// <summary>The base of everything that makes up the user interface.</summary>
public abstract class UIComponent : ScriptComponent
{
    /// <summary>The object's rectangle. Objects that are no part of a canvas may have none.</summary>
    public RectTransform RectTransform => (RectTransform)Transform;
}
