using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Service.Api;
using Solvane.Share.Enums;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;
using static Solvane.Share.Enums.QuestBattleSyncType;

namespace Server.Tests.Battles;

/// <summary>One person's battle, from the fare to the result.</summary>
public class QuestBattleTests : BattleTest
{
    [Fact]
    public async Task A_won_battle_goes_through_its_waves_and_is_paid_once()
    {
        var ann = await ArriveAsync();
        var (stamina, gil) = (await StaminaOfAsync(ann), await CountAsync(ann.Game, ObjectCategory.Gil));
        await BeginAsync(ann, Plain);
        Assert.Equal(stamina - 5, await StaminaOfAsync(ann));

        await UntilAsync(() => ann.IsOver);

        Assert.Equal(
            [(FriendlyJoin, ann.Self.Id), (WaveStart, 1), (WaveAfter, 1), (WaveStart, 2), (WaveAfter, 2), (Winning, 0), (Won, 0)],
            ann.Questions.Where(static question => question.SyncType != SpecialSkill).Select(static question => (question.SyncType, (int)question.SyncId)));
        Assert.DoesNotContain(ann.Heard<QuestBattleFieldState>(), static state => state is QuestBattleFieldState.WaitingForSync or QuestBattleFieldState.Finished);
        Assert.Equal(ann.Frames.Select(static frame => frame.Tick).Distinct().Order(), ann.Frames.Select(static frame => frame.Tick));
        Assert.DoesNotContain(ann.Frames, static frame => frame.Skills is []);
        var result = await ann.ResultAsync();
        Assert.True(result is { IsValid: true, IsClear: true, IsFirstClear: true, UserExp: > 0, Users.Length: 1 });
        Assert.True(result.QuestBattleResultFlags.HasFlag(QuestBattleResultFlags.HasHostReward | QuestBattleResultFlags.IsHostUser));
        Assert.All(result.UserCharacterExps, static character => Assert.True(character.AfterExp > character.BeforExp));
        Assert.Contains(result.DropRewards, static chest => chest.RewardCategory == QuestBattleRewardCategory.FirstClear);
        Assert.Equal(10102, Assert.Single(result.UnlockedQuestResponses).QuestId);
        Assert.Equal(result.BeforUserExp + result.UserExp, result.AfterUser.Exp);
        Assert.True(await CountAsync(ann.Game, ObjectCategory.Gil) >= gil + result.Gil);
        Assert.False((await ann.ResultAsync()).IsValid);
        Assert.Null((await ann.Game.Service<IBattle>().GetExecutingBattleAsync().Reply).ExecutingQuest);
    }
}
