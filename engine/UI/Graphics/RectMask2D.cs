namespace Engine;

/// <summary>Cuts everything below the object to its rectangle. Cheaper than a <see cref="Mask"/>, but always upright.</summary>
[RequiresComponent(typeof(RectTransform))]
[SingleComponent]
public sealed class RectMask2D : UIComponent, IRaycastFilter
{
    public bool IsRaycastLocationValid(Vector2 screenPoint, Camera? camera) => RectTransform.ContainsScreenPoint(screenPoint, camera);

    protected override void OnEnabled() => SceneObject.MarkTreeChanged();

    protected override void OnDisabled() => SceneObject.MarkTreeChanged();
}
