using Solvane.Quorin.Areas.Accessory.Scripts;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>The star that marks a recipe as a favourite.</summary>
public sealed class AccessoryFavoriteRecipePresenter : SolvanePresenterBase<Unit>
{
    private AccessoryRecipe model = null!;

    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public ImageElement Star { get; set; } = null!;

    [Stored]
    public Sprite On { get; set; } = null!;

    [Stored]
    public Sprite Off { get; set; } = null!;

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared) =>
        Button.SubscribeClick(sceneShared.CanUserInput, () => model.ToggleFavorite().Do(_ => UpdateModel(model)).ToUnit()).AddTo(LifetimeDisposables);

    public void UpdateModel(AccessoryRecipe recipe) => (model, Star.Sprite) = (recipe, recipe.IsFavorite ? On : Off);
}
