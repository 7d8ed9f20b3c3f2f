namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>The question before something that has consequences. It answers whether it was done.</summary>
/// <param name="executeAction">What the popup does before it closes. If that fails, the popup stays.</param>
public class ImportantlyExecutePopupSceneArgs(
    string title, string body, string executeButtonText, Func<IObservable<Unit>>? executeAction, bool isExecuteButtonRight = false)
    : PopupSceneArgsBase(SceneNames.ImportantlyExecutePopup)
{
    public string Title { get; set; } = title;

    public string Body { get; set; } = body;

    public string ExecuteButtonText { get; set; } = executeButtonText;

    public Func<IObservable<Unit>>? ExecuteAction { get; set; } = executeAction;

    public bool IsExecuteButtonRight { get; set; } = isExecuteButtonRight;
}

/// <summary>Asks before something that has consequences, and does it.</summary>
public class ImportantlyExecutePopupScene : SolvanePopupSceneBase
{
    private readonly ReactiveProperty<ImportantlyExecutePopupSceneArgs> _args = new();

    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public TextElement Body { get; set; } = null!;

    [Stored]
    public PanelBase ButtonsPanel { get; set; } = null!;

    [Stored]
    public Button ExecuteButton { get; set; } = null!;

    [Stored]
    public TextElement ExecuteButtonText { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    public override IObservable<Unit> PrepareAsync()
    {
        _args.Value = (ImportantlyExecutePopupSceneArgs)RawArg!;
        return base.PrepareAsync();
    }

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options)
    {
        _args.Value = (ImportantlyExecutePopupSceneArgs)RawArg!;
        return base.AdaptAsync(stayVisible, options);
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => CloseAsync(false);

    protected override bool CanGlobalBackCore() => true;

    protected override void InitializeCore()
    {
        _args.Subscribe(Show).AddTo(LifetimeDisposables);
        BindClick(ExecuteButton, () => ExecuteAsync().Take(1).SelectMany(static _ => CloseAsync(true)));
        BindClick(CancelButton, static () => CloseAsync(false));
    }

    private static IObservable<Unit> CloseAsync(bool isExecuted) => NavigationService.Current.NavigateBackAsync(isExecuted).ToUnit();

    private IObservable<Unit> ExecuteAsync() => _args.Value.ExecuteAction?.Invoke() ?? Observable.ReturnUnit();

    private void Show(ImportantlyExecutePopupSceneArgs args)
    {
        (Title.Text, Body.Text, ExecuteButtonText.Text) = (args.Title, args.Body, args.ExecuteButtonText);
        CancelButton.Transform.SiblingIndex = args.IsExecuteButtonRight ? 0 : 1;
        ButtonsPanel.OnTransformChildrenChanged();
    }
}
