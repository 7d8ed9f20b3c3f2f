using Solvane.Quorin.Areas.Bazaar.Scripts;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

public sealed class BazaarBuyMaterialItemListSceneArgs(int materialId, BazaarMaterial[] bazaarMaterials, bool isFromBuyResult) : SceneArgsBase(SceneNames.BazaarBuyMaterialItemList)
{
    public int MaterialId => materialId;

    public BazaarMaterial[] BazaarMaterials => bazaarMaterials;

    public bool IsFromBuyResult => isFromBuyResult;
}
