/*
 * Lists the accessories worn in a deck, one card for each, on a screen without header, footer or
 * title bar. Fill takes the slots and the deck name from the args, drops empty slots and builds
 * the cards, or shows a notice if nothing is worn. Close and the global back action both lead
 * back.
 */
using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Deck.Scripts;

namespace Solvane.Quorin.Areas.Deck.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

public sealed class DeckAccessoryDetailSceneArgs(DeckAccessory[] deckAccessories, string deckName) : SceneArgsBase(SceneNames.DeckAccessoryDetail)
{
    public DeckAccessory[] DeckAccessories => deckAccessories;

    public string DeckName => deckName;
}

/// <summary>A card for each accessory that a deck wears.</summary>
public sealed class DeckAccessoryDetailScene : CampSceneBase
{
    [Stored]
    public PanelBase Cards { get; set; } = null!;

    [Stored]
    public PanelBase Prefab { get; set; } = null!;

    [Stored]
    public Button Close { get; set; } = null!;

    [Stored]
    public TextElement DeckName { get; set; } = null!;

    [Stored]
    public ScrollViewer ScrollViewer { get; set; } = null!;

    [Stored]
    public UIElement EmptyInfo { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasFooter => false;

    public override bool HasFooterButtons => false;

    public override bool HasTitlebar => false;

    public override bool UseDefaultTransitionAnimation => false;

    protected override void InitializeCore() => BindClick(Close, static () => NavigationService.Current.NavigateBackAsync(Unit.Default).ToUnit());

    protected override bool CanGlobalBackCore() => true;

    protected override void Fill(Arrival arrival)
    {
        // On any other arrival the cards built before are kept, and so is the scroll position.
        if (arrival != Arrival.Anew)
        {
            return;
        }

        var args = (DeckAccessoryDetailSceneArgs)RawArg!;
        // Sorted while still slots, since the order goes by the slot's category. OfType then drops
        // null accessories: three slots with the middle one empty give two cards.
        Accessory[] worn = [.. args.DeckAccessories.OrderBy(static slot => slot.AccessoryCategory).Select(static slot => slot.Accessory).OfType<Accessory>()];
        DeckName.Text = args.DeckName.ToPlainText();
        // Decided by the worn accessories, not the slots, so a deck whose slots are all empty
        // shows the notice too.
        EmptyInfo.Show(worn.Length == 0);
        Cards.Refill(Prefab, worn, (row, accessory) =>
        {
            var card = row.GetComponentInChildren<AccessoryCard>(true)!;
            // Done for each row before its accessory is shown, as every row has a card of its own.
            card.Initialize(Unit.Default, SceneShared);
            card.ShowAccessory(accessory);
        });
        // Comes after the refill, so that a new list is read from its start.
        ScrollViewer.ResetScrollPosition();
    }
}
