using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.GuildBattleTournament.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Features.Tournament.Presenters;
using Solvane.Server;
using Solvane.Share.Responses.Battle;
using Talmet.Quorin.Scene;

namespace Walkthrough;

/// <summary>What a guild finds after its battles. It fights from 20:40 on; nobody of it is on a field, so the server decides.</summary>
internal sealed class GuildResultJourneys : GuildJourneysBase
{
    private const long LanternMail = 8;

    [Journey(IsAlone = true)]
    public void A_battle_is_looked_back_at_until_the_next_one_calls()
    {
        Enter();
        SkipTo(43, 3);
        Praise();
        Tap("battle");
        Reach("GuildBattleTop");
        Tap("goBattle");
        See("GuildBattleResultRewardPopup");
        Tap("ok");
        See("GuildBattleGoisuResultPopup");
        Tap("ok");
        See("GuildBattleResult");
        CompareWithServer();
        Hold(All<RankingPlayerPresenter>()[1]);
        Reach("UserProfile");
        Escape();
        Reach("GuildBattleResult");
        Tap("技能GP");
        Look("skills");
        Hold(All<PersonalSkillRankingPlayerPresenter>()[0].CommandSkill);
        See("SkillDetailPopUp");
        Escape();
        Reach("GuildBattleResult");
        Tap("擊倒數");
        Wait(1.5f);
        Look("kills");
        Tap("戰場");
        Look("fields");
        Tap("聊天");
        Tap("stampButton");
        Look("stamps");
        Tap("closeStamps");
        Type("input", "再贏一場！");
        Tap("send");
        Read("再贏一場！");
        Look("talk");
        Tap("stretch");
        Tap("personal");
        See("GuildBattlePersonalResult");
        Assert.Null(ChatContext.Instance.FocusedChatRoom);
        Escape();
        Reach("GuildBattleResult");
        Assert.NotNull(ChatContext.Instance.FocusedChatRoom);
        Assert.False(Offers("tournament"));

        // Nobody is called away from an older result.
        Open(new GuildBattleHistorySceneArgs());
        Reach("GuildBattleHistory");
        Tap("detail", 0);
        See("GuildBattleResult");
        SkipTo(43, 50);
        Wait(16);
        Tap("back");
        Reach("GuildBattleHistory");
        Escape();
        Reach("GuildBattleResult");
        Reach("GuildBattleReady");
    }

    [Journey]
    public void Who_was_not_in_a_battle_has_no_result_of_their_own_there()
    {
        Enter();
        SkipTo(43, 3);
        Change(static (tournaments, guild) => tournaments.All(guild.Id).First(), static tournament =>
            tournament.Duels.SelectMany(static duel => duel.Sides).SelectMany(static side => side.Users).First(static user => user.Uid == Uid).Uid = 9001);
        Open(new GuildBattleHistorySceneArgs());
        Reach("GuildBattleHistory");
        Tap("detail", 0);
        See("GuildBattleResult");
        Assert.False(The<GuildBattleResultScene>().PersonalResult.IsInteractable());
    }

    [Journey]
    public void The_last_battle_ends_in_the_bracket_and_its_reward()
    {
        Enter();
        SkipTo(53, 3);
        NavigationService.Current.NavigateAsync(new GuildBattleResultSceneArgs { IsFinalBattle = true }, SceneStackOperation.Clear).Subscribe();
        Reach("GuildBattleResultRewardPopup");
        Tap("ok");
        See("GuildBattleResult");
        var whole = HeightOfLists();
        Escape();
        Assert.False(Offers("back"));
        Tap("tournament");
        Until(static () => Eyes.Scene is GuildBattleTournamentTableScene);
        Film("celebration", 6, 0.3f);
        Escape();
        Wait(3);
        Look("place");
        TapAnywhere();
        See("GuildBattleResultRankingRewardPopup");
        Tap("ok");
        See("GuildBattleTournamentTable");
        Tap("敗部");
        Look("losers");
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
        Reach("GuildBattleTop");

        // A past battle's result has a footer, and its own figures.
        var last = LookBack(0);
        TapFooter("guild");
        Reach("MyGuildTop");
        Tap("battle");
        Reach("GuildBattleTop");
        Assert.NotEqual(last, LookBack(2));

        string LookBack(int battle)
        {
            Tap("history");
            Reach("GuildBattleHistory");
            Tap("detail", battle);
            See("GuildBattleResult");
            Assert.True(HeightOfLists() < whole);
            Tap("personal");
            See("GuildBattlePersonalResult");
            return The<PersonalResultPlayerPresenter>().TotalGp.Text;
        }

        static float HeightOfLists() => The<GuildBattleResultTabPresenter>().GetComponent<RectTransform>()!.Rect.Height;
    }

