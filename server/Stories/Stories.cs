using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>Stories and movies count as cleared whether they were seen to the end or skipped. They exist on the first difficulty only.</summary>
internal sealed class Stories(Session session, QuestBook book, QuestClears clears, Possessions possessions) : IAnswers<IQuest>
{
    public StoryOrMovieQuestResultResponse MarkScenarioAsReadAndUnlockNextsAsync(int questId, bool fromLobby) => MarkStoryOrMovieAsReadAndUnlockNextsAsync(questId);

    public StoryOrMovieQuestResultResponse MarkStoryOrMovieAsReadAndUnlockNextsAsync(int questId)
    {
        var (player, key) = (session.Player, new QuestKey(questId, QuestDifficulty.Normal));
        Refusal.Unless(book.Find(key) is { Type: not QuestType.Battle } && player.ProgressOf(key) is not null, "這段故事還沒有開放。");
        var cleared = clears.Clear(player, key);
        return new() { IsFirstClear = cleared.IsFirst, UnlockedQuestResponses = cleared.UnlockedRecords(), UserData = possessions.Of(player) };
    }
}
