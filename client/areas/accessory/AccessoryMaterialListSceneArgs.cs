/*
 * Names the scene to open and carries no other values.
 */
namespace Solvane.Quorin.Areas.Accessory.Scenes;

public sealed class AccessoryMaterialListSceneArgs() : SceneArgsBase(SceneNames.AccessoryMaterialList);
