/*
 * Walks through the mission list, a guild's shared missions and the panel board as a player would,
 * and checks what is paid, announced and opened. Progress comes from Do, which reports deeds
 * straight to the server, while the screens are tapped for everything that follows from it. Deeds
 * are therefore reported before a screen opens; for a board that is already open, LookAway has to
 * follow so that it asks again. Popups stack up in a fixed order, and each must be closed before
 * the next step.
 */
using Solvane.Quorin.Areas.Home.Presenters;
using Solvane.Quorin.Areas.Job.Scenes;
using Solvane.Quorin.Areas.Mission.Presenters;
using Solvane.Quorin.Areas.Mission.Scenes;
using Solvane.Quorin.Areas.PanelMission.Presenters;
using Solvane.Quorin.Areas.PanelMission.Scenes;
using Solvane.Server;
using Talmet.Quorin.Components.UI;

namespace Walkthrough;

/// <summary>Missions, their board and the concierge.</summary>
internal sealed class MissionJourneys : Journeys
{
    [Journey(Traveller.Beginner)]
    public void Deeds_are_paid_and_open_further_missions()
    {
        Do(Deed.ClearQuest, 3);
        Do(Deed.EditDeck, 5);
        Open(new MissionSceneArgs());
        See("Mission");
        Read("已完成");
        Tap("巡一巡田");
        See("MissionDetailPopup");
        Escape();
        Tap("union");
        Look("no guild");
        Tap("normal");
        Look("normal");
        // Read before the reward is claimed, since only the difference of 5 is known, not what the
        // traveller owns.
        var jewels = User.UserJewel.FreeJewel.Value;
        Tap("receive");
        See("MissionClearPopup");
        Tap("close");
        See("MissionAddNoticePopup");
        Tap("close");
        Assert.Equal(jewels + 5, User.UserJewel.FreeJewel.Value);

        Reach("Mission");
        Tap("other");
        See("OpenedMission");
        Tap("今天也出門");
        See("MissionAcquiredRewardPopup");
    }

    [Journey]
    public void The_day_s_missions_begin_anew_at_midnight()
    {
        Do(Deed.ClearQuest, 3);
        Open(new MissionSceneArgs());
        Reach("Mission");
        // Three quests have filled the counter, so the 0/3 read after the skipped day can only
        // come from the new day.
        Assert.False(Shows("0/3"));
        Skip(TimeSpan.FromDays(1));
        Read("0/3");
    }

    [Journey]
    public void Missions_that_nothing_lies_behind_are_left_by_the_footer()
    {
        HoldFooter("home");
        Tap("每日任務");
        Reach("Mission");
        // The same button leads to the opened missions and back, and neither trip may keep the
        // footer from leading home.
        Tap("other");
        Reach("OpenedMission");
        Tap("other");
        Reach("Mission");
        TapFooter("home");
        Reach("HomeMain");
    }

    [Journey(Traveller.Beginner)]
    public void Missions_that_opened_unseen_are_announced_and_stay_new_until_their_tab_is_opened()
    {
        TakeRewardUnseen(3);
        Open(new MissionSceneArgs());
        Reach("Mission");
        // The notice has to wait while a detail is open and comes once that is closed.
        Tap("巡一巡田");
        Reach("MissionDetailPopup");
        Escape();
        Reach("MissionAddNoticePopup");
        Tap("close");
        Reach("Mission");
        Tap("normal");
        Escape();
        Reach("HomeMain");

        TakeRewardUnseen(30);
        // Calls before this point are left out of both checks, because the first visit has already
        // tapped the same tab.
        var earlier = Traffic.Calls.Count;
        Open(new MissionSceneArgs());
        Reach("Mission");
        Assert.DoesNotContain("AlreadyReadNormalMission", Traffic.Calls.Skip(earlier));
        Tap("normal");
        Assert.Contains("AlreadyReadNormalMission", Traffic.Calls.Skip(earlier));

        // As if the game had ended before it could tell of what has opened.
        void TakeRewardUnseen(int quests)
        {
            Do(Deed.ClearQuest, quests);
            // First throws if nothing is achieved, so the number of quests must finish at least
            // one mission that hasn't been paid yet.
            var done = Await(new SolvaneClient().Mission.GetCurrentMissionsAsync()).NormalMissions.First(static mission => mission.Status == MissionStatus.Achieved);
            Await(new SolvaneClient().Mission.OpenNormalMissionRewardAsync(done.MissionScheduleId, done.MissionGroupId, done.MissionOrder));
        }
    }

    [Journey(Traveller.Beginner)]
    public void The_last_mission_of_a_group_is_celebrated()
    {
        Do(Deed.ClearQuest, 30);
        Open(new MissionSceneArgs { TargetTabIndex = 2 });
        // Thirty quests finish three missions in a row. The first reward brings a notice of new
        // missions as well, the second only its own popup, and the third, claimed below, the
        // celebration.
        foreach (var popups in new string[][] { ["MissionClearPopup", "MissionAddNoticePopup"], ["MissionClearPopup"] })
        {
            Reach("Mission");
            Tap("receive");
            foreach (var popup in popups)
            {
                Reach(popup);
                Tap("close");
            }
        }

        Reach("Mission");
        Tap("receive");
        Pass("LastOrderMissionClearPopup");
        Film("rain");
        See("LastOrderMissionClearPopup");
        Tap("close");
        Reach("Mission");
        Look("after the rain");
    }