    [Journey]
    public void The_bracket_grows_from_visit_to_visit()
    {
        Enter();
        Assert.Equal(0, Decided());
        SkipTo(45, 3);
        Assert.Equal(4, Decided());
        SkipTo(50, 3);
        Assert.Equal(6, Decided());

        int Decided()
        {
            Tap("battle");
            Reach("GuildBattleTop");
            Tap("tournament");
            Reach("GuildBattleTournamentTable");
            Tap("勝部");
            Look($"{Clock.Now:HH-mm}");
            var count = All<TournamentBranchPresenter>().Count(static match => !match.DisableBranch.ActiveSelf);
            Escape();
            Reach("GuildBattleTop");
            Escape();
            Reach("MyGuildTop");
            return count;
        }
    }

    [Journey]
    public void Past_battles_rewards_and_the_card_of_stamps_are_looked_up()
    {
        Enter();
        Tap("battle");
        Reach("GuildBattleTop");

        // By now the reminder of the battle would have come, which nobody needs here.
        Wait(6);
        Look();
        Tap("history");
        See("GuildBattleHistory");
        Read("還沒有公會戰紀錄");
        Escape();
        Reach("GuildBattleTop");
        Tap("rewards");
        See("GuildBattleRewardList");
        Tap("S級");
        Look("highest");
        Tap("未滿4人");
        Look("few");
        Escape();
        Reach("GuildBattleTop");
        Tap("stamps");
        See("RecentlyGuildBattleLoginStamp");
        Tap("ok");
        Reach("GuildBattleTop");

        SkipTo(53, 3);
        Tap("history");
        See("GuildBattleHistory");
        Assert.Equal(3, All<GuildBattleHistoryPanelPresenter>().Length);
        Tap("detail", 2);
        See("GuildBattleResult");
        Escape();
        Reach("GuildBattleHistory");
        Escape();
        Reach("GuildBattleTop");

        Open(new GuildBattleTournamentTableSceneArgs(tournamentResponse: null));
        See("GuildBattleTournamentTable");
        Read("目前沒有錦標賽");
        Tap("back");
        Reach("GuildBattleTop");

        var stamp = OnServer(player => Server.Get<GuildBattleStamps>().Press(player));
        Open(new GuildBattleLoginStampSceneArgs(stamp));
        Reach("GuildBattleLoginStamp");
        Film("press", 6, 0.5f);
        Reach("GuildBattleTop");
    }

    /// <summary>Joins a guild that has just got its opponents, and counts as one who has come to the battles.</summary>
    private void Enter()
    {
        JoinGuild(LanternMail);
        SkipTo(35);
        Change((tournaments, guild) =>
        {
            tournaments.DrawIfDue(guild);
            return tournaments.Of(guild.Id)!;
        }, static tournament => tournament.Visitors.Add(Uid));
        OpenGuild();
    }

    /// <summary>Gives the player some fine plays in the last battle.</summary>
    private void Praise() => Change(static (tournaments, guild) => tournaments.All(guild.Id).First(), static tournament =>
        tournament.Duels.SelectMany(static duel => duel.Sides).SelectMany(static side => side.Users).First(static user => user.Uid == Uid).GoisuResults =
        [
            new GoisuResultResponse { Id = GoisuId.NiceProvoke, Point = 12, Grade = GoisuGrade.Great, Args = [] },
            new GoisuResultResponse { Id = GoisuId.SecretRevive, Point = 30, Grade = GoisuGrade.Perfect, Args = [] },
        ]);

    private void Change(Func<Tournaments, Guild, Tournament> find, Action<Tournament> change) => OnServer(_ =>
        change(Server.Get<Store>().Take(find(Server.Get<Tournaments>(), Server.Get<Guilds>().Of(Uid)!))));
}
