/*
 * Carries the data from one quiz scene to the next, each class tying a scene name to its values.
 * The start popup gets only an id, since it loads the model itself. The question scene and the
 * result scene are then handed that same model, so they share its progress and counts.
 */
using Assets.Scripts.Areas.Quiz.Scripts;
using Solvane.Quorin;
using Solvane.Share.Responses.Tutorial;

namespace Assets.Scripts.Areas.Quiz.Scenes;

public sealed class QuizStartPopupSceneArgs(int quizId) : PopupSceneArgsBase(SceneNames.QuizStartPopup)
{
    public int QuizId => quizId;
}

public sealed class QuizQuestionSceneArgs(QuizModel model) : SolvaneSceneArgsBase(SceneNames.QuizQuestion)
{
    public QuizModel Model => model;
}

public sealed class QuizQuestionResultPopupSceneArgs(QuizQuestionMasterResponse question, bool isCorrect, bool isComplete) : PopupSceneArgsBase(SceneNames.QuizQuestionResultPopup)
{
    public QuizQuestionMasterResponse Question => question;

    public bool IsCorrect => isCorrect;

    /// <summary>With this answer all are right.</summary>
    public bool IsComplete => isComplete;
}

public sealed class QuizResultSceneArgs(QuizModel model, QuizResultResponse result) : PopupSceneArgsBase(SceneNames.QuizResult)
{
    public QuizModel Model => model;

    /// <summary>Of the last answer.</summary>
    public QuizResultResponse Result => result;
}
