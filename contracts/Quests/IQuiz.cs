/*
 * Declares the remote quiz calls that IQuizClient implements: three marked OnlyAsks, which fetch
 * or check by name, and SelectAnswerAsync, which carries no mark.
 */
using Solvane.Share.Responses.Tutorial;

namespace Solvane.Service2.Api;

public interface IQuiz : IRemoteService<IQuiz>
{
    [OnlyAsks]
    UnaryResult<QuizMasterResponse> GetQuizMasterAsync(int quizId);

    [OnlyAsks]
    UnaryResult<bool> CheckCompleteAsync(int quizId);

    [OnlyAsks]
    UnaryResult<QuizStatusResponse> GetUserQuizStatusAsync();

    UnaryResult<QuizResultResponse> SelectAnswerAsync(int quizId, int questionId, int selectId, int[] selectedHistory);
}
