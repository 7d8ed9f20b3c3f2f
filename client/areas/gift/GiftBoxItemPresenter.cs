using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI.Controls;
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
public sealed class GiftBoxItemListPresenter : VirtualizedCollectionPresenterBase<GiftBoxItemArgument, SceneSharedParameters>
{
    [Stored]
    public GiftBoxItemPresenter Template { get; set; } = null!;

    protected override SceneObject SelectTemplate(GiftBoxItemArgument item) => Template.SceneObject;

    protected override void OnAfterItemAdd(SceneObject presenter, GiftBoxItemArgument model, int index) =>
        presenter.GetComponent<GiftBoxItemPresenter>()!.Initialize(model, SceneShared);

    protected override void OnAfterReplaceItem(SceneObject presenter, GiftBoxItemArgument? oldModel, GiftBoxItemArgument newModel, int index) =>
        presenter.GetComponent<GiftBoxItemPresenter>()!.UpdateItem(newModel);
}

/// <summary>A gift: what is in it, who sent it and when.</summary>
public sealed class GiftBoxItemPresenter : SolvanePresenterBase<GiftBoxItemArgument>
{
    private readonly ReactiveProperty<ISolvaneObject?> itemObject = new();
    private GiftResponse gift = null!;
    private GiftBox? giftBox;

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

    public override void Initialize(GiftBoxItemArgument presenterArgument, SceneSharedParameters sceneSharedParamter)
    {
        if (giftBox is null)
        {
            giftBox = presenterArgument.GiftBox;
            SolvaneObjectIconPresenter.Initialize(itemObject, sceneSharedParamter);
            RecieveButton.SubscribeClick(sceneSharedParamter.CanUserInput, () => giftBox.ShowOpened(giftBox.OpenGift(gift))).AddTo(LifetimeDisposables);
            SolvaneObjectIconButton.SubscribeLongPointerDown(
                sceneSharedParamter.CanUserInput, () => itemObject.Value!.NavigateToPopupInfo(false)).AddTo(LifetimeDisposables);
        }

        UpdateItem(presenterArgument);
    }

    public void UpdateItem(GiftBoxItemArgument argument)
    {
        gift = argument.Gift;
        var item = SolvaneObjectBase.Create(gift.Object);
        itemObject.Value = item;
        (NameText.Text, DateText.Text) = (item.NameWithNumText, GetRecieveDateText(gift));
        DescText.Text = string.IsNullOrEmpty(gift.Message) ? gift.Object.Description : gift.Message;
        RecieveButton.Show(argument.GiftBox.ViewType.Value == GiftBoxViewType.Normal);
    }

    /// <summary>How long ago the gift came, or was opened.</summary>
    public string GetRecieveDateText(GiftResponse gift)
    {
        var span = SystemClock.Now - (gift.OpenDate ?? gift.RecieveDate);
        return span.TotalDays >= 1 ? Term.Other.RecieveTimeDate.GetTermFormat((int)span.TotalDays)
            : span.TotalHours >= 1 ? Term.Other.RecieveTimeHours.GetTermFormat((int)span.TotalHours)
            : span.TotalMinutes >= 1 ? Term.Other.RecieveTimeMinute.GetTermFormat((int)span.TotalMinutes)
            : "剛剛";
    }
}
