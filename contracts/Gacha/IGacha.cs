using Solvane.Share.Responses.Gacha;

namespace Solvane.Service2.Api2;

public interface IGacha : IRemoteService<IGacha>
{
    UnaryResult<GachaResultResponse> DrawGachaWithCountAsync(int gachaId, GachaPlace drawGachaPlace, int count);

    UnaryResult<GachaLotteryOmakeResultResponse> DrawLotteryOmakeAsync(int no);

    UnaryResult<GachaTopResponse> GetCurrentOpenGachaAsync();

    UnaryResult<RareCharacterPromptReportResponse[]> GetRareCharacterPromptReportsAsync(GachaPlace gachaPlace);

    UnaryResult<GachaTopResponse> GetTutorialGachaAsync();

    UnaryResult<GachaFestivalResponse> GetGachaFestivalInfoAsync();

    UnaryResult<GachaHistoryListResponse> GetGachaHistoriesAsync(int pageNo = 0);
}
