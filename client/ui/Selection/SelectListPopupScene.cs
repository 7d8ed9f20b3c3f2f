using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>The way to a list of choices. It answers with the key of one, or with none if the player cancels.</summary>
public class SelectListPopupSceneArgs() : PopupSceneArgsBase(SceneNames.SelectListPopup)
{
    public string? Title { get; set; }

    public string? Body { get; set; }

    public (string Key, string Label)[] ItemList { get; set; } = [];

    /// <summary>Stands on every choice.</summary>
    public Sprite? Icon { get; set; }

    public string? SelectedKey { get; set; }

    /// <summary>The number of columns.</summary>
    public int HorizontalNum { get; set; } = 2;

    /// <summary>Keeps the first choice apart from the others.</summary>
    public bool IsIsolateFirst { get; set; }

    /// <summary>The keys of choices that are shown but can't be chosen.</summary>
    public string[] DisableList { get; set; } = [];

    /// <summary>Leaves the player no way but to choose.</summary>
    public bool DenyCancel { get; set; }

    public bool IsButtonActiveColor { get; set; }
}

/// <summary>A list of choices in a grid.</summary>
public class SelectListPopupScene : ArgumentPopupSceneBase<SelectListPopupSceneArgs>
{
    private readonly ReactiveCollection<SelectItemModel> items = [];

    [Stored]
    public Button CancelButton { get; set; } = null!;

    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public TextElement Body { get; set; } = null!;

    [Stored]
    public SelectItemListPresenter ItemListPresenter { get; set; } = null!;

    public override bool AutoUnload => true;

    protected override object? DefaultArg => new SelectListPopupSceneArgs
    {
        Title = "選擇稱號",
        Body = "請選擇稱號",
        ItemList = [("1", "很棒的稱號"), ("2", "有意思的稱號"), ("4", "20:00"), ("5", "21:00"), ("6", "22:00"), .. Enumerable.Range(7, 9).Select(static key => ($"{key}", "23:00"))],
        DenyCancel = true,
        IsButtonActiveColor = true,
    };

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        // In its first frame the list goes to its top by itself.
        Observable.NextFrame().Subscribe(_ => ShowPresentChoice()).AddTo(LifetimeDisposables);

        return base.Enter(options);
    }

    protected override void InitializeCore()
    {
        ItemListPresenter.Initialize(items, SceneShared);
        RegisterAsDefaultCancelButton(CancelButton, static () => CloseAsync());
    }

    protected override void Fill(SelectListPopupSceneArgs args)
    {
        CancelButton.Show(!args.DenyCancel);
        Title.Text = args.Title ?? "";
        Body.Text = args.Body ?? "";
        Body.Visibility.Value = string.IsNullOrEmpty(args.Body) ? Visibility.Collapsed : Visibility.Visible;
        ItemListPresenter.Grid.Columns.Value = args.HorizontalNum;
        ItemListPresenter.Grid.IsLastRowCentered = args.Icon is not null;
        (ItemListPresenter.IsIsolateFirst, ItemListPresenter.IsButtonActiveColor) = (args.IsIsolateFirst, args.IsButtonActiveColor);
        items.Clear();
        foreach (var item in args.ItemList)
        {
            items.Add(new()
            {
                Item = item,
                Icon = args.Icon,
                Disabled = args.DisableList.Contains(item.Key),
                Selected = item.Key == args.SelectedKey,
            });
        }
    }

    protected override bool CanGlobalBackCore() => !Args.DenyCancel;

    /// <summary>Moves the list on until the present choice is in view.</summary>
    private void ShowPresentChoice()
    {
        var row = Array.FindIndex(Args.ItemList, item => item.Key == Args.SelectedKey) / Args.HorizontalNum;
        if (row > 0)
        {
            var lastRow = (Args.ItemList.Length - 1) / Args.HorizontalNum;
            ItemListPresenter.GetComponentInParent<ScrollRect>()!.VerticalNormalizedPosition = 1 - ((float)row / lastRow);
        }
    }
}
