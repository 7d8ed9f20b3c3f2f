namespace Engine;

/// <summary>Cuts everything below the object to the shape of the object's own graphic.</summary>
[RequiresComponent(typeof(RectTransform))]
[SingleComponent]
public sealed class Mask : UIComponent, IRaycastFilter
{
    /// <summary>Whether the graphic that gives the shape is drawn too.</summary>
    [Stored]
    public bool ShowMaskGraphic
    {
        get;
        set
        {
            field = value;
            SceneObject.MarkTreeChanged();
        }
    } = true;

    public bool IsRaycastLocationValid(Vector2 screenPoint, Camera? camera) => RectTransform.ContainsScreenPoint(screenPoint, camera);

    protected override void OnEnabled() => SceneObject.MarkTreeChanged();

    protected override void OnDisabled() => SceneObject.MarkTreeChanged();
}
