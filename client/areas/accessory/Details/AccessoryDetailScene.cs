/*
 * Opens the popup of one accessory. The arguments carry its info and the thumbnails around it; the
 * scene initialises the presenter once and passes both on in Fill, leaving paging and drawing to
 * the presenter.
 */
using Solvane.Quorin.Areas.Accessory.Presenters;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

/// <param name="thumbnails">Those that the player can turn to.</param>
public sealed class AccessoryDetailSceneArgs(AccessoryDetailInfo info, AccessoryThumbnail[]? thumbnails = null) : PopupSceneArgsBase(SceneNames.AccessoryDetail)
{
    /// <summary>
    /// For callers that have the accessory itself rather than its detail info, which is built here.
    /// </summary>
    public AccessoryDetailSceneArgs(Accessory accessory, AccessoryDetailType accessoryDetailType, AccessoryThumbnail[]? thums)
        : this(new(accessory, accessoryDetailType), thums)
    {
    }

    public AccessoryDetailInfo Info => info;

    /// <summary>
    /// May be null; the presenter then takes an empty list and the pager hides its arrows.
    /// </summary>
    public AccessoryThumbnail[]? Thumbnails => thumbnails;
}

/// <summary>An accessory in full.</summary>
public sealed class AccessoryDetailScene : ArgumentPopupSceneBase<AccessoryDetailSceneArgs>
{
    [Stored]
    public AccessoryDetailInfoPresenter AccessoryDetailInfoPresenter { get; set; } = null!;

    [Stored]
    public Button Close { get; set; } = null!;

    protected override void InitializeCore()
    {
        AccessoryDetailInfoPresenter.Initialize(Unit.Default, SceneShared);
        RegisterAsDefaultCancelButton(Close);
    }

    protected override void Fill(AccessoryDetailSceneArgs args) => AccessoryDetailInfoPresenter.ShowAccessory(args.Info, args.Thumbnails);
}
