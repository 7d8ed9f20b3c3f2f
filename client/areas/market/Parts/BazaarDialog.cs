using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Features.Input;

namespace Solvane.Quorin.Areas.Bazaar.Presenters;

/// <summary>What one of the market's popups shows at a time.</summary>
public sealed record BazaarStep(string Title, string Message, BazaarAction? Submit)
{
    public BazaarGoods? Goods { get; init; }

    public string Warning { get; init; } = "";

    /// <summary>Whether what the scene adds to the popup is shown.</summary>
    public bool HasForm { get; init; }

    public BazaarAction? Other { get; init; }

    public BazaarAction? Cancel { get; init; }
}

/// <summary>The paper of the market's popups.</summary>
public sealed class BazaarDialog : ScriptComponent
{
    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public TextElement GoodsName { get; set; } = null!;

    [Stored]
    public TextElement Message { get; set; } = null!;

    [Stored]
    public TextElement Warning { get; set; } = null!;

    [Stored]
    public UIElement GoodsPanel { get; set; } = null!;

    [Stored]
    public UIElement Form { get; set; } = null!;

    [Stored]
    public AccessoryItemPicture Icon { get; set; } = null!;

    [Stored]
    public AccessoryCard Card { get; set; } = null!;

    [Stored]
    public Button Submit { get; set; } = null!;

    [Stored]
    public Button Other { get; set; } = null!;

    [Stored]
    public Button Cancel { get; set; } = null!;

    public void ShowStep(BazaarStep step)
    {
        (Title.Text, Message.Text, Warning.Text) = (step.Title, step.Message, step.Warning);
        Message.Show(step.Message.Length > 0);
        Warning.Show(step.Warning.Length > 0);
        Form.Show(step.HasForm);
        BazaarAction.ShowOn(Submit, step.Submit);
        BazaarAction.ShowOn(Other, step.Other);
        BazaarAction.ShowOn(Cancel, step.Cancel);

        // Enter says yes to nothing that costs.
        Submit.GetComponent<MainButton>()!.enabled = step.Cancel is null;

        // The back key goes through this button, even while it is hidden.
        Cancel.Interactable = true;
        Card.Show(step.Goods?.Detail is not null);
        GoodsPanel.Show(step.Goods is { Detail: null });
        if (step.Goods?.Detail is { } accessory)
        {
            Card.ShowAccessory(accessory);
        }
        else if (step.Goods is { } goods)
        {
            // Who buys reads how many it is; who sells sees it on the picture.
            var isOffer = goods is BazaarOnSaleItem;
            Icon.ShowItem(goods.Item, hasCount: !isOffer && !goods.IsAccessory && goods.Num > 0);
            GoodsName.Text = isOffer ? goods.NameWithNum : goods.ObjectName;
            GoodsName.Show(GoodsName.Text != step.Title);
        }
    }
}
