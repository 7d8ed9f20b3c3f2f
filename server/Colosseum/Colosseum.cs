/*
 * Answers the colosseum requests of the session's player, from deck settings and opponents' cards
 * to rankings, results and extra battles. The player's own state is mostly reached through State,
 * which runs league.CatchUp at every read, and ColosseumRecords turns stored state into responses.
 * Nothing is fought here: DuelRewards.Settle leaves the outcome of a duel in LastResult, and the
 * two result methods read it back when the client asks. Invitations to friends are handed on to
 * FriendDuels.
 */
using Solvane.Server.Battles;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Colosseum;
using Solvane.Shared.Enums;
using Solvane.Shared.Responses.Colosseum;

namespace Solvane.Server;

internal sealed class Colosseum(Session session, Players players, Possessions possessions, League league, ColosseumRecords records, Duels duels, FriendDuels friendDuels)
    : IAnswers<IColosseum>
{
    private const int LongestDeckName = 12;
    private const int ListedPlaces = 100;

    private Player Player => session.Player;

    /// <summary>
    /// CatchUp runs again at each use, so a method that reads State twice asks the league twice.
    /// </summary>
    private ColosseumState State => league.CatchUp(Player);

    public ColosseumResponse GetColosseumDataAsync()
    {
        // The returned state is dropped on purpose: records.Of reads the player's section by
        // itself, so the catching up has to come before it.
        league.CatchUp(Player);
        return records.Of(Player);
    }

    public ColosseumRankingBattleHomeInfoResponse GetHomeInfoAsync() => records.HomeOf(Player);

    public void ChangeAutoOperationStrategyTypeAsync(int colosseumDeckId, RoleType roleType, AutoOperationStrategyType autoOperationStrategyType)
    {
        // Both values are checked before the write, because the role becomes a key of Strategies
        // and StrategyOf would hand out whatever is stored under it.
        Refusal.Unless(JobConstants.AllRoleTypes.Contains(roleType) && Team.IsOffered(autoOperationStrategyType));
        State.Strategies[roleType] = autoOperationStrategyType;
    }

    public void ChangeColosseumDeckNameAsync(int colosseumDeckId, string name) => State.DeckName = PlayerText.Cut(name, LongestDeckName);

    public void ChangeOperationRoleTypeAsync(int colosseumDeckId, RoleType roleType)
    {
        Refusal.Unless(JobConstants.AllRoleTypes.Contains(roleType));
        State.Role = roleType;
    }

    public ColosseumPlayerResponse GetOtherPlayerResponseAsync(uint uid) => records.CardOf(players.Get(uid));

    public ColosseumPlayerResponse GetShadowPlayerResponseAsync(uint shadowUid)
    {
        // CardOf builds a new response at each call, so the changes below touch this answer and
        // not the other player's record. The shown power is capped at the asker's own: a shadow of
        // 9000 met by a player of 7000 is shown with 7000.
        var card = GetOtherPlayerResponseAsync(shadowUid);
        (card.IsShadowPlayer, card.AverageParameter) = (true, Math.Min(card.AverageParameter, records.PowerOf(Player)));
        return card;
    }

    public ColosseumPlayerResponse GetTutorialCpuPlayerResponseAsync()
    {
        // The cap differs from a shadow's: it is SparringPowerOf, not the player's full power.
        var card = records.CardOf(duels.SparringPartnerOf(Player));
        (card.IsCpuPlayer, card.AverageParameter) = (true, Math.Min(card.AverageParameter, duels.SparringPowerOf(Player)));
        return card;
    }

    /// <summary>
    /// A running duel of another type gives null, just as no duel does, so the client has to ask
    /// with the type it means to resume.
    /// </summary>
    public ExecutingColosseumBattleResponse? GetExecutingColosseumPlayerBattleAsync(ColosseumPlayerBattleFieldType battleFieldType) =>
        duels.ExecutingOf(session.Uid) is { } running && running.BattleFieldType == battleFieldType ? running : null;

    /// <summary>
    /// Null if there is no last result or if it came from a duel that doesn't count as a ranking
    /// battle. Points and rewards are those that Settle stored, the ranks are worked out again from
    /// the stored points, and the streak and the day's wins are the present ones.
    /// </summary>
    public ColosseumRankingBattleResultResponse? GetColosseumRankingBattleResultAsync() => State.LastResult is not { } result || !result.Type.IsRankingBattle() ? null : new()
    {
        BattleFieldType = result.Type,
        User = records.UserOf(Player),
        BattleResult = OutcomeOf(result),
        BeforePoint = result.PointBefore,
        AfterPoint = result.PointAfter,
        BeforeRank = league.RankAt(result.PointBefore),
        AfterRank = league.RankAt(result.PointAfter),
        ResultReward = Holdings(),
        RankUpRewardTargetRanks = result.NewRanks,
        BoxReward = result.Box is { } box ? new() { BoxType = result.BoxType, RewardItem = box.ToRecord() } : null!,
        WinningStreakNumReward = result.RunReward?.ToRecord()!,
        WinningStreakNum = result.Type == ColosseumPlayerBattleFieldType.RankingBattle ? State.Season.WinsInARow : 0,
        DailyBattleResult = result.DailyReward is { } daily ? new() { WinNum = State.Day.Wins, RewardItem = daily.ToRecord() } : null!,
        GoisuResultResponses = result.Goisu,
        SpecialPopupInfos = [],
        LoseReward = result.LossReward?.ToRecord()!,
    };

    /// <summary>
    /// Only a last result of the tutorial type is answered; a later duel of another type replaces
    /// it, and this then gives null.
    /// </summary>
    public ColosseumTutorialBattleResultResponse? GetColosseumTutorialBattleResultAsync() =>
        State.LastResult is not { Type: ColosseumPlayerBattleFieldType.TutorialBattle } result ? null : new()
        {
            User = records.UserOf(Player),
            BattleResult = OutcomeOf(result),
            BeforePoint = result.PointBefore,
            AfterPoint = result.PointAfter,
            BeforeRank = league.RankAt(result.PointBefore),
            AfterRank = league.RankAt(result.PointAfter),
            ResultReward = Holdings(),
            RankUpRewardTargetRanks = result.NewRanks,
            GoisuResultResponses = result.Goisu,
        };

    /// <summary>
    /// Index counts from 0 and places from 1. The first 100 are listed, and the player's own row is
    /// added if it lies further down: someone in place 250 gets 101 rows, someone in place 30 gets
    /// no second row.
    /// </summary>
    public ColosseumRankingUserResponse[] GetRankingUsersAsync() =>
        [.. league.Standings().Index().Where(entry => entry.Index < ListedPlaces || entry.Item.Uid == session.Uid).Select(entry => records.RowOf(entry.Item, entry.Index + 1))];

    public ColosseumRecentBattleHistoryResponse[] GetRecentBattleHistoryAsync() => [.. State.History];

    public ColosseumRankingBattlePointResetAndRewardGetResultResponse? GetRewardAndResetPointAsync()
    {
        // The closing is kept in a local, because the property is cleared before the response is
        // built from it.
        if (State.Closing is not { } closing)
        {
            return null;
        }

        // Clearing it makes the notice appear once; a second call returns null. No reward is lost
        // by that, as they were paid before.
        State.Closing = null;
        return new()
        {
            EventName = League.NameOf(closing.Season),
            IsRewardGet = closing.IsRewarded,
            FixRank = closing.Rank,
            FixPoint = State.Point,
            FixRanking = closing.Place,
            RankRewards = Array.ConvertAll(closing.RankRewards, static reward => reward.ToRecord()),
            RankingRewards = Array.ConvertAll(closing.PlaceRewards, static reward => reward.ToRecord()),
        };
    }

    /// <summary>The gil is taken when an opponent is found.</summary>
    public void SetBattleRemainNumShopBuyReservedDateAsync()
    {
        // No price means that the day's purchases are used up. The player must be able to pay now,
        // though nothing is taken yet.
        var price = league.NextPrice(Player) ?? throw Refusal.Because("今天的參加次數已經買完了。");
        Refusal.Unless(possessions.Has(Player, Reward.Gil(price)), "金幣不足。");
        // Only the wish is noted. Asking twice leaves one reservation, since it is a flag and not
        // a count.
        State.Day.IsPurchaseReserved = true;
    }

    public ColosseumPowerLimit[] GetFriendBattlePowerLimitsAsync() => Enum.GetValues<ColosseumPowerLimit>();

    public void InviteToFriendBattleAsync(ChatRoomId chatRoomId, bool isRequiredNorification) => friendDuels.Invite(Player, chatRoomId);

    /// <summary>
    /// There are two outcomes only, so whatever isn't won is shown as a defeat.
    /// </summary>
    private static ColosseumBattleResultType OutcomeOf(DuelResult result) => result.IsWon ? ColosseumBattleResultType.Victory : ColosseumBattleResultType.Defeat;

    /// <summary>Rewards wait in the gift box, so nothing is new here but the price of an extra battle.</summary>
    private ColosseumResultRewardResponse Holdings() => new() { CharacterGetResults = [], SolvaneUserData = possessions.Of(Player), OpenedObjects = [], ReleasedRecipeIds = [] };
}
