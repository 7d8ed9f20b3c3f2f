using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Quest;

namespace Client.Tests.Data;

public sealed class QuestTests : LoadedGame
{
    [Fact]
    public void Every_quest_of_the_game_answers_what_its_screens_ask() => Assert.All(QuestMasterCache.BattleQuestAll, quest =>
    {
        Assert.Same(quest, QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty[(quest.QuestId, quest.Difficulty)]);
        Assert.NotEmpty(quest.Name);
        Assert.NotEmpty(quest.GroupName);
        Assert.NotEmpty(quest.TopEnemyName);
        Assert.StartsWith("textures_quest_topenemyimages_", quest.TopEnemyImage.AssetBundleName);
        Assert.Equal(6, quest.ElementResistances.Length);
        Assert.True(quest.WaveCount > 0);
        Assert.NotNull(quest.RoleLimitation);
        Assert.NotNull(quest.DropItems);
        Assert.Contains(quest, QuestGroupMasterCache.ByQuestGroupId[quest.QuestGroupId].BattleQuests());
        Assert.Contains(quest, QuestMasterCache.ByQuestId[quest.QuestId]);
    });

    [Fact]
    public void A_quest_without_its_base_row_is_filed_under_no_group()
    {
        var quest = new BattleQuestMasterResponse { QuestId = -7 };

        Assert.Equal(BattleQuestView.NoGroup, quest.QuestGroupId);
        Assert.Contains("-7", Assert.Throws<KeyNotFoundException>(() => quest.Name).Message);
    }

    [Theory]
    [InlineData(new QuestState[0], QuestState.Lock)]
    [InlineData(new[] { QuestState.None, QuestState.Lock }, QuestState.Lock)]
    [InlineData(new[] { QuestState.New, QuestState.Lock }, QuestState.New)]
    [InlineData(new[] { QuestState.New, QuestState.Clear }, QuestState.InProgress)]
    [InlineData(new[] { QuestState.Clear, QuestState.Complete, QuestState.Lock }, QuestState.Clear)]
    [InlineData(new[] { QuestState.Complete, QuestState.Complete }, QuestState.Complete)]
    public void A_place_shows_how_far_its_quests_are(QuestState[] quests, QuestState expected)
    {
        var symbol = new UserQuestSymbolStatus(quests.Select(state => new UserQuestStatus(1, QuestDifficulty.Normal, state, null)), 1, 1, 1, QuestDifficulty.Normal, 1);

        Assert.Equal(expected, symbol.State);
    }

    [Fact]
    public void Progress_reaches_the_map_with_the_next_full_update()
    {
        var group = MainQuestMasterCache.All[0];
        var quest = group.QuestGroup!.Quests.First();
        var context = new QuestContext([], [], null, [], []);
        Assert.Equal(QuestState.Lock, context.GetUserQuestStatus(quest.QuestId, quest.Difficulty).State);
        Assert.Equal(QuestDifficulty.None, context.GetAvailableAreaDifficulty(group.WorldId, group.AreaId));

        context.UpdateUserQuestStatusByUpdatePart([new UserQuestStatusResponse { QuestId = quest.QuestId, Difficulty = quest.Difficulty, State = QuestState.Clear }]);
        Assert.True(context.GetUserQuestStatus(quest.QuestId, quest.Difficulty).IsCleared);
        Assert.Equal(QuestState.Lock, context.GetUserSymbolStatus(group.WorldId, group.AreaId, group.GroupId, quest.Difficulty)!.State);

        context.UpdateUserStatusCache();
        Assert.Equal(QuestState.Clear, context.GetUserSymbolStatus(group.WorldId, group.AreaId, group.GroupId, quest.Difficulty)!.State);
        Assert.Equal(quest.Difficulty, context.GetAvailableAreaDifficulty(group.WorldId, group.AreaId));
        Assert.True(context.GetUserWorldMapStatus(group.WorldId)!.IsUnlocked);
    }

    [Fact]
    public void A_quest_that_nobody_knows_has_no_state() =>
        Assert.Equal(QuestState.None, User.QuestContext.GetUserQuestStatus(-1, QuestDifficulty.Normal).State);
}
