using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

public sealed class AccessoryRecipeConfirmPopupSceneArgs(AccessoryRecipe recipe, long[] useUserAccessoryIds, bool isExistHasLuck, bool isExistOverSR)
    : PopupSceneArgsBase(SceneNames.AccessoryRecipeConfirmPopup)
{
    public AccessoryRecipe Recipe => recipe;

    public long[] UseUserAccessoryIds => useUserAccessoryIds;

    public bool IsExistHasLuck => isExistHasLuck;

    public bool IsExistOverSR => isExistOverSR;
}

/// <summary>Asks once more before a craft that uses up something precious.</summary>
public sealed class AccessoryRecipeConfirmPopupScene : ArgumentPopupSceneBase<AccessoryRecipeConfirmPopupSceneArgs>
{
    [Stored]
    public AccessoryItemPicture ItemPrefab { get; set; } = null!;

    [Stored]
    public PanelBase ElementRoot { get; set; } = null!;

    [Stored]
    public UIElement WarningSR { get; set; } = null!;

    [Stored]
    public UIElement WarningLuck { get; set; } = null!;

    [Stored]
    public Button Cancel { get; set; } = null!;

    [Stored]
    public Button Submit { get; set; } = null!;

    protected override void InitializeCore()
    {
        BindClick(Submit, () => AccessoryRecipe.CraftAccessory(Args.Recipe.RecipeId, Args.UseUserAccessoryIds)
            .SelectMany(static reply => CloseAsync().SelectMany(_ => NavigationService.Current.NavigateAsync(new AccessoryRecipeResultSceneArgs(reply)))));
        RegisterAsDefaultCancelButton(Cancel);
    }

    protected override void Fill(AccessoryRecipeConfirmPopupSceneArgs args)
    {
        ElementRoot.Refill(ItemPrefab, args.Recipe.Requirements, static (picture, item) => picture.ShowItem(item));
        WarningSR.Show(args.IsExistOverSR);
        WarningLuck.Show(args.IsExistHasLuck);
    }
}
