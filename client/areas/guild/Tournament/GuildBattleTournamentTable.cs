/*
 * Turns the response about a guild tournament into four bracket trees that can be drawn.
 * ResetAsync works out the next battle's time, has TryCreateTrees build the trees, and then sets
 * rank, rewards and title. The builders must run in order, since they hand on the losers through
 * three dictionaries: the winners' tree fills the first two, the second and third trees read those
 * and fill the last, and the fourth tree reads that one. If there is no response or a builder
 * fails, CreateDummyTable replaces all four trees with pending ones, so there is still a full set
 * to draw.
 */
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.GuildBattleTournament.Scenes;
using Solvane.Quorin.Features.Tournament.Logics;
using Solvane.Share.Responses.GuildBattle;
using Talmet.Core;

namespace Solvane.Quorin.Areas.GuildBattleTournament.Scripts;

/// <summary>
/// The tournament of eight guilds. Who loses goes on in the losers' brackets, so that each guild fights three battles.
/// A record that doesn't fit leaves empty brackets.
/// </summary>
public sealed class GuildBattleTournamentTable
{
    /// <summary>
    /// Only the size of the first round is derived from this. The later rounds and the pending
    /// trees are written out for eight guilds, so another count needs changes there too.
    /// </summary>
    public const int GuildCount = 8;

    private static readonly Logger _logger = new("Solvane.Quorin.Areas.GuildBattleTournament.Scripts.GuildBattleTournamentTable");

    /// <summary>
    /// Losers of the winners' first round, by match: 0 and 1 go to the second tree, 2 and 3 to the
    /// third. A match without a loser yet has no entry.
    /// </summary>
    private readonly Dictionary<int, TournamentGuild> _loserGuild1ByIndex = new(4);
    /// <summary>
    /// Losers of the winners' second round, by half of the tree. Each crosses over to the losers'
    /// tree of the other half.
    /// </summary>
    private readonly Dictionary<int, TournamentGuild> _loserGuild2ByIndex = new(2);
    /// <summary>
    /// Losers of the first match in the second tree (0) and in the third (1), who meet in the
    /// fourth.
    /// </summary>
    private readonly Dictionary<int, TournamentGuild> _loserGuild3ByIndex = new(2);
    /// <summary>
    /// The entrants that OnChangedTab marks, one for each side. They are null while the trees are
    /// pending, or when the player's guild isn't in them, and then nothing is marked.
    /// </summary>
    private TournamentEntrant<TournamentGuild>? _winnerSideOwnGuild;
    private TournamentEntrant<TournamentGuild>? _loserSideOwnGuild;

    public GuildBattleTournamentTable()
    {
        var hasLastRank = LastRank.Select(static rank => rank is not null);
        // Needs both a rank and at least one reward, so a rank with an empty reward list asks for
        // no popup.
        IsRequiredToShowRankRewardPopup = hasLastRank.CombineLatest(LastRankRewards.ObserveCountChanged(), static (hasRank, count) => hasRank && count > 0).ToReadOnlyReactiveProperty();
        HasNextBattleTime = NextBattleTimeText.Select(static text => !string.IsNullOrEmpty(text)).ToReadOnlyReactiveProperty();
        IsRequireBackButton = HasNextBattleTime.CombineLatest(hasLastRank, static (hasTime, hasRank) => hasTime || hasRank).ToReadOnlyReactiveProperty();
        // The trees are declared without a value, so this gives a reader something to draw before
        // the first ResetAsync.
        CreateDummyTable();
    }

    /// <summary>The winners' side: eight guilds down to one.</summary>
    public TournamentTree<TournamentGuild> FirstTree { get; private set; } = null!;

    /// <summary>Two who lost at first, and then one who has lost since.</summary>
    public TournamentTree<TournamentGuild> SecondTree { get; private set; } = null!;

    /// <inheritdoc cref="SecondTree"/>
    public TournamentTree<TournamentGuild> ThirdTree { get; private set; } = null!;

    /// <summary>The two who lost twice.</summary>
    public TournamentTree<TournamentGuild> FourthTree { get; private set; } = null!;

    public bool IsInitialShowingWinnerSide { get; private set; }

    /// <summary>Of the player's guild, once its tournament is over.</summary>
    public ReactiveProperty<int?> LastRank { get; } = new();

    public ReactiveCollection<GuildBattleRewardResponse> LastRankRewards { get; } = [];

    public IReadOnlyReactiveProperty<bool> IsRequiredToShowRankRewardPopup { get; }

