using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Bazaar;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

public sealed class BazaarSellMaterialHowToSellSelectPopupSceneArgs() : PopupSceneArgsBase(SceneNames.BazaarSellMaterialHowToSellSelectPopup);

/// <summary>Asks among which of their materials the player wants to choose.</summary>
public sealed class BazaarSellMaterialHowToSellSelectPopupScene : BazaarPopupSceneBase<BazaarSellMaterialHowToSellSelectPopupSceneArgs>
{
    [Stored]
    public Button FreeSelectButton { get; set; } = null!;

    [Stored]
    public Button RecommendSelectButton { get; set; } = null!;

    /// <summary>Tells beginners why there is no recommendation for them.</summary>
    [Stored]
    public UIElement RecommendSelectInfoImage { get; set; } = null!;

    [Stored]
    public Button HighPriceButton { get; set; } = null!;

    [Stored]
    public Toggle SRConditionToggle { get; set; } = null!;

    private static CraftCategory Craft => User.CrafterList.CurrentCrafter.CraftCategory;

    public static string GetRecommendSellButtonText(CraftCategory category) => category switch
    {
        CraftCategory.Smithing => "從鍛造系以外\n選擇",
        CraftCategory.Sewing => "從裁縫系以外\n選擇",
        CraftCategory.Craftwork => "從細工系以外\n選擇",
        CraftCategory.Alchemy => "從鍊金系以外\n選擇",
        _ => "從推薦中\n選擇",
    };

    protected override void InitializeCore()
    {
        base.InitializeCore();
        BindClick(FreeSelectButton, () => Choose(CraftCategory.Initial));
        BindClick(RecommendSelectButton, () => Choose(Craft));
        BindClick(HighPriceButton, () => new SolvaneClient().Bazaar.GetHighPriceSalesMaterialsAsync().SelectMany(dear => Choose(CraftCategory.Initial, dear)));
    }

    protected override void Fill(BazaarSellMaterialHowToSellSelectPopupSceneArgs args)
    {
        Begin(new("出售材料", "要怎麼挑材料？", Submit: null) { HasForm = true, Cancel = Close });
        SRConditionToggle.IsOn = false;
        RecommendSelectButton.Interactable = Craft != CraftCategory.Initial;
        RecommendSelectInfoImage.Show(Craft == CraftCategory.Initial);
        BazaarAction.Write(RecommendSelectButton, GetRecommendSellButtonText(Craft));
    }

    private IObservable<Unit> Choose(CraftCategory craft, BazaarMaterialHighPriceSalesResponse[]? dear = null) =>
        LeaveFor(new BazaarSellMaterialSelectListSceneArgs(craft, dear, SRConditionToggle.IsOn));
}

/// <param name="recommendSellCrafterCategory">What this craft needs is left out.</param>
/// <param name="highPriceMaterials">If there are any, only these are listed, in their order.</param>
public sealed class BazaarSellMaterialSelectListSceneArgs(CraftCategory recommendSellCrafterCategory, BazaarMaterialHighPriceSalesResponse[]? highPriceMaterials, bool isSrExclusion)
    : SceneArgsBase(SceneNames.BazaarSellMaterialSelectList)
{
    public CraftCategory RecommendSellCrafterCategory => recommendSellCrafterCategory;

    public BazaarMaterialHighPriceSalesResponse[]? HighPriceMaterials => highPriceMaterials;

    public bool IsSrExclusion => isSrExclusion;
}

/// <summary>The player's materials, of which they pick one to sell.</summary>
public sealed class BazaarSellMaterialSelectListScene : BazaarSceneBase
{
    [Stored]
    public AccessoryMaterialBrowserPresenter Browser { get; set; } = null!;

    private BazaarSellMaterialSelectListSceneArgs Args => (BazaarSellMaterialSelectListSceneArgs)RawArg!;

    public static AccessoryMaterialSellRecommendCraftCategories GetSellRecommendCraftCategories(CraftCategory category) =>
        Enum.TryParse<AccessoryMaterialSellRecommendCraftCategories>(category.ToString(), out var flag) ? flag : AccessoryMaterialSellRecommendCraftCategories.None;

    protected override void InitializeCore() => Browser.Initialize(new(GetAllThums, GetSelectListArg), SceneShared);

    protected override void Fill(Arrival arrival)
    {
        Status!.Say(ListedText(Context.OnReleaseItemNum, SolvaneColor.UIFontColor.Normal));
        if (arrival != Arrival.Anew)
        {
            Browser.Reload(keepsPlace: true);
            return;
        }

        // The market gives its own order to what it pays well for.
        var (frame, canSort) = (Browser.GetComponent<BrowserFrame>()!, Args.HighPriceMaterials is null);
        frame.OpenButton.Show(canSort);
        frame.State.Show(canSort);
        Browser.Reload(AccessoryCategory.None);
    }

    private int? PlaceOf(AccessoryMaterialThumbnail thum) => Args.HighPriceMaterials?.FirstOrDefault(dear => dear.AccessoryMaterialId == thum.AccessoryMaterial.Key)?.Order;

    private AccessoryMaterialThumbnail[] GetAllThums() => Array.FindAll(AccessoryMaterialThumbnail.GetThumbnails(), thum =>
        (thum.AccessoryMaterial.SellRecommendCraftCategories & GetSellRecommendCraftCategories(Args.RecommendSellCrafterCategory)) == 0
        && (Args.HighPriceMaterials is null || PlaceOf(thum) is not null)
        && (!Args.IsSrExclusion || thum.AccessoryMaterial.Rank < AccessoryRank.SR));

    private AccessoryMaterialThumbnail[] GetSelectListArg(AccessoryMaterialThumbnail[] kept, AccessoryMaterialSortSetting setting)
    {
        AccessoryMaterialThumbnail.SetFilterWithCanDeal(kept);
        AccessoryMaterialThumbnail[] listed = Args.HighPriceMaterials is null
            ? AccessoryMaterialThumbnail.GetSorted(kept, setting.AccessoryMaterialSortType)
            : [.. setting.TargetList.OrderBy(PlaceOf)];
        foreach (var thum in listed)
        {
            thum.OnClickEvent = static tapped => tapped.IsFiltered.Value
                ? Observable.ReturnUnit()
                : OpenAsync(new BazaarSellItemSelectListPopupSceneArgs(BazaarSellItem.CreateMaterialItem(tapped.AccessoryMaterial.Key, tapped.AccessoryMaterial.Num)));
            thum.LongTapEvent = static tapped => OpenAsync(new AccessoryMaterialDetailSceneArgs(tapped.AccessoryMaterial.Key));
        }

        return listed;
    }
}
