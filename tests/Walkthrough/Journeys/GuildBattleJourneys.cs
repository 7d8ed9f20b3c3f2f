using Solvane.Quorin.Areas.Battle.Scripts.Guild;
using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.GuildBattleTournament.Scenes;
using Solvane.Server;

namespace Walkthrough;

/// <summary>Whole tournaments, as a member lives through them.</summary>
internal sealed class GuildBattleJourneys : GuildJourneysBase
{
    private const float LongestBattle = 260;

    /// <summary>When the player's next tournament begins.</summary>
    private DateTime start;

    [Journey(IsAlone = true)]
    public void A_guild_fights_through_a_tournament_and_finds_its_place()
    {
        GatherForBattle();
        var points = Count(ObjectCategory.JobPoint);
        for (var number = 1; number <= Tournament.BattleCount; number++)
        {
            SkipTo(Tournament.StartOf(number) - TimeSpan.FromSeconds(25));
            if (number == 1)
            {
                See("GuildBattleLoginStamp", 60);
                Tap("ok");
            }

            Fight(number);
            See("GuildBattleResultRewardPopup", 60);
            Tap("ok");
            PassDeeds();
            See("GuildBattleResult");
            if (number < Tournament.BattleCount)
            {
                SkipTo(Tournament.EndOf(number) + TimeSpan.FromSeconds(50));
                Reach("GuildBattleReady", 60);
                Read($"第{number + 1}戰");
                Look($"battle-{number + 1}");
            }
        }

        Tap("tournament");
        Until(static () => Eyes.Scene is GuildBattleTournamentTableScene);
        Wait(4);
        TapAnywhere();
        See("GuildBattleResultRankingRewardPopup");
        Tap("ok");
        See("GuildBattleTournamentTable");
        Escape();
        Reach("GuildBattleTop");
        Wait(2);
        Look("afterwards");

        Tap("history");
        Reach("GuildBattleHistory");
        Assert.Equal(Tournament.BattleCount, All<GuildBattleHistoryPanelPresenter>().Length);
        var (stamps, gifts) = OnServer(static player => (player.Section<GuildSoldier>().Stamps, player.GiftBox.Gifts.Count(static gift => gift.Message == "公會戰的參加報酬")));
        Assert.Equal((1, Tournament.BattleCount), (stamps, gifts));
        Assert.True(Count(ObjectCategory.JobPoint) > points);
    }

    [Journey]
    public void A_game_that_was_closed_in_a_battle_opens_on_its_result()
    {
        GatherForBattle();
        SkipTo(TimeSpan.FromSeconds(-25));
        Reach("GuildBattleLoginStamp", 60);
        Tap("ok");
        Reach("GuildBattle", 60);
        Restart(TimeSpan.FromHours(1));
        ComeHome();
        OpenGuild();
        Tap("battle");
        Reach("GuildBattleTop");
        Wait(2);
        Look("result");
        var gifts = OnServer(static player => player.GiftBox.Gifts.Count(static gift => gift.Message == "公會戰的參加報酬"));
        Assert.Equal(Tournament.BattleCount, gifts);
    }

    [Journey]
    public void Whoever_comes_as_a_battle_ends_waits_for_the_next_one()
    {
        EnterGuildBattle();
        Relaunch();
        ComeHome();
        OpenGuild();
        Tap("battle");
        Reach("GuildBattleTop");
        var end = Clock.Now.Date + TimeSpan.FromMinutes((20 * Math.Round(Clock.Now.TimeOfDay.TotalMinutes / 20)) + 3);
        Skip(end - Clock.Now.DateTime - TimeSpan.FromSeconds(1));
        Until(() => Clock.Now.DateTime >= end);
        Tap("goBattle");
        Wait(15);
        Assert.DoesNotContain("Start Guild With Result:False", ReadLog(), StringComparison.Ordinal);
        Until(static () => Eyes.IsCalm);
    }

    [Journey]
    public void Whoever_oversleeps_the_tournament_wakes_before_the_next_one()
    {
        ExpectError("StartGuildBattle Failed");
        GatherForBattle();
        SkipTo(Tournament.Duration + TimeSpan.FromSeconds(10));
        Read("已經結束了", 60);
        Agree();
        Reach("GuildBattleTop");
        Wait(2);
        Look("overslept");
        Assert.NotNull(OnServer(_ => Server.Get<Tournaments>().LastOf(1)));
    }

    /// <summary>Goes to the guild's gathering as soon as its opponent is known.</summary>
    private void GatherForBattle()
    {
        JoinGuild(1);
        start = OnServer(_ => Server.Get<Tournaments>().NextStart);
        SkipTo(TimeSpan.FromMinutes(-5));
        OpenGuild();
        Tap("battle");
        Reach("GuildBattleTop");
        Tap("goBattle");
        Reach("GuildBattleReady");
    }

    /// <summary>Lives through the first battle. Of the others most is slept through, as on a machine that was closed meanwhile.</summary>
    private void Fight(int number)
    {
        Reach("GuildBattle", 60);
        var battle = GuildBattleField.Current!;
        Until(() => battle.State.Value == GuildBattleFieldState.Battle, 60);
        if (number == 1)
        {
            Tap("auto");
        }
        else
        {
            SkipTo(Tournament.EndOf(number) - TimeSpan.FromSeconds(10));
        }

        Until(() => battle.IsClearOrGameOver.Value, LongestBattle);
    }

    /// <param name="sinceStart">Counted from the tournament's first battle.</param>
    private void SkipTo(TimeSpan sinceStart) => Skip(start + sinceStart - Clock.Now.DateTime);
}
