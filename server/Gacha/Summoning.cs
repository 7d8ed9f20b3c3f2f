using Solvane.Share.Logics;
using Solvane.Share.Responses.Gacha;
using Solvane.Share.Responses.Shared.GettingItems;

namespace Solvane.Server;

/// <summary>Takes the price of a draw, lets luck choose, and hands over what it has chosen.</summary>
internal sealed class Summoning(
    GachaTables tables, GachaCatalogue catalogue, Possessions possessions, GiftBoxes gifts, Deeds deeds, Store store, Calendar calendar, TimeProvider time, Random random)
{
    public const int MostResults = 10;

    private const int LongestHistory = 200;

    /// <summary>The results of one draw.</summary>
    public static GachaPrize[] Roll(GachaRow gacha, PrizeGroup[] groups, Random luck) =>
    [
        .. from number in Enumerable.Range(1, gacha.LotCount)
           let pool = number == gacha.LotCount && gacha.Promise is { } least
               ? Array.FindAll(groups, kind => kind.RankGroup != GachaDrawDetailRankGroup.Item && kind.Prizes[0].Rank >= least)
               : groups
           select luck.Pick(luck.Pick(pool, static kind => kind.Weight).Prizes, static prize => prize.Shares),
    ];

    /// <param name="player">Who draws.</param>
    /// <param name="gachaId">What they draw.</param>
    /// <param name="place">The tab that they draw from; none from a link.</param>
    /// <param name="count">How often.</param>
    public GachaResultResponse Draw(Player player, int gachaId, GachaPlace place, int count)
    {
        var gacha = Array.Find(tables.Gacha, row => row.GachaId == gachaId) ?? throw Refusal.Because("這個轉蛋已經結束了。");
        var selection = catalogue.SelectionOf(gacha);
        Refusal.Unless(catalogue.IsOpen(player, selection), "這個轉蛋已經結束了。");
        Refusal.Unless(count >= 1 && count <= (selection.IsTutorial ? 1 : MostResults / gacha.LotCount));
        Refusal.Unless(Enum.IsDefined(place) && selection.Places.HasFlag(place.ToGachaPlaces()));
        if (selection.IsTutorial && player.Summons.FirstCharacterId != 0)
        {
            return ShowAgain(player, gacha);
        }

        var drawn = catalogue.TimesDrawn(player, gacha);
        Refusal.Unless(drawn + count <= (gacha.DailyLimit ?? int.MaxValue), "今天的次數已經用完了。");
        var cost = Enumerable.Range(drawn, count).Sum(gacha.PriceAfter);
        possessions.Take(player, new Reward(gacha.PaymentType.ToObjectCategory(), gacha.TicketId ?? 0, cost));

        var groups = catalogue.PrizesFor(player, selection);
        GachaPrize[] prizes = [.. Enumerable.Range(0, count).SelectMany(_ => Roll(gacha, groups, random))];
        player.Summons.Counts[gachaId] = new(drawn + count, calendar.Today);
        player.Summons.Lotteries += gacha.HasLottery ? count : 0;
        if (selection.IsTutorial)
        {
            player.Summons.FirstCharacterId = prizes[0].Reward.Id;
        }

        Record(player, gacha, place == GachaPlace.None ? GachaCatalogue.Tabs.First(tab => selection.Places.HasFlag(tab.ToGachaPlaces())) : place, prizes);
        var result = Present(player, gachaId, prizes);
        (result.PaymentType, result.Cost, result.DrawCountByGachaId) = (gacha.PaymentType, cost, catalogue.CountsOf(player, gacha.SelectId));
        return result;
    }

    /// <summary>Gives prizes, and plans the show for them.</summary>
    public GachaResultResponse Present(Player player, int gachaId, GachaPrize[] prizes)
    {
        var arrivals = Array.ConvertAll(prizes, prize => possessions.Give(player, prize.Reward).Characters.FirstOrDefault());
        return Describe(player, gachaId, prizes, arrivals);
    }

    /// <summary>Plans the show for a first meeting, and gives nothing.</summary>
    public GachaResultResponse Preview(Player player, int gachaId, GachaPrize prize) =>
        Describe(player, gachaId, [prize], [new() { CharacterGetResult = new() { IsFirstGet = true }, LevelExcessRewards = [], SkillLevelExcessRewards = [] }]);

    /// <summary>The reply can't tell the client of new possessions, so the prize goes to the gift box.</summary>
    public GachaLotteryOmakeResultResponse OpenLottery(Player player, int no)
    {
        Refusal.Unless(player.Summons.Lotteries > 0, "沒有可以打開的寶箱。");
        Refusal.Unless(no >= 1 && no <= tables.GachaLottery.Length);
        player.Summons.Lotteries--;
        var prize = random.Pick(tables.GachaLottery, static row => row.Weight);
        gifts.Send(player, "十連轉蛋的寶箱", prize.Object);
        return new() { No = no, Result = GachaCatalogue.RecordOf(prize), LotteryOmakeInfos = Array.ConvertAll(tables.GachaLottery, GachaCatalogue.RecordOf) };
    }

    public GachaDrawResultResponse RecordOf(GachaPrize prize, int no, CharacterGetResultResponse? got = null) => new()
    {
        No = no,
        SolvaneObject = catalogue.RecordOf(prize.Reward),
        Rank = (int)prize.Rank,
        Num = prize.Reward.Count,
        IsFirstGet = got?.IsFirstGet ?? false,
        IsSkillLevelMax = got?.IsSkillLevelMax ?? false,
        BeforeLevel = got?.BeforeLevel ?? 0,
        AfterLevel = got?.AfterLevel ?? 0,
        BeforeExp = got?.BeforeExp ?? 0,
        AfterExp = got?.AfterExp ?? 0,
        BeforeRawSkillLevel = got?.BeforeRawSkillLevel ?? 0,
        AfterRawSkillLevel = got?.AfterRawSkillLevel ?? 0,
        Omake = [],
    };

    /// <summary>Who was cut off during the lesson sees its draw once more, and gets nothing more.</summary>
    private GachaResultResponse ShowAgain(Player player, GachaRow gacha)
    {
        var prize = tables.Prizes[gacha.SelectId].SelectMany(static group => group.Prizes).First(prize => prize.Reward.Id == player.Summons.FirstCharacterId);
        return Preview(player, gacha.GachaId, prize);
    }

    private GachaResultResponse Describe(Player player, int gachaId, GachaPrize[] prizes, GotCharacterResponse?[] arrivals) => new()
    {
        GachaId = gachaId,
        Results = [.. prizes.Select((prize, index) => RecordOf(prize, index + 1, arrivals[index]?.CharacterGetResult))],
        ReplaceUserData = possessions.Of(player),
        GachaEffect = GachaShows.Plan(prizes.Max(static prize => prize.Rank), random),
        LevelExcessRewards = [.. arrivals.SelectMany(static got => got?.LevelExcessRewards ?? [])],
        SkillLevelExcessRewards = [.. arrivals.SelectMany(static got => got?.SkillLevelExcessRewards ?? [])],
        DrawCountByGachaId = [],
        UnreadLotteryOmake = catalogue.LotteryOf(player)!,
    };

    private void Record(Player player, GachaRow gacha, GachaPlace place, GachaPrize[] prizes)
    {
        var (now, summons) = (time.GetUtcNow(), player.Summons);
        summons.History = [.. prizes.Reverse().Select(prize => new Drawn(gacha.GachaId, now, prize.Reward, prize.Rank)).Concat(summons.History).Take(LongestHistory)];
        deeds.Report(player, Deed.Summon, prizes.Length);
        foreach (var prize in prizes.Where(static prize => prize is { Rank: CharacterRank.SSR, Reward.Category: ObjectCategory.Character }))
        {
            store.One<RareDraws>().Add(new(place, player.Uid, gacha.GachaId, prize.Reward.Id, now));
        }
    }
}
