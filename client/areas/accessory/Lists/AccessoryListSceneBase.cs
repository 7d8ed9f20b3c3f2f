using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

/// <summary>A screen of the workshop that lists the player's accessories.</summary>
public abstract class AccessoryListSceneBase : CrafterSceneBase
{
    [Stored]
    public AccessoryBrowserPresenter Browser { get; set; } = null!;

    [Stored]
    public AccessoryTotalLuckPresenter? AccessoryTotalLuckPresenter { get; set; }

    protected override void InitializeCore()
    {
        AccessoryTotalLuckPresenter?.Initialize(Unit.Default, SceneShared);
        Browser.Initialize(new(GetAllThums, GetSelectListArg), SceneShared);
    }

    protected override void Fill(Arrival arrival)
    {
        AccessoryTotalLuckPresenter?.UpdateDisp();
        Browser.Reload(arrival);
    }

    protected virtual AccessoryThumbnail[] GetAllThums() => AccessoryThumbnail.GetThumbnails();

    /// <summary>Marks those that pass the filters for this screen, and gives them in their order.</summary>
    protected abstract AccessoryThumbnail[] GetSelectListArg(AccessoryThumbnail[] kept, AccessorySortSettingResult setting);
}
