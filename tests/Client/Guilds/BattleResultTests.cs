using Client.Tests.Data;
using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.GuildBattleTournament.Scenes;
using Solvane.Quorin.Areas.GuildBattleTournament.Scripts;
using Solvane.Share.Responses.GuildBattle;
using Solvane.Share.Responses.User;

namespace Client.Tests.Guilds;

public sealed class BattleResultTests : HubSceneTest
{
    /// <summary>The marker is centred in a bar of 294 pixels, so it moves by half of what its margins differ.</summary>
    [Theory]
    [InlineData(0, 0, 147)]
    [InlineData(300, 100, 220.5f)]
    [InlineData(100, 300, 73.5f)]
    [InlineData(1, 2, 97.02f)]
    [InlineData(0, 5, 0)]
    [InlineData(5, 0, 294)]
    public void The_marker_stands_where_the_guilds_meet(long enemy, long own, float place)
    {
        var gauge = Resources.Load<SceneObject>("Prefabs/Guild/Battle/GpGauge")!.Copy().GetComponent<GpGauge>()!;
        gauge.ShowGauge(enemy, own);
        var margin = gauge.GaugeIndicator.Margin.Value;
        Assert.Equal(place, gauge.GaugeEnemy.Width.Value.ToAbsoluteWidth(), 0.01f);
        Assert.Equal(294 - place, gauge.GaugeOwn.Width.Value.ToAbsoluteWidth(), 0.01f);
        Assert.Equal(place, 147 + ((margin.Left.ToAbsoluteWidth() - margin.Right.ToAbsoluteWidth()) / 2), 0.01f);
    }

    [Fact]
    public void Rankings_mix_both_guilds_and_count_places_in_each()
    {
        var battle = new GuildBattleResultResponse
        {
            BattleGuild = new() { GuildId = 1 },
            OwnUsers = [Member(1, 1, gp: 50, kills: 0), Member(2, 1, gp: 90, kills: 2), Member(3, 1, gp: 90, kills: 1), Member(4, 1, gp: 0, kills: 0)],
            TargetUsers = [Member(5, 2, gp: 90, kills: 1), Member(6, 2, gp: 10, kills: 3)],
            SkillRanking = [Skill(5, 70), Skill(1, 0), Skill(5, 20), Skill(99, 80), Skill(1, 70)],
        };
        Assert.Equal(["1:2/1", "2:3/1", "3:5/1", "4:1/3", "5:6/2"], Write(GuildBattleRankings.ByGp(battle)));
        Assert.Equal(["1:6/1", "2:2/1", "3:3/2", "4:5/2"], Write(GuildBattleRankings.ByKills(battle)));
        Assert.Equal(["1:1/1", "2:5/1", "3:5/2", "4:1/2"], Write(GuildBattleRankings.BySkills(battle)));
    }

    [Fact]
    public void Decks_of_two_guilds_never_mix()
    {
        var replies = new Queue<TaskCompletionSource<GuildBattleLastDeckResponse[]>>([new(), new()]);
        var (first, second) = (replies.First(), replies.Last());
        Server.Answer("GetLastDeck", () => replies.Dequeue().Task);
        var popup = new GuildMembersDeckPopup();
        using var realTime = InFlight.Track();
        popup.ResetAsync(new GuildMembersDeckPopupSceneArgs(1, "前", null)).Subscribe();
        StepUntil(() => replies.Count == 1);
        popup.ResetAsync(new GuildMembersDeckPopupSceneArgs(2, "後", null)).Subscribe();
        first.SetResult([Deck("前一位")]);
        second.SetResult([Deck("後一位")]);
        StepUntil(() => popup.DeckList.Count > 0);
        Assert.Equal(["後一位"], popup.DeckList.Select(static member => member.UserName));
        Assert.Equal("後", popup.GuildName.Value);
    }

    private static string[] Write(GuildBattleRankingRow[] rows) => Array.ConvertAll(rows, static row => $"{row.Ranking}:{row.Model.User.Uid}/{row.GuildRanking}");

    private static GuildBattleUserResponse Member(uint uid, long guild, long gp, int kills) =>
        new() { User = new UserResponse { Uid = uid }, BattleUser = new() { Uid = uid, GuildId = guild, RawGp = gp, KillCount = kills } };

    private static GuildBattleCommandSkillRankingResponse Skill(uint uid, long gp) => new() { Uid = uid, Gp = gp };

    private static GuildBattleLastDeckResponse Deck(string name) =>
        new() { UserResponse = new UserResponse { Name = name }, CurrentDeck = new() { Deck = new(), Jobs = [], DeckCharacterEntities = [] } };
}
