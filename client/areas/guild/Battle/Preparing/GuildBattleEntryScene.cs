using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Data.General;
using Solvane.Quorin.Data.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>The times of the day, of which the guild's officers choose some to fight at. It answers whether anything was saved.</summary>
public sealed class GuildBattleEntryScene : ArgumentPopupSceneBase<GuildBattleEntrySceneArgs>
{
    private readonly ReactiveProperty<int[]> entries = new([]);

    [Stored]
    public TextElement EntryNum { get; set; } = null!;

    [Stored]
    public GuildBattleEntryButtonPresenter EntryButtonPrefab { get; set; } = null!;

    [Stored]
    public PanelBase BasePanel { get; set; } = null!;

    [Stored]
    public Button OK { get; set; } = null!;

    [Stored]
    public Button Cancel { get; set; } = null!;

    protected override void InitializeCore()
    {
        BasePanel.Refill(EntryButtonPrefab, GuildBattleEntryMasterCache.All, (button, master) =>
        {
            button.Initialize(new(entries, master), SceneShared);
            button.Entry.Subscribe(Toggle).AddTo(button);
        });

        RegisterAsDefaultCancelButton(Cancel, static () => CloseAsync(false));
        BindClick(OK, Save);
        entries.Select(static chosen => $"{chosen.Length}/{GuildBattleParameterMasterCache.EntryNumByDay}").SubscribeToText(EntryNum).AddTo(LifetimeDisposables);
    }

    protected override void Fill(GuildBattleEntrySceneArgs args) => entries.Value = args.Entries;

    private void Toggle(int entry) => entries.Value = entries.Value.Contains(entry) ? [.. entries.Value.Where(other => other != entry)] : [.. entries.Value, entry];

    private IObservable<Unit> Save()
    {
        var chosen = entries.Value;
        var question = chosen.Length == 0
            ? Term.GuildBattle.AllEntryRemoveConfirmMesasge.GetTerm()
            : Term.GuildBattle.EntryConfirmMessage.GetTermFormat(string.Join(Environment.NewLine, chosen.Order().Select(GuildBattleEntryButtonPresenter.TimeOf)));
        return GuildBattleRankingEventModel.NavigateEventEntryCancelPopup(chosen)
            .Where(static goesOn => goesOn)
            .SelectMany(_ => NavigationService.Current.ShowOkCancelPopUpAsync(Term.GuildBattle.Entry.GetTerm(), question))
            .Where(static isOk => isOk)
            .SelectMany(_ => new SolvaneClient(false).Guild.UpdateBattleEntriesAsync(chosen).Select(static _ => true).TellRefusal().DefaultIfEmpty(false))
            .SelectMany(isSaved => (isSaved ? GuildModel.Instance().Initialize(withUnion: false) : Observable.ReturnUnit()).SelectMany(_ => CloseAsync(isSaved)));
    }
}
