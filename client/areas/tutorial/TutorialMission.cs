/*
 * Hands ScreenLesson a fixed list: three reward steps, the summary and the advance of the main
 * tutorial. Each reward step looks for its own row when it runs.
 */
using Solvane.Quorin.Areas.Mission.Scenes;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using static Solvane.Quorin.Areas.Tutorial.Presenters.ScreenLesson;

namespace Solvane.Quorin.Areas.Tutorial.Scripts;

/// <summary>The last lesson of the main tutorial: taking the rewards of missions.</summary>
public sealed class TutorialMission(MissionScene scene)
{
    private const int MostRows = 3;

    private readonly ScreenLesson lesson = new(scene);

    /// <summary>
    /// Needs a tutorial model in the application context, unlike the checks in TutorialHome, which
    /// accept null.
    /// </summary>
    public static bool IsTutorial => ApplicationContext.Current.Tutorial!.MainTutorialStatus == MainTutorialStatus.Mission;

    public void NavigateTutorial() => lesson.Begin([.. Enumerable.Range(0, MostRows).Select(CreateStep), SumUp(TutorialSummaryPopupType.Mission), Advance()]);

    /// <summary>Points at the first reward that waits, if one does.</summary>
    private IObservable<Unit> CreateStep(int number) => Observable.TimerFrames(2).SelectMany(_ =>
    {
        // Searched anew in each step, after two frames, so that the list can show what the step
        // before has taken.
        var row = scene.NormalMissionCollectionPresenter.MissionRows.FirstOrDefault(static row => row.IsActiveAndEnabled && row.Model.CanGetReward);
        TutorialMessageBoxSceneArgs? words = number == 0 ? new("任務", "透過領取按鈕\n領取任務通關報酬", VerticalAlignment.Bottom) : null;
        // With one reward waiting, step 0 takes it and steps 1 and 2 find no row and pass at once.
        return row is null ? Observable.ReturnUnit() : Run(lesson.AskFor(() => row.GetRewardButton, words), Do(SolvaneSceneBase.EnableUserInput), scene.TakeRewardAsync(row.Model));
    });
}
