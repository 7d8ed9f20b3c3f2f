using Client.Tests.Data;
using Client.Tests.Navigation;
using Solvane.Quorin.Areas.Mission.Presenters;
using Solvane.Quorin.Areas.Mission.Scenes;
using Solvane.Quorin.Areas.Mission.Scripts;
using Solvane.Quorin.Areas.PanelMission.Presenters;
using Solvane.Quorin.Areas.PanelMission.Scenes;
using Solvane.Quorin.Core;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Mission;
using Solvane.Share.Responses.PanelMission;
using Solvane.Share.Responses.SolvaneObject;
using Talmet.Core;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.Missions;

public sealed class MissionScreenTests : HubSceneTest
{
    [Fact]
    public void The_advice_follows_the_server()
    {
        Server.Answer<GuildUnionMissionResponse[]>("GetGuildUnionMissions", []);
        Server.Answer("GetCurrentMissions", Advise(ObjectCategory.Jewel, ConductingWire.QuestTop));
        Begin("Elsewhere");
        Finish(Service.NavigateAsync(new MissionSceneArgs { TargetTabIndex = 2 }));
        Play(0.3f);
        var (picture, way) = Read();
        Assert.Equal(Visibility.Visible, way);

        Server.Answer("GetCurrentMissions", Advise(ObjectCategory.Gil, ConductingWire.None));
        Finish(Service.NavigateAsync(new Args("Elsewhere")));
        Finish(Service.NavigateBackAsync());
        Play(0.3f);
        var (nextPicture, nextWay) = Read();
        Assert.Equal(Visibility.Collapsed, nextWay);
        Assert.NotEqual(picture, nextPicture);
    }

    [Fact]
    public void The_way_back_from_the_missions_that_are_done_asks_for_nothing_again_on_the_same_day()
    {
        Server.Answer<GuildUnionMissionResponse[]>("GetGuildUnionMissions", []);
        Server.Answer("GetCurrentMissions", Advise(ObjectCategory.Jewel, ConductingWire.QuestTop));
        Begin("Elsewhere");
        Finish(Service.NavigateAsync(new MissionSceneArgs { TargetTabIndex = 2 }));
        Server.Answer("GetCurrentMissions", Advise(ObjectCategory.Gil, ConductingWire.None));

        Finish(Service.NavigateAsync(new Args("Elsewhere")));
        Finish(Service.NavigateAsync(new MissionSceneArgs { TargetTabIndex = 2, Reload = false }));
        Play(0.3f);
        Assert.Equal(Visibility.Visible, Read().Way);

        Finish(Service.NavigateAsync(new Args("Elsewhere")));
        Finish(Service.NavigateAsync(new MissionSceneArgs { TargetTabIndex = 2 }));
        Play(0.3f);
        Assert.Equal(Visibility.Collapsed, Read().Way);

        Server.Answer("GetCurrentMissions", Advise(ObjectCategory.Jewel, ConductingWire.QuestTop));
        Finish(Service.NavigateAsync(new Args("Elsewhere")));
        SystemClock.SetServerTime(SystemClock.Now.AddDays(1), Time.RealtimeSinceStartup);
        Finish(Service.NavigateAsync(new MissionSceneArgs { TargetTabIndex = 2, Reload = false }));
        Play(0.3f);
        Assert.Equal(Visibility.Visible, Read().Way);
    }

    [Fact]
    public void What_is_new_at_the_next_visit_stays_so_until_it_is_seen()
    {
        var page = Advise(ObjectCategory.Gil, ConductingWire.None);
        page.NormalMissions = [new() { MissionId = 1, GroupName = "第一步", MissionConditionDesc = "完成任務", AchievementAccumulationValue = 1, MissionReward = page.RecommendMission!.MissionReward }];
        Server.Answer<GuildUnionMissionResponse[]>("GetGuildUnionMissions", []);
        Server.Answer("GetCurrentMissions", page);
        Begin("Elsewhere");
        for (var visit = 1; visit <= 2; visit++)
        {
            Finish(Service.NavigateAsync(new MissionSceneArgs()));
            ((MissionScene)Service.CurrentScene.Value!).ThreeTab.SetTabIndex((int)MissionTab.Normal, isForceNotify: false);
            Play(0.3f);
            Assert.Equal(visit, Server.Calls.Count(static call => call == "AlreadyReadNormalMission"));
            Finish(Service.NavigateAsync(new Args("Elsewhere")));
        }
    }

