using Solvane.Share.Responses.Colosseum;
using Solvane.Shared.Enums;

namespace Solvane.Server;

/// <summary>The colosseum's seasons, ranks and places, and what a league battle costs.</summary>
internal sealed class League(GameTables game, ColosseumTables tables, Calendar calendar, Store store, Players players, Possessions possessions, GiftBoxes gifts) : IGrowsPlayers
{
    private const string SeasonKind = "ColosseumSeason";
    private const int EffectsPerSeason = 2;
    private const int ResidentTopPoint = 1300;
    private const int ResidentSpread = 60;

    public ColosseumRuleRow Rules => tables.ColosseumRule;

    /// <summary>Seasons follow each other without a gap.</summary>
    public Occasion Season => calendar.Latest(SeasonKind, 1);

    public bool IsMatchingTime =>
        new TimeSpan(calendar.Now.Hour, calendar.Now.Minute, calendar.Now.Second) is var time
        && Array.Exists(tables.ColosseumSchedule, window => window.FromTime <= time && time <= window.ToTime);

    /// <summary>Each season has the next few of the table.</summary>
    public ColosseumSpecialEffectResponse[] SpecialEffects =>
    [
        .. Enumerable.Range(Math.Abs(Season.Number) * EffectsPerSeason, EffectsPerSeason).Select(index => tables.ColosseumSpecialEffect[index % tables.ColosseumSpecialEffect.Length]),
    ];

    private IEnumerable<ColosseumRankMasterResponse> Ranks => game.Master.ColosseumRankMasterResponses.OrderBy(static rank => rank.RequirePoint);

    public static string NameOf(int season) => $"第{season + 1}季 燈火聯盟戰";

    public void Grow(Player player, Growth growth)
    {
        if (player.IsResident)
        {
            var state = player.Colosseum;
            state.Point = growth.Between(Rules.InitialPoints, ResidentTopPoint) + growth.Random.Next(ResidentSpread);
            (state.TutorialWins, state.BestRank, state.LeagueWins) = (Rules.TutorialWins, RankAt(state.Point), state.Point / Rules.WinPoints);
        }
    }

    public int RankAt(int point) => Ranks.Last(rank => rank.RequirePoint <= point).Rank;

    public bool IsOpenTo(Player player) => player.Colosseum.TutorialWins >= Rules.TutorialWins;

    /// <summary>Today's counters, to read. They are the stored ones after <see cref="CatchUp"/>.</summary>
    public ColosseumDay DayOf(Player player) => player.Colosseum.Day.Date == calendar.Today ? player.Colosseum.Day : new() { Date = calendar.Today };

    /// <summary>Those who take part in the season, the best first.</summary>
    public Player[] Standings() => Standings(Season.Number);

    /// <summary>0 for one who hasn't fought in the season.</summary>
    public int PlaceOf(Player player) => TakesPart(player, Season.Number) ? PlaceOf(player, Season.Number) : 0;

    /// <summary>Begins the player's day and season, and closes the season before.</summary>
    public ColosseumState CatchUp(Player player)
    {
        var state = player.Colosseum;
        state.Day = DayOf(player);
        if (state.Season.Number != Season.Number)
        {
            if (state.Season.Battles > 0)
            {
                Close(player, state);
            }

            state.Season = new() { Number = Season.Number };
        }

        return state;
    }

    public int BattlesLeft(Player player) => Rules.DailyBattles + DayOf(player).Purchases - DayOf(player).Battles;

    /// <summary>Of the day's next extra battle. None when all are bought.</summary>
    public int? NextPrice(Player player) => Array.Find(tables.ColosseumBattlePrice, row => row.BuyNum == DayOf(player).Purchases + 1)?.RequireGil;

    /// <summary>Why the player can't fight such a battle now, if there is a reason.</summary>
    public string? ObstacleTo(Player player, ColosseumPlayerBattleFieldType type) =>
        !IsOpenTo(player) ? "請先在前哨戰取得勝利。"
        : !IsMatchingTime ? "現在不是配對時間。"
        : type != ColosseumPlayerBattleFieldType.RankingBattle || IsFree(player) || BattlesLeft(player) > 0 ? null
        : !DayOf(player).IsPurchaseReserved || NextPrice(player) is not { } price ? "今天的參加次數用完了。"
        : possessions.Has(player, Reward.Gil(price)) ? null
        : "金幣不足。";

    /// <summary>Takes one of the day's battles, and the gil for it if it is an extra one.</summary>
    public void Charge(Player player, ColosseumPlayerBattleFieldType type)
    {
        var day = CatchUp(player).Day;
        if (type != ColosseumPlayerBattleFieldType.RankingBattle || IsFree(player))
        {
            return;
        }

        if (BattlesLeft(player) <= 0)
        {
            possessions.Take(player, Reward.Gil(NextPrice(player) ?? throw Refusal.Invalid()));
            day.Purchases++;
        }

        day.IsPurchaseReserved = false;
        day.Battles++;
    }

    private static bool TakesPart(Player player, int season) => player.IsResident || (player.Colosseum.Season.Number == season && player.Colosseum.Season.Battles > 0);

    private bool IsFree(Player player) => player.Colosseum.LeagueWins < Rules.FreeWins;

    private Player[] Standings(int season) =>
        [.. players.All.Where(player => TakesPart(player, season)).OrderByDescending(static player => player.Colosseum.Point).ThenBy(static player => player.Uid)];

    private int PlaceOf(Player player, int season) => Array.FindIndex(Standings(season), other => other.Uid == player.Uid) + 1;

    /// <summary>Whoever comes first after a season has the places noted for all: those who have been here since belong to the next one.</summary>
    private int FinalPlaceOf(Player player, int season)
    {
        var final = store.Peek<FinalStandings>(season)
            ?? store.Add(new FinalStandings(season, Standings(season).Index().Where(static entry => !entry.Item.IsResident).ToDictionary(static entry => entry.Item.Uid, static entry => entry.Index + 1)));
        return final.Places[player.Uid];
    }

    private void Close(Player player, ColosseumState state)
    {
        var (season, rank, isRewarded) = (state.Season.Number, RankAt(state.Point), state.Season.Battles >= Rules.SeasonBattles);
        var place = FinalPlaceOf(player, season);
        var bands = tables.ColosseumRankingReward.Select(static row => row.RequireRanking).Order().ToArray();
        var band = bands.FirstOrDefault(last => place <= last, bands[^1]);
        state.Closing = new(
            season,
            isRewarded,
            rank,
            place,
            [.. tables.ColosseumRankReward.Where(row => isRewarded && row.Rank == rank).Select(static row => Reward.Of(row.Reward))],
            [.. tables.ColosseumRankingReward.Where(row => isRewarded && row.RequireRanking == band).Select(static row => Reward.Of(row.Reward))]);
        gifts.Send(player, "競技場的季賽報酬", state.Closing.RankRewards);
        gifts.Send(player, "競技場的排名報酬", state.Closing.PlaceRewards);
        state.Point /= 2;
    }
}
