using Solvane.Quorin.Areas.Quest.Scripts.EventCalendar;
using Solvane.Quorin.Features.UI.Controls;

namespace Solvane.Quorin.Areas.Quest.Presenters.EventCalendar;

public sealed class EventCalendarPagingPresenter : PagingPresenterBase<EventCalendarOfDay, EventCalendarModel>
{
    private EventCalendarModel model = null!;

    protected override int CountOfItemsInPage => model.CountOfItemsInPage.Value;

    public override void Initialize(EventCalendarModel argument, SceneSharedParameters sceneShared) => base.Initialize(model = argument, sceneShared);
}

public sealed class EventCalendarListPresenter : RowListPresenter<EventCalendarOfDay, EventCalendarOfDayPresenter>;

public sealed class EventCalendarOfDayPresenter : SolvanePresenterBase<EventCalendarOfDay>
{
    [Stored]
    public TextElement DateText { get; set; } = null!;

    [Stored]
    public EventCalendarElementsPresenter Events { get; set; } = null!;

    public override void Initialize(EventCalendarOfDay argument, SceneSharedParameters sceneShared)
    {
        DateText.Text = argument.DateText;
        Events.Initialize(argument.Events, sceneShared);
    }
}

public sealed class EventCalendarElementsPresenter : RowListPresenter<EventCalendarElement, EventCalendarElementPresenter>;

public sealed class EventCalendarElementPresenter : SolvanePresenterBase<EventCalendarElement>
{
    public static readonly Color EnableFontColor = new(68 / 255f, 237 / 255f, 34 / 255f, 1);
    public static readonly Color DisableFontColor = new(0.8f, 0.8f, 0.8f, 1);

    [Stored]
    public UIElement LightFrame { get; set; } = null!;

    [Stored]
    public TextElement DateTimeText { get; set; } = null!;

    [Stored]
    public ImageElement TagImage { get; set; } = null!;

    [Stored]
    public TextElement EventNameText { get; set; } = null!;

    [Stored]
    public ImageElement IconImage { get; set; } = null!;

    [Stored]
    public TextElement RecommendedPowerText { get; set; } = null!;

    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public Button DetailButton { get; set; } = null!;

    [Stored]
    public UIElement ReservationCheck { get; set; } = null!;

    [Stored]
    public Graphic ReservationText { get; set; } = null!;

    public override void Initialize(EventCalendarElement argument, SceneSharedParameters sceneShared)
    {
        (DateTimeText.Text, EventNameText.Text, RecommendedPowerText.Text) = (argument.DateText, argument.EventName, argument.RecommendedPowerText);
        argument.TagImage.SubscribeToImage(TagImage, invalidateMeasureOnChange: true).AddTo(LifetimeDisposables);
        argument.IconImage.SubscribeToImage(IconImage, invalidateMeasureOnChange: true).AddTo(LifetimeDisposables);
        argument.IsReserved.Subscribe(isReserved =>
        {
            LightFrame.ShowInPlace(isReserved);
            ReservationCheck.ShowInPlace(isReserved);
            ReservationText.Color = isReserved ? EnableFontColor : DisableFontColor;
        }).AddTo(LifetimeDisposables);
        Button.ShowInPlace(argument.CanReserve);
        Button.SubscribeClick(sceneShared.CanUserInput, argument.ReserveOrCancelAsync).AddTo(LifetimeDisposables);
        DetailButton.Show(argument.IsShowDetailButton);
        DetailButton.SubscribeClick(sceneShared.CanUserInput, argument.ShowDetailAsync).AddTo(LifetimeDisposables);
    }
}
