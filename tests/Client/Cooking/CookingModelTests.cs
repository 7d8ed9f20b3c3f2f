/*
 * Exercises the model of the shared cooking pot: which server states it accepts, how it sends
 * materials, and how it shows news and moves avatars. Most tests start with Visit, which opens a
 * pot from the responses that Home and State build, then queue answers on the fake server and let
 * game time pass with Play. Materials are first put in locally and sent later, so the tests look
 * at the model both before and after that delay. Two tests need no visit, as they check the reward
 * ladder and the collected news directly.
 */
using Client.Tests.Data;
using Client.Tests.Navigation;
using Gallery;
using Grpc.Core;
using Solvane.Quorin.Areas.Cooking.Scenes;
using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Core;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Cooking;
using Solvane.Share.Responses.SolvaneObject;
using Talmet.Core;
using Talmet.Quorin.Scene;

namespace Client.Tests.Cooking;

public sealed class CookingModelTests : HubSceneTest
{
    private const int Pork = 101;

    /// <summary>
    /// Builds a new response at each reading, so tests can't change one another's reward.
    /// </summary>
    private static SolvaneObjectResponse Gold => new() { ObjectCategory = ObjectCategory.Gil, Num = 5, Icon = new() { AssetName = "Gil", AssetBundleName = "Icons" } };

    [Fact]
    public void What_comes_late_or_twice_changes_nothing()
    {
        using var model = Visit();
        var lines = new List<CookingLogResponse>();
        using var listening = model.OnPushLogMessage.Subscribe(lines.Add);
        var told = State("新的", 1);

        // The numbers order the states: 9 is taken, 8 comes too late and the second 9 is a
        // repetition. Taking 8 would bring back the old name, and taking 9 again would add a
        // second log line.
        model.UpdateByRealTimeResponse(told, 9);
        model.UpdateByRealTimeResponse(State("舊的", 1), 8);
        model.UpdateByRealTimeResponse(told, 9);
        Play(8);

        Assert.Equal("新的", model.PotName.Value);
        Assert.Single(lines);
    }

    [Fact]
    public void After_a_failed_call_the_next_materials_are_sent()
    {
        using var model = Visit();
        var isDown = true;
        // The function runs at each call, so it reads isDown as it is then: the first sending
        // fails and the second succeeds.
        Server.Answer("CookingFood", () => isDown ? Task.FromException<CookingRealTimeResponse>(new RpcException(new(StatusCode.Unavailable, ""))) : Task.FromResult(State("", 0)));
        Throw();
        isDown = false;
        Throw();

        Assert.Equal(2, Server.Calls.Count(static call => call.StartsWith("CookingFood", StringComparison.Ordinal)));

        void Throw()
        {
            Finish(model.PutInMaterial(CookingMaterialCategory.Meat));
            // Materials go to the server only after a delay; without this time no call would have
            // been made yet.
            Play(4);
        }
    }

    [Fact]
    public void What_the_server_refuses_is_still_to_be_put_in()
    {
        using var model = Visit();
        // GetRealtimeSeqId has to be read anew for each state, because a number that was already
        // used is ignored.
        model.UpdateByRealTimeResponse(State("", 0), model.GetRealtimeSeqId());
        var held = model.CategorizedUserMaterials[(CookingMaterialCategory.Meat, CookingRank.N, false)].Num;
        // CookingFood has no answer here, so the fake server fails it. This answer lets the model
        // fetch the true state afterwards.
        Server.Answer("GetCookingRealTime", State("", 0));

        Finish(model.PutInMaterial(CookingMaterialCategory.Meat));
        // State gives 5 pieces of pork and a need of 20. Putting one in counts at once, 5 - 1 = 4
        // and 20 - 1 = 19, before the server has heard of it; the refusal has to take both back.
        Assert.Equal((4, 19), (held.Value, model.GetTotalNeedNumForCurrentPot()));
        Play(4);

        Assert.Equal((5, 20), (held.Value, model.GetTotalNeedNumForCurrentPot()));
    }

    /// <summary>
    /// The looping step's 50 points count from the last fixed step, not from zero. At 25 points its
    /// next turn is at 25 + 50 = 75, so 50 are missing; at 74 it is 1, and at 75 the next turn is
    /// at 125, again 50 away.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 10)]
    [InlineData(10, 2, 15)]
    [InlineData(25, 9, 50)]
    [InlineData(74, 9, 1)]
    [InlineData(75, 9, 50)]
    public void After_the_last_step_the_ladder_goes_round(int points, int id, int missing)
    {
        // The steps are listed from high to low, so the result can't rest on the order in which
        // they arrive.
        CookingRewardMasterResponse[] ladder =
        [
            new() { RewardId = 9, Point = 50, IsLoop = true },
            new() { RewardId = 2, Point = 25 },
            new() { RewardId = 1, Point = 10 },
        ];

        var (reward, need) = CookingModel.GetNextRewardCore(points, ladder);

        Assert.Equal((id, missing), (reward?.RewardId, need));
    }

