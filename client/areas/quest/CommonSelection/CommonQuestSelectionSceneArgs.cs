using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>Answers a <see cref="CommonQuestSelectionResult"/>, the way to the growth menu, or nothing.</summary>
public sealed class CommonQuestSelectionSceneArgs(int questId, QuestDifficulty difficulty, bool isGrowable) : SceneArgsBase(SceneNames.CommonQuestSelection)
{
    /// <summary>For a room whose members have to be able to come along.</summary>
    public CommonQuestSelectionSceneArgs(int questId, QuestDifficulty difficulty, IReadOnlyDictionary<PlayerPosition, LobbyMember> lobbyMembers)
        : this(questId, difficulty, isGrowable: false) => LobbyMembers = [.. lobbyMembers.Values];

    public int QuestId => questId;

    public QuestDifficulty Difficulty => difficulty;

    /// <summary>Empty before there is a room.</summary>
    public LobbyMember[] LobbyMembers { get; } = [];

    /// <summary>The warning about a weak party may lead to the growth menu.</summary>
    public bool IsGrowable => isGrowable;
}

public sealed record CommonQuestSelectionResult(IBattleQuestMasterResponse Master, bool IsApfree, bool IsFromEventQuestList);
