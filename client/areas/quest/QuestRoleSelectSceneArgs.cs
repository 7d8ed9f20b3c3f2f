using Solvane.Quorin.Areas.Chat.Scripts;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <param name="ownerChatRoomInfo">The chat room whose quest rooms are offered; without one, those of friends.</param>
public sealed class QuestRoleSelectSceneArgs(ChatRoomInfo? ownerChatRoomInfo) : SceneArgsBase(SceneNames.QuestRoleSelect)
{
    public ChatRoomInfo? OwnerChatRoomInfo { get; } = ownerChatRoomInfo;

    public bool IsFriendJoining { get; } = ownerChatRoomInfo is null;

    public bool HasFooter { get; set; } = true;
}