    [Fact]
    public void News_that_has_to_wait_adds_up()
    {
        var infos = new CookingPopUpInfos(new() { CookingPopUpInfo = new() { LevelUpInfo = new() { Id = 1 }, ShareInfo = [new() { Id = 2 }] } }, 1);
        // A later update adds to what is waiting: the level-up stays, the shares become 2 and 3,
        // and the number rises to 3 even with an update that brings no news.
        infos.Update(new() { CookingPopUpInfo = new() { EatInfo = new(), ShareInfo = [new() { Id = 3 }] } }, 2);
        infos.Update(new(), 3);

        var shown = infos.Clone();
        // Cleared before the clone is looked at, which shows that the clone doesn't share its
        // contents with the source.
        infos.Clear();

        Assert.False(infos.HasAnyInfo());
        Assert.Equal((1, 3), (shown.LevelUpInfo!.Id, shown.SeqId));
        Assert.NotNull(shown.EatInfo);
        Assert.Equal([2, 3], shown.ShareInfo.Select(static share => share.Id));
    }

    [Fact]
    public void Who_runs_off_stops_when_the_stage_is_cleared()
    {
        using var model = Visit();
        var figure = AvatarFactory.Instance.CreateAvatar("Kitchen", stencilMaskEnable: false).Await();
        var cook = new CookingMemberAvatarInfo(figure, null, model, isEnabled: true);
        // Taken before the run begins, so that a single step of the avatar would be noticed after
        // Dispose.
        var place = figure.Transform.Position;
        using var leaving = cook.ChangeUserAndAnimation(null).Subscribe();

        cook.Dispose();
        Play(3);

        Assert.Equal((place, true), (figure.Transform.Position, figure.SceneObject.ActiveSelf));
        // The avatar goes back to its pool, because the factory is shared by the tests.
        Finish(AvatarFactory.Instance.CollectToPool("Kitchen"));
    }

    [Fact]
    public void Who_runs_off_stops_when_the_player_turns_to_another_pot()
    {
        using var model = Visit();
        var figure = AvatarFactory.Instance.CreateAvatar("Kitchen", stencilMaskEnable: false).Await();
        using var cook = new CookingMemberAvatarInfo(figure, null, model, isEnabled: true);
        model.MemberAvatars.Add(cook);
        using var leaving = cook.ChangeUserAndAnimation(null).Subscribe();
        // Long enough to be in the middle of the run when the avatars are updated.
        Play(1.5f);

        Finish(model.UpdateResidentMemberAvatars());
        // Moved by hand to a place of its own: a run that still goes on would carry the avatar
        // away from it within the next three seconds.
        var place = figure.Transform.Position = new(7, 0, 0);
        Play(3);

        Assert.Equal((place, true), (figure.Transform.Position, cook.IsFreeAction));
        Finish(AvatarFactory.Instance.CollectToPool("Kitchen"));
    }

    [Fact]
    public void The_ranking_counts_what_the_player_has_put_in_since_they_came()
    {
        var me = SampleGame.User.UserResponse;
        // The model finds the player's own row by this id, so the sample user has to bear the id
        // of whoever is logged in.
        me.Uid = ApplicationContext.Current.Uid;
        using var model = Visit(new CookingUnionUserResponse { User = me });
        // Members without points get no row.
        Assert.Empty(CookingMemberListScene.Rank(model.Members));

        var state = State("", 0);
        state.CookingUser.UserPoint = 10;
        model.UpdateByRealTimeResponse(state, model.GetRealtimeSeqId());

        var row = Assert.Single(CookingMemberListScene.Rank(model.Members));
        Assert.Equal(10, row.Point);

        // Lists leave rows alone that are equal to those before.
        state.CookingUser.UserPoint = 20;
        model.UpdateByRealTimeResponse(state, model.GetRealtimeSeqId());
        // The same member with 20 points must not equal the row with 10, or the list would go on
        // showing the old number.
        Assert.NotEqual(row, Assert.Single(CookingMemberListScene.Rank(model.Members)));
    }

    [Fact]
    public void What_another_screen_keeps_the_player_from_seeing_is_not_called_seen()
    {
        Begin("Elsewhere");
        using var model = Visit();
        using var telling = model.NavigateEatAnimationAndPopups(new() { RewardInfo = new() { GuildReward = new() { Id = 1, Reward = Gold } }, LevelUpInfo = new() { Id = 2 } }).Subscribe();
        // The reward comes before the level-up, so leaving at this point cuts the series off with
        // one pop-up still to come.
        StepUntil(static () => Service.CurrentScene.Value is CookingRewardNoticePopupScene);
        Assert.Equal((false, true), (model.CanAutoNavigate.Value, model.OnPopupInNavigation));

        Finish(Service.NavigateAsync(new Args("Elsewhere"), SceneStackOperation.Clear));
        Play(2);

        Assert.Equal("Elsewhere", Service.CurrentScene.Value!.SceneName);
        // No call has told the server that the news was seen, and the flag below is free again, so
        // the news can be shown later.
        Assert.Empty(Server.Calls);
        Assert.True(model.CanAutoNavigate.Value);
    }

