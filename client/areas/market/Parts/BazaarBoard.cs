using Solvane.Quorin.Areas.Bazaar.Scripts;

namespace Solvane.Quorin.Areas.Bazaar.Presenters;

/// <summary>What a button says and does for the time being.</summary>
public sealed record BazaarAction(string Caption, Func<IObservable<Unit>> Act, bool IsEnabled = true)
{
    public static BazaarAction Of(string caption, Action act) => new(caption, () => Observable.ReturnUnit().Do(_ => act()));

    public static void Write(Button button, string caption) => button.GetComponentsInChildren<TextElement>(true)[0].Text = caption;

    /// <summary>A button without an action is hidden.</summary>
    public static void ShowOn(Button button, BazaarAction? action)
    {
        button.Show(action is not null);
        button.Interactable = action is { IsEnabled: true };
        Write(button, action?.Caption ?? "");
    }
}

/// <summary>The market's list screen: a hundred rows to a page, with the buttons that sort and switch them.</summary>
public sealed class BazaarBoard : SolvanePresenterBase<Unit>
{
    private const int PageSize = 100;

    private BazaarRow[] rows = [];
    private BazaarAction[] actions = [];
    private string emptyText = "";
    private int first;

    /// <summary>The rows of the page that the player has just come to.</summary>
    public Subject<IReadOnlyList<BazaarRow>> PageShown { get; } = new();

    [Stored]
    public BazaarListPresenter List { get; set; } = null!;

    /// <summary>Whether it says which of the rows it shows.</summary>
    [Stored]
    public bool HasPages { get; set; }

    [Stored]
    public UIElement Pages { get; set; } = null!;

    [Stored]
    public TextElement CurrentCount { get; set; } = null!;

    [Stored]
    public Button PrevButton { get; set; } = null!;

    [Stored]
    public Button NextButton { get; set; } = null!;

    [Stored]
    public PanelBase Tools { get; set; } = null!;

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared)
    {
        List.Initialize(sceneShared);
        PrevButton.SubscribeEachClick(sceneShared.CanUserInput, () => Turn(-PageSize)).AddTo(LifetimeDisposables);
        NextButton.SubscribeEachClick(sceneShared.CanUserInput, () => Turn(PageSize)).AddTo(LifetimeDisposables);
        foreach (var (index, button) in Tools.GetComponentsInChildren<Button>(true).Index())
        {
            button.SubscribeClick(sceneShared.CanUserInput, () => actions[index].Act()).AddTo(LifetimeDisposables);
        }

        IObservable<Unit> Turn(int by) => Observable.ReturnUnit().Do(_ => ShiftList(first + by));
    }

    public void ShowRows(IEnumerable<BazaarRow> shown, string whenEmpty, IEnumerable<BazaarAction?>? tools = null, bool keepsPlace = false)
    {
        (rows, emptyText, actions) = ([.. shown], whenEmpty, [.. (tools ?? []).OfType<BazaarAction>()]);
        foreach (var (index, button) in Tools.GetComponentsInChildren<Button>(true).Index())
        {
            BazaarAction.ShowOn(button, actions.ElementAtOrDefault(index));
        }

        ShiftList(keepsPlace ? Math.Min(first, (rows.Length - 1) / PageSize * PageSize) : 0, keepsPlace);
    }

    private void ShiftList(int from, bool keepsPlace = false)
    {
        first = from;
        var page = rows.Skip(first).Take(PageSize).ToArray();
        List.ShowRows(page, emptyText, keepsPlace);
        PageShown.OnNext(page);
        Pages.Show(HasPages || rows.Length > PageSize);
        CurrentCount.Text = rows.Length == 0 ? Term.Bazaar.BuyItemCountEmpty.GetTerm()
            : Term.Bazaar.BuyItemCurrentCount.With(first + 1, Math.Min(rows.Length, first + PageSize));
        (PrevButton.Interactable, NextButton.Interactable) = (first > 0, first + PageSize < rows.Length);
    }
}
