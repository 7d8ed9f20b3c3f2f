/*
 * Shows a material or an accessory and, for materials, offers ways to other screens.
 * InitializeCore wires the buttons; Fill then looks up the item and lets the bit flags of the
 * material's master decide which buttons are seen. The handlers read the id from Args only on a
 * click. Most ways go through LeaveFor, which closes this popup before it navigates; the quest
 * search has its own route.
 */
using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Bazaar.Scenes;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Quorin.Areas.MyTown.Scenes;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

/// <param name="isMaterial">If not, the id is an accessory's.</param>
/// <param name="isImproperMoreNavigate">Leaves out the ways to other screens.</param>
public sealed class AccessoryMaterialDetailSceneArgs(int materialId, bool isMaterial = true, bool isImproperMoreNavigate = false)
    : PopupSceneArgsBase(SceneNames.AccessoryMaterialDetail)
{
    public int MaterialId => materialId;

    public bool IsMaterial => isMaterial;

    public bool IsImproperMoreNavigate => isImproperMoreNavigate;
}

/// <summary>A material, with the ways to where it is found and to what it is good for.</summary>
public sealed class AccessoryMaterialDetailScene : ArgumentPopupSceneBase<AccessoryMaterialDetailSceneArgs>
{
    /// <summary>
    /// Two halves take 476 of the full 482, which leaves 6 between two buttons in a row.
    /// </summary>
    private const float HalfWidth = 238;
    private const float FullWidth = 482;

    [Stored]
    public AccessoryItemPicture Picture { get; set; } = null!;

    [Stored]
    public new TextElement Name { get; set; } = null!;

    [Stored]
    public TextElement Desc { get; set; } = null!;

    [Stored]
    public ImageElement Rank { get; set; } = null!;

    [Stored]
    public ImageElement CanDeal { get; set; } = null!;

    [Stored]
    public UIElement NavigatePanel { get; set; } = null!;

    [Stored]
    public UIElement GetTypeButtonsTitle { get; set; } = null!;

    [Stored]
    public UIElement UseTypeButtonsTitle { get; set; } = null!;

    [Stored]
    public Button QuestListButton { get; set; } = null!;

    [Stored]
    public Button MyTownButton { get; set; } = null!;

    [Stored]
    public Button BazaarButton { get; set; } = null!;

    [Stored]
    public Button ShopButton { get; set; } = null!;

    [Stored]
    public Button RareMedalShopButton { get; set; } = null!;

    [Stored]
    public Button GoisuShopButton { get; set; } = null!;

    [Stored]
    public Button RecipeListButton { get; set; } = null!;

    [Stored]
    public Button CharacterListButton { get; set; } = null!;

    [Stored]
    public Button DeckAccessorySlotOpenButton { get; set; } = null!;

    [Stored]
    public Button Close { get; set; } = null!;

    /// <summary>
    /// Needs only a master, so it sets the buttons and their titles without regard to whether the
    /// panel around them is shown.
    /// </summary>
    public void SettingVisibleNavigateButtons(AccessoryMaterialMasterResponse master)
    {
        // The place of a button in the call is its bit: QuestListButton stands for bit 0,
        // MyTownButton for bit 1, GoisuShopButton for bit 5. Another order would tie the buttons
        // to the wrong flags.
        Offer(GetTypeButtonsTitle, (int)master.GetTypes, QuestListButton, MyTownButton, BazaarButton, ShopButton, RareMedalShopButton, GoisuShopButton);
        Offer(UseTypeButtonsTitle, (int)master.UseTypes, RecipeListButton, CharacterListButton, DeckAccessorySlotOpenButton);
        // Until the accessory tutorial is over, these two can be seen but not pressed.
        // CharacterListButton isn't held back here.
        RecipeListButton.Interactable = DeckAccessorySlotOpenButton.Interactable = ApplicationContext.Current.Tutorial!.IsAccessoryTutorialEnd;
    }

