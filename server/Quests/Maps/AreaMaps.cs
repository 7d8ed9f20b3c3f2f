/*
 * Answers map requests for the session's player by passing them to MapProgress, which keeps
 * treasures, articles and news, and to RareMonsters, which picks the day's monster. Little is
 * decided here beyond the order of those calls and the shape of the records sent back.
 */
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>The calls of the maps.</summary>
internal sealed class AreaMaps(Session session, MapProgress progress, RareMonsters monsters, QuestClears clears, Possessions possessions) : IAnswers<IQuest>
{
    /// <summary>
    /// Changes state although it reads like a query: what TakeUnseen reports about quests and
    /// treasures is not reported again. The monster's quest is opened first because TakeUnseen also
    /// collects the player's quest statuses for the answer.
    /// </summary>
    public MainQuestAreaMapUnseenEffectResponse GetAllUnseenUnlockedEffectsAndMarkAsSeenAsync(int worldId, int areaId, QuestDifficulty difficulty)
    {
        // A client takes a main quest of which it knows nothing for locked.
        if (monsters.Of(session.Player) is { } monster)
        {
            clears.Open(session.Player, monster.Row.Quest);
        }

        return progress.TakeUnseen(session.Player, new(worldId, areaId, difficulty));
    }

    public void MarkAsSeenAreaMapUnlockAsync(int worldId, int areaId, QuestDifficulty difficulty) => progress.MarkSeen(session.Player, new(worldId, areaId, difficulty));

    public UserMainQuestAreaMapTreasureResponse[] GetUserQuestAreaTreasureAllAsync() => progress.TreasuresOf(session.Player);

    public UserMainQuestAreaMapTreasureResponse[] GetUserQuestAreaTreasureAsync(int worldId, int areaId, QuestDifficulty difficulty) =>
        Array.FindAll(GetUserQuestAreaTreasureAllAsync(), treasure => (treasure.WorldId, treasure.AreaId, treasure.Difficulty) == (worldId, areaId, difficulty));

    public OpenAreaTreasureResponse OpenQuestAreaTreasureAsync(int worldId, int areaId, int symbolNo, QuestDifficulty difficulty)
    {
        // Opening comes before the record is built, so that the treasure list and the possessions
        // read below already include its effect. A refusal leaves here as an exception, and no
        // record is made.
        var receipt = progress.Open(session.Player, new(new(worldId, areaId, difficulty), symbolNo));
        return new()
        {
            UserMainQuestAreaMapTreasureResponses = GetUserQuestAreaTreasureAllAsync(),
            SolvaneUserData = possessions.Of(session.Player),
            OpenedObjects = receipt.Objects,
            MaxHasNumOverCount = receipt.Overflow.Count,
            ReleasedRecipeIds = [.. receipt.ReleasedRecipeIds],
            CharacterGetResults = [.. receipt.Characters],
        };
    }

    public UserMainQuestTriggerArticleResponse[] GetUserMainQuestTriggerArticleAllAsync() => progress.ArticlesOf(session.Player);

    public void MarkMainQuestTriggerArticleReadAsync(int triggerId) => progress.MarkRead(session.Player, triggerId);

    /// <summary>
    /// One element at most, and none once the player has used up today's clears of the monster.
    /// </summary>
    public MainQuestAreaMapRareMonsterResponse[] GetMainQuestAreaMapRareMonstersAsync() => monsters.Of(session.Player) is { } monster ? [monster.ToRecord()] : [];

    public QuorinAssetSourceResponse[] GetCurrentRareMonsterIconAsync() => monsters.Of(session.Player) is { } monster ? [monster.Row.Icon] : [];
}
