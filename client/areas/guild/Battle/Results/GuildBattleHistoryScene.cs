/*
 * Loads the guild's latest battles on arrival and lists them, or shows a message if there are
 * none. The reactive collection links the two halves: the fetch replaces its content, while the
 * list and the empty message follow it by themselves. Closing and global back leave the same way.
 */
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>The guild's last ten battles.</summary>
public sealed class GuildBattleHistoryScene : SolvaneSceneBase
{
    /// <summary>
    /// One instance for the scene's whole life. Replace its content and not the collection, or the
    /// subscriptions lose touch with it.
    /// </summary>
    private readonly ReactiveCollection<GuildBattleResultSummaryResponse> model = [];

    [Stored]
    public Button Close { get; set; } = null!;

    [Stored]
    public GuildBattleHistoryPanelCollectionPresenter CollectionPresenter { get; set; } = null!;

    [Stored]
    public ListEmptyPanelPresenter EmptyMessage { get; set; } = null!;

    [Stored]
    public UIElement ScrollView { get; set; } = null!;

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => LeaveAsync();

    protected override bool CanGlobalBackCore() => true;

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        new SolvaneClient(false).GuildBattle.GetLast10Async().LeadOut().Do(model.ReplaceAll).ToUnit();

    protected override void InitializeCore()
    {
        EmptyMessage.SetDescription(Term.GuildBattle.NothingGuildBattleHistory.GetTerm());
        // The current count is sent on subscription, so exactly one of the two views is shown even
        // before a first change.
        model.ObserveCountChanged(notifyCurrentCount: true).Subscribe(count =>
        {
            EmptyMessage.Show(count == 0);
            ScrollView.Show(count > 0);
        }).AddTo(LifetimeDisposables);
        CollectionPresenter.Initialize(model, SceneShared);
        BindClick(Close, LeaveAsync);
    }

    private static IObservable<Unit> LeaveAsync() => NavigationService.Current.NavigateBackWithUnloadSelfAsync(null);
}
