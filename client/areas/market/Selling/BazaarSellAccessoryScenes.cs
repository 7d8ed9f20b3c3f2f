using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

public sealed class BazaarSellAccessorySelectListSceneArgs() : SceneArgsBase(SceneNames.BazaarSellAccessorySelectList);

/// <summary>The player's accessories, of which they pick one to sell.</summary>
public sealed class BazaarSellAccessorySelectListScene : BazaarSceneBase
{
    [Stored]
    public AccessoryBrowserPresenter Browser { get; set; } = null!;

    protected override void InitializeCore() => Browser.Initialize(new(AccessoryThumbnail.GetThumbnails, GetSelectListArg), SceneShared);

    protected override void Fill(Arrival arrival)
    {
        Status!.Say(ListedText(Context.OnReleaseItemNum, SolvaneColor.UIFontColor.Normal));
        Browser.Reload(arrival);
    }

    private static AccessoryThumbnail[] GetSelectListArg(AccessoryThumbnail[] kept, AccessorySortSettingResult setting)
    {
        AccessoryThumbnail.SetFilterWithCanDeal(kept);
        var listed = AccessoryThumbnail.GetSortedWithLock(kept, setting.AccessorySortType);
        foreach (var thum in listed)
        {
            (thum.IsGrayoutOnLocked, thum.IsShowBazaarCondition) = (true, true);
            (thum.OnClickEvent, thum.LongTapEvent) = (Pick, tapped => tapped.OpenAccessoryDetailAsync(listed));
        }

        return listed;
    }

    private static IObservable<Unit> Pick(AccessoryThumbnail thum) => thum.IsFiltered.Value || thum.IsLocked || thum.Accessory.Value.IsEquipDeck
        ? Observable.ReturnUnit()
        : Accessory.CheckDeckInShortageTotalLuckAccessory([thum.Accessory.Value])
            .SelectMany(mayPart => mayPart ? OpenAsync(new BazaarSellAccessorySelectListPopupSceneArgs(thum.Accessory.Value)) : Observable.ReturnUnit());
}

public sealed class BazaarSellAccessorySelectListPopupSceneArgs(Accessory accessory) : PopupSceneArgsBase(SceneNames.BazaarSellAccessorySelectListPopup)
{
    public Accessory Accessory => accessory;
}

public sealed class BazaarSellAccessorySelectListPopupScene : BazaarPopupSceneBase<BazaarSellAccessorySelectListPopupSceneArgs>
{
    protected override void Fill(BazaarSellAccessorySelectListPopupSceneArgs args) =>
        Begin(BeforePricing(BazaarSellItem.CreateAccessoryItem(args.Accessory), Term.Bazaar.TopSell.GetTerm(), GetWarning(args.Accessory)));

    /// <summary>Of what can be sold, only a recommended party wears anything.</summary>
    private static string GetWarning(Accessory accessory) =>
        User.DeckManager.CurrentDeck.Value.DeckAccessories.Any(slot => slot.UserAccessoryId == accessory.UserAccessoryId) ? "推薦牌組正戴著這件飾品，\n賣掉後會換上別的。" : "";
}