    public IReadOnlyReactiveProperty<bool> IsRequireBackButton { get; }

    public IReadOnlyReactiveProperty<bool> HasNextBattleTime { get; }

    public ReactiveProperty<string> NextBattleTimeText { get; } = new("");

    public ReactiveProperty<bool> IsHistory { get; } = new();

    public ReactiveProperty<string> Title { get; } = new("");

    /// <summary>Whether there is a tournament to show.</summary>
    public bool IsInitialized { get; private set; }

    public IObservable<Unit> ResetAsync(GuildBattleTournamentTableSceneArgs? args)
    {
        // Cleared first, so that both early returns below leave it false and the scene shows that
        // there is no tournament.
        IsInitialized = false;
        if (args?.TournamentResponse is not { } tournament)
        {
            CreateDummyTable();
            return Observable.ReturnUnit();
        }

        IsHistory.Value = args.IsHistory;
        // ShowNextBattle runs as an argument, before any tree is built: each entrant's guild
        // carries the time it returns, and NextBattleTimeText is set even if the trees then fail.
        // A failure may come after some trees have been replaced, hence the whole dummy table.
        if (!TryCreateTrees(tournament, ShowNextBattle(args.MatchingResponse)))
        {
            CreateDummyTable();
            return Observable.ReturnUnit();
        }

        (IsInitialShowingWinnerSide, IsInitialized) = (tournament.IsOwnGuildWinSide, true);
        LastRank.Value = tournament.OwnRank;
        LastRankRewards.Clear();
        foreach (var reward in tournament.RankReward?.Rewards ?? [])
        {
            LastRankRewards.Add(reward);
        }

        // Reads the rank set just above. A rank means the tournament is over, and so the title of
        // the final table.
        Title.Value = (LastRank.Value is null ? Term.GuildBattle.TournamentTable : Term.GuildBattle.TournamentFinalTable).GetTerm();
        return Observable.ReturnUnit();
    }

    /// <summary>After a tournament there is nothing to return to.</summary>
    public IObservable<Unit> NavigateBackAsync() => LastRank.Value is null
        ? NavigationService.Current.NavigateBackAsync(null).ToUnit()
        : NavigationService.Current.ForceNavigateWithUnloadSelfAsync(new GuildBattleTopSceneArgs());

    /// <summary>Marks the player's guild on the side that is shown.</summary>
    public void OnChangedTab(bool isWinnerSide) => (isWinnerSide ? _winnerSideOwnGuild : _loserSideOwnGuild)?.SelectOwnGuild();

    /// <summary>
    /// Gives false if any of the four trees can't be built. The trees may then be a mix of new and
    /// old ones, and the caller has to replace them, as ResetAsync does.
    /// </summary>
    public bool TryCreateTrees(GuildBattleTournamentResponse response, DateTime? battleStartTime)
    {
        // Undecided matches write no entry, so losers from an earlier call would otherwise turn up
        // in the new trees.
        _loserGuild1ByIndex.Clear();
        _loserGuild2ByIndex.Clear();
        _loserGuild3ByIndex.Clear();
        // The winners' side needs at least one round because its builder reads round 0 unasked,
        // while the losers' side may be empty. Guild ids must be distinct, or ToDictionary below
        // would throw on the second one.
        if (response is not { WinSide: { Length: > 0 } winSide, LoseSide: { } loseSide, Guilds: { } guilds } || guilds.DistinctBy(static guild => guild.GuildId).Count() != guilds.Length)
        {
            return Fail("マッチングの数がおかしい");
        }

        var ownId = GuildModel.Instance().GuildStatus.Value?.GuildId.Value;
        // A guild's flag is its position in the response, so the order of the guilds matters. If
        // the player has no guild status, ownId is null, which equals no id, and no guild is
        // marked as own.
        var guildsById = guilds.Index().ToDictionary(
            static entry => entry.Item.GuildId, entry => new TournamentGuild(entry.Item, battleStartTime) { Flag = entry.Index, IsOwn = entry.Item.GuildId == ownId });

        // All four, whatever the first ones give: the log names every fault of a record.
        var isComplete = TryCreateWinnersSideTree(guildsById, winSide)
            & TryCreateLosersSideTree1(loseSide, 0)
            & TryCreateLosersSideTree1(loseSide, 1)
            & TryCreateLosersSideTree2(loseSide);
        if (isComplete)
        {
            // Set only when all trees are built, since a failed record has its trees thrown away.
            _winnerSideOwnGuild = FindOwn(FirstTree.Root);
            // The last place a guild has reached comes first. One that lost its first two matches
            // stands in both the second or third tree and the fourth, and is marked in the fourth.
            _loserSideOwnGuild = FindOwn(FourthTree.Root) ?? FindOwn(ThirdTree.Root) ?? FindOwn(SecondTree.Root);
        }

        return isComplete;
    }

