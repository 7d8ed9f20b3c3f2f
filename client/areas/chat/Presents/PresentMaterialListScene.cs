using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>The player's materials, of which one is chosen as a present.</summary>
public sealed class PresentMaterialListScene : ChatPageSceneBase
{
    private readonly SerialDisposable materialChanges = new();

    [Stored]
    public TextElement HeaderTitle { get; set; } = null!;

    [Stored]
    public AccessoryMaterialBrowserPresenter Browser { get; set; } = null!;

    private PresentSendInfo Model => ((PresentMaterialListSceneArgs)RawArg!).Model;

    public void UpdateList() => Browser.Reload();

    public AccessoryMaterialThumbnail[] GetSelectListArg(AccessoryMaterialThumbnail[] thums, AccessoryMaterialSortSetting setting)
    {
        AccessoryMaterialThumbnail.SetFilterWithCanDeal(thums);
        Array.ForEach(thums, thum => (thum.OnClickEvent, thum.LongTapEvent) = (Choose, ShowDetail));
        return AccessoryMaterialThumbnail.GetSorted(thums, setting.AccessoryMaterialSortType);
    }

    protected override void InitializeCore()
    {
        materialChanges.AddTo(LifetimeDisposables);
        Browser.SortSetting.Value = new() { AccessoryMaterialSortType = AccessoryMaterialSortType.Acquired };
        Browser.Initialize(new(AccessoryMaterialThumbnail.GetThumbnails, GetSelectListArg), SceneShared);
        FollowModel();
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        if (arrival == Arrival.Anew && materialChanges.Disposable is not null)
        {
            FollowModel();
            UpdateList();
        }

        return Observable.ReturnUnit();
    }

    private static IObservable<Unit> ShowDetail(AccessoryMaterialThumbnail thum) =>
        Navigation.NavigateAsync(new AccessoryMaterialDetailSceneArgs(thum.AccessoryMaterial.AccessoryMaterialId, true, false), keepCurrentScene: true);

    private IObservable<Unit> Choose(AccessoryMaterialThumbnail thum) =>
        thum.IsFiltered.Value ? Observable.ReturnUnit() : Model.SetAccessoryMaterial(thum.AccessoryMaterial).SelectMany(_ => Model.PopupNumSelect());

    private void FollowModel()
    {
        HeaderTitle.Text = Model.Room.TitleText;
        materialChanges.Disposable = Model.OnUpdateMaterialList.Subscribe(_ => UpdateList());
    }
}
