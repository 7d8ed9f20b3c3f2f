/*
 * Builds the responses that show a player's colosseum state, both to the player and to others.
 * UserOf, DeckOf and SeasonOf make up the full view that Of returns and that is put into the
 * initial user data, while CardOf and RowOf show a player as an opponent and as a line of the
 * ranking. Ranks aren't stored with the points but asked of the League each time, and rewards,
 * prices and schedules come straight from the tables. Nothing here changes a player, so callers
 * who need a state that is up to date must call league.CatchUp first.
 */
using Solvane.Share.Logics;
using Solvane.Share.Responses.Colosseum;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>Players' places in the colosseum as clients see them.</summary>
internal sealed class ColosseumRecords(GameTables game, ColosseumTables tables, League league, DeckRecords decks, CharacterRecords characters, Ranks ranks, Guilds guilds)
    : IFills<InitialUserDataResponse>, IFills<UserProfileResponse>
{
    /// <summary>
    /// The whole view goes into the first data a client gets, whereas a profile carries only the
    /// user part, without deck and season.
    /// </summary>
    public void Fill(Player player, InitialUserDataResponse record) => record.ColosseumInfo = Of(player);

    public void Fill(Player player, UserProfileResponse record) => record.ColosseumUser = UserOf(player);

    public ColosseumResponse Of(Player player) => new() { User = UserOf(player), Deck = DeckOf(player), RankingBattle = SeasonOf(player), SpecialEffects = league.SpecialEffects };

    /// <summary>
    /// The present rank follows from the points and can fall, while BestRecordRank keeps the
    /// highest one reached. The count of free battles stops at the limit: with FreeWins at 10, 7
    /// wins show as 7 and 25 wins as 10. A player without a guild gets an empty name, not null.
    /// </summary>
    public ColosseumUserResponse UserOf(Player player)
    {
        var state = player.Colosseum;
        return new()
        {
            Uid = player.Uid,
            Rank = league.RankAt(state.Point),
            Point = state.Point,
            BestRecordRank = state.BestRank,
            TotalRankingBattleWinNum = state.LeagueWins,
            TotalRankingBattleLoseNum = state.LeagueLosses,
            TotalFriendBattleWinNum = state.FriendWins,
            TotalFriendBattleLoseNum = state.FriendLosses,
            TutorialBattleClearNum = state.TutorialWins,
            FreeCostRankingBattleNum = Math.Min(state.LeagueWins, league.Rules.FreeWins),
            GuildName = guilds.Of(player.Uid)?.Name ?? "",
            LoseRewardRequireCount = state.UnrewardedLosses,
        };
    }

    /// <summary>The mean of the four decks that fight.</summary>
    public int PowerOf(Player player) => (int)JobConstants.AllRoleTypes.Average(role => decks.PowerOf(player, player.ColosseumDeck(role)).TotalPower());

    /// <summary>A player as an opponent.</summary>
    public ColosseumPlayerResponse CardOf(Player player) => new()
    {
        Uid = player.Uid,
        Name = player.Name,
        Rank = league.RankAt(player.Colosseum.Point),
        OperationRoleType = player.ColosseumRole,
        AverageParameter = PowerOf(player),
        UserLevel = ranks.Of(player).Level,
        Decks = JobConstants.AllRoleTypes.ToDictionary(static role => role, role => DeckOf(player, decks.Fielded(player, player.ColosseumDeck(role)))),
        AvatarInfo = player.Looks.Shown,
        GuildName = guilds.Of(player.Uid)?.Name ?? "",
        Point = player.Colosseum.Point,
    };

    /// <summary>
    /// The place is the caller's to give, counted from 1; it isn't checked against the standings
    /// here. The job shown is that of the deck for the role the player steers, but the power is the
    /// mean over the decks of all roles.
    /// </summary>
    public ColosseumRankingUserResponse RowOf(Player player, int place) => new()
    {
        Uid = player.Uid,
        Name = player.Name,
        RoleType = player.ColosseumRole,
        JobId = decks.JobOf(player.ColosseumDeck(player.ColosseumRole)).JobId,
        AvatarInfo = player.Looks.Shown,
        Ranking = place,
        Point = player.Colosseum.Point,
        AverageParameter = PowerOf(player),
    };

    /// <summary>
    /// The season's end is a moment that no longer belongs to it, so the client gets the last
    /// second before: an end at 05:00:00 is sent as 04:59:59. Wins beyond the daily rewards aren't
    /// shown: with 3 rewards and 5 wins the count is 3. Matching is announced only if the hour is
    /// right and the league is open to this player.
    /// </summary>
    public ColosseumRankingBattleHomeInfoResponse HomeOf(Player player) => new()
    {
        EventName = League.NameOf(league.Season.Number),
        FromDate = league.Season.From,
        ToDate = league.Season.To.AddSeconds(-1),
        DailyRewardMaxCount = tables.ColosseumDailyReward.Length,
        DailyRewardGetCount = Math.Min(league.DayOf(player).Wins, tables.ColosseumDailyReward.Length),
        IsMatchingTime = league.IsMatchingTime && league.IsOpenTo(player),
    };

    /// <summary>
    /// There is a single colosseum deck, always with the id 1, which bundles one deck for each of
    /// four roles. The client's supporter fields are filled from the Hunter role. Strategies the
    /// player hasn't chosen come as the defaults of StrategyOf.
    /// </summary>
    private static ColosseumDeckResponse DeckOf(Player player) => new()
    {
        ColosseumDeckId = 1,
        Name = player.Colosseum.DeckName,
        FighterDeckId = player.ColosseumDeckId(RoleType.Fighter),
        FighterAutoOperationStrategyType = player.Colosseum.StrategyOf(RoleType.Fighter),
        SorcererDeckId = player.ColosseumDeckId(RoleType.Sorcerer),
        SorcererAutoOperationStrategyType = player.Colosseum.StrategyOf(RoleType.Sorcerer),
        HealerDeckId = player.ColosseumDeckId(RoleType.Healer),
        HealerAutoOperationStrategyType = player.Colosseum.StrategyOf(RoleType.Healer),
        SupporterDeckId = player.ColosseumDeckId(RoleType.Hunter),
        SupporterAutoOperationStrategyType = player.Colosseum.StrategyOf(RoleType.Hunter),
        OperationRoleType = player.ColosseumRole,
    };

    /// <summary>
    /// One role's deck with its characters, as an opponent sees it. CardOf passes the deck as
    /// fielded, which need not equal the one the player has saved.
    /// </summary>
    private ColosseumPlayerDeckResponse DeckOf(Player player, Deck deck)
    {
        var job = decks.JobOf(deck);
        // Positions are numbered before the empty ones are dropped, so the others keep their
        // places: with members in the first and third place only, the keys are 1 and 3. Filtering
        // first would move the third character to 2.
        return new()
        {
            RoleType = deck.Role,
            JobId = job.JobId,
            AutoOperationStrategyType = player.Colosseum.StrategyOf(deck.Role),
            Characters = deck.Members.Select(group => characters.FindOfGroup(player, group)).Index()
                .Where(static place => place.Item is not null)
                .ToDictionary(static place => place.Index + 1, place => characters.Of(player, place.Item!)),
            JobSkills = [game.SkillOf(job.CommandSkill1.CommandSkillId), game.SkillOf(job.CommandSkill2.CommandSkillId)],
            Accessories = [],
        };
    }

    /// <summary>
    /// Joins the player's counters with the season's dates and the tables of rewards and prices, so
    /// that the client can draw the whole league page from one response.
    /// </summary>
    private ColosseumRankingBattleResponse SeasonOf(Player player)
    {
        // Season, day and rules are each read once, so that all fields below agree with each
        // other.
        var (season, day, rules) = (league.Season, league.DayOf(player), league.Rules);
        // Each row of the price table stands for one purchase a day: with 3 rows and 1 purchase, 2
        // are left. RunRewards counts only if the player's stored season is the current one; a
        // record that still holds an earlier season shows 0 and not that season's count. The end
        // date is again the last second within the season.
        return new()
        {
            User = new()
            {
                Ranking = league.PlaceOf(player),
                DailyBattleNum = day.Battles,
                RemainDailyBattleNum = league.BattlesLeft(player),
                DailyRemainBattleShopBuyNum = day.Purchases,
                RemainDailyShopBuyNum = tables.ColosseumBattlePrice.Length - day.Purchases,
                GetedWinningRewardCount = player.Colosseum.Season.Number == season.Number ? player.Colosseum.Season.RunRewards : 0,
            },
            Event = new() { EventId = season.Number, FromDate = season.From, ToDate = season.To.AddSeconds(-1) },
            CanJoinRankingBattle = true,
            IsRankingBattleTutorialEnd = league.IsOpenTo(player),
            JoinConditionDesc = "",
            MatchingScheduleTimes = tables.ColosseumSchedule,
            RankUpRewards = tables.ColosseumRankUpReward,
            RankingRewards = tables.ColosseumRankingReward,
            RankRewards = tables.ColosseumRankReward,
            WinningReward = tables.ColosseumWinningReward,
            BattleRewards = tables.ColosseumBattleReward,
            LoseRewards = tables.ColosseumLoseReward,
            RemainBattleNumShopInfos = tables.ColosseumBattlePrice,
            RequireTutorialBattleNum = rules.TutorialWins,
            RequireRewardConditionBattleNum = rules.SeasonBattles,
            FreeCostBattleMaxNum = rules.FreeWins,
            DailyBattleMaxNum = rules.DailyBattles,
            BattleRewardBoxIcons =
            [
                .. tables.ColosseumBox.Select(static box =>
                    new ColosseumBattleRewardBoxIconMasterResponse { BoxType = box.BoxType, BoxName = box.Name, BoxCloseIcon = box.ClosedIcon, BoxOpenIcon = box.OpenIcon }),
            ],
            DailyBattleInfo = new()
            {
                DailyBattleId = day.Date.DayNumber,
                WinCount = day.Wins,
                Rewards = tables.ColosseumDailyReward,
                Name = "每日對戰",
                Desc = $"不消耗參加次數，每天前{rules.DailyBattles}勝都有報酬。",
                Banner = rules.DailyBanner,
            },
        };
    }
}
