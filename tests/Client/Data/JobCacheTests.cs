using Solvane.Quorin.Data.Job;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Job;

namespace Client.Tests.Data;

public sealed class JobCacheTests : LoadedGame
{
    public override void Dispose()
    {
        RegisterMaster();
        base.Dispose();
    }

    [Fact]
    public void A_board_names_the_groups_of_the_skills_that_it_raises()
    {
        JobBoardNodeMasterCache.Table.Register(
            Node(30, skill: 7, group: 70, JobBoardNodeType.JobSkillLevelUp | JobBoardNodeType.StartPoint),
            Node(10, skill: 7, group: 70, JobBoardNodeType.JobSkillLevelUp),
            Node(20, skill: 8, group: 80, JobBoardNodeType.SpSkill));

        Assert.Equal([10, 20, 30], JobBoardNodeMasterCache.ByJobId[1].Select(node => node.NodeId));
        Assert.Equal([KeyValuePair.Create((1, 7), 70)], JobBoardNodeMasterCache.GetGroupIdByJobIdAndCommandSkillId);
        Assert.Throws<ArgumentException>(() => JobBoardNodeMasterCache.Table.Register(
            Node(1, skill: 7, group: 70, JobBoardNodeType.JobSkillLevelUp), Node(2, skill: 7, group: 71, JobBoardNodeType.JobSkillLevelUp)));
    }

    [Fact]
    public void Removable_bones_and_slots_are_kept_apart()
    {
        var parts = new JobRemovablePartInfo(5, [Part(SpinePartType.Bone, "cape"), Part(SpinePartType.Slot, "cape"), Part(SpinePartType.Bone, "cape"), Part(SpinePartType.Slot, "hood")]);

        Assert.Equal(["cape"], parts.RemovableBoneNames);
        Assert.Equal(["cape", "hood"], parts.RemovableSlotNames.Order());
    }

    [Fact]
    public void Jobs_that_the_player_lacks_are_at_their_beginning()
    {
        var jobs = JobMasterCache.DefaultDataByJobId;

        Assert.Same(jobs, JobMasterCache.DefaultDataByJobId);
        Assert.Equal(JobMasterCache.All.Select(job => job.JobId), jobs.Keys);
        Assert.All(jobs.Values, job => Assert.Equal((JobMasterLevel.NotMastered, false), (job.MasterLevel, job.IsActivated)));
    }

    private static JobBoardNodeMasterResponse Node(int id, int skill, int group, JobBoardNodeType type) =>
        new() { JobId = 1, NodeId = id, SkillId = skill, CommandSkillGroupId = group, NodeType = type };

    private static JobRemovablePartMasterResponse Part(SpinePartType type, string name) => new() { JobId = 5, PartType = type, PartName = name };
}
