/*
 * Negates vertex positions on the chosen axes while the graphic's mesh is rebuilt. Each setter
 * stores its flag and marks the vertices dirty, so that the next rebuild runs ModifyMesh with it.
 */
namespace Talmet.Quorin.Components.UI;

/// <summary>Mirrors a graphic about its pivot.</summary>
[RequiresComponent(typeof(Graphic))]
public sealed class Flip : TalmetBehaviour, IMeshModifier
{
    [Stored]
    private Graphic? _target;

    [Stored(FormerNames = ["Horizontal"])]
    private bool _horizontal;

    [Stored(FormerNames = ["Vertical"])]
    private bool _veritcal;

    public bool Horizontal
    {
        get => _horizontal;
        set
        {
            _horizontal = value;
            TargetGraphic.SetVerticesDirty();
        }
    }

    public bool Vertical
    {
        get => _veritcal;
        set
        {
            _veritcal = value;
            TargetGraphic.SetVerticesDirty();
        }
    }

    /// <summary>
    /// Looked up on first use and again once the cached graphic is no longer alive.
    /// </summary>
    public Graphic TargetGraphic => _target.Alive() ?? (_target = GetComponent<Graphic>() ?? throw new ComponentMissingException<Graphic>());

    public void ModifyMesh(VertexHelper helper)
    {
        for (var i = 0; i < helper.VertexCount; i++)
        {
            var place = helper[i].Position;
            // With only the horizontal flag, (3, 2) becomes (-3, 2).
            helper[i] = helper[i] with { Position = new(_horizontal ? -place.X : place.X, _veritcal ? -place.Y : place.Y, 0) };
        }
    }
}
