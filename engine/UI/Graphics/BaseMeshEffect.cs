namespace Engine;

/// <summary>The base of effects that rework the mesh of the graphic on the same object.</summary>
public abstract class BaseMeshEffect : UIComponent, IMeshModifier
{
    protected Graphic? Graphic => GetComponent<Graphic>();

    public abstract void ModifyMesh(VertexHelper helper);

    /// <summary>Has the graphic rebuilt with the effect's new values.</summary>
    protected void SetDirty() => Graphic?.SetVerticesDirty();

    protected override void OnEnabled() => SetDirty();

    protected override void OnDisabled() => SetDirty();
}