    /// <summary>
    /// Builds four matches, then two, then the final, and keeps the losers of the first two rounds
    /// for the other builders. Rounds that aren't recorded yet become matches without a winner.
    /// </summary>
    public bool TryCreateWinnersSideTree(IReadOnlyDictionary<long, TournamentGuild> guildsByGuildId, GuildBattleTournamentPairResponse[][] winnersSidePairs)
    {
        var first = new TournamentBranch<TournamentGuild>[GuildCount / 2];
        if (winnersSidePairs[0].Length != first.Length)
        {
            return Fail("マッチングの数がおかしい");
        }

        // The response's order doesn't count: matches are placed by RivalId, so neighbours in that
        // order meet in the next round.
        foreach (var (index, pair) in winnersSidePairs[0].OrderBy(static pair => pair.RivalId).Index())
        {
            // The guild with the smaller id stands on the left, whichever side the record has it
            // on.
            if (!guildsByGuildId.TryGetValue(Math.Min(pair.Left, pair.Right), out var left) || !guildsByGuildId.TryGetValue(Math.Max(pair.Left, pair.Right), out var right))
            {
                return Fail("ギルドがない");
            }

            // The side is worked out for the left guild of the bracket, not of the record. If the
            // record has 30 on the left, 12 on the right and a win for the left, then 12 stands
            // left here and the winner's side is Right, which is 30.
            first[index] = new(new TournamentEntrant<TournamentGuild>(left), new TournamentEntrant<TournamentGuild>(right), pair.GetWinnerSideFromLeft(left));
            Keep(_loserGuild1ByIndex, index, first[index].Loser);
        }

        var second = new TournamentBranch<TournamentGuild>[2];
        // Match 0 joins first-round matches 0 and 1, and match 1 joins 2 and 3. So index also
        // tells the half of the tree that a loser comes from.
        for (var index = 0; index < second.Length; index++)
        {
            var (left, right) = (first[2 * index], first[(2 * index) + 1]);
            // A recorded second round needs both winners of the first. If one is still undecided,
            // its guild is null and the whole record is refused.
            if (!TryGetRound(winnersSidePairs, 1, second.Length, left.Winner, right.Winner, out var side))
            {
                return false;
            }

            second[index] = new(left, right, side);
            Keep(_loserGuild2ByIndex, index, second[index].Loser);
        }

        if (!TryGetRound(winnersSidePairs, 2, 1, second[0].Winner, second[1].Winner, out var finalSide))
        {
            return false;
        }

        FirstTree = new(new TournamentBranch<TournamentGuild>(second[0], second[1], finalSide));
        return true;
    }

    /// <param name="tournamentNumber">0 for the second tree, 1 for the third.</param>
    public bool TryCreateLosersSideTree1(GuildBattleTournamentPairResponse[][] losersSidePairs, int tournamentNumber)
    {
        // Stands for the first match as long as the losers' side has no round. Its winner is then
        // unknown, and nothing is kept for the fourth tree.
        var first = new TournamentBranch<TournamentGuild>(TournamentEntrant<TournamentGuild>.GetPendingEntrant(), TournamentEntrant<TournamentGuild>.GetPendingEntrant(), TournamentBranchWinnerSide.None);
        if (losersSidePairs.Length > 0)
        {
            // Tree 0 takes the losers of first-round matches 0 and 1, tree 1 those of 2 and 3. A
            // missing loser comes out as null, which TryGetWinnerSide refuses.
            var (left, right) = (_loserGuild1ByIndex.GetValueOrDefault(2 * tournamentNumber), _loserGuild1ByIndex.GetValueOrDefault((2 * tournamentNumber) + 1));
            if (!TryGetWinnerSide(left, right, losersSidePairs[0], out var side))
            {
                return false;
            }

            first = new(new TournamentEntrant<TournamentGuild>(left), new TournamentEntrant<TournamentGuild>(right), side);
            Keep(_loserGuild3ByIndex, tournamentNumber, first.Loser);
        }

        var (third, lastSide) = (TournamentEntrant<TournamentGuild>.GetPendingEntrant(), TournamentBranchWinnerSide.None);
        if (losersSidePairs.Length > 1)
        {
            // They meet the loser of the other half, whom neither has fought yet.
            var loser = _loserGuild2ByIndex.GetValueOrDefault(1 - tournamentNumber);
            // For tree 0 this is the loser of second-round match 1, for tree 1 that of match 0.
            // Round 1 of the losers' side also holds the fourth tree's match, so the pair is
            // looked up by guild and not by position.
            if (!TryGetWinnerSide(first.Winner, loser, losersSidePairs[1], out lastSide))
            {
                return false;
            }

            third = new(loser);
        }

        // Only the tree asked for is replaced. The other is assigned to itself.
        var tree = new TournamentTree<TournamentGuild>(new TournamentBranch<TournamentGuild>(first, third, lastSide));
        (SecondTree, ThirdTree) = tournamentNumber == 0 ? (tree, ThirdTree) : (SecondTree, tree);
        return true;
    }

