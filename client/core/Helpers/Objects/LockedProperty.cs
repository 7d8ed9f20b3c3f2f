namespace Solvane.Quorin.Features;

/// <summary>Keeps its object's tag, layer and place as they are written here, whatever moves it.</summary>
public sealed class LockedProperty : ScriptComponent
{
    [Stored]
    public string Tag { get; set; } = Tags.EditorOnly;

    [Stored]
    public int Layer { get; set; }

    [Stored]
    public Vector3 Position { get; set; }

    /// <summary>Whether the position counts from the parent.</summary>
    [Stored]
    public bool IsLocalPosition { get; set; }

    [Stored]
    public Quaternion Rotation { get; set; } = Quaternion.Identity;

    /// <inheritdoc cref="IsLocalPosition"/>
    [Stored]
    public bool IsLocalRotation { get; set; }

    [Stored]
    public Vector3 LocalScale { get; set; } = Vector3.One;

    protected override void OnUpdate()
    {
        (SceneObject.Tag, SceneObject.Layer) = (Tag, Layer);
        if (IsLocalPosition)
        {
            Transform.LocalPosition = Position;
        }
        else
        {
            Transform.Position = Position;
        }

        if (IsLocalRotation)
        {
            Transform.LocalRotation = Rotation;
        }
        else
        {
            Transform.Rotation = Rotation;
        }

        Transform.LocalScale = LocalScale;
    }
}
