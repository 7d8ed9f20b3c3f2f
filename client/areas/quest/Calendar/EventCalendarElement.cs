using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Features.UI.Notification;
using Solvane.Share.Responses.Quest;
using Talmet.Core;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.Quest.Scripts.EventCalendar;

/// <summary>One time that an event is on. The player can ask to be reminded of it.</summary>
public sealed class EventCalendarElement(EventCalendarResponse response)
{
    public LazyObservable<Sprite?> TagImage { get; } = QuestSprites.Lazily(response.TagImage);

    public LazyObservable<Sprite?> IconImage { get; } = QuestSprites.Lazily(response.IconImage);

    public ReactiveProperty<bool> IsReserved { get; } = new(response.IsReserved);

    public string EventName => response.EventName;

    public string RecommendedPowerText => response.RecommendedPowerText;

    /// <summary>Nobody can be reminded of what has begun.</summary>
    public bool CanReserve => response.From > SystemClock.Now;

    public bool IsShowDetailButton => response is { ArticleType: not null, ArticleId: not null };

    /// <summary>When it begins, and when it ends if that is on the same day.</summary>
    public string DateText => EventCalendarModel.Tint(
        response.From, response.From.To月日時分(withWeekday: true) + (response.From.Date == response.To.Date ? $"～{response.To.To時分()}" : ""));

    public IObservable<Unit> ShowDetailAsync() => response is { ArticleType: EventCalendarArticleType.Article, ArticleId: { } article }
        ? NavigationService.Current.ShowPopupAsync(new HelpPopupSceneArgs(article, isContactUs: false))
        : Observable.ReturnUnit();

    public IObservable<Unit> ReserveOrCancelAsync()
    {
        var quests = new SolvaneClient().Quest;
        return (IsReserved.Value ? quests.CancelEventCalendarAsync(response.EventId, response.From) : quests.ReserveEventCalendarAsync(response.EventId, response.From)).Do(code =>
        {
            if (code is EventQuestReservationResultCode.ReserveSucceeded or EventQuestReservationResultCode.CancelSucceeded)
            {
                IsReserved.Value = code == EventQuestReservationResultCode.ReserveSucceeded;
                GeneralNotification.Instance.PushQuestLocalNotifications(fourcePush: true);
            }
        }).ToUnit();
    }
}