    protected override void InitializeCore()
    {
        BindClick(QuestListButton, () => AccessoryMaterialQuestList.SearchAndNavigate(Args.MaterialId));
        BindClick(BazaarButton, SearchMarket);
        Lead(MyTownButton, static _ => new MyTownTopSceneArgs());
        Lead(ShopButton, static _ => new ShopListSceneArgs(DefaultShopIds.GilShop));
        Lead(RareMedalShopButton, static _ => new ShopListSceneArgs(DefaultShopIds.MedalShop));
        Lead(GoisuShopButton, static _ => new ShopListSceneArgs(DefaultShopIds.GoisuShop));
        Lead(RecipeListButton, static id => new AccessoryMaterialUsesListSceneArgs(id));
        Lead(CharacterListButton, static id => new AccessoryMaterialUsesCharacterListSceneArgs(id));
        Lead(DeckAccessorySlotOpenButton, static _ => new DeckEditSceneArgs(DeckTabType.Accessory));
        RegisterAsDefaultCancelButton(Close);
    }

    protected override void Fill(AccessoryMaterialDetailSceneArgs args)
    {
        // The id means different things for materials and accessories, so the category must go
        // with it. After that, name, description, picture and rank are read in the same way for
        // both.
        var item = SolvaneObjectBase.Create(new() { ObjectCategory = args.IsMaterial ? ObjectCategory.AccessoryMaterial : ObjectCategory.Accessory, ObjectId = args.MaterialId });
        // Stays null for an accessory; the lines below use that to choose the source of the deal
        // sprite and to leave out the navigation.
        var material = args.IsMaterial ? AccessoryMaterialMasterCache.ByAccessoryMaterialId[args.MaterialId] : null;
        Picture.ShowItem(item, hasCount: false);
        (Name.Text, Desc.Text) = (item.Name, item.Description);
        Rank.Sprite = Picture.SpriteSelector.GetRankSprite(AccessoryItemPicture.GetRank(item));
        // The cast is meant for accessories only: there material is null, and the item was created
        // under the accessory category.
        CanDeal.Sprite = Picture.SpriteSelector.GetDealSprite(material?.CanDeal ?? ((AccessoryObject)item).Master.CanDeal);

        // A quest room is left only through itself.
        var isInRoom = NavigationService.Current.SceneStack.Any(static place => place.Args is LobbyRoomSceneArgs);
        // Shown only for a material, if the arguments allow it and no lobby room lies anywhere in
        // the scene stack, not just on top.
        NavigatePanel.Show(material is not null && !args.IsImproperMoreNavigate && !isInRoom);
        if (material is not null)
        {
            SettingVisibleNavigateButtons(material);
        }
    }

    /// <summary>Shows the buttons whose bit is set, two abreast; an odd last one has its row to itself.</summary>
    private static void Offer(UIElement title, int flags, params Button[] buttons)
    {
        // The index of a button is its bit. For three buttons, flags of 5 have bits 0 and 2 set,
        // so the first and the third are offered and the second is hidden.
        var offered = buttons.Where((_, bit) => (flags & (1 << bit)) != 0).ToArray();
        title.Show(offered.Length > 0);
        foreach (var button in buttons)
        {
            button.Show(offered.Contains(button));
            // Two offered buttons are both 238 wide; of three, the last gets 482. The width is set
            // on hidden buttons too, so one that was wide under other flags becomes narrow again.
            // With none offered the count is even, and offered[^1] isn't evaluated on the empty
            // array.
            button.GetComponent<UIElement>()!.Width.Value = Length.FromAbsolute(offered.Length % 2 == 1 && button == offered[^1] ? FullWidth : HalfWidth);
        }
    }

    /// <summary>
    /// Navigation hangs on the value that CloseAsync yields, so the popup closes first and the next
    /// scene follows.
    /// </summary>
    private static IObservable<Unit> LeaveFor(SceneArgsBase scene) => CloseAsync().SelectMany(_ => NavigationService.Current.NavigateAsync(scene));

    /// <summary>
    /// The scene arguments are made on the click, not when the button is bound, so they get the id
    /// that Args holds then. Ways that need no id ignore it.
    /// </summary>
    private void Lead(Button button, Func<int, SceneArgsBase> way) => BindClick(button, () => LeaveFor(way(Args.MaterialId)));

    /// <summary>
    /// The listings are fetched while the popup is still open. If there are any, it closes and they
    /// are handed to the bazaar scene; if there are none, it stays and a message says so.
    /// </summary>
    private IObservable<Unit> SearchMarket() => BazaarMaterial.GetSellMaterialList(Args.MaterialId).SelectMany(listings => listings.Length > 0
        ? LeaveFor(new BazaarBuyMaterialItemListSceneArgs(Args.MaterialId, listings))
        : NavigationService.Current.TellAsync(Term.Bazaar.BazaarLinkNothingTitle, Term.Bazaar.BazaarLinkNothingContent));
}
