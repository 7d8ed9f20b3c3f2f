using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

public sealed class BazaarTopPopUpSceneArgs(BazaarTop bazaarTop) : PopupSceneArgsBase(SceneNames.BazaarTopPopUp)
{
    public BazaarTop BazaarTop => bazaarTop;
}

/// <summary>Tells what was sold, and then what has come back.</summary>
public sealed class BazaarTopPopUpScene : BazaarPopupSceneBase<BazaarTopPopUpSceneArgs>
{
    [Stored]
    public BazaarListPresenter SoldList { get; set; } = null!;

    [Stored]
    public TextElement Proceeds { get; set; } = null!;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        SoldList.Initialize(SceneShared);
    }

    protected override void Fill(BazaarTopPopUpSceneArgs args)
    {
        var (top, context) = (args.BazaarTop, args.BazaarTop.BazaarContextInfo);
        var returned = Term.Bazaar.TopClosedText.With(Pieces(top.ClosedItemNum), $"{context.CloseTimeLimitHour}{Term.Shared.Hour.GetTerm()}".InRed());
        var closed = new BazaarStep(Term.Bazaar.TopClosedHeader.GetTerm(), $"{returned}\n{BazaarTexts.Listed(context.OnReleaseItemNum, context.MaxReleaseNum)}", Ok());
        if (top.SelledItemNum < 1)
        {
            Begin(closed);
            return;
        }

        var sold = $"{Term.Bazaar.TopSelledText1.With(Pieces(top.SelledItemNum))}\n{Term.Bazaar.TopSelledText2.With(context.SalesFee)}";
        Begin(new(Term.Bazaar.TopSelledHeader.GetTerm(), sold, Ok(top.ClosedItemNum < 1 ? null : () => TurnTo(closed))) { HasForm = true });
        SoldList.ShowRows(top.AllSoldItems.Select(static sale => BazaarRow.Of(sale) with
        {
            Time = $"{sale.SoldDateTime.Hour}:{sale.SoldDateTime.Minute:00}",
            Footnote = $"{Term.Bazaar.Buyer.GetTerm()}：{sale.BuyerName.ToPlainText()}",
        }));
        Proceeds.Text = top.ProceedsAmount.AsMoney();
        SolvaneAudioPlayer.SE.Play("SE_1101");

        static string Pieces(int count) => $"{count}{Term.Shared.UnitArticle.GetTerm()}".InRed();
    }
}
