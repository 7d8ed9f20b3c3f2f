/*
 * Lets members reserve places, one field at a time. The tabs write the chosen field into
 * shownField and the reserved list is built on that same property, so a change of tab reaches the
 * list without a direct call. Arrival refreshes the battle model before the guild model. Shortly
 * after the screen is ready, a pop-up appears if a battle is already matched.
 */
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Data.General;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>Members say where they want to stand in the guild's next battles.</summary>
public sealed class GuildBattlefieldReservationScene : PreparationSceneBase
{
    private const int FramesBeforeNotice = 5;

    /// <summary>
    /// Starts on Ace, as the tabs do in InitializeCore and OnReady. Change all three together, or
    /// the list and the selected tab can disagree.
    /// </summary>
    private readonly ReactiveProperty<GuildBattleFieldType> shownField = new(GuildBattleFieldType.Ace);
    [Stored]
    public GuildBattleEntryAndNotifyInfoPresenter EntryAndNotifyInfo { get; set; } = null!;

    [Stored]
    public GuildBattleFieldReservedListPresenter ReservedList { get; set; } = null!;

    /// <summary>A tab for each field.</summary>
    [Stored]
    public TabGroupPresenter FieldTabs { get; set; } = null!;

    private GuildBattleModel Model => field ??= new GuildBattleModel(this).AddTo(LifetimeDisposables);

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        FieldTabs.Choose(GuildBattleFieldType.Ace);
        // The panel type is read when the frames have passed, not when OnReady runs. Matching is
        // then read without a null check, so the Matched panel must imply a loaded record.
        Observable.TimerFrames(FramesBeforeNotice)
            .Where(_ => Model.CurrentPanelType.Value == GuildBattleModel.PanelType.Matched)
            .SelectMany(_ => TellOfRunningBattle(Model.Matching.Value!.MatchMaster.EntryId))
            .Subscribe()
            .AddTo(LifetimeDisposables);
    }

    protected override IObservable<Unit> FetchAsync() => Model.Refresh()
        .SelectMany(static _ => GuildModel.Instance().Initialize(withUnion: false));

    protected override void InitializeCore()
    {
        EntryAndNotifyInfo.Initialize(Model, SceneShared);
        ReservedList.Initialize(new(shownField), SceneShared);
        FieldTabs.InitializePages(GuildBattleFieldType.Ace, SceneShared);
        FieldTabs.Chosen<GuildBattleFieldType>().Subscribe(field => shownField.Value = field).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// The cache is keyed by text, so the number is formatted first: entry 3 is looked up as "3".
    /// </summary>
    private static IObservable<Unit> TellOfRunningBattle(int entryId) => Navigation.ShowMessagePopUpAsync(
        Term.GuildBattle.AlreadyBattleStartReservedNextTimeTitle.GetTerm(),
        Term.GuildBattle.AlreadyBattleStartReservedNextTimeBody.GetTermFormat("", GuildBattleEntryMasterCache.FromTimeStringbyEntryIdWithNoEntry[$"{entryId}"])).ToUnit();
}