    public bool TryCreateLosersSideTree2(GuildBattleTournamentPairResponse[][] losersSidePairs)
    {
        // The fourth tree's only match belongs to the second round of the losers' side. Until that
        // is recorded a pending match is a valid result, not a failure.
        if (losersSidePairs.Length < 2)
        {
            FourthTree = PendingTree();
            return true;
        }

        // Left is the loser from the second tree, right the one from the third, so both must have
        // been built before.
        var (left, right) = (_loserGuild3ByIndex.GetValueOrDefault(0), _loserGuild3ByIndex.GetValueOrDefault(1));
        if (!TryGetWinnerSide(left, right, losersSidePairs[1], out var side))
        {
            return false;
        }

        FourthTree = new(new TournamentBranch<TournamentGuild>(new TournamentEntrant<TournamentGuild>(left), new TournamentEntrant<TournamentGuild>(right), side));
        return true;
    }

    /// <summary>Finds out who won between two guilds. Fails if they didn't meet in the round.</summary>
    public bool TryGetWinnerSide(TournamentGuild? leftGuild, TournamentGuild? rightGuild, GuildBattleTournamentPairResponse[] pairs, out TournamentBranchWinnerSide side)
    {
        side = TournamentBranchWinnerSide.None;
        if (leftGuild is null || rightGuild is null || PairOf(leftGuild) is not { } leftPair || PairOf(rightGuild) is not { } rightPair)
        {
            return Fail("ギルドがない");
        }

        // Each guild was looked up on its own, so this proves that they stand in the same match.
        // If 12 is found under RivalId 3 and 30 under RivalId 4, both exist but didn't meet.
        if (leftPair.RivalId != rightPair.RivalId)
        {
            return Fail("RivalIdが一致しない");
        }

        // May still be None, when the match is recorded without a win or a loss. True therefore
        // means that the match was found, not that it is decided.
        side = leftPair.GetWinnerSideFromLeft(leftGuild);
        return true;

        GuildBattleTournamentPairResponse? PairOf(TournamentGuild guild) => Array.Find(pairs, pair => pair.Left == guild.GuildId || pair.Right == guild.GuildId);
    }

    /// <summary>Shows the shape of a tournament in which nothing is known yet.</summary>
    public void CreateDummyTable()
    {
        // Three rounds make 4 + 2 + 1 = 7 matches with 8 entrants. All four pending trees have the
        // same shape as the filled ones, because they are drawn onto the same places.
        FirstTree = new(PendingBranch(3));
        SecondTree = new(new TournamentBranch<TournamentGuild>(PendingBranch(1), TournamentEntrant<TournamentGuild>.GetPendingEntrant(), TournamentBranchWinnerSide.None));
        ThirdTree = new(new TournamentBranch<TournamentGuild>(PendingBranch(1), TournamentEntrant<TournamentGuild>.GetPendingEntrant(), TournamentBranchWinnerSide.None));
        FourthTree = PendingTree();
        (_winnerSideOwnGuild, _loserSideOwnGuild) = (null, null);
    }

    private static TournamentTree<TournamentGuild> PendingTree() => new(PendingBranch(1));

    /// <summary>
    /// Builds a full tree downwards: 0 gives a single entrant, 1 a match of two entrants, and each
    /// further round doubles the entrants.
    /// </summary>
    private static ITournamentBranchRoot<TournamentGuild> PendingBranch(int rounds) => rounds == 0
        ? TournamentEntrant<TournamentGuild>.GetPendingEntrant()
        : new TournamentBranch<TournamentGuild>(PendingBranch(rounds - 1), PendingBranch(rounds - 1), TournamentBranchWinnerSide.None);

