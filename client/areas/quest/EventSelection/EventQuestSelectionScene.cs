/*
 * Shows the banners of one of two tabs, events or ticket quests, and lets EventQuestSelection hold
 * the state. ArriveAsync makes the model load, and the model's reactive properties then show or
 * hide the parts of the scene. A tab tap runs the other way: it is written to the arguments, and
 * the model changes its list. IsTicketQuest links the two directions, so the tab and the model
 * follow each other without going round in a loop.
 */
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Quest.Presenters.EventSelection;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.EventSelection;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>The banners of the events that are on, and of the quests that the player has tickets for.</summary>
public sealed class EventQuestSelectionScene : QuestSceneBase<EventQuestSelectionSceneArgs>
{
    /// <summary>
    /// Have to match the order of the tabs, as the index is turned into IsTicketQuest and back.
    /// </summary>
    private const int EventTab = 0;
    private const int TicketTab = 1;

    private readonly EventQuestSelection model = new();

    [Stored]
    public TabGroupPresenter Tabs { get; set; } = null!;

    [Stored]
    public EventQuestBannersPresenter Banners { get; set; } = null!;

    [Stored]
    public Button DailyQuestSelectioRequiredButton { get; set; } = null!;

    [Stored]
    public Button EventCalendarButton { get; set; } = null!;

    [Stored]
    public ScrollViewer ListParentPanel { get; set; } = null!;

    [Stored]
    public UIElement NotReleasedMultiPlayNotification { get; set; } = null!;

    [Stored]
    public UIElement ConsumeTicketNotify { get; set; } = null!;

    [Stored]
    public ListEmptyPanelPresenter EmptyInfoPanel { get; set; } = null!;

    public override bool IsMiniHeader => true;

    public override bool UseDefaultTransitionAnimation => false;

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) =>
        CanGlobalBackCore() ? Navigation.NavigateAsync(new HomeSceneArgs(), SceneStackOperation.Clear) : Observable.ReturnUnit();

    /// <summary>
    /// A new arrival takes the tab from the arguments and registers the user's tickets before
    /// loading. Coming back keeps the model's tab and only refreshes the banners, and any other
    /// arrival loads nothing.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival switch
    {
        Arrival.Anew => model.ResetAsync(Args),
        Arrival.Back => model.RefreshBannersAsync(withFetch: false),
        _ => Observable.ReturnUnit(),
    };

    protected override void InitializeCore()
    {
        Banners.Initialize(model.Banners, SceneShared);
        Tabs.Initialize(model.IsTicketQuest.Value ? TicketTab : EventTab, SceneShared);
        // The comparison with the model stops the loop with ShowTab. A tap on tab 1 gives true
        // while the model holds false, so it passes; ChangeListAsync then sets true, ShowTab
        // selects tab 1, and that equals the model and ends there. The arguments are updated as
        // well, so a later ResetAsync with them opens the same tab. Switch drops a list still
        // being fetched when the player changes tabs again.
        Tabs.SelectedTabIndex.Select(static tab => tab == TicketTab).Where(isTicket => isTicket != model.IsTicketQuest.Value)
            .Do(isTicket => Args.IsTicket = isTicket)
            .Select(model.ChangeListAsync).Switch().Subscribe().AddTo(LifetimeDisposables);
        model.IsTicketQuest.Subscribe(ShowTab).AddTo(LifetimeDisposables);
        model.IsReleasedMultiPlay.SubscribeToShow(ListParentPanel).AddTo(LifetimeDisposables);
        // ChangeListAsync doesn't check the release itself, so the ticket tab is kept from being
        // tapped until then.
        model.IsReleasedMultiPlay.Subscribe(isReleased => Tabs.TabElementPresenter[TicketTab].Button.Interactable = isReleased).AddTo(LifetimeDisposables);
        model.IsReleasedMultiPlay.Not().SubscribeToShow(NotReleasedMultiPlayNotification).AddTo(LifetimeDisposables);
        // Never shown together with the daily button: the model sets IsEmpty only when no daily
        // choice is required.
        model.IsEmpty.SubscribeToShow(EmptyInfoPanel).AddTo(LifetimeDisposables);
        model.IsRequiredDailyQuestSelection.SubscribeToShow(DailyQuestSelectioRequiredButton).AddTo(LifetimeDisposables);
        BindClick(DailyQuestSelectioRequiredButton, ChooseDailyEvent);
        BindClick(EventCalendarButton, static () => Navigation.NavigateAsync(new EventCalendarSceneArgs()));
        // Forces the fetch, because a list asked for shortly before the day changed would
        // otherwise still count as recent.
        this.WhenDayBegins(CanUserInput, () => model.RefreshBannersAsync(withFetch: true)).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// The popup answers with the tapped banner, whose Master has been looked up again after the
    /// choice. The time frame is built from that Master, since the banner keeps the one it first
    /// created. Any other answer, such as null when nothing was chosen, leaves the player here.
    /// </summary>
    private static IObservable<Unit> ChooseDailyEvent() => Navigation.PopupAsync<object?>(new DailyEventQuestSelectionPopupSceneArgs()).SelectMany(static answer =>
        answer is DailyEventQuestBanner { Master: var chosen, Banner: var banner }
            ? Navigation.NavigateAsync(new EventQuestDifficultySelectionSceneArgs(chosen, banner, QuestSprites.Lazily(chosen.EventTimeFrame), isTicketQuest: false))
            : Observable.ReturnUnit());

    private void ShowTab(bool isTicket)
    {
        Tabs.SetTabIndex(isTicket ? TicketTab : EventTab, isForceNotify: false);
        ConsumeTicketNotify.Show(isTicket);
        // Set on each change of tab, whether or not the panel is visible, so the text fits if
        // IsEmpty turns true later.
        EmptyInfoPanel.SetDescription((isTicket ? Term.Quest.EmptyTicketList : Term.Quest.NoAvailableQuests).GetTerm());
        ListParentPanel.ResetScrollPosition(forceUpdate: true);
    }
}
