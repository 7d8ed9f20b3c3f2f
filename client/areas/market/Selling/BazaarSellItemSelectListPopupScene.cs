using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

/// <param name="bazaarSellItem">All that the player has of it.</param>
public sealed class BazaarSellItemSelectListPopupSceneArgs(BazaarSellItem bazaarSellItem) : PopupSceneArgsBase(SceneNames.BazaarSellItemSelectListPopup)
{
    public BazaarSellItem BazaarSellItem => bazaarSellItem;
}

/// <summary>Asks how many of a material or a ticket go on sale.</summary>
public sealed class BazaarSellItemSelectListPopupScene : BazaarPopupSceneBase<BazaarSellItemSelectListPopupSceneArgs>
{
    [Stored]
    public InputVariableDigitNumPresetnter InputVariableDigitNumPresetnter { get; set; } = null!;

    [Stored]
    public TextElement HasNum { get; set; } = null!;

    private BazaarSellItem Held => Args.BazaarSellItem;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        InputVariableDigitNumPresetnter.Initialize(null!, SceneShared);
        InputVariableDigitNumPresetnter.CurrentNum.Skip(1).Subscribe(SetHasNumText).AddTo(LifetimeDisposables);
    }

    protected override void Fill(BazaarSellItemSelectListPopupSceneArgs args)
    {
        var title = Term.Bazaar.TopSell.GetTerm();
        InputVariableDigitNumPresetnter.Setting.Value = new(0, Math.Min(Held.Num, BazaarConstants.MaxMultipleListingNum), 1, "", Held.Unit, minDigit: 2);
        SetHasNumText(1);
        Begin(new(title, Term.Bazaar.SetSellNumNotice.GetTerm(), Ok(() => TurnTo(BeforePricing(Lot(InputVariableDigitNumPresetnter.CurrentNum.Value), title))))
        {
            Goods = Lot(0),
            HasForm = true,
            Cancel = Close,
        });
    }

    private BazaarSellItem Lot(int num) => new(Held.ObjectCategory, Held.ObjectId, num);

    private void SetHasNumText(int selectNum) => HasNum.Text = $"{Held.Num}{Term.Shared.RightArrow.GetTerm()}{Held.Num - selectNum}";
}
