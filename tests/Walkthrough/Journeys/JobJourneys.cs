using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Job.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Server;

namespace Walkthrough;

internal sealed class JobJourneys : Journeys
{
    private int Points => User.UserStatusInfo.JobPoint.Value;

    private int FirstJobId => (int)User.UserStatusInfo.CurrentRoleType;

    [Journey]
    public void Nodes_of_every_kind_are_looked_at_and_learnt()
    {
        var (points, power) = (Points, User.DeckManager.GetCurrentDeck().TotalParameter);
        OpenBoard();
        Look("dark");
        var list = The<JobBoardScene>().GetComponentInChildren<ScrollRect>()!;
        list.VerticalNormalizedPosition = 0.3f;
        TapNode(9);
        See("JobBoardSPSkillPopup");
        Read("共4個");
        Tap("learn");
        See("JobBoardSkillConfirmPopup");
        Escape();
        Reach("JobBoardSPSkillPopup");
        Tap("learn");
        Reach("JobBoardSkillConfirmPopup");
        Tap("ok");
        AwaitBoard();
        Look("lit");
        Assert.Equal(0.3f, list.VerticalNormalizedPosition, 0.01f);
        Assert.Equal(points - 5, Points);
        Assert.True(User.DeckManager.GetCurrentDeck().TotalParameter > power);

        foreach (var (node, popup) in new[] { (3, "JobBoardCommandSkillPopup"), (11, "JobBoardLockPopup"), (12, "JobBoardCommandSkillDetailPopup"), (17, "JobBoardNextJobPopup") })
        {
            TapNode(node);
            See(popup);
            Escape();
            Reach("JobBoard");
        }

        // Only boards of the third rank have another level of it.
        TapNode(12);
        Reach("JobBoardCommandSkillDetailPopup");
        Tap("技能Lv加成");
        See("SkillLevelBonusPopup");
        Assert.Single(All<SkillLevelBonusElementPresenter>());
        Escape();
        Reach("JobBoardCommandSkillDetailPopup");
        Escape();
        Reach("JobBoard");

        var manager = The<JobBoardScene>().Manager;
        Open(new JobBoardOtherSkillPopupSceneArgs { Node = manager.Nodes[1].Node, Manager = manager });
        See("JobBoardOtherSkillPopup");
        Escape();
        Reach("JobBoard");

        TapNode(20);
        Reach("JobBoardNextJobPopup");
        Tap("看職業盤");
        Read("還沒有取得這個職業");
        See("JobBoard");
        AwaitBoard();
        TapNode(3);
        See("JobBoardSPSkillPopup");
        Assert.False(Shows("途中的技能"));
        Escape();
        Reach("JobBoard");
        Tap("skills");
        See("JobSkillList");
        Tap("SupportRow");
        Reach("SupportSkillDetailPopUp");
        Escape();
        Reach("JobSkillList");
        Tap("close");
        Reach("JobBoard");
        Escape();
        Reach("EquipGrowMenu");
    }

    [Journey]
    public void A_board_walked_to_its_end_gives_a_new_job()
    {
        var newJobId = (FirstJobId * 10) + 2;
        OpenBoard();
        Tap("auto");
        See("JobDecideRoute");
        Tap("leave");
        AwaitBoard();
        Tap("auto");
        Reach("JobDecideRoute");
        Tap("right");
        Tap("ok");
        See("JobBoardSkillConfirmPopup");
        Tap("ok");
        Pass("JobRelease");
        Wait(2);
        Watch("released");
        See("JobChangePopup");
        Tap("ok");
        Film("change", 6, 0.25f);
        Read("換好衣服了");
        AwaitBoard();
        Look("next board");
        Tap("auto");
        Reach("JobDecideRoute");
        Tap("right");
        Tap("ok");
        See("JobBoardSkillConfirmPopup");
        Read("獅步踏 Lv2 → 3");
        Escape();
        AwaitBoard();

        // Both jobs have the skill, so it rises for both.
        var shared = User.JobInfo.Jobs[newJobId].CommandSkill2!.CommandSkillId;
        TapNode(The<JobBoardScene>().Manager.Nodes.First(node => node.Value.Node is { NodeType: JobBoardNodeType.JobSkillLevelUp } raising && raising.SkillId == shared).Key);
        Reach("JobBoardCommandSkillPopup");
        Tap("learn");
        Reach("JobBoardSkillConfirmPopup");
        Tap("ok");
        AwaitBoard();
        Assert.Equal(3, User.JobInfo.Jobs[FirstJobId].CommandSkill2!.SkillLevel);
        Assert.Equal(newJobId, User.DeckManager.GetCurrentDeck().Job.JobId);
        Assert.Equal(JobMasterLevel.Mastered, User.JobInfo.Jobs[FirstJobId].MasterLevel);

        Tap("tree");
        See("JobTree");
        Tap("healer");
        Wait(1);
        Look("healers");
        Escape();
        Reach("JobBoard");
        Escape();
        Reach("EquipGrowMenu");

        Open(new JobBoardSceneArgs { TargetJobId = FirstJobId });
        AwaitBoard();
        The<JobBoardScene>().Manager.Nodes.Values.First(node => node.Node.ReleaseJobId == newJobId).OpenPopup().Subscribe();
        Reach("JobBoardNextJobPopup");
        Look("earned");
        Tap("toBoard");
        AwaitBoard();
        Assert.Equal(newJobId, The<JobBoardScene>().Manager.TargetJobId);
        Escape();
        Reach("EquipGrowMenu");

        Open(new JobTreeSceneArgs());
        See("JobTree");
        Tap("first");
        See("JobDetail");
        Tap("change");
        Reach("JobChangePopup");
        Tap("ok");
        Reach("EquipGrowMenu");
        Assert.Equal(FirstJobId, User.DeckManager.GetCurrentDeck().Job.JobId);
    }

