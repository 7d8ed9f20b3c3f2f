using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

/// <summary>The way to the announcement of new recipes.</summary>
public sealed class AccessoryRecipeReleasePopupSceneArgs(AccessoryRecipe[] recipes) : PopupSceneArgsBase(SceneNames.AccessoryRecipeReleasePopup)
{
    public AccessoryRecipe[] Recipes { get; } = recipes;
}

/// <summary>Announces recipes that the player can make from now on.</summary>
public sealed class AccessoryRecipeReleasePopupScene : ArgumentPopupSceneBase<AccessoryRecipeReleasePopupSceneArgs>
{
    private readonly ReactiveCollection<int> _recipeIds = [];

    [Stored]
    public AccessoryRecipeReleaseElementListPresenter AccessoryRecipeReleaseElementListPresenter { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    protected override object? DefaultArg => new AccessoryRecipeReleasePopupSceneArgs([.. ApplicationContext.Current.User.AccessoryRecipeList.All.Take(3)]);

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        SolvaneAudioPlayer.SE.Play("SE_0008");

        return base.Enter(options);
    }

    protected override void InitializeCore()
    {
        AccessoryRecipeReleaseElementListPresenter.Initialize(_recipeIds, SceneShared);
        RegisterAsDefaultCancelButton(CloseButton, static () => NavigationService.Current.NavigateBackWithUnloadSelfAsync(null));
    }

    protected override void Fill(AccessoryRecipeReleasePopupSceneArgs args) => _recipeIds.ReplaceAll(Array.ConvertAll(args.Recipes, static recipe => recipe.RecipeId));
}
