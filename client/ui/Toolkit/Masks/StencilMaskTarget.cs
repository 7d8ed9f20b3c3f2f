using Solvane.Quorin.Features.SpineFigure;

namespace Solvane.Quorin.Features.StencilMask;

/// <summary>Cuts avatars too, as soon as they have their figure.</summary>
public sealed class StencilMaskTarget : StencilMaskTargetBase
{
    private AvatarFigure? ShownAvatar => GetComponent<AvatarFigure>() is { SpineInstance.IsAlive: true } avatar ? avatar : null;

    protected override bool ExtendGetSortingLayerID(out int sortingLayerID)
    {
        sortingLayerID = ShownAvatar?.SortingLayerID ?? 0;
        return ShownAvatar is not null;
    }

    protected override bool ExtendGetSortingOrder(out int sortingOrder)
    {
        sortingOrder = ShownAvatar?.SortingOrder ?? 0;
        return ShownAvatar is not null;
    }

    protected override bool ExtendSetSortingOrder(int sortingOrder)
    {
        ShownAvatar?.SortingOrder = sortingOrder;
        return ShownAvatar is not null;
    }

    /// <summary>What else is drawn on the object is cut as well.</summary>
    protected override bool ExtendApplyMask(List<Material> materialList)
    {
        materialList.AddRange(ShownAvatar?.GetMaterials() ?? []);
        return false;
    }
}
