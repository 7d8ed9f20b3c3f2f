using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scenes;

namespace Solvane.Quorin.Areas.Quest.Scenes;

public enum QuestSoloMultiSelectionResult
{
    Cancel,
    Solo,
    Multi,
}

public sealed class QuestSoloMultiSelectionPopupSceneArgs() : PopupSceneArgsBase(SceneNames.QuestSoloMultiSelectionPopup);

/// <summary>Asks whether to set out alone or to gather others in a room first. The first time, it explains the rooms.</summary>
public sealed class QuestSoloMultiSelectionPopupScene : SolvanePopupSceneBase
{
    private static readonly string[] explanations = ["多人模式任務\n開放", "和亂入有所不同，在任務開始前\n聚集最多4個人\n就能開始進行任務", "視任務而定，\n部分任務無法多人模式\n"];

    private readonly SerialDisposable lesson = new();

    [Stored]
    public Button SoloButton { get; set; } = null!;

    [Stored]
    public Button MultiButton { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    [Stored]
    public TutorialNavigator TutorialNavigator { get; set; } = null!;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (!ApplicationContext.Current.Tutorial!.IsMultiPlayTutorialEnd)
        {
            lesson.Disposable = Teach().Subscribe();
        }
    }

    protected override void InitializeCore()
    {
        lesson.AddTo(LifetimeDisposables);
        TutorialNavigator.Initialize(Unit.Default);
        BindClick(SoloButton, static () => CloseAsync(QuestSoloMultiSelectionResult.Solo));
        BindClick(MultiButton, static () => CloseAsync(QuestSoloMultiSelectionResult.Multi));
        RegisterAsDefaultCancelButton(CancelButton, static () => CloseAsync(QuestSoloMultiSelectionResult.Cancel));
    }

    private static IObservable<Unit> CloseAsync(QuestSoloMultiSelectionResult answer) => NavigationService.Current.NavigateBackWithUnloadSelfAsync(answer);

    private static TutorialMessageBoxSceneArgs Say(string body) => new("多人模式", body, VerticalAlignment.Bottom);

    private IObservable<Unit> Teach()
    {
        TutorialNavigator.SetSkipSettings(MultiPlayLesson.SkipSettings(TutorialNavigator, static () => CloseAsync(QuestSoloMultiSelectionResult.Cancel)));
        return explanations.Select((body, step) => Observable.Defer(() => TutorialNavigator.StepWithMessageAsync(step, Say(body)))).Concat().TakeLast(1)
            .SelectMany(_ => TutorialNavigator.StepWithActionAsync(explanations.Length, Say("按下「從房間前往」\n觀看多人模式的玩法吧")))
            .Do(static _ => CloseAsync(QuestSoloMultiSelectionResult.Multi).Subscribe());
    }
}
