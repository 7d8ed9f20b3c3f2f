using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.User;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Menu.Presenters;

/// <summary>A gift of a box.</summary>
public sealed class GiftBoxItemArgument(GiftResponse gift, GiftBox giftBox)
{
    public GiftResponse Gift => gift;

    public GiftBox GiftBox => giftBox;
}

/// <summary>The gifts of a page, below each other.</summary>
public sealed class GiftBoxItemListPresenter : RecycledRowListPresenter<GiftBoxItemArgument, GiftBoxItemPresenter>;

/// <summary>A gift: what is in it, who sent it and when.</summary>
public sealed class GiftBoxItemPresenter : RecycledRowPresenter<GiftBoxItemArgument>
{
    private readonly ReactiveProperty<ISolvaneObject?> itemObject = new();

    [Stored]
    public SolvaneObjectIconPresenter SolvaneObjectIconPresenter { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger SolvaneObjectIconButton { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement DateText { get; set; } = null!;

    [Stored]
    public TextElement DescText { get; set; } = null!;

    [Stored]
    public Button RecieveButton { get; set; } = null!;

    public override void ReplaceModel(GiftBoxItemArgument model)
    {
        base.ReplaceModel(model);
        var (gift, giftBox) = (model.Gift, model.GiftBox);
        var item = SolvaneObjectBase.Create(gift.Object);
        itemObject.Value = item;
        (NameText.Text, DateText.Text) = (item.NameWithNumText, GetRecieveDateText(gift));
        DescText.Text = string.IsNullOrEmpty(gift.Message) ? gift.Object.Description : gift.Message;
        RecieveButton.Show(giftBox.ViewType.Value == GiftBoxViewType.Normal);
        Bind(RecieveButton, () => giftBox.ShowOpened(giftBox.OpenGift(gift)));
        BindHold(SolvaneObjectIconButton, () => item.NavigateToPopupInfo(false));
    }

    /// <summary>How long ago the gift came, or was opened.</summary>
    public string GetRecieveDateText(GiftResponse gift)
    {
        var span = SystemClock.Now - (gift.OpenDate ?? gift.RecieveDate);
        return span.TotalDays >= 1 ? Term.Other.RecieveTimeDate.GetTermFormat((int)span.TotalDays)
            : span.TotalHours >= 1 ? Term.Other.RecieveTimeHours.GetTermFormat((int)span.TotalHours)
            : Term.Other.RecieveTimeMinute.GetTermFormat((int)span.TotalMinutes);
    }

    protected override void InitializeParts(GiftBoxItemArgument first) => SolvaneObjectIconPresenter.Initialize(itemObject, SceneShared);
}
