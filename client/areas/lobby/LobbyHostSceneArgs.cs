using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>What the host of a room has decided about a member.</summary>
public enum LobbyHostActionResult
{
    None,
    Kick,
    YieldHostAuthority,
}

public sealed class LobbyRoomKickPopupSceneArgs(UserInfoListItemResponse user) : PopupSceneArgsBase(SceneNames.LobbyRoomKickPopup)
{
    public UserInfoListItemResponse User => user;
}

public sealed class LobbyRoomLeaderChangePopupSceneArgs(UserInfoListItemResponse user) : PopupSceneArgsBase(SceneNames.LobbyRoomLeaderChangePopup)
{
    public UserInfoListItemResponse User => user;
}

public sealed class LobbyRoomLeaderChangeResultPopupSceneArgs(UserInfoListItemResponse user) : PopupSceneArgsBase(SceneNames.LobbyRoomLeaderChangeResultPopup)
{
    public UserInfoListItemResponse User => user;
}
