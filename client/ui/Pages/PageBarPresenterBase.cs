namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>Tells which page of how many is open, and leads to the others. Pages are counted from 1.</summary>
public abstract class PageBarPresenterBase<T> : SolvanePresenterBase<T>
{
    [Stored]
    public TextElement PageText { get; set; } = null!;

    [Stored]
    public ImageElement PageFirstButton { get; set; } = null!;

    [Stored]
    public ImageElement PageBackButton { get; set; } = null!;

    [Stored]
    public ImageElement PageNextButton { get; set; } = null!;

    [Stored]
    public ImageElement PageEndButton { get; set; } = null!;

    /// <summary>Whether a way that leads nowhere is hidden, not only switched off.</summary>
    [Stored]
    public bool HidesDeadEnds { get; set; }

    protected T Model { get; private set; } = default!;

    protected abstract int CurrentPage { get; }

    protected abstract int TotalPageCount { get; }

    public override void Initialize(T presenterArgument, SceneSharedParameters sceneShared)
    {
        Model = presenterArgument;
        Bind(PageFirstButton, () => JumpPage(1));
        Bind(PageBackButton, () => MovePage(-1));
        Bind(PageNextButton, () => MovePage(1));
        Bind(PageEndButton, () => JumpPage(TotalPageCount));
        UpdateView();

        void Bind(ImageElement button, Func<IObservable<Unit>> go) =>
            button.GetOrAddComponent<Button>().SubscribeEachClick(sceneShared.CanUserInput, go).AddTo(LifetimeDisposables);
    }

    public abstract IObservable<Unit> JumpPage(int page);

    /// <summary>Goes on or back, no further than to the ends.</summary>
    public IObservable<Unit> MovePage(int delta) => JumpPage(Math.Clamp(CurrentPage + delta, 1, Math.Max(TotalPageCount, 1)));

    public void UpdateView()
    {
        PageText.Text = Term.Shared.PageText.GetTermFormat(CurrentPage, TotalPageCount);
        Array.ForEach([PageFirstButton, PageBackButton], button => Offer(button, CurrentPage > 1));
        Array.ForEach([PageNextButton, PageEndButton], button => Offer(button, CurrentPage < TotalPageCount));
    }

    private void Offer(ImageElement button, bool leadsOn)
    {
        button.GetComponent<Button>()!.Interactable = leadsOn;
        button.ShowInPlace(leadsOn || !HidesDeadEnds);
    }
}
