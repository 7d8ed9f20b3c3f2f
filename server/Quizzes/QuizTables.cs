/*
 * Holds the rows from which quizzes are built, with questions kept apart from their quiz.
 */
using Solvane.Share.Responses.Tutorial;

namespace Solvane.Server;

internal sealed class QuizTables : ITables
{
    public QuizRow[] Quiz { get; set; } = [];

    /// <summary>
    /// Joined to a quiz by QuizId and put in order by QuestionId, so the order of rows here doesn't
    /// matter.
    /// </summary>
    public QuizQuestionMasterResponse[] QuizQuestion { get; set; } = [];
}

internal sealed class QuizRow
{
    public int QuizId { get; set; }

    public string Title { get; set; } = "";

    public string Description { get; set; } = "";

    public string RewardText { get; set; } = "";

    /// <summary>For the first time that all answers are right.</summary>
    public Reward[] Rewards { get; set; } = [];
}
