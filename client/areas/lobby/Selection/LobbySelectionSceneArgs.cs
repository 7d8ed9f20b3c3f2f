using Solvane.Quorin.Areas.Chat.Scripts;

namespace Solvane.Quorin.Areas.Lobby.Scenes;

/// <summary>The way to a list of rooms that wait for players.</summary>
public sealed class LobbySelectionSceneArgs(int questId, QuestDifficulty difficulty, bool isApFree, bool isFromEventQuestList) : SolvaneSceneArgsBase(SceneNames.LobbySelection)
{
    /// <summary>For the rooms that were announced in a chat room.</summary>
    public LobbySelectionSceneArgs(ChatRoomInfo chatInfo)
        : this(0, QuestDifficulty.None, isApFree: false, isFromEventQuestList: false) => ChatRoomInfo = chatInfo;

    public int QuestId => questId;

    public QuestDifficulty Difficulty => difficulty;

    public bool ByRoomIds => ChatRoomInfo is not null;

    public ChatRoomInfo? ChatRoomInfo { get; }

    public bool IsApFree => isApFree;

    public bool IsFromEventQuestList => isFromEventQuestList;

    public bool HasFooter { get; set; } = true;
}
