/*
 * Declares the gacha service calls, which IGachaClient implements. The two draw calls lack the
 * OnlyAsks mark that the five queries carry.
 */
using Solvane.Share.Responses.Gacha;

namespace Solvane.Service2.Api2;

public interface IGacha : IRemoteService<IGacha>
{
    UnaryResult<GachaResultResponse> DrawGachaWithCountAsync(int gachaId, GachaPlace drawGachaPlace, int count);

    UnaryResult<GachaLotteryOmakeResultResponse> DrawLotteryOmakeAsync(int no);

    [OnlyAsks]
    UnaryResult<GachaTopResponse> GetCurrentOpenGachaAsync();

    [OnlyAsks]
    UnaryResult<RareCharacterPromptReportResponse[]> GetRareCharacterPromptReportsAsync(GachaPlace gachaPlace);

    [OnlyAsks]
    UnaryResult<GachaTopResponse> GetTutorialGachaAsync();

    [OnlyAsks]
    UnaryResult<GachaFestivalResponse> GetGachaFestivalInfoAsync();

    /// <summary>
    /// Pages count from 0, so leaving out the argument asks for the first one.
    /// </summary>
    [OnlyAsks]
    UnaryResult<GachaHistoryListResponse> GetGachaHistoriesAsync(int pageNo = 0);
}
