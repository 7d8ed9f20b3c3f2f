using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

public sealed class AccessoryRecipeConfirmSceneArgs(int recipeId) : SolvaneSceneArgsBase(SceneNames.AccessoryRecipeConfirm)
{
    public int RecipeId => recipeId;
}

/// <summary>The last step before a craft: what it makes, and what it uses up.</summary>
public sealed class AccessoryRecipeConfirmScene : CrafterSceneBase
{
    private const int AutoSelectArticleId = 810100;
    private const int FavoriteArticleId = 810090;
    private const double GiftSeconds = 2;

    [Stored]
    public AccessoryCard Card { get; set; } = null!;

    [Stored]
    public AccessoryRecipeConfirmMaterialListPresenter AccessoryRecipeConfirmMaterialListPresenter { get; set; } = null!;

    [Stored]
    public CrafterLevelPlate Plate { get; set; } = null!;

    [Stored]
    public Button Submit { get; set; } = null!;

    [Stored]
    public AccessoryFavoriteRecipePresenter FavoritePresenter { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter AutoSetHelpPromptButtonPresenter { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter FavoriteHelpPromptButtonPresenter { get; set; } = null!;

    protected override SceneArgsBase WayOut => new AccessoryRecipeListSceneArgs();

    private AccessoryRecipe Recipe => ApplicationContext.Current.User.AccessoryRecipeList.ByKey[((AccessoryRecipeConfirmSceneArgs)RawArg!).RecipeId];

    private AccessoryRecipeConfirmMaterialListPresenter Materials => AccessoryRecipeConfirmMaterialListPresenter;

    protected override void InitializeCore()
    {
        Card.Initialize(Unit.Default, SceneShared);
        FavoritePresenter.Initialize(Unit.Default, SceneShared);
        AutoSetHelpPromptButtonPresenter.Initialize(AutoSelectArticleId, SceneShared);
        FavoriteHelpPromptButtonPresenter.Initialize(FavoriteArticleId, SceneShared);
        Materials.Initialize(Unit.Default, SceneShared);
        Materials.IsFulfilled.Subscribe(isFulfilled => Submit.Interactable = isFulfilled).AddTo(LifetimeDisposables);
        BindClick(Submit, () => Craft().WithHubClosed());
    }

    protected override void Fill(Arrival arrival)
    {
        Card.ShowRecipe(Recipe.AccessoryCommonInfo);
        FavoritePresenter.UpdateModel(Recipe);
        Plate.ShowCrafter(CurrentCrafter);
        Materials.ShowRecipe(Recipe);
    }

    protected override IObservable<Unit> OnArrival() => !Tutorial.IsCraftTutorial ? base.OnArrival() : ScreenLesson.Run(
        Lesson.Tell(
            ScreenLesson.Words(Term.Accessory.TutorialAccessoryRecipeConfirmTitle1, Term.Accessory.TutorialAccessoryRecipeConfirmBody1, VerticalAlignment.Top), () => Materials),
        Lesson.Tell(
            ScreenLesson.Words(Term.Accessory.TutorialAccessoryRecipeConfirmTitle2, Term.Accessory.TutorialAccessoryRecipeConfirmBody2, VerticalAlignment.Top), () => Materials),
        Lesson.Watch(() => [Materials], Observable.Defer(() =>
        {
            DisableUserInput();
            Materials.Elements.ForEach(static element => element.ShowGift());
            return Observable.Timer(GiftSeconds).ToUnit();
        })),
        Lesson.AskFor(() => Submit),
        Observable.Defer(Craft));

    private static IObservable<Unit> ShowResult(AccessoryCraftResultResponse reply) => NavigationService.Current.NavigateAsync(new AccessoryRecipeResultSceneArgs(reply));

    private IObservable<Unit> Craft()
    {
        var (recipe, owned) = (Recipe, ApplicationContext.Current.User.AccessoryList);
        if (Tutorial.IsCraftTutorial)
        {
            return AccessoryRecipe.CraftAccessoryTutorial().SelectMany(ShowResult);
        }

        if (owned.IsFull)
        {
            return NavigationService.Current.NavigateAsync(new AccessoryRecipeOverloadSceneArgs(), keepCurrentScene: true);
        }

        long[] ids = [.. Materials.Elements.SelectMany(static element => element.SelectedUserAccessoryIds.Value)];
        var given = Array.ConvertAll(ids, id => owned.ByKey[id]);
        var hasLuck = given.Any(static piece => piece.Luck > 0);
        var isOverSR = recipe.Requirements.Any(static item => AccessoryItemPicture.GetRank(item) >= AccessoryRank.SR);
        return Accessory.CheckDeckInShortageTotalLuckAccessory(given).SelectMany(mayPart => !mayPart ? Observable.ReturnUnit()
            : hasLuck || isOverSR ? NavigationService.Current.NavigateAsync(new AccessoryRecipeConfirmPopupSceneArgs(recipe, ids, hasLuck, isOverSR), keepCurrentScene: true)
            : AccessoryRecipe.CraftAccessory(recipe.RecipeId, ids).SelectMany(ShowResult));
    }
}
