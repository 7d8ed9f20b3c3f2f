/*
 * Serves quizzes to the session's player, checks answers and gives the prize once. Quizzes looks
 * up rows in the tables for each call and keeps no progress between answers. QuizSeries owns the
 * list of completed ids in the player's section, and offers the lowest id that isn't in it as the
 * next quiz.
 */
using Solvane.Service2.Api;
using Solvane.Share.Responses.Tutorial;

namespace Solvane.Server;

/// <summary>A client sends all its answers each time, so that only completed quizzes are kept.</summary>
internal sealed class Quizzes(Session session, QuizTables tables, QuizSeries series, GiftBoxes gifts) : IAnswers<IQuiz>
{
    private const int NoQuiz = -1;

    /// <summary>
    /// The player's own list: SelectAnswerAsync records a completed quiz by adding to it.
    /// </summary>
    private List<int> Completed => QuizSeries.CompletedBy(session.Player);

    /// <summary>
    /// NextOf gives null when no quiz is left, which goes out as -1.
    /// </summary>
    public QuizStatusResponse GetUserQuizStatusAsync() =>
        new() { CurrentQuizId = series.NextOf(session.Player) ?? NoQuiz, CompleteQuizIds = [.. Completed] };

    public bool CheckCompleteAsync(int quizId) => Completed.Contains(quizId);

    public QuizMasterResponse GetQuizMasterAsync(int quizId)
    {
        var quiz = Find(quizId);
        return new()
        {
            QuizId = quizId,
            Title = quiz.Title,
            Description = quiz.Description,
            RewardText = quiz.RewardText,
            Questions = QuestionsOf(quiz),
            CompleteRewards = Array.ConvertAll(quiz.Rewards, static reward => reward.ToRecord()),
        };
    }

    /// <summary>The prize goes to the gift box, since the reply tells nothing of what the player owns.</summary>
    public QuizResultResponse SelectAnswerAsync(int quizId, int questionId, int selectId, int[] selectedHistory)
    {
        var quiz = Find(quizId);
        var questions = QuestionsOf(quiz);
        // A question id that isn't in this quiz is refused, not counted as a wrong answer.
        var isCorrect = selectId == (Array.Find(questions, question => question.QuestionId == questionId) ?? throw Refusal.Invalid()).CorrectId;
        // The history must hold the right choices of all questions, this one included, in the
        // order of QuestionId. With correct ids 2, 1, 3 only [2, 1, 3] completes the quiz; [2, 1]
        // or a null history doesn't.
        var isComplete = isCorrect && questions.Select(static question => question.CorrectId).SequenceEqual(selectedHistory ?? []);
        // Must be worked out before the id is added below, or no completion would count as the
        // first and no prize would be sent.
        var isFirst = isComplete && !Completed.Contains(quizId);
        if (isFirst)
        {
            Completed.Add(quizId);
            gifts.Send(session.Player, $"「{quiz.Title}」全部答對的獎品。", quiz.Rewards);
        }

        return new() { IsCorrect = isCorrect, IsCompleteQuiz = isComplete, AddCompleteRewards = isFirst };
    }

    private QuizRow Find(int quizId) => Array.Find(tables.Quiz, quiz => quiz.QuizId == quizId) ?? throw Refusal.Invalid();

    /// <summary>
    /// SelectAnswerAsync compares the history by position, so this order must stay the one in which
    /// clients receive the questions.
    /// </summary>
    private QuizQuestionMasterResponse[] QuestionsOf(QuizRow quiz) => [.. tables.QuizQuestion.Where(row => row.QuizId == quiz.QuizId).OrderBy(static row => row.QuestionId)];
}

/// <summary>The quizzes in their order.</summary>
internal sealed class QuizSeries(QuizTables tables)
{
    public static List<int> CompletedBy(Player player) => player.Section<QuizState>().Completed;

    /// <summary>None once all have been completed.</summary>
    public int? NextOf(Player player) => tables.Quiz.Select(static quiz => (int?)quiz.QuizId).Except(CompletedBy(player).Select(static id => (int?)id)).Min();

    private sealed class QuizState
    {
        public List<int> Completed { get; set; } = [];
    }
}
