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
public class ImportantlyExecutePopupScene : ArgumentPopupSceneBase<ImportantlyExecutePopupSceneArgs>
{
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

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => CloseAsync(false);

    protected override bool CanGlobalBackCore() => true;

    protected override void InitializeCore()
    {
        BindClick(ExecuteButton, () => (Args.ExecuteAction?.Invoke() ?? Observable.ReturnUnit()).Take(1).SelectMany(static _ => CloseAsync(true)));
        BindClick(CancelButton, static () => CloseAsync(false));
    }

    protected override void Fill(ImportantlyExecutePopupSceneArgs args)
    {
        (Title.Text, Body.Text, ExecuteButtonText.Text) = (args.Title, args.Body, args.ExecuteButtonText);
        CancelButton.Transform.SiblingIndex = args.IsExecuteButtonRight ? 0 : 1;
        ButtonsPanel.OnTransformChildrenChanged();
    }
}