    [Journey]
    public void A_board_that_the_player_turns_to_belongs_to_the_deck_that_they_came_from()
    {
        var deck = User.DeckManager.GetDecks(User.UserStatusInfo.CurrentRoleType)[1];
        Open(new JobBoardSceneArgs { TargetJobId = FirstJobId, TargetDeck = deck, CanChangeRole = true });
        AwaitBoard();
        Tap("tree");
        Reach("JobTree");
        Tap("first");
        AwaitBoard();
        Assert.Equal(deck.DeckId, The<JobBoardScene>().Manager.TargetDeck.DeckId);
    }

    [Journey]
    public void A_board_stays_usable_when_points_are_lacking_or_the_server_refuses()
    {
        var points = Points;
        OnServer(player => Server.Get<Possessions>().Give(player, new Reward(ObjectCategory.JobPoint, 0, 7)));
        OpenBoard();
        Assert.Equal(points + 7, Points);
        Refuse("CalculateActivation", () => TapNode(2));
        Assert.DoesNotContain(The<JobBoardScene>().Manager.Nodes.Values, static node => node.IsSelected);
        TapNode(2);
        Reach("JobBoardSPSkillPopup");
        Tap("learn");
        Reach("JobBoardSkillConfirmPopup");
        OnServer(player => Server.Get<Possessions>().Take(player, new Reward(ObjectCategory.JobPoint, 0, Points)));
        ExpectError("ActivateNodes");
        Tap("ok");
        Read("職業P不足。");
        Agree();
        AwaitBoard();
        Tap("auto");
        Read("職業P可以透過戰鬥獲得");
        Reach("OkCancelPopUp");
        Escape();
        AwaitBoard();
        Assert.False(The<JobBoardScene>().Manager.Nodes[2].Node.IsActivated);
    }

    [Journey]
    public void A_new_job_that_the_server_cannot_show_is_there_all_the_same()
    {
        OpenBoard();
        Tap("auto");
        Reach("JobDecideRoute");
        Tap("right");
        Tap("ok");
        Reach("JobBoardSkillConfirmPopup");
        Refuse("GetUserJobsRelatedToReleaseJob", static () => Tap("ok"));
        AwaitBoard();

        // The jobs that share a skill are brought up to date without it.
        TapNode(The<JobBoardScene>().Manager.Nodes.First(static node => node.Value.Node is { NodeType: JobBoardNodeType.JobSkillLevelUp, IsActivated: false }).Key);
        Reach("JobBoardCommandSkillPopup");
        Tap("learn");
        Reach("JobBoardSkillConfirmPopup");
        Tap("ok");
        AwaitBoard();
        Tap("tree");
        Reach("JobTree");
        Assert.True(User.JobInfo.Jobs.ContainsKey((FirstJobId * 10) + 2));
    }

    private void OpenBoard()
    {
        Open(new EquipGrowMenuSceneArgs());
        Reach("EquipGrowMenu");
        Tap("job");
        AwaitBoard();
    }

    private void AwaitBoard()
    {
        Reach("JobBoard");
        Until(() => The<JobBoardScene>().Manager.CanTap.Value);
    }

    private void TapNode(int id) => Tap(The<JobBoardScene>().Manager.Nodes[id]);
}
