using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Tutorial.Presenters;

namespace Solvane.Quorin.Areas.Tutorial.Scenes;

/// <summary>Says once more, page by page, what a lesson was about. It can be closed only on its last page.</summary>
public sealed class TutorialSummaryPopupScene : SolvanePopupSceneBase
{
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

    protected override void InitializeCore()
    {
        pages = TutorialSummaryPage.Of(((TutorialSummaryPopupSceneArgs)RawArg!).Type);
        maxPageNum.Value = pages.Count;
        SummaryImageListPresenter.Initialize(new() { ArgmentList = pages }, SceneShared);
        PagingCounterPresenter.Initialize(maxPageNum, SceneShared);
        SummaryImageListPresenter.CurrentIndex.Subscribe(ShowPage).AddTo(LifetimeDisposables);
        NextButton.SubscribeTap(CanUserInput, SummaryImageListPresenter.MoveNext).AddTo(LifetimeDisposables);
        RegisterAsDefaultCancelButton(CloseButton, static () => NavigationService.Current.NavigateBackWithUnloadSelfAsync(Unit.Default).ToUnit());
    }

    private void ShowPage(int index)
    {
        (TitleText.Text, PagingText.Text) = (pages[index].Title, $"{index + 1}/{pages.Count}");
        PagingCounterPresenter.CurrentPagingCounter.Value = index;
        SummaryImageListPresenter.Prev!.ShowInPlace(index > 0);
        SummaryImageListPresenter.Next!.ShowInPlace(!IsOnLastPage);
        NextButton.Show(!IsOnLastPage);
        CloseButton.Show(IsOnLastPage);
    }
}
