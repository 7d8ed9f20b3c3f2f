using Solvane.Share.Responses.Tutorial;

namespace Solvane.Service2.Api;

public interface IQuiz : IRemoteService<IQuiz>
{
    UnaryResult<QuizMasterResponse> GetQuizMasterAsync(int quizId);

    UnaryResult<bool> CheckCompleteAsync(int quizId);

    UnaryResult<QuizStatusResponse> GetUserQuizStatusAsync();

    UnaryResult<QuizResultResponse> SelectAnswerAsync(int quizId, int questionId, int selectId, int[] selectedHistory);
}
