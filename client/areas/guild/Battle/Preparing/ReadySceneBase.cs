using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.UI.EngineUI;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>A screen on which the player waits for a battle. It leads there by itself when the time has come.</summary>
public abstract class ReadySceneBase : PreparationSceneBase
{
    [Stored]
    public GuildBattleReadyInfoPanelPresenter GuildBattleReadyInfoPanelPresenter { get; set; } = null!;

    protected GuildBattleReady Ready => field ??= new GuildBattleReady(this).AddTo(LifetimeDisposables);

    protected GuildBattleModel Model => Ready.GuildBattleModel;

    public override void OnReady(bool stayVisible, NavigationOptions options)
    {
        base.OnReady(stayVisible, options);
        if (!stayVisible)
        {
            Observable.NextFrame()
                .Where(_ => Ready.CanEnter.Value)
                .SelectMany(_ => Ready.TryStartGuildBattle(GuildBattleReady.Attempts))
                .Subscribe(static _ => { }, static error => Log.Exception(error))
                .AddTo(LifetimeDisposables);
        }
    }

    protected override IObservable<Unit> FetchAsync() => Ready.LoadAsync();

    protected override void InitializeCore() => GuildBattleReadyInfoPanelPresenter.Initialize(Ready, SceneShared);

    /// <summary>Lets the player choose only fields on which the guild fights.</summary>
    /// <param name="tabs">The last four are those of the fields.</param>
    protected IDisposable OfferOpenFields(TabGroupPresenter tabs) => Model.Matching.Subscribe(match =>
    {
        var (open, others) = (match?.OpenFields ?? [], tabs.TabElementPresenter.Length - GuildBattleConstants.AllFieldTypes.Length);
        foreach (var (index, tab) in tabs.TabElementPresenter.Index())
        {
            tab.Button.Interactable = index < others || open.Contains(GuildBattleConstants.AllFieldTypes[index - others]);
            tab.GetOrAddComponent<CanvasGroup>().Alpha = tab.Button.Interactable ? 1 : ClosedAlpha;
        }

        if (!tabs.TabElementPresenter[tabs.SelectedTabIndex.Value].Button.Interactable)
        {
            tabs.SelectedTabIndex.Value = 0;
        }
    });

    private const float ClosedAlpha = 0.4f;
}
