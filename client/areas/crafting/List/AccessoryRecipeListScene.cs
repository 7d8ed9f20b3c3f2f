using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Tutorial.Presenters;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

public sealed class AccessoryRecipeListSceneArgs(AccessoryCategory initialSelectedCategory = AccessoryCategory.None) : SolvaneSceneArgsBase(SceneNames.AccessoryRecipeList)
{
    public AccessoryCategory InitialSelectedCategory => initialSelectedCategory;
}

/// <summary>What the player's crafter can make.</summary>
public sealed class AccessoryRecipeListScene : CrafterSceneBase
{
    private readonly ReactiveProperty<AccessoryRecipeDisplaySwitchType> displaySwitch = new(AccessoryRecipeDisplaySwitchType.RequiredMaterials);

    [Stored]
    public AccessoryRecipeBrowserPresenter Browser { get; set; } = null!;

    [Stored]
    public Button DisplaySwitchButton { get; set; } = null!;

    [Stored]
    public TextElement DisplaySwitchText { get; set; } = null!;

    [Stored]
    public CrafterLevelPlate Plate { get; set; } = null!;

    protected override SceneArgsBase WayOut => new CrafterTopSceneArgs();

    private AccessoryCategory InitialCategory => ((AccessoryRecipeListSceneArgs)RawArg!).InitialSelectedCategory;

    protected override void InitializeCore()
    {
        Browser.Initialize(new(GetAllElements, static (kept, setting) => AccessoryRecipeElement.GetSorted(kept, setting.AccessoryRecipeSortType)), SceneShared);
        DisplaySwitchButton.SubscribeTap(CanUserInput, () => displaySwitch.Value = displaySwitch.Value.Next()).AddTo(LifetimeDisposables);
        displaySwitch.Subscribe(shown => DisplaySwitchText.Text = (shown == AccessoryRecipeDisplaySwitchType.RequiredMaterials
            ? Term.Accessory.AccessoryRecipeDisplaySwitchToSkillEffect
            : Term.Accessory.AccessoryRecipeDisplaySwitchToMaterial).GetTerm()).AddTo(LifetimeDisposables);
    }

    protected override void Fill(Arrival arrival)
    {
        Plate.ShowCrafter(CurrentCrafter);
        if (arrival == Arrival.Anew)
        {
            displaySwitch.Value = AccessoryRecipeDisplaySwitchType.RequiredMaterials;
            Browser.Reload(InitialCategory);
        }
        else if (arrival == Arrival.Back)
        {
            Browser.Reload(keepsPlace: true);
        }
    }

    protected override IObservable<Unit> OnArrival() => !Tutorial.IsCraftTutorial ? base.OnArrival() : ScreenLesson.Run(
        Lesson.AskFor(
            () => Browser.GetComponent<AccessoryRecipeScrollListPresenter>()!.RowAt(0)!.CanCreateSubmit,
            new(
                Term.Accessory.TutorialAccessoryRecipeListTitle1.GetTerm(),
                Term.Accessory.TutorialAccessoryRecipeListBody1.GetTermFormat(Browser.Items[0].AccessoryRecipe.BaseAccessoryName),
                VerticalAlignment.Center)),
        Observable.Defer(Browser.Items[0].NavigateConfirm));

    private AccessoryRecipeElement[] GetAllElements() =>
    [
        .. ApplicationContext.Current.User.AccessoryRecipeList.GetAvailable()
            .Where(static recipe => !Tutorial.IsCraftTutorial || recipe.RecipeId == TutorialConstants.RecipeId)
            .Select(recipe => new AccessoryRecipeElement(recipe, displaySwitch)),
    ];
}
