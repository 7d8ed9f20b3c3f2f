using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Data.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

public sealed class AccessoryRecipeReleaseElementListPresenter : RowListPresenter<int, AccessoryRecipeReleaseElementPresenter>;

/// <summary>A recipe by its id: what it makes, and how the player has come by it.</summary>
public sealed class AccessoryRecipeReleaseElementPresenter : SolvanePresenterBase<int>
{
    [Stored]
    public ImageElement Icon { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement? ReleaseConditionText { get; set; }

    /// <summary>Leads to what explains the accessory.</summary>
    [Stored]
    public ObservableLongPointerDownTrigger LongPointerTrigger { get; set; } = null!;

    /// <summary>Marks what avatars can wear.</summary>
    [Stored]
    public ImageElement AvatarAccessoryIcon { get; set; } = null!;

    [Stored]
    public AccessoryQualitySpriteSelector QualitySpriteSelector { get; set; } = null!;

    public override void Initialize(int presenterArgument, SceneSharedParameters sceneShared)
    {
        var recipe = AccessoryRecipeMasterCache.ByRecipeId[presenterArgument];
        var accessory = AccessoryMasterCache.ByAccessoryId[recipe.BaseAccessoryId];
        recipe.Icon.SubscribeToImage(Icon).AddTo(LifetimeDisposables);
        NameText.Text = AccessoryMasterCache.ByRecipeId[recipe.RecipeId].First().Name;
        ReleaseConditionText.Alive()?.Text = Describe(recipe);
        AvatarAccessoryIcon.Sprite = accessory.IsFashionable ? QualitySpriteSelector.GetSprite(AccessoryQuality.CQ, true) : null;
        AvatarAccessoryIcon.Show(accessory.IsFashionable);
        LongPointerTrigger.SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, () => NavigationService.Current.ShowPopupAsync(
            new AccessoryCommonInfoPopupSceneArgs(recipe.RecipeId, AccessoryCommonInfoViewType.TypeB, canOpenMaterialDetail: false))).AddTo(LifetimeDisposables);
    }

    /// <summary>What releases a recipe: a material, a level, or nothing.</summary>
    private static string Describe(AccessoryRecipeMaster recipe)
    {
        if (recipe.KeyMaterialIds is { Length: > 0 } materials)
        {
            return string.Join('\n', materials.Select(static id => AccessoryMaterialMasterCache.ByAccessoryMaterialId[id].Name)) + (materials.Length == 1 ? "獲得" : "\n獲得其中一種");
        }

        var place = recipe.CraftCategory == CraftCategory.Initial ? "其中一個生產所" : CrafterMasterCache.ByCraftCategory.GetValueOrDefault((int)recipe.CraftCategory)?.Name;
        return recipe.RequireLevel > 1 ? $"{place}Lv{recipe.RequireLevel}達到" : "無";
    }
}
