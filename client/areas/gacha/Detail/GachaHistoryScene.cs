using Solvane.Quorin.Areas.Gacha.Presenters;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Scenes;

public sealed class GachaHistorySceneArgs() : SolvaneSceneArgsBase(SceneNames.GachaHistory);

/// <summary>What the player has drawn, the latest first.</summary>
public sealed class GachaHistoryScene : GachaSceneBase
{
    private const int PageSize = 20;

    private readonly ReactiveCollection<GachaHistoryResponse> histories = [];
    private readonly ReactiveProperty<int> page = new(1);
    private readonly ReactiveProperty<int> lastPage = new(1);

    [Stored]
    public PageNumberPresenter Pager { get; set; } = null!;

    [Stored]
    public GachaHistoryListPresenter List { get; set; } = null!;

    [Stored]
    public UIElement EmptyPanel { get; set; } = null!;

    [Stored]
    public Button Back { get; set; } = null!;

    public override bool AutoUnload => true;

    protected override object? DefaultArg => new GachaHistorySceneArgs();

    protected override void InitializeCore()
    {
        List.Initialize(histories, SceneShared);
        Pager.Initialize((page, lastPage), SceneShared);
        BindClick(Back, () => GlobalBack(GlobalBackType.TitleBar));

        // The reply for a page that the player has left again is dropped.
        page.Skip(1).Select(number => DataRefresh(number).OrNothing()).Switch().Subscribe().AddTo(LifetimeDisposables);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        page.Value = 1;
        return DataRefresh(1).SelectMany(_ => base.ArriveAsync(arrival));
    }

    private IObservable<Unit> DataRefresh(int number) => new SolvaneClient().Gacha.GetGachaHistoriesAsync(number).Do(reply =>
    {
        histories.ReplaceAll(reply.Histories);
        lastPage.Value = (int)Math.Max(1, (reply.Length + PageSize - 1) / PageSize);
        EmptyPanel.Show(reply.Length == 0);
    }).ToUnit();
}
