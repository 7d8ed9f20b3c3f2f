using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>A screen on which the player waits for a battle. It leads there by itself when the time has come, and away from there when the battle is over.</summary>
public abstract class ReadySceneBase : PreparationSceneBase
{
    [Stored]
    public GuildBattleReadyInfoPanelPresenter GuildBattleReadyInfoPanelPresenter { get; set; } = null!;

    protected GuildBattleReady Ready => field ??= new GuildBattleReady(this).AddTo(LifetimeDisposables);

    protected GuildBattleModel Model => Ready.GuildBattleModel;

    /// <summary>Also if there is none for some other reason.</summary>
    private bool IsOver => Model.Matching.Value?.MatchingStatus.IsMatched() != true;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        Observable.NextFrame()
            .SelectMany(_ => IsOver ? LeaveAsync() : Ready.CanEnter.Value ? Ready.TryStartGuildBattle(GuildBattleReady.Attempts) : Observable.Empty<Unit>())
            .Subscribe(static _ => { }, static error => Log.Exception(error))
            .AddTo(LifetimeDisposables);
    }

    protected override IObservable<Unit> FetchAsync() => Ready.LoadAsync();

    /// <summary>Whoever went back now would miss the battle.</summary>
    protected override bool CanGlobalBackCore() => base.CanGlobalBackCore() && !GuildBattleReady.IsStarting;

    protected override void InitializeCore()
    {
        GuildBattleReadyInfoPanelPresenter.Initialize(Ready, SceneShared);
        Model.Matching.Select(_ => IsOver).DistinctUntilChanged().Where(isOver => isOver && IsActive).SelectMany(static _ => LeaveAsync()).Subscribe().AddTo(LifetimeDisposables);
    }

    /// <summary>Lets the player choose only fields on which the guild fights.</summary>
    protected IDisposable OfferOpenFields(TabGroupPresenter tabs) => Model.Matching.Subscribe(match =>
    {
        Array.ForEach(GuildBattleConstants.AllFieldTypes, field => tabs.TabOf(field).Button.Interactable = match?.OpenFields.Contains(field) == true);
        if (!tabs.TabElementPresenter[tabs.SelectedTabIndex.Value].Button.Interactable)
        {
            tabs.SelectedTabIndex.Value = 0;
        }
    });

    private static IObservable<Unit> LeaveAsync() => Navigation.ShowMessagePopUpAsync("公會戰", "這場公會戰已經結束了。")
        .SelectMany(static _ => Navigation.NavigateAsync(new GuildBattleTopSceneArgs(), SceneStackOperation.Clear));
}
