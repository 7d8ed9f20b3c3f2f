namespace Engine;

/// <summary>Finds what lies under a pointer.</summary>
public abstract class BaseRaycaster : UIComponent
{
    private static readonly List<BaseRaycaster> Enabled = [];

    /// <summary>What the pointer looks through; none for canvases over all cameras.</summary>
    public abstract Camera? EventCamera { get; }

    /// <summary>Adds everything under the pointer to the list, in any order.</summary>
    public abstract void Raycast(PointerEventData pointer, List<RaycastResult> results);

    internal static void CastAll(PointerEventData pointer, List<RaycastResult> results)
    {
        for (var i = 0; i < Enabled.Count; i++)
        {
            Enabled[i].Raycast(pointer, results);
        }
    }

    protected override void OnEnabled() => Enabled.Add(this);

    protected override void OnDisabled() => Enabled.Remove(this);
}
