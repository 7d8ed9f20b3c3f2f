/*
 * Implements IQuiz over gRPC: each method turns its arguments into a byte body and hands it, with
 * the matching static descriptor, to the inherited Call, whose type argument sets the response
 * type.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Tutorial;

namespace Solvane.Service2.Api;

public class IQuizClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IQuiz>(callInvoker, resolver), IQuiz
{
    /// <summary>
    /// The wire name is the interface method's name without Async, so GetQuizMasterAsync goes out
    /// as GetQuizMaster.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetQuizMasterMethod = UnaryMethod("GetQuizMaster");
    public static readonly Method<byte[], byte[]> CheckCompleteMethod = UnaryMethod("CheckComplete");
    public static readonly Method<byte[], byte[]> GetUserQuizStatusMethod = UnaryMethod("GetUserQuizStatus");
    public static readonly Method<byte[], byte[]> SelectAnswerMethod = UnaryMethod("SelectAnswer");

    public UnaryResult<QuizMasterResponse> GetQuizMasterAsync(int quizId) =>
        Call<QuizMasterResponse>(GetQuizMasterMethod, Pack(quizId));

    public UnaryResult<bool> CheckCompleteAsync(int quizId) =>
        Call<bool>(CheckCompleteMethod, Pack(quizId));

    /// <summary>
    /// With no arguments to pack, EmptyBody is the request.
    /// </summary>
    public UnaryResult<QuizStatusResponse> GetUserQuizStatusAsync() =>
        Call<QuizStatusResponse>(GetUserQuizStatusMethod, EmptyBody);

    /// <summary>
    /// The four values are packed in signature order, selectedHistory last.
    /// </summary>
    public UnaryResult<QuizResultResponse> SelectAnswerAsync(int quizId, int questionId, int selectId, int[] selectedHistory) =>
        Call<QuizResultResponse>(SelectAnswerMethod, Pack(quizId, questionId, selectId, selectedHistory));
}
