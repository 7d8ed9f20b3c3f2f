using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Quest.Presenters.EventCalendar;
using Solvane.Quorin.Areas.Quest.Scripts.EventCalendar;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>Which events are on in the coming days.</summary>
public sealed class EventCalendarScene : QuestSceneBase<EventCalendarSceneArgs>
{
    private readonly EventCalendarModel model = new();

    [Stored]
    public EventCalendarPagingPresenter Paging { get; set; } = null!;

    [Stored]
    public EventCalendarListPresenter EventCalendarList { get; set; } = null!;

    public override bool IsMiniHeader => true;

    protected override SceneArgsBase WayOut => new HomeSceneArgs();

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival == Arrival.Anew ? model.ResetAsync(Args) : Observable.ReturnUnit();

    protected override void InitializeCore()
    {
        Paging.Initialize(model, SceneShared);
        EventCalendarList.Initialize(model.ItemsOnCurrentPage, SceneShared);
        this.WhenDayBegins(CanUserInput, () => model.ResetAsync(Args)).AddTo(LifetimeDisposables);
    }
}
