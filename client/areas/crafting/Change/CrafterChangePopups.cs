using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

public sealed class CrafterChangeFirstPopUpSceneArgs() : PopupSceneArgsBase(SceneNames.CrafterChangeFirstPopUp);

public sealed class CrafterShopLinkSceneArgs() : PopupSceneArgsBase(SceneNames.CrafterShopLink);

/// <summary>Sends a beginner who has learnt enough to choose a crafter.</summary>
public sealed class CrafterChangeFirstPopUpScene : SolvanePopupSceneBase
{
    [Stored]
    public Button OK { get; set; } = null!;

    protected override void InitializeCore() =>
        BindClick(OK, static () => NavigationService.Current.NavigateAsync(new CrafterChangeSelectSceneArgs(), SceneStackOperation.Clear));
}

/// <summary>Sends a player who has no book for a change to the shop.</summary>
public sealed class CrafterShopLinkScene : SolvanePopupSceneBase
{
    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public TextElement Notice1 { get; set; } = null!;

    [Stored]
    public TextElement Notice2 { get; set; } = null!;

    [Stored]
    public TextElement ItemName { get; set; } = null!;

    [Stored]
    public TextElement ItemNum { get; set; } = null!;

    [Stored]
    public Button Cancel { get; set; } = null!;

    [Stored]
    public Button Submit { get; set; } = null!;

    protected override void InitializeCore()
    {
        var book = Term.Accessory.CrafterChangeItem.GetTerm();
        Title.Text = Term.Accessory.CrafterChangeItemNothingTitle.GetTermFormat(book);
        Notice1.Text = Term.Accessory.CrafterChangeItemNothingNotice1.GetTermFormat(book);
        Notice2.Text = Term.Accessory.CrafterChangeItemNothingNotice2.GetTermFormat(book);
        (ItemName.Text, ItemNum.Text) = (book + Term.Shared.HasNum.GetTerm(), "0".ToEnclosedInColorTag(SolvaneColor.UIFontColor.WarningForLight));
        BindClick(Submit, static () => NavigationService.Current.NavigateAsync(new ShopListSceneArgs(DefaultShopIds.GilShop), SceneStackOperation.None));
        RegisterAsDefaultCancelButton(Cancel);
    }
}
