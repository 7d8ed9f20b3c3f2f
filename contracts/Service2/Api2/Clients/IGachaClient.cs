/*
 * Issues the IGacha requests as gRPC unary calls. Every request method packs its arguments in
 * declared order, or sends EmptyBody when there are none, and Call turns the reply into the type
 * named in angle brackets. Drawing, listing and history calls are independent here: no result of
 * one is kept for the next.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Service2.Api2;

public class IGachaClient : ServiceClient<IGacha>, IGacha
{
    /// <summary>
    /// All descriptors have the same C# type, so passing the wrong one to Call compiles; the body
    /// and reply type must be matched to it by hand.
    /// </summary>
    private static readonly Method<byte[], byte[]> DrawGachaWithCountMethod = UnaryMethod("IGacha", "DrawGachaWithCount");
    private static readonly Method<byte[], byte[]> DrawLotteryOmakeMethod = UnaryMethod("IGacha", "DrawLotteryOmake");
    private static readonly Method<byte[], byte[]> GetCurrentOpenGachaMethod = UnaryMethod("IGacha", "GetCurrentOpenGacha");
    private static readonly Method<byte[], byte[]> GetRareCharacterPromptReportsMethod = UnaryMethod("IGacha", "GetRareCharacterPromptReports");
    private static readonly Method<byte[], byte[]> GetTutorialGachaMethod = UnaryMethod("IGacha", "GetTutorialGacha");
    private static readonly Method<byte[], byte[]> GetGachaFestivalInfoMethod = UnaryMethod("IGacha", "GetGachaFestivalInfo");
    private static readonly Method<byte[], byte[]> GetGachaHistoriesMethod = UnaryMethod("IGacha", "GetGachaHistories");

    public IGachaClient()
    {
    }

    public IGachaClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<GachaResultResponse> DrawGachaWithCountAsync(int gachaId, GachaPlace drawGachaPlace, int count) =>
        Call<GachaResultResponse>(DrawGachaWithCountMethod, Pack(gachaId, drawGachaPlace, count));

    public UnaryResult<GachaLotteryOmakeResultResponse> DrawLotteryOmakeAsync(int no) =>
        Call<GachaLotteryOmakeResultResponse>(DrawLotteryOmakeMethod, Pack(no));

    public UnaryResult<GachaTopResponse> GetCurrentOpenGachaAsync() =>
        Call<GachaTopResponse>(GetCurrentOpenGachaMethod, EmptyBody);

    public UnaryResult<RareCharacterPromptReportResponse[]> GetRareCharacterPromptReportsAsync(GachaPlace gachaPlace) =>
        Call<RareCharacterPromptReportResponse[]>(GetRareCharacterPromptReportsMethod, Pack(gachaPlace));

    /// <summary>
    /// Replies with the same type as GetCurrentOpenGachaAsync and also sends no arguments, so only
    /// the descriptor tells the two requests apart.
    /// </summary>
    public UnaryResult<GachaTopResponse> GetTutorialGachaAsync() =>
        Call<GachaTopResponse>(GetTutorialGachaMethod, EmptyBody);

    public UnaryResult<GachaFestivalResponse> GetGachaFestivalInfoAsync() =>
        Call<GachaFestivalResponse>(GetGachaFestivalInfoMethod, EmptyBody);

    /// <summary>
    /// Calling it without an argument still packs a page number, 0, rather than sending EmptyBody.
    /// </summary>
    public UnaryResult<GachaHistoryListResponse> GetGachaHistoriesAsync(int pageNo = 0) =>
        Call<GachaHistoryListResponse>(GetGachaHistoriesMethod, Pack(pageNo));

    protected override ServiceClient<IGacha> Create() => new IGachaClient();
}
