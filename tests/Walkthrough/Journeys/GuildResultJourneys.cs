using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.GuildBattleTournament.Scenes;
using Solvane.Quorin.Features.Tournament.Presenters;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Server;

namespace Walkthrough;

/// <summary>What a guild finds after its battles. The tournament is fought by the server, without the player on a field.</summary>
internal sealed class GuildResultJourneys : GuildJourneysBase
{
    private const long LanternMail = 8;

    private static readonly TimeSpan untilDraw = TimeSpan.FromMinutes(35);
    private static readonly TimeSpan untilFirstResult = TimeSpan.FromMinutes(8) + TimeSpan.FromSeconds(3);
    private static readonly TimeSpan untilLastResult = TimeSpan.FromMinutes(10);

    [Journey]
    public void A_battle_is_looked_back_at_until_the_next_one_calls()
    {
        Enter();
        Skip(untilFirstResult);
        Open(new GuildBattleResultSceneArgs());
        See("GuildBattleResultRewardPopup");
        Tap("ok");
        See("GuildBattleResult");
        Tap("技能GP");
        Look("skills");
        Tap("擊倒數");
        Wait(1.5f);
        Look("kills");
        Tap("戰場");
        Look("fields");
        Tap("聊天");
        Wait(1);
        Look("talk");
        Tap("stretch");
        Look("large-talk");
        Tap("總GP");
        Tap("personal");
        See("GuildBattlePersonalResult");
        Escape();
        Reach("GuildBattleResult");
        Assert.False(Offers("tournament"));
        Skip(TimeSpan.FromMinutes(1));
        Until(static () => Eyes.Scene is not GuildBattleResultScene, 60);
    }

    [Journey]
    public void The_last_battle_ends_in_the_bracket_and_its_reward()
    {
        Enter();
        Skip(untilFirstResult);
        Skip(untilLastResult);
        Open(new GuildBattleResultSceneArgs { IsFinalBattle = true });
        Reach("GuildBattleResultRewardPopup");
        Tap("ok");
        See("GuildBattleResult");
        Tap("tournament");
        Until(static () => Eyes.Scene is GuildBattleTournamentTableScene);
        Film("place", 6, 0.3f);
        Wait(3);
        Look("place");
        TapAnywhere();
        See("GuildBattleResultRankingRewardPopup");
        Tap("ok");
        See("GuildBattleTournamentTable");
        Tap(Offers("勝部") ? "敗部" : "勝部");
        Look("other-side");
        Tap(All<TournamentEntrantPresenter>()[0].DetailButton);
        Reach("GuildMembersDeckPopup");
        Wait(3);
        Look();
        Tap("detail");
        See("UserProfile");
        Tap(The<UserProfileScene>().CloseButton);
        Reach("GuildMembersDeckPopup");
        Escape();
        Reach("GuildBattleTournamentTable");
        Escape();
        Until(static () => Eyes.Scene is not GuildBattleTournamentTableScene);
    }

    [Journey]
    public void Past_battles_rewards_and_the_card_of_stamps_are_looked_up()
    {
        Enter();
        Open(new GuildBattleHistorySceneArgs());
        See("GuildBattleHistory");
        Read("還沒有公會戰紀錄");
        Escape();
        Reach("HomeMain");
        Skip(untilFirstResult);
        Skip(untilLastResult);
        Open(new GuildBattleHistorySceneArgs());
        See("GuildBattleHistory");
        Assert.Equal(3, All<GuildBattleHistoryPanelPresenter>().Length);
        Tap("detail");
        See("GuildBattleResult");
        Escape();
        Reach("GuildBattleHistory");
        Escape();
        Reach("HomeMain");

        var model = new GuildBattleModel(null);
        Await(model.Refresh());
        Open(new GuildBattleRewardListSceneArgs(model));
        See("GuildBattleRewardList");
        Tap("S級");
        Look("highest");
        Tap("未滿4人");
        Look("few");
        Escape();
        Reach("HomeMain");
        Open(new RecentlyGuildBattleLoginStampSceneArgs(model.LoginStamp.Value!));
        See("RecentlyGuildBattleLoginStamp");
        Tap("ok");
        Reach("HomeMain");
        var stamp = Await(Server.TakeTurnAsync(Uid, player => Server.Get<GuildBattleStamps>().Press(player)));
        Open(new GuildBattleLoginStampSceneArgs(stamp));
        Reach("GuildBattleLoginStamp");
        Film("press", 6, 0.4f);
        Look();
        Reach("HomeMain");
    }

    /// <summary>Joins a guild that fights soon, and comes to its battle.</summary>
    private void Enter()
    {
        JoinGuild(LanternMail);
        Skip(untilDraw);
        Await(Server.TakeTurnAsync(Uid, player =>
        {
            var (guild, tournaments) = (Server.Get<Guilds>().Of(player.Uid)!, Server.Get<Tournaments>());
            tournaments.DrawIfDue(guild);
            Server.Get<Store>().Take(tournaments.Of(guild.Id)!).Visitors.Add(player.Uid);
        }));
    }
}
