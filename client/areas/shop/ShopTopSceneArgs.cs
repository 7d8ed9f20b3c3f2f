namespace Solvane.Quorin.Areas.Shop.Scenes;

public sealed class ShopTopSceneArgs() : SceneArgsBase(SceneNames.ShopTop);
