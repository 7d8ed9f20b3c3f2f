namespace Solvane.Quorin.Areas.Shop.Scenes;

public sealed class ShopAccessoryExtendSceneArgs() : PopupSceneArgsBase(SceneNames.ShopAccessoryExtend);
