namespace Solvane.Quorin.Areas.Accessory.Scenes;

public sealed class AccessoryMixBaseSelectSceneArgs() : SceneArgsBase(SceneNames.AccessoryMixBaseSelect);
