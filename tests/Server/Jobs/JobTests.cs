using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Server.Tables;
using Solvane.Service;
using Solvane.Service.Api;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Job;

namespace Server.Tests;

public sealed class JobTests : ServerTest
{
    private const int Fighter = 1;

    [Theory]
    [InlineData(Fighter, 9, 4, "職業P不足。")]
    [InlineData(Fighter, 12, 99, "途中還有沒解開的封印。")]
    [InlineData(Fighter, 1, 99, "這一格無法習得。")]
    [InlineData(Fighter, 77, 99, "職業盤上沒有這一格。")]
    [InlineData(11, 2, 99, "還沒有取得這個職業。")]
    [InlineData(999, 2, 99, "找不到這個職業。")]
    public async Task What_cannot_be_learnt_costs_nothing(int jobId, int nodeId, int points, string refusal)
    {
        var ann = await JoinAsync();
        await GiveAsync(ann, new Reward(ObjectCategory.JobPoint, 0, points - (int)await CountAsync(ann, ObjectCategory.JobPoint)));

        Assert.Equal(refusal, await RefusalOf(ann.Service<IJob>().ActivateNodesAsync(jobId, nodeId, false).Reply));
        Assert.Equal(points, await CountAsync(ann, ObjectCategory.JobPoint));
    }

    [Fact]
    public async Task Proposals_lead_through_every_board_of_a_role_and_cost_what_they_say()
    {
        var ann = await JoinAsync();
        await GiveAsync(ann, new Reward(ObjectCategory.JobPoint, 0, 1000));
        var (jobs, left) = (ann.Service<IJob>(), await CountAsync(ann, ObjectCategory.JobPoint));
        var stops = new HashSet<JobBoardActivationResultCode>();

        for (var before = -1L; before != left;)
        {
            before = left;
            foreach (var job in await FightersAsync())
            {
                var step = await jobs.AutoActivateCalculationAsync(job.JobId).Reply;
                stops.Add(step.ResultCode);
                if (step.ResultCode == JobBoardActivationResultCode.Branch)
                {
                    var nodes = job.JobBoardTopResponse.JobBoardNodeResponses;
                    step = await jobs.AutoActivateCalculationAsync(job.JobId, nodes.Last(node => node.IsTerminal).NodeId).Reply;
                }

                if (step.ActivatedNodes.Length > 0)
                {
                    await jobs.ActivateNodesAsync(job.JobId, step.LastNodeId, true).Reply;
                    left -= step.TotalNeedJobPoint;
                }
            }
        }

        Assert.Equal(left, await CountAsync(ann, ObjectCategory.JobPoint));
        Assert.Equal(Enumerable.Repeat(JobMasterLevel.FullyMastered, 7), (await FightersAsync()).Select(job => job.MasterLevel));
        Assert.Contains(JobBoardActivationResultCode.Branch, stops);

        async Task<JobResponse[]> FightersAsync() => [.. (await jobs.UserJobContextInfoAsync().Reply).JobResponses.Where(job => job.JobId == Fighter || job.JobId / 10 == Fighter)];
    }

    [Fact]
    public async Task A_board_serves_each_job_as_far_as_its_nodes_allow()
    {
        var ann = await JoinAsync();
        await GiveAsync(ann, new Reward(ObjectCategory.JobPoint, 0, 99));
        await ann.Service<IJob>().ActivateNodesAsync(Fighter, 9, false).Reply;
        await ann.Service<IJob>().ActivateNodesAsync(Fighter, 8, false).Reply;

        await TurnOf(ann, player =>
        {
            int[] counts = [.. new[] { Fighter, 11, 2 }.Select(id => Get<JobBoards>().SupportsOf(player, Get<GameTables>().Jobs[id]).Count())];
            Assert.Equal([5, 4, 3], counts);
            var loadout = Get<Loadouts>().Of(player, player.DeckOf(RoleType.Fighter));
            Assert.Equal(2 * GameTables.RawSkillLevel, loadout.Skills.Single(skill => skill.SkillId == 2011).RawLevel);
        });
    }

    [Theory]
    [InlineData(11)]
    [InlineData(2)]
    public async Task A_deck_takes_only_a_held_job_of_its_role(int jobId)
    {
        var ann = await JoinAsync();

        Assert.Equal("這個牌組無法換成這個職業。", await RefusalOf(ann.Service<IDeck>().EditJobAsync(RoleType.Fighter, 0, jobId).Reply));
    }
}
