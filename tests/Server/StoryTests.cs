using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.Share.Enums;

namespace Server.Tests;

public sealed class StoryTests : ServerTest
{
    private const int Tunnel = 101020401;

    [Fact]
    public async Task A_story_opens_the_next_quest_and_pays_once()
    {
        var reader = await JoinAsync();
        await TurnOf(reader, player => Get<QuestClears>().Open(player, new(Tunnel, QuestDifficulty.Normal)));
        var jewels = await CountAsync(reader, ObjectCategory.Jewel);

        var first = await reader.Service<IQuest>().MarkScenarioAsReadAndUnlockNextsAsync(Tunnel, fromLobby: false).Reply;
        var again = await reader.Service<IQuest>().MarkStoryOrMovieAsReadAndUnlockNextsAsync(Tunnel).Reply;

        Assert.Equal((true, false), (first.IsFirstClear, again.IsFirstClear));
        Assert.Equal(Tunnel + 1, Assert.Single(first.UnlockedQuestResponses).QuestId);
        Assert.Empty(again.UnlockedQuestResponses);
        Assert.Equal(jewels + 5, await CountAsync(reader, ObjectCategory.Jewel));
    }

    [Theory]
    [InlineData(101030603)]
    [InlineData(101010102)]
    [InlineData(-1)]
    public async Task Only_an_open_story_can_be_marked_as_read(int questId)
    {
        var reader = await JoinAsync();

        Assert.Equal("這段故事還沒有開放。", await RefusalOf(reader.Service<IQuest>().MarkStoryOrMovieAsReadAndUnlockNextsAsync(questId).Reply));
    }
}
