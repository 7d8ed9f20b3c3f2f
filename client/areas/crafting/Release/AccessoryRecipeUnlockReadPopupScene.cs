using Solvane.Quorin.Areas.Accessory.Presenters;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

public sealed class AccessoryRecipeUnlockReadPopupSceneArgs(int[] recipeIds) : PopupSceneArgsBase(SceneNames.AccessoryRecipeUnlockReadPopup)
{
    public int[] RecipeIds => recipeIds;
}

/// <summary>Tells of the recipes that have been released since the player was last in the workshop.</summary>
public sealed class AccessoryRecipeUnlockReadPopupScene : ArgumentPopupSceneBase<AccessoryRecipeUnlockReadPopupSceneArgs>
{
    private readonly ReactiveCollection<int> recipeIds = [];

    [Stored]
    public AccessoryRecipeReleaseElementListPresenter AccessoryRecipeReleaseElementListPresenter { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        AccessoryRecipeReleaseElementListPresenter.Initialize(recipeIds, SceneShared);
        RegisterAsDefaultCancelButton(CloseButton);
    }

    protected override void Fill(AccessoryRecipeUnlockReadPopupSceneArgs args) => recipeIds.ReplaceAll(args.RecipeIds);
}
