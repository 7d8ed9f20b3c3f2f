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
            lesson.Tell(Say("用職業P，\n就能點亮職業盤的格子。")),
            lesson.Tell(Say("每點亮一格，\n就會學到技能或能力。")),
            lesson.AskForTile(() => node, Say("來點亮第一格吧！", VerticalAlignment.Top)),
            Do(() => node.OpenPopup().Subscribe()));
    }

    public static void OnNode(JobBoardSkillPopupSceneBase popup, Button learn)
    {
        var lesson = new ScreenLesson(popup).Skippable();
        lesson.Begin(lesson.AskFor(() => learn, Say("按「習得技能」，\n就能學會它。", VerticalAlignment.Top)), Do(() => popup.GetSkillButton().Subscribe()));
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
            Done(),
            Until(() => board.Manager.CanTap.Value),
            SumUp(TutorialSummaryPopupType.JobGrow),
            lesson.AskFor(static () => Footer.HomeButton, new("職業變強了", "職業變強了！\n最後，回到首頁吧。", VerticalAlignment.Center)),
            Advance());
    }

    private static TutorialMessageBoxSceneArgs Say(string body, VerticalAlignment position = VerticalAlignment.Center) => new(Term.SceneTitle.JobBoard.GetTerm(), body, position);
}
