using Solvane.Quorin.Areas.Job.Scenes;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using static Solvane.Quorin.Areas.Tutorial.Presenters.ScreenLesson;

namespace Solvane.Quorin.Areas.Tutorial.Scripts;

/// <summary>The lesson on the job board, screen by screen. The server lights its node when the lesson ends.</summary>
public static class TutorialJobGrow
{
    public static bool IsTutorial => ApplicationContext.Current.Tutorial!.IsJobGrowTutorial;

    public static void OnBoard(JobBoardScene board)
    {
        var (lesson, node) = (new ScreenLesson(board).Skippable(), board.Manager.Nodes[TutorialConstants.JobBoardNodeId]);
        lesson.Begin(
            lesson.Tell(Say("使用任務中獲得的職業P，\n可填滿職業格")),
            lesson.Tell(Say("職業格填滿後，\n即可解鎖能力，職業會更加強力")),
            lesson.AskForTile(() => node, Say("趕快試試填滿職業格吧", VerticalAlignment.Top)),
            Do(() => node.OpenPopup().Subscribe()));
    }

    public static void OnNode(JobBoardSkillPopupSceneBase popup, Button learn)
    {
        var lesson = new ScreenLesson(popup).Skippable();
        lesson.Begin(lesson.AskFor(() => learn, Say("選擇灰色的格子，\n即可修習技能", VerticalAlignment.Bottom)), Do(() => popup.GetSkillButton().Subscribe()));
    }

    public static void OnConfirmation(Component popup, Button confirm, Func<IObservable<Unit>> action)
    {
        var lesson = new ScreenLesson(popup).Skippable();
        lesson.Begin(lesson.AskFor(() => confirm), Do(() => action().Subscribe()));
    }

    public static void AfterActivation(JobBoardScene board)
    {
        var lesson = new ScreenLesson(board).Skippable();
        lesson.Begin(
            Until(() => board.Manager.CanTap.Value),
            lesson.LeadOn(TutorialSummaryPopupType.JobGrow, static () => Footer.HomeButton, new("職業強化完畢", "職業強化完成\n最後回到主畫面吧", VerticalAlignment.Center)));
    }

    private static TutorialMessageBoxSceneArgs Say(string body, VerticalAlignment position = VerticalAlignment.Center) => new(Term.SceneTitle.JobBoard.GetTerm(), body, position);
}
