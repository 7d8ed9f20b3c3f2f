/*
 * Lists the player's materials so that one can be picked as a present. The browser calls
 * GetSelectListArg to prepare its thumbnails, which binds a tap to Choose and a long tap to
 * ShowDetail. Choose stores the material in the shared PresentSendInfo and goes on to ask for the
 * number; when that object reports a change of materials, the list reloads.
 */
using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>The player's materials, of which one is chosen as a present.</summary>
public sealed class PresentMaterialListScene : ChatPageSceneBase
{
    [Stored]
    public TextElement HeaderTitle { get; set; } = null!;

    [Stored]
    public AccessoryMaterialBrowserPresenter Browser { get; set; } = null!;

    private PresentSendInfo Model => ((PresentMaterialListSceneArgs)RawArg!).Model;

    public void UpdateList() => Browser.Reload();

    /// <summary>
    /// Handed to the browser as a delegate. The filter marks set here are what Choose later checks
    /// through IsFiltered.
    /// </summary>
    public AccessoryMaterialThumbnail[] GetSelectListArg(AccessoryMaterialThumbnail[] thums, AccessoryMaterialSortSetting setting)
    {
        AccessoryMaterialThumbnail.SetFilterWithCanDeal(thums);
        Array.ForEach(thums, thum => (thum.OnClickEvent, thum.LongTapEvent) = (Choose, ShowDetail));
        return AccessoryMaterialThumbnail.GetSorted(thums, setting.AccessoryMaterialSortType);
    }

    protected override void InitializeCore()
    {
        Browser.SortSetting.Value = new() { AccessoryMaterialSortType = AccessoryMaterialSortType.Acquired };
        Browser.Initialize(new(AccessoryMaterialThumbnail.GetThumbnails, GetSelectListArg), SceneShared);
    }

    protected override void Fill(Arrival arrival)
    {
        // Title and subscription belong to a new arrival only; repeating them on a return would
        // add a second reload for each update.
        if (arrival == Arrival.Anew)
        {
            HeaderTitle.Text = $"送給{Model.Recipient.Value.Name}";
            Model.OnUpdateMaterialList.Subscribe(_ => UpdateList()).AddTo(VisitDisposables);
            UpdateList();
        }
    }

    private static IObservable<Unit> ShowDetail(AccessoryMaterialThumbnail thum) =>
        Navigation.NavigateAsync(new AccessoryMaterialDetailSceneArgs(thum.AccessoryMaterial.AccessoryMaterialId, true, false), keepCurrentScene: true);

    /// <summary>
    /// A filtered material ignores the tap. Otherwise the number popup waits for
    /// SetAccessoryMaterial, because it reads the material from the model.
    /// </summary>
    private IObservable<Unit> Choose(AccessoryMaterialThumbnail thum) =>
        thum.IsFiltered.Value ? Observable.ReturnUnit() : Model.SetAccessoryMaterial(thum.AccessoryMaterial).SelectMany(_ => Model.PopupNumSelect());
}