    [Fact]
    public void A_reply_stays_with_the_pot_that_it_was_sent_to()
    {
        using var model = Visit();
        Server.Answer("CookingFood", State("這一鍋", 0));
        Finish(model.PutInMaterial(CookingMaterialCategory.Meat));
        // Started but not awaited: the view is hidden while this sending is still under way.
        using var sending = model.PutInPooledMaterialCore("").Subscribe();
        model.IsInView.Value = false;
        Play(1);

        Finish(model.BeginVisit(Home("下一鍋")));
        model.IsInView.Value = true;
        Play(1);

        // The answer bears the name of the first pot. Had it been applied after the second visit,
        // that name would stand here.
        Assert.Equal("下一鍋", model.PotName.Value);
        Finish(model.PutInMaterial(CookingMaterialCategory.Meat));
        Finish(model.PutInPooledMaterialCore(""));
        // The second call shows that the interrupted sending doesn't block those for the new pot.
        Assert.Equal(2, Server.Calls.Count(static call => call == "CookingFood"));
    }

    [Fact]
    public void Who_leaves_as_news_comes_reads_it_and_can_leave_then()
    {
        Begin();
        using var model = Visit();
        // The reply is held back, so the player tries to leave while a sending is open and news
        // arrives in the meantime.
        var reply = new TaskCompletionSource<CookingRealTimeResponse>();
        Server.Answer("CookingFood", () => reply.Task);
        // Closing the pop-up reports the news as seen; without an answer that call would fail.
        Server.Answer("DisplayedEatAnimation", Unit.Default);
        Finish(model.PutInMaterial(CookingMaterialCategory.Meat));
        bool? hasLeft = null;
        using var leaving = Leave().Subscribe(isGone => hasLeft = isGone);

        var news = Home("");
        news.RealTime!.CookingPopUpInfo = new() { LevelUpInfo = new() { Id = 1 } };
        Finish(model.UpdateAllData(news));
        reply.SetResult(State("", 0));
        StepUntil(() => Service.CurrentScene.Value is CookingPotLevelUpPopupScene);
        // The value must be false and not null: the first attempt has ended without leaving,
        // rather than still waiting.
        Assert.False(hasLeft);
        Finish(Service.NavigateBackAsync(true));
        Play(3);

        Assert.True(Leave().Await());

        IObservable<bool> Leave() => model.NavigateFromCookingTop(static () => Observable.Timer(1).ToUnit());
    }

    [Fact]
    public void One_sending_follows_the_other()
    {
        using var model = Visit();
        var replies = new Queue<TaskCompletionSource<CookingRealTimeResponse>>();
        Server.Answer("CookingFood", () =>
        {
            replies.Enqueue(new());
            // The newest reply belongs to the call just made; the older ones stay in the queue
            // until the test takes them out.
            return replies.Last().Task;
        });
        for (var i = 0; i < 3; i++)
        {
            Finish(model.PutInMaterial(CookingMaterialCategory.Meat));
            model.PutInPooledMaterialCore("").Subscribe();
            // The second sending has to wait for the first reply. The third then meets the open
            // second call and must not add one of its own, so two calls are made; sendings side by
            // side would make three.
            if (i == 1)
            {
                replies.Dequeue().SetResult(State("", 0));
                StepUntil(() => replies.Count > 0);
            }
        }

        Assert.Equal(2, Server.Calls.Count(static call => call == "CookingFood"));
    }

    private static CookingModel Visit(params CookingUnionUserResponse[] members)
    {
        var model = new CookingModel { IsInView = { Value = true } };
        Finish(model.BeginVisit(Home("", members)));
        return model;
    }

    /// <summary>
    /// The event ends a day after the game's present time, so it is running during the test. The
    /// pot's name is what tells two visits apart, as State gives them the same guild id.
    /// </summary>
    private static CookingHomeResponse Home(string pot, params CookingUnionUserResponse[] members) => new()
    {
        EventStatus = CookingEventStatus.Running,
        ToDate = SystemClock.Now.AddDays(1),
        UnionUsers = members,
        GuildRewardMaster = [new() { Point = 10, Reward = Gold }],
        RealTime = State(pot, 0),
    };

    /// <summary>
    /// Builds new objects at each call, so a test may change a state without touching another. The
    /// last argument is the number of equal log lines.
    /// </summary>
    private static CookingRealTimeResponse State(string pot, int lines) => new()
    {
        EventStatus = CookingEventStatus.Running,
        CookingPot = new()
        {
            GuildId = 1,
            GuildName = pot,
            RequiredMaterialNum = 20,
            PotMaterials = [],
            OrderMaterials = [],
            CookingMemberUids = [],
            CookingLogs = [.. Enumerable.Repeat(new CookingLogResponse { CookingMaterialId = Pork, Num = 1 }, lines)],
        },
        CookingUser = new() { Materials = [new() { CookingMaterialId = Pork, Num = 5 }], DailyMissions = [] },
    };
}
