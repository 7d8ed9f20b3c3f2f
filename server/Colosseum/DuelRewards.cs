/*
 * Turns the end of a duel into changed points, counters, rewards and history for one player, so a
 * duel between two people needs one call of Settle for each. Settle starts a new DuelResult in
 * LastResult, changes the counters by the type of duel, and lets Promote finish the result once
 * the points are final. League duels also pass through SettleLeague and then Remember. Rewards are
 * sent and noted in the result at the same time, which lets the client be shown later what has
 * been paid.
 */
using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.Colosseum;
using Solvane.Shared.Enums;

namespace Solvane.Server;

/// <summary>Writes a duel into a player's record, and leaves what it has won in the gift box.</summary>
internal sealed class DuelRewards(ColosseumTables tables, League league, ColosseumRecords records, GiftBoxes gifts, Deeds deeds, Calendar calendar, Random random)
{
    private const int HistoryLength = 10;

    /// <param name="player">Whose record it is.</param>
    /// <param name="opponent">Whom it names.</param>
    /// <param name="type">What the duel was for.</param>
    /// <param name="isWon">Whether the player has won.</param>
    /// <param name="goisu">The player's fine plays.</param>
    /// <param name="isFought">False if somebody gave up before it began. Such a win counts, but there is nothing to be had by arranging it.</param>
    public void Settle(Player player, Player opponent, ColosseumPlayerBattleFieldType type, bool isWon, GoisuResultResponse[] goisu, bool isFought = true)
    {
        // PointBefore is read after CatchUp, so a change that CatchUp makes to the points isn't
        // taken for a gain or loss of this duel.
        var state = league.CatchUp(player);
        var result = state.LastResult = new() { Type = type, IsWon = isWon, PointBefore = state.Point, Goisu = goisu };
        switch (type)
        {
            // The guard itself counts the win, and only if isWon holds, so the order of its two
            // halves matters. The test is for equality, which gives the starting points once: with
            // 3 wins asked for, the third brings them and the fourth only raises the count.
            case ColosseumPlayerBattleFieldType.TutorialBattle when isWon && ++state.TutorialWins == league.Rules.TutorialWins:
                state.Point += league.Rules.InitialPoints;
                break;
            case ColosseumPlayerBattleFieldType.FriendBattle:
                (state.FriendWins, state.FriendLosses) = isWon ? (state.FriendWins + 1, state.FriendLosses) : (state.FriendWins, state.FriendLosses + 1);
                break;
            case ColosseumPlayerBattleFieldType.RankingBattle:
                SettleLeague(player, result, isFought);
                // Has to follow SettleLeague, as the entry's points are the difference that it has
                // made.
                Remember(player, opponent, result);
                break;
        }

        // The win is counted before it is compared, so Day.Wins goes on rising after the last paid
        // win. Last needs the rows in rising order and one that the first win satisfies, or it
        // throws. With rows for 1 and 3 wins, the second win brings the row for 1.
        if (isWon && type is ColosseumPlayerBattleFieldType.RankingBattle or ColosseumPlayerBattleFieldType.RankingDailyRewardBattle && ++state.Day.Wins <= league.Rules.DailyBattles)
        {
            // The last of the day's rewards comes again with each further win.
            result.DailyReward = Send(player, "競技場的每日報酬", tables.ColosseumDailyReward.Last(row => row.RequireWinNum <= state.Day.Wins).Reward);
        }

        // Comes after every change of points, since it records PointAfter and looks for new ranks.
        Promote(player, result);
        deeds.Report(player, Deed.FightInColosseum);
        if (isWon)
        {
            deeds.Report(player, Deed.WinInColosseum);
        }
    }

