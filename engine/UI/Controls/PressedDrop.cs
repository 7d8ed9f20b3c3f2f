namespace Engine;

/// <summary>Lowers a label or icon while the control around it is pressed, as its face sinks into the ground.</summary>
public sealed class PressedDrop : BaseMeshEffect
{
    private Selectable? control;

    /// <summary>How far it sinks, in canvas units.</summary>
    [Stored]
    public float Depth { get; set; } = 6;

    public override void ModifyMesh(VertexHelper helper)
    {
        for (var i = 0; i < helper.VertexCount && control is { State: SelectableState.Pressed }; i++)
        {
            var vertex = helper[i];
            vertex.Position -= new Vector3(0, Depth, 0);
            helper[i] = vertex;
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Watch(GetComponentInParent<Selectable>());
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Watch(null);
    }

    protected override void OnParentChanged()
    {
        if (IsActiveAndEnabled)
        {
            Watch(GetComponentInParent<Selectable>());
        }
    }

    private void Watch(Selectable? next)
    {
        if (control is not null)
        {
            control.StateChanged -= SetDirty;
        }

        control = next;
        if (control is not null)
        {
            control.StateChanged += SetDirty;
        }
    }
}
