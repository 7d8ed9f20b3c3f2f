using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>Something that a recipe needs, and how much of it the player has.</summary>
public sealed class AccessoryCommonInfoRecipeMaterialPresenter : SolvanePresenterBase<AccessoryRequireMaterial>
{
    [Stored]
    public AccessoryItemPicture Picture { get; set; } = null!;

    [Stored]
    public TextElement HasNum { get; set; } = null!;

    /// <summary>Marks what releases the recipe.</summary>
    [Stored]
    public UIElement KeyMaterialIcon { get; set; } = null!;

    /// <summary>Explains it in place of the popup that is open.</summary>
    public static IObservable<Unit> Navigate(bool canOpen, int objectId, bool isMaterial) => !canOpen
        ? Observable.ReturnUnit()
        : NavigationService.Current.NavigateBackAsync(null).SelectMany(_ => NavigationService.Current.NavigateAsync(
            isMaterial
                ? new AccessoryMaterialDetailSceneArgs(objectId)
                : new AccessoryCommonInfoPopupSceneArgs(AccessoryMasterCache.ByAccessoryId[objectId].RecipeId, AccessoryCommonInfoViewType.Book, accessoryId: objectId),
            keepCurrentScene: true));

    public override void Initialize(AccessoryRequireMaterial presenterArgument, SceneSharedParameters sceneShared)
    {
        var item = presenterArgument.Material;
        var held = ((SolvaneObjectBase)item).GetUserHasNum();
        Picture.ShowItem(item);
        HasNum.Text = $"{held}".ToEnclosedInColorTag(AccessoryItemPicture.GetCountColor(held >= item.Num));
        KeyMaterialIcon.Show(presenterArgument.IsViewKeyIcon);

        // The way on outlives this icon, whose popup may be filled anew on it.
        SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>().SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, () =>
        {
            Navigate(presenterArgument.CanOpenMaterialDetail, item.ObjectId, item.ObjectCategory == ObjectCategory.AccessoryMaterial).Subscribe();
            return Observable.ReturnUnit();
        }).AddTo(LifetimeDisposables);
    }
}
