using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Tutorial.Presenters;

namespace Solvane.Quorin.Areas.Tutorial.Scenes;

/// <summary>Says once more, page by page, what a lesson was about. It can be closed only on its last page.</summary>
public sealed class TutorialSummaryPopupScene : ArgumentPopupSceneBase<TutorialSummaryPopupSceneArgs>
{
    /// <summary>Nobody turns a page before they have seen it.</summary>
    private const float PageSeconds = 0.5f;

    private readonly ReactiveProperty<int> maxPageNum = new();
    private List<TutorialSummaryPage> pages = [];

    [Stored]
    public TextElement TitleText { get; set; } = null!;

    [Stored]
    public TutorialSummaryImageListPresenter SummaryImageListPresenter { get; set; } = null!;

    [Stored]
    public PagingCounterPresenter PagingCounterPresenter { get; set; } = null!;

    [Stored]
    public TextElement PagingText { get; set; } = null!;

    [Stored]
    public Button NextButton { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    protected override object? DefaultArg => new TutorialSummaryPopupSceneArgs(TutorialSummaryPopupType.QuestJoiningTutorial);

    private bool IsOnLastPage => SummaryImageListPresenter.CurrentIndex.Value == pages.Count - 1;

    protected override bool CanGlobalBackCore() => IsOnLastPage;

    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        pages = TutorialSummaryPage.Of(Args.Type);
        return Observable.WhenAll(pages.Select(static page => page.LoadAsync())).ToUnit();
    }

    protected override void InitializeCore()
    {
        SummaryImageListPresenter.Initialize(new(), SceneShared);
        PagingCounterPresenter.Initialize(maxPageNum, SceneShared);
        NextButton.SubscribeEachTap(CanUserInput, SummaryImageListPresenter.MoveNext).AddTo(LifetimeDisposables);
        RegisterAsDefaultCancelButton(CloseButton, static () => NavigationService.Current.NavigateBackWithUnloadSelfAsync(Unit.Default).ToUnit());
    }

    protected override void Fill(TutorialSummaryPopupSceneArgs args)
    {
        maxPageNum.Value = pages.Count;
        SummaryImageListPresenter.Show(pages);
        SummaryImageListPresenter.CurrentIndex.Subscribe(ShowPage).AddTo(VisitDisposables);
    }

    private void ShowPage(int index)
    {
        DisableUserInput();
        Observable.Timer(PageSeconds).Subscribe(static _ => EnableUserInput());
        (TitleText.Text, PagingText.Text) = (pages[index].Title, $"{index + 1}/{pages.Count}");
        PagingCounterPresenter.CurrentPagingCounter.Value = index;
        SummaryImageListPresenter.Prev!.ShowInPlace(index > 0);
        SummaryImageListPresenter.Next!.ShowInPlace(!IsOnLastPage);
        NextButton.Show(!IsOnLastPage);
        CloseButton.Show(IsOnLastPage);
    }
}
