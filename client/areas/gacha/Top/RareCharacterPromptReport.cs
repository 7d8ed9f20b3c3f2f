using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Scripts.GachaTop;

/// <summary>Who has lately drawn a rare character on a tab, a few at a time.</summary>
public sealed class RareCharacterPromptReport : DisposableLogicBase, IGachaListTemplate
{
    public const int RowsCount = 5;

    private const double FirstPageSeconds = 1;
    private const double PageSeconds = 30;

    public RareCharacterPromptReport(GachaPlace tab, IReadOnlyReactiveProperty<bool> enabled)
    {
        Enabled = enabled;
        new SolvaneClient().Gacha.GetRareCharacterPromptReportsAsync(tab)
            .Do(reports => HasData.Value = reports.Length > 0)
            .SelectMany(CreateUpdateReports)
            .Subscribe(page => RareCharacterPromptReportList.ReplaceAll(page))
            .AddTo(LifetimeDisposables);
    }

    public GachaListTemplateType GachaListTemplateType => GachaListTemplateType.RareCharacterPromptReport;

    /// <summary>The page on show.</summary>
    public ReactiveCollection<RareCharacterPromptReportResponse> RareCharacterPromptReportList { get; } = [];

    /// <summary>True until the server has said otherwise.</summary>
    public ReactiveProperty<bool> HasData { get; } = new(true);

    /// <summary>Pages turn only while it is true.</summary>
    public IReadOnlyReactiveProperty<bool> Enabled { get; }

    public IObservable<RareCharacterPromptReportResponse[]> CreateUpdateReports(RareCharacterPromptReportResponse[] responses)
    {
        var pages = responses.Chunk(RowsCount).ToArray();
        return pages.Length == 0
            ? Observable.Return(responses)
            : Observable.EveryChange(() => Enabled.Value).Where(static isEnabled => isEnabled).Take(1)
                .SelectMany(static _ => Observable.Timer(FirstPageSeconds).Concat(Observable.Interval(PageSeconds)))
                .Where(_ => Enabled.Value)
                .Select((_, turn) => pages[turn % pages.Length]);
    }
}
