namespace Solvane.Quorin.Areas.Bazaar.Scenes;

/// <summary>The way to the market for an accessory or a material of which the player is short.</summary>
public sealed class BazaarLinkPopupSceneArgs(ObjectCategory objectCategory, int objectId, int needNum, int hasNum) : PopupSceneArgsBase(SceneNames.BazaarLinkPopup)
{
    public ObjectCategory ObjectCategory => objectCategory;

    public int ObjectId => objectId;

    public int NeedNum => needNum;

    public int HasNum => hasNum;
}