    private void SettleLeague(Player player, DuelResult result, bool isFought)
    {
        var (state, run) = (player.Colosseum, tables.ColosseumWinningReward);
        // The rank is taken before the points change, so the box or the comfort belongs to the
        // rank in which the duel was fought, even if this win lifts the player out of it.
        var (season, rank) = (state.Season, league.RankAt(state.Point));
        season.Battles++;
        if (!result.IsWon)
        {
            // Points stop at 0: a loss of 10 from 4 points leaves 0. Any loss ends WinsInARow, but
            // not the run towards a reward.
            state.LeagueLosses++;
            (state.Point, season.WinsInARow) = (Math.Max(0, state.Point - league.Rules.LossPoints), 0);
            // A run bears a few losses. If BeforeLosingNum is 3, the third loss wipes out the wins
            // gathered so far and a new run begins.
            if (++season.RunLosses >= run.BeforeLosingNum)
            {
                (season.RunWins, season.RunLosses) = (0, 0);
            }

            // Losses are counted only in ranks that have a row in the table, and the count starts
            // again at 0 once it is paid.
            if (Array.Find(tables.ColosseumLoseReward, row => row.Rank == rank) is { } comfort && ++state.UnrewardedLosses >= comfort.RequireCount)
            {
                (state.UnrewardedLosses, result.LossReward) = (0, Send(player, "競技場的失敗報酬", comfort.Reward));
            }

            return;
        }

        state.LeagueWins++;
        state.Point += league.Rules.WinPoints;
        season.WinsInARow++;
        // A win without a fight still brings points and counts for the run; only the box is left
        // out.
        if (isFought)
        {
            // Each type is listed as often as its weight says: weights of 3 and 1 give four
            // entries, three of them the first type. The reward is then picked from the rows for
            // that type and rank.
            result.BoxType = random.Pick([.. tables.ColosseumBox.SelectMany(static box => Enumerable.Repeat(box.BoxType, box.Weight))]);
            result.Box = Send(player, "競技場的勝利寶箱", random.Pick(Array.FindAll(tables.ColosseumBattleReward, row => (row.Rank, row.BoxType) == (rank, result.BoxType))).Reward);
        }

        // RunRewards is the limit for the season. Once it is reached, the wins are still counted
        // but nothing is sent.
        if (++season.RunWins >= run.RequireWinning && season.RunRewards < run.RewardMaxCount)
        {
            (season.RunWins, season.RunLosses, result.RunReward) = (0, 0, Send(player, "競技場的連勝報酬", run.Reward));
            season.RunRewards++;
        }
    }

    /// <summary>A rank's reward comes once, however often the rank is lost and won again.</summary>
    private void Promote(Player player, DuelResult result)
    {
        var state = player.Colosseum;
        // Taking the higher of the two keeps the range from getting a negative length after a
        // fall. From best rank 3 to 5 the new ranks are 4 and 5; without a climb there are none.
        var reached = Math.Max(state.BestRank, league.RankAt(state.Point));
        (result.PointAfter, result.NewRanks) = (state.Point, [.. Enumerable.Range(state.BestRank + 1, reached - state.BestRank)]);
        gifts.Send(player, "競技場的升等報酬", tables.ColosseumRankUpReward.Where(row => result.NewRanks.Contains(row.Rank)).Select(static row => Reward.Of(row.Reward)));
        state.BestRank = reached;
    }

    private void Remember(Player player, Player opponent, DuelResult result)
    {
        var (state, card) = (player.Colosseum, records.CardOf(opponent));
        var deck = card.Decks[card.OperationRoleType];
        // The points are the real change, so a loss stopped at 0 shows less than the full penalty.
        // PointAfter isn't used, as Promote hasn't set it yet. A resident's power is capped at the
        // player's own.
        state.History.Insert(0, StateJson.Copy(new ColosseumRecentBattleHistoryResponse
        {
            BattleDate = calendar.Now,
            BattleResult = result.IsWon ? ColosseumBattleResultType.Victory : ColosseumBattleResultType.Defeat,
            GetPoint = state.Point - result.PointBefore,
            TargetUid = card.Uid,
            TargetName = card.Name,
            TargetGuildName = card.GuildName,
            TargetAveragePower = opponent.IsResident ? Math.Min(card.AverageParameter, records.PowerOf(player)) : card.AverageParameter,
            TargetRoleType = deck.RoleType,
            TargetJobId = deck.JobId,
            TargetAvatarInfo = card.AvatarInfo,
            TargetDeckCharacters = deck.Characters,
        }));
        state.History = [.. state.History.Take(HistoryLength)];
        // The new entry has moved the others down, so all are numbered again, the newest as 1.
        foreach (var (index, battle) in state.History.Index())
        {
            battle.Seq = index + 1;
        }
    }

    private Reward Send(Player player, string message, Reward reward)
    {
        gifts.Send(player, message, reward);
        return reward;
    }
}