    [Journey]
    public void A_union_shares_its_missions()
    {
        // Another member cooks before the player joins, so these 100 are in no way the player's
        // own deeds.
        OnServer(player =>
        {
            var guild = Server.Get<Guilds>().Get(1);
            Server.Get<Deeds>().Report(Server.Get<Players>().Get(guild.Members[0].Uid), Deed.Cook, 100);
            Server.Get<Guilds>().Admit(guild, player);
        });
        Do(Deed.ClearQuest, 5);
        Open(new MissionSceneArgs { TargetTabIndex = 0 });
        See("Mission");
        Assert.Equal(["1.", "2.", "3.", "4."], All<GuildUnionMissionRowPresenter>().Select(static row => row.MissionShortName.Text));
        Tap("湊滿一鍋");
        See("GuildUnionMissionDetailPopup");
        Tap("close");
        Reach("Mission");
        Tap("大家出門去");
        See("GuildUnionMissionAcquiredRewardPopup");
        Tap("close");
        Tap("一起收成");
        See("GuildUnionMissionDetailPopup");
        Tap("go");
        Reach("MyTownTop");
    }

    [Journey(Traveller.Beginner)]
    public void The_board_is_turned_cell_by_cell()
    {
        Look("home");
        Tap(The<HomeConciergePresenter>().BalloonButton);
        Read("請多指教");
        Pass("SelfIntroduction");
        TapAnywhere();
        Wait(5);
        See("SelfIntroduction");
        Tap("請多指教");
        Reach("HomeMain");
        // Each cell has its own deed and target. Meeting them all beforehand lets the nine rewards
        // below be claimed one after another.
        foreach (var cell in Server.Get<MissionTables>().MissionCell.Where(static cell => cell.Board == 1))
        {
            Do(cell.Deed, cell.Target);
        }

        Open(new PanelMissionSceneArgs());
        See("PanelMission");
        for (var cell = 1; cell <= 9; cell++)
        {
            Reach("PanelMission");
            Tap("receive");
            Reach("MissionClearPopup");
            Tap("close");
        }

        See("PanelMission");
        // The server is asked outside the screens, so the open board learns nothing of it until
        // LookAway brings it back.
        Await(new SolvaneClient().PanelMission.GetHomePanelMissionAsync());
        LookAway();
        Look("second board");
        // All nine panels still cover the second board. One claimed reward uncovers one cell,
        // which leaves 8 below.
        Assert.Equal(9, All<PanelDetailPresenter>().Count(static cell => cell.PanelMissionDetailPanel.Visibility.Value == Visibility.Visible));

        var next = Server.Get<MissionTables>().MissionCell.First(static cell => cell.Board == 2);
        Do(next.Deed, next.Target);
        LookAway();
        var receive = All<PanelDetailPresenter>().First(static cell => Offers(cell.GetRewardButton)).GetRewardButton;
        // Invoked twice in a row, as by a hasty double tap. It must count as one claim, or the
        // popup would come again and fewer than 8 panels remain.
        receive.OnClick.Invoke();
        receive.OnClick.Invoke();
        Reach("MissionClearPopup");
        Tap("close");
        Reach("PanelMission");
        Assert.Equal(8, All<PanelDetailPresenter>().Count(static cell => cell.PanelMissionDetailPanel.Visibility.Value == Visibility.Visible));

        // A cell has its button even when there is nothing to claim, so its visibility decides.
        static bool Offers(Button button) => button.GetComponent<UIElement>()!.Visibility.Value == Visibility.Visible;
    }

    [Journey(Traveller.Beginner)]
    public void A_board_that_was_refused_is_opened_again_and_leads_to_a_task()
    {
        ExpectError("StatusCode=\"555\"");
        // The refused call must lead back home instead of leaving a half-open board, and the next
        // attempt must work as usual.
        Refuse("GetCurrentPanelMission", static () => Open(new PanelMissionSceneArgs()));
        Reach("HomeMain");
        Open(new PanelMissionSceneArgs());
        Reach("PanelMission");
        Tap("about");
        See("MissionDetailPopup");
        Tap("go");
        Reach("QuestAreaMap");
    }

    /// <summary>Comes back to the board that was kept, which asks the server anew.</summary>
    private static void LookAway()
    {
        Open(new JobTreeSceneArgs());
        Reach("JobTree");
        Escape();
        Reach("PanelMission");
    }

    /// <summary>
    /// Goes past the client, which learns of the deed only when a screen next asks the server.
    /// </summary>
    private void Do(Deed deed, int times) => OnServer(player => Server.Get<Deeds>().Report(player, deed, times));
}
