/*
 * Implements IGacha as a gRPC client. Each call passes Call a static method descriptor and a
 * request body, and names the response type as the type argument. The descriptors are shared by
 * all instances, while the invoker and resolver belong to each instance and go to the base class.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Service2.Api2;

public class IGachaClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IGacha>(callInvoker, resolver), IGacha
{
    /// <summary>
    /// The service method names omit the Async suffix of the C# methods. They are string literals,
    /// so renaming a C# method does not change them.
    /// </summary>
    public static readonly Method<byte[], byte[]> DrawGachaWithCountMethod = UnaryMethod("DrawGachaWithCount");
    public static readonly Method<byte[], byte[]> DrawLotteryOmakeMethod = UnaryMethod("DrawLotteryOmake");
    public static readonly Method<byte[], byte[]> GetCurrentOpenGachaMethod = UnaryMethod("GetCurrentOpenGacha");
    public static readonly Method<byte[], byte[]> GetRareCharacterPromptReportsMethod = UnaryMethod("GetRareCharacterPromptReports");
    public static readonly Method<byte[], byte[]> GetTutorialGachaMethod = UnaryMethod("GetTutorialGacha");
    public static readonly Method<byte[], byte[]> GetGachaFestivalInfoMethod = UnaryMethod("GetGachaFestivalInfo");
    public static readonly Method<byte[], byte[]> GetGachaHistoriesMethod = UnaryMethod("GetGachaHistories");

    /// <summary>
    /// Arguments are packed in parameter order. gachaId and count are both int, so swapping them
    /// would still compile.
    /// </summary>
    public UnaryResult<GachaResultResponse> DrawGachaWithCountAsync(int gachaId, GachaPlace drawGachaPlace, int count) =>
        Call<GachaResultResponse>(DrawGachaWithCountMethod, Pack(gachaId, drawGachaPlace, count));

    public UnaryResult<GachaLotteryOmakeResultResponse> DrawLotteryOmakeAsync(int no) =>
        Call<GachaLotteryOmakeResultResponse>(DrawLotteryOmakeMethod, Pack(no));

    /// <summary>
    /// A call without parameters sends EmptyBody instead of packing arguments.
    /// </summary>
    public UnaryResult<GachaTopResponse> GetCurrentOpenGachaAsync() =>
        Call<GachaTopResponse>(GetCurrentOpenGachaMethod, EmptyBody);

    public UnaryResult<RareCharacterPromptReportResponse[]> GetRareCharacterPromptReportsAsync(GachaPlace gachaPlace) =>
        Call<RareCharacterPromptReportResponse[]>(GetRareCharacterPromptReportsMethod, Pack(gachaPlace));

    public UnaryResult<GachaTopResponse> GetTutorialGachaAsync() =>
        Call<GachaTopResponse>(GetTutorialGachaMethod, EmptyBody);

    public UnaryResult<GachaFestivalResponse> GetGachaFestivalInfoAsync() =>
        Call<GachaFestivalResponse>(GetGachaFestivalInfoMethod, EmptyBody);

    /// <summary>
    /// C# takes a default argument from the static type of the receiver, so this 0 must stay equal
    /// to the one in IGacha.
    /// </summary>
    public UnaryResult<GachaHistoryListResponse> GetGachaHistoriesAsync(int pageNo = 0) =>
        Call<GachaHistoryListResponse>(GetGachaHistoriesMethod, Pack(pageNo));
}
