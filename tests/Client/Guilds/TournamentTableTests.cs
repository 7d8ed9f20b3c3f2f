using Client.Tests.Data;
using Solvane.Quorin.Areas.GuildBattleTournament.Scenes;
using Solvane.Quorin.Areas.GuildBattleTournament.Scripts;
using Solvane.Quorin.Features.Tournament.Logics;
using Solvane.Share.Enums;
using Solvane.Share.Responses.GuildBattle;

namespace Client.Tests.Guilds;

public sealed class TournamentTableTests : HubSceneTest
{
    private readonly GuildBattleTournamentTable table = new();

    [Fact]
    public void Winners_and_losers_go_their_ways()
    {
        Show(Whole());
        Assert.Equal("((12) (34)) ((56) (78))", Write(table.FirstTree.Root));
        Assert.Equal("(24) 7", Write(table.SecondTree.Root));
        Assert.Equal("(68) 3", Write(table.ThirdTree.Root));
        Assert.Equal("48", Write(table.FourthTree.Root));
        Assert.Equal(["G1", "G2", "G3", "G4"], new[] { table.FirstTree, table.SecondTree, table.ThirdTree, table.FourthTree }.Select(static tree => tree.Root!.Value!.Name));
        Assert.True(table.IsInitialized);
    }

    [Fact]
    public void A_tournament_that_goes_on_has_open_places()
    {
        var record = Whole();
        (record.WinSide, record.LoseSide) = (record.WinSide[..1], []);
        Show(record);
        Assert.Equal("((12) (34)) ((56) (78))", Write(table.FirstTree.Root));
        Assert.Equal("(??) ?", Write(table.SecondTree.Root));
        Assert.Null(table.FirstTree.Root!.Value);
        Assert.True(table.IsInitialized);
    }

    public static TheoryData<string, Action<GuildBattleTournamentResponse>> Faults => new()
    {
        { "a match is missing", static record => record.WinSide[0] = record.WinSide[0][..3] },
        { "a guild is missing", static record => record.Guilds = record.Guilds[..7] },
        { "a guild is there twice", static record => record.Guilds[0].GuildId = 2 },
        { "the winners didn't meet", static record => (record.WinSide[1][0].Left, record.WinSide[1][1].Left) = (5, 1) },
        { "a later round has begun before the match was decided", static record => record.WinSide[0][2].LeftGuildResult = GuildBattleResultType.None },
        { "there is no round", static record => record.WinSide = [] },
        { "there is no losers' side", static record => record.LoseSide = null! },
    };

    [Theory]
    [MemberData(nameof(Faults))]
    public void A_record_that_does_not_fit_leaves_an_empty_table(string fault, Action<GuildBattleTournamentResponse> spoil)
    {
        Show(Whole());
        var record = Whole();
        spoil(record);
        Show(record);
        Assert.False(table.IsInitialized, fault);
        Assert.Equal("((??) (??)) ((??) (??))", Write(table.FirstTree.Root));
    }

    [Fact]
    public void The_next_battle_is_forgotten_with_the_next_record()
    {
        table.ResetAsync(new(new GuildBattleMatchingResponse { TournamentInfo = Whole(), MatchingStatus = GuildBattleMatchingStatus.Matching, StartTime = new(2026, 3, 14, 20, 20, 0), CloseTime = new(2026, 3, 14, 20, 33, 0) }));
        Assert.Equal("20:20～20:33", table.NextBattleTimeText.Value);
        Show(Whole());
        Assert.False(table.HasNextBattleTime.Value);
    }

    private static string Write(ITournamentBranchRoot<TournamentGuild>? node) => node switch
    {
        TournamentBranch<TournamentGuild> { Left: TournamentEntrant<TournamentGuild>, Right: TournamentEntrant<TournamentGuild> } match => Write(match.Left) + Write(match.Right),
        TournamentBranch<TournamentGuild> match => $"{Bracket(match.Left)} {Bracket(match.Right)}",
        _ => node?.Value?.Name[1..] ?? "?",
    };

    private static string Bracket(ITournamentBranchRoot<TournamentGuild>? node) => node is TournamentBranch<TournamentGuild> ? $"({Write(node)})" : Write(node);

    private static GuildBattleTournamentResponse Whole() => new()
    {
        Guilds = [.. Enumerable.Range(1, 8).Select(static id => new GuildBattleTournamnetGuildResponse { GuildId = id, Name = $"G{id}" })],
        WinSide = [[Pair(3, 8, 7), Pair(0, 1, 2), Pair(2, 5, 6), Pair(1, 4, 3)], [Pair(0, 3, 1), Pair(1, 5, 7)], [Pair(0, 5, 1)]],
        LoseSide = [[Pair(2, 2, 4), Pair(3, 8, 6)], [Pair(1, 2, 7), Pair(2, 6, 3), Pair(3, 8, 4)]],
    };

    /// <summary>The guild with the smaller number wins.</summary>
    private static GuildBattleTournamentPairResponse Pair(int rival, long left, long right) =>
        new() { RivalId = rival, Left = left, Right = right, LeftGuildResult = left < right ? GuildBattleResultType.Win : GuildBattleResultType.Lose };

    private void Show(GuildBattleTournamentResponse record) => table.ResetAsync(new GuildBattleTournamentTableSceneArgs(record));
}
