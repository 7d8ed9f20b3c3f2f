using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>Recipes that can be filtered and sorted.</summary>
public sealed class AccessoryRecipeBrowserPresenter()
    : BrowserPresenterBase<AccessoryRecipeElement, AccessoryRecipeSortSettingResult>(AccessoryRecipeSortSettingResult.DefaultSetting())
{
    protected override string AllHiddenText => "沒有符合條件的配方";

    protected override PopupSceneArgsBase GetSettingPopup(AccessoryRecipeSortSettingResult setting, AccessoryCategory category) =>
        new AccessoryRecipeSortSettingSceneArgs(setting, category);
}

public sealed class AccessoryRecipeThumbnailListPresenter : TileListPresenterBase<AccessoryRecipeElement, AccessoryRecipeThumbnailPresenter>;

/// <summary>The tile of a recipe.</summary>
public sealed class AccessoryRecipeThumbnailPresenter : TilePresenterBase<AccessoryRecipeElement>
{
    [Stored]
    public AccessoryThumbnailLightPresenter Picture { get; set; } = null!;

    public override void ReplaceModel(AccessoryRecipeElement model)
    {
        base.ReplaceModel(model);
        Picture.ShowRecipe(model.AccessoryRecipe.BaseAccessory);
        Name.Text = model.AccessoryRecipe.BaseAccessoryName.ToTruncatedText(DispNameLength);
    }

    protected override IObservable<Unit> OnTap() => Model.Explain(AccessoryCommonInfoViewType.TypeA);

    protected override IObservable<Unit> OnLongPress() => OnTap();
}
