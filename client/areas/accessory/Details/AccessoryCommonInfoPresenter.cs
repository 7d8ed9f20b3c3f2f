/*
 * Fills the recipe card, its materials and its buttons from one AccessoryCommonInfo. Initialize
 * must run first, since it stores the scene's shared parameters that ShowRecipe passes to each
 * material icon. ShowRecipe can be called again for another recipe or to refresh the same one; it
 * replaces Model, which the craft and reward buttons read when clicked.
 */
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Book.Scenes;
using Solvane.Quorin.Data.Accessory;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>A recipe's card with its materials, and the ways to craft it and to its rewards in the book.</summary>
public sealed class AccessoryCommonInfoPresenter : SolvanePresenterBase<Unit>
{
    /// <summary>
    /// Kept because the material icons are made in ShowRecipe, long after Initialize, and need it
    /// to be set up.
    /// </summary>
    private SceneSharedParameters sceneShared = null!;

    [Stored]
    public AccessoryCard Card { get; set; } = null!;

    [Stored]
    public PanelBase Materials { get; set; } = null!;

    [Stored]
    public AccessoryCommonInfoRecipeMaterialPresenter MaterialPrefab { get; set; } = null!;

    [Stored]
    public UIElement CraftLevelPanel { get; set; } = null!;

    [Stored]
    public TextElement CraftLevel { get; set; } = null!;

    [Stored]
    public Button BookRewardOpenButton { get; set; } = null!;

    [Stored]
    public Button RecipeExecButton { get; set; } = null!;

    /// <summary>
    /// Null until the first ShowRecipe. The button handlers read it at the click, so they follow
    /// the recipe shown last.
    /// </summary>
    public AccessoryCommonInfo Model { get; private set; } = null!;

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared)
    {
        Card.Initialize(Unit.Default, this.sceneShared = sceneShared);
        RecipeExecButton.SubscribeClick(sceneShared.CanUserInput, Craft).AddTo(LifetimeDisposables);
        BookRewardOpenButton.SubscribeClick(
            sceneShared.CanUserInput, () => AccessoryBookRewardDetailSceneArgs.CreateAsync(Model.RecipeId, null).SelectMany(NavigationService.Current.ShowPopupAsync)).AddTo(LifetimeDisposables);
    }

    public void ShowRecipe(AccessoryCommonInfo info)
    {
        Card.ShowRecipe(Model = info);
        Materials.Refill(MaterialPrefab, info.RequireObjects, (icon, required) => icon.Initialize(required, sceneShared));
        CraftLevel.Text = $"Lv.{AccessoryRecipeMasterCache.ByRecipeId[info.RecipeId].RequireLevel}";
        CraftLevelPanel.Show(info.ViewType == AccessoryCommonInfoViewType.Book);
        // The view type decides what can be done from here. TypeA has no way to the rewards, TypeB
        // no way to craft, and Book has both as well as the level; a recipe of fixed quality can't
        // be crafted from any of them.
        BookRewardOpenButton.Show(info.ViewType != AccessoryCommonInfoViewType.TypeA);
        RecipeExecButton.Show(!info.IsFixedQuality && info.ViewType != AccessoryCommonInfoViewType.TypeB);
        // Depends on the tutorial alone. The button stays clickable when the recipe can't be
        // crafted, so that Craft can tell the player why.
        RecipeExecButton.Interactable = ApplicationContext.Current.Tutorial!.IsAccessoryTutorialEnd;
        // Primary marks a click that will lead on to crafting, secondary one that is disabled or
        // would end in an error message.
        RecipeExecButton.GetComponent<ImprexApplier>()!.SwitchPattern(RecipeExecButton.Interactable && info.GetCanCraft() ? ImprexPattern.Primary : ImprexPattern.Secondary);
    }

    private IObservable<Unit> Craft()
    {
        // Chosen in advance but used just when crafting is refused. The craft is checked first; a
        // recipe that is available yet refused gets body 1a, and one that fits the craft but isn't
        // available gets 1c.
        var reason = !Model.GetIsCraftCategory() ? Term.Accessory.AccessoryDetailErrorBody1b
            : Model.GetIsAvailable() ? Term.Accessory.AccessoryDetailErrorBody1a
            : Term.Accessory.AccessoryDetailErrorBody1c;
        return Model.GetCanCraft()
            ? NavigationService.Current.NavigateAsync(new AccessoryRecipeConfirmSceneArgs(Model.RecipeId))
            : NavigationService.Current.TellAsync(Term.Accessory.AccessoryDetailErrorTitle, reason);
    }
}
