namespace Solvane.Quorin.Features.UI.Controls;

/// <summary>The buttons that turn the pages of a list, and the number of the page.</summary>
public abstract class PagingPresenterBase<TItem, TPaging> : SolvanePresenterBase<TPaging>
    where TItem : notnull
    where TPaging : Paging<TItem>
{
    private TPaging paging = null!;

    [Stored]
    public Button FirstButton { get; set; } = null!;

    [Stored]
    public Button LastButton { get; set; } = null!;

    [Stored]
    public Button PrevButton { get; set; } = null!;

    [Stored]
    public Button NextButton { get; set; } = null!;

    [Stored]
    public TextElement PageNumberText { get; set; } = null!;

    /// <summary>Shows the page; each new one begins at its top.</summary>
    [Stored]
    public ScrollRect ScrollRect { get; set; } = null!;

    protected virtual int StartPageNumber => 1;

    /// <summary>At least 1.</summary>
    protected virtual int CountOfItemsInPage => 20;

    /// <summary>The last page may be filled in part. Below the first one if there is nothing.</summary>
    private int LastPageNumber => StartPageNumber - 1 + ((paging.AllItems.Count + CountOfItemsInPage - 1) / CountOfItemsInPage);

    private int CurrentPageNumber
    {
        get => paging.CurrentPageNumber.Value;
        set => paging.CurrentPageNumber.Value = value;
    }

    public override void Initialize(TPaging argument, SceneSharedParameters sceneShared)
    {
        paging = argument;
        paging.AllItems.ObserveCountChanged().Subscribe(_ => OnItemsChanged()).AddTo(LifetimeDisposables);
        paging.CurrentPageNumber.Subscribe(_ =>
        {
            ShowPage();
            ScrollRect.VerticalNormalizedPosition = 1;
        }).AddTo(LifetimeDisposables);
        OnItemsChanged();

        Bind(FirstButton, () => StartPageNumber);
        Bind(PrevButton, () => Math.Max(CurrentPageNumber - 1, StartPageNumber));
        Bind(NextButton, () => CurrentPageNumber + 1);
        Bind(LastButton, () => LastPageNumber);
        UpdateView(Math.Min(StartPageNumber, LastPageNumber), LastPageNumber);

        void Bind(Button button, Func<int> findPage) => button.SubscribeEachClick(sceneShared.CanUserInput, () =>
        {
            CurrentPageNumber = Math.Min(findPage(), LastPageNumber);
            return Observable.ReturnUnit();
        }).AddTo(LifetimeDisposables);
    }

    protected virtual void UpdateView(int currentPageNumber, int lastPageNumber)
    {
        PageNumberText.Text = $"{currentPageNumber}/{lastPageNumber}";
        FirstButton.Interactable = PrevButton.Interactable = currentPageNumber != StartPageNumber;
        LastButton.Interactable = NextButton.Interactable = currentPageNumber != lastPageNumber;
    }

    private void OnItemsChanged()
    {
        if (CurrentPageNumber > LastPageNumber)
        {
            CurrentPageNumber = LastPageNumber;
        }
        else
        {
            ShowPage();
        }
    }

    private void ShowPage()
    {
        var start = Math.Max(0, CountOfItemsInPage * (CurrentPageNumber - StartPageNumber));
        paging.ItemsOnCurrentPage.ReplaceAll([.. paging.AllItems.Skip(start).Take(CountOfItemsInPage)]);
        UpdateView(CurrentPageNumber, LastPageNumber);
    }
}
