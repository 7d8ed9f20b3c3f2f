/*
 * Carries the IQuiz calls over gRPC. Each method pairs one static descriptor with a packed body,
 * or EmptyBody, and names the reply type that Call should read back. No answers are kept here, so
 * SelectAnswerAsync takes selectedHistory from its caller on each call.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Tutorial;

namespace Solvane.Service2.Api;

public class IQuizClient : ServiceClient<IQuiz>, IQuiz
{
    private static readonly Method<byte[], byte[]> GetQuizMasterMethod = UnaryMethod("IQuiz", "GetQuizMaster");
    private static readonly Method<byte[], byte[]> CheckCompleteMethod = UnaryMethod("IQuiz", "CheckComplete");
    private static readonly Method<byte[], byte[]> GetUserQuizStatusMethod = UnaryMethod("IQuiz", "GetUserQuizStatus");
    private static readonly Method<byte[], byte[]> SelectAnswerMethod = UnaryMethod("IQuiz", "SelectAnswer");

    public IQuizClient()
    {
    }

    public IQuizClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<QuizMasterResponse> GetQuizMasterAsync(int quizId) =>
        Call<QuizMasterResponse>(GetQuizMasterMethod, Pack(quizId));

    public UnaryResult<bool> CheckCompleteAsync(int quizId) =>
        Call<bool>(CheckCompleteMethod, Pack(quizId));

    public UnaryResult<QuizStatusResponse> GetUserQuizStatusAsync() =>
        Call<QuizStatusResponse>(GetUserQuizStatusMethod, EmptyBody);

    /// <summary>
    /// Three ints followed by an array go out in this order; quizId, questionId and selectId share
    /// a type, so a mix-up among them would compile.
    /// </summary>
    public UnaryResult<QuizResultResponse> SelectAnswerAsync(int quizId, int questionId, int selectId, int[] selectedHistory) =>
        Call<QuizResultResponse>(SelectAnswerMethod, Pack(quizId, questionId, selectId, selectedHistory));

    protected override ServiceClient<IQuiz> Create() => new IQuizClient();
}