    /// <summary>
    /// Searches the left side before the right and gives the first entrant that is the player's.
    /// Pending entrants without a guild don't match the pattern and count as not found.
    /// </summary>
    private static TournamentEntrant<TournamentGuild>? FindOwn(ITournamentBranchRoot<TournamentGuild>? node) => node switch
    {
        TournamentBranch<TournamentGuild> branch => FindOwn(branch.Left) ?? FindOwn(branch.Right),
        TournamentEntrant<TournamentGuild> { Value.IsOwn: true } entrant => entrant,
        _ => null,
    };

    /// <summary>
    /// Leaves no entry for an undecided match, so that a later lookup gives null.
    /// </summary>
    private static void Keep(Dictionary<int, TournamentGuild> losers, int index, TournamentGuild? loser)
    {
        if (loser is not null)
        {
            losers[index] = loser;
        }
    }

    private static bool Fail(string reason)
    {
        _logger.Log(reason);
        return false;
    }

    /// <summary>Like <see cref="TryGetWinnerSide"/>, but a round that hasn't come yet is undecided.</summary>
    private bool TryGetRound(
        GuildBattleTournamentPairResponse[][] rounds, int round, int pairs, TournamentGuild? left, TournamentGuild? right, out TournamentBranchWinnerSide side)
    {
        side = TournamentBranchWinnerSide.None;
        // The length is tested first, which keeps the index in range. With two rounds recorded,
        // the final (round 2) gives true and None. A round that is there must have exactly the
        // expected number of pairs.
        return rounds.Length <= round
            || (rounds[round].Length == pairs ? TryGetWinnerSide(left, right, rounds[round], out side) : Fail("マッチングの数がおかしい"));
    }

    /// <summary>Gives the time at which the guilds fight next.</summary>
    private DateTime? ShowNextBattle(GuildBattleMatchingResponse? matching)
    {
        // The order of the cases counts: a guild without an entry gets that text even if times are
        // given. With only one of the two times the text stays empty, which also hides the time
        // panel.
        NextBattleTimeText.Value = matching switch
        {
            null => "",
            { MatchingStatus: GuildBattleMatchingStatus.NoEntry } => Term.GuildBattle.NoEntry.GetTerm(),
            { StartTime: { } start, CloseTime: { } close } => Term.GuildBattle.NextBattleInfo.GetTermFormat($"{start:HH:mm}", $"{close:HH:mm}"),
            _ => "",
        };
        // Once the first half has ended, the time is the end of the current section. Before that
        // it is the start of the battle, or null if there is no matching or no start.
        return matching is { StartTime: { } first } && matching.MatchingStatus.IsFirstHalfEnded() ? EndOfSection(first, matching.TimeMaster) : matching?.StartTime;
    }

    /// <summary>
    /// Lays the sections end to end and gives the end of the one that holds the present. With a
    /// start at 20:00, sections of 10, 5 and 10 minutes and a clock at 20:12, the second runs from
    /// 20:10 to 20:15, so the result is 20:15. A time on a border belongs to the earlier section.
    /// If no section holds the present, the end of the last is given, and without sections the
    /// start itself.
    /// </summary>
    private static DateTime EndOfSection(DateTime start, GuildBattleTimeMasterResponse[] sections)
    {
        var now = SystemClock.Now;
        foreach (var section in sections)
        {
            (var begin, start) = (start, start.AddMinutes(section.SectionMinutes));
            if (begin <= now && now <= start)
            {
                break;
            }
        }

        return start;
    }
}

/// <summary>
/// The left one of the bracket has won if the record's left won and is that guild, or if the
/// record's left lost and is the other one; comparing the two conditions for equality covers both.
/// A missing pair, a missing guild or any other result gives None.
/// </summary>
public static class GuildBattleTournamentPairResponseExtensions
{
    /// <summary>Tells who has won a match whose left entrant may be the record's right one.</summary>
    public static TournamentBranchWinnerSide GetWinnerSideFromLeft(this GuildBattleTournamentPairResponse? pair, TournamentGuild? branchLeftGuild) => pair?.LeftGuildResult switch
    {
        GuildBattleResultType.Win or GuildBattleResultType.Lose when branchLeftGuild is not null =>
            (pair.LeftGuildResult == GuildBattleResultType.Win) == (branchLeftGuild.GuildId == pair.Left) ? TournamentBranchWinnerSide.Left : TournamentBranchWinnerSide.Right,
        _ => TournamentBranchWinnerSide.None,
    };
}
