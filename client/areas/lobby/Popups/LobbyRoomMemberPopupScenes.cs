using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Lobby.Scenes;

/// <summary>Answers whether the host has agreed.</summary>
public abstract class LobbyRoomMemberPopupSceneArgs(string sceneName, UserInfoListItemResponse userResponse, Term.Quest text) : PopupSceneArgsBase(sceneName)
{
    public UserInfoListItemResponse UserResponse => userResponse;

    public string Text => text.GetTermFormat(SolvaneColor.UIFontColor.Warning.ConvertColorCode(), userResponse.User.Name.ToPlainText());
}

public sealed class LobbyRoomKickPopupSceneArgs(UserInfoListItemResponse userResponse)
    : LobbyRoomMemberPopupSceneArgs(SceneNames.LobbyRoomKickPopup, userResponse, Term.Quest.LobbyKickPopupText1);

public sealed class LobbyRoomLeaderChangePopupSceneArgs(UserInfoListItemResponse userResponse)
    : LobbyRoomMemberPopupSceneArgs(SceneNames.LobbyRoomLeaderChangePopup, userResponse, Term.Quest.LobbyLeaderChangePopupText1);

public sealed class LobbyRoomLeaderChangeResultPopupSceneArgs(UserInfoListItemResponse userResponse)
    : LobbyRoomMemberPopupSceneArgs(SceneNames.LobbyRoomLeaderChangeResultPopup, userResponse, Term.Quest.LobbyLeaderChangePopupText2);

/// <summary>Shows the member whom the host's action is about. The room carries it out.</summary>
public abstract class LobbyRoomMemberPopupSceneBase : ArgumentPopupSceneBase<LobbyRoomMemberPopupSceneArgs>
{
    [Stored]
    public UserInfoPanelPresenter UserInfoPanel { get; set; } = null!;

    [Stored]
    public TextElement Text { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    /// <summary>None where there is nothing to decide.</summary>
    [Stored]
    public Button? CancelButton { get; set; }

    protected override void InitializeCore()
    {
        BindClick(OkButton, static () => CloseAsync(true));
        if (CancelButton is not null)
        {
            BindClick(CancelButton, static () => CloseAsync(false));
        }
    }

    protected override void Fill(LobbyRoomMemberPopupSceneArgs args)
    {
        UserInfoPanel.Initialize(args.UserResponse, SceneShared);
        Text.Text = args.Text;
    }
}

public sealed class LobbyRoomKickPopupScene : LobbyRoomMemberPopupSceneBase;

public sealed class LobbyRoomLeaderChangePopupScene : LobbyRoomMemberPopupSceneBase;

public sealed class LobbyRoomLeaderChangeResultPopupScene : LobbyRoomMemberPopupSceneBase;
