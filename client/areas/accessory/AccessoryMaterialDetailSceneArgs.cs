namespace Solvane.Quorin.Areas.Accessory.Scenes;

/// <param name="isMaterial">Otherwise the id is that of an accessory.</param>
/// <param name="isImproperMoreNavigate">The popup leads nowhere else.</param>
public sealed class AccessoryMaterialDetailSceneArgs(int materialId, bool isMaterial, bool isImproperMoreNavigate)
    : PopupSceneArgsBase(SceneNames.AccessoryMaterialDetail)
{
    public int MaterialId => materialId;

    public bool IsMaterial => isMaterial;

    public bool IsImproperMoreNavigate => isImproperMoreNavigate;
}
