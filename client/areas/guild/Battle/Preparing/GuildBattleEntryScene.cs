using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Data.General;
using Solvane.Quorin.Data.GuildBattle;
using Talmet.Core;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>The times of the day, of which the guild's officers choose some to fight at. It answers whether anything was saved.</summary>
public sealed class GuildBattleEntryScene : ArgumentPopupSceneBase<GuildBattleEntrySceneArgs>
{
    private readonly ReactiveProperty<int[]> entries = new([]);

    [Stored]
    public TextElement EntryNum { get; set; } = null!;

    [Stored]
    public GuildBattleEntryButtonPresenter EntryButtonPrefab { get; set; } = null!;

    /// <summary>One for each quarter of the day, from midnight on.</summary>
    [Stored]
    public PanelBase[] BasePanel { get; set; } = [];

    [Stored]
    public ScrollViewer ScrollViewer { get; set; } = null!;

    [Stored]
    public Button OK { get; set; } = null!;

    [Stored]
    public Button Cancel { get; set; } = null!;

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        // The list has its size then.
        Observable.TimerFrames(2).Subscribe(_ => ShowNextTime()).AddTo(LifetimeDisposables);

        return base.Enter(options);
    }

    protected override void InitializeCore()
    {
        foreach (var (quarter, panel) in BasePanel.Index())
        {
            panel.Refill(EntryButtonPrefab, GuildBattleEntryMasterCache.All.Where(time => QuarterOf(time.FromTime) == quarter), (button, master) =>
            {
                button.Initialize(new(entries, master), SceneShared);
                button.Entry.Subscribe(Toggle).AddTo(button);
            });
        }

        RegisterAsDefaultCancelButton(Cancel, static () => CloseAsync(false));
        BindClick(OK, Save);
        entries.Select(static chosen => $"{chosen.Length}/{GuildBattleParameterMasterCache.EntryNumByDay}").SubscribeToText(EntryNum).AddTo(LifetimeDisposables);
    }

    protected override void Fill(GuildBattleEntrySceneArgs args) => entries.Value = args.Entries;

    /// <summary>A day has more times than fit: the list opens at the quarter of the first that is chosen, or else of the next to come.</summary>
    private void ShowNextTime()
    {
        var (now, scroll) = (SystemClock.Now.TimeOfDay, ScrollViewer.ContentHost.ScrollRect);
        var next = GuildBattleEntryMasterCache.All.FirstOrDefault(time => entries.Value.Length > 0 ? entries.Value.Contains(time.EntryId) : time.FromTime >= now);
        var (quarter, height) = (QuarterOf(next?.FromTime ?? now), scroll.Content!.Rect.Height);
        scroll.VerticalNormalizedPosition = 1 - Math.Clamp(height * quarter / BasePanel.Length / Math.Max(1, height - scroll.RectTransform.Rect.Height), 0, 1);
    }

    private int QuarterOf(TimeSpan time) => (int)(time.TotalDays * BasePanel.Length);

    private void Toggle(int entry) => entries.Value = entries.Value.Contains(entry) ? [.. entries.Value.Where(other => other != entry)] : [.. entries.Value, entry];

    private IObservable<Unit> Save()
    {
        int[] chosen = [.. GuildBattleEntryMasterCache.All.Select(static time => time.EntryId).Where(entries.Value.Contains)];
        var question = chosen.Length == 0
            ? Term.GuildBattle.AllEntryRemoveConfirmMesasge.GetTerm()
            : Term.GuildBattle.EntryConfirmMessage.GetTermFormat(string.Join(Environment.NewLine, chosen.Select(GuildBattleEntryButtonPresenter.TimeOf)));
        return GuildBattleRankingEventModel.NavigateEventEntryCancelPopup(chosen)
            .Where(static goesOn => goesOn)
            .SelectMany(_ => NavigationService.Current.ShowOkCancelPopUpAsync(Term.GuildBattle.Entry.GetTerm(), question))
            .Where(static isOk => isOk)
            .SelectMany(_ => new SolvaneClient(false).Guild.UpdateBattleEntriesAsync(chosen).Select(static _ => true).TellRefusal().DefaultIfEmpty(false))
            .SelectMany(isSaved => (isSaved ? GuildModel.Instance().Initialize(withUnion: false) : Observable.ReturnUnit()).SelectMany(_ => CloseAsync(isSaved)));
    }
}
