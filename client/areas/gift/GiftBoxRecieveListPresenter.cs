using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;

namespace Solvane.Quorin.Areas.Menu.Presenters;

/// <summary>What came out of gifts, a row for each kind.</summary>
public sealed class GiftBoxRecieveListPresenter : RowListPresenter<GiftBoxRecieveItem, GiftBoxRecieveItemPresenter>;

/// <summary>How many things of a kind the player got, and the way to where they are of use.</summary>
public sealed class GiftBoxRecieveItemPresenter : SolvanePresenterBase<GiftBoxRecieveItem>
{
    /// <summary>Where things of a kind are of use, with the words for the button. Those parts of the game aren't there yet.</summary>
    private static readonly Dictionary<ObjectCategory, (string Area, Enum Caption)> links = new()
    {
        [ObjectCategory.Gil] = ("金幣商店", Term.Other.RecievedLinkShop),
        [ObjectCategory.RareMedal] = ("勳章商店", Term.Other.RecievedLinkShop),
        [ObjectCategory.FriendPoint] = ("抽卡", Term.Other.RecievedLinkGacha),
        [ObjectCategory.Character] = ("角色強化", Term.Other.RecievedLinkGlow),
        [ObjectCategory.CharacterGrowMaterial] = ("角色強化", Term.Other.RecievedLinkGlow),
        [ObjectCategory.Accessory] = ("牌組編成", Term.Other.RecievedLinkDeck),
        [ObjectCategory.AccessoryMaterial] = ("生產所", Term.Other.RecievedLinkCrafter),
        [ObjectCategory.GatherBoostItem] = ("小鎮", Term.SceneTitle.MyTownTop),
        [ObjectCategory.ConsumableItem] = ("道具一覽", Term.Other.RecievedLinkItem),
        [ObjectCategory.GachaTicket] = ("抽卡", Term.Other.RecievedLinkGacha),
        [ObjectCategory.QuestTicket] = ("任務券任務", Term.Other.RecievedLinkQuest),
    };

    [Stored]
    public TextElement CategoryNameText { get; set; } = null!;

    [Stored]
    public Button RecieveButton { get; set; } = null!;

    [Stored]
    public TextElement ButtonText { get; set; } = null!;

    /// <summary>None for things that have no place of their own.</summary>
    public SceneArgsBase? NavigateSceneArgs { get; private set; }

    public override void Initialize(GiftBoxRecieveItem presenterArgument, SceneSharedParameters sceneSharedParamter)
    {
        RecieveButton.SubscribeClick(sceneSharedParamter.CanUserInput, ClickEvent).AddTo(LifetimeDisposables);
        CategoryNameText.Text = GetViewName(presenterArgument.Category, presenterArgument.CategoryName, presenterArgument.Num);
        SetButtonInfo(presenterArgument);
    }

    /// <summary>Money is named by its sum, everything else by its count.</summary>
    public string GetViewName(ObjectCategory category, string categoryName, long num) =>
        category == ObjectCategory.Gil ? $"{num}{categoryName}" : $"{categoryName}{Term.Shared.Multiple.GetTerm()}{num}";

    public void SetButtonInfo(GiftBoxRecieveItem item)
    {
        var hasLink = links.TryGetValue(item.Category, out var link);
        NavigateSceneArgs = item.Category == ObjectCategory.AccessoryMaterial ? new CrafterTopSceneArgs() : hasLink ? new UnbuiltAreaSceneArgs(link.Area) : null;
        ButtonText.Text = hasLink ? link.Caption.GetTerm() : "";
        RecieveButton.ShowInPlace(hasLink);
    }

    /// <summary>The way back leads to the screen below the popup.</summary>
    public IObservable<Unit> ClickEvent() => NavigateSceneArgs is null
        ? Observable.ReturnUnit()
        : NavigationService.Current.NavigateAsync(NavigateSceneArgs, SceneStackOperation.None);
}
