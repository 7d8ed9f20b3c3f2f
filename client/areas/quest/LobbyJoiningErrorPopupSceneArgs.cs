namespace Solvane.Quorin.Areas.Quest.Scenes;

public sealed class LobbyJoiningErrorPopupSceneArgs(string title = "", string message = "", string detailMessage = "") : PopupSceneArgsBase(SceneNames.LobbyJoiningErrorPopup)
{
    public string Title { get; set; } = title;

    public string Message { get; set; } = message;

    public string DetailMessage { get; set; } = detailMessage;
}
