using Solvane.Service2.Api2;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Server;

internal sealed class GachaAnswers(
    Session session, GachaTables tables, GameTables game, GachaCatalogue catalogue, Summoning summoning, Store store, Players players, PlayerRecords records, TimeProvider time)
    : IAnswers<IGacha>
{
    private const int PageSize = 20;

    public GachaTopResponse GetCurrentOpenGachaAsync() => catalogue.Of(session.Player, isTutorial: false);

    public GachaTopResponse GetTutorialGachaAsync() => catalogue.Of(session.Player, isTutorial: true);

    public GachaFestivalResponse GetGachaFestivalInfoAsync() => catalogue.FestivalRecord();

    public GachaResultResponse DrawGachaWithCountAsync(int gachaId, GachaPlace drawGachaPlace, int count) => summoning.Draw(session.Player, gachaId, drawGachaPlace, count);

    public GachaLotteryOmakeResultResponse DrawLotteryOmakeAsync(int no) => summoning.OpenLottery(session.Player, no);

    /// <summary>Pages 0 and 1 are both the first.</summary>
    public GachaHistoryListResponse GetGachaHistoriesAsync(int pageNo)
    {
        var page = session.Player.Summons.History.Page(pageNo, PageSize);
        return new() { PageNo = page.Number, Length = page.ItemCount, Histories = Array.ConvertAll(page.Items, RecordOf) };
    }

    public RareCharacterPromptReportResponse[] GetRareCharacterPromptReportsAsync(GachaPlace gachaPlace) =>
    [
        .. from draw in store.All<RareDraws>().SelectMany(static board => board.Draws)
           where draw.Place == gachaPlace
           let user = records.User(players.Peek(draw.Uid)!)
           select new RareCharacterPromptReportResponse
           {
               GachaPlace = draw.Place,
               Uid = draw.Uid,
               UserName = user.Name,
               DisplayJobId = user.DisplayJobId,
               AvatarInfoResponse = user.AvatarInfo,
               GetDate = time.ToLocal(draw.At),
               GachaId = draw.GachaId,
               CharacterId = draw.CharacterId,
               CharacterGroupId = game.Characters[draw.CharacterId].CharacterGroupId,
           },
    ];

    private GachaHistoryResponse RecordOf(Drawn drawn) => new()
    {
        GachaId = drawn.GachaId,
        GachaName = Array.Find(tables.Gacha, gacha => gacha.GachaId == drawn.GachaId) is { } known ? catalogue.SelectionOf(known).Name : "",
        DrawDateTime = time.ToLocal(drawn.At),
        DrawResult = summoning.RecordOf(new(drawn.Reward, drawn.Rank), 1),
    };
}
