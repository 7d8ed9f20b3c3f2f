using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Bazaar.Scenes;
using Solvane.Quorin.Areas.Bazaar.Scripts;

namespace Solvane.Quorin.Areas.Deck.Scenes;

public sealed class DeckAccessoryTransitionPopupSceneArgs(AccessoryCategory category) : PopupSceneArgsBase(SceneNames.DeckAccessoryTransitionPopup)
{
    public AccessoryCategory Category => category;
}

/// <summary>The player has nothing for a slot: they can buy something or make it.</summary>
public sealed class DeckAccessoryTransitionPopupScene : ArgumentPopupSceneBase<DeckAccessoryTransitionPopupSceneArgs>
{
    private AccessoryCategory category;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    [Stored]
    public Button BazaarButton { get; set; } = null!;

    [Stored]
    public Button CraftButton { get; set; } = null!;

    /// <summary>The popup stays until the market has answered, so that the player begins nothing else meanwhile.</summary>
    public IObservable<Unit> TransitionBazaar() => BazaarAccessory.SearchAccessoryTop()
        .SelectMany(_ => BazaarAccessory.SearchAccessory(recipeId: null, skillTypeIds: [], category))
        .SelectMany(listings => LeaveFor(new BazaarBuyAccessoryItemListSceneArgs(listings, new(category))).Where(_ => listings.Length == 0))
        .SelectMany(static _ => NavigationService.Current.TellAsync(Term.Bazaar.BuyAccessoryNotFountTitle, Term.Bazaar.BuyAccessoryNotFountContent));

    public IObservable<Unit> TransitionCraft() => LeaveFor(new AccessoryRecipeListSceneArgs(category));

    protected override void InitializeCore()
    {
        BindClick(CloseButton, static () => CloseAsync(Unit.Default));
        BindClick(BazaarButton, TransitionBazaar);
        BindClick(CraftButton, TransitionCraft);
    }

    protected override void Fill(DeckAccessoryTransitionPopupSceneArgs args) => category = args.Category;

    private static IObservable<Unit> LeaveFor(SceneArgsBase scene) => CloseAsync(Unit.Default).SelectMany(_ => NavigationService.Current.NavigateAsync(scene));
}
