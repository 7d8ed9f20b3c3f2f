/*
 * Shows the player's materials in a browser presenter that works with two functions from here: one
 * supplies the thumbnails, the other gets those it kept and returns them in the chosen order.
 */
using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

public sealed class AccessoryMaterialListSceneArgs() : SolvaneSceneArgsBase(SceneNames.AccessoryMaterialList);

/// <summary>All materials of the player's.</summary>
public sealed class AccessoryMaterialListScene : CrafterSceneBase
{
    [Stored]
    public AccessoryMaterialBrowserPresenter Browser { get; set; } = null!;

    protected override void InitializeCore() => Browser.Initialize(new(AccessoryMaterialThumbnail.GetThumbnails, GetSelectListArg), SceneShared);

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    /// <summary>
    /// Only a fresh arrival gives up the place in the list; with any other, such as a return from
    /// the details, the browser is told to keep it.
    /// </summary>
    protected override void Fill(Arrival arrival) => Browser.Reload(keepsPlace: arrival != Arrival.Anew);

    private static AccessoryMaterialThumbnail[] GetSelectListArg(AccessoryMaterialThumbnail[] kept, AccessoryMaterialSortSetting setting)
    {
        foreach (var thum in kept)
        {
            // Tap and long tap share one handler, which takes the key from the tapped thumbnail
            // and so needs no captured state.
            thum.OnClickEvent = thum.LongTapEvent = static tapped =>
                NavigationService.Current.NavigateAsync(new AccessoryMaterialDetailSceneArgs(tapped.AccessoryMaterial.Key), keepCurrentScene: true);
        }

        return AccessoryMaterialThumbnail.GetSorted(kept, setting.AccessoryMaterialSortType);
    }
}
