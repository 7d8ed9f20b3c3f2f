/*
 * Teaches on the home screen by means of a navigator copied from one of two templates, chosen by
 * the main tutorial status. PrepareTutorial has to make the navigator before NavigateTutorial is
 * subscribed to, since Teach takes it from the shared field. Teach shows a message, has the player
 * press the real button, opens the next scene and then destroys the navigator. When neither lesson
 * is due, nothing is made and NavigateTutorial completes at once.
 */
using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Mission.Scenes;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scenes;

namespace Solvane.Quorin.Areas.Tutorial.Scripts;

/// <summary>The lessons of the home screen: what it is for and where the first summoning is, and later where missions are.</summary>
public sealed class TutorialHome
{
    private readonly Transform tutorialNavigatorRoot;
    private readonly TutorialNavigator gachaTutorialPrefab;
    private readonly TutorialNavigator missionTutorialPrefab;
    private readonly UIElement gachaButton;
    private readonly UIElement missionButton;
    private TutorialNavigator? tutorialNavigator;

    public TutorialHome(
        Transform root, TutorialNavigator gachaTutorialPrefab, TutorialNavigator missionTutorialPrefab, UIElement gachaButton, UIElement missionButton)
    {
        tutorialNavigatorRoot = root;
        (this.gachaTutorialPrefab, this.missionTutorialPrefab) = (gachaTutorialPrefab, missionTutorialPrefab);
        (this.gachaButton, this.missionButton) = (gachaButton, missionButton);
        // Comes last because it reads the root and both templates from the fields set above.
        PrepareTutorial();
    }

    public static bool IsFirstGachaTutorial => Status == MainTutorialStatus.FirstGacha;

    public static bool IsMisstionTutorial => Status == MainTutorialStatus.Mission;

    /// <summary>
    /// Null while there is no tutorial model; both checks above are then false and no lesson is
    /// due.
    /// </summary>
    private static MainTutorialStatus? Status => ApplicationContext.Current.Tutorial?.MainTutorialStatus;

    /// <summary>Readies the lesson that is due, if any.</summary>
    public void PrepareTutorial()
    {
        var template = IsFirstGachaTutorial ? gachaTutorialPrefab : IsMisstionTutorial ? missionTutorialPrefab : null;
        // A navigator that is still alive is kept, so repeated calls don't stack copies. Teach
        // destroys the navigator without clearing the field, hence the test through Alive().
        if (template is not null && tutorialNavigator.Alive() is null)
        {
            tutorialNavigator = template.Copy(tutorialNavigatorRoot);
            tutorialNavigator.Initialize(Unit.Default);
        }
    }

    /// <summary>Gives the lesson that is due. It ends on the screen that it is about.</summary>
    public IObservable<Unit> NavigateTutorial() =>
        IsFirstGachaTutorial ? Teach(
            new("主畫面", "主畫面中\n可以執行各種功能", VerticalAlignment.Center),
            gachaButton, new("主畫面", "首先來試著抽轉蛋吧", VerticalAlignment.Center), new GachaTopSceneArgs())
        : IsMisstionTutorial ? Teach(
            new("任務", "達成任務後，\n可以獲得各種報酬", VerticalAlignment.Bottom),
            missionButton, new("任務", "領取達成任務的報酬吧\n!!", VerticalAlignment.Bottom), new MissionSceneArgs())
        : Observable.ReturnUnit();

    private IObservable<Unit> Teach(TutorialMessageBoxSceneArgs welcome, UIElement button, TutorialMessageBoxSceneArgs request, SceneArgsBase next)
    {
        // Held in a local so that both steps and the final Destroy act on the same navigator,
        // whatever the field holds by then.
        var navigator = tutorialNavigator!;
        return navigator.StepWithMessageAsync(0, welcome)
            .SelectMany(_ =>
            {
                // The second step gets its real button after the first message is done and before
                // the step starts, as it needs the button to wait for.
                navigator.Steps[1].EnableButtonHook = true;
                navigator.Steps[1].SetSwapContainerElement(0, button);
                return navigator.StepWithActionAsync(1, request);
            })
            .SelectMany(_ => ScreenLesson.OpenAsync(() => next))
            .Do(_ => EngineObject.Destroy(navigator.SceneObject));
    }
}
