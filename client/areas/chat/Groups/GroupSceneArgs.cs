using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.User.Scripts;

namespace Solvane.Quorin.Areas.Chat.Scenes;

public sealed class CreateGroupPopupSceneArgs() : PopupSceneArgsBase(SceneNames.CreateGroupPopup);

/// <param name="isGuildSettings">The room has its guild's name, which can't be changed here.</param>
public sealed class GroupInfoPopupSceneArgs(ChatRoomClient chatRoomClient, bool isGuildSettings) : PopupSceneArgsBase(SceneNames.GroupInfoPopup)
{
    public ChatRoomClient ChatRoomClient => chatRoomClient;

    public bool IsGuildSettings => isGuildSettings;
}

public sealed class GroupImageSettingPopupSceneArgs() : PopupSceneArgsBase<Stamp>(SceneNames.GroupImageSettingPopup)
{
    public int SelectedStampId { get; set; }
}

/// <param name="resultContainer">Takes the chosen members once the player is back; those of before if they have cancelled.</param>
public sealed class AddRoomMemberSceneArgs(ReactiveProperty<ChatMember[]?>? resultContainer) : DialogPageSceneArgsBase(SceneNames.AddRoomMember)
{
    /// <summary>Friends, and those of the player's guild and union.</summary>
    public static IEnumerable<ChatMember> Acquaintances =>
        ChatContext.Instance.ChatRooms.Values.FriendAndGuildMembersAndUnionMembers().Select(static room => room.GetPeerMember());

    public ReactiveProperty<ChatMember[]?>? ResultContainer => resultContainer;

    /// <summary>Who can be chosen; all <see cref="Acquaintances"/> unless it is set.</summary>
    public IReadOnlyList<ChatMember>? Members { get; set; }

    public IReadOnlyList<ChatMember>? SelectedMembers { get; set; }
}
