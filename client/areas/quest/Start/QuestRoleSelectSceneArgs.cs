using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.Content;

namespace Solvane.Quorin.Areas.Quest.Scenes;

public sealed class QuestRoleSelectSceneArgs : SceneArgsBase
{
    /// <summary>For a quest that the player has chosen, with the party that was drawn for it.</summary>
    public QuestRoleSelectSceneArgs(QuestContentSceneArgs quest)
        : base(SceneNames.QuestRoleSelect) => Quest = quest;

    /// <param name="ownerChatRoomInfo">The chat room whose quest rooms are offered; without one, those of friends.</param>
    public QuestRoleSelectSceneArgs(ChatRoomInfo? ownerChatRoomInfo)
        : base(SceneNames.QuestRoleSelect) => (OwnerChatRoomInfo, IsFriendJoining) = (ownerChatRoomInfo, ownerChatRoomInfo is null);

    public QuestContentSceneArgs? Quest { get; }

    public Party? Party => Quest?.Party;

    public bool IsMulti => Quest is { IsMulti: true };

    public ChatRoomInfo? OwnerChatRoomInfo { get; }

    public bool IsFriendJoining { get; }

    public bool HasFooter { get; set; } = true;
}