    [Fact]
    public void The_lesson_hands_out_a_reward_once_however_often_it_is_tapped()
    {
        var page = Advise(ObjectCategory.Gil, ConductingWire.None);
        page.NormalMissions = [new() { MissionId = 1, GroupName = "第一步", MissionConditionDesc = "完成任務", Status = MissionStatus.Achieved, AchievementAccumulationValue = 1, MissionReward = page.RecommendMission!.MissionReward }];
        Server.Answer<GuildUnionMissionResponse[]>("GetGuildUnionMissions", []);
        Server.Answer("GetCurrentMissions", page);
        Server.Answer("OpenNormalMissionReward", static () => new TaskCompletionSource<NormalMissionRewardResultResponse>().Task);
        ApplicationContext.Current.Tutorial!.MainTutorialStatus = MainTutorialStatus.Mission;
        Begin("Elsewhere");
        Finish(Service.NavigateAsync(new MissionSceneArgs()));
        Play(1);

        var button = Assert.Single(((MissionScene)Service.CurrentScene.Value!).NormalMissionCollectionPresenter.MissionRows).GetRewardButton;
        for (var taps = 0; taps < 3; taps++)
        {
            button.OnClick.Invoke();
            Play(0.5f);
        }

        Assert.Single(Server.Calls, "OpenNormalMissionReward");
    }

    [Fact]
    public void A_cell_of_the_board_pays_though_the_server_leaves_out_the_prize_for_all()
    {
        var picture = new QuorinAssetSourceResponse { AssetBundleName = "Icons", AssetPath = "Gil" };
        var reward = new SolvaneObjectResponse { ObjectCategory = ObjectCategory.Gil, Num = 5, Icon = picture };
        Server.Answer("GetCurrentPanelMission", new PanelMissionResponse
        {
            HeaderBanner = picture,
            Base = picture,
            PanelMissionDetails =
            [
                .. Enumerable.Range(1, 9).Select(number => new PanelMissionDetailResponse
                {
                    Number = number, Status = MissionStatus.Achieved, MissionDesc = "完成任務", MissionReward = reward, PanelDetailImage = picture,
                }),
            ],
        });
        Server.Answer("OpenPanelMissionReward", new PanelMissionOpenResultResponse { PanelMissionNormalRewards = [new() { OpenedObjects = [reward] }] });
        Begin("Elsewhere");
        Finish(Service.NavigateAsync(new PanelMissionSceneArgs()));
        var cell = ((PanelMissionScene)Service.CurrentScene.Value!).Cells.GetComponentsInChildren<PanelDetailPresenter>()[0];

        cell.GetRewardButton.OnClick.Invoke();
        Play(1);
        Assert.Equal("MissionClearPopup", Service.CurrentScene.Value!.SceneName);
        Finish(Service.NavigateBackAsync());
        Play(1);
        Assert.Equal("PanelMission", Service.CurrentScene.Value!.SceneName);
        Assert.NotEqual(Visibility.Visible, cell.PanelMissionDetailPanel.Visibility.Value);
    }

    [Fact]
    public void The_bar_of_a_union_at_its_highest_level_is_full_and_no_longer_than_that()
    {
        var page = Advise(ObjectCategory.Gil, ConductingWire.None);
        page.GuildUnionInfo = new()
        {
            Rank = 5, CurrentPointValue = 2400, NextRankRequirePont = 1500, GuildUnionRankAsset = new() { AssetBundleName = "Icons", AssetPath = "UnionRank5" },
        };
        Server.Answer<GuildUnionMissionResponse[]>("GetGuildUnionMissions", []);
        Server.Answer("GetCurrentMissions", page);
        Begin("Elsewhere");
        Finish(Service.NavigateAsync(new MissionSceneArgs()));
        Assert.Equal(1, ((MissionScene)Service.CurrentScene.Value!).GuildUnionInfoPresenter.GuildUnionRankProgressGauge.CurrentRatio!.Value);
    }

    private static (Sprite? Picture, Visibility Way) Read()
    {
        var row = Assert.Single(((MissionScene)Service.CurrentScene.Value!).RecommendMissionPresenter.GetComponentsInChildren<MissionRowPresenter>());
        return (row.SolvaneObjectIconPresenter.IconSprite, row.ChallengeButton.GetComponent<UIElement>()!.Visibility.Value);
    }

    private static MissionResponse Advise(ObjectCategory reward, ConductingWire wire) => new()
    {
        NormalMissions = [],
        LimitedMissions = [],
        RecommendMission = new()
        {
            GroupName = "出門走走", MissionConditionDesc = "完成任務", AchievementAccumulationValue = 3, ConductingWire = wire,
            MissionReward = new SolvaneObjectResponse { ObjectCategory = reward, Num = 5, Icon = new() { AssetName = $"{reward}", AssetBundleName = "Icons" } },
        },
    };
}
