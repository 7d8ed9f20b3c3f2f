using Solvane.Quorin.Areas.Quest.Scripts.Ap;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Quest.Scenes;

public sealed class QuestApHealByItemPopupSceneArgs() : PopupSceneArgsBase(SceneNames.QuestApHealByItemPopup);

public sealed class QuestApHealByJewelPopupSceneArgs() : PopupSceneArgsBase(SceneNames.QuestApHealByJewelPopup);

public sealed class QuestApHealResultPopupSceneArgs() : PopupSceneArgsBase(SceneNames.QuestApHealResultPopup);

/// <summary>Offers stamina for a price. Answers with a <see cref="HealApByType"/>, or with nothing.</summary>
public abstract class QuestApHealPopupSceneBase<TArgs>(HealApByType heal, HealApByType shop) : ArgumentPopupSceneBase<TArgs>
    where TArgs : PopupSceneArgsBase
{
    [Stored]
    public TextElement BodyText { get; set; } = null!;

    [Stored]
    public TextElement UseNumText { get; set; } = null!;

    [Stored]
    public TextElement HasNumText { get; set; } = null!;

    [Stored]
    public TextElement ApText { get; set; } = null!;

    [Stored]
    public Button HealButton { get; set; } = null!;

    [Stored]
    public Button ShopButton { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    /// <summary>As the terms want it: without the sign.</summary>
    protected static string Warning { get; } = SolvaneColor.UIFontColor.Warning.ConvertColorCode()[1..];

    protected override void InitializeCore()
    {
        BindClick(HealButton, () => CloseAsync(heal));
        BindClick(ShopButton, () => CloseAsync(shop));
        RegisterAsDefaultCancelButton(CancelButton, static () => CloseAsync());
    }

    protected void Offer(int price, long held, Term.Quest heldText)
    {
        HealButton.Show(held >= price);
        ShopButton.Show(held < price);
        UseNumText.Text = Term.Quest.ApUseNumText.GetTermFormat(price);
        HasNumText.Text = heldText.GetTermFormat(held < price ? Warning : SolvaneColor.UIFontColor.Dark.ConvertColorCode()[1..], $"{held}");
        ApText.Text = Term.Quest.ApChanegNumText.GetTermFormat(QuestApPopup.Ap, QuestApPopup.GetPredictionHealAp(), QuestApPopup.MaxAp, Warning);
    }
}

public sealed class QuestApHealByItemPopupScene() : QuestApHealPopupSceneBase<QuestApHealByItemPopupSceneArgs>(HealApByType.Item, HealApByType.GilShop)
{
    [Stored]
    public ImageElement ItemImage { get; set; } = null!;

    [Stored]
    public Button JewelButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        QuestApPopup.GetApHealItemMaster().Icon.LoadSpriteAsync().SubscribeToImage(ItemImage).AddTo(LifetimeDisposables);
        BindClick(JewelButton, static () => CloseAsync(HealApByType.Jewel));
    }

    protected override void Fill(QuestApHealByItemPopupSceneArgs args)
    {
        var held = QuestApPopup.GetApHealItemHasNum();
        Offer(1, held, Term.Quest.ApHasNumText);
        JewelButton.Show(held < 1);
        BodyText.Text = (held < 1 ? Term.Quest.ApNoItemText : Term.Quest.ApByItemAskText).GetTermFormat(Warning, QuestApPopup.GetApHealItemMaster().Name);
    }
}

public sealed class QuestApHealByJewelPopupScene() : QuestApHealPopupSceneBase<QuestApHealByJewelPopupSceneArgs>(HealApByType.Jewel, HealApByType.JewelShop)
{
    protected override void Fill(QuestApHealByJewelPopupSceneArgs args)
    {
        var held = QuestApPopup.GetJewelHasNum();
        Offer(QuestApPopup.JewelPrice, held, Term.Quest.ApHasJewelText);
        BodyText.Text = (held < QuestApPopup.JewelPrice ? Term.Quest.ApNoJewelText : Term.Quest.ApByJewelAskText).GetTermFormat(Warning, QuestApPopup.JewelPrice);
    }
}

/// <summary>The stamina that the player has after a heal.</summary>
public sealed class QuestApHealResultPopupScene : ArgumentPopupSceneBase<QuestApHealResultPopupSceneArgs>
{
    [Stored]
    public TextElement ApText { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    protected override void InitializeCore() => RegisterAsDefaultCancelButton(OkButton);

    protected override void Fill(QuestApHealResultPopupSceneArgs args) =>
        ApText.Text = Term.Quest.ApText.GetTermFormat(QuestApPopup.Ap, QuestApPopup.MaxAp, SolvaneColor.UIFontColor.Warning.ConvertColorCode()[1..]);
}
