/*
 * Lists the kept accessories by the chosen sort type and lets both a tap and a long tap open the
 * details. The handlers pass on the whole sorted array, not only the accessory tapped.
 */
using Solvane.Quorin.Areas.Accessory.Scripts;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

public sealed class AccessoryListSceneArgs() : SolvaneSceneArgsBase(SceneNames.AccessoryList);

/// <summary>All accessories of the player's.</summary>
public sealed class AccessoryListScene : AccessoryListSceneBase
{
    protected override AccessoryThumbnail[] GetSelectListArg(AccessoryThumbnail[] kept, AccessorySortSettingResult setting)
    {
        var listed = AccessoryThumbnail.GetSorted(kept, setting.AccessorySortType);
        foreach (var thum in listed)
        {
            thum.OnClickEvent = thum.LongTapEvent = tapped => tapped.OpenAccessoryDetailAsync(listed);
        }

        return listed;
    }
}
