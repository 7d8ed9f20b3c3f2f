using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Item.Scenes;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.MyTown.Scenes;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Shop.Scenes;

namespace Solvane.Quorin.Areas.Menu.Presenters;

/// <summary>What came out of gifts, a row for each kind.</summary>
public sealed class GiftBoxRecieveListPresenter : RowListPresenter<GiftBoxRecieveItem, GiftBoxRecieveItemPresenter>;

/// <summary>How many things of a kind the player got, and the way to where they are of use.</summary>
public sealed class GiftBoxRecieveItemPresenter : SolvanePresenterBase<GiftBoxRecieveItem>
{
    private const int ContentsLength = 16;

    /// <summary>Where things of a kind are of use, with the words for the button.</summary>
    private static readonly Dictionary<ObjectCategory, (Func<SceneArgsBase> Open, Enum Caption)> links = new()
    {
        [ObjectCategory.Gil] = (static () => new ShopListSceneArgs(DefaultShopIds.GilShop), Term.Other.RecievedLinkShop),
        [ObjectCategory.RareMedal] = (static () => new ShopListSceneArgs(DefaultShopIds.MedalShop), Term.Other.RecievedLinkShop),
        [ObjectCategory.FriendPoint] = (static () => new GachaTopSceneArgs { SelectedTab = GachaPlace.FriendTab }, Term.Other.RecievedLinkGacha),
        [ObjectCategory.Character] = (static () => new CharacterGrowSceneArgs(), Term.Other.RecievedLinkGlow),
        [ObjectCategory.CharacterGrowMaterial] = (static () => new CharacterGrowSceneArgs(), Term.Other.RecievedLinkGlow),
        [ObjectCategory.Accessory] = (static () => new DeckEditSceneArgs(DeckTabType.Accessory), Term.Other.RecievedLinkDeck),
        [ObjectCategory.AccessoryMaterial] = (static () => new CrafterTopSceneArgs(), Term.Other.RecievedLinkCrafter),
        [ObjectCategory.GatherBoostItem] = (static () => new MyTownTopSceneArgs(), Term.SceneTitle.MyTownTop),
        [ObjectCategory.ConsumableItem] = (static () => new ItemListSceneArgs(), Term.Other.RecievedLinkItem),
        [ObjectCategory.GachaTicket] = (static () => new GachaTopSceneArgs(), Term.Other.RecievedLinkGacha),
        [ObjectCategory.QuestTicket] = (static () => new EventQuestSelectionSceneArgs(true) { IsTicket = true }, Term.Other.RecievedLinkQuest),
    };

    [Stored]
    public ImageElement Picture { get; set; } = null!;

    [Stored]
    public TextElement CategoryNameText { get; set; } = null!;

    [Stored]
    public TextElement ContentsText { get; set; } = null!;

    [Stored]
    public Button RecieveButton { get; set; } = null!;

    [Stored]
    public TextElement ButtonText { get; set; } = null!;

    /// <summary>None for things that have no place of their own.</summary>
    public SceneArgsBase? NavigateSceneArgs { get; private set; }

    public override void Initialize(GiftBoxRecieveItem presenterArgument, SceneSharedParameters sceneShared)
    {
        RecieveButton.SubscribeClick(sceneShared.CanUserInput, ClickEvent).AddTo(LifetimeDisposables);
        CategoryNameText.Text = GetViewName(presenterArgument.Category, presenterArgument.CategoryName, presenterArgument.Num);
        ContentsText.Text = presenterArgument.Contents.ToTruncatedText(ContentsLength);
        ContentsText.Show(presenterArgument.Contents.Length > 0);
        presenterArgument.Sample?.Icon.SubscribeToImage(Picture).AddTo(LifetimeDisposables);
        SetButtonInfo(presenterArgument);
    }

    public string GetViewName(ObjectCategory category, string categoryName, long num) => category.NameWithNum(categoryName, num);

    public void SetButtonInfo(GiftBoxRecieveItem item)
    {
        var hasLink = links.TryGetValue(item.Category, out var link);
        NavigateSceneArgs = hasLink ? link.Open() : null;
        ButtonText.Text = hasLink ? link.Caption.GetTerm() : "";
        RecieveButton.ShowInPlace(hasLink);
    }

    /// <summary>The way back leads to the screen below the popup.</summary>
    public IObservable<Unit> ClickEvent() => NavigateSceneArgs is null
        ? Observable.ReturnUnit()
        : NavigationService.Current.NavigateAsync(NavigateSceneArgs, SceneStackOperation.None);
}
