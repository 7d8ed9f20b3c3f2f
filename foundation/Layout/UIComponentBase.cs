namespace Talmet.Quorin.Components.UI;

/// <summary>The base of the framework's UI components; their objects have a rectangle.</summary>
[RequiresComponent(typeof(RectTransform))]
public abstract class UIComponentBase : TalmetBehaviour
{
    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>None at the top of a scene and below an object without a rectangle.</summary>
    public RectTransform? ParentRectTransform => Transform.Parent as RectTransform;
}
