namespace Solvane.Quorin.Areas.Shop.Scenes;

public sealed class ShopListSceneArgs(DefaultShopIds shopId, bool withFooter = true) : SolvaneSceneArgsBase(SceneNames.ShopList)
{
    public int ShopId => (int)shopId;

    public bool WithFooter => withFooter;
}
